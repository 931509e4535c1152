#pragma once
#include "game/framework/component/ComponentUiBase.h"

// On a sub card: it is a dress of the main card's character.
class UnitCharacterBonus : public ComponentUiBase {
public:
  void SetBonus(bool isEnabled);

private:
  engine::Ref<engine::SceneObject> _characterBonusIcon;
  FIELDS_ON(ComponentUiBase, _characterBonusIcon)
};
