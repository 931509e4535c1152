/*
 * Hands the combo box's button and list to ChoiceBox through Button and List. Opening and closing
 * turn the arrow before the base does its part, and a cancel plays its sound first.
 */
#include "game/widgets/choice/CorvaneComboBox.h"

#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/choice/ComboBoxButton.h"
#include "game/widgets/choice/CorvaneComboBoxList.h"

ChoiceButton& CorvaneComboBox::Button() const { return *_comboBoxButton; }
ChoiceList& CorvaneComboBox::List() const { return *_comboBoxList; }

void CorvaneComboBox::SetOriginValue(int value) {
  if (value == _originValue) return;
  // The stored value and the button are up to date before Publish tells the listeners.
  _originValue = value;
  ShowChoice();
  Publish();
}

void CorvaneComboBox::UpdateOriginValue(int value) {
  _originValue = value;
  ShowChoice();
  // Builds the rows again, which also puts the mark on the new choice.
  _comboBoxList->UpdateOptions();
}

engine::Ref<engine::RectTransform> CorvaneComboBox::ComboBoxButtonRect() const {
  return _comboBoxButton->RectTransform();
}

void CorvaneComboBox::OpenList() {
  _comboBoxButton->SetButtonImageWhenOpenList();
  ChoiceBox::OpenList();
}

void CorvaneComboBox::CloseList() {
  _comboBoxButton->SetButtonImageWhenCloseList();
  ChoiceBox::CloseList();
}

void CorvaneComboBox::Cancel() {
  Common::Sound().PlaySe(Define::Se::UI::ButtonCancelClick);
  ChoiceBox::Cancel();
}

REGISTER(CorvaneComboBox);
