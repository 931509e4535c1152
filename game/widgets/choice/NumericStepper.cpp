/*
 * Keeps one number that the text field, the buttons and the sounds follow. Clicks, held presses
 * and typed text all end in setting CurrentNumber, and its subscribers then rewrite the field and
 * update the buttons. A number set by the owner takes the same path.
 */
#include "game/widgets/choice/NumericStepper.h"

#include "engine/math/Numbers.h"
#include "engine/ui/InputField.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/choice/NumericStepperButton.h"

namespace Corvane::Framework {

using ButtonState = SimpleButton::SimpleButtonState;

static void PlayStepSe() { Common::Sound().PlaySe(::Define::Se::UI::ButtonNumberClick); }

void NumericStepper::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  for (auto& button : {IncreaseButton, DecreaseButton}) {
    button->Initialization();
    button->ButtonType = ::ButtonType::None;
  }
  InputField->SetInteractable(CanDirectInputNumber);
  CurrentNumber.Subscribe(*this, [this] {
    ShowNumber();
    SetButtonView();
  });
  // The limits are left out because the click handler sounds them itself. Between 0 and 10, a
  // click from 8 to 9 sounds here and one from 9 to 10 in PlayNumberChangeSe.
  auto isInside = [this](int number) { return number != MinNumber && number != MaxNumber; };
  // At most one sound in 500 milliseconds, or a held button would sound at every step.
  CurrentNumber.Changes().Where(isInside).ThrottleFirst(static_cast<int>(PlaySeInterval * 1000)).Subscribe(*this, [] {
    PlayStepSe();
  });
  InputField->OnEndEdit().Subscribe(*this, [this](const std::string& text) { TakeTyped(text); });
  ListenToButtons();
}

void NumericStepper::ListenToButtons() {
  auto listen = [this](NumericStepperButton& button, auto isPossible, int step) {
    // The filters below let this run only short of the limit, so a step of 1 can neither pass it
    // nor overflow.
    auto change = [=, this] { CurrentNumber.Set(CurrentNumber.Value() + step); };
    button.OnEnabledClickAsObservable().Where(isPossible).Subscribe(*this, [=, this] {
      change();
      PlayNumberChangeSe(CurrentNumber.Value());
    });
    auto isOn = [&button] { return button.State() == ButtonState::Default; };
    button.PressObservable().Where(isPossible).Where(isOn).Subscribe(*this, change);
  };
  listen(
      *IncreaseButton, [this] { return CanIncrease(); }, 1);
  listen(
      *DecreaseButton, [this] { return CanDecrease(); }, -1);
}

void NumericStepper::Show() {
  ComponentUiBase::Show();
  IncreaseButton->Show();
  DecreaseButton->Show();
  // Comes last, because the minus button has just been shown and must go again at the lower limit.
  SetButtonView();
}

NumericStepper& NumericStepper::SetLimit(int min, int max) {
  MinNumber = min;
  MaxNumber = max;
  return *this;
}

NumericStepper& NumericStepper::SetEnabled(bool isEnabled) {
  _isEnabled = isEnabled;
  InputField->SetInteractable(CanDirectInputNumber && isEnabled);
  SetButtonView();
  return *this;
}

void NumericStepper::SetButtonView() {
  IncreaseButton->SetInteractable(CanIncrease());
  // A minus button held down to the limit stops asking for steps before it goes away.
  if (!CanDecrease()) DecreaseButton->SetIsPress(false);
  DecreaseButton->SetInteractable(CanDecrease());
  DecreaseButton->SceneObject()->SetActive(CanDecrease());
}

void NumericStepper::PlayNumberChangeSe(int value) {
  if (value == MaxNumber || value == MinNumber) PlayStepSe();
}

void NumericStepper::TakeTyped(const std::string& text) {
  // Text that cannot be read as a number counts as 0 and is then clamped: between 2 and 50 an
  // empty field gives 2.
  int number = engine::ParseInt(text).value_or(0);
  CurrentNumber.Set(engine::Clamp(number, MinNumber, MaxNumber));
  // The number may be what it was before, as when 999 is typed at an upper limit of 50, and the
  // field must still lose the typed text.
  ShowNumber();
}

void NumericStepper::ShowNumber() { InputField->SetText(std::to_string(CurrentNumber.Value())); }

REGISTER(NumericStepper);

}  // namespace Corvane::Framework
