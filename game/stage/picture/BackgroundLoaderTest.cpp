/*
 * Tests the picture loaders by comparing rendered frames and noted outcomes. Await subscribes,
 * steps until an outcome stands in frameworkTrace and takes it; Note only subscribes, for loads
 * that may be overtaken. As that trace is shared, it has to be empty before an Await, or an older
 * entry would end the wait early. The sprite test also drives SpriteBgScaleInitializer through
 * several window widths.
 */
#include "engine/assets/AssetKit.h"
#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Canvas.h"
#include "game/stage/SceneryTest.h"
#include "game/stage/picture/Background2dDownloader.h"
#include "game/stage/picture/BackgroundImageLoader.h"
#include "game/stage/picture/BackgroundSpriteLoader.h"

namespace {

class BackgroundLoaderTest : public SceneryTest {
protected:
  using Kind = Define::Window::WindowKind;

  static engine::Ref<BackgroundImageLoader> OpenMenu() {
    auto canvas =
        Make<engine::Canvas>(R"(<Canvas><CanvasScaler here="1"/><Use template="Prefab/parts/background"/></Canvas>)");
    return canvas->SceneObject()->GetBelow<BackgroundImageLoader>().at(0);
  }
  static void Note(const engine::Stream<bool>& load) {
    load.Subscribe(engine::App::Owner(), [](bool isShown) { frameworkTrace.push_back(isShown ? "shown" : "failed"); });
  }
  static Lines Await(const engine::Stream<bool>& load) {
    Note(load);
    StepUntil([] { return !frameworkTrace.empty(); });
    return Taken();
  }
};

TEST_F(BackgroundLoaderTest, EachKindOfWindowHasItsPicture) {
  auto loader = OpenMenu();
  // Each picture differs from the one before it, which the frame comparison below depends on. Kind
  // 40 has no case of its own and falls to the shop picture.
  const std::pair<Kind, std::string> cases[]{{Kind::Deck, "dress"},          {Kind::QuestSelect, "quest"},
                                             {Kind::Character, "character"}, {Kind::EpisodeSelect, "story"},
                                             {Kind::Team, "team"},           {Kind{40}, "shop"}};
  for (auto [kind, name] : cases) {
    EXPECT_EQ(Background2dDownloader::GetBackgroundAssetName(kind), "ui--outgame_background--" + name);
    std::vector<uint8_t> before = Picture();
    EXPECT_EQ(Await(loader->LoadAsObservable(kind)), Lines{"shown"});
    EXPECT_GT(Difference(before, Picture()), 0.5f) << name;
    Save("background_" + name);
  }
  // Team was shown just before shop; false is taken to mean that its bundle is already gone.
  EXPECT_FALSE(engine::AssetKit::UnloadBundle("ui--outgame_background--team")) << "it has let go of the one before";
  // Removal has to release the last picture too.
  engine::DestroyNow(loader->SceneObject());
  EXPECT_FALSE(engine::AssetKit::UnloadBundle("ui--outgame_background--shop"));
}

TEST_F(BackgroundLoaderTest, TheLatestWishIsWhatStays) {
  auto loader = OpenMenu();
  std::vector<uint8_t> empty = Picture();
  Await(loader->LoadAsObservable(Kind::Card));
  std::vector<uint8_t> dress = Picture();
  loader->Clear();
  EXPECT_EQ(Difference(empty, Picture()), 0);
  Note(loader->LoadAsObservable(Kind::Shop));
  // Shop is still on its way here. Deck shares the dress picture with Card, so it answers at once
  // from memory and cancels shop.
  Note(loader->LoadAsObservable(Kind::Deck));
  EXPECT_EQ(Taken(), Lines{"shown"}) << "at once, since it is the same picture";
  // Gives the cancelled download time to turn up, which it must not.
  Steps(20);
  EXPECT_EQ(Taken(), Lines{});
  EXPECT_EQ(Difference(dress, Picture()), 0);
}

TEST_F(BackgroundLoaderTest, ASpritePlaneCoversWideAndTallScreens) {
  Make<engine::Camera>(R"(<Camera tag="MainCamera" pos="1 2 3" rot="0 90 0" FieldOfView="60" Clear="Color"/>)");
  auto loader = Make<BackgroundSpriteLoader>(R"(
    <BackgroundSpriteLoader pos="11 5 7" ShowOnStart="true">
      <WorldSprite here="1"/> <SpriteBgScaleInitializer here="1" ShowOnStart="true"/>
    </BackgroundSpriteLoader>)");
  auto plane = loader->SceneObject()->Get<engine::WorldSprite>();
  // The camera at x 1 looks along x and the plane starts at x 11, so the depth is 10 and the view
  // is 2 × 10 × tan 30° = 11.547 high. Only the 1493 × 640 window is clearly wider than the
  // layouts: its view is 26.94 wide, and a picture in the layouts' proportions must then be 15.149
  // high.
  const std::tuple<const char*, int, float> cases[]{
      {"town", 640, 11.547f}, {"forest", 1493, 15.149f}, {"hill", 1138, 11.547f}, {"room", 853, 11.547f}};
  for (auto [place, width, height] : cases) {
    engine::Screen::SetResolution(width, 640);
    EXPECT_EQ(Await(loader->LoadAsObservable(std::string("ui--bg--") + place)), Lines{"shown"});
    // The fitting looks for a new sprite once a frame, so it needs a step to take effect.
    Steps(1);
    EXPECT_NEAR(plane->Bounds().Extents.y * 2, height, 0.01f) << place;
    EXPECT_NEAR(Distance(plane->Transform()->Position(), {11, 2, 3}), 0, 0.001f);
    Save(std::string("background_") + place);
  }
  engine::Screen::SetResolution(1493, 640);
  // No new sprite this time: only the window changes, which reaches Fit through FollowScreen.
  Steps(2);
  EXPECT_NEAR(plane->Bounds().Extents.y * 2, 15.149f, 0.01f) << "the player has widened the window";

  auto shown = plane->Sprite();
  // The loader logs the failure as an error, so the test announces it beforehand.
  engine::ExpectError("ui--bg--nowhere");
  EXPECT_EQ(Await(loader->LoadAsObservable("ui--bg--nowhere")), Lines{"failed"});
  EXPECT_EQ(plane->Sprite(), shown);
}

}  // namespace
