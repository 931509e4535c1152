/*
 * Holds what the ends of a battle have in common, from stopping the field to opening the result
 * window. Entry disables the footer and stops the direction before the derived routine runs, which
 * then calls the other steps in its own order. SaveSettings has to come before CloseField, because
 * the latter sets the game speed back to normal and the former stores the current one. PlayCaption
 * remembers its caption, and HandOver takes it down once the result can be seen.
 */
#include "game/battle/flow/states/end/BattleEndBehaviourBase.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/direction/end/BattleVictoryTimelineController.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/bars/BattleOverScreen.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/battle/result/frame/ResultScreenBase.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/MasterManager.h"
#include "game/data/SettingController.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"

// The footer takes a while to leave, and its menu must not end the battle a second time.
void BattleEndBehaviourBase::OnStateBegin() {
  Footer()->SetAvailableButtons(false);
  Footer()->SetAvailableMenuButton(false);  // also in the tutorial
  // Done before the base starts Execute, so that stopping all timelines cannot hit a caption or
  // victory which that routine plays.
  StopField();
  BattleStateBase::OnStateBegin();
}

void BattleEndBehaviourBase::StopField() {
  TimeScale()->Reset();
  BattleTimelinePlayer()->StopAll();
  BattleHudController()->ClearQueue();
}

engine::Routine BattleEndBehaviourBase::SaveSettings(bool keepsForcedAutoMode) {
  SettingManager::GameSetting& settings = Common::Setting().SettingData;
  // A copy, so the flag that marks the settings as saved must be set in the original at the end.
  DataManager::BattleTempSettings own = Common::Data().AutoQuestTempSettings;
  bool isAutoQuest = Common::Data().IsAutoQuest();
  // Sabbath battles store nothing, and an auto quest stores its settings only once.
  if (Query()->IsSabbath() || (isAutoQuest && own.IsSaved)) co_return;
  if (isAutoQuest) {
    settings.BattleAutoMode = own.Auto;
    settings.GraphicQuality = own.GraphicQuality;
    settings.EffectQuality = own.EffectQuality;
    settings.EnergySaving = own.IsEnergySaving;
  } else if (keepsForcedAutoMode || !(Query()->IsForcedAutoSkill() || Query()->IsForcedManualSkill())) {
    settings.BattleAutoMode = BattleStateController()->AutoMode.Value();
  }
  settings.BattleSpeed = Converter::Battle::ConvertToSettingSpeed(isAutoQuest ? own.Speed : BattleUtility::GameSpeed());
  // The battle ends also when they were refused.
  co_await Common::Setting().SettingSetAsObservable();
  Common::Setting().Controller()->ApplySoundAndQuality();
  // Asked again rather than taken from isAutoQuest, since the auto quest may have ended during the
  // wait.
  if (Common::Data().IsAutoQuest()) Common::Data().AutoQuestTempSettings.IsSaved = true;
}

void BattleEndBehaviourBase::CloseField(const char* bgmLocation) {
  BattleUtility::SetGameSpeed(Define::Battle::Const::NormalSpeed, {.ImmediatelyNotify = true});
  Common::Sound().PlayBgm(Common::Master().Sound()->GetResourceName(bgmLocation));
  BattleSkillSelectController()->EndControll();
  PlayableHudController()->HideUnitHudComponents();
  Header()->SetAvailableDrawButton(false);
  Header()->Hide();
  Footer()->Hide();
  BattleWindow()->BattleOverScreen()->HideSign();
}

const char* BattleEndBehaviourBase::LoseBgm() const {
  return Query()->IsSabbath() ? Define::Name::Bgm::BattleSabbathResultLose : Define::Name::Bgm::BattleQuestResultLose;
}

void BattleEndBehaviourBase::RecordClearTime() {
  // The time is dereferenced, so it is read only after StopRecordTime has said yes.
  if (Query()->StopRecordTime()) Api()->UpdateClearTime(*Query()->RecordTime());
}

