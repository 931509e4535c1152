/*
 * Obtains a skill for the acting ally and sends it to the server. It first waits for the HUD to
 * come to rest, then either leaves the choice open in auto mode or opens the selection panel and
 * waits for the player. The choice travels through SkillId and TargetUnitId on the current pawn.
 * The answer supplies a fresh queue of turns, the first of which becomes current before the state
 * moves on.
 */
#include "game/battle/flow/states/turn/BattleSkillSelectBehaviour.h"

#include "game/audio/SoundManager.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"
#include "game/battle/hud/select/TargetKinds.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

REGISTER(BattleSkillSelectBehaviour);

engine::Routine BattleSkillSelectBehaviour::Execute() {
  // Until the panel is open, switching to auto has nothing to answer.
  BattleSkillSelectController()->IsSelectedSkill = true;
  co_await WaitUntil([this] {
    return BattleHudController()->GetHudQueueCount(CurrentPawn->UnitId) < 1 &&
           !BattleHudController()->IsAnimationPlaying();
  });
  // A skipped turn asks for no skill and sends no request.
  if (Query()->CurrentTurnLog->IsSkipTurn) co_return NextState();

  BattleRecords::Unit unit = Query()->GetCurrentTurnUnit(CurrentPawn->UnitId);
  if (BattleStateController()->AutoMode.Value()) {
    ShowStatusEffects(unit);
    // Zero leaves the choice to the server. It still passes the check in SendChooseSkill, which
    // holds back negative ids only.
    CurrentPawn->SkillId = CurrentPawn->TargetUnitId = 0;
  } else {
    ShowUnit(unit);
    co_await LetPlayerChoose();
  }
  co_await SendChooseSkill();
}

void BattleSkillSelectBehaviour::OnStateEnd() {
  // Done on leaving the state, so the circle and the mode are also cleared away when the choice
  // was cut short.
  BattleSkillSelectController()->HideActionCircle().SkillSelectScreen()->StopSidereonMode();
  BattleStateTurnBehaviourBase::OnStateEnd();
}

engine::Routine BattleSkillSelectBehaviour::LetPlayerChoose() {
  PlaySkillSelectVoice();
  auto selection = BattleSkillSelectController();
  TimelineController()->LeaveRoomForSkills();
  selection->SkillSelectScreen()->StartSidereonMode();
  selection->BeginControll(CurrentPawn);
  selection->ShowActionCircle();
  selection->SetActivePanel();
  // Values of false are passed over; only a completed selection lets the routine continue.
  co_await selection->SelectedSkillAsObservable.Where([](bool isSelected) { return isSelected; });
  selection->EndControll();
}

engine::Routine BattleSkillSelectBehaviour::SendChooseSkill() {
  // After a withdrawal or with a negative id the routine ends without a request and without a
  // transition.
  if (Query()->IsRequestedWithdraw || CurrentPawn->SkillId < 0) co_return;
  co_await Api()->ExecuteSkill({CurrentPawn->SkillId, TargetToSend()});
  // The order matters: the queue is built from the answer, the current turn is taken from the
  // queue, and the actor can be looked up only after that.
  if (Query()->CreateTurnQueue().empty()) Fail("ターンログがありません.");
  Query()->CreateCurrentTurn();
  if (!Query()->GetCurrentAction()) Fail("行動できるユニットが存在しません.");
  NextState();
}

// A skill on oneself sends the actor's own id and a single-target skill sends the chosen one. For
// all other kinds 0 is sent, so a target left over from an earlier choice does not get through.
int BattleSkillSelectBehaviour::TargetToSend() const {
  TargetKinds::Kind kind = Query()->GetTargetKind(CurrentPawn->SkillId);
  if (kind == TargetKinds::Kind::MySelf) return CurrentPawn->UnitId;
  return TargetKinds::IsSingle(kind) ? CurrentPawn->TargetUnitId : 0;
}

void BattleSkillSelectBehaviour::PlaySkillSelectVoice() {
  const std::string prefix = Define::Voice::Prefix::BattleSkillSelect;
  // The costume after metamorphosis takes precedence over the current one. If no voice line exists
  // for it, the puppet's general line is played.
  std::string costume = Query()->GetUnitMaster(CurrentPawn->UnitId)->AfterMetamorphoseCostumeId;
  std::string location = prefix + StringExtensions::ToLower(costume.empty() ? CurrentPawn->CostumeId : costume);
  bool hasOwnLine = Common::Sound().ContainsVoiceJukeboxLocation(location);
  Common::Sound().PlayVoice(hasOwnLine ? location : CurrentPawn->Puppet->CharacterVoiceLocation(prefix));
}
