/*
 * Sets up the filters of the card list and, where the layout has the button, opens the storage
 * window. When that window reports a cancel, the panel tells its own listeners, refreshes itself
 * and has the grid announce the selected card again.
 */
#include "game/card/grid/CardThumbnailPanel.h"

#include "game/card/core/ICardContainerWindow.h"
#include "game/card/grid/CardThumbnailGridScrollerBase.h"
#include "game/core/define/Card.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CardThumbnailPanel);

void CardThumbnailPanel::OnInitialization() {
  InitializeAllFilters(Define::PlayerPrefs::Sort::CardSortKind::CardList);
  if (!_cardContainerButton) return;
  _cardContainerButton->Initialization();
  _cardContainerButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenContainer(); });
}

void CardThumbnailPanel::OnShow() { ShowUis({_cardContainerButton}); }

void CardThumbnailPanel::Refresh() {
  CardThumbnailPanelBase::Refresh();
  // Comes after the refresh, so that the card announced is one from the list as it now stands.
  CardGrid->NotifySelecting();
}

void CardThumbnailPanel::OpenContainer() {
  Common::Window().Transit(TransitionCode(Define::CardContainer::TransitionCode::CardContainer));
  auto container =
      engine::As<ICardContainerWindow>(Common::MainCanvas().GetWindow(Define::Window::WindowKind::CardContainer));
  // Without such a window on the canvas there is no cancel to wait for.
  if (!container) return;
  _containerCancelDisposable.Subscribe(container->OnCancelAsObservable(), *this, [this] {
    // The listeners go first, so that data they renew on the spot is there for the refresh.
    _onCancelCardContainerPopup.Next();
    Refresh();
  });
}
