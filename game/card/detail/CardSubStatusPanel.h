/*
 * Declares a panel that takes its values from a card record and lets callers reach its arousal
 * icon.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// A card's level, experience and limit breaks in little room.
class CardSubStatusPanel : public SimplePanel {
public:
  void OnInitialization() override;

  void SetData(const CardRecord& card);
  void SetDefaultUi();
  // The method hides the class of the same name in here, hence the leading :: on the type.
  const engine::Ref<::ArousalIcon>& ArousalIcon() const { return _arousalIcon; }

private:
  engine::Ref<::ArousalIcon> _arousalIcon;
  engine::Ref<engine::TextGraphic> _currentLevelText, _maxLevelText;
  engine::Ref<ActiveText> _expText;
  engine::Ref<ExpGauge> _expGauge;
  FIELDS_ON(SimplePanel, _arousalIcon, _currentLevelText, _maxLevelText, _expText, _expGauge)
};
