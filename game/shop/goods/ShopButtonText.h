/*
 * Joins a text to the states of a button: callers choose a tone, and the pallets hold the colour
 * for each state.
 */
#pragma once
#include "engine/text/TextGraphic.h"
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/SimpleButtonElement.h"

// A text whose usual colour is one of three.
class ShopButtonText
    : public ButtonElementGraphic<SimpleButtonElement, engine::TextGraphic, ButtonElementBase::PointerPallet> {
public:
  enum class Tone { Default, Error, Appeal };

  void SetText(const std::string& text, Tone tone);

private:
  engine::Color _defaultColor, _errorColor, _appealColor;
  // Both pallets are entries of the base's array, bound here under names of their own.
  FIELDS_ON(ButtonElementGraphic, AS(_defaultPallet, _pallets[0]), AS(_disabledPallet, _pallets[1]), _defaultColor,
            _errorColor, _appealColor)
};
