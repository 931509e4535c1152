/*
 * Covers and uncovers the screen with one of three effects. Out and In look up a setting by name,
 * make its effect the current one and run _alpha from 1 to 0 in the given time. The effect
 * receives the distance between _alpha and _alphaDirection, so the same run closes the screen for
 * Out and opens it for In. FinishTransition ends the run and wakes the waiting callbacks.
 * Initialization must come first, as it fills the effects and settings.
 */
#include "game/framework/transition/TransitionManager.h"

#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/stream/Sources.h"
#include "game/audio/SoundManager.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/transition/TransitionDissolve.h"
#include "game/framework/transition/TransitionFade.h"
#include "game/framework/transition/TransitionMask.h"

REGISTER(TransitionManager);

void TransitionManager::OnInitialization() {
  auto enter = [this](auto& effect) {
    effect.Initialization();
    effect.Transform()->SetParent(Transform(), false);
    effect.SetVisible(false);
    _transitionList.push_back(&effect);
    // The effects share one set of names: a later setting replaces an earlier one of the same
    // name.
    for (auto& setting : effect.SettingList()) _settings[setting->Name()] = setting;
  };
  // The order must be that of TransitionKind, because SetTransition uses the kind as an index into
  // _transitionList.
  enter(*_transitionFade);
  enter(*_transitionMask);
  enter(*_transitionDissolve);
  _alpha.Subscribe(*this, [this](float alpha) {
    // After 0.2 of 0.5 seconds _alpha is 0.6: an Out then covers |0.6 - 1| = 0.4 of the range, an
    // In 0.6.
    if (_currentTransition) _currentTransition->UpdateRange(std::abs(alpha - _alphaDirection));
  });
}

TransitionManager& TransitionManager::Out(const std::string& transitionName, float time, engine::Callback callback) {
  Common::Toast().Pause();
  if (engine::Time::Scale() <= 0) engine::Time::SetScale(1);  // a paused battle would keep the cover from closing
  _alphaDirection = 1;
  SetTransition(transitionName, time, std::move(callback));
  if (!std::exchange(_isMute, false)) Common::Sound().PlaySe(Define::Se::UI::Transitions);
  return *this;
}

TransitionManager& TransitionManager::In(const std::string& transitionName, float time, engine::Callback callback) {
  Common::Toast().ResetSpeed();
  _alphaDirection = 0;
  SetTransition(transitionName, time, std::move(callback));
  // Reset only after SetTransition has read it, so one SetColor serves an Out and the In that
  // follows.
  _isSetColor = false;
  _isKeep = false;
  return *this;
}

void TransitionManager::SetTransition(const std::string& transitionName, float time, engine::Callback callback) {
  auto found = _settings.find(transitionName);
  if (found == _settings.end()) {
    // Who waits for its end must not wait for ever.
    LogUtility::LogError("there is no transition " + transitionName, "undefined");
    SetCurrentTransition(nullptr);
  } else {
    const ITransitionSetting& setting = *found->second;
    SetCurrentTransition(_transitionList[static_cast<size_t>(setting.Kind())]);
    _currentTransition->Setup(setting);
    _currentTransition->SetColor(_isSetColor ? _fadeColor : setting.Color());
  }
  StartTransition(time, std::move(callback));
}

void TransitionManager::StartTransition(float time, engine::Callback callback) {
  _finishTransitionSubject.First().Subscribe(*this, [callback] { callback(); });
  _isCovered = false;
  _alpha.SetForced(1);
  double start = engine::Time::Now();
  _disposable.Subscribe(engine::EveryFrame(), *this, [this, start, time] {
    // Tested before the next value is set, so the final coverage stands until the following tick.
    // With a time of 0 the first tick sets it and the second one finishes.
    if (_alpha.Value() <= 0) return FinishTransition();
    double passed = engine::Time::Now() - start;
    _alpha.Set(time > 0 ? 1 - engine::Clamp(static_cast<float>(passed / time), 0.0f, 1.0f) : 0);
  });
}

void TransitionManager::FinishTransition() {
  _disposable.Clear();
  _isCovered = _isKeep && _alphaDirection == 1;
  if (!_isKeep) SetCurrentTransition(nullptr);
  // Comes last because a callback may start the next transition, which the lines above would
  // otherwise stop or hide.
  _finishTransitionSubject.Next();
}

TransitionManager& TransitionManager::SetKeep(bool isKeep) {
  _isKeep = isKeep;
  return *this;
}

TransitionManager& TransitionManager::Mute(bool isMute) {
  _isMute = isMute;
  return *this;
}

TransitionManager& TransitionManager::SetColor(engine::Color color) {
  _fadeColor = color;
  _isSetColor = true;
  return *this;
}

void TransitionManager::Clear() {
  SetCurrentTransition(nullptr);
  _disposable.Clear();
  _isKeep = _isCovered = false;
}

bool TransitionManager::IsOpen() const {
  // The cast goes sideways from the effect to its graphic. When idle it gives null, and the answer
  // is false.
  auto* graphic = dynamic_cast<engine::Graphic*>(_currentTransition);
  return graphic && !graphic->TakesTouches();
}

void TransitionManager::SetCurrentTransition(ITransition* transition) {
  _currentTransition = transition;
  for (ITransition* effect : _transitionList) effect->SetVisible(effect == transition);
}
