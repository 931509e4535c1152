/*
 * Copies, blends and hands over the four weights of a look-at setting; the entry's name takes no
 * part in the blending.
 */
#include "game/puppet/assets/LookAtData.h"

#include "engine/math/Numbers.h"
#include "engine/physics/LookAtSolver.h"

namespace Corvane::Core3d {

LookAtData::LookAtEntity& LookAtData::LookAtEntity::Set(float weight, float bodyWeight, float headWeight,
                                                        float eyeWeight) {
  Weight = weight;
  BodyWeight = bodyWeight;
  HeadWeight = headWeight;
  EyeWeight = eyeWeight;
  return *this;
}

engine::Rec<LookAtData::LookAtEntity> LookAtData::LookAtEntity::Replicate() const {
  return engine::Rec<LookAtEntity>::New({"", Weight, BodyWeight, HeadWeight, EyeWeight});
}

// The result goes into this entry through Set, so its name stays. With 0.2 in value, 0.6 in aims
// and a rate of 0.5, a weight becomes 0.4. Either argument may be this entry itself, as all four
// results are worked out before Set writes.
LookAtData::LookAtEntity& LookAtData::LookAtEntity::Renew(const LookAtEntity& value, const LookAtEntity& aims,
                                                          float rate) {
  return Set(engine::Lerp(value.Weight, aims.Weight, rate), engine::Lerp(value.BodyWeight, aims.BodyWeight, rate),
             engine::Lerp(value.HeadWeight, aims.HeadWeight, rate),
             engine::Lerp(value.EyeWeight, aims.EyeWeight, rate));
}

void LookAtData::LookAtEntity::SetWeightWith(engine::LookAtSolver& looks) const {
  looks.SetWeights(Weight, BodyWeight, HeadWeight, EyeWeight);
}

}  // namespace Corvane::Core3d
