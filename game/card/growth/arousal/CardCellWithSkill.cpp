/*
 * Fills a row with a card's parameters and its rune, or with the mark for no rune.
 */
#include "game/card/growth/arousal/CardCellWithSkill.h"

#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/core/define/Card.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CardCellWithSkill);

void CardCellWithSkill::SetData(const CardRecord& card) {
  // The parts are initialized here, with the data, so they are ready before the calls below use
  // them.
  ComponentUiBase::InitializationUis({_detailPanel, _runeThumbnail, ChangeButton});
  _detailPanel->SetData(card);
  bool isEmpty = Define::IsEmpty(card->Rune);
  _runeThumbnail->Load(card->Rune->IconAssetName);
  // Picture and mark exclude each other, so a row used again for another card must set both.
  _runeThumbnail->SetVisible(!isEmpty);
  _runeEmpty->SetActive(isEmpty);
}
