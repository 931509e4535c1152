#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"

class LotteryPopup;

// Opens the popup when the server has described a lottery that is running.
class LotteryPopupScreen : public ScreenBase {
public:
  engine::Ref<::LotteryPopup> LotteryPopup;  // a template until the screen has made the popup from it

  void OnInitialization() override;
  void OnShow() override;
  static bool IsBetween(const CorvaneServer::LotteryDetailResponse& response);
  FIELDS_ON(ScreenBase, LotteryPopup)
};
