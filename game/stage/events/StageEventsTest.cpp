/*
 * Checks stage events from the sending of a param to its effect on objects and materials. The
 * first fixture builds a StageElement from markup, sends params straight to it and looks at its
 * parts; the second loads the forest stage and goes through BackgroundController. Tests of the
 * first fixture have to open their receivers before they send anything. The shader test restarts
 * the app on a content folder of its own, so that a file it wrote can serve as the shared
 * material.
 */
#include "engine/files/Files.h"
#include "engine/render/Renderer.h"
#include "engine/timeline/Director.h"
#include "game/stage/SceneryTest.h"
#include "game/stage/events/SpeedReceivers.h"
#include "game/stage/scenery/StageElement.h"

namespace Corvane::BackgroundCore3d {
namespace {

class StageEventsTest : public FrameworkTest {
protected:
  void Open(const std::string& parts) { _element = Make<StageElement>("<StageElement>" + parts + "</StageElement>"); }
  // Receive takes a reference, so the copy made here lets tests pass temporaries and keep their
  // own param unchanged.
  template <class T>
  void Send(T param) {
    _element->Receive(param);
  }
  engine::Ref<engine::SceneObject> Part(const std::string& name) {
    return _element->Transform()->Find(name)->SceneObject();
  }

  engine::Ref<StageElement> _element;
};

TEST_F(StageEventsTest, ObjectsShowInTheirModes) {
  // Without a mask, a shows in all modes; b is bound to Default, and c is hidden whatever the
  // mode. The last record has no target and must be passed over.
  Open(R"(<Object name="always" key="a"/> <Object name="calm" key="b"/> <Object name="never" key="c"/>
          <ChangeActiveReceiver id="_receivers[]">
            <Record id="_targets[]" _target="#a"/> <Record id="_targets[]" _target="#b" _activeMode="Default"/>
            <Record id="_targets[]" _target="#c" _hideFlag="true"/> <Record id="_targets[]"/>
          </ChangeActiveReceiver>)");
  // Advent comes first, so that calm has to go off (2 & 1 is 0) and then come back on (1 & 1 is
  // 1).
  for (Mode mode : {Mode::Advent, Mode::Default}) {
    Send(ChangeBattleModeParam(mode, Attribute::None, Attribute::None));
    EXPECT_TRUE(Part("always")->IsActive());
    EXPECT_EQ(Part("calm")->IsActive(), mode == Mode::Default);
    EXPECT_FALSE(Part("never")->IsActive());
  }
}

TEST_F(StageEventsTest, AttachesToTheNamedPointAndNowhereElse) {
  Open(
      R"(<AttachTransformReceiver here="1" id="_receivers[]"> <Object id="_targetTransforms[]" name="seat" pos="5 0 0"/>
          </AttachTransformReceiver> <HomeLookAtTransformReceiver here="1" id="_receivers[]"/>)");
  // The guest starts at the origin. Hung on the seat at x 5 with its local place kept, it lands at
  // 5; with its world place kept, it remains at 0. "Seat" differs in case, matches no point and
  // leaves the guest where it was.
  for (auto [name, stays, x] : {std::tuple{"seat", false, 5}, {"seat", true, 0}, {"Seat", false, 0}}) {
    auto guest = engine::SceneObject::New("guest")->Transform();
    Send(AttachTransformParam(name, guest, stays));
    EXPECT_EQ(guest->Position().x, x);
  }
  // Two of the three guests were hung up, the misnamed one was not.
  EXPECT_EQ(Part("seat")->Transform()->ChildCount(), 2);
  // An empty guest and a null list have to pass without a crash; nothing else is checked here.
  Send(AttachTransformParam("seat", {}));
  Send(HomeLookAtTransformParam());
}

TEST_F(StageEventsTest, TheClockOfShadersFollowsTheSpeedAndWraps) {
  Open(R"(<ChangeBattleSpeedReceiver here="1" id="_receivers[]"/>)");
  Send(ChangeSpeedParam(3));
  // Each step adds 167 × 3 = 501, so the second reaches 1002 and wraps to 2.
  for (int i = 0; i < 2; i++) engine::App::Step(167);
  EXPECT_FLOAT_EQ(_element->SceneObject()->Get<ChangeBattleSpeedReceiver>()->GameTime(), 2);
}

// The events that only a real stage has the materials for.
class StageMaterialEventsTest : public SceneryTest {
protected:
  void SetUp() override {
    SceneryTest::SetUp();
    _background = LoadStage("stage--forest");
    SetQuality({.UseAdventParticle = true});
  }
  engine::Ref<engine::Renderer> Part(const std::string& path) {
    return _background->StageTransform()->Find(path)->SceneObject()->Get<engine::Renderer>();
  }

