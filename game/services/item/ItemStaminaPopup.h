#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/services/item/ItemData.h"

class ItemStaminaGauge;
class ItemStaminaScroller;

// One of the two staminas, and the items that recover it.
class ItemStaminaPopup : public PopUp {
public:
  // A stamina as a number that counts up, with its gain rising beside it.
  struct StaminaText {
    engine::Ref<PointCounter> CurrentText;
    engine::Ref<engine::TextGraphic> MaxText;
    engine::Ref<engine::TextGraphic> UpCountText;
    engine::Ref<engine::SceneObject> Body;
    engine::Color DefaultTextColor;
    engine::Color ActiveTextColor;  // while it counts
    int LastValue = 0;
    FIELDS(CurrentText, MaxText, UpCountText, Body, DefaultTextColor, ActiveTextColor)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  ItemStaminaPopup& SetStaminaKind(ItemData::StaminaKind kind);
  // Unless forced, a value that has changed is animated.
  void UpdateStamina(bool isForce);

private:
  StaminaText& TextOf(ItemData::StaminaKind kind);
  static void Rest(StaminaText& text);
  engine::Routine ShowGain(ItemData::StaminaKind kind, int current);

  engine::Ref<ItemStaminaScroller> _itemScroller;
  engine::Ref<engine::TextGraphic> _headerText;
  StaminaText _questStaminaText;
  StaminaText _pvpStaminaText;
  engine::Ref<ItemStaminaGauge> _staminaGauge;  // of quests
  ItemData::StaminaKind _kind = ItemData::StaminaKind::Quest;
  engine::Run _gain;
  FIELDS_ON(PopUp, _itemScroller, _headerText, _questStaminaText, _pvpStaminaText, _staminaGauge)
};
