#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/fwd.h"
#include "game/gacha/performance/GachaDirection.h"

// Makes a fresh performance for each draw and reports its end. It stands at the root of the scene.
class GachaDirectionController : public ControllerBase {
public:
  void OnClose() override { CloseContainer(); }

  // Ends when everything is loaded or has failed to.
  engine::Routine Build(GachaDirectionList directionList);
  // After the build: whether there is anything to see.
  bool CanPlay() const;
  void Play();
  // At its end, or at any moment before.
  void Stop();
  engine::Stream<> OnFinishedAsObservable() const { return _onFinishedSubject; }
  // Stage and characters go.
  void CloseContainer();

private:
  engine::Ref<GachaDirectionContainer> _containerPrefab, _container;
  engine::Ref<GachaTimelineController> _timelineController;  // once it is built
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(ControllerBase, _containerPrefab)
};
