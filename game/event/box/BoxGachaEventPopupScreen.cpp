/*
 * Makes the event's popups and handles those that surround a draw.
 */
#include "game/event/box/BoxGachaEventPopupScreen.h"

#include "game/event/box/draw/BoxGachaEventAllLineupPopup.h"
#include "game/event/box/draw/BoxGachaEventCurrentLineupPopup.h"
#include "game/event/box/draw/BoxGachaEventGachaResultPopup.h"
#include "game/event/box/stages/BoxGachaEventSpecialEffectCardInfoPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/QuestEventCautionPopup.h"

REGISTER(BoxGachaEventPopupScreen);

void BoxGachaEventPopupScreen::OnInitialization() {
  // Made at the start and not on first use, because others fill them before they are shown, as the
  // navigation panel does with the caution.
  Make(BoxGachaEventGachaResultPopup, QuestEventCautionPopup, BoxGachaEventCurrentLineupPopup,
       BoxGachaEventAllLineupPopup, BoxGachaEventSpecialEffectCardInfoPopup);
  Show();
}

void BoxGachaEventPopupScreen::HideResultPopup() {
  // Draws and resets can start with either popup open or with none, so each is checked first.
  if (BoxGachaEventGachaResultPopup->IsLive()) BoxGachaEventGachaResultPopup->Hide();
  if (BoxGachaEventCurrentLineupPopup->IsLive()) BoxGachaEventCurrentLineupPopup->Hide();
}

engine::Routine BoxGachaEventPopupScreen::ShowResultPopup() {
  Common::PopUp().Custom(BoxGachaEventGachaResultPopup).Show();
  // Waiting here keeps the calling draw alive, and with it the flag that refuses another one,
  // until the sequence has ended.
  co_await BoxGachaEventGachaResultPopup->PlayGachaOpenSequence();
}
