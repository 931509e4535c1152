#pragma once
#include "game/card/skill/SkillIconHolder.h"
#include "game/framework/component/SimplePanel.h"

// The skills of a card or an enemy as icons to choose from, with all about the chosen one.
class SkillDetailPanel : public SimplePanel {
public:
  struct SkillIconHolder {
    int IconIndex = 0;
    SkillRecord SkillData;
    engine::Ref<ImageLoader> SkillIcon;
    engine::Ref<::ArousalIcon> ArousalIcon;
    engine::Ref<ToggleButton> Button;

    // It hides without such a skill.
    void SetData(const SkillRecords& skills, int skillIndex, bool showsArousal);
    FIELDS(SkillIcon, ArousalIcon, Button)
  };

  void OnInitialization() override;

  // Without a card or its skills the panel stays as it is.
  void SetSkillByCard(const CardRecord& card);
  // Of what is no card; begins with the first.
  void SetSkill(const SkillRecords& skills);
  void ShowSkillData(const SkillRecord& skill);
  void RefreshSkillDetail(const SkillRecord& skill);
  // Keeps the levels secret.
  SkillDetailPanel& SetParameterSimple(bool isSimple);

  // Only the card list's window remembers it from card to card.
  int GetSelectingSkillSlot() const;
  void SetSelectingSkillSlot(int slot);

private:
  void Fill(const SkillRecords& skills, int selected, bool showsArousal);
  void Choose(const SkillIconHolder& holder);

  std::vector<SkillIconHolder> _holders;
  engine::Ref<engine::TextGraphic> _skillNameText, _skillLevelText, _skillMaxLevelText, _catalogSkillMaxLevelText,
      _arousalLevelText, _arousalMaxLevelText, _mainEffectText, _recastTurnText;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Ref<SkillLevelInfoToolTip> _skillLevelInfoToolTip;
  bool _isCatalogMode = false;
  engine::Ref<engine::SceneObject> _catalogLevelRoot, _defaultLevelRoot, _arousalLevelRoot;
  SkillRecord _shownSkill;
  bool _isSimpleMode = false;
  engine::Ref<CardData> _cardData;
  FIELDS_ON(SimplePanel, _holders, _skillNameText, _skillLevelText, _skillMaxLevelText, _catalogSkillMaxLevelText,
            _arousalLevelText, _arousalMaxLevelText, _mainEffectText, _recastTurnText, _toggleGroup,
            _skillLevelInfoToolTip, _isCatalogMode, _catalogLevelRoot, _defaultLevelRoot, _arousalLevelRoot)
};
