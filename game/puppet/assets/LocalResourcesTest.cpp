/*
 * Runs the local resources against a temporary content folder with small text files as bundles.
 * The tests write files, ask for them and step the engine by hand until the answers arrive. They
 * cover shared use, missing files, unloading during a load, the one-time path and sounds, and then
 * two classes that load local files on top of this one.
 */
#include "game/puppet/assets/LocalResources.h"

#include <gtest/gtest.h>

#include "engine/animation/Clip.h"
#include "engine/engine.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/LocalAssetLoader.h"
#include "game/episode/managers/ResourceManager.h"

namespace Corvane::Core3d {
namespace {

using engine::Ref;
using engine::App::Owner;

class LocalResourcesTest : public testing::Test {
protected:
  void SetUp() override {
    // With the manual clock the engine moves on only when a test calls Step, so a test can act
    // while a load is still running.
    engine::App::Start({.ManualClock = true, .ContentPath = _content.Path});
    Write("AssetBundle/Android/hat/hat.txt", "blue");
  }
  void TearDown() override { engine::App::Shutdown(); }
  void Write(const std::string& name, const std::string& text) {
    engine::WriteText(_content.Path + "/Streaming/" + name, text);
  }
  // Steps until everything has arrived.
  void Load(const std::string& name) {
    // Waits for one more result than there was before. The limit of 100 steps turns an answer that
    // never comes into a failed comparison instead of an endless loop.
    int count = static_cast<int>(_loaded.size()) + 1;
    LocalResources::Instance().LoadAsset<engine::TextAsset>(name, {Owner(), [this](const Ref<engine::TextAsset>& text) {
                                                                     _loaded.push_back(text ? text->Text() : "none");
                                                                   }});
    for (int i = 0; i < 100 && static_cast<int>(_loaded.size()) < count; i++) engine::App::Step();
  }

