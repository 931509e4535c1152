#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

class ItemStaminaAnimation;

// The stamina of quests as a bar, which runs, counts and flashes when it rises.
class ItemStaminaGauge : public ComponentUiBase {
public:
  void OnInitialization() override;

private:
  void SetCurrent(int current);
  void ShowText(int current);

  engine::Ref<SimpleGauge> _gauge;
  engine::Ref<engine::TextGraphic> _staminaText;
  // These three may be missing.
  engine::Ref<ItemStaminaAnimation> _staminaAnimation;
  engine::Ref<PointCounter> _pointCounter;
  engine::Ref<FadeMask> _fadeMask;
  FIELDS_ON(ComponentUiBase, _gauge, _staminaText, _staminaAnimation, _pointCounter, _fadeMask)
};
