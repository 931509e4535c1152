#pragma once
#include "game/battle/direction/start/StartMetamorphosisAssets.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Kinds.h"

class BattlePuppet;

// The allies change into battle dress. The clips of each are named after her position, so one timeline serves any
// party.
class BattleStartMetamorphosisController : public ControllerBase {
public:
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;

  struct StartMetamorphosis {
    engine::Ref<BattlePuppet> Puppet;
    std::string BeforeCostumeId, AfterCostumeId;
    int ArousalLevel = 0;
    CorvaneServer::OrvoElementKind ElementKind = CorvaneServer::OrvoElementKind::Neutral;
  };
  using Allies = std::vector<StartMetamorphosis>;

  void OnInitialization() override;
  void OnClose() override { _stopped.Clear(); }

  // The last three count only when it is not random.
  BattleStartMetamorphosisController& SetRandom(bool isRandom, StartMetamorphosisKind kind, int directionIndex,
                                                int pickUpNumber);
  BattleStartMetamorphosisController& SetDirection(Allies metamorphosisList, const Puppets& rivalPuppets,
                                                   Define::Timeline::BattleStartCameraKind startCameraKind);
  void Play();
  // All are shown and dressed at once.
  void Stop();
  // Once for each play, when all are shown and dressed.
  engine::Stream<> OnFinished() const { return _onFinished; }

  // Without a direction.
  static void Metamorphosis(const engine::Ref<BattlePuppet>& puppet, const std::string& costumeId);

private:
  void SetTimeline(Define::Timeline::BattleStartCameraKind startCameraKind);
  void PickUp();
  void SetClips(const StartMetamorphosis& ally);
  void HidePuppets(const Puppets& rivalPuppets);
  bool IsHidden(const StartMetamorphosis& ally) const;
  void Dress(const StartMetamorphosis& ally);
  void Finish();

  engine::Ref<engine::Director> _director;
  engine::Ref<engine::SceneObject> _direction;
  engine::Ref<engine::Canvas> _blackout;
  engine::SubscriptionSlot _closing;
  engine::Ref<engine::Transform> _singleCameraGroup;
  engine::Ref<StartMetamorphosisAssets> _assets;
  bool _isRandom = true;
  StartMetamorphosisKind _kind{};
  StartMetamorphosisPuppetDisplayKind _displayKind{};
  int _directionIndex = 0;
  int _pickUpNumber = 1;
  Allies _undressed, _hiddenAllies;
  Puppets _hiddenRivals;
  engine::SubscriptionSlot _stopped;
  engine::Subject<> _onFinished;
  FIELDS_ON(ControllerBase, _director, _direction, _blackout, _singleCameraGroup, _assets)
};
