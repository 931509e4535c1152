/*
 * Runs a draw as one routine: part A plays until its director stops, then part C is set up, played
 * and left by a tap for one result after another. Build has to come before Play, because it stores
 * the list that the routine walks through. The skip buttons do not steer the routine. They raise
 * the engine's time scale or force a jump inside the running timeline, and the routine goes on
 * when the director stops or the revert subject fires.
 */
#include "game/gacha/performance/GachaTimelineController.h"

#include "engine/app/Time.h"
#include "engine/stream/Sources.h"
#include "engine/timeline/Director.h"
#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"
#include "game/audio/CriClip.h"
#include "game/audio/SoundManager.h"
#include "game/battle/direction/tracks/TimeMachineTrack.h"
#include "game/battle/direction/tracks/TimelineUtility.h"
#include "game/core/define/Gacha.h"
#include "game/core/define/Timeline.h"
#include "game/debug/DebugNullUtility.h"
#include "game/framework/Common.h"
#include "game/gacha/performance/GachaDirectionPuppetController.h"
#include "game/gacha/performance/GachaLiquidController.h"
#include "game/gacha/performance/GachaRarityParticleController.h"
#include "game/gacha/performance/GachaRarityTextController.h"
#include "game/home/InputBlock.h"

REGISTER(GachaTimelineController);

void GachaTimelineController::OnInitialization() {
  using TimelineUtility::GetTrack;
  _nSerialTimeMachineTrack = GetTrack<TimeMachineTrack>(*_directorA, Define::Gacha::TimeMachineTrack);
  _oneSerialTimeMachineTrack = GetTrack<TimeMachineTrack>(*_directorA, Define::Gacha::TimeMachineOneTrack);
  _timeMachinePartCTrack = GetTrack<TimeMachineTrack>(*_directorC, Define::Gacha::TimeMachineTrack);
  _voiceTrack = GetTrack(*_directorC, Define::Gacha::VoiceTrack);
  // Without one of these three tracks the controller does not become ready, and no button is
  // connected. The voice track is left out of the test, since SetGachaVoice can do without it.
  for (auto& track : {_nSerialTimeMachineTrack, _oneSerialTimeMachineTrack, _timeMachinePartCTrack}) {
    if (DebugNullUtility::IsNull(track, "OnInitialization")) return;
  }
  const engine::Ref<ControllerBase> effects[] = {_puppetController, _liquidController, _rarityTextController,
                                                 _rarityParticleControllerA, _rarityParticleControllerC};
  for (auto& effect : effects) {
    effect->SetParentAndRoot(*this);
    effect->Initialization();
  }
  SetEvents();
  SetIsReady(true);
}

void GachaTimelineController::SetEvents() {
  _nSerialSkipButton->OnClick().Subscribe(*this, [this] { SkipNSerialPartA(); });
  _oneSerialskipAButton->OnClick().Subscribe(*this, [this] { SkipOneSerialPartA(); });
  _jumpFromAtoCButton->OnClick().Subscribe(*this, [this] { JumpFromAtoC(); });
  for (RarityTextButtons& buttons : _rarityButtonList) {
    buttons.SkipButton->OnClick().Subscribe(*this, [this] { SkipPartC(); });
    buttons.RevertButton->OnClick().Subscribe(*this, [this] { _onRevertSubject.Next(); });
  }
}

void GachaTimelineController::OnClose() {
  _parts.Stop();  // which ends a flash, and its hold on the touches
  Common::Sound().Voice().StopAll();
  _puppetController->Close();
}

// The time scale belongs to the whole engine, so a removal in the middle of a skip would otherwise
// leave everything else running fast.
void GachaTimelineController::OnRemove() { ResetTimeScale(); }

