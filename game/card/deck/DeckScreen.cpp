/*
 * Shows the quest deck panel as the editing screen of a deck window, and reports each showing to
 * analytics.
 */
#include "game/card/deck/DeckScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/core/define/Analytics.h"
#include "game/framework/window/WindowBase.h"
#include "game/quest/deck/QuestDeckViewPanel.h"

REGISTER(DeckScreen);

void DeckScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_questDeckViewPanel});
  // Set at initialization, before the panel is first shown from OnShow.
  engine::As<IDeckWindow>(RootWindow)->DeckData()->CurrentDeckScreenKind = DeckData::DeckScreenKind::Edit;
}

void DeckScreen::OnShow() {
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::DressAndDeckTop);
  _questDeckViewPanel->Show();
}
