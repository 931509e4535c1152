#pragma once
#include "game/battle/direction/end/VictoryTimelineStore.h"
#include "game/framework/component/ControllerBase.h"

class BattlePuppet;
class CameraFixedPoint;
class ClosingShot;

// The allies who still stand gather, and strike their poses while the camera circles them and one of them speaks.
class BattleVictoryTimelineController : public ControllerBase {
public:
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;

  void OnInitialization() override;

  // In this order. The last three values count only when it is not random.
  BattleVictoryTimelineController& SetRandom(bool isRandom, VictoryDirectionKind kind, int directionIndex,
                                             int positionNumber);
  BattleVictoryTimelineController& SetVictoryCameraWork(const Puppets& battlePuppets);
  BattleVictoryTimelineController& BindFixedPointCamera(const engine::Ref<engine::VirtualCamera>& vcam);
  void Play();
  void Stop();
  // Ahead of the end, so that the result comes in over it.
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject.First(); }

private:
  engine::Ref<BattlePuppet> PickSpeaker(const Puppets& puppets, VictoryDirectionKind kind) const;
  void SchedulePose(const engine::Ref<BattlePuppet>& puppet, const std::string& trackName);

  engine::Ref<engine::Director> _director;
  engine::Ref<engine::Director> _motionDirector;  // only its times are read
  engine::Ref<engine::Director> _victoryTextDirector;
  engine::Ref<engine::SceneObject> _vicotryDirection;
  engine::Ref<engine::SceneObject> _victoryText;                     // the timeline shows it
  std::vector<engine::Ref<engine::Transform>> _characterFollowList;  // go to the one who is filmed
  engine::Ref<engine::Transform> _gaze;  // beside her: where the others stand there is more to see
  engine::Ref<ClosingShot> _closingShot;
  engine::Ref<VictoryTimelineStore> _store;
  engine::Ref<CameraFixedPoint> _fixedPoint;
  bool _isRandom = true;
  VictoryDirectionKind _directionKind{};
  int _directionIndex = 0;
  int _positionNumber = 0;
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(ControllerBase, _director, _motionDirector, _victoryTextDirector, _vicotryDirection, _victoryText,
            _characterFollowList, _gaze, _closingShot, _store, _fixedPoint)
};
