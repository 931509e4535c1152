/*
 * Joins a button and a list into one choice: a click on the button swaps it for the list, and a
 * cancel or a selection swaps them back. A selection then goes through SetOriginValue, which
 * stores the index, redraws the button and publishes; UpdateOriginValue stops short of the
 * publishing.
 */
#include "game/widgets/CorvaneDropdown.h"

#include "game/widgets/CorvaneDropdownList.h"
#include "game/widgets/DropdownButton.h"

void CorvaneDropdown::Initialization() {
  if (Initialized) return;
  ChoiceBox::Initialization();
  _dropdownButton->Initialization();
  _dropdownList->Initialization();
  _dropdownList->Hide();
  ShowChoice();
  _dropdownButton->OnEnabledClickAsObservable(100).Subscribe(*this, [this] {
    _dropdownButton->Hide();
    _dropdownList->Show();
  });
  _dropdownList->OnCancelAsObservable().Subscribe(*this, [this] { CloseList(); });
  _dropdownList->OnSelectAsObservable().Subscribe(*this, [this](int index) {
    // Closed first, so whoever hears the published value finds the button shown again.
    CloseList();
    SetOriginValue(index);
  });
}

void CorvaneDropdown::Show() {
  ChoiceBox::Show();
  _dropdownButton->Show();
}

void CorvaneDropdown::SetOriginValue(int value) {
  UpdateOriginValue(value);
  Publish();
}

void CorvaneDropdown::UpdateOriginValue(int value) {
  _originValue = value;
  ShowChoice();
}

void CorvaneDropdown::UpdateOptionList(std::vector<DropdownItem> items) {
  SetOptionList(std::move(items));
  _dropdownList->UpdateOptions();
}

void CorvaneDropdown::ShowChoice() {
  // Without options the button keeps its look; otherwise OriginValue() has to be an index within
  // the list.
  if (!OptionList.empty()) _dropdownButton->ChangeViewWithDropdownItem(OptionList[OriginValue()]);
}

void CorvaneDropdown::CloseList() {
  _dropdownButton->Show();
  _dropdownList->Hide();
}

REGISTER(CorvaneDropdown);
