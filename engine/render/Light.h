#pragma once
#include <vector>

#include "engine/math/Color.h"
#include "engine/object/Component.h"

namespace engine {

class Camera;

namespace detail {
struct View;
// Sets its light for objects of that layer: the sum of those that shine on it, from where the strongest does. Without
// any, a white one turns with the camera, so that no figure ever stands in the dark.
void AddLight(View& view, int layer);
}  // namespace detail

// Shines everywhere along its object's forward direction. Casts no shadows. From an intensity of 0.5 on things have
// their full colours, beyond it they brighten only a little; at 0 they stand in the dusk.
class Light : public Component {
public:
  engine::Color Color() const { return _color; }
  void SetColor(engine::Color color) { _color = color; }
  float Intensity() const { return _intensity; }
  void SetIntensity(float intensity) { _intensity = intensity; }
  // A bit for each layer of scene objects that it shines on.
  int CullingMask() const { return _cullingMask; }
  void SetCullingMask(int mask) { _cullingMask = mask; }

  // No other light counts for that camera while this one shines.
  void ShineAloneFor(const Ref<Camera>& camera);

  // For drawing code: those that shine, in the order in which they were switched on.
  static const std::vector<Light*>& Live();
  bool IsAloneFor(const Camera* camera) const;

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(Color, _color), AS(Intensity, _intensity), AS(CullingMask, _cullingMask))

private:
  engine::Color _color;
  float _intensity = 1;
  int _cullingMask = -1;
  std::vector<Ref<Camera>> _aloneFor;
};

}  // namespace engine
