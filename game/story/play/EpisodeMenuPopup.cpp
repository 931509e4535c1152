/*
 * Refreshes the episode screen after closing, so its sound button shows a mute changed here.
 */
#include "game/story/play/EpisodeMenuPopup.h"

#include "game/story/play/EpisodeScreen.h"
#include "game/story/play/EpisodeWindow.h"

REGISTER(EpisodeMenuPopup);

void EpisodeMenuPopup::OnHide() {
  TabbedMenuPopup::OnHide();
  if (auto window = engine::As<EpisodeWindow>(RootWindow)) window->EpisodeScreen().Refresh();
}
