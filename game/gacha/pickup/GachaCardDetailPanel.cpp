/*
 * Passes one card to the name, parameter and skill panels and writes its present and highest level
 * itself. The values at top level come separately through SetMaxParameter, so SetData leaves the
 * previous ones standing until that call.
 */
#include "game/gacha/pickup/GachaCardDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/detail/CardDetailNamePanel.h"
#include "game/card/parts/CardParameterPanel.h"
#include "game/card/parts/CardText.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

REGISTER(GachaCardDetailPanel);

void GachaCardDetailPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardDetail, _cardBaseParameter, _skillDetail});
}

void GachaCardDetailPanel::SetData(const CardRecord& card) {
  _cardDetail->SetData(card);
  _cardBaseParameter->SetData(card);
  _skillDetail->SetSkillByCard(card);
  _currentLevelText->SetText(std::to_string(card->Lv->Lv));
  _maxLevelText->SetText(CardText::MaxLevel(card));
}
