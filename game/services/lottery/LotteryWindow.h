#pragma once
#include "game/framework/window/WindowBase.h"

class LotteryController;
class LotteryData;
class LotteryPopupScreen;

// While it is shown, the window below it takes no "back": so it hides whenever it has no popup to show.
class LotteryWindow : public WindowBase {
public:
  void OnInitialization() override { SetIsReady(true); }
  void OnShow() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;

  engine::Ref<::LotteryData> LotteryData();
  engine::Ref<::LotteryController> LotteryController();
  engine::Ref<::LotteryPopupScreen> LotteryPopupScreen();

private:
  bool _namesLottery = false;  // the last code did
  FIELDS_ON(WindowBase)
};
