#pragma once
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/SimpleButtonElement.h"

// A picture of a simple button.
class SimpleButtonImage : public ButtonElementImage<SimpleButtonElement> {
public:
  void SetDefaultPalletSprite(const engine::Ref<engine::Sprite>& sprite);
  void SetDisabledPalletSprite(const engine::Ref<engine::Sprite>& sprite);

protected:
  engine::Stream<PointerState> PointerChanges() override;

private:
  void SetSprite(ButtonState state, const engine::Ref<engine::Sprite>& sprite);

  int _changePalletThrottleMilliSeconds = 0;  // only the last of changes that follow each other faster is shown
  FIELDS_ON(ButtonElementImage, AS(_image, _graphic), AS(_defaultPallet, _pallets[0]), AS(_disabledPallet, _pallets[1]),
            _changePalletThrottleMilliSeconds)
};
