/*
 * Gives the label of a simple button one pallet per state: the layout names map the default one to
 * index 0 and the disabled one to index 1, as in SimpleButtonState.
 */
#pragma once
#include "engine/text/Label.h"
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/SimpleButtonElement.h"

// A label of a simple button.
class SimpleButtonText
    : public ButtonElementGraphic<SimpleButtonElement, engine::Label, ButtonElementBase::PointerPallet> {
public:
  const engine::Ref<engine::Label>& Text() { return Graphic(); }
  FIELDS_ON(ButtonElementGraphic, AS(_text, _graphic), AS(_defaultPallet, _pallets[0]),
            AS(_disabledPallet, _pallets[1]))
};
