#pragma once
#include "game/card/growth/MaterialSlot.h"
#include "game/framework/popup/PopUp.h"

// What the popups for level and skill share: materials, a price in bells, and opening once the server has named both.
class EnhancementPopupBase : public PopUp {
public:
  void OnInitialization() override;

  // Shows itself when its data are set.
  void Open(const CardRecord& card);
  // Asks the server what it takes.
  virtual void SetData(const CardRecord& userCard) = 0;

protected:
  // One after another; ends when all have faded.
  engine::Routine FlashMaterials(std::vector<engine::Ref<engine::Animator>> animations);
  void HideMaterialAnimations();

  engine::Ref<ConsumeInfoPanel> _consumeInfoPanel;
  engine::Ref<SimpleButton> _executeButton;
  std::vector<MaterialSlot> _itemHolders;
  engine::Ref<engine::SceneObject> _clickBlocker;  // active while a result plays

private:
  engine::SubscriptionSlot _opening;
  FIELDS_ON(PopUp, _consumeInfoPanel, _executeButton, _itemHolders, _clickBlocker)
};
