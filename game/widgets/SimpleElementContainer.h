/*
 * Makes a container whose parts are SimpleButtonElements; the template passes the states on.
 */
#pragma once
#include "game/widgets/ButtonElementContainer.h"
#include "game/widgets/SimpleButtonElement.h"

class SimpleElementContainer : public ButtonElementContainer<SimpleButtonElement> {
public:
  FIELDS_ON(ButtonElementContainer)
};
