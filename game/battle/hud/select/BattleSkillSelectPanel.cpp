/*
 * Builds the row of skill buttons and keeps track of the selected skill. SetSkillData makes one
 * shared SkillData per skill, which the list, the button and the click handler hold together; a
 * seal reaches the button by subscription, while a new RecastTurn needs SetData to be drawn. A tap
 * runs through SetSelecting, which updates the buttons and the arrow and then tells
 * SelectingSkillSubject. The row can be hidden and shown again without being rebuilt.
 */
#include "game/battle/hud/select/BattleSkillSelectPanel.h"

#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/select/BattleSkillSelectButton.h"

REGISTER(BattleSkillSelectPanel);

void BattleSkillSelectPanel::OnClose() {
  for (const Skill& skill : std::exchange(SkillDataList, {})) skill->SkillButton->Close();
}

engine::Vec2 BattleSkillSelectPanel::ArrowAnchoredPosition() const {
  return _selectedArrow ? _selectedArrow->AnchoredPosition() : engine::Vec2{};
}

BattleSkillSelectPanel& BattleSkillSelectPanel::SetSkillData(
    int unitId, const std::vector<BattleStatus::ActiveSkill>& activeSkillList) {
  UnitId = unitId;
  float step = _margin + _skillButtonSize.x;
  float width = step * activeSkillList.size();
  _parentRect->SetSize({width + _margin, _skillButtonSize.y + 2 * _margin});
  _parentRect->SetAnchoredPosition({});
  // Centres the row: with buttons 100 wide and a margin of 10, three skills give a step of 110 and
  // x of -110, 0 and 110. Four start at -165 less the half unit, so at -165.5.
  float x = (step - width) / 2 - (activeSkillList.size() > 3 ? 0.5f : 0);
  for (const BattleStatus::ActiveSkill& info : activeSkillList) {
    // A copy of the pointer, as a reference into the list would not survive its growth. The list
    // is only added to, so this is to run once per panel.
    Skill skill = SkillDataList.emplace_back(std::make_shared<SkillData>());
    skill->SkillInfo = info;
    skill->RecastTurn = info.CurrentRecastTurn;
    skill->SkillButton = AddCorvaneBehaviour(_skillButtonTemplate, _parentRect);
    BattleSkillSelectButton& button = *skill->SkillButton;
    button.SetData(skill, {x, 0}).Show();
    // A tap on the selected skill drops the selection, a tap on another moves it.
    button.PointerClick.Subscribe(button, [=, this] { SetSelecting(skill, skill != SelectingSkillInfo); });
    x += step;
  }
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::UpdateSkillData(const SkillStates& skillStateList) {
  for (const auto& state : skillStateList) {
    auto found =
        std::ranges::find(SkillDataList, state->Id, [](const Skill& skill) { return skill->SkillInfo.SkillId; });
    // A state with an unknown id is passed over, and a skill without a state keeps its count.
    if (found != SkillDataList.end()) (*found)->RecastTurn = state->CurrentRecastTurn;
  }
  for (const Skill& skill : SkillDataList) skill->SkillButton->SetData(skill);
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::ShowSkills() {
  for (int turn = 0; const Skill& skill : SkillDataList) {
    skill->SkillButton->SetInteractable(true);
    skill->SkillButton->PlayShowAnimation(turn++);
  }
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::HideSkills(engine::Callback callback) {
  float wait = 0;
  for (int turn = std::ssize(SkillDataList); const Skill& skill : SkillDataList) {
    BattleSkillSelectButton& button = *skill->SkillButton;
    button.SetInteractable(false);
    // The last button goes first: of three, the first one waits two delays. With a delay of 0.1
    // and a duration of 0.3 the callback comes after 0.5 seconds.
    wait = std::max(wait, button.PlayHideAnimation(--turn) + button.AnimationDuration());
  }
  // Cleared without a word to SelectingSkillSubject, so the screen does not take the closing for
  // an unselect and start its camera work again.
  SelectingSkillInfo = nullptr;
  SetSelectedArrow(false, {});
  BattleUtility::DelayAction(
      wait, [callback] { callback(); }, *this, false);
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::ApplyOblivion() {
  auto passive = std::ranges::find(SkillDataList, CorvaneServer::SkillKind::Passive,
                                   [](const Skill& skill) { return skill->SkillInfo.SkillKind; });
  // Only the first passive skill of the list is sealed.
  if (passive != SkillDataList.end()) (*passive)->IsFullMask.Set(true);
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::ApplySilence() {
  for (const Skill& skill : SkillDataList) {
    const BattleStatus::ActiveSkill& info = skill->SkillInfo;
    // A command without cool-down is left as it is.
    if (info.SkillKind == CorvaneServer::SkillKind::Command && info.MaxRecastTurn > 0) skill->IsFullMask.Set(true);
  }
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::ApplyNormal() {
  for (const Skill& skill : SkillDataList) skill->IsFullMask.Set(false);
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::ApplyLimit(int limitIndex) {
  // Also frees the skill at limitIndex, which counts from 0. An index outside the list seals the
  // whole row.
  for (int index = 0; const Skill& skill : SkillDataList) skill->IsFullMask.Set(index++ != limitIndex);
  return *this;
}

// skillData must be set even to unselect, since its button gives the arrow's place.
BattleSkillSelectPanel& BattleSkillSelectPanel::SetSelecting(const Skill& skillData, bool isSelecting) {
  SelectingSkillInfo = isSelecting ? skillData : nullptr;
  for (const Skill& skill : SkillDataList) skill->SkillButton->IsSelecting.Set(skill == SelectingSkillInfo);
  SetSelectedArrow(isSelecting, skillData->SkillButton->DefaultPosition());
  // Told last, because the screen's answer reads SelectingSkillInfo and the position of the arrow.
  SelectingSkillSubject.Next(SelectingSkillInfo);
  return *this;
}

BattleSkillSelectPanel& BattleSkillSelectPanel::SetSelectedArrow(bool visible, engine::Vec2 position) {
  if (!_selectedArrow) return *this;
  _selectedArrow->SetAnchoredPosition(position + _selectedArrowOffset +
                                      engine::Vec2{_margin + _skillButtonSize.x / 2, 0});
  // A show still waiting for its frame would otherwise bring the arrow back after a hide.
  _arrowDisposable.Dispose();
  if (visible) {
    _arrowDisposable =
        BattleUtility::NextFrameAction([this] { _selectedArrow->SceneObject()->SetActive(true); }, *this);
  } else {
    _selectedArrow->SceneObject()->SetActive(false);
  }
  return *this;
}
