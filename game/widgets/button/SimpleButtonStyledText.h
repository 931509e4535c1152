#pragma once
#include "engine/text/RichText.h"
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/SimpleButtonElement.h"

// A rich text of a simple button.
class SimpleButtonStyledText
    : public ButtonElementGraphic<SimpleButtonElement, engine::RichText, ButtonElementBase::PointerPallet> {
public:
  const engine::Ref<engine::RichText>& Text() { return Graphic(); }
  void Initialization() override;

private:
  bool _dropsOutlineWhenDisabled = false;  // for one in the colour of the enabled button
  FIELDS_ON(ButtonElementGraphic, AS(_text, _graphic), AS(_defaultPallet, _pallets[0]),
            AS(_disabledPallet, _pallets[1]), _dropsOutlineWhenDisabled)
};
