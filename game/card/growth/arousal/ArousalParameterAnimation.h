/*
 * Shows what a limit break did to a card: SetData takes the card as it was and as it became and
 * returns the object itself, so that ShowWithAnimation can be chained to it.
 */
#pragma once
#include "game/card/parts/ParameterTextHolder.h"
#include "game/framework/component/ComponentUiBase.h"

// Level, HP, attack and defence of a card before and after.
class ArousalParameterAnimation : public ComponentUiBase {
public:
  void OnInitialization() override { _currentTextHolder.Initialization(); }

  ArousalParameterAnimation& SetData(const CardRecord& baseCard, const CardRecord& resultCard);
  void ShowWithAnimation();

private:
  engine::Ref<engine::TextGraphic> _currentLevelText, _afterLevelText, _maxLevelText;
  ParameterTextHolder _currentTextHolder, _afterTextHolder;
  engine::Ref<engine::ClipPlayer> _animation;
  FIELDS_ON(ComponentUiBase, _currentLevelText, _afterLevelText, _maxLevelText, _currentTextHolder, _afterTextHolder,
            _animation)
};
