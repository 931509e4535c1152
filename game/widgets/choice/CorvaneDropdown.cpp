/*
 * Swaps the dropdown's button for its list while that is open. SetOriginValue publishes without
 * comparing the new value with the old one.
 */
#include "game/widgets/choice/CorvaneDropdown.h"

#include "game/widgets/choice/CorvaneDropdownList.h"
#include "game/widgets/choice/DropdownButton.h"

ChoiceButton& CorvaneDropdown::Button() const { return *_dropdownButton; }
ChoiceList& CorvaneDropdown::List() const { return *_dropdownList; }

void CorvaneDropdown::SetOriginValue(int value) {
  UpdateOriginValue(value);
  Publish();
}

void CorvaneDropdown::UpdateOriginValue(int value) {
  _originValue = value;
  // The rows are not touched here; they get their marks when the list is next shown.
  ShowChoice();
}

void CorvaneDropdown::OpenList() {
  _dropdownButton->Hide();
  ChoiceBox::OpenList();
}

void CorvaneDropdown::CloseList() {
  _dropdownButton->Show();
  ChoiceBox::CloseList();
}

REGISTER(CorvaneDropdown);
