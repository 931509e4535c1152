/*
 * Types out messages with a tween and holds the script until a tap or, in auto mode, until enough
 * time has passed. SetMessage makes the tween; the methods that play, stop or seek it do nothing
 * while there is none. Both waits end in WaitForTap and differ in the condition for auto mode that
 * they pass to it.
 */
#include "game/episode/managers/MessageManager.h"

#include "game/audio/SoundGroup.h"
#include "game/audio/SoundManager.h"
#include "game/data/SettingManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/ui/UiDirectionWindow.h"
#include "game/episode/ui/UiMessageWindow.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/script/tween/Tween.h"
#include "game/script/ui/MessageAnimations.h"

namespace Corvane::EpisodeEngine {

REGISTER(MessageManager);

float MessageManager::Interval() { return Common::Setting().SettingData.TypewriterEffectOn ? IntervalConst : 0; }

void MessageManager::SetMessage(const std::string& speakerName, engine::Color color, const std::string& text) {
  UiMessageWindow& window = Engine().Ui().MessageWindow();
  window.SetName(speakerName, color);
  window.SetMessage(text);
  _messageTween = ScriptEngine::TypeOut(Engine().Tween(), window.NovelText(), Interval());
}

void MessageManager::PlayMessage() {
  if (_messageTween) _messageTween->Play();
}

void MessageManager::CompleteMessage() {
  if (_messageTween) _messageTween->GotoAndStop(_messageTween->Duration());
}

void MessageManager::StopMessage() {
  if (_messageTween) _messageTween->Stop();
}

void MessageManager::SeekMessage(float position) {
  if (!_messageTween) return;
  _messageTween->IsPlaying() ? _messageTween->GotoAndPlay(position) : _messageTween->GotoAndStop(position);
}

engine::Routine MessageManager::WaitForMessageEnd(int textLength, std::function<bool()> voiceFinished) {
  _isWaitMessageEnd = true;
  Hold waiting = Engine().OnLeaving([this] { _isWaitMessageEnd = false; });
  const Ticker& clock = Engine().Tween().Ticker();
  float readAt = clock.GetTime() + std::clamp(textLength * AfterTypewriteWaiteTime, MinWaitTime, MaxWaitTime);
  // Without the typewriter effect the text stands there at once, so the time the typing would have
  // taken is added: 20 characters add 20 times IntervalConst.
  if (Interval() == 0) readAt += textLength * IntervalConst;
  std::optional<float> heardAt;
  // No voice, or one already over, counts as heard now, without the pause after a voice. It also
  // means that voiceFinished is never empty where it is called below.
  if (!voiceFinished || voiceFinished()) heardAt = clock.GetTime();
  // Capturing by reference works because this routine's locals live on while it waits here.
  co_await WaitForTap([&] {
    if (!heardAt && voiceFinished()) heardAt = clock.GetTime() + AfterVoiceWaitTime;
    return heardAt && clock.GetTime() >= std::max(readAt, *heardAt);
  });
}

engine::Routine MessageManager::WaitForClick(float waitTime) {
  const Ticker& clock = Engine().Tween().Ticker();
  co_await WaitForTap([&clock, dueAt = clock.GetTime() + waitTime] { return clock.GetTime() >= dueAt; });
}

engine::Routine MessageManager::WaitForTap(std::function<bool()> isDue) {
  auto isTapped = std::make_shared<bool>(false);
  auto entry = Engine().Ui().TouchScreen().TouchStart({*this, [isTapped] { *isTapped = true; }});
  Hold listening = Engine().OnLeaving([this, entry] { Engine().Ui().TouchScreen().RemoveEvent(entry); });
  // isDue is asked just in auto mode, so without it a tap alone ends the wait; switching auto mode
  // on midway takes effect at the next check.
  co_await engine::Until([&] { return *isTapped || (_isAuto && isDue()); });
}

void MessageManager::StartAutoMode() {
  // Ends the pending wait as a tap would, so auto mode moves on at once and does not wait out the
  // reading time.
  if (_isWaitMessageEnd) Engine().Ui().TouchScreen().DispatchEvent(ScriptEngine::TouchButton::TouchEventType::Start);
  ChangeAutoMode(true);
}

void MessageManager::ChangeAutoMode(bool isAuto) {
  _isAuto = isAuto;
  Engine().Ui().MessageWindow().SetVisibleBreakIcon(!isAuto);
  Engine().Ui().DirectionWindow().SetVisibleBreakIcon(!isAuto);
}

void MessageManager::PlayLogVoice(const std::string& cueSheetName, const std::string& cueName) {
  Common::Sound().PlayLoadedVoice(cueSheetName, cueName);
}

void MessageManager::StopLogVoice() { Common::Sound().Voice().StopAll(); }

void MessageManager::OnClear() {
  StopMessage();
  _messageTween = nullptr;
  _isWaitMessageEnd = false;
}

}  // namespace Corvane::EpisodeEngine
