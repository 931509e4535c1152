/*
 * Declares a popup that SetData fills before it is shown; SetData returns the popup itself, so
 * Show can be chained to it.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"

// What a reset would give back.
class CardResetConfirmPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  CardResetConfirmPopup& SetData(const engine::Rec<CorvaneServer::CardConfirmResetResponse>& data,
                                 const engine::Rec<CorvaneServer::CardResetCardResponse>& baseCard);

private:
  void Execute();

  engine::Ref<engine::TextGraphic> _deadLineText;
  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<ClientMoukoListPanel> _resultItemPanel;
  // Kept from SetData until the click, because the confirming answer is used only for the item
  // list.
  engine::Rec<CorvaneServer::CardResetCardResponse> _baseCardData;
  FIELDS_ON(PopUp, _deadLineText, _executeButton, _resultItemPanel)
};
