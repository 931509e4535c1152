#pragma once
#include "game/core/define/Basics.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/button/SimpleButtonElement.h"

// Two buttons in one place, such as send and withdraw. After a click, also on a disabled one, it rests for a while.
class TeamSwitchButton : public ComponentUiBase {
public:
  using State = SimpleButtonElement::SimpleButtonState;

  void OnInitialization() override;
  void OnHide() override;

  // Initialises it, if nobody has.
  void SetButton(bool isShow, bool enable, bool isPositive);
  void ShowPositiveButton();
  void ShowNegativeButton();
  // During a rest: the state that follows it.
  void SetButtonState(State state);

  engine::Stream<> OnEnabledClickPositiveButtonAsObservable() const { return _onEnabledClickPositiveButtonSubject; }
  engine::Stream<> OnEnabledClickNegativeButtonAsObservable() const { return _onEnabledClickNegativeButtonSubject; }
  engine::Stream<> OnDisabledClickPositiveButtonAsObservable() const { return _onDisabledClickPositiveButtonSubject; }
  engine::Stream<> OnDisabledClickNegativeButtonAsObservable() const { return _onDisabledClickNegativeButtonSubject; }
  // Of either.
  engine::Stream<> OnDisabledClickAsObservable() const;

private:
  void Click(engine::Subject<>& enabled, engine::Subject<>& disabled);
  void SetIsWaiting(bool isWaiting);

  engine::Ref<SimpleButton> _positiveButton;
  engine::Ref<SimpleButton> _negativeButton;
  float _switchButtonIntervalSec = Define::SoundButtonTime;
  engine::Subject<> _onEnabledClickPositiveButtonSubject;
  engine::Subject<> _onEnabledClickNegativeButtonSubject;
  engine::Subject<> _onDisabledClickPositiveButtonSubject;
  engine::Subject<> _onDisabledClickNegativeButtonSubject;
  bool _isWaitClickButton = false;
  bool _isDisabled = false;
  FIELDS_ON(ComponentUiBase, _positiveButton, _negativeButton, _switchButtonIntervalSec)
};
