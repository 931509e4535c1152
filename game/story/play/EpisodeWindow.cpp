/*
 * Ties two screens and a play controller together into the window of an episode; each accessor
 * fetches its part through a shelf. Initialization hands over the tasks that set up the three
 * parts, and apart from them the one that plays the episode. Sound is stopped on the way in and on
 * the way out.
 */
#include "game/story/play/EpisodeWindow.h"

#include "game/audio/SoundManager.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/story/play/EpisodePlayController.h"
#include "game/story/play/EpisodePopupScreen.h"
#include "game/story/play/EpisodeScreen.h"

REGISTER(EpisodeWindow);

EpisodeScreen& EpisodeWindow::EpisodeScreen() {
  return *engine::As<::EpisodeScreen>(ScreenShelf.SetBook(_episodeScreen));
}

EpisodePopupScreen& EpisodeWindow::EpisodePopupScreen() {
  return *engine::As<::EpisodePopupScreen>(ScreenShelf.SetBook(_episodePopupScreen));
}

EpisodePlayController& EpisodeWindow::EpisodePlayController() {
  return *engine::As<::EpisodePlayController>(ControllerShelf.SetBook(_episodePlayController));
}

void EpisodeWindow::OnInitialization() {
  AddTaskList({{*this, [this] { EpisodeScreen().Initialization(); }},
               {*this, [this] { EpisodePopupScreen().Initialization(); }},
               {*this, [this] { EpisodePlayController().Initialization(); }}},
              {*this, [this] { EpisodePlayController().PlayEpisode(Common::Data().EpisodeName); }});
  // Kept as a reference, so that OnRemove can test whether the sound manager still exists.
  _sound = Common::Sound();
  _sound->StopAll();
  SetAndroidBackKey();
}

void EpisodeWindow::OnShow() {
  EpisodeScreen().Show();
  EpisodePopupScreen().Show();
}

void EpisodeWindow::OnRemove() {
  WindowBase::OnRemove();
  // The sound manager's object may be destroyed before the window.
  if (_sound && !_sound->SceneObject()->IsDestroyed()) _sound->StopAll();
}

void EpisodeWindow::Return() {
  // Going back does nothing until the controller has started.
  if (EpisodePlayController().HasStarted()) EpisodeScreen().OpenConfigButton();
}
