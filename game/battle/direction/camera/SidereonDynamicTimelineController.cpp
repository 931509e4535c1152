/*
 * Runs the camera while the player chooses: it puts a timeline into the director, binds its shots,
 * frames the virtual cameras around the units and plays. The chained setters only store values, so
 * they must come before SetCameraWork, which chooses the timeline from them. In random mode the
 * end of one shot starts the next, until StopShot clears that mode. Shots are framed anew with
 * each timeline and through FollowScreen, so framing relies on the puppets stored last.
 */
#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"

#include "engine/camera/VirtualCamera.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/UnitFraming.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(SidereonDynamicTimelineController);

void SidereonDynamicTimelineController::OnInitialization() {
  for (const auto& camera : SceneObject()->GetBelow<engine::VirtualCamera>(/*inactiveToo=*/true)) {
    // Rotation and field of view are kept as first found, because Aim overwrites them on the
    // camera. Starting from the changed values, each framing would add its turn to the last.
    _shots.push_back({camera, camera->Transform()->Rotation(), camera->FieldOfView()});
  }
  FollowScreen(*this, [this] { FrameShots(); });
  _director->Stopped().Subscribe(*this, [this] {
    // Friends sent away for a close-up come back however the shot ended, and before a next one may
    // send them away again.
    _bystanders.CallBack();
    if (_isRandom && IsLive()) PlayNext();
  });
  BattleUtility::AsObservableCameraMode().Subscribe(*this, [this](Define::Battle::CameraMode mode) {
    // StopShot leaves _isChoosing as it is, so a return to Dynamic during the choice can start a
    // close-up.
    if (mode != Define::Battle::CameraMode::Dynamic) return StopShot();
    // At any other time it would film a skill.
    if (_isChoosing) SetRandomCameraWork(SidereonTimelineKind::Single).Play();
  });
}

SidereonDynamicTimelineController& SidereonDynamicTimelineController::SetRandom(bool isRandom) {
  _isRandom = isRandom;
  return *this;
}

SidereonDynamicTimelineController& SidereonDynamicTimelineController::SetTimelineKind(SidereonTimelineKind kind) {
  _currentKind = kind;
  return *this;
}

SidereonDynamicTimelineController& SidereonDynamicTimelineController::SetDirectionIndex(int index) {
  _directionIndex = index;
  return *this;
}

SidereonDynamicTimelineController& SidereonDynamicTimelineController::SetPosition(int positionNumber) {
  _positionNumber = positionNumber;
  return *this;
}

SidereonDynamicTimelineController& SidereonDynamicTimelineController::SetCameraWork(const Puppets& allyPuppets,
                                                                                    const Puppets& rivalPuppets) {
  _allyPuppets = allyPuppets;
  _rivalPuppets = rivalPuppets;
  // In random mode the stored kind and index have no effect: the kind becomes Single and any of
  // its timelines is taken.
  if (_isRandom) return SetRandomCameraWork(SidereonTimelineKind::Single);
  SetTimeline(_timelineAssets->GetSidereonTimeline(_currentKind, _directionIndex));
  return *this;
}

SidereonDynamicTimelineController& SidereonDynamicTimelineController::SetRandomCameraWork(SidereonTimelineKind kind) {
  _currentKind = kind;
  SetTimeline(_timelineAssets->GetRandomSidereonTimeline(kind));
  return *this;
}

void SidereonDynamicTimelineController::SetTimeline(const engine::Ref<engine::Timeline>& timeline) {
  // Undoes the last close-up first; Play sends the friends away again if the new shot needs it.
  _bystanders.CallBack();
  _director->SetTimeline(timeline);
  // Binding works on the director's present timeline, so it has to follow SetTimeline.
  DirectionUtility::BindShots(*_director);
  FrameShots();
}

void SidereonDynamicTimelineController::PlayRandomSequenceCameraWork(const Puppets& allyPuppets,
                                                                     const Puppets& rivalPuppets, int positionNumber) {
  // A shot that is already running goes on undisturbed; the puppets and position passed in are
  // then ignored.
  if (_director->State() == engine::DirectorState::Playing) return;
  _isChoosing = true;
  _playState = 0;
  // Needed here for the puppets it stores: the timeline it sets is replaced at once by that of
  // PlayNext.
  SetPosition(positionNumber).SetCameraWork(allyPuppets, rivalPuppets);
  PlayNext();
}

