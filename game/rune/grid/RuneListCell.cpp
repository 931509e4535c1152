/*
 * Fills one row of a rune list, handing the record to the info panel and to the wearer's
 * thumbnail.
 */
#include "game/rune/grid/RuneListCell.h"

#include "engine/text/TextGraphic.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/info/RuneCardThumbnail.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneListCell);

RuneListCell& RuneListCell::SetButtonText(const std::string& text) {
  _executeButtonText->SetText(text);
  return *this;
}

void RuneListCell::SetData(const RuneRecord& rune) {
  ComponentUiBase::InitializationUis({ExecuteButton, _runeInfoPanel});
  _runeInfoPanel->SetRuneData(rune);
  // A worn rune offers no button; for an unworn one SetWearerOf hides the thumbnail instead.
  ExecuteButton->SetVisible(!RuneUtility::IsWorn(rune));
  _equipedCardThumbnail->SetWearerOf(rune);
}