// The hold lives as long as this routine, so touches stay blocked until the puppets are built. The
// list is stored first because the steps after it read the member. It must hold at least one
// result, as the highest rarity is taken from it.
engine::Routine GachaTimelineController::Build(GachaDirectionList directionList) {
  Hold input = BlockInput();
  _directionList = std::move(directionList);
  SetTracksForSerial();
  SetSoundForSerial();
  _liquidController->BuildLiquid(_directionList);
  // Part A is seen once for the whole draw, so its particles take the highest rarity in the list,
  // by the order of the enum. Part C gets the rarity of its own result later.
  _rarityParticleControllerA->SetDirection(*std::ranges::max_element(_directionList, {}, &GachaDirection::Rarity));
  co_await _puppetController->Build(_directionList);
  // The white goes away after the wait, so that it covers the stage while the puppets are being
  // built.
  _initialWhite->SetActive(false);
}

void GachaTimelineController::SetTracksForSerial() {
  // Part A carries two time machine tracks and one of them is muted here: a single result leaves
  // _oneSerialTimeMachineTrack sounding its jumps, any other number leaves
  // _nSerialTimeMachineTrack. The skip buttons shown must match the track in use.
  bool isSingle = _directionList.size() == 1;
  _nSerialSkipRoot->SetActive(!isSingle);
  _jumpFromAtoCRoot->SetActive(!isSingle);
  _onePartAskipRoot->SetActive(isSingle);
  _nSerialTimeMachineTrack->SetMuted(isSingle);
  _oneSerialTimeMachineTrack->SetMuted(!isSingle);
}

// The first track belongs to the stage, each of the others to one liquid.
void GachaTimelineController::SetSoundForSerial() {
  // Counts the matching sound tracks alone, from 0. One result keeps tracks 0 and 1 and mutes from
  // 2 on; ten results keep 0 to 10, which is the stage's track and ten more.
  size_t number = 0;
  for (auto& output : _directorA->Timeline()->Outputs()) {
    if (output.StreamName() == Define::Timeline::BindName::CriTrack)
      output.Track()->SetMuted(number++ > _directionList.size());
  }
}

bool GachaTimelineController::CanPlay() const { return _puppetController->HasPuppets(); }

void GachaTimelineController::Play() { _parts = engine::Start(*this, PlayParts()); }

engine::Routine GachaTimelineController::PlayParts() {
  ResetTimeScale();
  _directorA->Play();
  co_await _directorA->Stopped();
  co_await engine::NextFrame();
  // First() is asked for anew with each result, so one tap leaves one result. The flash that
  // follows has ended before the next result is set up.
  for (const GachaDirection& direction : _directionList) {
    SetDirection(direction);
    _directorC->Play();
    co_await _onRevertSubject.First();
    co_await FlashAndRevertC();
  }
  // The flash object is still active at this point, since SetDirection is what hides it and no
  // further result follows.
  _onFinishedSubject.Next();
}

void GachaTimelineController::SetDirection(const GachaDirection& direction) {
  // A skip of the previous result may still be waiting for its marker, so its timer and speed are
  // dropped before the new one begins.
  ResetTimeScale();
  // The flash is hidden in the same call that changes the puppet, lettering and buttons, without a
  // wait between, so the change itself is not seen.
  _revertCWhiteFlash->SceneObject()->SetActive(false);
  _puppetController->SetDirection(direction);
  _liquidController->SetDirection(direction.Id);
  _rarityTextController->SetDirection(direction);
  _rarityParticleControllerC->SetDirection(direction);
  _backgroundParticle->SetActive(direction.IsRare());
  for (RarityTextButtons& buttons : _rarityButtonList) {
    buttons.Skip->SetActive(buttons.Rarity == direction.Rarity);
    buttons.Revert->SetActive(buttons.Rarity == direction.Rarity);
  }
  SetGachaVoice(direction);
}

void GachaTimelineController::SetGachaVoice(const GachaDirection& direction) {
  // The file name is written into the clip's asset before part C is played. If the track, the clip
  // or an asset of the right type is missing, nothing is written and the result plays on without a
  // name of its own.
  engine::TimelineClip* clip =
      _voiceTrack ? TimelineUtility::GetClip(_voiceTrack, Define::Gacha::GachaVoiceClip) : nullptr;
  engine::Ref<CriClip> voice = clip ? engine::As<CriClip>(clip->Asset()) : nullptr;
  if (!voice) return;
  voice->FileName = "gacha-" + engine::NameOf(direction.CharacterKind) + "-" + engine::NameOf(direction.Rarity);
}

