#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// A card with its level, experience, parameters and rune.
class CardDetailParameterPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetData(const CardRecord& card);
  void SetDefaultUi();
  // For the cards of others: without experience, rune and marks.
  void SetParameterSimple(bool isSimple);
  // For cards that nobody owns: the highest level in place of the present one.
  CardDetailParameterPanel& SetIsCatalog(bool isCatalog);

  const engine::Ref<::ExpGauge>& ExpGauge() const { return _expGauge; }
  const engine::Ref<ActiveText>& ExpText() const { return _expText; }
  const engine::Ref<engine::TextGraphic>& CurrentLevelText() const { return _currentLevelText; }

private:
  void ShowExperience(const CardRecord& card, bool isShown);

  engine::Ref<CardDetailNamePanel> _cardNamePanel;
  engine::Ref<engine::TextGraphic> _currentLevelText, _maxLevelText;
  engine::Ref<ActiveText> _expText;
  engine::Ref<::ExpGauge> _expGauge;
  engine::Ref<engine::SceneObject> _expRoot;  // what else belongs to the experience
  engine::Ref<CardParameterPanel> _parameterPanel;
  engine::Ref<CardDetailRunePanel> _runeDetailPanel;
  engine::Ref<engine::SceneObject> _defaultLevelRoot, _catalogLevelRoot;
  engine::Ref<engine::TextGraphic> _maxCatalogLevelText;
  bool _isCatalog = false;
  bool _isSimpleMode = false;
  FIELDS_ON(SimplePanel, _cardNamePanel, _currentLevelText, _maxLevelText, _expText, _expGauge, _expRoot,
            _parameterPanel, _runeDetailPanel, _defaultLevelRoot, _catalogLevelRoot, _maxCatalogLevelText, _isCatalog)
};