  engine::TestFolder _content;
  std::vector<std::string> _loaded;
};

using Texts = std::vector<std::string>;

// Two requests that differ only in case get the same bundle and count as two uses. The reference
// turns empty with the second unload, and further unloads return false.
TEST_F(LocalResourcesTest, BundleStaysUntilItsLastUserLetsGo) {
  auto& resources = LocalResources::Instance();
  std::vector<Ref<engine::Bundle>> bundles;
  auto take = [&](const Ref<engine::Bundle>& bundle) { bundles.push_back(bundle); };
  resources.LoadAssetBundle("hat", {Owner(), take});
  resources.LoadAssetBundle("HAT", {Owner(), take});
  for (int i = 0; i < 3; i++) engine::App::Step();
  ASSERT_EQ(bundles.size(), 2u);
  EXPECT_EQ(bundles[0], bundles[1]);
  EXPECT_FALSE(resources.UnloadAsset("Hat"));
  EXPECT_TRUE(bundles[0]);
  EXPECT_TRUE(resources.UnloadAsset("hat"));
  EXPECT_FALSE(bundles[0]);
  EXPECT_FALSE(resources.UnloadAsset("hat"));
  EXPECT_FALSE(resources.UnloadAsset("shoe"));

  // The changed text shows that the bundle is read again after its last use and not kept.
  Write("AssetBundle/Android/hat/hat.txt", "red");
  Load("hat");
  EXPECT_EQ(_loaded, (Texts{"red"}));
}

// Both callers wait for one load and both get none. The failure resets the entry, so the same name
// loads once the file exists.
TEST_F(LocalResourcesTest, MissingBundleComesAsNoneToAllAndCanComeLater) {
  auto& resources = LocalResources::Instance();
  int missing = 0;
  for (int i = 0; i < 2; i++) {
    resources.LoadAssetBundle("shoe", {Owner(), [&](const Ref<engine::Bundle>& bundle) { missing += !bundle; }});
  }
  for (int i = 0; i < 3; i++) engine::App::Step();
  EXPECT_EQ(missing, 2);
  EXPECT_NE(engine::Log::Lines().back().find("shoe is not found."), std::string::npos);
  Write("AssetBundle/Android/shoe/shoe.txt", "green");
  Load("shoe");
  // This path leads to the hat that does exist, so none means that the name was refused, not that
  // the file was lacking.
  Load("../Android/hat");
  EXPECT_EQ(_loaded, (Texts{"green", "none"}));
}

TEST_F(LocalResourcesTest, UnloadingAllLeavesWhatIsStillOnItsWay) {
  Write("AssetBundle/Android/shoe/shoe.txt", "green");
  auto& resources = LocalResources::Instance();
  std::vector<Ref<engine::Bundle>> bundles;
  for (const char* name : {"hat", "shoe"}) {
    resources.LoadAssetBundle(name, {Owner(), [&](const Ref<engine::Bundle>& bundle) { bundles.push_back(bundle); }});
    // Only the hat gets a step and arrives; the shoe is still loading when everything is unloaded.
    if (bundles.empty()) engine::App::Step();
  }
  resources.UnloadAllAssets();
  for (int i = 0; i < 3; i++) engine::App::Step();
  ASSERT_EQ(bundles.size(), 2u);
  EXPECT_FALSE(bundles[0]);
  EXPECT_TRUE(bundles[1]);
  // True, since the shoe's one use was still counted after the unloading.
  EXPECT_TRUE(resources.UnloadAsset("shoe"));
}

// The first load reads the text from the Preset folder, the second the one from the usual folder.
TEST_F(LocalResourcesTest, AnotherPathCountsForOneBundle) {
  Write("Preset/hat/hat.txt", "preset");
  auto& resources = LocalResources::Instance();
  resources.SetNextAssetBundlePath(_content.Path + "/Streaming/Preset/");
  Load("hat");
  // Without this the second load would be answered with the bundle that is still held, and give
  // "preset" again.
  resources.UnloadAsset("hat");
  Load("hat");
  EXPECT_EQ(_loaded, (Texts{"preset", "blue"}));
}

TEST_F(LocalResourcesTest, LoaderKeepsItsAsset) {
  LocalAssetLoader loader;
  loader.LoadAsset<engine::TextAsset>("hat");
  // The load has only been started here; the asset is there after the steps below.
  EXPECT_FALSE(loader.GetAsset<engine::TextAsset>());
  for (int i = 0; i < 3; i++) engine::App::Step();
  EXPECT_EQ(loader.GetAsset<engine::TextAsset>()->Text(), "blue");
  // The asset is a text, so asking for another type gives none.
  EXPECT_FALSE(loader.GetAsset<engine::Clip>());
}

TEST_F(LocalResourcesTest, AStoryTakesWhatShipsWithTheGame) {
  Common::Delvo().IsLocal = true;
  auto& files = engine::SceneObject::New("story")->Add<EpisodeEngine::ResourceManager>();
  for (const char* name : {"hat", "shoe"}) files.Load(files.Register(name), {});
  for (int i = 0; i < 5; i++) engine::App::Step();
  // Announced before the call that reports it: the shoe has no file, so the story never gets it.
  engine::ExpectError("Asset name is not loaded!  name : shoe");
  EXPECT_FALSE(files.GetAsset<engine::TextAsset>("shoe"));
  EXPECT_EQ(files.GetAsset<engine::TextAsset>("hat")->Text(), "blue");
}

TEST_F(LocalResourcesTest, SoundsComeFromTheirFolderOnly) {
  Write("Sound/Android/title.acb", "la");
  // Lies two folders above the sounds, just where the third name below leads, so only the check of
  // the path can keep it out.
  Write("secret.txt", "secret");
  auto& resources = LocalResources::Instance();
  Texts heard;
  int ended = 0;
  for (std::string name : {"title.acb", "lost.acb", "../../secret.txt"}) {
    resources.LoadSound(name).Subscribe(
        Owner(), [&](const std::string& bytes) { heard.push_back(bytes); }, {}, [&] { ended++; });
  }
  for (int i = 0; i < 3; i++) engine::App::Step();
  EXPECT_EQ(heard, (Texts{"la"}));
  // All three streams end, but only the first has delivered bytes.
  EXPECT_EQ(ended, 3);
  // The path is given without looking for the file: title.awb was never written.
  EXPECT_EQ(resources.GetSoundStoragePath("title.awb"), _content.Path + "/Streaming/Sound/Android/title.awb");
  EXPECT_EQ(resources.GetSoundStoragePath("../x"), "");
}

}  // namespace
}  // namespace Corvane::Core3d
