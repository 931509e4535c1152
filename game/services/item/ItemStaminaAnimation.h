#pragma once
#include "engine/text/TextGraphic.h"
#include "game/framework/component/ComponentUiBase.h"

// The flash on a bar of stamina, with the amount that was recovered.
class ItemStaminaAnimation : public ComponentUiBase {
public:
  void OnInitialization() override;
  void Play(int healValue);

private:
  void Rest();

  engine::Ref<engine::ClipPlayer> _gaugeFlash;
  engine::Ref<engine::ClipPlayer> _valuePopup;
  engine::Ref<engine::TextGraphic> _valueText;
  engine::Ref<engine::Image> _staminaGaugeImage;  // white during the flash
  engine::Color _gaugeColor;
  engine::SubscriptionSlot _end;
  FIELDS_ON(ComponentUiBase, _gaugeFlash, _valuePopup, _valueText, _staminaGaugeImage)
};
