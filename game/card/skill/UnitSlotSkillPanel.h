#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The skills of a card as a row of icons with tooltips. A limit-break skill works in unit 1 alone: elsewhere it is
// masked, and there it flashes when it changes.
class UnitSlotSkillPanel : public SimplePanel {
public:
  struct SkillSlot {
    engine::Ref<ImageLoader> Thumbnail;  // the other parts lie below it and hide with it
    engine::Ref<SkillDetailToolTip> Tooltip;
    engine::Ref<::ArousalIcon> ArousalIcon;
    engine::Ref<engine::SceneObject> DisableMask;
    engine::Ref<engine::TextGraphic> LevelText;

    // The flash needs forcing while a popup is open.
    void SetSkill(const SkillRecord& skill, int unitNumber, bool forceArousalSkillFlash);

  private:
    std::string _lastSkillName;
    FIELDS(Thumbnail, Tooltip, ArousalIcon, DisableMask, LevelText)
  };

  void OnInitialization() override;

  // Those of its main card.
  void SetData(const engine::Rec<CorvaneServer::DeckUnitResponse>& unit, bool forceArousalSkillFlash);
  // Outside of any unit. Without skills the panel stays as it is.
  void SetData(const SkillRecords& skills);

private:
  void Fill(const SkillRecords& skills, int unitNumber, bool forceArousalSkillFlash);

  std::vector<SkillSlot> _skillSlotList;
  FIELDS_ON(SimplePanel, _skillSlotList)
};
