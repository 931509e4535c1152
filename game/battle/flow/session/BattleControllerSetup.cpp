/*
 * Sets up a battle and each later wave as routines that spread the work over frames.
 * InitializeBattle fetches the data, clones the parts, loads stage and units side by side and then
 * binds pawns to puppets and HUDs. CreateNextWave keeps the parts and renews only parameters,
 * pawns, stage, formation and bindings. Both rely on one order: parameters and pawns first,
 * puppets next, BindPawns last. Fail ends the whole chain of waiting routines, so no later step
 * runs on a half-built battle.
 */
#include "engine/render/Light.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/camera/BattleFreeCameraController.h"
#include "game/battle/direction/camera/ClearView.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/setup/BattleSetup.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/boot/AnalyticsTrackHelper.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/boot/TutorialManager.h"
#include "game/core/define/Name.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/stage/LightManager.h"
#include "game/stage/scenery/BackgroundController.h"

engine::Routine BattleController::InitializeBattle() {
  auto data = *co_await Api()->GetBattleData();
  // One that was won already needs none: its victory follows.
  bool isWon = Query()->BattleStateKind() == Define::Battle::BattleStateKind::Victory;
  if (data->BattleLog.empty() && !isWon) Fail("ターンログがありません.");
  co_await StartQuestBattleAndInitialization();
  AnalyticsTrackHelper* tracker = AnalyticsUtility::TrackHelper();
  if (tracker && !Common::Tutorial().InProgress && !data->IsDemo) tracker->PlayQuest(Query()->GetStageMaster());
}

// Clones a template and enters the clone in _corvaneBehaviours, through which OnClose later closes
// it and the game speed reaches it. A missing template ends the set-up with the name of its type
// in the message.
template <class T>
engine::Ref<T> BattleController::AddPart(const engine::Ref<T>& source, const engine::Ref<engine::Transform>& parent) {
  if (!source) Fail(std::string(engine::SimpleName<T>()) + " is null");
  engine::Ref<T> part = CloneCorvaneBehaviour(source, parent);
  _corvaneBehaviours.push_back(part);
  return part;
}

engine::Routine BattleController::StartQuestBattleAndInitialization() {
  // Only notifies and does not throw like Fail, since it is called from the streams of the parts
  // and not from this routine.
  auto fail = [this](const std::string& reason) { ErrorNotifier.Next(reason); };
  // One member pointer serves both structs: &Holder::BattleHudController names the template in
  // _holder and the place of its clone in _parts. The caller awaits the returned end of frame, so
  // each of these parts gets a frame of its own.
  auto add = [this](auto part) {
    _parts.*part = AddPart(_holder.*part, Transform());
    (_parts.*part)->Show();
    return engine::EndOfFrame();
  };

  _parts.BattlePlayer = AddPart(_holder.BattlePlayer, _battleWorld);
  // Followed before the wait below, so a failure while the player is still loading is heard.
  BattlePlayer()->FailedAsObservable().Subscribe(*this, fail);
  co_await BattlePlayer()->IsReadyAsObservable();
  BattlePlayer()->Show();
  Query()->CreateUnitParameter(/*initial=*/true).CreatePawns();
  // The stage keeps its own pace, so it is none of the parts that hear of the game speed.
  if (_holder.BackgroundController) {
    _parts.BackgroundController = CloneCorvaneBehaviour(_holder.BackgroundController, _battleWorld);
  }
  // Stage and units take many frames, and wait for none of the others.
  engine::Run background = engine::Start(*this, LoadBackground());
  _parts.BattleSetup = AddPart(_holder.BattleSetup, _battleWorld);
  BattleSetup()->FailedAsObservable().Subscribe(*this, fail);
  BattleSetup()
      ->SetBattleQuery(Query())
      .SetupFormation(Query()->GetAllyFormation(), Query()->GetRivalFormation())
      .SetupPuppet(Query()->GetCharacterSetList());
  co_await add(&Holder::BattleTimeScaleController);
  co_await add(&Holder::BattleSkillSelectController);
  co_await add(&Holder::BattleHudController);
  co_await add(&Holder::PlayableHudController);
  co_await add(&Holder::FreeCameraController);
  // The stage has been loading since it was started above, so only what is left of it is waited
  // for here, and then the same for the units.
  co_await background;
  co_await BattleSetup()->IsReadyAsObservable();
  // BindPawns looks its puppets up in this list, so it must be filled first.
  _battlePuppets = BattleSetup()->BattlePuppets();
  BattleSetup()->Show();
  co_await BindPawns();

  const SettingManager::GameSetting& settings = Common::Setting().SettingData;
  // Comes after the last AddPart, so the list is complete and each part in it learns the speed
  // now.
  BattleUtility::SetGameSpeed(Converter::Battle::ConvertToRealSpeed(settings.BattleSpeed),
                              {.NotifyList = _corvaneBehaviours, .ImmediatelyNotify = true});
  // A forced auto skill wins over the player's setting. In a sabbath AutoMode is left as it is.
  if (!Query()->IsSabbath())
    BattleStateController()->AutoMode.Set(Query()->IsForcedAutoSkill() || settings.BattleAutoMode);
  BattlePlayer()->SetPuppetSetup(BattleSetup()->PuppetSetup());
}

