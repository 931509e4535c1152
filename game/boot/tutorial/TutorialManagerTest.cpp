/*
 * Drives the tutorial from a chosen step against a test server and checks how it advances, ends,
 * and takes refusals or incomplete answers. BeginAt sets server and client to the same step; a
 * test then prepares failures and expected errors before the call that provokes them. The last
 * test compares the asset lists with the built content instead.
 */
#include "game/boot/TutorialManager.h"

#include <set>

#include "engine/assets/AssetIndex.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/stream/Sources.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/boot/TutorialAssetResources.h"
#include "game/net/OnlineTest.h"

namespace {

class TutorialManagerTest : public OnlineTest {
protected:
  // At home, which only stands in for the scene of the step.
  TutorialManager& BeginAt(int step) {
    LogInAs("newcomer");
    EnterHome();
    _server->Control(R"({"TutorialStep":)" + std::to_string(step) + "}");
    // The code is set before Initialization so that the manager begins at the step the server was
    // just given.
    Common::Data().StartTransitionCode = "tutorial/" + std::to_string(step);
    Common::Tutorial().Initialization();
    return Common::Tutorial();
  }
};

TEST_F(TutorialManagerTest, TheLastEpisodeLeadsThroughTheEndStepOutOfTheTutorial) {
  TutorialManager& tutorial = BeginAt(7);
  std::vector<std::string> codes;
  engine::WhenChanged([] { return Common::Window().TransitionCode(); }).Subscribe(tutorial, [&](const auto& code) {
    // Codes before the first tutorial one are passed over, since the test starts at home. After
    // that each change is kept, which is how the final "home" gets into the list.
    if (code.starts_with("tutorial") || !codes.empty()) codes.push_back(code);
  });
  tutorial.Next();
  // The limit of 20 makes a tutorial that never ends fail the expectation below instead of hanging
  // the test.
  for (int frame = 0; frame < 20 && tutorial.InProgress; frame++) Step(1);
  Step(1);
  EXPECT_FALSE(tutorial.InProgress);
  EXPECT_EQ(codes, (std::vector<std::string>{"tutorial/8", "home"}));
}

TEST_F(TutorialManagerTest, AnAnswerWithoutItsCodeDoesNotEndTheTutorial) {
  TutorialManager& tutorial = BeginAt(1);
  engine::ExpectError("without its TutorialNextResponse");
  // This answer is no refusal, yet it lacks its record. It must count as an error and leave the
  // progress at 1.
  Fail(R"({"Path": "Tutorial/Next", "IsEmpty": true})");
  tutorial.Next();
  Step();
  EXPECT_EQ(Message(), "サーバーエラー");
  EXPECT_TRUE(tutorial.InProgress);
  EXPECT_EQ(tutorial.CurrentProgress(), 1);
}

TEST_F(TutorialManagerTest, AfterARefusalOfAnyKindItGoesOnFromTheTitle) {
  for (int code : {10005, 10011, 22002}) {
    // Each round logs in and begins anew, because the refusal before it has led to the title.
    TutorialManager& tutorial = BeginAt(1);
    Fail(R"({"Path": "Tutorial/Next", "Message": "こみあっています", "ErrorCode": )" + std::to_string(code) + "}");
    tutorial.Next();
    Step();
    EXPECT_EQ(Message(), "こみあっています");
    Confirm();
    EXPECT_FALSE(Common::Login().IsReady()) << code;  // it leads to the title
  }
}

TEST_F(TutorialManagerTest, AnAnswerWithoutItsScriptLoadsNoScene) {
  TutorialManager& tutorial = BeginAt(2);
  engine::ExpectError("Tutorial/Step/2 was answered without");
  Fail(R"({"Path": "Tutorial/Step/2", "IsEmpty": true})");
  tutorial.Execute();
  Step();
  EXPECT_EQ(Message(), "サーバーエラー");
  EXPECT_FALSE(Common::SceneTransition().IsChanging());
}

TEST_F(TutorialManagerTest, AWordStopsItAndAnUnknownStepLeadsHome) {
  TutorialManager& tutorial = BeginAt(1);
  engine::ExpectError("undefined transition code 'x'");
  // A word in place of the number keeps the tutorial in progress and loads nothing, whereas the
  // unknown number 9 ends it and starts a change of scene.
  Common::SceneTransition().Transit(TransitionCode("tutorial/x"));
  EXPECT_EQ(Common::Window().TransitionCode(), "tutorial/x");
  EXPECT_TRUE(tutorial.InProgress);
  EXPECT_FALSE(Common::SceneTransition().IsChanging());
  engine::ExpectError("undefined tutorial progress : 9");
  Common::SceneTransition().Transit(TransitionCode("tutorial/9"));
  EXPECT_FALSE(tutorial.InProgress);
  EXPECT_TRUE(Common::SceneTransition().IsChanging());
}

TEST_F(TutorialManagerTest, TheListsHoldJustWhatTheScriptsNeedOfTheEpisodeDownloads) {
  std::string folder = engine::Paths::BuiltContent() + "/Assets/";
  auto entries = engine::AssetIndex::Read(engine::ReadText(folder + "index.csv").value()).Entries();
  std::string scripts;
  for (const engine::AssetEntry& entry : entries) {
    if (!entry.Name.starts_with("episode--tutorial--")) continue;
    // The "=name " put before each script has the form the search below looks for, so a script
    // whose name has no extension is found as well.
    scripts += "=" + entry.Name + " " + engine::ReadBytes(folder + entry.Address).value();
  }
  std::set<std::string> needed;
  for (const engine::AssetEntry& entry : entries) {
    // The name is compared without its extension, and a space or "]" must follow. Thus "a1.png" is
    // looked for as "=a1 " or "=a1]" and is not found in "=a10 ".
    std::string parameter = "=" + entry.Name.substr(0, entry.Name.find('.'));
    bool isNamed = scripts.find(parameter + " ") != scripts.npos || scripts.find(parameter + "]") != scripts.npos;
    if (isNamed && std::ranges::count(entry.Tags, "episode") > 0) needed.insert(entry.Name);
  }
  const TutorialAssetResources& assets = *Common::Tutorial().AssetResources();
  std::set<std::string> listed(assets.AssetBundleList().begin(), assets.AssetBundleList().end());
  listed.insert(assets.ResourcesList().begin(), assets.ResourcesList().end());
  // As sets, the two sides must agree both ways: a missing entry fails as well as a needless one.
  // Which of the two lists holds an entry doesn't matter.
  EXPECT_EQ(listed, needed);
}

}  // namespace
