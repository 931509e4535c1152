/*
 * Lists the waiting gifts of one category and lets the player sort them, load further pages and
 * receive them. Requests go through the controller, and whatever arrives in the category's Gifts
 * redraws the rows, the empty text and the button for all. Receiving one gift or the whole batch
 * runs as a routine: it refuses a full box before any request, waits for the answer, and then asks
 * for page 1 again.
 */
#include "game/services/gift/GiftReceivePanel.h"

#include "engine/stream/Sources.h"
#include "game/core/TextManager.h"
#include "game/core/define/Menu.h"
#include "game/core/define/Text.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/CommonResponse.h"
#include "game/services/gift/GiftAllReceivePopup.h"
#include "game/services/gift/GiftController.h"
#include "game/services/gift/GiftData.h"
#include "game/services/gift/GiftPopUpScreen.h"
#include "game/services/gift/GiftScroller.h"
#include "game/services/gift/GiftWindow.h"
#include "game/services/reward/SingleMoukoPopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(GiftReceivePanel);

void GiftReceivePanel::OnInitialization() {
  SortDropdown->SetStartValue(static_cast<int>(CorvaneServer::GiftSortKind::TimeDesc));
  SetParentAndRootAndInitializationUis(*this, {GiftScroller, SortDropdown, AllReceiveButton});
  Window().GiftData()->Of(GiftCategoryKind).Gifts.Subscribe(*this, [this](const auto& gifts) { UpdateGift(gifts); });
  // The header's plus button makes room while the list is shown.
  Common::Data().User().CardCount.Changes().Subscribe(*this, [this] {
    // Many changes of the card count leave the box as full as it was, so the rows are rebuilt only
    // when the state differs from the one they were drawn with. With a limit of 100, going from
    // 100 to 90 redraws, from 90 to 80 does not.
    if (GiftData::IsBoxFull(GiftCategoryKind) == GiftScroller->IsBoxFull()) return;
    UpdateGift(Window().GiftData()->Of(GiftCategoryKind).Gifts.Value());
  });
  SortDropdown->OnValueChangedAsObservable().Subscribe(*this, [this] {
    GetFirstPage();
    // Another order starts the list at its top again, while the plain reloads elsewhere keep its
    // place.
    GiftScroller->Refresh();
  });
  // Disabled buttons explain themselves.
  AllReceiveButton->OnClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, ReceiveAll()); });
  GiftScroller->OnClickReceiveButtonObservable().Subscribe(
      *this, [this](const auto& gift) { engine::Start(*this, Receive(gift->UserGiftId)); });
  engine::ScrollView& view = *GiftScroller->Scroller->ScrollView();
  view.OnMoved().Subscribe(*this, [this] { GetNextPageItems(); });
  view.OnDragEnded().Subscribe(*this, [this] { GetNextPageItems(); });
}

void GiftReceivePanel::OnShow() {
  // Goes back to the first order. GiftTest expects the list at its top afterwards if another order
  // was chosen, and at its old place if not.
  SortDropdown->SetOriginValue(0);
  ShowUis({GiftScroller, SortDropdown, AllReceiveButton});
  GiftScroller->Scroller->ReloadDataWithNoResize();  // the times left have changed
}

GiftWindow& GiftReceivePanel::Window() const { return *engine::As<GiftWindow>(RootWindow); }

// The option's index is cast straight to the enum, so this holds only while both use the same
// numbers.
CorvaneServer::GiftSortKind GiftReceivePanel::GiftSortKind() const {
  return CorvaneServer::GiftSortKind{SortDropdown->Value()};
}

// The record may still be absent. Its List is read without asking Has() first, so this counts on
// an absent record reading as an empty list: no rows, a disabled button, and no text, which needs
// a loaded list.
void GiftReceivePanel::UpdateGift(const engine::Rec<CorvaneServer::GiftGetListResponse>& gifts) {
  bool isBoxFull = GiftData::IsBoxFull(GiftCategoryKind);
  GiftScroller->SetGifts(gifts->List, isBoxFull);
  NonGiftText->SetActive(gifts.Has() && gifts->List.empty());
  AllReceiveButton->SetInteractable(!gifts->List.empty() && !isBoxFull);
}

void GiftReceivePanel::GetFirstPage() { Window().GiftController()->GetList(GiftCategoryKind, GiftSortKind(), 1); }

// Runs on each movement and at the end of a drag, so it can ask many times near the bottom while a
// page is still on its way. GiftTest checks that each page is nevertheless added only once.
void GiftReceivePanel::GetNextPageItems() {
  if (GiftScroller->Scroller->IsBottom(Define::Gift::ScrollerBottomRange)) {
    Window().GiftController()->GetNextPage(GiftCategoryKind);
  }
}

// The id is taken by value because the routine goes on after co_await, when a reference to the
// caller's string might no longer hold.
engine::Routine GiftReceivePanel::Receive(std::string userGiftId) {
  if (RefuseFullBox()) co_return;
  auto received = co_await Window().GiftController()->Receive(userGiftId);
  Common::PopUp().Custom(Window().GiftPopUpScreen()->GiftSingleReceivePopup).SetData(received->Item).Show();
  // The receipt has changed both the waiting gifts and the history, so both are fetched again.
  GetFirstPage();
  Window().GiftController()->GetHistoryList(GiftCategoryKind);
}

engine::Routine GiftReceivePanel::ReceiveAll() {
  // The empty list is checked before the full box: with nothing to receive, the player is told
  // that and not to make room.
  if (Window().GiftData()->Of(GiftCategoryKind).Gifts.Value()->List.empty()) co_return ShowNoGift();
  if (RefuseFullBox()) co_return;
  // Being a local of the routine, the lock lives across the co_await and ends with the routine,
  // whichever return it takes.
  Hold lock = Hold::Button(AllReceiveButton);
  auto received = co_await Window().GiftController()->ReceiveBatch(GiftCategoryKind, GiftSortKind());
  // Stands before the check for an empty answer: if the loaded list had gifts but the batch
  // brought none, that list is out of date and needs the reload as well.
  GetFirstPage();
  if (received->List.empty()) co_return ShowNoGift();
  bool isCard = GiftCategoryKind == CorvaneServer::GiftCategoryKind::Card;
  Common::PopUp().Custom(Window().GiftPopUpScreen()->GiftAllReceivePopup).SetData(*received, isCard).Show();
  Window().GiftController()->GetHistoryList(GiftCategoryKind);
}

// Returns true when the box is full and the message is shown; the caller must then stop without
// sending a request.
bool GiftReceivePanel::RefuseFullBox() {
  if (!GiftData::IsBoxFull(GiftCategoryKind)) return false;
  // IsBoxFull is true only for cards and runes, so whatever is not a card here is a rune.
  bool isCard = GiftCategoryKind == CorvaneServer::GiftCategoryKind::Card;
  const char* key = isCard ? Define::Gift::TextKey::GiftCardExpired : Define::Gift::TextKey::GiftRuneExpired;
  Common::PopUp().ErrorWithKey(key, {*this, [] { Common::PopUp().Hide(); }}).Show();
  return true;
}

void GiftReceivePanel::ShowNoGift() {
  Common::PopUp().Info(TextManager::Get("gift", Define::Gift::TextKey::NonGiftRecord).value_or("")).Show();
}
