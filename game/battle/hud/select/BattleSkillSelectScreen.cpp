/*
 * Shows the skill panel of the acting pawn and lets the player aim the selected skill. Units
 * passed to SelectorInitialization get a panel each; SetActivePanel opens that of _activePawn or,
 * given null, closes them. A selection in the panel reaches OnSkillSelected, which looks up the
 * target kind, collects the candidates and shows the selector. Portraits and the units' own target
 * buttons both lead to MarkTargets on a hover and to ChooseTarget on a tap, which hands the choice
 * to the controller. These steps share _activePawn, _currentTargetKind and _currentTargets.
 */
#include "game/battle/hud/select/BattleSkillSelectScreen.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/hud/marks/TargetCircleComponent.h"
#include "game/battle/hud/select/BattleCharacterFacePanel.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/select/SkillTargetSelector.h"
#include "game/battle/hud/select/SkillTargetUnitButton.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

REGISTER(BattleSkillSelectScreen);

namespace {

// Opening and closing name the same slide; only the direction differs.
constexpr const char* SelectSlideTag = "SkillSelectScreen";

void PutUnder(TargetCircleComponent& circle, const engine::Ref<engine::Transform>& unit) {
  circle.Transform()->SetParent(unit, false);
  circle.Show();
}

}  // namespace

void BattleSkillSelectScreen::OnInitialization() {
  _actionCircle = AddComponentUi(_actionCircleTemplate, Transform());
  // Positions count from 1, since ShowTargetCircle finds a circle by comparing this number with
  // the pawn's.
  for (int position = 1; position <= Define::Battle::Const::MaxTargets; position++) {
    _targetCircles.push_back(AddComponentUi(_targetCircleTemplate, Transform()));
    _targetCircles.back()->PositionNumber = position;
  }
  InitializationUiAnimation();
  HideActionCircle().HideTargetCircle();
  SetParentAndRootAndInitializationUis(*this, {_characterFacePanel, _skillTargetSelector});

  using Button = SkillTargetSelector::Button;
  _skillTargetSelector->OnTargetClick.Subscribe(*this, [this](const Button& button) { ChooseTarget(button->UnitId); });
  _skillTargetSelector->OnTargetEnter.Subscribe(*this, [this](const Button& button) { MarkTargets(button->UnitId); });
  // With a skill on many, leaving one portrait stops the blink of all candidates, just as entering
  // it started them.
  _skillTargetSelector->OnTargetExit.Subscribe(*this, [this](const Button& button) {
    StopTargetBlink(GetTargetUnit(Query()->GetPawnData(button->UnitId))).HideTargetCircle();
  });
}

void BattleSkillSelectScreen::OnShow() { ShowUis({_characterFacePanel}); }

// A face that a hasty choice has left standing would be taken for that of the next ally.
void BattleSkillSelectScreen::OnHide() { HideUis({_characterFacePanel}); }

void BattleSkillSelectScreen::OnClose() {
  DisposeUiAnimation();
  _skillTargetSelector->OnTargetExit.Dispose();  // the window has closed its query by now
  _skillTargetSelector->Close();
}

engine::Ref<BattleSkillSelectController> BattleSkillSelectScreen::SkillSelectController() const {
  return BattleController()->SkillSelectController();
}

engine::Ref<BattleSkillSelectPanel> BattleSkillSelectScreen::PanelOf(const BattlePawn& pawn) const {
  // find and not [], which would add an empty selector for an unknown unit.
  auto found = pawn ? _unitSelectorList.find(pawn->UnitId) : _unitSelectorList.end();
  return found == _unitSelectorList.end() ? nullptr : found->second.Panel;
}

