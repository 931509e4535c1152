#pragma once
#include "engine/render/Material.h"
#include "engine/skeleton/SkeletonGraphic2D.h"

namespace engine {

// A skeleton of the world. It stands on a canvas there, so that it lies among the images of its layer, and takes
// "_Color" for its light parts, "_Black" for its dark ones and "_PixelSize", the pixels of a mosaic's tile.
class Skeleton2D : public SkeletonGraphic2D, public MaterialModifier {
public:
  // What this one shows otherwise than its material says.
  bool HasProperties() const { return !_properties.IsEmpty(); }
  const PropertyBlock& Properties() const { return _properties; }
  void SetProperties(PropertyBlock block);
  // The graphic's material, else one that changes nothing.
  Ref<engine::Material> SharedMaterial() const;

  Ref<engine::Material> GetModifiedMaterial(const Ref<engine::Material>& base) override;
  FIELDS_ON(SkeletonGraphic2D)

private:
  PropertyBlock _properties;
};

}  // namespace engine
