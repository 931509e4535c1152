#pragma once
#include "game/framework/component/ControllerBase.h"

// A caption that closes a battle: defeat, draw or result. It darkens the field until the next screen does so.
class BattleDefeatDirectionController : public ControllerBase {
public:
  void OnInitialization() override;
  void Play();
  // Ahead of the end of its clip.
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject.First(); }
  // Plays the rest of the clip, in which it fades.
  void Leave();

private:
  // Given up in the middle of the transformation, nobody is to be seen white.
  engine::Routine HideUntilChanged();
  void SetSpeed(float speed);

  engine::Ref<engine::SceneObject> _defeatDirection;
  engine::Ref<engine::ClipPlayer> _defeatAnimation;
  engine::Ref<engine::Canvas> _defeatCanvas;
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(ControllerBase, _defeatDirection, _defeatAnimation, _defeatCanvas)
};
