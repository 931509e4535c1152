#include "game/story/play/EpisodePopupScreen.h"

#include "game/story/play/EpisodeLogPopup.h"
#include "game/story/play/EpisodeMenuPopup.h"
#include "game/story/play/EpisodeSkipPopup.h"

REGISTER(EpisodePopupScreen);

void EpisodePopupScreen::OnInitialization() {
  EpisodeMenuPopup = AddComponentUi(EpisodeMenuPopup, Transform());
  EpisodeLogPopup = AddComponentUi(EpisodeLogPopup, Transform());
  EpisodeSkipPopup = AddComponentUi(EpisodeSkipPopup, Transform());
}
