/*
 * Gives one card to two holders: its base values and the additions.
 */
#include "game/card/parts/CardParameterPanel.h"

#include "game/net/records/Cards.h"

REGISTER(CardParameterPanel);

void CardParameterPanel::SetData(const CardRecord& card) {
  _parameterText.SetParameter(card);
  _additionalParameterText.SetAdditionalParameter(card);
}
