/*
 * Tests that a page cleans up after itself and that the gallery scene opens. The first test
 * removes a page while its puppets may still be loading; the second starts the scene with a stored
 * server address where none is expected.
 */
#include "game/gallery/GalleryPage.h"

#include "engine/testing/Player.h"
#include "game/net/OnlineTest.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/model/base/PuppetBase.h"

namespace {

using GalleryPageTest = PuppetTest;

TEST_F(GalleryPageTest, OneThatIsLeftBeforeItsPuppetsHaveComeLeavesNoneBehind) {
  for (int frames : {1, 2, 3}) {
    auto page = engine::Clone(engine::Resources::Load<engine::SceneObject>("Prefab/gallery/cast_page"));
    Step(frames);
    engine::DestroyNow(page);
    // Time for latecomers to arrive and be unloaded.
    Step(60);
    EXPECT_EQ(engine::FindAll<PuppetBase>().size(), 0u) << "left after " << frames << " frames";
  }
}

using CharacterGalleryTest = OnlineTest;

TEST_F(CharacterGalleryTest, ItFindsTheServerAlsoWhenThatOfTheLastRunIsGone) {
  InstallDownloads(_folder.Path);
  Common::PlayerPrefs().SetIpEndPoint("http://127.0.0.1:1");
  engine::SwitchScene("CharacterGallery");
  engine::Player().Wait("cast_page");
}

}  // namespace
