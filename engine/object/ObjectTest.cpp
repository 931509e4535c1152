/*
 * Drives the object system through a started App: tests build objects by hand or from layout
 * texts, then check hook order, removal, cloning, placement, logged errors and loaded fields.
 * Tracer writes its hooks to one shared list, which Taken hands over and empties, so an
 * expectation covers just what ran since the last one. Layout tests parse a text under a name
 * first and load it by that name afterwards. Creation hooks run inside the call that adds or
 * clones, while start and update wait for App::Step.
 */
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/layout/LayoutFile.h"
#include "engine/layout/Look.h"
#include "engine/testing/ExpectedErrors.h"

using namespace engine;

namespace {

std::vector<std::string> trace;

class Tracer : public Component {
public:
  int Number = 0;
  Ref<Tracer> Other;
  std::vector<Ref<engine::SceneObject>> Parts;
  Rx<int> Value;
  void Say(const std::string& what) { trace.push_back(SceneObject()->Name() + "." + what); }
  void OnCreate() override { Say("create"); }
  void OnActivate() override { Say("activate"); }
  void OnStart() override { Say("start"); }
  void OnUpdate() override { Say("update"); }
  void OnLate() override { Say("late"); }
  void OnDeactivate() override { Say("deactivate"); }
  void OnRemove() override { Say("remove"); }
  FIELDS(Number, Other, Parts, Value, METHOD(Say))
};
REGISTER(Tracer);

struct Holder {
  int Number = 0;
  Ref<SceneObject> Button;
  FIELDS(Number, Button)
};
class Screen : public Component {
public:
  std::string _title;
  Ref<Tracer> _cell;
  Ref<engine::RectTransform> _place;
  std::vector<Holder> _tabs;
  std::vector<std::string> _names;
  Ref<Tracer> _other;
  FIELDS(_title, _cell, _place, _tabs, _names, _other)
};
REGISTER(Screen);

// Puts its first child into an object of its own.
class Wrapper : public Component {
public:
  void OnCreate() override {
    Ref<engine::Transform> child = Transform()->Child(0);
    child->SetParent(engine::SceneObject::New("frame", Transform())->Transform(), false);
  }
};
REGISTER(Wrapper);

// Hangs a copy of a template on its first child.
class Joiner : public Component {
public:
  void OnCreate() override { Clone(Resources::Load<engine::SceneObject>("part"), Transform()->Child(0)); }
};
REGISTER(Joiner);

class ObjectTest : public testing::Test {
protected:
  void SetUp() override {
    // Every test gets an App of its own. The trace is a global that outlives it, so it has to be
    // emptied here.
    App::Start({.ManualClock = true, .Seed = 1});
    trace.clear();
  }
  void TearDown() override { App::Shutdown(); }
  static std::vector<std::string> Taken() { return std::exchange(trace, {}); }
};
using Lines = std::vector<std::string>;

// Wrapper moves a under frame before a has been created. Both tracers must still be created and
// activated just once, with a finished before b begins.
TEST_F(ObjectTest, AHookOfCreationMayMoveWhatIsStillToBeCreated) {
  detail::ParseLayout("wrapped", R"(<Wrapper plain="1"><Tracer name="a"/><Tracer name="b"/></Wrapper>)");
  Clone(Resources::Load<SceneObject>("wrapped"));
  EXPECT_EQ(Taken(), (Lines{"a.create", "a.activate", "b.create", "b.activate"}));
}

// The bone has not been created when Joiner hangs the copy of part on it, so the copy could be
// reached twice: by its own Clone and by the walk over joined. One pair of hooks is the right
// result.
TEST_F(ObjectTest, AHookOfCreationMayAddToWhatIsStillToBeCreated) {
  detail::ParseLayout("part", R"(<Tracer name="part" plain="1"/>)");
  detail::ParseLayout("joined", R"(<Joiner plain="1"><Object name="bone"/></Joiner>)");
  Clone(Resources::Load<SceneObject>("joined"));
  EXPECT_EQ(Taken(), (Lines{"part(Clone).create", "part(Clone).activate"}));
}

// Creation and activation happen inside Add, the start with the next frame. A start comes once:
// switching off and on again brings a second activate, but the frame after it goes straight to
// update.
TEST_F(ObjectTest, HooksRunInTheOrderOfTheFrame) {
  auto object = SceneObject::New("a");
  object->Add<Tracer>();
  EXPECT_EQ(Taken(), (Lines{"a.create", "a.activate"}));
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"a.start", "a.update", "a.late"}));
  object->SetActive(false);
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"a.deactivate"}));
  object->SetActive(true);
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"a.activate", "a.update", "a.late"}));
}

