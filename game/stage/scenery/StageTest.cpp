/*
 * Tests the stage by itself, then the controllers that load it, by comparing the lines that
 * callbacks leave in frameworkTrace. The first fixture builds presets from letters and steps the
 * frames by hand. The second loads existing and missing stages through a traced controller and
 * waits for the end. Reading the trace between steps shows a callback that comes twice, too late
 * or not at all.
 */
#include "game/stage/scenery/Stage.h"

#include "engine/render/Renderer.h"
#include "game/stage/SceneryTest.h"
#include "game/stage/scenery/PresetStageData.h"
#include "game/stage/scenery/SceneObjectExtensions.h"
#include "game/stage/scenery/StageElement.h"
#include "game/stage/scenery/StageLoaders.h"

namespace Corvane::BackgroundCore3d {
namespace {

class StageTest : public FrameworkTest {
protected:
  void SetUp() override {
    FrameworkTest::SetUp();
    _stage = engine::SceneObject::New("Stage")->Add<Stage>();
  }
  static engine::Ref<PresetStageData> Preset(const std::string& names) {
    std::string elements;
    // "abc" gives three templates named a, b and c, in that order.
    for (char name : names)
      elements += std::string(R"(<Template id="ElementTemplates[]"><StageElement name=")") + name + "\"/></Template>";
    return Make<PresetStageData>("<PresetStageData>" + elements + "</PresetStageData>");
  }
  void Create(const engine::Ref<PresetStageData>& preset) {
    _stage->Create(preset, [] { frameworkTrace.push_back("done"); });
  }

  engine::Ref<Stage> _stage;
};

TEST_F(StageTest, BuildsOneElementAFrameAndTakesNoEventsMeanwhile) {
  auto preset = Preset("abc");
  Create(preset);
  ChangeActiveParam show(true), hide(false);
  // The first element is made inside Create, so the count is 1 before any frame has passed. The
  // third step ends the build and brings the one "done" that is still due.
  for (int count : {1, 2, 3}) {
    EXPECT_EQ(_stage->ElementNum(), count);
    _stage->Send(show);
    EXPECT_TRUE(show.Active) << "not cleared either";
    Create(preset);
    EXPECT_EQ(Taken(), Lines{"done"}) << "a second build ends at once";
    Steps(1);
  }
  EXPECT_EQ(Taken(), Lines{"done"});
  EXPECT_TRUE(_stage->IsValid());
  auto elements = SceneObjectExtensions::GetAllComponentsInChildren<StageElement>(_stage->SceneObject());
  ASSERT_EQ(elements.size(), 3u);
  auto last = elements[2]->SceneObject();
  EXPECT_EQ(last->Name(), "c");

  ChangeSpotlightActiveParam spotlights(false);
  _stage->Send(spotlights);
  EXPECT_TRUE(last->IsActive()) << "a derived kind does not reach the handler of its base";
  _stage->Send(hide);
  EXPECT_FALSE(last->IsActive());
  // Still true, because the stage dropped it uncleared during the build. This time it is delivered
  // and then cleared.
  _stage->Send(show);
  EXPECT_TRUE(last->IsActive());
  EXPECT_FALSE(show.Active);
}

TEST_F(StageTest, AFailedBuildLeavesNothingButItsReason) {
  using enum Stage::StatusKind;
  auto preset = Preset("a");
  auto element = preset->ElementTemplates[0];
  // In the first case an element is already built when the empty template stops the build, and it
  // has to go as well. In the second there is nothing to build, which is no error.
  for (auto [elements, status] : {std::pair{std::vector{element, {}, element}, PresetTemplateNull}, {{}, Empty}}) {
    preset->ElementTemplates = elements;
    Create(preset);
    Steps(3);
    EXPECT_EQ(Taken(), Lines{"done"});
    EXPECT_EQ(_stage->Status(), status);
    EXPECT_EQ(_stage->Transform()->ChildCount(), 0);
  }
  // Without a preset the build ends inside the call, so no step is needed.
  Create({});
  EXPECT_EQ(Taken(), Lines{"done"});
  EXPECT_TRUE(_stage->IsError());
}

TEST_F(StageTest, TheFirstHandlerOfAKindStays) {
  auto& receiver = _stage->SceneObject()->Add<StageElement>();
  for (const char* name : {"first", "second"}) {
    receiver.BindReceive<BrightnessParam>([name](auto&) { frameworkTrace.push_back(name); });
  }
  BrightnessParam param;
  receiver.Receive(param);
  // No handler is left after this, as the second was never kept, so the next Receive adds no line.
  receiver.UnBindReceive<BrightnessParam>();
  receiver.Receive(param);
  EXPECT_EQ(Taken(), Lines{"first"});
}

class TracedBackground : public BackgroundBaseController {
public:
  using BackgroundBaseController::_loader;
  FIELDS_ON(BackgroundBaseController)

private:
  void LoadStart() override { frameworkTrace.push_back("start"); }
  void LoadCancel() override { frameworkTrace.push_back("cancel"); }
  // EndLoad has already unloaded a failed stage, so "empty" is what a failure gives, and "error"
  // would mean that its remains were still there.
  void LoadEnd() override { frameworkTrace.push_back(IsValid() ? "built" : IsEmpty() ? "empty" : "error"); }
};
REGISTER(TracedBackground);

class StageLoadingTest : public SceneryTest {
protected:
  void SetUp() override {
    SceneryTest::SetUp();
    _background = Make<TracedBackground>("<TracedBackground/>");
    _background->Initialization();
  }
  Lines Load(const std::string& name) {
    _background->Load(name);
    StepUntil([&] { return !_background->IsLoading(); });
    return Taken();
  }

