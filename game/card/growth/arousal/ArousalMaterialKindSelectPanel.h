#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The two ways to a limit break: a copy of the card, or items.
class ArousalMaterialKindSelectPanel : public SimplePanel {
public:
  void OnInitialization() override;

  void SetBaseCard(const CardRecord& card);
  void SetButtonsEnabled(bool isEnabled);

private:
  void OpenCards();
  void OpenItems();

  engine::Ref<SimpleButton> _cardButton, _itemButton;
  engine::Ref<engine::SceneObject> _alertText;  // in place of both once the card has all its limit breaks
  CardRecord _baseCardData;
  FIELDS_ON(SimplePanel, _cardButton, _itemButton, _alertText)
};
