/*
 * Passes a card, or bare values, on to two text holders, one for the base and one for the
 * additions.
 */
#pragma once
#include "game/card/parts/ParameterTextHolder.h"
#include "game/core/define/Card.h"
#include "game/framework/component/SimplePanel.h"

// The six parameters of a card, each with what its rune adds.
class CardParameterPanel : public SimplePanel {
public:
  // Additions that were hidden stay hidden, since this writes texts and activates nothing.
  void SetData(const CardRecord& card);
  void SetDefault() { SetData({}); }
  // Without the additions.
  void SetParameterSimple(bool isSimple) { _additionalParameterText.SetVisible(!isSimple); }
  // Takes values that belong to no card record.
  void SetParameterValue(const Define::Card::Parameter& parameter) { _parameterText.SetValue(parameter); }
  void SetAdditionalParameterValue(const Define::Card::Parameter& parameter) {
    _additionalParameterText.SetAdditionalValue(parameter);
  }

private:
  ParameterTextHolder _parameterText;
  ParameterTextHolder _additionalParameterText;
  FIELDS_ON(SimplePanel, _parameterText, _additionalParameterText)
};
