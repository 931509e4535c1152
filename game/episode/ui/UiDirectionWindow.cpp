/*
 * Builds a page of narration. Initialize stores the lines and timings, SetText appends them below
 * those already there and fades them in one by one, and a tap during that swaps the series for one
 * joint fade. _appearance holds whichever fade is current, so waiting, tapping and closing all act
 * on the same one. Initialize has to come before SetText.
 */
#include "game/episode/ui/UiDirectionWindow.h"

#include "engine/stream/Sources.h"
#include "game/core/ObservableUtility.h"
#include "game/core/StringExtensions.h"
#include "game/episode/managers/UiManager.h"
#include "game/script/tween/Tween.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiDirectionWindow);

void UiDirectionWindow::Initialize(const std::string& text, float duration, float interval) {
  _textList = StringExtensions::Split(text, '\n');
  _duration = duration;
  _interval = interval;
}

void UiDirectionWindow::Open() {
  // Drops a closing fade still under way; otherwise its end would close the window that has just
  // been opened again.
  _tweenDisposable.Clear();
  UIWindow::Open();
  SetAlpha(1);
}

void UiDirectionWindow::SetText() {
  constexpr size_t linesOfPage = 10;
  Open();
  // The spacer added below is not counted: 6 entries on the page and 4 new lines make 10 and stay
  // together, while 5 new lines make 11 and clear the page first.
  if (_directionTextList.size() + _textList.size() > linesOfPage) RemoveLines();
  std::vector<ScriptEngine::TweenPtr> fades;
  for (const std::string& text : _textList) {
    Line line = AddLine(text);
    // An empty line keeps its place in the column but gets no fade, so it costs no time in the
    // series.
    if (!text.empty()) fades.push_back(FadeIn(line)->Delay(_interval));
  }
  AddLine(" ");
  _appearance = Engine().Tween().Serial(fades)->Play();
  _tap = Engine().Ui().TouchScreen().TouchStartOnce({*this, [this] {
                                                       if (_appearance->IsPlaying()) ShowAll();
                                                     }});
}

UiDirectionWindow::Line UiDirectionWindow::AddLine(const std::string& text) {
  Line line = _directions->AddChild(engine::Clone(_directionTextTemplate));
  line->SetText(text);
  line->SetAlpha(0);
  return _directionTextList.emplace_back(line);
}

ScriptEngine::TweenPtr UiDirectionWindow::FadeIn(const Line& line) {
  float from = line->Alpha();
  // The time shrinks with what is left to fade: with a duration of 2, a line at alpha 0.25 needs
  // 1.5 seconds, so the pace stays the same.
  return Engine().Tween().To<float>(from, 1, (1 - from) * _duration,
                                    {*line, [line](float alpha) { line->SetAlpha(alpha); }});
}

void UiDirectionWindow::ShowAll() {
  if (_appearance) _appearance->Stop();
  std::vector<ScriptEngine::TweenPtr> fades;
  for (const Line& line : _directionTextList) {
    if (line->Alpha() < 1) fades.push_back(FadeIn(line));
  }
  _appearance = Engine().Tween().Parallel(fades)->Play();
}

engine::Routine UiDirectionWindow::WaitForComplete() {
  // Reads _appearance anew at each check, so the wait carries on with the joint fade when ShowAll
  // replaces the series.
  co_await engine::While([this] { return _appearance && _appearance->IsPlaying(); });
}

void UiDirectionWindow::ShowBreakIcon() {
  // PlaceBreakIcon takes the last entry but one, since the last is the spacer; with fewer than two
  // there is no such line.
  if (_directionTextList.size() < 2 || Engine().IsSkip) return;
  PlaceBreakIcon();
  _breakIcon->Show();
  // The lines move when the player changes the shape of the window.
  _iconPlace.Subscribe(engine::EveryFrame(), *this, [this] { PlaceBreakIcon(); });
}

void UiDirectionWindow::PlaceBreakIcon() {
  constexpr engine::Vec2 gap{16, 0};
  const Line& last = _directionTextList.end()[-2];
  _breakIconObject->Transform()->SetPosition(
      last->Transform()->ToWorld(engine::Vec3(last->Target().EndOfVisible() + gap)));
}

void UiDirectionWindow::HideBreakIcon() {
  _iconPlace.Clear();
  _breakIcon->Hide();
}

void UiDirectionWindow::OneCommandEnd() {
  Engine().Ui().TouchScreen().RemoveEvent(_tap);
  HideBreakIcon();
}

void UiDirectionWindow::RemoveLines() {
  // Must end before the list is emptied, because the subscription looks up a line in it every
  // frame.
  _iconPlace.Clear();
  for (const Line& line : std::exchange(_directionTextList, {})) {
    line->SetActive(false);  // out of the column at once
    engine::Destroy(line->SceneObject());
  }
}

void UiDirectionWindow::Close() {
  RemoveLines();
  OneCommandEnd();
  if (_appearance) _appearance->Stop();
  if (!IsActive()) return;
  // Starts from the present alpha to avoid a jump: from 0.8 it is at 0.4 after 0.75 of the 1.5
  // seconds.
  auto fade = [this, from = Alpha()](float elapsed) { SetAlpha(from * (1 - elapsed / AnimationTime)); };
  _tweenDisposable.Subscribe(ObservableUtility::StopWatch(AnimationTime), *this, fade, {}, [this] {
    SetAlpha(0);
    UIWindow::Close();
  });
}

}  // namespace Corvane::EpisodeEngine