engine::Routine BattleController::CreateNextWave() {
  Query()->CreateUnitParameter(/*initial=*/false).CreatePawns();
  // Needs the parameters and pawns just created, and runs before BindPawns so that the new
  // subscriptions start from the carried values.
  CarryAlliesOver();
  co_await LoadBackground();
  co_await SetFormation();
  co_await BindPawns();
}

engine::Routine BattleController::LoadBackground() {
  if (!BackgroundController()) co_return LogUtility::LogError("BackgroundController is null");
  // Most waves follow each other at one place: no need to let the screen be black for that.
  std::string place = Query()->GetStageAssetName();
  // The exchange stores the new place and compares the former one. The same place again returns
  // here with stage and light untouched, unless the stage is no longer valid, in which case it is
  // loaded anew.
  if (std::exchange(_place, place) == place && BackgroundController()->IsValid()) co_return;
  BackgroundController()->Load(place);
  co_await BackgroundController()->LoadEndObservable();
  engine::Ref<engine::Light> light = Common::Light().GetLight(Define::Name::Light::Battle);
  light->Transform()->SetParent(_battleWorld, /*keepWorld=*/true);  // to go with the battle
  BackgroundController()->ChangeCharacterLight(light);
  BackgroundController()->Show();
}

engine::Routine BattleController::SetFormation() {
  // The readiness of the wave before is taken back before new units are set up, so that it is not
  // taken for theirs.
  BattleSetup()->SetIsReady(false);
  BattleSetup()->SetupFormation(Query()->GetAllyFormation(), Query()->GetRivalFormation());
  co_await BattleSetup()->SetWavePuppet(Query()->GetCharacterSetList());
  _battlePuppets = BattleSetup()->BattlePuppets();
}

engine::Routine BattleController::BindPawns() {
  for (auto side : {Define::Battle::PlayerKind::Ally, Define::Battle::PlayerKind::Rival}) {
    for (auto& pawn : Query()->GetPawnDataList(side)) {
      pawn->Puppet =
          RecordSearch::First(_battlePuppets, [&](auto& puppet) { return puppet->UnitId() == pawn->UnitId; });
      // Checked before any binding, because the subscriptions below use puppet and parameter
      // without asking again.
      if (!pawn->Puppet || !Query()->GetUnitParameter(pawn->UnitId)) {
        Fail("unit " + std::to_string(pawn->UnitId) + " has no puppet or no state");
      }
      // The HUD component must be set first: the subscriptions that follow are tied to it and may
      // call it at once.
      PlayableHudController()->SetHudComponent(pawn, side);
      SetPawnOperation(pawn);
      SetUnitParameterOperation(pawn);
    }
  }
  if (BackgroundController()) {
    BattlePlayer()->ClearView()->Watch(*BackgroundController()->StageTransform(), _battlePuppets);
  }
  co_await engine::NextFrame();
  for (auto& pawn : Query()->GetAllPawns()) {
    // SetPawnOperation has marked units at 0 HP as dead; they get their aura in GetUp if they are
    // revived.
    if (HasAura(pawn) && !pawn->IsDead.Value()) PlayArousalEffect(pawn);
  }
}

// They keep their HP and nothing else.
void BattleController::CarryAlliesOver() {
  for (BattleRecords::Unit unit : Query()->BeforeTurnLog->Units) {
    BattlePawn pawn = Query()->GetPawnData(unit->Id);
    if (!pawn || !pawn->IsAlly()) continue;
    auto parameter = Query()->GetUnitParameter(unit->Id);
    parameter->StatusEffects.clear();
    // The old list goes too. If it stayed, PlayRenewEffect would take an effect that comes back in
    // the new wave for one already shown and not start it.
    parameter->OldStatusEffects.clear();
    // Set before the update below, which passes the unit's values on to its pawn.
    unit.Edit().CurrentActionGauge = 0;
    Query()->UpdatePawnDataByUnitData(unit);
  }
}
