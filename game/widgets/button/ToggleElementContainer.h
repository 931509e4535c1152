/*
 * Binds the container template to the elements of toggle buttons and adds nothing.
 */
#pragma once
#include "game/widgets/button/ButtonElementContainer.h"
#include "game/widgets/button/ToggleButtonElement.h"

class ToggleElementContainer : public ButtonElementContainer<ToggleButtonElement> {
public:
  FIELDS_ON(ButtonElementContainer)
};
