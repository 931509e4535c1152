/*
 * Puts one card's level, maximum level, experience and arousal count into a small panel. SetData
 * copies the values from the record, or hands over to SetDefaultUi when there is no card.
 */
#include "game/card/detail/CardSubStatusPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/CardParameterUtility.h"
#include "game/card/parts/ActiveText.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/ExpGauge.h"
#include "game/core/define/Basics.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(CardSubStatusPanel);

void CardSubStatusPanel::OnInitialization() { InitializationUis({_arousalIcon, _expText, _expGauge}); }

void CardSubStatusPanel::SetData(const CardRecord& card) {
  // The record is read from here on, so a missing card has to leave first.
  if (!card.Has()) return SetDefaultUi();
  _currentLevelText->SetText(std::to_string(card->Lv->Lv));
  _maxLevelText->SetText(CardText::MaxLevel(card));
  _expText->SetDefaultText(CardText::ExpPercent(card));
  _expGauge->Body->SetNextValue(CardParameterUtility::GetExpGaugeValueInLv(card));
  // Level 60 of 60 counts as the maximum and 59 does not; a level above the maximum counts too.
  _expGauge->SetLevelMax(card->Lv->Lv >= card->Lv->MaxLv);
  _arousalIcon->SetArousalCount(card->ArousalCount);
}

void CardSubStatusPanel::SetDefaultUi() {
  _currentLevelText->SetText("");
  _maxLevelText->SetText(Define::Slash);
  _expGauge->Body->SetNextValue(0);
  _arousalIcon->SetArousalCount(0);
}
