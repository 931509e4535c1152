/*
 * Spreads one rune record over whichever parts the layout has. SetRuneData writes or hides the
 * parts anew on each call and leaves the wearer's picture to ShowWearer.
 */
#include "game/rune/info/RuneInfoPanel.h"

#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/info/RuneParameterPanel.h"
#include "game/rune/info/RuneToolTip.h"
#include "game/widgets/item/RarityIcon.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RuneInfoPanel);

void RuneInfoPanel::OnInitialization() {
  InitializationUis({_thumbnail, _rarityIcon, _runeParameter, _cardThumbnail, _runeToolTip});
  // Starts in the "not chosen" state instead of with whatever the layout holds.
  SetRuneData({});
}

RuneInfoPanel& RuneInfoPanel::SetRuneData(const RuneRecord& rune) {
  bool isEmpty = Define::IsEmpty(rune);
  // Has is asked first, because an absent record also reads as one with an empty name and would
  // otherwise show 未装着.
  OptionalParts::SetText(_nameText, !rune.Has() ? "未選択" : rune->Name.empty() ? "未装着" : rune->Name);
  OptionalParts::SetText(_flavorText, rune->Description);
  if (_thumbnail) _thumbnail->SetAnimation(false).Load(rune->IconAssetName);
  if (_rarityIcon) _rarityIcon->SetRarity(rune->Rarity);
  OptionalParts::SetVisible(_thumbnail, !isEmpty);
  OptionalParts::SetVisible(_rarityIcon, !isEmpty);
  OptionalParts::SetActive(_emptyRune, isEmpty);
  if (_runeToolTip) _runeToolTip->SetData(rune);
  if (_runeParameter) _runeParameter->SetData(rune);
  ShowWearer(rune);
  return *this;
}

void RuneInfoPanel::ShowWearer(const RuneRecord& rune) {
  if (!_cardThumbnail) return;
  const std::string& picture = rune->EquippedCard->ThumbnailAssetName;
  // A worn rune whose card names no picture hides both the thumbnail and its frame.
  bool isShown = RuneUtility::IsWorn(rune) && !picture.empty();
  OptionalParts::SetActive(_cardFrame, isShown);
  _cardThumbnail->SetVisible(isShown);
  if (isShown) _cardThumbnail->SetAnimation(false).Load(picture);
}
