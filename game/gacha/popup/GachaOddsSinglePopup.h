#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/gacha/fwd.h"

// The odds of a machine with one table.
class GachaOddsSinglePopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  // Shows the first table.
  virtual PopUp& SetPopupData(const CorvaneServer::GachaGetGachaOddsResponse& data);

protected:
  engine::Ref<GachaOddsPanel> _oddsPanel;
  FIELDS_ON(PopUp, _oddsPanel)
};
