#pragma once
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// The root of a costume's texture bundle. Puppets copy its recipes and never build them in place.
class MaterialHangar : public engine::Component {
public:
  SourcePalette MaterialSources;
  FIELDS(MaterialSources)
};

}  // namespace Corvane::Core3d
