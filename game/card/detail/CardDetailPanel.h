#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// Parameters and skills of a card, each made from a template.
class CardDetailPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

  // Without a card it stays as it is.
  void SetData(const CardRecord& card);
  void SetSizeForPopUp();

private:
  engine::Ref<CardDetailParameterPanel> _cardParameterPanelPrefab, _cardParameterPanel;
  engine::Ref<SkillDetailPanel> _skillDetailPanelPrefab, _skillDetailPanel;
  engine::Ref<engine::Transform> _skillDetailPanelRoot;
  float _popUpSkillHeight = 316;
  FIELDS_ON(SimplePanel, _cardParameterPanelPrefab, _skillDetailPanelPrefab, _skillDetailPanelRoot, _popUpSkillHeight)
};
