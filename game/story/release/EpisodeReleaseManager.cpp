/*
 * Queues notices in the order they arrive and plays them one at a time in a window of the main
 * canvas. Play takes the first one and starts its sounds; Finish closes the window and tells those
 * who wait. The end comes with the screen's own signal or with the removal of the window,
 * whichever is first.
 */
#include "game/story/release/EpisodeReleaseManager.h"

#include "engine/app/Time.h"
#include "engine/stream/Sources.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/story/release/EpisodeReleaseScreen.h"
#include "game/story/release/EpisodeReleaseWindow.h"

REGISTER(EpisodeReleaseManager);

void EpisodeReleaseManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  SetIsReady(true);
}

std::shared_ptr<IEpisodeReleaseContent> EpisodeReleaseManager::GetFirstContent() const {
  return HaveContents() ? _episodeReleaseContents.front() : nullptr;
}

bool EpisodeReleaseManager::IsFirst(CorvaneServer::EpisodeReleaseKind kind) const {
  return HaveContents() && GetFirstContent()->EpisodeReleaseKind == kind;
}

void EpisodeReleaseManager::AddContents(
    const std::vector<engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>>& responses) {
  for (auto& response : responses) AddContent(response);
}

void EpisodeReleaseManager::AddContent(const engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>& response) {
  using enum CorvaneServer::EpisodeReleaseKind;
  auto& queue = _episodeReleaseContents;
  // A response of another kind passes none of the three tests and is dropped, so a queued notice
  // has the struct of its kind.
  if (response->EpisodeReleaseKind == Character)
    queue.push_back(std::make_shared<EpisodeReleaseCharaContent>(*response));
  if (response->EpisodeReleaseKind == Kizuna) queue.push_back(std::make_shared<EpisodeReleaseKizunaContent>(*response));
  if (response->EpisodeReleaseKind == Card) queue.push_back(std::make_shared<EpisodeReleaseDressContent>(*response));
}

engine::Stream<bool> EpisodeReleaseManager::IsFinishedAsObservable() const {
  // The subject repeats its current value to a new subscriber, so subscribe after Play, which
  // clears the flag; before it, the end of an earlier notice would count.
  return _isFinishedSubject.Where([](bool isFinished) { return isFinished; }).First();
}

void EpisodeReleaseManager::Play() {
  if (_window) return;
  engine::Ref<EpisodeReleaseWindow> window;
  if (Common::HasMainCanvas()) window = Common::MainCanvas().EpisodeReleaseWindow();  // its screen reads the notice
  auto notice = GetFirstContent();
  // The notice leaves the queue even if there is no window, so a loop over the queue still comes
  // to its end.
  if (notice) _episodeReleaseContents.pop_front();
  if (!window) return SetIsFinished(true);

  _window = window;
  SetIsFinished(false);
  window->Show();
  // Those of a kind play in a row. A message follows each new friend.
  bool isNextInRow = notice && notice->EpisodeReleaseKind != CorvaneServer::EpisodeReleaseKind::Character &&
                     IsFirst(notice->EpisodeReleaseKind);
  // The frames are equal only if Play follows Finish within one frame. With bonds 2 and 10 before
  // a character, the first gets (false, true) and the second (true, false).
  window->StayDark(_endFrame == engine::Time::FrameCount(), isNextInRow);
  auto playSe = [this](float seconds, const char* sound) {
    // Held in _playing, so that a sound still due is dropped when the notice ends early.
    _playing.Add(engine::Timer(seconds).Subscribe(*this, [sound] { Common::Sound().PlaySe(sound); }));
  };
  playSe(1.5f, Define::Se::Animation::EpisodeRelease);
  playSe(2.1f, Define::Se::Animation::CommonFlash);
  _playing.Add(window->EpisodeReleaseScreen()->IsFinishedAsObservable().Subscribe(*this, [this] { Finish(); }));
  _playing.Add(engine::WhenRemoved(window->SceneObject()).Subscribe(*this, [this] { Finish(); }));
}

// The window goes first: who hears of the end may play the next notice at once, in a new one.
void EpisodeReleaseManager::Finish() {
  // Cleared before Close, or the removal of the window would call Finish again.
  _playing.Clear();
  if (auto window = std::exchange(_window, {})) window->Close();
  // Set before the signal, since a listener's Play compares it with the current frame.
  _endFrame = engine::Time::FrameCount();
  SetIsFinished(true);
}
