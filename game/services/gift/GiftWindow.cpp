/*
 * Opens the gift box and ties its popup, data and controller together. Each show asks for page 1
 * of the three categories, newest first, and the popup appears once the window is ready, which the
 * controller announces. Hiding the popup hides the window too.
 */
#include "game/services/gift/GiftWindow.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/gift/GiftController.h"
#include "game/services/gift/GiftData.h"
#include "game/services/gift/GiftPopUpScreen.h"
#include "game/services/gift/GiftPopup.h"

REGISTER(GiftWindow);

// While it is shown, the window below it takes no "back".
void GiftWindow::OnInitialization() {
  GiftPopUpScreen()->GiftPopup->HideObservable().Subscribe(*this, [this] { Hide(); });
  GiftController()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
}

void GiftWindow::OnShow() {
  // Subscribed before the requests go out, so that the ready signal of an early answer is not
  // missed.
  _opening.Subscribe(IsReadyAsObservable(), *this,
                     [this] { Common::PopUp().Custom(GiftPopUpScreen()->GiftPopup).Show(); });
  using enum CorvaneServer::GiftCategoryKind;
  auto getList = [this](auto category) {
    return GiftController()->GetList(category, CorvaneServer::GiftSortKind::TimeDesc, 1);
  };
  getList(Item);
  getList(Card);
  // Finally runs after a failure too. If the window is still not ready when this last request has
  // ended, it closes instead of staying open without a popup.
  getList(Rune).Finally(*this, [this] {
    if (!IsReady()) Hide();
  });
}

engine::Stream<> GiftWindow::OnReceivedAsObservable() { return GiftController()->OnReceivedAsObservable(); }

engine::Ref<::GiftData> GiftWindow::GiftData() { return GetData<::GiftData>(); }
engine::Ref<::GiftController> GiftWindow::GiftController() { return GetController<::GiftController>(); }
engine::Ref<::GiftPopUpScreen> GiftWindow::GiftPopUpScreen() { return GetScreen<::GiftPopUpScreen>(); }
