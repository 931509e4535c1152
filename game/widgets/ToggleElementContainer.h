/*
 * Makes a container whose parts are ToggleButtonElements; the template passes the states on.
 */
#pragma once
#include "game/widgets/ButtonElementContainer.h"
#include "game/widgets/ToggleButtonElement.h"

class ToggleElementContainer : public ButtonElementContainer<ToggleButtonElement> {
public:
  FIELDS_ON(ButtonElementContainer)
};
