/*
 * Closes a turn: plays its last effects, brings the units to their logged state, refreshes the
 * raid counters and picks the next state. A finished wave or a victory leads to the wave end, a
 * defeat to the link that suits the kind of battle, and anything else to the next turn. Before
 * leaving through a link it waits briefly for the beaten side to disappear.
 */
#include "game/battle/flow/states/turn/BattleTurnEndBehaviour.h"

#include "engine/app/Time.h"
#include "game/battle/direction/puppet/TearDropComponent.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/panels/BattleEventPointScreen.h"
#include "game/battle/hud/panels/BattleRemainTurnPanel.h"

REGISTER(BattleTurnEndBehaviour);

namespace {

// Seconds.
constexpr float LongestFarewell = 1;
constexpr float StandingBossTime = 1;

}  // namespace

void BattleTurnEndBehaviour::OnStateBegin() {
  StepKind = TurnStepKind::TurnEnd;
  BattleStateTurnBehaviourBase::OnStateBegin();
}

engine::Routine BattleTurnEndBehaviour::Execute() {
  ExecuteEffectLogs(StepKind, CurrentPawn, /*isCounter=*/false);
  // The numbers still on their way must finish first, or the final state shown below would run
  // ahead of them.
  co_await WaitForAllHudProcess();
  if (!Query()->IsWaveBeginTurn()) {
    for (auto& unit : Query()->CurrentTurnLog->Units) {
      ShowUnit(unit);
      UpdateRecastTurn(unit);
    }
  }
  co_await WaitForBreakProcess();
  UpdateRaidCounters();
  co_await ExecuteBattleState();
}

void BattleTurnEndBehaviour::UpdateRaidCounters() {
  if (!Query()->IsRaidBattle() && !Query()->IsBoxGachaBossBattle()) return;
  Footer()->RemainTurnPanel()->SubRemain(Query()->GetAllyRemainTurn());
  if (Query()->IsRaidBattle()) Footer()->TotalDamagePanel()->UpdatePoint(Query()->GetTotalDamage(), 0);
}

engine::Routine BattleTurnEndBehaviour::ExecuteBattleState() {
  using Define::Battle::PlayerKind;
  auto query = Query();
  if (query->ExistOnlyNextWaveLog() || query->IsVictory()) {
    // A boss that is still standing has no fall to wait for, so a fixed pause takes its place.
    if ((query->IsRaidBattle() || query->IsBoxGachaBossBattle()) && !query->IsBossBeaten()) {
      co_await Delay(StandingBossTime);
    } else {
      co_await WaitForDeadMotion(PlayerKind::Rival);
    }
    StateTransition(WaveEndStateLink);
  } else if (query->BattleStateKind() == Define::Battle::BattleStateKind::Lose && query->GetTurnLogQueueCount() == 0) {
    co_await WaitForDeadMotion(PlayerKind::Ally);
    // A team raid or box gacha boss battle goes through the wave end even when it is lost.
    StateTransition(query->IsTeamRaid() || query->IsBoxGachaBossBattle() ? WaveEndStateLink : DefeatedStateLink);
  } else {
    if (query->GetCanRequestDraw()) Header()->SetAvailableDrawButton(true);
    NextState();
  }
}

// Until that side has gone and its tears have been counted, but not for long.
engine::Routine BattleTurnEndBehaviour::WaitForDeadMotion(Define::Battle::PlayerKind side) {
  BattlePawns pawns = Query()->GetPawnDataList(side);
  auto isBusy = [](const BattlePawn& pawn) {
    return !pawn->IsDead.Value() || (pawn->DropItem && pawn->DropItem->IsAnimationPlaying());
  };
  // The limit runs at game speed: with a GameSpeed of 2, it is used up once the frame times add up
  // to 0.5. It keeps a pawn that never reports IsDead from holding up the battle.
  for (float left = LongestFarewell; left > 0; left -= engine::Time::Delta() * BattleUtility::GameSpeed()) {
    bool isCounting = Query()->IsNymphEvent() && Footer()->PointScreen()->IsAnimationPlaying();
    // Tested before the frame is given up, so a side that has already gone causes no delay.
    if (!isCounting && std::ranges::none_of(pawns, isBusy)) break;
    co_await engine::NextFrame();
  }
}
