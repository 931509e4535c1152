/*
 * Runs the game in one process with a GameServer and checks loading, downloading, caching and
 * environment changes through the public methods of the connection manager. SetUp writes the
 * content, starts the server and then the app, which needs the server's address. The clock is
 * manual, so downloads, pauses and callbacks move on only while a test steps the app, mostly
 * through StepUntil. The server's folder and the app's data folder are separate: a test can damage
 * what is served without touching the cache, or restart the app on the same cache. Errors a test
 * provokes are announced first with ExpectError or counted in the log.
 */
#include "game/data/DelvoConnectionManager.h"

#include <gtest/gtest.h>

#include <fstream>

#include "engine/assets/AssetKitSettings.h"
#include "engine/engine.h"
#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Screen.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/text/Label.h"
#include "game/framework/Common.h"
#include "server/GameServer.h"
#include "tools/content/AssetBuilder.h"

namespace {

namespace fs = std::filesystem;
using CorvaneServer::DelvoEnvironmentKind;
using engine::Ref;
using engine::TextAsset;
using engine::App::Owner;
using Names = std::vector<std::string>;

// The game against its server, which offers a few texts and sounds.
class DelvoConnectionManagerTest : public testing::Test {
protected:
  void SetUp() override {
    fs::create_directory_symlink(engine::Paths::BuiltContent() + "/Server", _served.Path + "/Server");
    content::AssetBuilder builder;
    // The star row covers stage1 and stage2, which both need cloth; story needs paper. The tag
    // counts and download lists expected below rest on these three rows.
    builder.Add("tags.csv", "name,tags,dependencies\nstage*,3d,cloth\nstory,episode,paper\ntale.acb,episode,\n");
    // The last six names try the filter of the download list: moon-rx must stay in it, while
    // moon-r, a-Rpart-1, x-r-y, a_r_b and episode_engine--ui must drop out.
    for (std::string name : {"stage1", "stage2", "cloth", "story", "paper", "moon-r", "moon-rx", "a-Rpart-1", "x-r-y",
                             "a_r_b", "episode_engine--ui"}) {
      builder.Add("Bundles/" + name + ".txt", "text of " + name);
    }
    // Each sound holds its own name as its bytes, so a test can tell which file it was given.
    for (std::string name : {"hello.acb", "hello.awb", "tale.acb"}) builder.Add("Resources/" + name, name);
    builder.Write(_served.Path + "/Assets");
    _server = std::make_unique<server::GameServer>(
        server::GameServerOptions{.DataPath = _served.Path + "/data", .ContentPath = _served.Path});
    StartApp();
  }
  void TearDown() override { engine::App::Shutdown(); }

  // Also serves as a restart: the data folder stays the same, so the cache of the run before is
  // found again. The log is emptied last, which keeps lines of the start out of CountLines.
  void StartApp() {
    engine::App::Start({.ManualClock = true, .ContentPath = engine::Paths::BuiltContent(), .DataPath = _data.Path});
    engine::Config::Set("EndPoint", _server->Address());
    engine::Log::ClearLines();
  }
  // After a restart this has to be called again, since the manager belongs to the app that was
  // shut down.
  DelvoConnectionManager& Ready() {
    StepUntil([] { return Common::Delvo().IsReady(); });
    return Common::Delvo();
  }
  template <class F>
  static void StepUntil(F isDone, float seconds = 1.0f / 60) {
    // Gives up after 1000 steps, so the frame length sets the longest wait: about 16.7 s of game
    // time at 1/60, 100 s at 0.1. Tests that sit through long pauses pass the larger one.
    for (int i = 0; i < 1000 && !isDone(); i++) engine::App::Step(seconds);
    EXPECT_TRUE(isDone());
  }

