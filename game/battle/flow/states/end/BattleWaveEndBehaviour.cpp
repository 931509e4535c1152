/*
 * Closes a finished wave: the header animates out, the HUD and drops are removed, and the battle
 * either moves to an ending or builds its next wave. The endings are tried in a fixed order, and
 * only when none applies does CreateNextWave swap the logs and the puppets. The menu button is off
 * from the state's begin to its end.
 */
#include "game/battle/flow/states/end/BattleWaveEndBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/unit/PlayableHudController.h"

REGISTER(BattleWaveEndBehaviour);

void BattleWaveEndBehaviour::OnStateBegin() {
  Footer()->SetAvailableMenuButton(false);
  // Set before the base begins, and used again in CreateNextWave to run the effects of this step.
  StepKind = TurnStepKind::OnNextWave;
  BattleStateTurnBehaviourBase::OnStateBegin();
}

void BattleWaveEndBehaviour::OnStateEnd() {
  Footer()->SetAvailableMenuButton(true);
  BattleStateTurnBehaviourBase::OnStateEnd();
}

engine::Routine BattleWaveEndBehaviour::Execute() {
  engine::ResultSubject<bool> gone;
  Header()->PlayWaveInfoAnimation(Query()->BattleKind(), /*isShow=*/false,
                                  {*this, [gone]() mutable { gone.Set(true); }});
  Header()->PlayElementDiagramAnimation(/*isShow=*/false, {*this, [this] { Footer()->HideEventPanel(); }});
  // Only the wave info is waited for. The element diagram runs beside it and hides the event panel
  // when it is done.
  co_await gone.AsStream();

  PlayableHudController()->HideUnitHudComponents();
  Header()->Hide();
  Query()->DestroyDropItems();
  // The two boss endings come before the victory test, so a team raid that is won still goes to
  // its own result state.
  if (Query()->IsTeamRaid()) co_return StateTransition(TeamRaidResultStateLink);
  if (Query()->IsBoxGachaBossBattle()) co_return StateTransition(BoxGachaResultStateLink);
  if (Query()->IsVictory()) co_return StateTransition(VictoryStateLink);

  BattleSkillSelectController()->HideActionCircle();
  co_await BattleTimelinePlayer()->BattleStartTimelineController()->Fadeout();
  co_await CreateNextWave();
  NextState();
}

engine::Routine BattleWaveEndBehaviour::CreateNextWave() {
  BattleHudController()->ClearQueue();
  for (auto& puppet : Query()->GetAllPuppets()) puppet->Close();
  PlayableHudController()->Clear();
  co_await engine::NextFrame();  // they are gone then
  // These effects belong to the wave that is ending, so they run before its log is removed.
  ExecuteEffectLogs(StepKind, CurrentPawn, /*isCounter=*/false);
  // The current number has to be read before SetNextWaveLog moves on, or the wrong wave would be
  // dropped.
  Query()->RemoveWaveLog(Query()->GetCurrentWaveNumber());
  Query()->SetNextWaveLog();
  // All that is left: the log may reach into further waves.
  if (Query()->CreateTurnQueue().empty()) Fail("ターンログがありません.");
  co_await BattleController()->CreateNextWave();
}
