/*
 * Carries one performance from prefab to end: Build makes a container and waits for its timeline,
 * Play starts it, and Stop reports the end, whether the timeline ran out or a caller cut it short.
 */
#include "game/gacha/performance/GachaDirectionController.h"

#include "engine/app/Time.h"
#include "engine/stream/Sources.h"
#include "game/debug/DebugNullUtility.h"
#include "game/gacha/performance/GachaDirectionContainer.h"
#include "game/gacha/performance/GachaTimelineController.h"

REGISTER(GachaDirectionController);

engine::Routine GachaDirectionController::Build(GachaDirectionList directionList) {
  if (DebugNullUtility::IsNull(_containerPrefab, "Build")) co_return;
  _container = AddCorvaneBehaviour(_containerPrefab, Transform());
  engine::Ref<GachaTimelineController> timeline = _container->TimelineController();
  if (DebugNullUtility::IsNull(timeline, "Build") || !timeline->IsReady()) co_return;
  co_await timeline->Build(std::move(directionList));
  // Set only once the build is through, so CanPlay stays false while loading and after either
  // early return.
  _timelineController = timeline;
  timeline->OnFinishedAsObservable().Subscribe(*this, [this] { Stop(); });
}

bool GachaDirectionController::CanPlay() const { return _timelineController && _timelineController->CanPlay(); }

void GachaDirectionController::Play() {
  if (!DebugNullUtility::IsNull(_timelineController, "Play")) _timelineController->Play();
}

void GachaDirectionController::Stop() {
  _onFinishedSubject.Next();
  // A fast-forward raises the scale, and a stop in the middle of one must not leave the game
  // running fast.
  engine::Time::SetScale(1);
}

void GachaDirectionController::CloseContainer() {
  _timelineController = nullptr;
  // The member is emptied first, so a second call, such as OnClose after CloseContainer, finds
  // nothing to close.
  if (auto container = std::exchange(_container, nullptr)) container->Close();
}
