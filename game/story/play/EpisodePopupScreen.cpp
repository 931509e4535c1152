/*
 * Makes the menu, log and skip popups when the screen is initialised, ready for the episode to
 * show.
 */
#include "game/story/play/EpisodePopupScreen.h"

#include "game/story/play/EpisodeLogPopup.h"
#include "game/story/play/EpisodeMenuPopup.h"
#include "game/story/play/EpisodeSkipPopup.h"

REGISTER(EpisodePopupScreen);

void EpisodePopupScreen::OnInitialization() { Make(EpisodeMenuPopup, EpisodeLogPopup, EpisodeSkipPopup); }