TEST_F(ObjectTest, DestroyedObjectsRestUntilTheEndOfTheFrame) {
  auto parent = SceneObject::New("p");
  auto child = SceneObject::New("c", parent->Transform());
  Ref<Tracer> tracer = child->Add<Tracer>();
  int removals = 0;
  WhenRemoved(child).Subscribe(App::Owner(), [&] { removals++; });
  Taken();
  Destroy(parent);
  Destroy(parent);
  EXPECT_TRUE(tracer && child && Find("c") == child);
  App::Step();
  // There is no c.start, because the object was destroyed before its first frame.
  EXPECT_EQ(Taken(), (Lines{"c.deactivate", "c.remove"}));
  EXPECT_TRUE(tracer == nullptr && child == nullptr && parent == nullptr);
  EXPECT_EQ(removals, 1);
  EXPECT_THROW(tracer->Say("x"), NullReference);
  EXPECT_EQ(IdOf(tracer), 0);
}

TEST_F(ObjectTest, DestroyNowRemovesInsideTheCall) {
  auto object = SceneObject::New("a");
  Tracer& tracer = object->Add<Tracer>();
  Ref<Tracer> ref = tracer;
  DestroyNow(object);
  EXPECT_EQ(ref, nullptr);
  EXPECT_FALSE(Find("a"));
  EXPECT_TRUE(tracer.IsRemoved());  // the memory waits for the end of the frame
  EXPECT_EQ(tracer.SceneObject(), nullptr);
  App::Step();
}

TEST_F(ObjectTest, CloneKeepsReferencesInsideItsTree) {
  auto root = SceneObject::New("root");
  auto child = SceneObject::New("child", root->Transform());
  auto outside = SceneObject::New("outside");
  Tracer& a = root->Add<Tracer>();
  Tracer& b = child->Add<Tracer>();
  // Other and Parts[0] point into the cloned tree and must turn to the copies. The object outside
  // is not part of that tree, so the copy refers to the same one.
  a.Other = b;
  a.Parts = {child, outside};
  a.Number = 7;
  a.Value.Set(3);
  int told = 0;
  a.Value.Subscribe(a, [&] { told++; });
  // Cloning a component copies the whole object it sits on, children included, and returns the
  // matching component of the copy.
  Ref<Tracer> copy = Clone(Ref<Tracer>(a));
  EXPECT_EQ(copy->SceneObject()->Name(), "root(Clone)");
  EXPECT_EQ(copy->Number, 7);
  EXPECT_EQ(copy->Value.Value(), 3);
  copy->Value.Set(4);
  EXPECT_EQ(told, 1);
  EXPECT_EQ(copy->Other, copy->SceneObject()->Transform()->Child(0)->SceneObject()->Get<Tracer>());
  EXPECT_NE(copy->Other, a.Other);
  EXPECT_EQ(copy->Parts[0], copy->Other->SceneObject());
  EXPECT_EQ(copy->Parts[1], outside);
}

TEST_F(ObjectTest, RectanglesFollowTheirAnchors) {
  auto parent = SceneObject::NewRect("parent");
  parent->RectTransform()->SetSize({200, 100});
  auto child = SceneObject::NewRect("child", parent->Transform());
  Ref<RectTransform> rect = child->RectTransform();
  rect->SetAnchorMin({0, 0});
  rect->SetAnchorMax({1, 1});
  rect->SetOffsetMin({10, 20});
  rect->SetOffsetMax({-30, -40});
  // The size is 200 - 10 - 30 by 100 - 20 - 40. Measured from the parent's middle, the child spans
  // -90 to 70 and -30 to 10, which puts its own middle at (-10, -10).
  EXPECT_EQ(rect->Rect().Size(), Vec2(160, 40));
  EXPECT_EQ(rect->Position(), Vec3(-10, -10, 0));
  parent->RectTransform()->SetWidth(300);
  EXPECT_EQ(rect->Rect().Size(), Vec2(260, 40));
  rect->SetPosition({5, 6, 7});
  EXPECT_EQ(rect->Position(), Vec3(5, 6, 7));
}

