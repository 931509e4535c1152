/*
 * Shows a card's skills in a row of slots. For a unit it takes the card in slot 1 and passes its
 * skills with the unit number through Fill to each slot's SetSkill. The unit number decides
 * whether an Arousal skill is masked or may flash, and each slot remembers its last skill name to
 * notice a change.
 */
#include "game/card/skill/UnitSlotSkillPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/skill/SkillDetailToolTip.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(UnitSlotSkillPanel);

void UnitSlotSkillPanel::SkillSlot::SetSkill(const SkillRecord& skill, int unitNumber, bool forceArousalSkillFlash) {
  // A skill without a picture counts as none. Clearing the name lets the same Arousal skill flash
  // when it returns.
  if (skill->SkillId == 0 || skill->IconAssetName.empty()) {
    Thumbnail->Hide();
    return _lastSkillName.clear();
  }
  bool isArousal = skill->SkillKind == CorvaneServer::SkillKind::Arousal;
  Thumbnail->Load(skill->IconAssetName);
  Thumbnail->Show();
  Tooltip->SetData(skill);
  OptionalParts::SetText(
      LevelText,
      isArousal ? "" : "LV " + std::to_string(skill->Lv) + "/<size=14>" + std::to_string(skill->MaxLv) + "</size>");
  OptionalParts::SetVisible(ArousalIcon, isArousal);
  // Skills set without a unit come with number 0, so their Arousal skill is masked too.
  OptionalParts::SetActive(DisableMask, isArousal && unitNumber != 1);
  if (isArousal && ArousalIcon) ArousalIcon->SetArousalCount(CardText::ShownLevel(skill));
  bool hasBegunToWork = isArousal && unitNumber == 1 && skill->Name != _lastSkillName;
  if (hasBegunToWork && (forceArousalSkillFlash || !Common::PopUp().IsOpen()))
    CommonFlash::PlayMiddle(*Thumbnail, Thumbnail->Transform(), 50);
  // Stored even when an open popup held back the flash, so it is not made up for later.
  _lastSkillName = skill->Name;
}

void UnitSlotSkillPanel::OnInitialization() {
  for (SkillSlot& slot : _skillSlotList) InitializationUis({slot.Thumbnail, slot.Tooltip, slot.ArousalIcon});
}

void UnitSlotSkillPanel::SetData(const engine::Rec<CorvaneServer::DeckUnitResponse>& unit,
                                 bool forceArousalSkillFlash) {
  for (auto& entry : unit->CardList) {
    // UserCardId 0 marks a place without a card.
    if (entry->UnitSlotNumber == 1 && entry->Card->UserCardId != 0)
      return Fill(entry->Card->SkillList, unit->UnitNumber, forceArousalSkillFlash);
  }
  // Without a main card the slots are emptied.
  Fill({}, unit->UnitNumber, false);
}

void UnitSlotSkillPanel::SetData(const SkillRecords& skills) {
  if (!skills.empty()) Fill(skills, 0, false);
}

void UnitSlotSkillPanel::Fill(const SkillRecords& skills, int unitNumber, bool forceArousalSkillFlash) {
  for (size_t i = 0; i < _skillSlotList.size(); i++) {
    _skillSlotList[i].SetSkill(i < skills.size() ? skills[i] : SkillRecord(), unitNumber, forceArousalSkillFlash);
  }
}
