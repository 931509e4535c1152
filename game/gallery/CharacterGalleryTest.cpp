/*
 * Drives the gallery scene like a player and checks what it draws. The fixture loads the scene,
 * opens pages through their tabs, saves pictures and compares pixels. The tests cover the cast
 * with its motions, the portrait with its expressions and figures, and the battle with its
 * timeline. Times are passed explicitly, so each check looks at a chosen moment of an animation.
 */
#include <set>

#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"
#include "engine/render/Renderer.h"
#include "engine/testing/Player.h"
#include "engine/timeline/Director.h"
#include "game/gallery/GalleryFigure.h"

namespace {

using namespace engine;

class CharacterGalleryTest : public PictureTest {
protected:
  void SetUp() override {
    PictureTest::SetUp();
    SwitchScene("CharacterGallery");
    // The page appears at the very end of the gallery's start, so from here on the tabs can be
    // used.
    _player.Wait("cast_page");
  }
  void Open(const std::string& page) {
    _player.Tap(page + "_tab");
    _player.Wait(page + "_page");
    // Gives the new page half a second to settle before anything is measured.
    _player.Pass(0.5f);
  }
  void Shoot(const std::string& name) {
    Draw();
    Save("gallery_" + name);
  }
  // The pixels about a place of the canvas.
  std::vector<std::array<int, 3>> Patch(Vec2 middle, int reach) const {
    std::vector<std::array<int, 3>> pixels;
    // Row by row, so equal indices in two patches of the same reach mean the same place. A reach
    // of 90 gives 181 by 181, or 32761 pixels.
    for (int y = -reach; y <= reach; y++) {
      for (int x = -reach; x <= reach; x++) pixels.push_back(Pixel(middle.x + x, middle.y + y));
    }
    return pixels;
  }
  // Counts the pixels whose second channel differs by more than 40: 100 against 140 does not
  // count, 100 against 141 does. Both patches must have the same size, as the loop runs over the
  // first.
  template <class Pixels>
  static size_t Different(const Pixels& a, const Pixels& b) {
    size_t count = 0;
    for (size_t i = 0; i < a.size(); i++) count += std::abs(a[i][1] - b[i][1]) > 40;
    return count;
  }

