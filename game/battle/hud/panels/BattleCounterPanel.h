#pragma once
#include "game/battle/hud/panels/BattlePanelBase.h"

class BattleCounterComponent;

// A panel with a counter. Its background comes further out for each digit that doesn't fit.
class BattleCounterPanel : public BattlePanelBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  bool IsAnimationPlaying() const;
  BattleCounterPanel& PlayBgSlideAnimation(float from, float to);

protected:
  engine::Ref<BattleCounterComponent> _counter;

private:
  EasingUtility::EasingKind _bgSlidenEasingKind = EasingUtility::EasingKind::EaseOutQuad;
  float _bgSlidePlayDuration = 0;
  int _minDigits = 4;
  float _digitFontSize = 0;  // the width of a digit
  float _bgGoal = 0;         // so that digits which come together each get their room
  engine::Subscription _bgSlide;
  FIELDS_ON(BattlePanelBase, _counter, _bgSlidenEasingKind, _bgSlidePlayDuration, _minDigits, _digitFontSize)
};
