/*
 * Gives ChoiceButton a type of its own and adds no behaviour.
 */
#pragma once
#include "game/widgets/ChoiceButton.h"

class DropdownButton : public ChoiceButton {
public:
  FIELDS_ON(ChoiceButton)
};
