#pragma once
#include <optional>

#include "engine/math/Vectors.h"
#include "engine/render/Particles.h"

namespace Corvane::Framework {

// What the next effect is to look like. What is not set stays as the effect has it.
class ParticleBuilder {
public:
  ParticleBuilder& SetParent(const engine::Ref<engine::Transform>& parent);
  ParticleBuilder& SetLayer(const std::string& layerName);
  ParticleBuilder& SetPosition(engine::Vec3 position);
  ParticleBuilder& SetLocalScale(engine::Vec3 localScale);
  ParticleBuilder& SetLocalPosition(engine::Vec3 localPosition);
  ParticleBuilder& SetLocalRotation(engine::Quat localRotation);
  ParticleBuilder& SetLoop(bool isLoop);
  ParticleBuilder& SetPlayOnAwake(bool playOnAwake);
  ParticleBuilder& SetSortingOrder(int sortingOrder);
  ParticleBuilder& SetSpeed(float speed);

  engine::Ref<engine::Particles> Build(const engine::Ref<engine::Particles>& effect) const;
  ParticleBuilder& Reset();
  // Of an effect with all its parts.
  static void SetSpeeds(engine::SceneObject& object, float speed);

private:
  void Place(engine::Transform& transform) const;
  void SetOrder(engine::SceneObject& object) const;

  engine::Ref<engine::Transform> _parent;
  std::string _layerName;
  std::optional<engine::Vec3> _position, _localScale, _localPosition;
  std::optional<engine::Quat> _localRotation;
  std::optional<int> _sortingOrder;
  std::optional<float> _speed;
  std::optional<bool> _isLoop, _playOnAwake;
};

}  // namespace Corvane::Framework
