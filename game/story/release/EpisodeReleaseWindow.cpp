/*
 * Becomes ready together with its screen and only then shows it, and times the dark ground behind
 * the notice.
 */
#include "game/story/release/EpisodeReleaseWindow.h"

#include "engine/stream/Sources.h"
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

void EpisodeReleaseWindow::StayDark(bool sinceTheLastOne, bool untilTheNextOne) {
  // The first flag holds for one second, then the second takes over: (true, false) is dark at the
  // start only.
  _ground->SetActive(sinceTheLastOne);
  constexpr float Seconds = 1;  // the notice covers all then
  engine::Timer(Seconds).Subscribe(*this, [=, this] { _ground->SetActive(untilTheNextOne); });
}
