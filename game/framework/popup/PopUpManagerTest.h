#pragma once
#include "engine/ui/Canvas.h"
#include "engine/ui/QuickTaps.h"
#include "game/framework/Common.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/PopUpWindow.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/SimpleButton.h"

// A scene with nothing but the popup window.
class PopUpTestCanvas : public MainCanvas {
public:
  void OnInitialization() override;
  void OnShow() override {}
  FIELDS_ON(MainCanvas)
};

class PopUpManagerTest : public WidgetTest {
protected:
  void SetUp() override { Open({}); }
  void Open(engine::AppOptions options) {
    Start(options);
    engine::Log::SetFilter(engine::LogLevel::Warning);
    Show(R"(
      <Image rect="0 0 1480 860" Sprite="background/night"/>
      <PopUpTestCanvas name="canvas" stretch="0 0 0 0" ShowOnStart="true"/>)");
    canvas = Get<PopUpTestCanvas>("canvas");
    Pass(0.1f);
  }

  // Long enough for a popup to come or go, and for the next tap to be no second one.
  static void Settle() { Pass(engine::QuickTaps::Moment + 0.05f); }
  // The middle of it.
  static void TapOn(const engine::Ref<SimpleButton>& button) {
    engine::Vec3 place = button->RectTransform()->ToWorld({0, 0, 0});
    Tap({place.x, place.y});
    Settle();
  }
  static void PressBack() {
    engine::Input::Test::Key(engine::Key::Escape);
    Settle();
  }

  engine::Ref<PopUpTestCanvas> canvas;
};