  // The only file of that name that the server sends.
  fs::path FileOf(const std::string& name) const {
    for (auto& entry : fs::recursive_directory_iterator(_served.Path + "/Assets")) {
      if (entry.path().filename() == name) return entry.path();
    }
    return {};
  }
  // Counts lines, not occurrences: a line that holds the part twice counts once.
  static size_t CountLines(const std::string& part) {
    auto lines = engine::Log::Lines();
    return std::count_if(lines.begin(), lines.end(), [&](auto& line) { return line.find(part) != line.npos; });
  }
  // Waits for the stream's text or error.
  static std::string Result(const engine::Stream<Ref<TextAsset>>& stream) {
    // The dot is added at the end of the stream, so "text of stage1." proves both the value and
    // the end. An error leaves no dot. A NullReference means that the asset was not obtained;
    // other errors count as a missing bundle.
    std::string result;
    stream.Subscribe(
        Owner(), [&](const Ref<TextAsset>& text) { result += text->Text(); },
        [&](std::exception_ptr error) {
          result += engine::ErrorAs<engine::NullReference>(error) ? "no such asset" : "no such bundle";
        },
        [&] { result += "."; });
    StepUntil([&] { return !result.empty(); });
    return result;
  }
  // Downloads both lists and returns what the progress bar was told.
  std::vector<float> Download(const Names& bundles, const Names& resources, float frame = 1.0f / 60) {
    std::vector<float> progress;
    bool isDone = false;
    engine::Subject<float> observer;
    // Subscribed before the routine starts, so that no early value is missed. Only the end of the
    // stream sets isDone; a download that is abandoned would make StepUntil report a failure.
    observer.AsStream().Subscribe(
        Owner(), [&](float value) { progress.push_back(value); }, {}, [&] { isDone = true; });
    engine::Start(Common::Delvo(), Common::Delvo().DownloadByFileList(bundles, resources, observer));
    StepUntil([&] { return isDone; }, frame);
    return progress;
  }

