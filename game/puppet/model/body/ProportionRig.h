#pragma once
#include "game/puppet/assets/ProportionData.h"
#include "game/puppet/model/body/BodyShape.h"

namespace Corvane::Core3d {

// Gives the skeleton that all humanoids share the build of one of them.
class ProportionRig {
public:
  using Proportion = engine::Rec<ProportionData::ProportionSize>;

  // Where the soles touch the ground.
  struct FootStampHolder {
    Ref<engine::SceneObject> Left, Right;
    FIELDS(Left, Right)
  };

  BodyShape Reference;
  FootStampHolder FootStamp;
  // The preset itself: grounding leaves the height that it has found there, for all who use it later.
  Proportion Size;

  void SetSize(const Proportion& size) { Size = size; }
  void SetRandomSize();
  // Nothing while the body shape is not ready. `isGround` stands it on its feet instead of at the preset's height.
  void Excute(bool isGround);
  void Excute(const Proportion& size, bool isGround);

  void GroundMidPoint();
  void Ground(bool isLeft);
  // Lowers the root until that point lies at height 0.
  void AdjustRoot(engine::Vec3 center);

private:
  void ShapeBreast();
  void SetRootHeight(float height);

  engine::Vec3 _breastScaleMin{0.54f, 0.85f, 0.65f}, _breastScaleDefault{1, 1, 1}, _breastScaleMax{1.7f, 1.25f, 1.26f};
  engine::Vec3 _breastTranslationMin{0, 0.013f, 0.002f}, _breastTranslationDefault,
      _breastTranslationMax{0, -0.0147f, -0.0035f};
  engine::Vec3 _breastRotationMin, _breastRotationDefault, _breastRotationMax{0, 0, 10};
  FIELDS(Reference, FootStamp, _breastScaleMin, _breastScaleDefault, _breastScaleMax, _breastTranslationMin,
         _breastTranslationDefault, _breastTranslationMax, _breastRotationMin, _breastRotationDefault,
         _breastRotationMax)
};

}  // namespace Corvane::Core3d
