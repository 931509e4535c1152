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
  float _delay = 0.5f;  // real seconds
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(ConnectingUi, _delay)
};
