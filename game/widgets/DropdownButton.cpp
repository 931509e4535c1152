#include "game/widgets/DropdownButton.h"

#include "game/widgets/CorvaneDropdown.h"

void DropdownButton::ChangeViewWithDropdownItem(const DropdownItem& item) {
  ChangeView(item.ItemText, item.ItemSprite);
}

REGISTER(DropdownButton);
