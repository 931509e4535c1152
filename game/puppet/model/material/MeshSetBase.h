#pragma once
#include "engine/render/Mesh.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// A body's mesh, and the recipe for each of its slots.
struct CostumeMeshHangar {
  Ref<engine::Mesh> Mesh;
  std::vector<int> PaletteNumbers;

  // Nothing without a mesh.
  void Dress(engine::SkinnedRenderer& body, const SourcePalette& palette) const;
  FIELDS(Mesh, PaletteNumbers)
};

// The root of a bundle that holds a body. All puppets that wear it share it.
class MeshSetBase : public engine::Component {
public:
  SourcePalette MaterialPalette;
  CostumeMeshHangar Body;
  FIELDS(MaterialPalette, Body)
};

}  // namespace Corvane::Core3d
