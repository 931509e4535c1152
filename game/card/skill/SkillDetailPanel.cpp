/*
 * Fills a row of skill icons and shows the details of the selected one. Both setters go through
 * Fill, which writes the icons, shows the selected skill and stores its slot; a click takes the
 * last two steps through Choose. The slot lives in the CardData of the window, so that the next
 * card can open on the same one. ShowSkillData adds the level tooltip to the texts of
 * RefreshSkillDetail.
 */
#include "game/card/skill/SkillDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/skill/SkillLevelInfoToolTip.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SkillDetailPanel);

void SkillDetailPanel::SkillIconHolder::SetData(const SkillRecords& skills, int skillIndex, bool showsArousal) {
  IconIndex = skillIndex;
  // An index past the end gives an empty record, so a row with more icons than skills hides the
  // rest.
  SkillData = skillIndex < std::ssize(skills) ? skills[skillIndex] : SkillRecord();
  bool isShown = SkillData->SkillId != 0 && !SkillData->IconAssetName.empty();
  // Fill hands on showsArousal as true from SetSkillByCard and as false from SetSkill.
  bool hasMark = isShown && showsArousal && SkillData->SkillKind == CorvaneServer::SkillKind::Arousal;
  if (isShown) SkillIcon->Load(SkillData->IconAssetName);
  if (hasMark) ArousalIcon->SetArousalCount(CardText::ShownLevel(SkillData));
  ArousalIcon->SetVisible(hasMark);
  Button->SetVisible(isShown);
}

void SkillDetailPanel::OnInitialization() {
  InitializationUis({_toggleGroup, _skillLevelInfoToolTip});
  for (SkillIconHolder& holder : _holders) {
    InitializationUis({holder.Button, holder.SkillIcon, holder.ArousalIcon});
    holder.Button->SetGroup(_toggleGroup);
    // The handler keeps a reference to its holder, so _holders must not be resized after this.
    holder.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, &holder] { Choose(holder); });
  }
  _cardData = CardHost::GrowthData(RootWindow);
}

// Without shared card data the slot reads as 0 and a new choice is not stored.
int SkillDetailPanel::GetSelectingSkillSlot() const { return _cardData ? _cardData->SelectingSkillSlot : 0; }

void SkillDetailPanel::SetSelectingSkillSlot(int slot) {
  if (_cardData) _cardData->SelectingSkillSlot = slot;
}

void SkillDetailPanel::SetSkillByCard(const CardRecord& card) {
  const SkillRecords& skills = card->SkillList;
  // A remembered slot this card lacks falls back to 0: of three skills, slot 2 stays and slot 3
  // becomes 0. Fill then stores the 0.
  if (!skills.empty()) Fill(skills, GetSelectingSkillSlot() < std::ssize(skills) ? GetSelectingSkillSlot() : 0, true);
}

void SkillDetailPanel::SetSkill(const SkillRecords& skills) { Fill(skills, 0, false); }

void SkillDetailPanel::Fill(const SkillRecords& skills, int selected, bool showsArousal) {
  for (int i = 0; SkillIconHolder & holder : _holders) {
    holder.Button->SetState(i == selected ? ToggleButtonState::Selected : ToggleButtonState::Default);
    holder.SetData(skills, i++, showsArousal);
  }
  // The icons are hidden by now; the details and the stored slot stay, as there is no entry to
  // read.
  if (skills.empty()) return;
  ShowSkillData(skills[selected]);
  SetSelectingSkillSlot(selected);
}

void SkillDetailPanel::Choose(const SkillIconHolder& holder) {
  ShowSkillData(holder.SkillData);
  SetSelectingSkillSlot(holder.IconIndex);
}

void SkillDetailPanel::ShowSkillData(const SkillRecord& skill) {
  RefreshSkillDetail(skill);
  if (!_skillLevelInfoToolTip) return;
  // A single description leaves nothing to compare, so the tooltip needs at least two.
  bool hasLevels = skill->LvDescriptions.size() > 1;
  if (hasLevels) {
    bool isArousal = skill->SkillKind == CorvaneServer::SkillKind::Arousal;
    const char* header = isArousal ? Define::Card::ArousalSkillLvToolTipHeader : Define::Card::SkillLvToolTipHeader;
    _skillLevelInfoToolTip->SetData(header, CardText::ListSkillLevels(skill), skill->SkillKind);
  }
  _skillLevelInfoToolTip->SetVisible(hasLevels);
}

void SkillDetailPanel::RefreshSkillDetail(const SkillRecord& skill) {
  // Kept so that SetParameterSimple can redraw the same skill.
  _shownSkill = skill;
  _mainEffectText->SetText(GenericUtility::ConvertToNewline(skill->Description));
  if (!skill.Has()) return;
  bool isArousal = skill->SkillKind == CorvaneServer::SkillKind::Arousal;
  bool hasLevel =
      skill->SkillKind == CorvaneServer::SkillKind::Command || skill->SkillKind == CorvaneServer::SkillKind::Passive;
  _skillNameText->SetText(skill->Name);
  _skillLevelText->SetText(_isSimpleMode ? "?" : std::to_string(skill->Lv));
  _skillMaxLevelText->SetText(std::to_string(skill->MaxLv));
  _arousalLevelText->SetText(std::to_string(CardText::ShownLevel(skill)));
  _arousalMaxLevelText->SetText(std::to_string(Define::Card::ArousalMax));
  OptionalParts::SetText(_catalogSkillMaxLevelText, std::to_string(skill->MaxLv));
  std::string turns = _isSimpleMode ? "?" : std::to_string(skill->RecastTurn);
  // A recast of 0 reads "なし" even in simple mode; 3 reads "3ターン", or "?ターン" in simple mode.
  _recastTurnText->SetText(skill->RecastTurn == 0 ? "なし" : turns + "ターン");
  // An Arousal skill shows its own root in either mode. In catalog mode other kinds show the
  // catalog root; outside it Command and Passive show the default one.
  _catalogLevelRoot->SetActive(_isCatalogMode && !isArousal);
  _defaultLevelRoot->SetActive(!_isCatalogMode && hasLevel);
  _arousalLevelRoot->SetActive(isArousal);
}

SkillDetailPanel& SkillDetailPanel::SetParameterSimple(bool isSimple) {
  _isSimpleMode = isSimple;
  if (_shownSkill.Has()) RefreshSkillDetail(_shownSkill);
  return *this;
}
