#pragma once
#include <memory>

#include "engine/stream/Routine.h"
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/performance/GachaDirection.h"

class ClientFacialPuppet;

// Makes a character for each result beforehand, and hands them to part C one at a time.
class GachaDirectionPuppetController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  // Who lacks her costume or a motion is left out.
  engine::Routine Build(GachaDirectionList directionList);
  bool HasPuppets() const { return !_puppetList.empty(); }
  // In the frame in which part C begins. It plays without a character when hers is missing.
  void SetDirection(const GachaDirection& direction);

private:
  using Puppet = std::shared_ptr<ClientFacialPuppet>;
  struct PuppetEntity {
    int Id = 0;
    GachaDirectionPuppetController::Puppet Puppet;
  };

  engine::Routine CreatePuppets(GachaDirection direction);
  void SetPuppetComponent(ClientFacialPuppet& puppet);
  // False when one of them has not come.
  static bool SetPuppetAnimation(ClientFacialPuppet& puppet);
  void SetPuppetTrack();
  void ApplyPuppetMotion();
  void ApplyMotion(const char* clipName, engine::Action then = {});
  // As long as she is heard.
  void MoveMouth();
  void BindPuppetCamera();
  // Seconds into this play of part C.
  void At(double time, engine::Action action);

  engine::Ref<engine::Director> _directorC;
  engine::Ref<engine::Transform> _puppetContainer;
  engine::Ref<engine::VirtualCamera> _vcam2, _vcam3, _shakeVcam2;
  engine::Ref<engine::SceneObject> _characterThunder;
  engine::Ref<engine::Transform> _emptyPlace;  // the cameras follow it for want of a character
  engine::Ref<engine::Track> _puppetAnimationTrack;
  std::vector<PuppetEntity> _puppetList;
  Puppet _current;
  engine::Subscriptions _timers;
  FIELDS_ON(ControllerBase, _directorC, _puppetContainer, _vcam2, _vcam3, _shakeVcam2, _characterThunder, _emptyPlace)
};
