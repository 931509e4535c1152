// What the BattleTimelinePlayer asks of the units' HUDs.
#include "engine/ui/Canvas.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

void BattleTimelinePlayer::SetPlayableHud(const BattlePawn& pawn) {
  engine::Ref<PlayableHudController> huds = BattleWindow()->BattleController()->PlayableHudController();
  auto tell = [huds, hud = pawn->UnitHudComponent](PlayableHudClip::Kind kind) { huds->PlayEffect(hud, kind); };
  TimelineController()->SetPlayableHud({*huds, tell});
}

void BattleTimelinePlayer::SetHudAlpha(const BattlePawn& pawn, float alpha) {
  if (pawn->UnitHudComponent) pawn->UnitHudComponent->CanvasGroup()->SetAlpha(alpha);
}
