#include "game/story/release/EpisodeReleaseWindow.h"

#include "game/story/release/EpisodeReleaseScreen.h"

REGISTER(EpisodeReleaseWindow);

void EpisodeReleaseWindow::OnInitialization() {
  EpisodeReleaseScreen()->IsReadyAsObservable().Subscribe(*this, [this] {
    SetIsReady(true);
    EpisodeReleaseScreen()->Show();
  });
}

engine::Ref<::EpisodeReleaseScreen> EpisodeReleaseWindow::EpisodeReleaseScreen() {
  return GetScreen<::EpisodeReleaseScreen>();
}
