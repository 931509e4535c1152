/*
 * Leads one choice of skill and target from start to end by driving the skill screen.
 * BeginControll takes the pawn and shows the screen, SetActivePanel opens that pawn's panel, and
 * SetMySelectSkill writes the choice on the pawn and closes the panel again. CurrentPawn steers
 * this: set, it opens a panel, and null, it closes them. SelectedSkillAsObservable turns true only
 * once a slide has ended after the choice. EndControll tidies up, whether or not a choice was
 * made.
 */
#include "game/battle/hud/select/BattleSkillSelectController.h"

#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

REGISTER(BattleSkillSelectController);

engine::Ref<BattleSkillSelectScreen> BattleSkillSelectController::SkillSelectScreen() const {
  return BattleWindow()->BattleSkillSelectScreen();
}

BattleSkillSelectController& BattleSkillSelectController::BeginControll(const BattlePawn& pawn) {
  // A callback left from the turn before could otherwise report a choice that this turn has not
  // seen.
  _disposable.Clear();
  SelectedSkillAsObservable.Set(false);
  CurrentPawn = pawn;
  IsSelectedSkill = false;
  SkillSelectScreen()->Show();
  for (const BattlePawn& unit : Query()->GetAllPawns()) {
    if (unit->UnitHudComponent) unit->UnitHudComponent->ShowUnitName();
  }
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::ShowActionCircle() {
  SkillSelectScreen()->ShowActionCircle(CurrentPawn);
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::HideActionCircle() {
  SkillSelectScreen()->HideActionCircle();
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::SetActivePanel(engine::Callback callback) {
  // Subscribed before the screen is told, so that the end of the slide cannot be missed. First
  // lets the callback run once.
  if (callback)
    _disposable.Subscribe(SkillSelectScreen()->OnUiAnimationCompleted().First(), *this, [=] { callback(); });
  SkillSelectScreen()->SetActivePanel(CurrentPawn);
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::SetActivePanel(engine::Callback callback,
                                                                         BattleScreenBase::UiAnimationStatus status) {
  auto isAwaited = [=](BattleScreenBase::UiAnimationStatus ended) { return ended == status; };
  if (callback) {
    _disposable.Subscribe(SkillSelectScreen()->OnUiAnimationCompleted().Where(isAwaited), *this, [=] { callback(); });
  }
  // Goes on without a callback, as the one given is already waiting for its status.
  return SetActivePanel();
}

BattleSkillSelectController& BattleSkillSelectController::SetMySelectSkill(const BattlePawn& pawn, int skillId,
                                                                           CorvaneServer::SkillKind skillKind,
                                                                           int targetUnitId) {
  IsSelectedSkill = true;
  // Without a pawn nothing is written, yet the panel still closes and the signal still comes.
  if (pawn) {
    pawn->SkillId = skillId;
    pawn->SkillKind = skillKind;
    pawn->TargetUnitId = targetUnitId;
    DescribeSkill(*pawn);
  }
  // Cleared only after the pawn is written, and before SetActivePanel, which takes null as the
  // order to close.
  CurrentPawn = nullptr;
  return SetActivePanel({*this, [this] { SelectedSkillAsObservable.SetForced(true); }});
}

// Reads the SkillId that SetMySelectSkill has just written. When the master data or the unit's own
// skill is not found, the pawn keeps the description that it had.
void BattleSkillSelectController::DescribeSkill(BattleStatus::PawnData& pawn) const {
  BattleRecords::SkillMaster master = Query()->GetSkillMasterData(pawn.SkillId);
  auto skills = Query()->GetUnitSkills(pawn.UnitId);
  auto own = std::ranges::find(skills, pawn.SkillId, [](const auto& skill) { return skill->Id; });
  if (!master.Has() || own == skills.end()) return;
  pawn.SkillElement = master->Element;
  pawn.SkillName = master->Name;
  pawn.SkillIconAssetName = master->IconAssetName;
  pawn.CostumeId = (*own)->CostumeId;
}

BattleSkillSelectController& BattleSkillSelectController::EndControll() {
  engine::Ref<BattleSkillSelectScreen> screen = SkillSelectScreen();
  screen->HideTargetSelectorAndStopBlink();
  for (const BattlePawn& unit : Query()->GetAllPawns()) {
    if (unit->UnitHudComponent) unit->UnitHudComponent->HideUnitName();
  }
  // A pawn still set means that no choice was made, so its panel may be open and has to slide away
  // before the screen hides. After a choice the panel has already been told to close, and the
  // screen hides at once.
  if (!std::exchange(CurrentPawn, nullptr)) {
    screen->Hide();
    return *this;
  }
  // An opening slide that ends meanwhile must not hide the screen, hence the wait for the end of a
  // hiding one.
  return SetActivePanel({*screen, [screen] { screen->Hide(); }},
                        BattleScreenBase::UiAnimationStatus::HideAnimationCompleted);
}

BattleSkillSelectController& BattleSkillSelectController::SelectorInitialization(const BattleRecords::Units& units) {
  SkillSelectScreen()->SelectorInitialization(units);
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::SkillTargetUnitInitialization(
    const BattleRecords::Units& units) {
  SkillSelectScreen()->SkillTargetUnitInitialization(units);
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::UpdateRecastTurn(const BattlePawn& pawn,
                                                                           const SkillStates& skillStateList) {
  // PanelOf gives null for no pawn or for a unit without a panel, and then nothing happens.
  // SelectorInitialization must have made the panels before.
  if (auto panel = SkillSelectScreen()->PanelOf(pawn)) panel->UpdateSkillData(skillStateList);
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::ApplyOblivion(const BattlePawn& pawn) {
  if (auto panel = SkillSelectScreen()->PanelOf(pawn)) panel->ApplyOblivion();
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::ApplySilence(const BattlePawn& pawn) {
  if (auto panel = SkillSelectScreen()->PanelOf(pawn)) panel->ApplySilence();
  return *this;
}

BattleSkillSelectController& BattleSkillSelectController::ApplyNormal(const BattlePawn& pawn) {
  if (auto panel = SkillSelectScreen()->PanelOf(pawn)) panel->ApplyNormal();
  return *this;
}
