#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The mark of a card that earns a bonus in an event.
class SpecialEffectCardIcon : public SimplePanel {
public:
  // It hides without an effect, and for a kind that has no picture.
  void SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>& effect);

private:
  engine::Ref<engine::Image> _icon;
  std::vector<engine::Ref<engine::Sprite>> _effectIconSprite;  // from Special1 on
  FIELDS_ON(SimplePanel, _icon, _effectIconSprite)
};
