#pragma once
#include <deque>

#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"

// A number with a label for each digit. It swells, counts and shrinks for each change, one after another.
class BattleCounterComponent : public ComponentUiBase {
public:
  struct DigitCounter {
    int DigitIndex = 0;  // 0 is the last one
    engine::Ref<engine::RichText> DigitText;
    engine::Ref<engine::RichText> CommaText;  // after it, where thousands end
    FIELDS(DigitIndex, DigitText, CommaText)
  };

  void OnInitialization() override { SetCounter(_currentPoint); }

  bool IsAnimationPlaying() const { return _isPlaying || !_pointQueue.empty(); }
  // As it is shown now.
  int Point() const { return _currentPoint; }
  engine::Stream<bool> OnAnimationCompleted() const { return _onAnimationCompleted; }
  // Once for each digit that it gains beyond the threshold.
  engine::Stream<bool> NotifyDigitChangeOver() const { return _notityDigitChangeOver; }

  // At once.
  BattleCounterComponent& SetCounter(int point);
  // Both go by the value that is shown now. A change that leads below 0 is dropped.
  BattleCounterComponent& AddPoint(int point);
  BattleCounterComponent& UpdatePoint(int point);
  BattleCounterComponent& SetDigitThreshold(int threshold);
  BattleCounterComponent& SetDefaultColor(engine::Color color, bool forceApply);
  // Shows nothing.
  BattleCounterComponent& ResetCounter();

private:
  using Easing = EasingUtility::EasingKind;

  void UpdateQueue();
  void Count();
  void Shrink();
  void Scale(float from, float to, float duration, Easing easing, engine::Action done);
  void ShowDigits(const std::string& digits, engine::Color color);
  void UpdateCounterText(bool isUpdateColor);

  engine::Ref<engine::RectTransform> _scaleBaseRectTransform;
  Easing _scaleInEasingKind = Easing::EaseOutSine, _scaleOutEasingKind = Easing::EaseInSine;
  float _scaleInDuration = 0.1f, _scaleOutDuration = 0.1f;
  float _digitCountUpDuration = 0.5f;
  Easing _digitCountUpEasingKind = Easing::EaseOutCubic;
  float _startScale = 1, _endScale = 1.4f;
  engine::Color _defaultColor, _updateColor;
  std::vector<DigitCounter> _digitCounters;

  int _currentPoint = 0;
  int _nextPoint = 0;
  int _currentDigitCount = 0;
  int _digitThreshold = 4;
  std::deque<int> _pointQueue;  // differences
  bool _isPlaying = false;
  engine::Subject<bool> _onAnimationCompleted;
  engine::Subject<bool> _notityDigitChangeOver;
  FIELDS_ON(ComponentUiBase, _scaleBaseRectTransform, _scaleInEasingKind, _scaleOutEasingKind, _scaleInDuration,
            _scaleOutDuration, _digitCountUpDuration, _digitCountUpEasingKind, _startScale, _endScale, _defaultColor,
            _updateColor, _digitCounters)
};
