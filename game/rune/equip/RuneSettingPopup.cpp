/*
 * Compares the selected card as it is with what it would be with another rune, and opens the
 * confirmations for setting and removing. A tapped rune arrives through the window's rune list
 * data, which the grid writes: each change runs ShowChosenRune, which fills the "after" side and
 * decides the set button. SetBaseRune fills the "before" side and keeps the rune that both
 * confirmations receive. The card itself is not kept but read through SelectingCard each time.
 */
#include "game/rune/equip/RuneSettingPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/parts/CardParameterPanel.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/rune/IRuneListData.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/equip/RuneRemoveConfirmPopup.h"
#include "game/rune/equip/RuneSettingConfirmPopup.h"
#include "game/rune/grid/RuneThumbnailPanel.h"
#include "game/rune/info/RuneCardThumbnail.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RuneSettingPopup);

void RuneSettingPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_runeThumbnailGridPanel, _currentRunePanel, _afterRunePanel, _removeButton, _setButton,
              _beforeCardParameterPanel, _afterCardParameterPanel});
  // Comes before the subscription, which needs it; OnShow and OnHide use the same object later.
  _runeListData = RuneUtility::ListData(RootWindow);
  RuneUtility::WatchSelectingRune(_runeListData).Subscribe(*this, [this](const RuneRecord& rune) {
    ShowChosenRune(rune);
  });
  _setButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenConfirmation(); });
  _removeButton->OnClickAsObservable().Subscribe(*this, [this] { OpenRemoval(); });
  CardHost::Controller(RootWindow)->GetRuneList();
}

void RuneSettingPopup::OnShow() {
  _runeThumbnailGridPanel->Show();
  // Initialisation has already asked for the list, so this asks again only if none has arrived.
  // Later shows reuse the one at hand.
  if (!_runeListData->RuneList.Value().Has()) CardHost::Controller(RootWindow)->GetRuneList();
}

// Clears the selection in the shared data, so the rune tapped last is not still chosen at the next
// show.
void RuneSettingPopup::OnHide() { _runeListData->SelectingUserRuneId.Set(0); }

CardRecord RuneSettingPopup::SelectingCard() const { return CardHost::ListData(RootWindow)->GetSelectingCard(); }

RuneSettingPopup& RuneSettingPopup::SetBaseRune(const RuneRecord& rune) {
  _baseRune = rune.Has() ? rune : RuneRecord::New();  // an empty slot, not a choice that is missing
  bool isEmpty = Define::IsEmpty(rune);
  _currentRunePanel->SetRuneData(_baseRune);
  _setButtonText->SetText(isEmpty ? "装着する" : "上書きする");
  _removeButton->SetVisible(!isEmpty);
  CardRecord card = SelectingCard();
  _baseCardThumbnail->SetCard(card);
  _beforeCardParameterPanel->SetData(card);
  return *this;
}

// Takes the rune from the card anew, so the "before" side follows another card or a changed rune.
void RuneSettingPopup::RefreshUiBySelectingCard() { SetBaseRune(SelectingCard()->Rune); }

engine::Ref<engine::Transform> RuneSettingPopup::BaseRunePlace() const {
  return _currentRunePanel->Thumbnail()->Transform();
}

// Adds the gain to the base values and not to the present totals, so what the totals already hold
// is replaced and not counted twice. With BaseAtk 1000, Atk 1100 and a gain of 250, the copy shows
// 1250 and not 1350. The card passed in stays as it was.
CardRecord RuneSettingPopup::Preview(const CardRecord& card, const RuneRecord& rune) {
  Define::Card::Parameter gain = Define::Card::GetAdditionalParameter(card, rune);
  CorvaneServer::CardUserCardResponse after = *card;
  after.Mhp = after.BaseMhp + gain.Mhp;
  after.Atk = after.BaseAtk + gain.Atk;
  after.Def = after.BaseDef + gain.Def;
  after.Agi = after.BaseAgi + gain.Agi;
  after.Acc = after.BaseAcc + gain.Acc;
  after.Res = after.BaseRes + gain.Res;
  return CardRecord::New(std::move(after));
}

void RuneSettingPopup::ShowChosenRune(const RuneRecord& rune) {
  _afterRunePanel->SetRuneData(rune);
  _afterRuneCardThumbnail->SetWearerOf(rune);
  _afterCardParameterPanel->SetVisible(rune.Has());
  _unselectInfoObject->SetActive(!rune.Has());
  // With no rune there is nothing to compare or set, and the lines below read fields of the rune.
  if (!rune.Has()) return _setButton->SetInteractable(false);
  CardRecord card = SelectingCard();
  _afterCardParameterPanel->SetData(Preview(card, rune));
  // The rune that this card already wears cannot be set again. One worn by another card can, and
  // the confirmation then shows the cost in bells.
  _setButton->SetInteractable(rune->EquippedCard->UserCardId != card->UserCardId);
}

void RuneSettingPopup::OpenConfirmation() {
  // The popup can stand in a deck window or a card window. The cast tells which, and each has the
  // confirmation on its own popup screen.
  auto decks = engine::As<IDeckWindow>(RootWindow);
  auto popUp = engine::As<RuneSettingConfirmPopup>(decks ? decks->DeckPopupScreen()->RuneSettingConfirmPopup
                                                         : CardPopupScreen::Of(*this).RuneSettingConfirmPopup);
  // The base goes in before the chosen rune, since SetAfterRune depends on it. The choice is read
  // at the tap, so it is the latest one.
  Common::PopUp().Custom(popUp).SetBaseRune(_baseRune).SetAfterRune(RuneUtility::SelectingRune(*_runeListData)).Show();
}

void RuneSettingPopup::OpenRemoval() {
  auto decks = engine::As<IDeckWindow>(RootWindow);
  auto popUp = engine::As<RuneRemoveConfirmPopup>(decks ? decks->DeckPopupScreen()->RuneRemoveConfirmPopup
                                                        : CardPopupScreen::Of(*this).RuneRemoveConfirmPopup);
  // The rune to remove is the one on the card, not the one tapped in the grid.
  Common::PopUp().Custom(popUp).SetTargetRune(_baseRune).Show();
}
