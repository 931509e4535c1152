/*
 * Binds the container template to the elements of simple buttons and adds nothing.
 */
#pragma once
#include "game/widgets/button/ButtonElementContainer.h"
#include "game/widgets/button/SimpleButtonElement.h"

class SimpleElementContainer : public ButtonElementContainer<SimpleButtonElement> {
public:
  FIELDS_ON(ButtonElementContainer)
};
