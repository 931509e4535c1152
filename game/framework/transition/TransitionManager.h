#pragma once
#include <map>

#include "engine/math/Color.h"
#include "game/framework/component/CorvaneBehaviour.h"

// Covers the screen before a change and uncovers it afterwards. The setters count for the next Out or In:
// Common::Transition().SetKeep(true).Out(name, seconds, done).
class TransitionManager : public CorvaneBehaviour {
public:
  enum class TransitionKind { Fade, Mask, Dissolve };

  void OnInitialization() override;

  // The callback comes with the next end of a transition: that of the newer one when it replaces this one.
  TransitionManager& Out(const std::string& transitionName, float time, engine::Callback callback = {});
  TransitionManager& In(const std::string& transitionName, float time, engine::Callback callback = {});
  // The screen stays covered until the next In.
  TransitionManager& SetKeep(bool isKeep);
  // No sound with the next Out.
  TransitionManager& Mute(bool isMute);
  // Until the next In.
  TransitionManager& SetColor(engine::Color color);
  // Uncovers the screen at once.
  void Clear();
  bool IsRunning() const { return _disposable.IsActive(); }
  // 0 open, 1 covered.
  float Coverage() const { return _currentTransition ? std::abs(_alpha.Value() - _alphaDirection) : 0; }
  // Covered, or all but: a change that begins now would only open the screen to cover it again.
  bool HidesScreen() const { return Coverage() > 0.9f; }
  // An In is under way that lets touches through already.
  bool IsOpen() const;
  // From SetKeep until the next In.
  bool IsKept() const { return _isKeep; }
  // An Out has ended and is kept.
  bool IsCovered() const { return _isCovered; }
  engine::Stream<> FinishTransitionAsObservable() const { return _finishTransitionSubject; }

  // The effect in use, null when idle.
  ITransition* CurrentTransition() const { return _currentTransition; }
  void SetCurrentTransition(ITransition* transition);

private:
  void SetTransition(const std::string& transitionName, float time, engine::Callback callback);
  void StartTransition(float time, engine::Callback callback);
  void FinishTransition();

  engine::Ref<TransitionMask> _transitionMask;
  engine::Ref<TransitionFade> _transitionFade;
  engine::Ref<TransitionDissolve> _transitionDissolve;
  std::vector<ITransition*> _transitionList;  // its own parts: fade, mask, dissolve
  ITransition* _currentTransition = nullptr;
  engine::Rx<float> _alpha;  // 1 at the start of a transition, 0 at its end
  std::map<std::string, engine::Ref<ITransitionSetting>> _settings;
  float _alphaDirection = 1;  // 1 out, 0 in
  bool _isSetColor = false;
  engine::Color _fadeColor{0, 0, 0, 1};
  bool _isKeep = false;
  bool _isCovered = false;
  bool _isMute = false;
  engine::SubscriptionSlot _disposable;
  engine::Subject<> _finishTransitionSubject;
  FIELDS_ON(CorvaneBehaviour, _transitionMask, _transitionFade, _transitionDissolve)
};
