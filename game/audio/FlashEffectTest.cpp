/*
 * Shows both flashes above an open popup of the title scene and compares one pixel of the popup
 * before, during and after each. It also counts the cameras that can see each part of a flash. The
 * manual clock and the fixed seed let each run go through the same frames.
 */
#include "engine/files/Paths.h"
#include "engine/object/Scene.h"
#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"
#include "engine/testing/Player.h"
#include "game/audio/EffectManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"

namespace {

using namespace engine;

class FlashEffectTest : public PictureTest {
protected:
  void SetUp() override {
    App::Start(
        {.Graphics = GraphicsMode::Offscreen, .ManualClock = true, .Seed = 1, .ContentPath = Paths::BuiltContent()});
    Log::ClearLines();
    Log::SetFilter(LogLevel::Warning);
  }
};

// The title has the most cameras: none but that of its canvas may draw them.
TEST_F(FlashEffectTest, FlashesShineAboveTheirPopupAndFade) {
  namespace Ui = Define::Animation::CommonUi;
  SwitchScene("Title");
  Player().Wait("tap_area");
  InfoPopUp& popup = Common::PopUp().Info("星あかりの地図を手に入れました。");
  popup.Show();
  Steps(30);
  Draw();
  // The popup without a flash, after 30 frames to settle. Both flashes are measured against this
  // one colour.
  const auto paper = Pixel(0, -25);
  for (auto [name, scale] : {std::pair(Define::Name::Animation::MiddleFlash, Ui::MiddleScale),
                             {Define::Name::Animation::LargeFlash, Ui::LargeScale}}) {
    EffectManager& effects = Common::Effect();
    effects.Preload(name, 1, true, true);
    Steps(2);
    effects.SetParent(popup.Transform()).SetLocalPosition({0, 0, Ui::EffectPositionZ});
    Ref<Particles> flash = effects.SetLocalScale({scale, scale, scale}).Play(name);
    Steps(10);
    Draw();
    Save(name);
    EXPECT_NE(Pixel(0, -25), paper) << name;
    for (auto& part : flash->SceneObject()->GetBelow<Particles>()) {
      int viewers = 0;
      for (auto& camera : FindAll<Camera>()) {
        Vec3 seen = camera->WorldToScreen(part->Transform()->Position());
        bool isInView = seen.z > 0 && seen.y > 0 && seen.y < static_cast<float>(Screen::Height());
        // A part counts for a camera if it is in front of it, within the screen's height and on a
        // layer of its mask: for layer 5, bit 5 of the mask must be set.
        viewers += isInView && (camera->CullingMask() >> part->SceneObject()->Layer() & 1);
      }
      EXPECT_EQ(viewers, 1) << name << "/" << part->SceneObject()->Name();
    }
    Steps(14);
    Save(std::string(name) + "_later");
    Steps(60);
    Draw();
    // 84 frames after its start, 10 + 14 + 60, nothing of the flash may be left on the popup.
    EXPECT_EQ(Pixel(0, -25), paper) << name;
    EXPECT_FALSE(flash->SceneObject()->IsActive());
  }
}

}  // namespace
