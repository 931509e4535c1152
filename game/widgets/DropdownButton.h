#pragma once
#include "game/widgets/ChoiceButton.h"

struct DropdownItem;

class DropdownButton : public ChoiceButton {
public:
  void ChangeViewWithDropdownItem(const DropdownItem& item);
  FIELDS_ON(ChoiceButton)
};
