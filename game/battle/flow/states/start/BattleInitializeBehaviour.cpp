/*
 * Prepares the battle's data, screen, music and auto mode, then sends it to the opening or, if it
 * was already lost, to the retry. Execute waits for the battle controller first, since the screen
 * is filled from the query afterwards. The subscriptions made here outlive the state and keep the
 * footer and the quality settings in step with auto mode and auto quest. Starting an auto quest
 * stores the player's own settings in AutoQuestTempSettings, and stopping it puts them back.
 */
#include "game/battle/flow/states/start/BattleInitializeBehaviour.h"

#include "engine/render/Screen.h"
#include "game/audio/SoundManager.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/bars/BattleOverScreen.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/panels/BattleEventPointScreen.h"
#include "game/battle/hud/panels/BattleRemainTurnPanel.h"
#include "game/battle/hud/panels/BattleTowerInfoPanel.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/data/DataManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"

REGISTER(BattleInitializeBehaviour);

namespace {

constexpr float LostFieldTime = 2;   // real seconds before the retry is offered
constexpr int AutoQuestQuality = 3;  // the lowest

}  // namespace

void BattleInitializeBehaviour::OnStateBegin() {
  // On a second entry the base does not begin either, so the setup and its subscriptions are not
  // repeated.
  if (BattleStateController()->InitializedBattle()) return;
  BattleStateController()->SetInitializedBattle(true);
  BattleStateBase::OnStateBegin();
}

// An auto quest may end with its battle, on the way to the title.
void BattleInitializeBehaviour::OnRemove() {
  BattleStateBase::OnRemove();
  engine::Screen::SetKeepAwake(false);
}

engine::Routine BattleInitializeBehaviour::Execute() {
  co_await BattleController()->InitializeBattle();
  // The summit of a tower is entered in silence.
  bool isSummit = Query()->IsTowerLastBattle() && Query()->GetCurrentTurnInWave() < 2;
  // In a tower's last battle, turns 0 and 1 stay silent here; resumed at turn 2, the music starts
  // at once. An empty name plays nothing.
  if (!isSummit && !Query()->GetBgmAssetName().empty()) Common::Sound().PlayBgm(Query()->GetBgmAssetName());
  CreateBattleScreen();
  BattleStateController()->AutoMode.Subscribe(*this, [this](bool isAuto) { OnAutoMode(isAuto); });
  if (!Query()->IsSabbath() && !Query()->IsNotAutoRound()) {
    // Both branches change the quality settings, so they are applied after either one.
    Common::Data().IsAutoQuestChangedAsObservable().Subscribe(*this, [this](bool isOn) {
      isOn ? StartAutoQuest() : StopAutoQuest();
      Common::Data().ApplyGameQuality();
    });
  }

  bool isLost =
      Query()->BattleStateKind() == Define::Battle::BattleStateKind::Lose && Query()->GetActiveAllyPuppets().empty();
  // Lost needs both the Lose state and no active ally puppet. Either one alone goes on to the
  // normal opening.
  if (isLost) {
    ShowLostField();
  } else {
    StateTransition(StateName::StartDirection);
  }
  co_await engine::NextFrame();
  BattleWindow()->SetIsReady(true);
  // Both ways make the window ready one frame later. Only a lost battle stays longer, to let the
  // field be seen before the retry is offered.
  if (!isLost) co_return;
  co_await engine::UnscaledSeconds(LostFieldTime);
  StateTransition(StateName::Retry);
}

void BattleInitializeBehaviour::CreateBattleScreen() {
  Header()->SetCurrentWaveCount(Query()->GetCurrentWaveNumber());
  Header()->SetFinalWaveCount(Query()->GetFinalWaveNumber());
  Header()->Hide();
  // Uses the mode held by the state controller, which SetAutoAndSpeed may still overrule for a
  // stage that forces one.
  SetAutoAndSpeed(BattleStateController()->AutoMode.Value(), BattleUtility::GameSpeed());
  BattleSkillSelectController()->SelectorInitialization(Query()->GetInitialUnits(Define::Battle::PlayerKind::Ally));
  BattleHudController()->Show();
  PlayableHudController()->HideUnitHudComponents();
  for (auto& unit : Query()->GetInitialUnits()) {
    // A unit with 0 HP gets no status effects and no recast display.
    if (unit->CurrentHp < 1) continue;
    Query()->UpdateStatusEffect(unit->Id, unit->StatusEffects);
    BattleController()->PlayRenewEffect(Query()->GetPawnData(unit->Id), /*initial=*/true);
    UpdateRecastTurn(unit);
  }
  ShowSpecialPanels();
}

