/*
 * Gives the label on its own object the shared bold style and outline width whenever it is shown,
 * looking the label up afresh each time.
 */
#include "game/battle/hud/numbers/BattleHudTextComponent.h"

#include "engine/text/RichText.h"
#include "game/core/define/Battle.h"

REGISTER(BattleHudTextComponent);

engine::Ref<engine::RichText> BattleHudTextComponent::TextLabel() const {
  return SceneObject()->Get<engine::RichText>();
}

void BattleHudTextComponent::OnShow() {
  namespace Font = Define::Battle::Hud::FontDefine;
  TextLabel()->SetBold(Font::FontStyles != 0);
  TextLabel()->SetOutlineWidth(Font::OutlineThickness);
}
