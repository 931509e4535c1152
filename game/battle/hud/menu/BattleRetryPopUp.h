#pragma once
#include "game/framework/popup/InfoPopUp.h"
#include "game/net/records/fwd.h"

class JewelPanel;

// Offers to go on after a defeat, for jewels. It doesn't check whether the player has them.
class BattleRetryPopUp : public InfoPopUp {
public:
  engine::Ref<SimpleButton> RetireButton;  // optional
  engine::Callback RetireCallBack;

  void OnInitialization() override;
  void OnShow() override;

  // Fills it. The action runs once the price has been confirmed too; every other way out is the negative one.
  BattleRetryPopUp& PopUp(const engine::Rec<CorvaneServer::QuestBattleGetConfirmRetryResponse>& consumeData,
                          const std::string& info, engine::Callback negativeCallBack, engine::Callback executeAction,
                          bool isUnscaledTime);
  BattleRetryPopUp& HideCloseButton();

private:
  void ConfirmPrice(int amount, engine::Callback negativeCallBack, engine::Callback executeAction);

  engine::Ref<JewelPanel> _jewelPanel;
  std::string _title, _confirmCaption;
  FIELDS_ON(InfoPopUp, RetireButton, _jewelPanel, _title, _confirmCaption)
};