  // The folders stand before the server because members are destroyed in reverse order: the server
  // stops before its folder goes.
  engine::TestFolder _served, _data;
  std::unique_ptr<server::GameServer> _server;
};

TEST_F(DelvoConnectionManagerTest, GoesOverToTheEnvironmentOfTheLogin) {
  DelvoConnectionManager& delvo = Ready();
  int answers = 0;
  auto set = [&](int environment) {
    delvo.SetDelvoSettings(static_cast<DelvoEnvironmentKind>(environment), 1, {Owner(), [&] { answers++; }});
    return answers;
  };
  // 0 keeps the settings in use. Had it changed to development, the 3 that follows would be a
  // change too and could not be answered at once.
  EXPECT_EQ(set(0), 1);
  EXPECT_EQ(set(3), 2);  // those it has begun with
  // A real change has to fetch the new index, so the count is still 2 on return and reaches 3 only
  // after some steps.
  EXPECT_EQ(set(2), 2);
  StepUntil([&] { return answers == 3; });
  EXPECT_TRUE(delvo.ExistAssetFile("STAGE1"));
  EXPECT_EQ(set(2), 4);
  EXPECT_EQ(set(5), 4);
  StepUntil([&] { return answers == 5; });
  EXPECT_EQ(set(1), 6);  // unknown ones count as development
}

TEST_F(DelvoConnectionManagerTest, LoginGoesOnWithoutAnIndex) {
  for (auto text : {"404", "there is no stage1"}) engine::ExpectError(text);
  DelvoConnectionManager& delvo = Ready();
  // Removed only after the first environment is ready, so that the change to Stg is what meets the
  // 404. The callback must come all the same, with a database that knows no bundle.
  fs::remove(_served.Path + "/Assets/index.csv");
  bool isDone = false;
  delvo.SetDelvoSettings(DelvoEnvironmentKind::Stg, 1, {Owner(), [&] { isDone = true; }});
  StepUntil([&] { return isDone; });
  EXPECT_EQ(Result(delvo.LoadAsset<TextAsset>("stage1", "stage1")), "no such bundle");
}

TEST_F(DelvoConnectionManagerTest, LoadsBeforeItIsReadyAndFailsOnce) {
  for (auto text : {"asset is null", "delvo.database.unknown", "lost.mp4 is not managed"}) engine::ExpectError(text);
  // Taken without Ready(), so the first load is asked for too early and has to wait inside the
  // manager.
  DelvoConnectionManager& delvo = Common::Delvo();
  EXPECT_FALSE(delvo.IsReady());
  EXPECT_EQ(Result(delvo.LoadAsset<TextAsset>("stage1", "stage1")), "text of stage1.");
  // The bundle is there but holds no asset of that name, unlike the next case, where the bundle
  // itself is unknown.
  EXPECT_EQ(Result(delvo.LoadAsset<TextAsset>("stage1", "stage2")), "no such asset");
  EXPECT_EQ(Result(delvo.LoadAsset<TextAsset>("../stage1", "stage1")), "no such bundle");
  // Nobody asked for cloth; it came as a dependency of stage1.
  EXPECT_TRUE(delvo.IsLatestAssetBundleCached("cloth"));
  // Two loads have opened stage1, yet one unload lets go of it and the second finds nothing.
  EXPECT_TRUE(delvo.UnloadAsset("stage1"));
  EXPECT_FALSE(delvo.UnloadAsset("stage1"));
  auto holder = engine::SceneObject::New("assets");
  EXPECT_EQ(Result(delvo.LoadAssetWithLoader<TextAsset>("story", holder)), "text of story.");
  // The bundle is unknown, yet the result is "no such asset": the stream form of
  // LoadAssetWithLoader turns any missing asset into a NullReference and leaves the error text
  // aside.
  EXPECT_EQ(Result(delvo.LoadAssetWithLoader<TextAsset>("lost", holder)), "no such asset");
  // The failed load destroys its AssetLoader, which is gone from the holder after this step. The
  // one for story remains and keeps its asset.
  engine::App::Step();
  EXPECT_EQ(holder->GetBelow<engine::AssetLoader>().size(), 1u);
  EXPECT_EQ(delvo.GetUrlByAssetBundleName("lost.mp4"), "");
  EXPECT_EQ(CountLines("lost.mp4 is not managed delvo."), 1u);
}

TEST_F(DelvoConnectionManagerTest, ATakenAssetLeavesNoBundleLoaded) {
  DelvoConnectionManager& delvo = Ready();
  EXPECT_EQ(Result(delvo.TakeAsset<TextAsset>("stage1")), "text of stage1.");
  EXPECT_FALSE(delvo.UnloadAsset("stage1"));
  // Disposed at once, while the bundle is still on its way; the manager must unload it although no
  // observer is left.
  delvo.TakeAsset<TextAsset>("stage1").Subscribe(Owner(), [](auto&) { ADD_FAILURE(); }).Dispose();
  Result(delvo.TakeAsset<TextAsset>("stage2"));  // arrives after the one that nobody waits for
  EXPECT_FALSE(delvo.UnloadAsset("stage1"));
}

TEST_F(DelvoConnectionManagerTest, DownloadListLeavesOutTagsKeywordsAndOtherEditions) {
  DelvoConnectionManager& delvo = Ready();
  Names bundles, resources;
  int64_t size = 0;
  auto take = [&](const Names& b, const Names& r, int64_t bytes) { bundles = b, resources = r, size = bytes; };
  delvo.GetDownloadFileList({"episode"}, {"episode_engine", "episodeEngine"}, {Owner(), take});
  StepUntil([&] { return size > 0; });
  // story is left out by its tag, and paper goes with it as its dependency. cloth stays, because
  // stage1 and stage2 need it.
  EXPECT_EQ(bundles, (Names{"cloth", "moon-rx", "stage1", "stage2"}));
  EXPECT_EQ(resources, (Names{"hello.acb", "hello.awb"}));
  EXPECT_EQ(size, delvo.GetTotalDownloadSize(bundles, resources));

  // Twice in the list and unknown to the server: the bar still reaches its end.
  EXPECT_EQ(Download({"cloth", "stage1", "cloth", "lost"}, {"hello.acb", "hello.awb"}),
            (std::vector<float>{0.25f, 0.5f, 0.75f, 1}));
  // All of it is cached by now, so there is no share to tell and the observer hears just the end.
  EXPECT_EQ(Download({"cloth", "stage1"}, {"hello.acb"}), std::vector<float>());
  EXPECT_FALSE(engine::Screen::KeepAwake());
}

TEST_F(DelvoConnectionManagerTest, RepeatsWhatFailedWithLongerAndLongerPauses) {
  DelvoConnectionManager& delvo = Ready();
  fs::path broken = FileOf("stage1"), missing = FileOf("stage2");
  std::string bytes = *engine::ReadBytes(broken), other = bytes;
  // Only the last byte differs and the length stays right, so the damage shows in the content
  // alone.
  other.back() = '?';
  engine::WriteBytes(broken, other);
  fs::rename(missing, missing.string() + ".away");
  std::vector<float> progress;
  bool isDone = false;
  engine::Subject<float> observer;
  observer.AsStream().Subscribe(
      Owner(), [&](float value) { progress.push_back(value); }, {}, [&] { isDone = true; });
  // Started by hand, since Download would wait for an end that cannot come before the files are
  // mended.
  engine::Start(delvo, delvo.DownloadByFileList({"cloth", "stage1", "stage2"}, {}, observer));
  double start = engine::Time::UnscaledNow();
  while (engine::Time::UnscaledNow() < start + 10) engine::App::Step(0.1f);
  // Just cloth has arrived, one of three.
  EXPECT_EQ(progress.size(), 1u);
  EXPECT_TRUE(engine::Screen::KeepAwake());
  EXPECT_FALSE(delvo.IsLatestAssetBundleCached("stage1"));
  // The pauses double: 1, 2 and 4 s. The next try would come at 15 s, beyond the 10 s stepped
  // here.
  EXPECT_EQ(CountLines("code=delvo.io.broken"), 4u);  // after 0, 1, 3 and 7 s
  EXPECT_EQ(CountLines("code=delvo.network.failed message=HTTP/1.1 404 Not Found name=stage2"), 4u);
  // Mended while the routine is in its pause; the same run must pick both files up at its next
  // try.
  engine::WriteBytes(broken, bytes);
  fs::rename(missing.string() + ".away", missing);
  StepUntil([&] { return isDone; }, 0.1f);
  EXPECT_EQ(progress.size(), 3u);
  EXPECT_EQ(progress.back(), 1);
}

TEST_F(DelvoConnectionManagerTest, ADownloadThatStandsStillIsToldAndEnds) {
  DelvoConnectionManager& delvo = Ready();
  fs::remove(FileOf("stage1"));
  engine::Subject<float> observer;
  engine::Run run = engine::Start(delvo, delvo.DownloadByFileList({"cloth", "stage1"}, {}, observer));
  auto isTold = [] {
    return std::ranges::any_of(engine::FindAll<engine::Label>(), [](auto& label) {
      return label->Text() == DelvoConnectionManager::DownloadStandsStill;
    });
  };
  double start = engine::Time::UnscaledNow();
  // Needs the 0.1 s frames: 1000 steps of 1/60 s would stop at 16.7 s, before the 20 s that must
  // pass.
  StepUntil(isTold, 0.1f);
  EXPECT_GT(engine::Time::UnscaledNow(), start + 20) << "a short break is waited for";
  EXPECT_FALSE(run.IsRunning());
  // The screen may sleep again even though the routine was abandoned and did not run to its end.
  EXPECT_FALSE(engine::Screen::KeepAwake());
}

TEST_F(DelvoConnectionManagerTest, FullStoreIsToldOnceAndNotTriedAgain) {
  // Changed before the manager is ready, and on the loaded settings object itself, which the game
  // then gets too.
  engine::Resources::Load<engine::AssetKitSettings>("DelvoAndroidProdSettings")->SizeLimit = 10;
  Ready();
  // One of four names finishes, 1 / 4 = 0.25. The stream still ends, or Download would not return
  // cleanly.
  EXPECT_EQ(Download({"cloth", "stage1", "stage2"}, {"hello.acb"}), std::vector<float>{0.25f});
  EXPECT_FALSE(Common::Delvo().IsLatestAssetBundleCached("cloth"));
  EXPECT_EQ(CountLines("Failed PreDownload"), 0u);
  auto labels = engine::FindAll<engine::Label>();
  auto isMessage = [](auto& label) { return label->Text() == DelvoConnectionManager::NoSpaceLeftOnDevice; };
  EXPECT_EQ(std::count_if(labels.begin(), labels.end(), isMessage), 1);
}

TEST_F(DelvoConnectionManagerTest, KeepsDownloadsForTheNextStart) {
  Ready();
  Download({"stage1", "cloth"}, {"hello.acb"});
  engine::App::Shutdown();
  StartApp();
  DelvoConnectionManager& delvo = Ready();
  EXPECT_EQ(delvo.GetTotalDownloadSize({"stage1", "cloth"}, {"hello.acb"}), 0);
  // With the file gone from the server, the text can come only from the cache kept over the
  // restart.
  fs::remove(FileOf("stage1"));
  EXPECT_EQ(Result(delvo.LoadAsset<TextAsset>("stage1", "stage1")), "text of stage1.");
  bool isClean = false;
  delvo.CleanCache({Owner(), [&](bool wasClean) { isClean = wasClean; }});
  StepUntil([&] { return isClean; });
  EXPECT_FALSE(delvo.IsLatestAssetBundleCached("stage1"));
}

TEST_F(DelvoConnectionManagerTest, CountsTheDownloadsOfTagGroups) {
  DelvoConnectionManager& delvo = Ready();
  std::vector<Names> groups{{"3d"}, {"3d", "episode"}};
  // 3d gives stage1, stage2 and cloth; the second group adds story and paper. The sound tale.acb
  // bears the tag episode but is not counted.
  EXPECT_EQ(delvo.GetAllPreDownloadCount(groups), 3 + 5);  // what two groups share counts twice
  // The first round downloads and counts up to 8. In the second everything is cached, so a single
  // 0 comes before the end.
  for (Names expected : {Names{"1", "2", "3", "4", "5", "6", "7", "8", "end"}, Names{"0", "end"}}) {
    Names told;
    delvo.PreDownloadAssetByTagsGroupWithProgress(groups).Subscribe(
        Owner(), [&](int count) { told.push_back(std::to_string(count)); }, {}, [&] { told.push_back("end"); });
    StepUntil([&] { return !told.empty() && told.back() == "end"; });
    EXPECT_EQ(told, expected);
  }
  int times = 0;
  // Must report once even though nothing is left to load.
  delvo.PreDownloadAssetByTags({"3d"}).Subscribe(Owner(), [&] { times++; });
  StepUntil([&] { return times == 1; });
}

TEST_F(DelvoConnectionManagerTest, VoiceComesWithItsStreamFile) {
  DelvoConnectionManager& delvo = Ready();
  Names heard;
  auto take = [&](const std::string& bytes, const std::string& error) {
    heard.push_back(error.empty() ? bytes : "error");
  };
  delvo.LoadVoiceFromCacheOrDownload("hello.acb", "hello.awb", {Owner(), take});
  StepUntil([&] { return heard.size() == 1; });
  EXPECT_TRUE(delvo.IsLatestResourceCached("hello.awb"));
  delvo.LoadVoiceFromCacheOrDownload("lost.acb", "lost.awb", {Owner(), take});
  StepUntil([&] { return heard.size() == 2; });
  // The bytes are those of the cue sheet, not of hello.awb, which is only looked up in the cache.
  EXPECT_EQ(heard, (Names{"hello.acb", "error"}));
}

}  // namespace
