#pragma once
#include "engine/files/Resources.h"
#include "engine/math/Gradient.h"
#include "game/stage/events/StageEventParams.h"

namespace Corvane::BackgroundCore3d {

// For each Attribute from Default on: the colour of a particle's heart, then that of its rim.
class AdventParticleColorTable : public engine::DataAsset {
public:
  bool IsValid(int index) const { return index >= 0 && index < std::ssize(_gradients); }
  const engine::Gradient* GetGradient(int index) const { return IsValid(index) ? &_gradients[index] : nullptr; }

private:
  std::vector<engine::Gradient> _gradients;
  FIELDS(_gradients)
};

// Lets light rise in the colour of its element around each side that has one.
class AdventParticleReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  void Paint(const engine::Ref<engine::Particles>& target, Attribute attribute) const;

  engine::Ref<AdventParticleColorTable> _colorTable;
  engine::Ref<engine::Particles> _allyTarget;
  engine::Ref<engine::Particles> _rivalTarge;
  FIELDS_ON(StageEventReceiver, _colorTable, _allyTarget, _rivalTarge)
};

}  // namespace Corvane::BackgroundCore3d
