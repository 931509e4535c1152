#pragma once
#include "engine/object/Component.h"
#include "engine/render/PostEffect.h"

namespace engine {

// Lets what is bright shine over its edges in the picture of the camera on the same object.
class Glow : public Component, public detail::PostEffect {
public:
  // 0…1; what is darker does not glow.
  float Threshold() const { return _threshold; }
  // 0…1
  float Intensity() const { return _intensity; }
  void SetIntensity(float intensity) { _intensity = intensity; }

  const Camera* Treated() const override;
  void Prepare(detail::Look& look) const override;
  void Apply(RenderTexture& target) override;
  void OnActivate() override { EnterEffects(true); }
  void OnDeactivate() override { LeaveEffects(); }
  FIELDS(AS(Threshold, _threshold), AS(Intensity, _intensity))

private:
  float _threshold = 0.7f;
  float _intensity = 0.8f;
  Ref<RenderTexture> _bright, _light, _blurred;
};

}  // namespace engine