TEST_F(ObjectTest, MovingKeepsTheWorldPlacementWhenAsked) {
  auto parent = SceneObject::New("parent");
  parent->Transform()->SetPosition({1, 2, 3});
  parent->Transform()->SetEuler({0, 90, 0});
  auto child = SceneObject::New("child");
  child->Transform()->SetPosition({5, 0, 0});
  child->Transform()->SetParent(parent->Transform(), true);
  // The world place stays, so the local one becomes (3, -2, 4): turned by 90 degrees about y that
  // is (4, -2, -3), and adding the parent's (1, 2, 3) gives (5, 0, 0).
  EXPECT_LT(Distance(child->Transform()->Position(), {5, 0, 0}), 1e-5f);
  // With false the local values stand, and without a parent they count as world values.
  child->Transform()->SetParent({}, false);
  EXPECT_LT(Distance(child->Transform()->Position(), {3, -2, 4}), 1e-4f);
}

TEST_F(ObjectTest, ErrorsInHooksAreLoggedAndTheFrameGoesOn) {
  engine::ExpectError("Thrower of thrower");
  struct Thrower : Component {
    void OnUpdate() override { Ref<Tracer>()->Say(""); }
  };
  SceneObject::New("thrower")->Add<Thrower>();
  SceneObject::New("b")->Add<Tracer>();
  Log::ClearLines();
  App::Step();
  EXPECT_EQ(Taken().back(), "b.late");
  ASSERT_EQ(Log::Lines().size(), 1u);
  EXPECT_NE(Log::Lines()[0].find("Thrower of thrower"), std::string::npos) << Log::Lines()[0];
}

// Covers the ways to fill a field: attributes by name, elements by id, # for the object with that
// key, and a path that leads on into a used template.
TEST_F(ObjectTest, LayoutsFillFieldsByIdKeyAndPath) {
  detail::ParseLayout("part", R"(<Tracer rect="0 0 10 20" Number="1"><Tracer key="inner" Number="2"/></Tracer>)");
  const detail::LayoutFile* file = detail::ParseLayout("Prefab/screen", R"(
<Screen _title="一行目\n二行目" rect="1 2 300 400" _other="#used/inner">
  <Object id="_place" stretch="5 5 5 5"><Tracer here="1" Number="4"/></Object>
  <Template id="_cell"><Tracer Number="9" rect="0 0 7 8"/></Template>
  <Record id="_tabs[]" Number="1" Button="#button"/>
  <Record id="_tabs[]" Number="2"><Object id="Button" name="second"/></Record>
  <Value id="_names[]">花</Value>
  <Object key="button"/>
  <Use template="part" key="used" Number="5"><Set at="/inner" Number="6"/></Use>
</Screen>)");
  ASSERT_TRUE(file);
  Ref<Screen> screen = Clone(Resources::Load<Screen>("Prefab/screen"));
  EXPECT_EQ(screen->SceneObject()->Name(), "screen(Clone)");
  // The raw string holds a backslash and an n, which loading has turned into a real line break.
  EXPECT_EQ(screen->_title, "一行目\n二行目");
  EXPECT_EQ(screen->_place->Rect().Size(), Vec2(290, 390));
  EXPECT_EQ(screen->_cell->Number, 9);
  EXPECT_TRUE(IsTemplate(screen->_cell));
  ASSERT_EQ(screen->_tabs.size(), 2u);
  EXPECT_EQ(screen->_tabs[0].Button->Name(), "Object");
  EXPECT_FALSE(IsTemplate(screen->_tabs[0].Button));
  EXPECT_EQ(screen->_tabs[1].Button->Name(), "second");
  EXPECT_EQ(screen->_names, Lines{"花"});
  // The path #used/inner ends at inner within the copy of part. Set turned its 2 into 6, and the
  // copy's root went from 1 to 5.
  EXPECT_EQ(screen->_other->Number, 6);
  EXPECT_EQ(screen->_other->SceneObject()->ParentObject()->Get<Tracer>()->Number, 5);
}

// The chain is plain, variant, user, and each level changes what it takes over without repeating
// it. From user, inner goes from 2 to 5, more from 3 to 6, and /self._tabs[0] reaches a record
// inside a field and turns its 1 into 7.
TEST_F(ObjectTest, ATemplateCanBeAVariantOfAnother) {
  detail::ParseLayout("plain", R"(<Screen key="self" _title="plain"><Tracer key="inner" Number="2"/>
  <Record id="_tabs[]" Number="1"/></Screen>)");
  detail::ParseLayout("variant", R"(<Use template="plain" _title="variant"><Tracer key="more" Number="3"/></Use>)");
  detail::ParseLayout("user", R"(<Object><Use template="variant"><Set at="/inner" Number="5"/>
  <Set at="/more" Number="6"/><Set at="/self._tabs[0]" Number="7"/></Use></Object>)");
  Ref<Screen> screen = Clone(Resources::Load<SceneObject>("user"))->GetBelow<Screen>().at(0);
  auto tracers = screen->SceneObject()->GetBelow<Tracer>();
  EXPECT_EQ(screen->_title, "variant");
  EXPECT_EQ(tracers.at(0)->Number, 5);
  EXPECT_EQ(tracers.at(1)->Number, 6);
  EXPECT_EQ(screen->_tabs.at(0).Number, 7);
}