  engine::Ref<BackgroundController> _background;
};

TEST_F(StageMaterialEventsTest, EachSideShinesInItsOwnElement) {
  using Element = BackgroundController::ElementKind;
  // Tells the element by colour alone: more red than blue counts as Fire, anything else as Water.
  // A dash means that the side is not live.
  auto shown = [&](const char* side) -> std::string {
    auto particles = Part(std::string("advent/particles/") + side);
    if (!particles->IsLive()) return "-";
    engine::Color color = particles->Material()->Color();
    return color.R > color.B ? "red" : "blue";
  };
  // A side is expected to show only if the kind includes it and its element has a look: under
  // Rival, the ally's Water stays off. Elements 0 and 7 light nothing even under Both, yet the
  // wheel of the circle is live, since it follows the kind alone.
  const std::tuple<AdventKind, Element, Element, const char*> cases[]{
      {AdventKind::Both, Element::Fire, Element::Water, "red blue"},
      {AdventKind::Rival, Element::Water, Element::Fire, "- red"},
      {AdventKind::Ally, Element::Water, Element::Fire, "blue -"},
      {AdventKind::Both, Element{0}, Element{7}, "- -"},
      {AdventKind::None, Element::Fire, Element::Fire, "- -"}};
  for (auto [kind, ally, rival, expected] : cases) {
    _background->ChangeMode(kind, ally, rival);
    EXPECT_EQ(shown("ally") + " " + shown("rival"), expected);
    EXPECT_EQ(Part("advent/circle/wheel")->IsLive(), kind != AdventKind::None);
  }
}

TEST_F(StageMaterialEventsTest, ATimelineDimsTheStageUntilItIsStopped) {
  engine::Ref<engine::Director> director = engine::SceneObject::New("skill")->Add<engine::Director>();
  // The clip runs from 1 to 3 while its curve falls from 1 to 0, so time 2 lies halfway and gives
  // 0.5.
  director->SetTimeline(engine::detail::ReadTimeline("skill", R"(<Timeline>
    <BrightnessFaderTrack stream="Brightness Fader Track"> <BrightnessFaderClip start="1" end="3" Curve="0 1 -1 -1; 1 0 -1 -1"/>
    </BrightnessFaderTrack> </Timeline>)"));
  auto brightness = [&] { return Part("ground/ground")->Material()->GetFloat("_Brightness"); };
  // The unbound pass is the control: without SetPlayableFader the same timeline must leave the
  // ground at 1.
  for (bool isBound : {false, true}) {
    if (isBound) _background->SetPlayableFader(*director);
    director->Play();
    // Two steps inside the clip: time 1.5 gives 0.75, then time 2 gives 0.5. If each factor were
    // multiplied onto the last result, 0.375 would remain.
    director->Step(1.5);
    director->Step(0.5);
    EXPECT_FLOAT_EQ(brightness(), isBound ? 0.5f : 1) << "factors never add up";
    director->Stop();
    EXPECT_EQ(brightness(), 1);
  }
  // 1.5 lies past the end. ChangeDegreeOfProgressParam clamps to 1, and the clouds are expected at
  // their offset for full progress.
  _background->ChangeDegreeOfProgress(1.5f);
  EXPECT_FLOAT_EQ(Part("sky/progress/clouds")->Material()->GetTextureOffset("_MainTex").x, 0.75f);
}

using engine::detail::ShaderValue;
// Has a property for each kind of value that the test sends. _Other belongs to the shader but to
// no record of the receiver, which lets the test tell an offered property from one that merely
// exists.
const engine::detail::ShaderEntry everyKind({"Test/EveryKind",
                                             {{"_Int", ShaderValue::Int},
                                              {"_Float", ShaderValue::Float},
                                              {"_Color", ShaderValue::Color},
                                              {"_Vector", ShaderValue::Vector},
                                              {"_Matrix", ShaderValue::Matrix},
                                              {"_Floats", ShaderValue::Floats, {2, 0, 0, 0}},
                                              {"_Vectors", ShaderValue::Vectors, {4, 0, 0, 0}},
                                              {"_MainTex", ShaderValue::Texture},
                                              {"_Other", ShaderValue::Float}},
                                             "return _Color;"});

TEST_F(StageEventsTest, ShaderEventsOfAllKindsReachTheMaterialsThatOfferThem) {
  using engine::Color, engine::Mat4, engine::Vec4, std::vector;
  engine::TestFolder content;
  // The content path is given when the app starts, so the app is started anew. The material file
  // is written before that, for the new app to find.
  engine::App::Shutdown();
  engine::WriteText(content.Path + "/Resources/shared.xml", R"(<Material Shader="Test/EveryKind"/>)");
  engine::App::Start({.ManualClock = true, .ContentPath = content.Path});
  std::string targets;
  for (std::string name : {"_Int", "_Float", "_Color", "_Vector", "_Matrix", "_Floats", "_Vectors", "_MainTex"}) {
    // All eight records offer the same material, each for one property.
    targets += R"(<Record id="_targetList[]" _property=")" + name +
               R"("><Value id="_targetMaterial[]">shared</Value></Record>)";
  }
  Open(R"(<ShaderPropertyReceiver id="_receivers[]">)" + targets + "</ShaderPropertyReceiver>");
  // The reads below see the receiver's changes only if this is the very material that the records
  // hold, not a copy.
  auto material = engine::Resources::Load<engine::Material>("shared");
  // Sends one param, then reads the property back by its Id through the matching getter. Send
  // works on a copy, so param still holds the value to compare with.
  auto check = [&]<class Param>(Param param, auto read) {
    Send(param);
    EXPECT_TRUE(std::invoke(read, *material, param.Id) == param.Value) << typeid(Param).name();
  };
  using Values = engine::PropertyValues;
  const Mat4 matrix = Mat4::Placement({1, 2, 3}, {}, {1, 1, 1});
  check(ChangeShaderValueParam<int>("_Int", 3), &Values::GetInt);
  check(ChangeShaderValueParam<float>("_Float", 0.5f), &Values::GetFloat);
  check(ChangeShaderValueParam<Color>("_Color", {0, 1, 0}), &Values::GetColor);
  check(ChangeShaderValueParam<Vec4>("_Vector", {1, 2, 3, 4}), &Values::GetVector);
  check(ChangeShaderValueParam<Mat4>("_Matrix", matrix), &Values::GetMatrix);
  check(ChangeShaderReferenceParam<vector<float>>("_Floats", {1, 2}), &Values::GetFloatArray);
  // Colours, vectors and matrices share _Vectors, so each of these sends must replace the list of
  // the one before.
  check(ChangeShaderReferenceParam<vector<Color>>("_Vectors", {{1, 0, 0}}), &Values::GetColorArray);
  check(ChangeShaderReferenceParam<vector<Vec4>>("_Vectors", {{4, 3, 2, 1}}), &Values::GetVectorArray);
  check(ChangeShaderReferenceParam<vector<Mat4>>("_Vectors", {matrix}), &Values::GetMatrixArray);
  check(ChangeShaderReferenceParam<engine::Ref<engine::Texture>>("_MainTex", engine::Texture::New(1, 1, {0, 0, 0, 0})),
        &Values::GetTexture);
  // The shader knows _Other, but no record offers the material for it, so the value must stay 0.
  Send(ChangeShaderValueParam<float>("_Other", 1));
  EXPECT_EQ(material->GetFloat("_Other"), 0);
}

}  // namespace
}  // namespace Corvane::BackgroundCore3d
