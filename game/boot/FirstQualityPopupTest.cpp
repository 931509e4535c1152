/*
 * Opens the popup once for each preset, closes it with its button and compares the settings that
 * were kept.
 */
#include "game/boot/FirstQualityPopup.h"

#include "game/data/SettingManager.h"
#include "game/net/OnlinePictureTest.h"

using FirstQualityPopupTest = OnlinePictureTest;

TEST_F(FirstQualityPopupTest, ClosingSavesTheChosenPreset) {
  struct Case {
    std::string Choice;
    int EffectQuality;
    bool EnergySaving;
  };
  // The empty choice taps no toggle, so it proves that Medium, with effect quality 2, is
  // preselected.
  for (const Case& c : {Case{"電池を", 3, true}, {"", 2, false}, {"すべての演出", 1, false}}) {
    int saves = 0;
    auto popUp = OpenPopUp<FirstQualityPopup>("Prefab/title/first_quality_popup");
    popUp->SettingSetAsObservable().Subscribe(*popUp, [&] { saves++; });
    c.Choice.empty() ? player.Shot("first_quality_popup.png") : player.Tap(c.Choice);
    player.Tap("決定");
    player.Pass(0.5f);
    EXPECT_EQ(saves, 1);
    // RollBack gives the settings to compare, so values that were merely written and not saved
    // would not pass.
    const SettingManager::GameSetting& saved = Common::Setting().RollBack();
    EXPECT_EQ(saved.GraphicQuality, 1);
    EXPECT_EQ(saved.EffectQuality, c.EffectQuality);
    EXPECT_EQ(saved.EnergySaving, c.EnergySaving);
  }
}
