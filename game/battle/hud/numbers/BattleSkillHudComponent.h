#pragma once
#include "game/battle/hud/numbers/BattleHudComponent.h"
#include "game/widgets/fwd.h"

// The name of a skill with its icon.
class BattleSkillHudComponent : public BattleHudComponent {
public:
  const engine::Ref<::ImageLoader>& ImageLoader() const { return _imageLoader; }

private:
  engine::Ref<::ImageLoader> _imageLoader;
  FIELDS_ON(BattleHudComponent, _imageLoader)
};