void SidereonDynamicTimelineController::PlayNext() {
  using enum SidereonTimelineKind;
  constexpr std::array cycle{Single, Multiple, None, Single, Multiple};
  SidereonTimelineKind kind = cycle[_playState];
  // Moves on before playing and wraps round: after the fifth entry, (4 + 1) % 5 = 0 leads back to
  // the first close-up.
  _playState = (_playState + 1) % std::ssize(cycle);
  // Multiple is only a placeholder in the cycle: the rivals present decide which wide shots may
  // take its turn.
  SetRandomCameraWork(kind == Multiple ? _timelineAssets->GetRandomMultipleTimelineKind(_rivalPuppets) : kind).Play();
}

void SidereonDynamicTimelineController::Play() {
  if (BattleUtility::CameraMode() != Define::Battle::CameraMode::Dynamic) return;
  if (_currentKind == SidereonTimelineKind::Single) {
    // A copy, since the chooser is struck from it and the full party is still needed for framing.
    Puppets friends = _allyPuppets;
    std::erase(friends, Chooser());
    _bystanders.SendAway(friends);
  }
  _director->Play();
  _director->Step(0);  // the next frame would be too late: between two shots the resting camera would flash up
}

void SidereonDynamicTimelineController::Stop() {
  _isChoosing = false;
  StopShot();
}

void SidereonDynamicTimelineController::StopShot() {
  // Must be cleared before the director stops, as the handler of Stopped plays the next shot while
  // it is set.
  _isRandom = false;
  _director->Stop();
}

// Falls back to the first ally if nobody has the stored position. There must be at least one ally,
// and no null among them; FrameShots strikes the nulls out whenever a timeline is set.
engine::Ref<BattlePuppet> SidereonDynamicTimelineController::Chooser() const {
  auto chooser =
      std::ranges::find(_allyPuppets, _positionNumber, [](const auto& ally) { return ally->PositionNumber(); });
  return chooser == _allyPuppets.end() ? _allyPuppets.front() : *chooser;
}

// Where the shots stand

void SidereonDynamicTimelineController::FrameShots() {
  for (Puppets* side : {&_allyPuppets, &_rivalPuppets}) std::erase(*side, nullptr);
  // Without allies there is no chooser to frame.
  if (_allyPuppets.empty()) return;
  // A close-up holds the rivals and the chooser alone, a wide shot everybody; with three rivals
  // and four allies that is 4 units against 7.
  Puppets duel = _rivalPuppets, all = _rivalPuppets;
  duel.push_back(Chooser());
  all.insert(all.end(), _allyPuppets.begin(), _allyPuppets.end());
  for (const Shot& shot : _shots) {
    // Turn and field of view come first, because the place from which all units fit depends on
    // both.
    Aim(shot);
    FrameUnits(*shot.Camera, IsCloseUp(shot) ? duel : all, BarsInWindow(_bars, _tallBars));
  }
}

// Seen from the side, two parties that face each other are wide, and would be tiny in a tall window.
void SidereonDynamicTimelineController::Aim(const Shot& shot) const {
  using engine::Quat;
  const engine::Vec3 turn = IsCloseUp(shot) ? _tallCloseUpTurn : _tallTurn;
  const bool isTall = IsTallWindow();
  shot.Camera->SetFieldOfView(isTall ? _tallFieldOfView : WidthKeepingFieldOfView(shot.FieldOfView));
  // The left factor turns the shot about the upright axis of the world, the right one tilts it
  // about the camera's own sideways axis. Swapped, a camera that already looks down would roll. In
  // a wide window the kept rotation is put back.
  shot.Camera->Transform()->SetRotation(
      isTall ? Quat::FromEuler(0, turn.y, 0) * shot.Rotation * Quat::FromEuler(turn.x, 0, 0) : shot.Rotation);
}

bool SidereonDynamicTimelineController::IsCloseUp(const Shot& shot) const {
  // Only a direct child of the group counts as a close-up; a camera nested deeper would be framed
  // as a wide shot.
  return shot.Camera->Transform()->Parent() == _singleCameraGroup;
}
