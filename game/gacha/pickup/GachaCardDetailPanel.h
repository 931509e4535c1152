#pragma once
#include "game/card/parts/ParameterTextHolder.h"
#include "game/framework/component/SimplePanel.h"

// A pickup's values as it is drawn and at its top level, and its skills.
class GachaCardDetailPanel : public SimplePanel {
public:
  void OnInitialization() override;

  void SetData(const CardRecord& card);
  void SetMaxParameter(const Define::Card::Parameter& parameter) { _maxParameterText.SetValue(parameter); }

private:
  engine::Ref<CardDetailNamePanel> _cardDetail;
  engine::Ref<CardParameterPanel> _cardBaseParameter;
  engine::Ref<SkillDetailPanel> _skillDetail;
  engine::Ref<engine::TextGraphic> _currentLevelText, _maxLevelText;
  ParameterTextHolder _maxParameterText;
  FIELDS_ON(SimplePanel, _cardDetail, _cardBaseParameter, _skillDetail, _currentLevelText, _maxLevelText,
            _maxParameterText)
};
