/*
 * Sets up the card grid, the details and the reset panel in a task, and then shows them.
 */
#include "game/card/list/CardScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/detail/CardRichDetailPanel.h"
#include "game/card/grid/CardThumbnailPanel.h"
#include "game/card/growth/reset/CardResetPanel.h"
#include "game/core/define/Analytics.h"

REGISTER(CardScreen);

void CardScreen::OnInitialization() {
  AddTask({*this, [this] { InitializePanels(); }}, {*this, [this] { Show(); }});
  // Readiness comes from the detail panel alone; the grid and the reset panel are not waited for.
  _cardRichDetailPanel->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
}

void CardScreen::InitializePanels() {
  SetParentAndRootAndInitializationUis(*this, {_cardThumbnailPanel, _cardRichDetailPanel, _cardResetPanel});
  _cardThumbnailPanel->OnCancelCardContainerPopupAsObservable().Subscribe(*this, [this] {
    // Both lists are asked for, because CardResetPanel looks the selected card up in the second
    // one and would find no record with the first alone.
    CardHost::Controller(RootWindow)->GetCardList();
    CardHost::Controller(RootWindow)->GetResetCardList();  // it knows no stored card
  });
}

void CardScreen::OnShow() {
  ShowUis({_cardThumbnailPanel, _cardRichDetailPanel, _cardResetPanel});
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::DressListAndEnhance);
}
