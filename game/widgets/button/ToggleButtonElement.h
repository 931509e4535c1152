/*
 * Ties the state element template to ToggleButton and its four states, and lets a part reach its
 * button.
 */
#pragma once
#include "game/widgets/button/StateButtonElement.h"

// A part of a toggle button.
class ToggleButtonElement : public StateButtonElement<::ToggleButton, ::ToggleButtonState> {
public:
  using ToggleButtonState = ::ToggleButtonState;

  engine::Ref<::ToggleButton> ToggleButton() { return OwnButton(); }
  FIELDS_ON(StateButtonElement)
};
