/*
 * Fills the identity part of a card display and lets the player toggle the card's protection.
 * SetData and SetDefaultUi replace the held record first, and ShowMarks and ShowProtection then
 * draw from that record. A click changes the record at once, sends the request through the
 * window's controller and takes the change back if the request fails.
 */
#include "game/card/detail/CardDetailNamePanel.h"

#include "engine/render/Texture.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/parts/RoleIcon.h"
#include "game/core/define/DisplayName.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/item/RarityIcon.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CardDetailNamePanel);

void CardDetailNamePanel::OnInitialization() {
  InitializationUis({_protectButton, _thumbnail, _thumbnailFrame, _arousalIcon, _elementIcon, _roleIcon});
  // The toggle is optional in a layout. What follows serves only the toggle, so a panel without
  // one needs no subscriptions.
  if (!_protectButton) return;
  _protectButton->SetVisible(!_isEnabledLockButton && CardHost::IsCardList(RootWindow) && !_isSimpleMode);
  _protectButton->OnClickAsObservable().Subscribe(*this, [this] { SendProtectApi(); });
  if (auto listData = CardHost::ListData(RootWindow))
    listData->CurrentCardProtection.Subscribe(*this, [this] { ShowProtection(); });
}

// The marks are drawn again because the protection mark depends on this flag.
CardDetailNamePanel& CardDetailNamePanel::SetEnableLockButton(bool isEnabled) {
  _isEnabledLockButton = isEnabled;
  OptionalParts::SetVisible(_protectButton, isEnabled);
  ShowMarks();
  return *this;
}

void CardDetailNamePanel::SetData(const CardRecord& card) {
  if (!card.Has()) return SetDefaultUi();
  _cardData = card;
  _cardNameText->SetText(card->Name);
  OptionalParts::SetText(_characterNameText, Define::DisplayFullName(card->CharacterKind));
  // Rarity value 1 takes sprite 0. A value outside the list, 0 included since it wraps round,
  // leaves the picture as it was.
  size_t rarity = static_cast<size_t>(card->Rarity) - 1;
  if (rarity < _raritySprites.size()) _rarityImage->SetSprite(_raritySprites[rarity]);
  if (_roleIcon) _roleIcon->SetRole(card->Role);
  if (_elementIcon) _elementIcon->SetElement(card->Element);
  OptionalParts::SetVisible(_protectButton, _isEnabledLockButton);
  ShowProtection();
  ShowMarks();
  if (_thumbnail) _thumbnail->SetForceAnimation(false).Load(card->ThumbnailAssetName);
  if (_thumbnailFrame) _thumbnailFrame->SetRarity(card->Rarity);
  if (_arousalIcon) _arousalIcon->SetArousalCount(card->ArousalCount);
  ShowUis({_thumbnail, _arousalIcon});
}

void CardDetailNamePanel::SetDefaultUi() {
  // The record is emptied before ShowProtection and ShowMarks run, as both read it and would
  // otherwise draw the former card.
  _cardData = {};
  _cardNameText->SetText("");
  OptionalParts::SetText(_characterNameText, "");
  OptionalParts::SetVisible(_protectButton, !_isEnabledLockButton);
  ShowProtection();
  ShowMarks();
  HideUis({_thumbnail, _arousalIcon});
}

void CardDetailNamePanel::ShowMarks() {
  OptionalParts::SetActive(_inUnitIcon, _cardData->InUnit && !_isSimpleMode);
  OptionalParts::SetActive(_favoriteIcon, _cardData->InFavorite && !_isSimpleMode);
  // The mark gives way only when the toggle is both enabled and present. A layout without a toggle
  // keeps the mark even when the flag is on.
  OptionalParts::SetActive(_protectIcon,
                           _cardData->IsProtected && !(_isEnabledLockButton && _protectButton) && !_isSimpleMode);
  OptionalParts::SetActive(_rSceneIcon, _cardData->HasRScene);
}

// By the card, not by the server's last word, which may be about the one that was shown before.
void CardDetailNamePanel::ShowProtection() {
  if (_protectButton)
    _protectButton->SetState(_cardData->IsProtected ? ToggleButtonState::Selected : ToggleButtonState::Default);
}

void CardDetailNamePanel::SendProtectApi() {
  if (!_cardData.Has()) return;
  bool isProtected = !_cardData->IsProtected;
  // The new state goes into the record before the answer arrives, and the request carries that
  // same value.
  _cardData.Edit().IsProtected = isProtected;
  engine::Ref<CardController> controller = CardHost::Controller(RootWindow);
  if (!controller) return;
  controller->ExecuteProtection(_cardData->UserCardId, isProtected)
      .OnFailed(*this, [=, this, card = _cardData]() mutable {
        // The handler holds its own reference to the card, because the panel may show another one
        // by the time the request fails. The undo goes to the card that was clicked, while
        // ShowProtection draws whichever card is shown now.
        card.Edit().IsProtected = !isProtected;
        ShowProtection();
      });
}
