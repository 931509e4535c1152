/*
 * Keeps the quest stamina bar, its text and its effects in step with the player's stamina.
 * OnInitialization sets the present values and then follows both the maximum and the current
 * value. SetCurrent moves the bar and starts the effects, while ShowText writes the numbers,
 * called directly or by the counter as it counts.
 */
#include "game/services/item/ItemStaminaGauge.h"

#include "engine/math/Numbers.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/Basics.h"
#include "game/data/UserStaminaData.h"
#include "game/services/item/ItemData.h"
#include "game/services/item/ItemStaminaAnimation.h"
#include "game/widgets/gauge/PointCounter.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/picture/FadeMask.h"

REGISTER(ItemStaminaGauge);

void ItemStaminaGauge::OnInitialization() {
  const UserStaminaData& stamina = ItemData::StaminaOf(ItemData::StaminaKind::Quest);
  auto current = static_cast<float>(stamina.CurrentStamina.Value());
  _gauge->TotalValue.Set(static_cast<float>(stamina.MaxStamina.Value()));
  _gauge->NextValue.Set(current);
  _gauge->CurrentValue.Set(current);
  InitializationUis({_gauge, _staminaAnimation});
  if (_fadeMask) _fadeMask->Initialization();
  if (_pointCounter) {
    _pointCounter->Initialization();
    _pointCounter->CountingValue.Set(stamina.CurrentStamina.Value());
    _pointCounter->CountingValue.Subscribe(*this, [this](int counted) { ShowText(counted); });
  }
  // The total is set first, since ShowText reads it. The number shown is the bar's target, even
  // while a count is running.
  stamina.MaxStamina.Subscribe(*this, [this](int max) {
    _gauge->TotalValue.Set(static_cast<float>(max));
    ShowText(engine::ToInt(_gauge->NextValue.Value()));
  });
  stamina.CurrentStamina.Changes().Subscribe(*this, [this](int value) { SetCurrent(value); });
}

void ItemStaminaGauge::SetCurrent(int current) {
  constexpr float layoutsTime = -1;
  // Read before NextValue is overwritten: from 20 to 45, the animation shows +25 and the counter
  // runs from 20 to 45. A fall is counted too, but without the flash.
  int before = engine::ToInt(_gauge->NextValue.Value());
  bool hasTotal = _gauge->TotalValue.Value() > 0;
  if (_staminaAnimation && hasTotal && current > before) _staminaAnimation->Play(current - before);
  _gauge->NextValue.Set(static_cast<float>(current));
  // Without a counter, or while the total is 0, the text takes the final value at once.
  if (!_pointCounter || !hasTotal) return ShowText(current);
  _pointCounter->StartCount(before, current, layoutsTime);
  if (_fadeMask) _fadeMask->StartMask(layoutsTime);
}

void ItemStaminaGauge::ShowText(int current) {
  if (!_staminaText) return;  // the counter jumps to its end when the popup is removed
  _staminaText->SetText(std::to_string(current) + Define::Slash +
                        std::to_string(engine::ToInt(_gauge->TotalValue.Value())));
}
