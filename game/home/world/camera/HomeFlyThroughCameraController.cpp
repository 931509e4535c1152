#include "game/home/world/camera/HomeFlyThroughCameraController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/camera/VirtualCamera.h"
#include "engine/math/Random.h"
#include "engine/timeline/Director.h"
#include "game/core/TapUtility.h"
#include "game/core/define/Timeline.h"
#include "game/home/HomeData.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/camera/StageView.h"
#include "game/net/records/Home.h"

REGISTER(HomeFlyThroughCameraController);

void HomeFlyThroughCameraController::OnInitialization() {
  _homeData = engine::As<HomeWindow>(RootWindow)->HomeData();
  for (const auto& camera : SceneObject()->GetBelow<engine::VirtualCamera>(true)) KeepCompanyInView(*this, camera);
  _homeData->CurrentSequence.Subscribe(*this, [this](const auto& line) {
    if (line.Has() && CanPlayNewSequence()) PlayCameraWork(line->Character->Position);
  });
  _director->Stopped().Subscribe(*this, [this] { OnStoppedFlyThroughTimeline(); });
  _homeData->LastSequenceEnded.AsStream()
      .Where([this](bool hasEnded) { return hasEnded && _randomFlyThroughKind == FlyThroughKind::SingleTalking; })
      .Delay(_stopCameraWorkAfterSingleTalking)
      .Subscribe(*this, [this] { _director->Stop(); });
  engine::EveryFrame().Subscribe(*this, [this] {
    if (IsPlaying() && TapUtility::GetTouch() == TapUtility::TouchInfo::Begin) Cancel();
  });
}

void HomeFlyThroughCameraController::Setup(const engine::Ref<engine::CameraBrain>& brain,
                                           const engine::Ref<HomeFlyThroughTimelineStore>& store) {
  _brain = brain;
  _store = store;
}

// The second leg only ever follows the first, and two characters are no group.
void HomeFlyThroughCameraController::SetRandomFlyThroughKind() {
  if (IsPlaying()) return;
  auto kind = static_cast<FlyThroughKind>(engine::Random::Int(1, static_cast<int>(FlyThroughKind::Customize) + 1));
  bool isGroup = _homeData->PositionList.size() > 2;
  _randomFlyThroughKind = isGroup && kind != FlyThroughKind::MultipleB ? kind : FlyThroughKind::SingleTalking;
}

bool HomeFlyThroughCameraController::IsPlaying() const { return _director->State() == engine::DirectorState::Playing; }

bool HomeFlyThroughCameraController::CanPlayNewSequence() const {
  return !IsPlaying() || (_currentFlyThroughKind == FlyThroughKind::SingleTalking &&
                          _randomFlyThroughKind == FlyThroughKind::SingleTalking && !_homeData->IsFirstSequence());
}

bool HomeFlyThroughCameraController::ShouldPlayMultipleBFlyThrough() const {
  return _currentFlyThroughKind == FlyThroughKind::MultipleA && _homeData &&
         std::ranges::count(_homeData->PositionList, 2) > 0;
}

void HomeFlyThroughCameraController::PlayCameraWork(int position) {
  if (_randomFlyThroughKind == FlyThroughKind::SingleTalking) {
    Play(FlyThroughKind::SingleTalking, position);
  } else if (_randomFlyThroughKind != FlyThroughKind::None) {
    Play(std::exchange(_randomFlyThroughKind, FlyThroughKind::None), 0);
  }
}

void HomeFlyThroughCameraController::Play(FlyThroughKind kind, int position) {
  engine::Ref<engine::Timeline> flight = _store->GetRandomTimelineAsset(kind, position);
  _currentFlyThroughKind = flight ? kind : FlyThroughKind::None;
  _director->SetTimeline(flight);
  if (!flight) return;
  _director->Bind(Define::Timeline::BindName::VirtualCameraTrack, _brain);
  _director->Play();
}

void HomeFlyThroughCameraController::OnStoppedFlyThroughTimeline() {
  if (ShouldPlayMultipleBFlyThrough() && IsLive()) return Play(FlyThroughKind::MultipleB, 0);
  _currentFlyThroughKind = FlyThroughKind::None;
}

void HomeFlyThroughCameraController::Cancel() {
  _currentFlyThroughKind = _randomFlyThroughKind = FlyThroughKind::None;
  _director->Stop();
}