// Fades to white over _whiteRevertCTime with touches blocked, so a second tap cannot reach the
// buttons meanwhile. With 0.3 seconds and frames of 0.125, the alpha goes 0, 0.42, 0.83. A time of
// 0 skips the loop and with it the division.
engine::Routine GachaTimelineController::FlashAndRevertC() {
  Hold input = BlockInput();
  Common::Sound().Voice().StopAll();
  _revertCWhiteFlash->SceneObject()->SetActive(true);
  for (float timer = 0; timer < _whiteRevertCTime; timer += engine::Time::Delta()) {
    _revertCWhiteFlash->SetAlpha(timer / _whiteRevertCTime);
    co_await engine::NextFrame();
  }
  // The loop ends before it reaches 1, so full white is set here. Part C is stopped under it, and
  // one more frame passes before the next result takes the white away.
  _revertCWhiteFlash->SetAlpha(1);
  _directorC->Stop();
  co_await engine::NextFrame();
}

void GachaTimelineController::SkipNSerialPartA() {
  FastForward(_nSerialTimeScale, *_directorA, *_nSerialTimeMachineTrack, Define::Gacha::LoopAMarker,
              "SkipNSerialPartA 2");
}

void GachaTimelineController::SkipPartC() {
  FastForward(_partCTimeScale, *_directorC, *_timeMachinePartCTrack, Define::Gacha::SkipPartCMarker, "SkipPartC 2");
}

void GachaTimelineController::FastForward(float timeScale, const engine::Director& director,
                                          const TimeMachineTrack& track, const char* marker, const std::string& step) {
  engine::Time::SetScale(timeScale);
  if (DebugNullUtility::IsNull(track.MixerBehaviour(), step)) return;
  // With the marker at 8 seconds and the director at 5, the rest is 3. Once the director is at 9
  // the difference is -1, which is raised to 0 so that the normal speed comes back without a wait.
  float rest = track.MixerBehaviour()->GetMarkerStartTime(marker) - static_cast<float>(director.Time());
  _fastForward.Subscribe(engine::Timer(std::max(rest, 0.0f)), *this, [] { engine::Time::SetScale(1); });
}

void GachaTimelineController::ResetTimeScale() {
  // The waiting timer is cleared first, or it could set the scale to 1 in the middle of a later
  // skip.
  _fastForward.Clear();
  engine::Time::SetScale(1);
}

// Who cannot wait for the liquid sees the rest fast too.
void GachaTimelineController::SkipOneSerialPartA() {
  const auto& mixer = _oneSerialTimeMachineTrack->MixerBehaviour();
  if (DebugNullUtility::IsNull(mixer, "SkipOneSerialPartA 4")) return;
  engine::TimelineClip* jump =
      TimelineUtility::GetClip(_oneSerialTimeMachineTrack, Define::Gacha::JumpToMarkerJumpPartC);
  if (!jump) return;
  // If the jump clip starts at 6 seconds, a tap at 4 speeds up time and a tap at 7 leaves the
  // speed alone; both then jump. No timer ends this speed: it lasts until the first result is set
  // up.
  if (_directorA->Time() < jump->Start()) engine::Time::SetScale(_oneSerialTimeScale);
  mixer->ForceJump(Define::Gacha::JumpCMarker);
}

void GachaTimelineController::JumpFromAtoC() {
  // The jump has to go to the track that SetTracksForSerial left unmuted for this number of
  // results. Without a mixer the tap does nothing.
  const auto& track = _directionList.size() < 2 ? _oneSerialTimeMachineTrack : _nSerialTimeMachineTrack;
  if (track->MixerBehaviour()) track->MixerBehaviour()->ForceJump(Define::Gacha::JumpCMarker);
}