void BattleInitializeBehaviour::ShowSpecialPanels() {
  if (Query()->IsNymphEvent()) Footer()->PointScreen()->SetPoint(Query()->GetEventPointInBattle());
  if (Query()->IsTowerEvent()) Footer()->TowerPanel()->SetStageName(Query()->GetStageName());
  if (Query()->IsRaidBattle()) Footer()->TotalDamagePanel()->SetPoint(Query()->GetTotalDamage());
  // A raid shows its total damage and its remaining turns; a box gacha boss battle shows the turns
  // only.
  if (Query()->IsRaidBattle() || Query()->IsBoxGachaBossBattle()) {
    Footer()->RemainTurnPanel()->SetPoint(Query()->GetAllyRemainTurn());
  }
}

void BattleInitializeBehaviour::ShowLostField() {
  Footer()->Show();
  // A retry goes on in the middle of the wave.
  BattleSkillSelectController()->SkillTargetUnitInitialization(Query()->GetWaveUnits(Query()->GetCurrentWaveNumber()));
  ShowHeaderAndUnitHuds();
  SetInitializeWave();
  SetFixedPointCamera();
}

void BattleInitializeBehaviour::OnAutoMode(bool isAuto) {
  // Returns before the button animation too, so a stage with forced manual skills leaves the
  // button as it is.
  if (Query()->IsForcedManualSkill()) return;
  bool isChoosing =
      BattleStateController()->IsIn(StateName::SkillSelect) && !BattleSkillSelectController()->IsSelectedSkill;
  // Auto mode was switched on while a skill choice was still open. The choice is filled in here,
  // because the state would otherwise go on waiting for the player. A choice already made is left
  // alone.
  if (isAuto && isChoosing && !Query()->IsForcedAutoSkill()) {
    BattleSkillSelectController()->SetMySelectSkill(Query()->GetCurrentAction(), 0, {}, 0);
  }
  isAuto ? Footer()->PlayAutoButtonAnimation() : Footer()->StopAutoButtonAnimation();
}

// A stage that forces the mode has the last word.
void BattleInitializeBehaviour::SetAutoAndSpeed(bool isAuto, float speed) {
  // Forced auto gives true even when isAuto is false. Forced manual gives false even when isAuto
  // is true, unless auto is forced as well.
  Footer()->SetAutoAndSpeed(Query()->IsForcedAutoSkill() || (isAuto && !Query()->IsForcedManualSkill()), speed);
}

void BattleInitializeBehaviour::StartAutoQuest() {
  SettingManager::GameSetting& settings = Common::Setting().SettingData;
  DataManager::BattleTempSettings& own = Common::Data().AutoQuestTempSettings;
  // Settings already marked as saved are kept, as the values in force now may be those of an auto
  // quest rather than the player's.
  if (!own.IsSaved) {
    // Taken before the lines below change anything; later, Auto would read true and the quality
    // values would be those of the auto quest.
    own = {.IsUpdate = true,
           .Auto = BattleStateController()->AutoMode.Value(),
           .Speed = BattleUtility::GameSpeed(),
           .GraphicQuality = settings.GraphicQuality,
           .EffectQuality = settings.EffectQuality,
           .IsEnergySaving = settings.EnergySaving};
  }
  Footer()->SetAutoAndSpeed(true, Define::Battle::Const::HighSpeed);
  Footer()->PlayAutoQuestButtonAnimation();
  BattleWindow()->BattleOverScreen()->SetVisibleAutoText(true);
  settings.GraphicQuality = settings.EffectQuality = AutoQuestQuality;
  settings.EnergySaving = true;
  engine::Screen::SetKeepAwake(true);
}

void BattleInitializeBehaviour::StopAutoQuest() {
  SettingManager::GameSetting& settings = Common::Setting().SettingData;
  DataManager::BattleTempSettings& own = Common::Data().AutoQuestTempSettings;
  // The copy is used only if it was taken and has not been marked as saved. In the other case the
  // stored settings are rolled back and mode and speed are read from them, which is why RollBack
  // comes first.
  if (own.IsUpdate && !own.IsSaved) {
    SetAutoAndSpeed(own.Auto, own.Speed);
    settings.GraphicQuality = own.GraphicQuality;
    settings.EffectQuality = own.EffectQuality;
    settings.EnergySaving = own.IsEnergySaving;
  } else {
    Common::Setting().RollBack();
    // The setting holds a speed in its stored form, so it is converted before the footer gets it.
    SetAutoAndSpeed(settings.BattleAutoMode, Converter::Battle::ConvertToRealSpeed(settings.BattleSpeed));
  }
  // Clearing both flags lets the next auto quest take a fresh copy. It comes last because the
  // branch above depends on them.
  own.IsSaved = own.IsUpdate = false;
  Footer()->StopAutoQuestButtonAnimation();
  BattleWindow()->BattleOverScreen()->SetVisibleAutoText(false);
  engine::Screen::SetKeepAwake(false);
}
