/*
 * Gives the gacha tests a logged-in player with the window open, and short ways to its data and to
 * a draw that skips the question. Open must come first, since the other helpers work on the
 * current window.
 */
#pragma once
#include "engine/app/Time.h"
#include "engine/ui/EventSystem.h"
#include "game/framework/toast/ToastManager.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/home/HomeTest.h"

// The gacha window of a veteran.
class GachaTest : public HomeTest {
protected:
  GachaTest() { _isHomeBare = true; }

  void Open(const std::string& code = "gacha", const std::string& situation = "veteran") {
    LogInAs(situation);
    EnterHome(code);
  }
  static engine::Ref<WindowBase> Window() { return Common::Window().CurrentWindow(); }
  static GachaData& Data() { return *Window()->GetData<GachaData>(); }
  // As the OK of the question does.
  static void Draw(size_t buttonIndex) {
    // at() throws if there is no such button, instead of reading past the list.
    auto button = Data().GachaDetail.Value()->GachaButtonList.at(buttonIndex);
    Window()->GetController<GachaController>()->ExecuteGacha(
        {button->GachaKindId, button->GachaMachineId, button->GachaButtonGroupId, button->GachaButtonId});
  }
  static void ExpectNothingHeld() {
    EXPECT_TRUE(UiManager::EventSystem()->Enabled());
    EXPECT_TRUE(Common::Toast().Playable);
    EXPECT_TRUE(Window()->EnableBackKey);
    EXPECT_EQ(engine::Time::Scale(), 1);
  }
};
