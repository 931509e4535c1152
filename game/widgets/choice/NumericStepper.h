#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// A whole number between two limits, changed by a plus button, a minus button and, if allowed, by typing. Only these
// keep to the limits: what its owner sets stays as it is.
class NumericStepper : public ComponentUiBase {
public:
  bool CanDirectInputNumber = false;
  int MaxNumber = 0;
  int MinNumber = 0;
  engine::Ref<NumericStepperButton> IncreaseButton;
  engine::Ref<NumericStepperButton> DecreaseButton;
  engine::Ref<engine::InputField> InputField;
  engine::Rx<int> CurrentNumber;

  using ComponentUiBase::Show;
  void Initialization() override;
  void Show() override;

  bool CanIncrease() const { return CurrentNumber.Value() < MaxNumber && _isEnabled; }
  bool CanDecrease() const { return MinNumber < CurrentNumber.Value() && _isEnabled; }
  // The buttons follow with the next number.
  NumericStepper& SetLimit(int min, int max);
  NumericStepper& SetEnabled(bool isEnabled);
  // The minus button goes away while it can do nothing.
  void SetButtonView();
  // Only for a limit.
  void PlayNumberChangeSe(int value);

private:
  static constexpr float PlaySeInterval = 0.5f;  // seconds between the sounds of steps inside the limits

  void ListenToButtons();
  void TakeTyped(const std::string& text);
  void ShowNumber();

  bool _isEnabled = true;
  FIELDS_ON(ComponentUiBase, CanDirectInputNumber, MaxNumber, MinNumber, IncreaseButton, DecreaseButton, InputField,
            CurrentNumber)
};

}  // namespace Corvane::Framework
