#pragma once
#include "game/framework/component/ControllerBase.h"

class BattlePuppet;
class ClosingShot;

// A caption that closes a battle: defeat, draw or result. It stays behind the next screen.
class BattleDefeatDirectionController : public ControllerBase {
public:
  void OnInitialization() override;
  // Then the camera turns to the party, or to the rivals when it has fallen, so that they are seen beside the result.
  void Play();
  // Ahead of the end of its clip.
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject.First(); }

private:
  engine::Routine ShowWhoStands();
  void Dishearten(const std::vector<engine::Ref<BattlePuppet>>& allies);

  engine::Ref<engine::SceneObject> _defeatDirection;
  engine::Ref<engine::ClipPlayer> _defeatAnimation;
  engine::Ref<engine::Canvas> _defeatCanvas;
  engine::Ref<ClosingShot> _closingShot;
  std::string _allyMotion;  // of allies who still stand
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(ControllerBase, _defeatDirection, _defeatAnimation, _defeatCanvas, _closingShot, _allyMotion)
};
