/*
 * Shows one of two buttons and passes its clicks on to one of four subjects, by button and by
 * enabled or disabled state. Two flags, disabled and waiting, decide together whether the buttons
 * are interactable, and SetIsWaiting is the one place that applies them.
 */
#include "game/team/TeamSwitchButton.h"

#include "engine/stream/Sources.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamSwitchButton);

void TeamSwitchButton::OnInitialization() {
  InitializationUis({_positiveButton, _negativeButton});
  _positiveButton->OnClickAsObservable().Subscribe(
      *this, [this] { Click(_onEnabledClickPositiveButtonSubject, _onDisabledClickPositiveButtonSubject); });
  _negativeButton->OnClickAsObservable().Subscribe(
      *this, [this] { Click(_onEnabledClickNegativeButtonSubject, _onDisabledClickNegativeButtonSubject); });
}

void TeamSwitchButton::OnHide() { HideUis({_positiveButton, _negativeButton}); }

void TeamSwitchButton::SetButton(bool isShow, bool enable, bool isPositive) {
  Initialization();
  if (!isShow) return Hide();
  Show();
  isPositive ? ShowPositiveButton() : ShowNegativeButton();
  SetButtonState(enable ? State::Default : State::Disabled);
}

void TeamSwitchButton::ShowPositiveButton() {
  _positiveButton->Show();
  _negativeButton->Hide();
}

void TeamSwitchButton::ShowNegativeButton() {
  _positiveButton->Hide();
  _negativeButton->Show();
}

void TeamSwitchButton::SetButtonState(State state) {
  _isDisabled = state == State::Disabled;
  // Hands the present waiting flag back in, which applies the new state without ending or
  // prolonging a rest.
  SetIsWaiting(_isWaitClickButton);
}

engine::Stream<> TeamSwitchButton::OnDisabledClickAsObservable() const {
  return engine::Merge(OnDisabledClickPositiveButtonAsObservable(), OnDisabledClickNegativeButtonAsObservable());
}

void TeamSwitchButton::Click(engine::Subject<>& enabled, engine::Subject<>& disabled) {
  // Disabled buttons report their clicks too, so not being interactable does not keep a click
  // during a rest away from here.
  if (_isWaitClickButton) return;
  // The rest begins before Next, so a handler that calls SetButton at once finds the flag set and
  // cannot wake the button early.
  SetIsWaiting(true);
  engine::Timer(_switchButtonIntervalSec).Subscribe(*this, [this] { SetIsWaiting(false); });
  (_isDisabled ? disabled : enabled).Next();
}

void TeamSwitchButton::SetIsWaiting(bool isWaiting) {
  _isWaitClickButton = isWaiting;
  // The hidden button gets the same value, so a swap of faces needs no update of its own.
  for (auto& button : {_positiveButton, _negativeButton}) button->SetInteractable(!_isDisabled && !isWaiting);
}