  Player _player;
};

TEST_F(CharacterGalleryTest, EverybodyIsDrawnAndPlaysEachMotion) {
  _player.Pass(0.5f);
  Shoot("cast");
  auto figures = FindAll<GalleryFigure>();
  ASSERT_EQ(figures.size(), 14u);
  // Starts with a pixel from beside the figures, so a figure that is not drawn, and shows the same
  // background, fails to insert just as a repeated dress does.
  std::set<std::array<int, 3>> dresses{Pixel(-560, 0)};
  for (auto& figure : figures) {
    // A point slightly beside and above the figure's origin, where its dress is sampled.
    Vec3 seen = Camera::Main()->WorldToScreen(figure->Transform()->Position() + Vec3(0.06f, 0.56f, 0));
    // Moves the origin from the corner of the screen to the middle of the canvas: 569, 320 becomes
    // 0, 0.
    EXPECT_TRUE(dresses.insert(Pixel(seen.x - 569, seen.y - 320)).second) << figure->SceneObject()->Name();
  }
  // The number is how many seconds into the motion the picture is taken; the motion must still be
  // playing then.
  const std::pair<std::string, float> motions[] = {{"appeal", 0.95f}, {"walk", 0.45f}, {"attack", 0.7f},
                                                   {"cast", 1.2f},    {"hit", 0.15f},  {"victory", 0.62f},
                                                   {"fall", 1.8f},    {"idle", 0.5f}};
  for (auto& [motion, height] : motions) {
    _player.Tap(motion);
    _player.Pass(height);
    for (auto& figure : figures) EXPECT_TRUE(figure->IsPlaying(motion)) << figure->SceneObject()->Name() << motion;
    Shoot("motion_" + motion);
  }
}

TEST_F(CharacterGalleryTest, APortraitShowsEachExpressionAndEachFace) {
  Open("portrait");
  const Vec2 face{-170, 20};
  Find("studio")->GetBelow<GalleryFigure>().front()->LeaveToTimeline();  // so that only the face changes
  std::vector<std::vector<std::array<int, 3>>> seen;
  for (const char* expression :
       {"neutral", "smile", "happy", "surprise", "sad", "angry", "talking", "wink", "crying", "dizzy"}) {
    _player.Tap(expression);
    _player.Pass(0.35f);
    Shoot(std::string("expression_") + expression);
    // Compared with every earlier expression, not just the last, so no two of the ten may look
    // alike. A hundred pixels will do, as only the features of the face change.
    for (auto& earlier : seen) EXPECT_GT(Different(earlier, Patch(face, 90)), 100u) << expression;
    seen.push_back(Patch(face, 90));
  }
  EXPECT_GT(Pixel(-430, 200)[0], 235) << "the paper shows through around her";

  for (int i = 2; i <= 13; i++) {
    _player.Tap("_nextButton");
    _player.Pass(0.3f);
    Shoot("portrait_" + std::to_string(i));
    // Another figure changes far more of the patch, hence the higher limit. The first comparison
    // is with the last expression above.
    EXPECT_GT(Different(seen.back(), Patch(face, 90)), 3000u) << i;
    seen.push_back(Patch(face, 90));
  }
  _player.Tap("_nextButton");
  _player.See("いろは");
  _player.Tap("_previousButton");
  _player.See("いたずらっ子");
  // Each switch has to remove the figure before it.
  EXPECT_EQ(FindAll<GalleryFigure>().size(), 1u);
}

TEST_F(CharacterGalleryTest, ATimelineTakesOverTheBattleAndGivesItBack) {
  Open("home");
  Shoot("home");
  Open("battle");
  Shoot("battle");
  Ref<Transform> camera = Camera::Main()->Transform();
  // Position and hip height are taken before the show starts, as the measure for what it changes
  // and for what it must restore.
  const Vec3 view = camera->Position();
  Ref<Transform> hand = Find("ally_1")->GetBelow<GalleryFigure>().front()->Transform()->Find(
      "Joint_root/hips/spine/chest/shoulder_R/upper_arm_R/forearm_R/hand_R");
  Ref<Transform> target = Find("enemy_1")->GetBelow<GalleryFigure>().front()->Transform()->Find("Joint_root/hips");
  const float standing = target->Position().y;

  _player.Tap("演出を見る");
  // The checks follow at 1.4, 2.7 and 4.8 seconds after the tap: the cast, the hit and the
  // victory.
  _player.Pass(1.4f);
  Shoot("show_cast");
  _player.See("星くずのワルツ");
  EXPECT_GT(hand->Position().y, 1.1f) << "the wand is raised";
  EXPECT_LT(Distance(camera->Position(), hand->Position()), 4.5f);
  EXPECT_TRUE(Find("spark"));
  _player.Pass(1.3f);
  Shoot("show_hit");
  // The name and the spark belong to the cast and must be gone by the hit.
  EXPECT_FALSE(Find("skill_name"));
  EXPECT_FALSE(Find("spark"));
  EXPECT_TRUE(Find("burst"));
  _player.Pass(2.1f);
  Shoot("show_victory");
  EXPECT_LT(target->Position().y, standing - 0.04f) << "it has sat down";

  // The controls mark the end of the show; the camera must then be back in place and the figures
  // idle.
  _player.Wait("controls");
  EXPECT_EQ(FindFirst<Director>()->State(), DirectorState::Paused);
  EXPECT_LT(Distance(camera->Position(), view), 0.001f);
  for (auto& figure : FindAll<GalleryFigure>()) EXPECT_TRUE(figure->IsPlaying("idle"));

  _player.Tap("演出を見る");
  _player.Pass(1);
  Open("cast");  // in the middle of it
  // Changing the tab destroys the battle page, and a running timeline has to go with it.
  EXPECT_FALSE(FindFirst<Director>());
}

}  // namespace
