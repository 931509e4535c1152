#pragma once
#include "game/framework/loading/ConnectingUi.h"

// A battle asks the server at every turn: touches are kept away at once, but only a slow answer shows the sign, which
// goes as late as it comes.
class BattleConnectingUi : public ConnectingUi {
public:
  using ConnectingUi::SetVisible;
  void SetVisible(bool isConnecting) override;
  void OnClose() override { _disposable.Clear(); }

private:
  void FindPlace();

  float _delay = 0.5f;                                            // real seconds
  float _aboveFooter = 0, _abovePanels = 0, _aboveTallTimes = 0;  // its places, from the lower edge
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(ConnectingUi, _delay, _aboveFooter, _abovePanels, _aboveTallTimes)
};