  engine::Ref<TracedBackground> _background;
};

TEST_F(StageLoadingTest, EachLoadEndsOnceUnlessItIsCancelled) {
  _background->Load("stage--hill");
  // This waits for the hill, because Load returns early while another load runs.
  EXPECT_EQ(Load("stage--town"), (Lines{"start", "built"}));
  EXPECT_TRUE(_background->StageTransform()->Find("pampas")) << "the second request was ignored";
  EXPECT_EQ(Load("stage--nowhere"), (Lines{"start", "empty"}));

  _background->Load("stage--town").Unload();
  // The cancelled download must add nothing to the lines of the new load.
  EXPECT_EQ(Load("stage--hill"), (Lines{"start", "cancel", "start", "built"}));

  auto stage = _background->StageTransform();
  _background->Load("stage--forest");
  // The stage leaves Empty as soon as its build begins, so Close falls in the middle of it.
  StepUntil([&] { return !_background->IsEmpty(); });
  _background->Close();
  // Time for a late callback to turn up.
  Steps(20);
  EXPECT_EQ(Taken(), (Lines{"start", "cancel"})) << "in the middle of the build";
  EXPECT_FALSE(stage);
}

TEST_F(StageLoadingTest, PresetsMayShipWithTheGame) {
  // The loader puts "stage/" before the name, so "own" finds this layout.
  engine::detail::ParseLayout(
      "stage/own",
      R"(<PresetStageData><Template id="ElementTemplates[]"><StageElement/></Template></PresetStageData>)");
  _background->_loader = std::make_unique<StageLoaderFromResources>();
  EXPECT_EQ(Load("own"), (Lines{"start", "built"}));
  EXPECT_EQ(Load("missing"), (Lines{"start", "empty"}));
  _background->_loader = std::make_unique<StageLoaderFromStreamingAssets>();
  EXPECT_EQ(Load("missing"), (Lines{"start", "empty"}));
}

TEST_F(StageLoadingTest, ABattleHearsOfTheEndOfEachLoadOnce) {
  auto background = LoadStage("stage--nowhere");
  background->LoadEndObservable().Subscribe(*background, [] { frameworkTrace.push_back("end"); });
  EXPECT_EQ(Taken(), Lines{"end"}) << "late, and of a stage that failed";
  // This sends false, which the filter holds back, so both listeners stay silent until the load
  // ends.
  background->Load("stage--forest");
  background->LoadEndObservable().Subscribe(*background, [] { frameworkTrace.push_back("second"); });
  EXPECT_EQ(Taken(), Lines{});
  StepUntil([&] { return background->IsValid(); });
  EXPECT_EQ(Taken(), (Lines{"end", "second"}));
}

}  // namespace
}  // namespace Corvane::BackgroundCore3d
