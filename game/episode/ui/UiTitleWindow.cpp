/*
 * Plays the title card as one routine: fade in, hold, fade out. Open starts it, WaitForComplete
 * awaits it, and Close stops it before clearing the texts. Each step runs through Play, which
 * listens for a tap and speeds up the shared clock.
 */
#include "game/episode/ui/UiTitleWindow.h"

#include "game/episode/managers/UiManager.h"
#include "game/framework/component/Hold.h"
#include "game/script/tween/Tween.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiTitleWindow);

void UiTitleWindow::SetTitle(const std::string& episode, const std::string& title) {
  _episodeText->SetText(episode);
  _titleText->SetText(title);
}

void UiTitleWindow::Open() {
  UIWindow::Open();
  _animation.Stop();
  _animation = engine::Start(*this, StartAnimation());
}

void UiTitleWindow::Close() {
  _animation.Stop();
  UIWindow::Close();
  SetTitle("", "");
}

engine::Routine UiTitleWindow::WaitForComplete() { co_await _animation; }

engine::Routine UiTitleWindow::StartAnimation() {
  constexpr float pause = 0.5f, fade = 0.5f, hold = 2;  // seconds
  ScriptEngine::Tween& tweens = Engine().Tween();
  // Puts the clock back to normal however the routine ends, as a tap may have left it running
  // faster.
  Hold speed = Engine().OnLeaving([&tweens] { tweens.Ticker().TimeScale = 1; });
  engine::CallbackOf<const float&> show(*this, [this](float alpha) { SetAlpha(alpha); });
  SetAlpha(0);
  co_await Play(tweens.To<float>(0, 1, fade, show)->Delay(pause), false);
  // A tap during the fade in hurries that step alone. There is no such reset after the hold, so a
  // tap there also hurries the fade out: its 0.5 seconds take about 0.17.
  tweens.Ticker().TimeScale = 1;
  co_await Play(tweens.Wait(hold), true);
  co_await Play(tweens.To<float>(1, 0, fade, show)->Delay(0, pause), false);
}

engine::Routine UiTitleWindow::Play(ScriptEngine::TweenPtr tween, bool endsAtTap) {
  constexpr float hurry = 3;
  EpisodeEngine& episode = Engine();
  auto entry = episode.Ui().TouchScreen().TouchStartOnce({*this, [=] {
                                                            // Jumps to the end of the hold, so a tap doesn't
                                                            // leave the player waiting for the rest of the 2
                                                            // seconds.
                                                            if (endsAtTap) tween->GotoAndStop(tween->Duration());
                                                            tween->Ticker()->TimeScale = hurry;
                                                          }});
  // Takes the tap's entry back when the step is over or stopped; left in place, it would let a
  // later tap speed up the clock on behalf of a finished tween.
  Hold playing = episode.OnLeaving([&] {
    episode.Ui().TouchScreen().RemoveEvent(entry);
    tween->Stop();
  });
  co_await episode.WaitFor(tween->Play());
}

}  // namespace Corvane::EpisodeEngine
