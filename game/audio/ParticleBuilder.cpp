/*
 * Collects settings for an effect and puts them on an existing one. The setters return the
 * builder, so calls can be chained, and Build touches only what was set, apart from the seed and
 * the stop action. Build changes the effect it is given and leaves the builder as it is: the same
 * settings apply to the next effect until Reset.
 */
#include "game/audio/ParticleBuilder.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/math/Random.h"
#include "engine/object/SceneObject.h"
#include "game/core/SceneObjectExtension.h"

namespace Corvane::Framework {

ParticleBuilder& ParticleBuilder::SetParent(const engine::Ref<engine::Transform>& parent) {
  _parent = parent;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetLayer(const std::string& layerName) {
  _layerName = layerName;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetPosition(engine::Vec3 position) {
  _position = position;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetLocalScale(engine::Vec3 localScale) {
  _localScale = localScale;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetLocalPosition(engine::Vec3 localPosition) {
  _localPosition = localPosition;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetLocalRotation(engine::Quat localRotation) {
  _localRotation = localRotation;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetLoop(bool isLoop) {
  _isLoop = isLoop;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetPlayOnAwake(bool playOnAwake) {
  _playOnAwake = playOnAwake;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetSortingOrder(int sortingOrder) {
  _sortingOrder = sortingOrder;
  return *this;
}
ParticleBuilder& ParticleBuilder::SetSpeed(float speed) {
  _speed = speed;
  return *this;
}

// A fresh builder is assigned, so the parent and the layer are dropped too.
ParticleBuilder& ParticleBuilder::Reset() { return *this = {}; }

engine::Ref<engine::Particles> ParticleBuilder::Build(const engine::Ref<engine::Particles>& effect) const {
  constexpr int seeds = 10000;
  if (_playOnAwake) {
    // Its parts start with it.
    for (auto& part : effect->SceneObject()->GetBelow<engine::Particles>(true)) part->SetPlayOnStart(*_playOnAwake);
  }
  // Only effects that choose their own seed get one here; a fixed seed stays.
  if (effect->AutoSeed()) effect->SetSeed(engine::Random::Int(0, seeds));
  Place(*effect->Transform());
  SetOrder(*effect->SceneObject());
  // Asks whether a loop was set, not for its value: SetLoop(false) also leaves the stop action
  // alone.
  if (_isLoop) {
    effect->SetLoop(*_isLoop);
  } else {
    effect->SetStopAction(engine::StopAction::Deactivate);
  }
  // Asks for presence, so a speed of 0 counts as set and is applied.
  if (_speed) SetSpeeds(*effect->SceneObject(), *_speed);
  return effect;
}

// The order matters: the world position comes first and the local values last, as they refer to
// the new parent. With both positions set, the local one wins.
void ParticleBuilder::Place(engine::Transform& transform) const {
  if (_position) transform.SetPosition(*_position);
  if (_parent) transform.SetParent(_parent, true);
  if (_localScale) transform.SetLocalScale(*_localScale);
  if (_localPosition) transform.SetLocalPosition(*_localPosition);
  if (_localRotation) transform.SetLocalRotation(*_localRotation);
}

void ParticleBuilder::SetOrder(engine::SceneObject& object) const {
  if (!_layerName.empty()) SceneObjectExtension::SetLayer(object, engine::LayerNumber(_layerName));
  if (!_sortingOrder) return;
  for (auto& renderer : object.GetBelow<engine::Renderer>(true)) renderer->SetOrder(*_sortingOrder);
}

void ParticleBuilder::SetSpeeds(engine::SceneObject& object, float speed) {
  for (auto& particles : object.GetBelow<engine::Particles>(true)) particles->SetSimulationSpeed(speed);
  for (auto& player : object.GetBelow<engine::ClipPlayer>(true)) {
    // The speed belongs to the state of each clip, not to the player.
    for (const std::string& tag : player->Tags()) player->State(tag)->SetSpeed(speed);
  }
}

}  // namespace Corvane::Framework
