/*
 * Shows the menu of quest kinds once its buttons are settled and a picture has loaded. The panel
 * reports the buttons through its subject, the loader reports the picture, and both together make
 * the screen ready.
 */
#include "game/quest/menu/QuestSelectKindScreen.h"

#include "engine/stream/Sources.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/quest/menu/QuestSelectBackgroundPanel.h"
#include "game/quest/menu/QuestSelectKindPanel.h"
#include "game/stage/picture/BackgroundImageLoader.h"

REGISTER(QuestSelectKindScreen);

void QuestSelectKindScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_selectKindPanel, _backgroundPanel});
  // The picture of the screens that follow is fetched here; the menu stands before that of its own panel.
  std::vector<engine::Stream<bool>> signals{_background->LoadAsObservable(Define::Window::WindowKind::QuestSelect),
                                            _selectKindPanel->DataSetSubject.Where([](bool isSet) { return isSet; })};
  // A behaviour subject hands its present value to a new subscriber, here at first false; the
  // filter above keeps that from counting as done.
  engine::WhenAll(signals).Subscribe(*this, [this] {
    SetIsReady(true);
    _background->Clear();
  });
}

void QuestSelectKindScreen::OnShow() {
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::QuestTop);
  ShowUis({_backgroundPanel, _selectKindPanel});
  QuestSelectWindow::ShowEdge(_title);
}

// The background panel isn't hidden along with it: its picture changes by its own timer after a
// kind is chosen.
void QuestSelectKindScreen::OnHide() { _selectKindPanel->Hide(); }