// Screen sits on the root of a copy of shell. The path part/deep crosses two templates, the key
// part in shell and then deep in part, and serves a reference, a Set and an into alike.
TEST_F(ObjectTest, AComponentCanSitOnACopyOfATemplateAndUseItsKeys) {
  detail::ParseLayout("part", R"(<Object><Tracer key="deep"/></Object>)");
  detail::ParseLayout("shell", R"(<Object><Use template="part" key="part"/></Object>)");
  detail::ParseLayout("filled", R"(<Screen template="shell" _other="#part/deep"><Set at="/part/deep" Number="5"/>
  <Object into="/part/deep" name="added"/></Screen>)");
  Ref<Screen> screen = Clone(Resources::Load<SceneObject>("filled"))->Get<Screen>();
  ASSERT_EQ(screen->_other, screen->SceneObject()->GetBelow<Tracer>().at(0));
  EXPECT_EQ(screen->_other->Number, 5);
  EXPECT_EQ(screen->_other->Transform()->Child(0)->SceneObject()->Name(), "added");
}

// Styles count in the order listed and attributes last: Number ends at 2 from style two, Value at
// 3 from the element.
TEST_F(ObjectTest, LaterStylesWinAndTheElementItselfOverAll) {
  engine::ExpectError("a colour code means itself");
  detail::ParseLook(R"(<Look><Color name="ink" value="#0000ff"/><Color name="#00ff00" value="#0000ff"/>
    <Style name="one" Number="1" Value="1"/><Style name="two" Number="2" Value="2"/></Look>)");
  detail::ParseLayout("styled", R"(<Tracer style="one two" Value="3"/>)");
  Ref<Tracer> tracer = Clone(Resources::Load<SceneObject>("styled"))->Get<Tracer>();
  EXPECT_EQ(tracer->Number, 2);
  EXPECT_EQ(tracer->Value.Value(), 3);
  EXPECT_EQ(FindColor("ink"), Color(0, 0, 1));
  // Stays green although the look gives this name a blue value, which is the error expected above.
  EXPECT_EQ(FindColor("#00ff00"), Color(0, 1, 0));
  EXPECT_EQ(FindColor("red"), Color(1, 0, 0));
  EXPECT_FALSE(FindColor("inc"));
}

TEST_F(ObjectTest, WrongLayoutsNameFileAndLineAndTheRestLoads) {
  engine::ExpectError("[layout] bad:");
  Log::ClearLines();
  detail::ParseLayout("bad", R"(<Screen _title="ok" _nothing="1">
  <Tracre/>
  <Tracer Number="many"/>
  <Tracer id="_cells"/>
  <Use template="Prefab/none"/>
</Screen>)");
  Lines lines = Log::Lines();
  ASSERT_EQ(lines.size(), 5u);
  auto hasLine = [&](const char* place, const char* what) {
    return std::any_of(lines.begin(), lines.end(),
                       [&](auto& line) { return line.find(place) != line.npos && line.find(what) != line.npos; });
  };
  EXPECT_TRUE(hasLine("bad:1:", "_nothing"));
  EXPECT_TRUE(hasLine("bad:2:", "Tracre"));
  EXPECT_TRUE(hasLine("bad:3:", "many"));
  EXPECT_TRUE(hasLine("bad:4:", "_cells"));
  EXPECT_TRUE(hasLine("bad:5:", "Prefab/none"));
  EXPECT_EQ(Resources::Load<Screen>("bad")->_title, "ok");
}

TEST_F(ObjectTest, ADestroyedAssetIsFreedWithItsLastHolder) {
  struct Probe : engine::Asset {
    std::shared_ptr<int> Memory = std::make_shared<int>();
  };
  engine::Ref<Probe> asset = new Probe();
  std::weak_ptr<int> memory = asset->Memory;
  // Destroy makes the Ref read as null, yet the count it holds keeps the memory. Assigning null
  // drops that last count, and the asset is deleted.
  engine::Destroy(asset);
  EXPECT_FALSE(asset);
  EXPECT_FALSE(memory.expired());
  asset = nullptr;
  EXPECT_TRUE(memory.expired());
}

}  // namespace
