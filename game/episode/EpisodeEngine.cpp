/*
 * Joins the script player to the episode's managers and to the window around it. Commands reach
 * the managers through the accessors, and menu, log and buttons through EpisodeWindow. The larger
 * part is skipping: a skip covers the screen, lets a pending hold finish, runs the commands in
 * between and then plays on, while a forced skip covers the screen and ends. Multi-touch is off
 * from play until clear or removal. _isHoldOver carries an unfinished wait from a stopped command
 * to the skip that stopped it.
 */
#include "game/episode/EpisodeEngine.h"

#include <set>

#include "engine/input/Input.h"
#include "game/audio/SoundManager.h"
#include "game/data/DataManager.h"
#include "game/episode/actors/ActorManager.h"
#include "game/episode/camera/CameraManager.h"
#include "game/episode/camera/PostProcessManager.h"
#include "game/episode/managers/ConditionManager.h"
#include "game/episode/managers/EpisodeEffectManager.h"
#include "game/episode/managers/EpisodeSoundManager.h"
#include "game/episode/managers/ImageManager.h"
#include "game/episode/managers/LabelManager.h"
#include "game/episode/managers/MessageManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/episode/managers/SelectionManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/spine/SpineManager.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Episodes.h"
#include "game/script/tween/Tween.h"
#include "game/story/play/EpisodeLogPopup.h"
#include "game/story/play/EpisodeMenuPopup.h"
#include "game/story/play/EpisodePopupScreen.h"
#include "game/story/play/EpisodeScreen.h"
#include "game/story/play/EpisodeWindow.h"

