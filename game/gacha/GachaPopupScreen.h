#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/gacha/fwd.h"

class PaymentAlertPopup;

// Opens the popups of the window.
class GachaPopupScreen : public ScreenBase {
public:
  // Templates. The set-up puts an instance in the place of each but the first, which is made anew for each use.
  engine::Ref<::GachaDetailPopup> GachaDetailPopup;
  engine::Ref<::GachaOddsSinglePopup> GachaOddsSinglePopup;
  engine::Ref<::GachaOddsPopup> GachaOddsPopup;
  engine::Ref<::GachaResultSinglePopup> GachaResultSinglePopup;
  engine::Ref<::GachaResultPopup> GachaResultPopup;
  engine::Ref<::PaymentAlertPopup> PaymentAlertPopup;

  void OnInitialization() override;

  // Of the selected machine.
  void ShowDetailPopup();
  void ShowOddsPopup();
  // Asks, and draws on OK.
  void BeforeExecute(const GachaButtonRecord& buttonData, int drawCount);
  void ShowResultPopup(const std::vector<GachaResultRecord>& results, const GachaExchangeItemRecord& ownItemExt);
  void HideResultPopup();

private:
  engine::Ref<GachaData> _gachaData;
  FIELDS_ON(ScreenBase, GachaDetailPopup, GachaOddsSinglePopup, GachaOddsPopup, GachaResultSinglePopup,
            GachaResultPopup, PaymentAlertPopup)
};
