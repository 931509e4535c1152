/*
 * Directs the victory scene: chooses a timeline, gathers the winners through the closing shot,
 * picks who speaks, and sets timers for the poses. The order is SetRandom, SetVictoryCameraWork,
 * BindFixedPointCamera and Play, since the later calls work on the timeline that
 * SetVictoryCameraWork gives to _director. Poses are not played by a timeline: their clips only
 * supply the times at which methods of the units are called.
 */
#include "game/battle/direction/end/BattleVictoryTimelineController.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/timeline/CameraShotTrack.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/CameraFixedPoint.h"
#include "game/battle/direction/end/ClosingShot.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/CollectionExtensions.h"
#include "game/core/define/Sound.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleVictoryTimelineController);

void BattleVictoryTimelineController::OnInitialization() {
  for (const auto& canvas : _vicotryDirection->GetBelow<engine::Canvas>(true))
    DirectionUtility::UseBattleUiCamera(*canvas);
  KeepWidthsInView(*this, _vicotryDirection);
  _vicotryDirection->SetActive(false);
}

BattleVictoryTimelineController& BattleVictoryTimelineController::SetRandom(bool isRandom, VictoryDirectionKind kind,
                                                                            int directionIndex, int positionNumber) {
  _isRandom = isRandom;
  _directionKind = kind;
  _directionIndex = directionIndex;
  _positionNumber = positionNumber;
  return *this;
}

BattleVictoryTimelineController& BattleVictoryTimelineController::SetVictoryCameraWork(const Puppets& battlePuppets) {
  namespace BindName = Define::Timeline::BindName;
  // Drawn once and used throughout, so that the timeline, the speaker and the camera targets agree
  // on the kind.
  auto kind = _isRandom ? CollectionExtensions::Random(engine::EnumValues<VictoryDirectionKind>()) : _directionKind;
  _director->SetTimeline(_isRandom ? _store->GetRandomVictoryTimelineAsset(kind)
                                   : _store->GetVictoryTimelineAsset(kind, _directionIndex));
  DirectionUtility::BindShots(*_director);
  // The timeline shows the text in its own time; left on from an earlier run, it would be seen too
  // soon.
  _victoryText->SetActive(false);
  // This moves the units to their places in the group, so it must come before the speaker's
  // position is read below.
  _closingShot->Show(battlePuppets);

  engine::Ref<BattlePuppet> speaker = PickSpeaker(battlePuppets, kind);
  DirectionUtility::SetSound(*_director, BindName::VictoryCriTrack,
                             speaker ? speaker->CharacterVoiceLocation(Define::Voice::Prefix::BattleResultWin) : "");
  // With Multiple the camera targets stay where they are, as no single unit is filmed.
  if (speaker && kind != VictoryDirectionKind::Multiple) {
    const engine::Vec3 place = speaker->Transform()->Position();
    for (const auto& follow : _characterFollowList) follow->SetPosition(place);
    // Four tenths of the way from the speaker to the middle of the group: from x = 5 towards x = 0
    // it lands on 3.
    _gaze->SetPosition(engine::Lerp(place, _closingShot->Transform()->Position(), 0.4f));
  }
  // Units and tracks pair up by index; units beyond the last track get no poses.
  for (size_t i = 0; i < std::min(battlePuppets.size(), BindName::VictoryMotionTrack.size()); i++) {
    SchedulePose(battlePuppets[i], BindName::VictoryMotionTrack[i]);
  }
  return *this;
}

// Draws by lot in random mode and for Multiple. Otherwise it looks for the set position number,
// and if nobody has it, logs an error and takes the first unit, or none from an empty list.
engine::Ref<BattlePuppet> BattleVictoryTimelineController::PickSpeaker(const Puppets& puppets,
                                                                       VictoryDirectionKind kind) const {
  if (_isRandom || kind == VictoryDirectionKind::Multiple) return CollectionExtensions::Random(puppets);
  auto found = std::ranges::find(puppets, _positionNumber, [](const auto& puppet) { return puppet->PositionNumber(); });
  if (found != puppets.end()) return *found;
  LogUtility::LogError("パペットのIndexが間違っています");
  return puppets.empty() ? engine::Ref<BattlePuppet>() : puppets.front();
}

// The delays count from this call and not from Play(), so Play() must follow directly for the
// poses to keep time with the camera.
void BattleVictoryTimelineController::SchedulePose(const engine::Ref<BattlePuppet>& puppet,
                                                   const std::string& trackName) {
  namespace BindName = Define::Timeline::BindName;
  auto at = [&](const engine::TimelineClip* clip, auto act) {
    // A track without this clip simply skips the action.
    if (!clip) return;
    // Takes the duration by value, so the timer does not depend on the clip, and checks the unit
    // again, which may be gone when the time comes.
    auto due = [puppet, act, duration = static_cast<float>(clip->Duration())] {
      if (puppet) act(*puppet, duration);
    };
    BattleUtility::UnscaledDelayAction(static_cast<float>(clip->Start()), due, *this, /*isGameSpeed=*/false);
  };
  at(DirectionUtility::FindClip(*_motionDirector, trackName, BindName::VictoryPoseClip),
     [](BattlePuppet& ally, float) { ally.PlayVictory(); });
  at(DirectionUtility::FindClip(*_motionDirector, trackName, BindName::VictoryIdleClip),
     [](BattlePuppet& ally, float) { ally.PlayVictoryIdle(); });
  // This clip lies in the chosen timeline and not among the motions, so the weapons of all posing
  // units go at the same moment. Its length is passed on: a clip of 0.5 seconds gives
  // HideWeapons(0.5).
  at(DirectionUtility::FindClip(*_director, BindName::VictoryWeaponFlashTrack, BindName::VictoryWeaponFlashClip),
     [](BattlePuppet& ally, float duration) { ally.HideWeapons(duration); });
}

BattleVictoryTimelineController& BattleVictoryTimelineController::BindFixedPointCamera(
    const engine::Ref<engine::VirtualCamera>& vcam) {
  DirectionUtility::ForEachClip<engine::CameraShotClip>(
      DirectionUtility::FindTrack(*_director, Define::Timeline::BindName::VirtualCameraTrack),
      [&](engine::CameraShotClip& shot, const engine::TimelineClip& clip) {
        // Only clips whose display name is on the list are redirected; the others keep their
        // cameras. The name also serves as the key of the reference, so clips with the same name
        // share the camera.
        if (std::ranges::count(_fixedPoint->FixedPointCameraNameList, clip.DisplayName()) == 0) return;
        shot.SetCamera(engine::ExposedRef<engine::VirtualCamera>(clip.DisplayName()));
        _director->SetReference(clip.DisplayName(), vcam);
      });
  return *this;
}

void BattleVictoryTimelineController::Play() {
  constexpr float lead = 2.5f;  // seconds
  _vicotryDirection->SetActive(true);
  _director->Play();
  // A timeline of 10 seconds reports its finish at 7.5 and plays on beneath what follows.
  BattleUtility::UnscaledDelayAction(
      static_cast<float>(_director->Duration()) - lead, [this] { _onFinishedSubject.Next(); }, *this,
      /*isGameSpeed=*/false);
}

void BattleVictoryTimelineController::Stop() {
  for (const auto& director : {_motionDirector, _victoryTextDirector, _director}) director->Stop();
  _vicotryDirection->SetActive(false);
  _victoryText->SetActive(false);
}
