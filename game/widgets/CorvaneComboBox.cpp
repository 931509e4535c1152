/*
 * Connects a button that shows the current option with a list that opens below its control. A
 * selection closes the list and goes through SetOriginValue, which redraws the button and
 * publishes the value; a cancel only plays a sound and closes.
 */
#include "game/widgets/CorvaneComboBox.h"

#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/ComboBoxButton.h"
#include "game/widgets/CorvaneComboBoxList.h"

void CorvaneComboBox::Initialization() {
  // A second run would subscribe again, and each click would then be handled twice.
  if (Initialized) return;
  ChoiceBox::Initialization();
  _comboBoxButton->Initialization();
  _comboBoxList->Initialization();
  _comboBoxList->Hide();
  ShowChoice();
  _comboBoxButton->OnEnabledClickAsObservable(100).Subscribe(*this, [this] {
    _comboBoxButton->SetButtonImageWhenOpenList();
    _comboBoxList->Show();
  });
  _comboBoxList->OnCancelAsObservable().Subscribe(*this, [this] {
    Common::Sound().PlaySe(Define::Se::UI::ButtonCancelClick);
    CloseList();
  });
  _comboBoxList->OnSelectAsObservable().Subscribe(*this, [this](int index) {
    // Closed first, so that listeners to the new value run with the list already hidden.
    CloseList();
    SetOriginValue(index);
  });
}

void CorvaneComboBox::Show() {
  ChoiceBox::Show();
  _comboBoxButton->Show();
}

void CorvaneComboBox::SetOriginValue(int value) {
  // Compares with the raw value, not the clamped one. With 3 options, a stored 5 shows option 2,
  // yet picking 2 is still published.
  if (value == _originValue) return;
  _originValue = value;
  ShowChoice();
  Publish();
}

void CorvaneComboBox::UpdateOriginValue(int value) {
  _originValue = value;
  ShowChoice();
  _comboBoxList->UpdateOptions();
}

void CorvaneComboBox::UpdateOptionList(std::vector<ComboBoxItem> items) {
  SetOptionList(std::move(items));
  _comboBoxList->UpdateOptions();
}

engine::Ref<engine::RectTransform> CorvaneComboBox::ComboBoxButtonRect() const {
  return _comboBoxButton->RectTransform();
}

void CorvaneComboBox::ShowChoice() {
  // An empty list has no valid index, as the upper bound in OriginValue would be -1.
  if (!OptionList.empty()) _comboBoxButton->ChangeViewWithComboBoxItem(OptionList[OriginValue()]);
}

void CorvaneComboBox::CloseList() {
  _comboBoxButton->SetButtonImageWhenCloseList();
  _comboBoxList->Hide();
}

REGISTER(CorvaneComboBox);
