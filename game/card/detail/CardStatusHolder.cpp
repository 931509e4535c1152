/*
 * Writes a card's name, rarity, level, experience, limit breaks and element into whichever parts
 * the layout has. SetData ignores an empty card and leaves the former one standing, so a caller
 * that wants the display emptied has to call Clear.
 */
#include "game/card/detail/CardStatusHolder.h"

#include "engine/text/TextGraphic.h"
#include "game/card/CardParameterUtility.h"
#include "game/card/parts/ActiveText.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/parts/ExpGauge.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Basics.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/gauge/SimpleGauge.h"

void CardStatusHolder::SetData(const CardRecord& card) {
  if (!card.Has()) return;
  // Gauge and percent are initialised at each call with a card, ahead of the writes to them below.
  ComponentUiBase::InitializationUis({ExpGauge, ExpPercent});
  OptionalParts::SetText(CardName, card->Name);
  OptionalParts::SetText(Rarity, Define::DisplayName(card->Rarity));
  OptionalParts::SetText(CurrentLevel, std::to_string(card->Lv->Lv));
  OptionalParts::SetText(MaxLevel, CardText::MaxLevel(card));
  if (ExpPercent) ExpPercent->SetDefaultText(CardText::ExpPercent(card));
  if (ExpGauge) ExpGauge->Body->SetNextValue(CardParameterUtility::GetExpGaugeValueInLv(card));
  _asousalIcons.SetArousalCount(card->ArousalCount);
  if (_elementIcon) _elementIcon->SetElement(card->Element);
}

// The maximum level falls back to the slash alone, while the other labels become empty. The
// element icon is not hidden but goes to Neutral, so it looks the same as for a neutral card.
void CardStatusHolder::Clear() {
  for (auto& label : {CardName, Rarity, CurrentLevel}) OptionalParts::SetText(label, "");
  OptionalParts::SetText(MaxLevel, Define::Slash);
  if (ExpPercent) ExpPercent->SetDefaultText("");
  if (ExpGauge) ExpGauge->Body->SetNextValue(0);
  _asousalIcons.SetArousalCount(0);
  if (_elementIcon) _elementIcon->SetElement(CorvaneServer::ElementKind::Neutral);
}
