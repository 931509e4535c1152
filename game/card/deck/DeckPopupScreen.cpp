/*
 * Makes the popups of a deck window from the templates in its layout and opens them on request.
 * Creation is spread over tasks, so a request can come before its popup exists; the open methods
 * then do nothing. When a rune is equipped, the open popups are brought up to date or closed.
 */
#include "game/card/deck/DeckPopupScreen.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/deck/DeckCopyPopup.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/DeckUnitEditPopup.h"
#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InputTextPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/rune/RuneSettingPopupBase.h"

REGISTER(DeckPopupScreen);

// A layout may leave out the popups of runes, which then cannot be changed here.
template <class T>
void DeckPopupScreen::AddPopUpTask(engine::Ref<T>& popUp, const engine::Ref<T>& source) {
  // The task runs later and writes through the captured reference, so popUp has to be a member of
  // this screen and not a local variable.
  if (source) AddTask({*this, [this, &popUp, source] { popUp = AddCorvaneBehaviour(source, Transform()); }});
}

void DeckPopupScreen::OnInitialization() {
  AddPopUpTask(DeckUnitEditPopup, _unitEditTemplate);
  AddPopUpTask(DeckCopyPopup, _copyTemplate);
  AddPopUpTask(DeckNameEditPopup, _nameEditTemplate);
  AddPopUpTask(CommonCardDetailPopup, _cardDetailTemplate);
  AddPopUpTask(RuneSettingPopup, _runeSettingTemplate);
  AddPopUpTask(RuneSettingConfirmPopup, _runeSettingConfirmTemplate);
  AddPopUpTask(RuneRemoveConfirmPopup, _runeRemoveConfirmTemplate);
  CardHost::Controller(RootWindow)->OnEquipRuneObservable().Subscribe(*this, [this] { FollowRuneChange(); });
  Show();
}

void DeckPopupScreen::FollowRuneChange() {
  // The setting popup stays open and is drawn again, while the confirmations and the card's detail
  // are closed below.
  if (RuneSettingPopup && RuneSettingPopup->IsLive()) RuneSettingPopup->RefreshUiBySelectingCard();
  // The detail popup is converted so that the list has one element type. Those that the layout
  // left out are null and skipped.
  for (auto& popUp : {RuneSettingConfirmPopup, RuneRemoveConfirmPopup, engine::Ref<PopUp>(CommonCardDetailPopup)}) {
    if (popUp && popUp->IsLive()) popUp->Hide();
  }
}

void DeckPopupScreen::OpenUnit(int unitNumber) {
  DeckData& data = *engine::As<IDeckWindow>(RootWindow)->DeckData();
  if (!DeckUnitEditPopup || !DeckQuery::FindUnit(data.CurrentDeck(), unitNumber).Has()) return;
  // Forced, so that opening the same unit twice in a row is still published. The number is set
  // before the popup shows, which lets the popup find the right unit.
  data.CurrentUnitNumber.SetForced(unitNumber);
  Common::PopUp().Custom(DeckUnitEditPopup).Show();
}

void DeckPopupScreen::OpenCardDetail(const CardRecord& card) {
  if (!CommonCardDetailPopup || !DeckQuery::IsCard(card)) return;
  Common::PopUp().Custom(CommonCardDetailPopup).SetParameterSimple(false).SetData(card).Show();
}
