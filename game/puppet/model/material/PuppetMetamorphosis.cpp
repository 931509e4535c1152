/*
 * Steps the whiteness of a puppet's materials once a frame and calls back at the end. Both
 * directions gather the materials first and then share one routine. It counts from FromValue,
 * which each step updates, so a reverse goes on from where the forward fade stopped.
 */
#include "game/puppet/model/material/PuppetMetamorphosis.h"

namespace Corvane::Core3d {

void PuppetMetamorphosis::Forward(const SourceList& materials, float speed, engine::Callback callback) {
  Prepare(materials, speed, std::move(callback));
  _fade.Start(*this, StartMetamorphosis(true));
}

void PuppetMetamorphosis::Reverse(const SourceList& materials, float speed, engine::Callback callback) {
  Prepare(materials, speed, std::move(callback));
  TransitionValue(1, 0);
  _fade.Start(*this, StartMetamorphosis(false));
}

void PuppetMetamorphosis::Prepare(const SourceList& materials, float speed, engine::Callback callback) {
  CompleteNotification.Add(std::move(callback));
  _materials = BuiltMaterials(materials);
  // At 0 the whiteness would not move and the hold would divide by zero.
  _speed = speed > 0 ? speed : 1;
}

float PuppetMetamorphosis::TransitionValue(float value, float rate) {
  float whiteness = engine::Clamp(value + rate, 0.0f, 1.0f);
  for (const Ref<engine::Material>& material : _materials) {
    if (material) material->SetFloat(MaterialSource::Property::AdditiveValue, whiteness);
  }
  return whiteness;
}

engine::Routine PuppetMetamorphosis::StartMetamorphosis(bool isForward) {
  // Whiteness is clamped to 1, so a higher target would keep this going for ever. At speed 2 and
  // rate 0.1 a fade from 0 takes five steps.
  while (isForward ? FromValue < std::min(ToValue, 1.0f) : FromValue > 0) {
    co_await engine::NextFrame();
    FromValue = TransitionValue(FromValue, (isForward ? _speed : -_speed) * RateValue);
  }
  if (isForward) co_await engine::Seconds(WeightValue / _speed);
  _fade.Release();
  CompleteNotification.Call();
}

}  // namespace Corvane::Core3d
