/*
 * Draws one card record into the parts of a thumbnail, passing over optional parts that the layout
 * lacks. SetData is the centre: it stores entry, index and record, then fills picture, rarity,
 * icons and level. SetSummary leads there too, with a record built from a shorter response.
 * SetData here leaves the picked mark, the protection, unit and favourite icons and the grey mask
 * alone; a subclass or owner sets them through their own methods.
 */
#include "game/card/grid/CardThumbnailColumnCellBase.h"

#include "engine/text/TextGraphic.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/parts/RoleIcon.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/item/RarityIcon.h"
#include "game/widgets/picture/ImageLoader.h"

void CardThumbnailColumnCellBase::OnInitialization() {
  ComponentUiBase::InitializationUis(
      {Toggle, RarityIcon, _arousalIcon, _imageLoader, _elementIcon, _subElementIcon1, _subElementIcon2, _roleIcon});
}

void CardThumbnailColumnCellBase::SetData(int dataIndex, const CardCellData& cellData) {
  // Runs at every fill, so nobody has to initialise the cell beforehand, and Initialization must
  // bear being repeated.
  Initialization();
  Show();
  CellData = cellData;
  DataIndex = dataIndex;
  UserCardData = cellData ? cellData->UserCard : CardRecord();
  // A null entry comes this far on purpose: the old record is dropped, the container hidden and
  // the toggle unselected before the return below.
  Container->SetActive(cellData != nullptr);
  SetSelectedState(cellData && cellData->Selected);
  if (!UserCardData.Has()) return;
  LoadThumbnail();
  SetRarity(UserCardData->Rarity);
  if (_arousalIcon) _arousalIcon->SetArousalCount(UserCardData->ArousalCount);
  if (_elementIcon) _elementIcon->SetElement(UserCardData->Element);
  if (_roleIcon) _roleIcon->SetRole(UserCardData->Role);
  OptionalParts::SetText(_levelText, CardText::Level(UserCardData));
}

void CardThumbnailColumnCellBase::SetSummary(int dataIndex, const CorvaneServer::CardUserCardNoDetailResponse& card) {
  CardRecord shown;
  // Fields not copied here stay as a new record has them, and the entry gets no RootWindow, so a
  // subclass's SetData cannot count on either.
  auto& copy = shown.Edit();
  copy.UserCardId = card.UserCardId;
  copy.CardId = card.CardId;
  copy.Lv = card.Lv;
  copy.Name = card.Name;
  copy.CharacterKind = card.CharacterKind;
  copy.Rarity = card.Rarity;
  copy.Element = card.Element;
  copy.Role = card.Role;
  copy.ArousalCount = card.ArousalCount;
  copy.ThumbnailAssetName = card.ThumbnailAssetName;
  SetData(dataIndex, NewCardCellData({.UserCard = shown}));
}

// Sets the sub-elements along with the picture, so an override that does not call this one has to
// set them itself.
void CardThumbnailColumnCellBase::LoadThumbnail() {
  if (!_imageLoader || !UserCardData.Has()) return;
  _imageLoader->Load(UserCardData->ThumbnailAssetName);
  SetSubElement(UserCardData->SubElementList);
}

void CardThumbnailColumnCellBase::SetSubElement(const std::vector<CorvaneServer::ElementKind>& elements) {
  // With one element the first icon shows it and the second hides; a third element is dropped. The
  // index also moves on past a missing icon, so the second icon keeps to the second element.
  for (size_t i = 0; auto& icon : {_subElementIcon1, _subElementIcon2}) {
    if (icon) i < elements.size() ? icon->SetElement(elements[i]) : icon->Hide();
    i++;
  }
}

void CardThumbnailColumnCellBase::SetSelectedState(bool isSelected) {
  if (Toggle) Toggle->SetState(isSelected ? ToggleButtonState::Selected : ToggleButtonState::Default);
}

void CardThumbnailColumnCellBase::SetRarity(CorvaneServer::RarityKind rarity) {
  if (RarityIcon) RarityIcon->SetRarity(rarity);
}

void CardThumbnailColumnCellBase::SetMultiSelectedState(bool isSelected) {
  OptionalParts::SetActive(_multiSelectIcon, isSelected);
}

// Reads the record without asking Has(), so the caller must pass one that is filled.
void CardThumbnailColumnCellBase::SetIcons(const CardRecord& card) {
  OptionalParts::SetActive(_protectIcon, card->IsProtected);
  OptionalParts::SetActive(_inUnitIcon, card->InUnit);
  OptionalParts::SetActive(_favoriteIcon, card->InFavorite);
  if (_arousalIcon) _arousalIcon->SetArousalCount(card->ArousalCount);
}

// The reason is written every time, so hiding the mask with the default also empties the text.
void CardThumbnailColumnCellBase::SetGrayMask(bool isShown, const std::string& reason) {
  OptionalParts::SetActive(_grayMask, isShown);
  OptionalParts::SetText(_disabledText, reason);
}
