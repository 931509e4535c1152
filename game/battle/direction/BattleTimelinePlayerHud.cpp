// What the BattleTimelinePlayer asks of the units' HUDs, and of those who stand in the way.
#include "engine/ui/Canvas.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

void BattleTimelinePlayer::SetPlayableHud(const BattlePawn& pawn) {
  engine::Ref<PlayableHudController> huds = BattleWindow()->BattleController()->PlayableHudController();
  // The HUD component is captured now, so every later phase goes to the HUD the pawn had when its
  // skill was set up. The Hit phase also ends the time alone on stage: those whom SendOthersAway
  // sent off come back before the HUD plays its effect.
  auto tell = [this, huds, hud = pawn->UnitHudComponent](PlayableHudClip::Kind kind) {
    if (kind == PlayableHudClip::Kind::Hit) CallOthersBack();
    huds->PlayEffect(hud, kind);
  };
  TimelineController()->SetPlayableHud({*huds, tell});
}

void BattleTimelinePlayer::SetHudAlpha(const BattlePawn& pawn, float alpha) {
  if (pawn->UnitHudComponent) pawn->UnitHudComponent->CanvasGroup()->SetAlpha(alpha);
}

void BattleTimelinePlayer::SendOthersAway(const BattlePawn& pawn) {
  _othersAway = Query().GetAllPawns();
  std::erase(_othersAway, pawn);
  Puppets puppets;
  // Every other pawn has its HUD dimmed, but only a puppet that is shown is handed to the
  // bystanders.
  for (const BattlePawn& other : _othersAway) {
    SetHudAlpha(other, Define::Battle::Const::MinAlpha);
    if (other->Puppet && other->Puppet->IsShown()) puppets.push_back(other->Puppet);
  }
  _bystanders.SendAway(puppets);
}

void BattleTimelinePlayer::CallOthersBack() {
  _bystanders.CallBack();
  // The exchange empties the list before the loop, so a second call touches no HUD. A pawn that is
  // also in _hiddenPawns keeps its HUD as it is.
  for (const BattlePawn& other : std::exchange(_othersAway, {})) {
    if (std::ranges::count(_hiddenPawns, other) == 0) SetHudAlpha(other, Define::Battle::Const::MaxAlpha);
  }
}
