/*
 * Shows a number on digit labels and animates its changes one at a time. AddPoint queues a
 * difference; UpdateQueue takes the first one and starts a chain of swelling, counting and
 * shrinking, each begun when the one before has ended. Shrink then calls UpdateQueue for the next
 * difference. _isPlaying keeps a second chain from starting meanwhile, while SetCounter bypasses
 * the queue.
 */
#include "game/battle/hud/panels/BattleCounterComponent.h"

#include "engine/text/RichText.h"
#include "game/audio/SoundManager.h"
#include "game/battle/hud/HudTween.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

REGISTER(BattleCounterComponent);

BattleCounterComponent& BattleCounterComponent::SetCounter(int point) {
  ResetCounter();
  _currentPoint = std::max(point, 0);
  UpdateCounterText(false);
  return *this;
}

BattleCounterComponent& BattleCounterComponent::AddPoint(int point) {
  if (_currentPoint + point < 0) return *this;
  _pointQueue.push_back(point);
  UpdateQueue();
  return *this;
}

BattleCounterComponent& BattleCounterComponent::UpdatePoint(int point) {
  return point == _currentPoint ? *this : AddPoint(point - _currentPoint);
}

BattleCounterComponent& BattleCounterComponent::SetDigitThreshold(int threshold) {
  _digitThreshold = threshold;
  return *this;
}

BattleCounterComponent& BattleCounterComponent::SetDefaultColor(engine::Color color, bool forceApply) {
  _defaultColor = color;
  if (forceApply) UpdateCounterText(false);
  return *this;
}

BattleCounterComponent& BattleCounterComponent::ResetCounter() {
  _currentPoint = 0;
  ShowDigits("", _defaultColor);
  return *this;
}

void BattleCounterComponent::UpdateQueue() {
  if (_isPlaying || _pointQueue.empty()) return;
  _isPlaying = true;
  // Queued differences were checked against an older number: at 5, two of -4 are both accepted,
  // and the second would lead from 1 to -3.
  _nextPoint = std::max(_currentPoint + _pointQueue.front(), 0);
  _pointQueue.pop_front();
  Scale(_startScale, _endScale, _scaleInDuration, _scaleInEasingKind, [this] { Count(); });
}

// Each step starts from what is shown, so it closes in faster than its curve.
void BattleCounterComponent::Count() {
  Common::Sound().PlaySe(Define::Se::Battle::Nymph::DrumRollShort);
  auto step = [this](float share) {
    // From 0 to 10, a share of 0.5 shows 5 and a following 0.6 shows 8. The double keeps large
    // numbers exact, where a float has only 24 bits.
    double eased = std::nearbyint(_currentPoint + (_nextPoint - _currentPoint) * double{share});
    // The goal is also the upper bound, so a fall from 100 to 9 shows 9 at the first step.
    _currentPoint = static_cast<int>(std::clamp<double>(eased, 0, _nextPoint));
    UpdateCounterText(true);
  };
  HudTween{_digitCountUpDuration, _digitCountUpEasingKind, HudTween::Clock::GameSteps}.Play(*this, step,
                                                                                            [this] { Shrink(); });
}

void BattleCounterComponent::Shrink() {
  Scale(_endScale, _startScale, _scaleOutDuration, _scaleOutEasingKind, [this] {
    UpdateCounterText(false);
    // Must come before UpdateQueue, which does nothing while it is set. Listeners are told last,
    // when the next change may already be playing.
    _isPlaying = false;
    UpdateQueue();
    _onAnimationCompleted.Next(true);
  });
}

void BattleCounterComponent::Scale(float from, float to, float duration, Easing easing, engine::Action done) {
  auto resize = [=, this](float share) {
    float scale = std::lerp(from, to, share);
    _scaleBaseRectTransform->SetLocalScale({scale, scale, 1});
  };
  resize(0);
  HudTween{duration, easing, HudTween::Clock::GameSteps}.Play(*this, resize, std::move(done));
}

void BattleCounterComponent::ShowDigits(const std::string& digits, engine::Color color) {
  int length = static_cast<int>(digits.size());
  for (const DigitCounter& digit : _digitCounters) {
    bool isShown = digit.DigitIndex < length;
    // In "1234" the label with index 0 gets "4"; labels beyond the number are emptied.
    digit.DigitText->SetText(isShown ? digits.substr(length - 1 - digit.DigitIndex, 1) : "");
    digit.DigitText->SetColor(color);
    if (!digit.CommaText) continue;
    digit.CommaText->SetText(isShown ? "," : "");
    digit.CommaText->SetColor(color);
  }
}

void BattleCounterComponent::UpdateCounterText(bool isUpdateColor) {
  std::string text = std::to_string(_currentPoint);
  int length = static_cast<int>(text.size());
  // With more digits than labels, the old text stays.
  if (text.size() <= _digitCounters.size()) ShowDigits(text, isUpdateColor ? _updateColor : _defaultColor);
  // With a threshold of 4, going from 2 to 9 digits speaks five times, from 5 to 6 once.
  int room = std::max(_digitThreshold, std::exchange(_currentDigitCount, length));
  for (; room < length; room++) _notityDigitChangeOver.Next(true);
}
