/*
 * Shows one category's received gifts: a subscription to the shared history fills the list, and
 * showing the panel asks the controller for it only while it is absent.
 */
#include "game/services/gift/GiftHistoryPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/gift/GiftController.h"
#include "game/services/gift/GiftData.h"
#include "game/services/gift/GiftScroller.h"

REGISTER(GiftHistoryPanel);

void GiftHistoryPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_giftHistoryScroller});
  RootWindow->GetData<GiftData>()->Of(_categoryKind).History.Subscribe(*this, [this](const auto& history) {
    _giftHistoryScroller->SetGifts(history->List, false);
    // An absent history is not an empty one: the text stays hidden until a list without gifts has
    // come.
    NonGiftText->SetActive(history.Has() && history->List.empty());
  });
}

void GiftHistoryPanel::OnShow() {
  _giftHistoryScroller->Show();
  _giftHistoryScroller->Refresh();
  // A loaded history is kept here; GiftReceivePanel asks for a new one after a receipt.
  if (RootWindow->GetData<GiftData>()->Of(_categoryKind).History.Value().Has()) return;
  RootWindow->GetController<GiftController>()->GetHistoryList(_categoryKind);
}
