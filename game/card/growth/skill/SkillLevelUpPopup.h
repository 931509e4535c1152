#pragma once
#include "game/card/growth/EnhancementPopupBase.h"

// One step for a card's skills. The server names the materials and chooses the skill.
class SkillLevelUpPopup : public EnhancementPopupBase {
public:
  void OnInitialization() override;

  void SetData(const CardRecord& userCard) override;
  // The materials flash, then the result opens.
  engine::Routine PlayEnhancementAnimation(SkillRecord resultSkill);

private:
  void SetItemData(std::vector<engine::Rec<CorvaneServer::CardSkillEnhanceItemResponse>> items);
  // Whether the player has enough of it.
  static bool ShowMaterial(MaterialSlot& slot,
                           const engine::Rec<CorvaneServer::CardSkillEnhanceItemResponse>& material);
  bool IsAllMax() const;
  engine::Routine Execute();

  engine::Ref<CardDetailNamePanel> _cardNamePanel;
  engine::Ref<UnitSlotSkillPanel> _skillPanel;
  engine::Ref<engine::SceneObject> _allMaxText;
  engine::Ref<engine::SceneObject> _consumeInfoContainer;
  CardRecord _targetCardData;
  FIELDS_ON(EnhancementPopupBase, _cardNamePanel, _skillPanel, _allMaxText, _consumeInfoContainer)
};