namespace Corvane::EpisodeEngine {

REGISTER(EpisodeEngine);

// Each accessor asks GetManager by type, so no manager is kept in a field of its own here.
UiManager& EpisodeEngine::Ui() { return GetManager<UiManager>(); }
ResourceManager& EpisodeEngine::Resource() { return GetManager<ResourceManager>(); }
MessageManager& EpisodeEngine::Message() { return GetManager<MessageManager>(); }
LabelManager& EpisodeEngine::Label() { return GetManager<LabelManager>(); }
SelectionManager& EpisodeEngine::Selection() { return GetManager<SelectionManager>(); }
ConditionManager& EpisodeEngine::Condition() { return GetManager<ConditionManager>(); }
ImageManager& EpisodeEngine::Image() { return GetManager<ImageManager>(); }
EpisodeSoundManager& EpisodeEngine::Sound() { return GetManager<EpisodeSoundManager>(); }
EpisodeEffectManager& EpisodeEngine::Effect() { return GetManager<EpisodeEffectManager>(); }
ActorManager& EpisodeEngine::Actor() { return GetManager<ActorManager>(); }
CameraManager& EpisodeEngine::Camera() { return GetManager<CameraManager>(); }
PostProcessManager& EpisodeEngine::PostProcess() { return GetManager<PostProcessManager>(); }
SpineManager& EpisodeEngine::Spine() { return GetManager<SpineManager>(); }

// Looked up at the first use and kept. A window must exist in the scene by then, because the
// result is dereferenced without a test.
EpisodeWindow& EpisodeEngine::EpisodeWindow() {
  if (!_episodeWindow) _episodeWindow = engine::FindFirst<::EpisodeWindow>();
  return *_episodeWindow;
}

void EpisodeEngine::OnLoad() {
  // A wait left from the script before must not hold up a skip in the new one.
  _isHoldOver = {};
  Condition().EndOpenBlocks();
}

void EpisodeEngine::OnPlay() {
  // Noted before the switch, so that AllowMultiTouch knows that this player has something to give
  // back.
  _hasTakenMultiTouch = true;
  engine::Input::SetMultiTouch(false);
  Sound();  // made by the first call: from here on it lowers other voices under a spoken line
  ShowButtonGroup();
}

void EpisodeEngine::OnClear() {
  _isHoldOver = {};
  Engine::OnClear();
  AllowMultiTouch();
}

void EpisodeEngine::OnRemove() {
  Engine::OnRemove();
  AllowMultiTouch();
}

// The exchange makes this work once for each play: when a removal follows a clear, the second call
// does nothing, and a player that never played does not touch the setting.
void EpisodeEngine::AllowMultiTouch() {
  if (std::exchange(_hasTakenMultiTouch, false)) engine::Input::SetMultiTouch(true);
}

// Has to run before the skip moves CurrentIndex, since the log keeps the place where the player
// left off. Without an open log request nothing is recorded.
void EpisodeEngine::RecordSkip() {
  auto& log = Common::Data().EpisodeAddLogRequest;
  using Skip = engine::Rec<CorvaneServer::EpisodeSkipIndexRequest>;
  if (log.Has()) log.Edit().SkipIndexList.push_back(Skip::New({CurrentIndex}));
}

void EpisodeEngine::GoSkipIndex() {
  RecordSkip();
  GotoAndPlayRuntime(Label().GetSkipIndex());
}

// Returns an empty run if no script is loaded. Otherwise both flags are set before the routine
// starts, because its loop runs only while IsPlaying holds.
engine::Run EpisodeEngine::GotoAndPlayRuntime(int toIndex) {
  if (!IsLoaded()) {
    engine::Log::Error("Script is not loaded");
    return {};
  }
  IsPlaying = IsSkip = true;
  Ui().CloseForSkip();
  _fastForward.Stop();  // two of them would each step over commands, and the later one over a line that is being read
  return _fastForward = engine::Start(*this, GotoAndPlayAsyncRuntime(toIndex));
}

// The fade is started before the frame is given up, and only then waited for, so the stopping of
// the old command falls within the fade.
engine::Routine EpisodeEngine::Cover() {
  constexpr float seconds = 0.3f;
  ScriptEngine::TweenPtr fade = Effect().FadeOut({FadeTarget::Front}, seconds);
  co_await engine::NextFrame();  // in which the command that waits is stopped
  co_await WaitFor(fade);
}

// Runs the commands strictly between the current one and toIndex: from 10 to 13 it runs 11 and 12,
// and Play goes on with CurrentIndex at 13. They are run and not jumped over, so that what they
// set up is in place.
engine::Routine EpisodeEngine::GotoAndPlayAsyncRuntime(int toIndex) {
  co_await Cover();
  // The command that was waiting was stopped during the cover, so its HoldUntil never cleared the
  // condition. It is waited out here, before any later command runs.
  if (_isHoldOver) co_await HoldUntil(_isHoldOver);
  std::set<int> passed;
  while (++CurrentIndex < toIndex && IsPlaying) {
    ScriptEngine::CommandPtr command = GetCommand(CurrentIndex);
    if (!command) {
      End();
      break;
    }
    // A jump, or the first branch of a question, has led back to here: only the player can go on.
    if (!passed.insert(CurrentIndex).second) break;
    co_await RunCommand(command);
  }
  IsSkip = false;
  // A command may have ended the episode, or the loop did; then the cover stays and nothing is
  // played.
  if (!IsPlaying) co_return;
  // Zero seconds, so the cover goes at once.
  co_await WaitFor(Effect().FadeIn({FadeTarget::Front}, 0));
  // With a target at or beyond the end there is nothing left to play.
  if (CurrentIndex >= CommandCount()) co_return End();
  Play();
}

// Moves the index and clears the managers whose state belongs to a section; those that outlive
// sections keep theirs. The loop goes over a copy of the list, so a Clear that changes the list
// does not disturb it.
void EpisodeEngine::GoREndIndex() {
  CurrentIndex = Label().GetREndIndex();
  for (const auto& manager : std::vector(Managers())) {
    if (!engine::As<EpisodeManager>(manager)->OutlivesSections()) manager->Clear();
  }
}

void EpisodeEngine::ForceSkip() { engine::Start(*this, ForceSkipAsync()); }

// Runs none of the commands that are left, unlike GotoAndPlayAsyncRuntime. The end comes after the
// cover, so that the stage is not seen being taken down.
engine::Routine EpisodeEngine::ForceSkipAsync() {
  co_await Cover();
  End();
}

void EpisodeEngine::OnSkip() {
  // Switched off first, so that the back key cannot step in while the fade is running.
  EpisodeWindow().EnableBackKey = false;
  RecordSkip();
  ForceSkip();
}

void EpisodeEngine::OnToggleAuto(bool isAuto) { isAuto ? Message().StartAutoMode() : Message().StopAutoMode(); }

// Goes to the sound manager of the whole game, not to the episode's own.
void EpisodeEngine::OnToggleMute(bool isMute) { Common::Sound().SetIsMute(isMute); }

void EpisodeEngine::FadeUi(float from, float to) {
  constexpr float seconds = 0.3f;
  // An unfinished fade is stopped first, or two tweens would set the same alpha in turn.
  if (_uiFade) _uiFade->Stop();
  auto show = [this](float alpha) { Ui().UiLayer().SetAlpha(alpha); };
  _uiFade = Tween().To<float>(from, to, seconds, {*this, show})->Ease("QuartOut")->Play();
}

void EpisodeEngine::OpenMenuPopup() {
  Common::PopUp().Custom(EpisodeWindow().EpisodePopupScreen().EpisodeMenuPopup).Show();
}

void EpisodeEngine::ShowButtonGroup() { EpisodeWindow().EpisodeScreen().ShowButtonGroup(); }

void EpisodeEngine::HideButtonGroup() { EpisodeWindow().EpisodeScreen().HideButtonGroup(); }

void EpisodeEngine::SetSummary(const std::string& summary) { EpisodeWindow().SetSummary(summary); }

void EpisodeEngine::AddMessageLog(const std::string& text, const std::string& speakerName,
                                  const std::vector<SoundFile>& voiceFiles) {
  EpisodeWindow().EpisodePopupScreen().EpisodeLogPopup->AddMessageLog(text, speakerName, voiceFiles);
}

void EpisodeEngine::AddDirectionLog(const std::string& text) {
  EpisodeWindow().EpisodePopupScreen().EpisodeLogPopup->AddDirectionLog(text);
}

void EpisodeEngine::DirectionEnd() { EpisodeWindow().EpisodePopupScreen().EpisodeLogPopup->DirectionEnd(); }

// Takes a null tween as finished, and for one that has already stopped it returns without waiting.
engine::Routine EpisodeEngine::WaitFor(ScriptEngine::TweenPtr tween) {
  if (tween && tween->IsPlaying()) co_await engine::While([tween] { return tween->IsPlaying(); });
}

// The condition is kept in a field while it is waited for, so that a skip can take the wait over.
// It comes by value, because the skip passes that same field, which is assigned here and emptied
// at the end.
engine::Routine EpisodeEngine::HoldUntil(std::function<bool()> isOver) {
  _isHoldOver = isOver;
  if (!isOver()) co_await engine::Until(isOver);
  _isHoldOver = {};
}

// Gives a hold whose release runs cleanUp, but only while this player is live and its scene object
// is not destroyed. If the scene is being torn down, the things that cleanUp would touch may be
// gone, so it is left out.
Hold EpisodeEngine::OnLeaving(engine::Action cleanUp) {
  return Hold([self = engine::Ref(this), cleanUp = std::move(cleanUp)] {
    if (self && self->IsLive() && !self->SceneObject()->IsDestroyed()) cleanUp();
  });
}

}  // namespace Corvane::EpisodeEngine
