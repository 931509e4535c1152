#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ControllerBase.h"

// The four celebrations of a limit break: of a UR or another card, for its last step or an earlier one.
class ArousalAnimationController : public ControllerBase {
public:
  void OnInitialization() override { HideAllAnimators(); }

  // The last second of a clip is not shown.
  engine::Routine Play(CardRecord resultCard);
  void HideAllAnimators();

private:
  engine::Ref<engine::Animator> _normalArousal, _normalArousalMax, _urArousal, _urArousalMax;
  FIELDS_ON(ControllerBase, _normalArousal, _normalArousalMax, _urArousal, _urArousalMax)
};
