#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The card that was tapped last, or a word on what to do while there is none.
class CardExchangeDetailPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<CardRichDetailPanel> _cardRichDetailPanel;
  engine::Ref<engine::SceneObject> _unselectInfoObject;
  FIELDS_ON(SimplePanel, _cardRichDetailPanel, _unselectInfoObject)
};
