/*
 * Gives the dropdown a button type of its own, without new behaviour.
 */
#pragma once
#include "game/widgets/choice/ChoiceButton.h"

class DropdownButton : public ChoiceButton {
public:
  FIELDS_ON(ChoiceButton)
};
