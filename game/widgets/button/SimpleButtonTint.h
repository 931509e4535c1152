#pragma once
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/SimpleButtonElement.h"

// Colours a picture or text of a simple button and leaves the rest of it to the layout, also whether it is there at
// all.
class SimpleButtonTint
    : public ButtonElementGraphic<SimpleButtonElement, engine::Graphic, ButtonElementBase::PointerPallet> {
  FIELDS_ON(ButtonElementGraphic, _graphic, AS(_defaultPallet, _pallets[0]), AS(_disabledPallet, _pallets[1]))
};
