#pragma once
#include "game/puppet/model/face/FaceSet.h"

namespace Corvane::Core3d {

// The face of a simple puppet, with one look.
class SimpleFaceSet : public PaintedFaceSet {
public:
  struct MakeUpHolder {
    Core3d::MaterialSource Face;
    FIELDS(Face)
  };

  MakeUpHolder MakeUp;

  Core3d::MaterialSource& MaterialSource() override { return MakeUp.Face; }
  FIELDS_ON(PaintedFaceSet, MakeUp)
};

}  // namespace Corvane::Core3d
