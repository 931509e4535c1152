#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// Whether the selected card's growth can be taken back, and until when. It shows nothing for other cards.
class CardResetPanel : public SimplePanel {
public:
  // After the deadline it says so, asks for the states anew and gives true.
  static bool RefuseWhenExpired(const engine::Rec<CorvaneServer::CardResetCardResponse>& resetData,
                                CardController& controller);

  void OnInitialization() override;

private:
  void ShowSelectedCard();
  void Confirm();
  void Explain();

  engine::Ref<engine::TextGraphic> _deadLineText;
  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<engine::SceneObject> _container;
  engine::Ref<CardData> _cardData;
  engine::Rec<CorvaneServer::CardResetCardResponse> _resetData;  // absent for a card that has no reset
  FIELDS_ON(SimplePanel, _deadLineText, _executeButton, _container)
};
