/*
 * Runs the timeline that presents a drawn prize and lets the player speed it up or jump ahead.
 * SetData loads the picture and Play starts the director; clips on the timeline trigger the flash
 * and the return to normal speed. When the director stops, OnStopped hides the show and sends
 * _onFinished, for which LotteryPopup waits.
 */
#include "game/services/lottery/LotteryDirectionController.h"

#include "engine/app/Time.h"
#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/battle/direction/tracks/TimeMachineTrack.h"
#include "game/battle/direction/tracks/TimelineUtility.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(LotteryDirectionController);

void LotteryDirectionController::OnInitialization() {
  _root->SetActive(false);
  SubscribeUi();
  // Ends the speed-up at a point within the show; OnStopped does so too, which covers a timeline
  // without this clip.
  BindEvent(TimeScaleResetTrack, TimeScaleResetClip, {*this, [this] { _speedUp.Release(); }});
  BindEvent(FlashTrack, FlashClip, {*this, [this] { CommonFlash::PlayLarge(*this, _root->Transform()); }});
  _director->Stopped().Subscribe(*this, [this] { OnStopped(); });
}

void LotteryDirectionController::SubscribeUi() {
  ComponentUiBase::InitializationUis({_speedUpButton, _openButton, _closeButton, _resultImage});
  ComponentUiBase::ShowUis({_speedUpButton, _openButton, _closeButton});
  _speedUpButton->OnClickAsObservable().Subscribe(*this, [this] { SpeedUp(); });
  _openButton->OnClickAsObservable().Subscribe(*this, [this] { JumpOn(OpenLotteryTimeMachineTrack); });
  _closeButton->OnClickAsObservable().Subscribe(*this, [this] { JumpOn(CloseLotteryTimeMachineTrack); });
}

// A timeline without that clip plays all the same.
void LotteryDirectionController::BindEvent(const char* trackName, const char* clipName, engine::Callback action) {
  auto track = TimelineUtility::GetTrack<PlayableEventTrack>(*_director, trackName);
  engine::TimelineClip* clip = track ? TimelineUtility::GetClip(track, clipName) : nullptr;
  if (!clip) return;
  if (auto event = engine::As<PlayableEventClip>(clip->Asset())) event->SetAction(std::move(action), clip->End());
}

LotteryDirectionController& LotteryDirectionController::SetData(const std::string& result) {
  _resultImage->Load(result);
  return *this;
}

void LotteryDirectionController::Play() {
  _root->SetActive(true);
  _director->Play();
}

// The track must be in the timeline, whereas BindEvent allows for its absence.
void LotteryDirectionController::JumpOn(const char* trackName) {
  TimelineUtility::GetTrack<TimeMachineTrack>(*_director, trackName)->MixerBehaviour()->ForceJump(JumpClip);
}

void LotteryDirectionController::SpeedUp() {
  // A further tap while sped up changes nothing: there is one hold, and its release sets the scale
  // back to 1.
  if (_speedUp) return;
  engine::Time::SetScale(SpeedUpTimeScale);
  _speedUp = Hold([] { engine::Time::SetScale(1); });
}

void LotteryDirectionController::OnStopped() {
  _speedUp.Release();
  _root->SetActive(false);
  // Comes last, so that the popup goes on with the speed normal and the show hidden.
  _onFinished.Next();
}
