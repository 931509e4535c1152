/*
 * Shows the rune of a card and opens the window's rune popup from a button. SetRuneData compares
 * the incoming card with the one held so far to detect a changed rune, then replaces it. When the
 * change deserves a flash, Flash waits until the player can see the place where it plays.
 */
#include "game/card/detail/CardDetailRunePanel.h"

#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/core/ICardWindow.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneSettingPopupBase.h"
#include "game/rune/info/RuneToolTip.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CardDetailRunePanel);

void CardDetailRunePanel::OnInitialization() {
  InitializationUis({_thumbnail, _epuipButton, _runeToolTip});
  _epuipButton->OnClickAsObservable().Subscribe(*this, [this] { OpenRuneSetting(); });
}

// Null when the window is not an ICardWindow or gives no popup. SetRuneData then disables the
// button, and OpenRuneSetting does nothing.
engine::Ref<RuneSettingPopupBase> CardDetailRunePanel::RuneSettingPopup() const {
  auto window = engine::As<ICardWindow>(RootWindow);
  return window ? window->RuneSettingPopup() : nullptr;
}

CardDetailRunePanel& CardDetailRunePanel::SetRuneData(const CardRecord& card) {
  bool isReachable = RuneSettingPopup() != nullptr;
  _epuipButton->SetInteractable(isReachable);
  OptionalParts::SetActive(_plusObject, isReachable);

  bool isEmpty = Define::IsEmpty(card->Rune);
  bool isSameCard = _currentCard.Has() && _currentCard->UserCardId == card->UserCardId;
  // This must come before the two assignments below, which overwrite what it compares with. If
  // card 7 wore rune 31 and now comes with rune 32, it flashes. Card 8 with rune 32, card 7 with
  // rune 31 again, or card 7 with its rune taken off do not.
  if (_isSetAnimation && isSameCard && !isEmpty && card->Rune->UserRuneId != _runeData->UserRuneId) Flash();
  _currentCard = card;
  _runeData = card->Rune;

  _emptyRoot->SetActive(isEmpty);
  _thumbnail->SetVisible(!isEmpty);
  _thumbnail->Load(_runeData->IconAssetName);
  OptionalParts::SetText(_nameText, _runeData->Name);
  OptionalParts::SetText(_effectText, _runeData->MainEffect->ValueText);
  if (_runeToolTip) _runeToolTip->SetData(_runeData);
  return *this;
}

// The popup in which the rune was chosen still covers the panel, and its question covers both until it has gone.
void CardDetailRunePanel::Flash() {
  engine::Ref<RuneSettingPopupBase> popup = RuneSettingPopup();
  auto isCovering = [popup] { return popup && popup->IsLive(); };
  auto isSeen = [=] { return !isCovering() || Common::PopUp().IsOnTop(popup); };
  // First ends the wait after one flash. The place is chosen when the flash plays, not when the
  // rune was set: the popup's own rune place if it is still open, otherwise this panel's
  // thumbnail.
  _flash.Subscribe(engine::WhenChanged(isSeen).Where(std::identity()).First(), *this, [=, this] {
    CommonFlash::PlayMiddle(*this, isCovering() ? popup->BaseRunePlace() : _thumbnail->Transform());
  });
}

void CardDetailRunePanel::OpenRuneSetting() {
  engine::Ref<RuneSettingPopupBase> popup = RuneSettingPopup();
  // A card whose UserCardId is 0 has no entry to select, so the popup stays closed for it.
  if (!popup || _currentCard->UserCardId == 0) return;
  // The selection is set before the popup is shown, so it already names this card when the popup
  // opens.
  CardHost::ListData(RootWindow)->SelectingUserCardId.Set(_currentCard->UserCardId);
  Common::PopUp().Custom(popup).SetBaseRune(_runeData).Show();
}