engine::Ref<engine::RectTransform> BattleSkillSelectScreen::PortraitsInSight() const {
  // Null unless a skill is selected in the active pawn's panel.
  engine::Ref<BattleSkillSelectPanel> panel = PanelOf(_activePawn);
  return panel && panel->IsSelecting() ? _skillTargetSelector->RectTransform() : nullptr;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::SelectorInitialization(const BattleRecords::Units& units) {
  for (const BattleRecords::Unit& unit : units) {
    engine::Ref<BattleSkillSelectPanel> panel = AddComponentUi(_panelTemplate, _panelParent);
    // Built hidden, for OpenPanel shows a panel only after the slide.
    panel->SetSkillData(unit->Id, Query()->GetInitialActiveSkills(unit->Id)).Hide();
    panel->SelectingSkillSubject.Subscribe(*panel, [=, this] { OnSkillSelected(*panel); });
    _unitSelectorList[unit->Id] = {panel};
  }
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::SkillTargetUnitInitialization(const BattleRecords::Units& units) {
  for (const BattleRecords::Unit& unit : units) {
    BattlePawn pawn = Query()->GetPawnData(unit->Id);
    // The target button belongs to the unit's HUD, so a unit without one is passed over.
    if (!pawn || !pawn->UnitHudComponent) continue;
    BattleUnitHudComponent& hud = *pawn->UnitHudComponent;
    hud.TargetButtonInitialization();
    hud.OnTargetClick.Subscribe(*this, [this](int unitId) { ChooseTarget(unitId); });
    // The candidates of a skill on many are all marked already.
    hud.OnTargetEnter.Subscribe(*this, [this](int unitId) {
      if (!TargetKinds::IsSingle(_currentTargetKind)) return;
      StopTargetBlink().HideTargetCircle();  // another may be under the mouse
      MarkTargets(unitId);
    });
    // With a skill on many the marks belong to all candidates, so leaving one unit keeps them.
    hud.OnTargetExit.Subscribe(*this, [this] {
      if (TargetKinds::IsSingle(_currentTargetKind)) StopTargetBlink().HideTargetCircle();
    });
  }
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::ApplyLimit(int limitIndex) {
  // Goes by the current action and not by _activePawn, so it does not need an open panel.
  if (auto panel = PanelOf(Query()->GetCurrentAction())) panel->ApplyLimit(limitIndex);
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::SetActivePanel(const BattlePawn& pawn) {
  // Stored first, because a slide still under way compares its pawn with this one when it ends.
  _activePawn = pawn;
  if (!pawn) {
    ClosePanels();
  } else if (PanelOf(pawn) && !_unitSelectorList[pawn->UnitId].IsVisible) {
    // A panel that is already visible does not come here, so a repeated call leaves it alone.
    OpenPanel(pawn);
  }
  return *this;
}

void BattleSkillSelectScreen::OpenPanel(const BattlePawn& pawn) {
  // Runs when the slide has ended, so pawn is captured as a copy and not as the caller's
  // reference. Only from then on does the panel count as visible.
  auto showSkills = [=, this] {
    // ClosePanels plays no slide for a panel that is not visible yet, so a pawn dropped during the
    // opening is slid out from here.
    if (pawn != _activePawn) return SlideOut();  // chosen or cut off meanwhile
    UnitSelector& selector = _unitSelectorList[pawn->UnitId];
    selector.Panel->Show();
    selector.Panel->ShowSkills();
    selector.IsVisible = true;
  };
  PlayUiAnimation(SelectSlideTag, true, {*this, showSkills});
  // The cut-in runs beside the slide and needs the puppet for its character kind.
  if (!_characterFacePanel || !pawn->Puppet) return;
  _characterFacePanel->PlayCutin(pawn->Puppet->CharacterKind(), Query()->GetUnitMaster(pawn->UnitId)->IconAssetName);
}

void BattleSkillSelectScreen::ClosePanels() {
  for (auto& [unitId, selector] : _unitSelectorList) {
    engine::Ref<BattleSkillSelectPanel> panel = selector.Panel;
    // The flag falls before the buttons have sunk, so that a second call does not start the
    // sinking again.
    if (!std::exchange(selector.IsVisible, false)) {
      panel->Hide();
      continue;
    }
    // The buttons sink first and the screen slides out after them. The controller's callbacks hang
    // on the end of that slide and not on the buttons.
    panel->HideSkills({*this, [=, this] {
                         SlideOut();
                         panel->Hide();
                       }});
  }
  // Only the selector goes here. Circles and blinks are left to ClearTargetMarks, which
  // EndControll reaches through HideTargetSelectorAndStopBlink.
  HideTargetSelector();
}

void BattleSkillSelectScreen::SlideOut() {
  PlayUiAnimation(SelectSlideTag, false);
  if (_characterFacePanel) _characterFacePanel->PlayCutout();
}

void BattleSkillSelectScreen::OnSkillSelected(const BattleSkillSelectPanel& panel) {
  if (panel.IsSelecting()) {
    // Set before SetTargetSelector, which collects the candidates by this kind; the hover handlers
    // read it later.
    _currentTargetKind = Query()->GetTargetKind(panel.SelectingSkillInfo->SkillInfo.SkillId);
    SetTargetSelector(panel);
    StopSidereonMode();
  } else {
    // The camera work that the selection stopped starts again once nothing is selected.
    HideTargetSelectorAndStopBlink().StartSidereonMode();
  }
  // IsSelecting is asked too, because the kind of the last skill stays stored after an unselect.
  _skillTargetSelector->SetForceOperation(panel.IsSelecting() && !TargetKinds::IsSingle(_currentTargetKind), 0);
}

BattlePawns BattleSkillSelectScreen::CandidatesOf(TargetKinds::Kind targetKind) const {
  if (TargetKinds::AimsAtRivals(targetKind)) return Query()->GetRivalPawns();
  if (TargetKinds::AimsAtAllies(targetKind)) return Query()->GetAllyPawns();
  // A kind that is none of these gives no candidates, and SetTargetSelector then hides the
  // selector.
  return targetKind == TargetKinds::Kind::MySelf ? BattlePawns{_activePawn} : BattlePawns{};
}

void BattleSkillSelectScreen::SetTargetSelector(const BattleSkillSelectPanel& panel) {
  ClearTargetMarks();  // the candidates of the skill before must not take a tap for this one
  _currentTargets = CandidatesOf(_currentTargetKind);
  if (_currentTargets.empty()) {
    HideTargetSelector();
    return;
  }
  std::vector<SkillTargetSelector::TargetInfo> targets;
  for (const BattlePawn& pawn : _currentTargets) {
    // A fallen unit is not left out; it goes along with the answer of IsAliveInCurrentTurn.
    targets.push_back({pawn, Query()->IsAliveInCurrentTurn(pawn), Query()->GetUnitMaster(pawn->UnitId)->IconAssetName});
  }
  float x = panel.ArrowAnchoredPosition().x;
  // The base goes to the arrow's x and the selector's anchor to the opposite: with the arrow at
  // 120 they get 120 and -120. Both keep their y.
  _skillTargetBaseRect->SetAnchoredPosition({x, _skillTargetBaseRect->AnchoredPosition().y});
  _skillTargetBaseRect->SceneObject()->SetActive(true);
  _skillTargetSelector->SetSelectorAnchorPosition({-x, _skillTargetSelector->SelectorAnchorPosition().y});
  _skillTargetSelector->ShowTargetSelector(targets, _currentTargetKind, std::ssize(panel.SkillDataList)).Show();
  // The blink by the skill's element is for rivals; a skill on allies or on the pawn itself ends
  // here.
  if (!TargetKinds::AimsAtRivals(_currentTargetKind)) return;
  BattleController()->PlayableHudController()->StartRelativeBlink(_currentTargets,
                                                                  panel.SelectingSkillInfo->SkillInfo.Element);
}

// With a skill on many, one hovered unit stands for all candidates. A pawn that was not found
// comes through as null, which the marking methods skip.
BattlePawns BattleSkillSelectScreen::GetTargetUnit(const BattlePawn& currentTargetPawn) const {
  return TargetKinds::IsSingle(_currentTargetKind) ? BattlePawns{currentTargetPawn} : _currentTargets;
}

void BattleSkillSelectScreen::MarkTargets(int unitId) {
  // _activePawn is null once the choice is made or cut off, so a late hover marks nothing.
  if (!_activePawn) return;
  BattlePawns targets = GetTargetUnit(Query()->GetPawnData(unitId));
  StartTargetBlink(SelectStatus::SelectingTarget, targets).ShowTargetCircle(targets);
}

void BattleSkillSelectScreen::ChooseTarget(int unitId) {
  engine::Ref<BattleSkillSelectPanel> panel = PanelOf(_activePawn);
  // Lets one choice through per turn: SetMySelectSkill sets IsSelectedSkill and BeginControll
  // clears it.
  if (SkillSelectController()->IsSelectedSkill || !panel || !panel->IsSelecting()) return;
  // Pawn and skill are copied, because the call below leads back to SetActivePanel, which empties
  // _activePawn, and on to HideSkills, which empties SelectingSkillInfo.
  BattlePawn pawn = _activePawn;
  BattleStatus::ActiveSkill skill = panel->SelectingSkillInfo->SkillInfo;
  SkillSelectController()->SetMySelectSkill(pawn, skill.SkillId, skill.SkillKind, unitId);
}

BattleSkillSelectScreen& BattleSkillSelectScreen::ShowActionCircle(const BattlePawn& pawn) {
  // Without a puppet the circle stays where it was.
  if (pawn && pawn->Puppet) PutUnder(*_actionCircle, pawn->Puppet->Transform());
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::HideActionCircle() {
  PutAway(_actionCircle);
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::ShowTargetCircle(const BattlePawns& targets) {
  for (const BattlePawn& pawn : targets) {
    if (!pawn || !pawn->Puppet) continue;
    for (const auto& circle : _targetCircles) {
      // A pawn whose number matches no circle is left without one.
      if (circle->PositionNumber == pawn->PositionNumber)
        PutUnder(*circle, pawn->Puppet->EffectAttachBone()->Transform());
    }
  }
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::HideTargetCircle() {
  for (const auto& circle : _targetCircles) PutAway(circle);
  return *this;
}

// Else it would go with the puppet that it lies under.
void BattleSkillSelectScreen::PutAway(const engine::Ref<TargetCircleComponent>& circle) {
  circle->Hide();
  circle->Transform()->SetParent(Transform(), false);
}

BattleSkillSelectScreen& BattleSkillSelectScreen::StartTargetBlink(SelectStatus status, const BattlePawns& targets) {
  auto blink = std::ranges::find(_blinkSettingses, status, &BlinkSettings::Status);
  // A status without settings starts no blink.
  if (blink == _blinkSettingses.end()) return *this;
  for (const BattlePawn& pawn : targets) {
    if (!pawn || !pawn->Puppet || pawn->IsDead.Value()) continue;
    // Ended first, so that a unit already blinking starts afresh with these settings.
    pawn->Puppet->EndOutlineBlink();
    pawn->Puppet->StartOutlineBlink(blink->Color, blink->StartWidth, blink->MinWidth, blink->MaxWidth, blink->Speed);
  }
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::StopTargetBlink() { return StopTargetBlink(Query()->GetAllPawns()); }

BattleSkillSelectScreen& BattleSkillSelectScreen::StopTargetBlink(const BattlePawns& targets) {
  for (const BattlePawn& pawn : targets) {
    // Unlike the start, this does not skip the dead, so a unit that fell while blinking is stopped
    // too.
    if (pawn && pawn->Puppet) pawn->Puppet->EndOutlineBlink();
  }
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::HideTargetSelector() {
  _skillTargetSelector->HideTargetSelector();
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::HideTargetSelectorAndStopBlink() {
  HideTargetSelector().ClearTargetMarks();
  return *this;
}

// Takes back the marks of hover and selection alike: circles, outlines, the units' target buttons
// and the blink by element. It asks the query for the pawns, so the query must still be open.
void BattleSkillSelectScreen::ClearTargetMarks() {
  HideTargetCircle().StopTargetBlink();
  for (const BattlePawn& pawn : Query()->GetAllPawns()) {
    if (pawn->UnitHudComponent) HideUis({pawn->UnitHudComponent->SkillTargetUnitButton()});
  }
  BattleController()->PlayableHudController()->StopRelativeBlink();
}

// To be called only while there is a current action, as its position number is read here.
BattleSkillSelectScreen& BattleSkillSelectScreen::StartSidereonMode() {
  BattleController()->BattlePlayer()->SidereonDynamicTimelineController()->SetRandom(true).PlayRandomSequenceCameraWork(
      Query()->GetActiveAllyPuppets(), Query()->GetActiveRivalPuppets(), Query()->GetCurrentAction()->PositionNumber);
  BattleStateController()->SidereonMode = true;
  return *this;
}

BattleSkillSelectScreen& BattleSkillSelectScreen::StopSidereonMode() {
  BattleController()->BattlePlayer()->SidereonDynamicTimelineController()->Stop();
  // The flag changes together with the timeline, here as in StartSidereonMode, so the two have to
  // be kept in step.
  BattleStateController()->SidereonMode = false;
  return *this;
}
