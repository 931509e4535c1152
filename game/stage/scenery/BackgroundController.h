#pragma once
#include "game/net/records/Kinds.h"
#include "game/stage/events/StageEventParams.h"
#include "game/stage/scenery/BackgroundBaseController.h"

// The stage of a battle.
class BackgroundController : public BackgroundBaseController {
public:
  using ElementKind = CorvaneServer::OrvoElementKind;

  // True whenever a load has ended, well or not; at once when the last one has.
  engine::Stream<bool> LoadEndObservable() const;

  // The sides that have an advent shine in their element.
  void ChangeMode(BackgroundCore3d::AdventKind kind, ElementKind allyElement, ElementKind rivalElement);
  static BackgroundCore3d::Attribute ElementKindToAttribute(ElementKind kind);
  void ChangeBrightness(float brightness);
  void ChangeDegreeOfProgress(float progress);
  void ChangeAdventParticleActive(bool active);
  void ChangeSpotLightActive(bool active);
  // It takes the colour and direction of the stage's own.
  void ChangeCharacterLight(const engine::Ref<engine::Light>& targetLight);
  // Before a skill plays: lets the fader clips of its timeline dim this stage.
  virtual BackgroundController& SetPlayableFader(engine::Director& skillDirector);

protected:
  void LoadStart() override;
  void LoadEnd() override;

private:
  engine::BehaviourSubject<bool> _loadEnd{false};
  engine::SubscriptionSlot _quality;
  FIELDS_ON(BackgroundBaseController)
};
