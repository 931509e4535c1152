#pragma once
#include "game/puppet/model/parts/PuppetPart.h"

namespace Corvane::Core3d {

// The head piece of the ex look.
class ExHeadPartsSet : public PalettePart {
public:
  using ExHeadPartsKind = PartKind;

  bool IsBuild() const { return _isBuild; }
  // Once.
  void Build();

private:
  bool _isBuild = false;
  FIELDS_ON(PalettePart)
};

}  // namespace Corvane::Core3d
