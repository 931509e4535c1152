/*
 * Fixes the shared element base to SimpleButton and its states, and hands out the owning button.
 */
#pragma once
#include "game/widgets/button/StateButtonElement.h"

// A part of a simple button.
class SimpleButtonElement : public StateButtonElement<::SimpleButton, ::SimpleButtonState> {
public:
  using SimpleButtonState = ::SimpleButtonState;

  engine::Ref<::SimpleButton> SimpleButton() { return OwnButton(); }
  FIELDS_ON(StateButtonElement)
};
