#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/CameraFraming.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(SidereonDynamicTimelineController);

namespace {

// Feet and sides, and the point on which the HUD stands: a gauge with its element and its icons above.
void AddSubjects(const BattlePuppet& puppet, engine::Quat view, std::vector<CameraFraming::Subject>& subjects) {
  constexpr float gaugeWidth = 62, gaugeHeight = 64, circle = 12;  // units of the canvas
  // At their side, the diagram reaches lower than the other bars, and the face of who chooses higher.
  constexpr float diagram = 28, face = 50;
  const bool isAlly = puppet.PlayerKind() == Define::Battle::PlayerKind::Ally;
  const bool isCreature = puppet.PuppetKind() >= Define::Puppet::PuppetKind::SirenPuppet;
  const float breadth = isCreature ? 0.55f : 0.4f;  // to each side, for its height
  engine::Vec3 feet = puppet.Transform()->Position(), top = puppet.Transform()->ToWorld(puppet.GetVitalHudOffset());
  engine::Vec3 side = view * engine::Vec3{breadth * (top.y - feet.y), 0, 0};
  subjects.push_back({feet, circle, circle, 0, isAlly ? circle : face});
  subjects.push_back({top, gaugeWidth, gaugeWidth, gaugeHeight + (isAlly ? diagram : 0), 0});
  subjects.push_back({feet - side});
  subjects.push_back({feet + side});
}

}  // namespace

void SidereonDynamicTimelineController::OnInitialization() {
  KeepWidthsInView(*this, SceneObject());
  FollowScreen(*this, [this] { FrameShots(); });
  _director->Stopped().Subscribe(*this, [this] {
    if (_isRandom && IsLive()) PlayNext();
  });
  BattleUtility::AsObservableCameraMode().Subscribe(*this, [this](Define::Battle::CameraMode mode) {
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
  CallFriendsBack();
  _director->SetTimeline(timeline);
  DirectionUtility::BindShots(*_director);
  std::erase(_allyPuppets, nullptr);
  std::erase(_rivalPuppets, nullptr);
  FrameShots();
}

void SidereonDynamicTimelineController::PlayRandomSequenceCameraWork(const Puppets& allyPuppets,
                                                                     const Puppets& rivalPuppets, int positionNumber) {
  if (_director->State() == engine::DirectorState::Playing) return;
  _isChoosing = true;
  _playState = 0;
  SetPosition(positionNumber).SetCameraWork(allyPuppets, rivalPuppets);
  PlayNext();
}

void SidereonDynamicTimelineController::PlayNext() {
  using enum SidereonTimelineKind;
  constexpr std::array cycle{Single, Multiple, None, Single, Multiple};
  SidereonTimelineKind kind = cycle[_playState];
  _playState = (_playState + 1) % std::ssize(cycle);
  SetRandomCameraWork(kind == Multiple ? _timelineAssets->GetRandomMultipleTimelineKind(_rivalPuppets) : kind).Play();
}

void SidereonDynamicTimelineController::Play() {
  if (BattleUtility::CameraMode() != Define::Battle::CameraMode::Dynamic) return;
  if (_currentKind == SidereonTimelineKind::Single) LetFriendsStandAside();
  _director->Play();
}

void SidereonDynamicTimelineController::Stop() {
  _isChoosing = false;
  StopShot();
}

void SidereonDynamicTimelineController::StopShot() {
  _isRandom = false;
  _director->Stop();
  CallFriendsBack();
}

engine::Ref<BattlePuppet> SidereonDynamicTimelineController::Chooser() const {
  auto chooser =
      std::ranges::find(_allyPuppets, _positionNumber, [](const auto& ally) { return ally->PositionNumber(); });
  return chooser == _allyPuppets.end() ? _allyPuppets.front() : *chooser;
}

// Where the shots stand

void SidereonDynamicTimelineController::FrameShots() {
  if (_allyPuppets.empty()) return;
  Puppets duel = _rivalPuppets, all = _rivalPuppets;
  duel.push_back(Chooser());
  all.insert(all.end(), _allyPuppets.begin(), _allyPuppets.end());
  for (const auto& shot : SceneObject()->GetBelow<engine::VirtualCamera>(/*inactiveToo=*/true)) {
    FrameShot(*shot, shot->Transform()->Parent() == _singleCameraGroup ? duel : all);
  }
}

void SidereonDynamicTimelineController::FrameShot(engine::VirtualCamera& shot, const Puppets& shown) const {
  namespace Shape = CorvaneTransformUtility;
  const float tallness = Shape::ScreenAspectRatioHeight() / Shape::AspectRatioHeight;
  const engine::Vec2 canvas{Shape::CorvaneWidth * std::max(1 / tallness, 1.0f),
                            Shape::CorvaneHeight * std::max(tallness, 1.0f)};
  const engine::Vec4& bars = IsTallWindow() ? _tallBars : _bars;
  const engine::Rect free(bars.x - canvas.x / 2, bars.y - canvas.y / 2, canvas.x - bars.x - bars.z,
                          canvas.y - bars.y - bars.w);
  const CameraFraming::Lens lens{shot.Transform()->Rotation(), shot.FieldOfView(), canvas, free};
  std::vector<CameraFraming::Subject> subjects;
  for (const auto& puppet : shown) AddSubjects(*puppet, lens.Rotation, subjects);
  shot.Transform()->SetPosition(CameraFraming::PlaceFor(lens, subjects));
}

// Deep below the field, with all that they wear, carry and have above them.
void SidereonDynamicTimelineController::LetFriendsStandAside() {
  for (const auto& ally : _allyPuppets) {
    if (ally == Chooser()) continue;
    _aside.emplace_back(ally, ally->Transform()->Position());
    ally->Transform()->SetPosition({0, -100, 0});
  }
}

void SidereonDynamicTimelineController::CallFriendsBack() {
  for (auto& [ally, place] : std::exchange(_aside, {})) {
    if (ally) ally->Transform()->SetPosition(place);
  }
}
