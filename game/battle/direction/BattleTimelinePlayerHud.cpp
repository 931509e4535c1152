// What the BattleTimelinePlayer asks of the units' HUDs.
#include "engine/ui/Canvas.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

void BattleTimelinePlayer::SetPlayableHud(const BattlePawn& pawn) {
  engine::Ref<PlayableHudController> huds = BattleWindow()->BattleController()->PlayableHudController();
  auto tell = [this, huds, hud = pawn->UnitHudComponent](PlayableHudClip::Kind kind) {
    if (kind == PlayableHudClip::Kind::Hit) ShowHudsBehind();
    huds->PlayEffect(hud, kind);
  };
  TimelineController()->SetPlayableHud({*huds, tell});
}

void BattleTimelinePlayer::SetHudAlpha(const BattlePawn& pawn, float alpha) {
  if (pawn->UnitHudComponent) pawn->UnitHudComponent->CanvasGroup()->SetAlpha(alpha);
}

void BattleTimelinePlayer::HideHudsBehind(const BattlePawn& pawn) {
  _pawnsBehind = pawn->IsAlly() ? Query().GetAllyPawns() : Query().GetRivalPawns();
  std::erase(_pawnsBehind, pawn);
  for (const BattlePawn& other : _pawnsBehind) SetHudAlpha(other, Define::Battle::Const::MinAlpha);
}

void BattleTimelinePlayer::ShowHudsBehind() {
  for (const BattlePawn& other : std::exchange(_pawnsBehind, {})) {
    if (std::ranges::count(_hiddenPawns, other) == 0) SetHudAlpha(other, Define::Battle::Const::MaxAlpha);
  }
}
