#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"

// On a sub card: it shares the element of the main card.
class UnitElementBonus : public ComponentUiBase {
public:
  // An element without a picture earns none.
  void SetBonus(CorvaneServer::ElementKind element);
  void SetDisableBonus() { ShowBonus(false); }

private:
  void ShowBonus(bool isEarned);

  engine::Ref<engine::SceneObject> _empty, _upIcon;
  engine::Ref<engine::Image> _elementIcon;
  std::vector<engine::Ref<engine::Sprite>> _elementSprites;  // from Neutral on
  FIELDS_ON(ComponentUiBase, _empty, _upIcon, _elementIcon, _elementSprites)
};
