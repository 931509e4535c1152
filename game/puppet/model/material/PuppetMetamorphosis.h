#pragma once
#include "game/puppet/model/base/NoticeList.h"
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// Fades a puppet to white and back, by a step in every frame. A puppet holds one only while it transforms.
class PuppetMetamorphosis : public engine::Component {
public:
  // Called at the end of every fade until it is cleared.
  NoticeList<> CompleteNotification;
  float RateValue = 0.1f;    // whiteness that a step adds at speed 1
  float WeightValue = 0.1f;  // seconds that full white is held at speed 1
  float FromValue = 0;       // the present whiteness
  float ToValue = 1;

  PuppetMetamorphosis& From(float value) { return Set(FromValue, value); }
  PuppetMetamorphosis& Rate(float value) { return Set(RateValue, value); }
  PuppetMetamorphosis& Weight(float value) { return Set(WeightValue, value); }
  PuppetMetamorphosis& To(float value) { return Set(ToValue, value); }
  float Speed() const { return _speed; }
  void SetSpeed(float speed) { _speed = engine::Clamp(speed, 1.0f, 3.0f); }
  bool IsFading() const { return _fade.IsRunning(); }
  void ClearNotification() { CompleteNotification.Clear(); }

  // A speed that is not above 0, that of a frozen puppet, counts as 1.
  void Forward(const SourceList& materials, float speed, engine::Callback callback);
  void Reverse(const SourceList& materials, float speed, engine::Callback callback);
  // Shows value + rate, within 0…1, and gives it.
  float TransitionValue(float value, float rate);

private:
  PuppetMetamorphosis& Set(float& field, float value) {
    field = value;
    return *this;
  }
  void Prepare(const SourceList& materials, float speed, engine::Callback callback);
  engine::Routine StartMetamorphosis(bool isForward);

  MaterialList _materials;
  float _speed = 1;
  RoutineSlot _fade;
};

}  // namespace Corvane::Core3d