void BattleEndBehaviourBase::CountUnseenVictory() {
  auto last = Query()->GetLastTurnLogResponse();
  // The battle may be won by a turn that has not been played yet. That last turn becomes the
  // current one; if the response has none, the current turn stays.
  if (Query()->BattleStateKind() == Define::Battle::BattleStateKind::Victory && last.Has()) {
    Query()->CurrentTurnLog = last;
  }
}

engine::Routine BattleEndBehaviourBase::Retire() {
  using enum Define::Battle::BattleStateKind;
  CountUnseenVictory();
  auto state = Query()->BattleStateKind();
  // A battle still running is retired from, and so is a lost one outside the sabbath. After a
  // victory or a lost sabbath battle no request is sent.
  if (state == InBattle || (state == Lose && !Query()->IsSabbath())) co_await Api()->BattleRetire();
}

engine::Routine BattleEndBehaviourBase::PlayVictory() {
  // Not one who fell with the last blow.
  BattleQuery::Puppets puppets;
  for (auto& pawn : Query()->GetAllyPawns()) {
    // Allies who are down are left out, so the camera work is given only those who still stand.
    if (!pawn->IsBreak.Value()) puppets.push_back(pawn->Puppet);
  }
  for (auto& puppet : puppets) puppet->ReturnAllLoopEffect(/*isStopEffectInfulence=*/true);
  // Whoever had withdrawn before the winning blow has not seen them fall.
  for (auto& rival : Query()->GetRivalPuppets()) rival->Hide();
  auto direction = BattleTimelinePlayer()->BattleVictoryTimelineController();
  // Expected before Play is called, so that an end which comes at once is not missed. PlayCaption
  // keeps the same order.
  engine::Stream<bool> finished = Expect(direction->OnFinishedAsObserverable());
  direction->SetRandom(true, VictoryDirectionKind::Multiple, 1, 1)
      .SetVictoryCameraWork(puppets)
      .BindFixedPointCamera(TimelineController()->CurrentFixedPointCamera())
      .Play();
  co_await finished;
}

engine::Routine BattleEndBehaviourBase::PlayCaption(engine::Ref<BattleDefeatDirectionController> direction) {
  engine::Stream<bool> finished = Expect(direction->OnFinishedAsObserverable());
  direction->Play();
  // Kept so that it can stay on the screen until HandOver has something to replace it with.
  _caption = direction;
  co_await finished;
}

void BattleEndBehaviourBase::HandOver(int resultKind) {
  int battleKind = static_cast<int>(Query()->BattleKind());
  // A battle kind of 3 with a result of 1, for example, gives "result/3/1".
  TransitionCode code("result/" + std::to_string(battleKind) + "/" + std::to_string(resultKind));
  engine::Ref<ResultWindow> result = Common::MainCanvas().ResultWindow();
  if (!Query()->IsSabbath()) {
    const auto& stage = *Query()->GetStageMaster();
    // The boss of a team raid is not passed on as a boss battle.
    bool isBoss = Query()->GetIsBossBattle() && !Query()->IsTeamRaid();
    result->SetStageData(stage.QuestKind, stage.ChapterId, stage.StageId, stage.QuestId, Query()->GetTitle(), isBoss);
  }
  // Stage data and code are both given to the window before it is added.
  result->SetTransitionCode(code);
  Common::Window().Add(result);
  BattleWindow()->BattleOverScreen()->ShowSignInCorner();
  // Run on the caption and not on this state, so that leaving the state does not stop it. After a
  // victory without a caption there is nothing to take down.
  if (_caption) engine::Start(*_caption, LeaveCaptionTo(result->SceneObject()));
}

engine::Routine BattleEndBehaviourBase::LeaveCaptionTo(engine::Ref<engine::SceneObject> result) {
  // The caption covers the gap until a result screen exists beneath the window. Should the window
  // vanish first, the wait ends too, so the caption does not stay for good.
  co_await WaitUntil([=] { return !result || !result->GetBelow<ResultScreenBase>().empty(); });
  _caption->Leave();
}
