/*
 * Scales the bones of a skeleton by a set of proportions and then puts its root at the right
 * height. Excute scales first, shapes the breasts next and sets the height last, because the feet
 * move with every scale above them. The height is either measured at the foot stamps or taken from
 * the stored Offset; a measured one is written back to the shared proportions.
 */
#include "game/puppet/model/body/ProportionRig.h"

#include "engine/math/Random.h"

namespace Corvane::Core3d {

namespace {

constexpr float GroundTolerance = 0.001f;

engine::Vec3 UniformScale(float scale) { return {scale, scale, scale}; }

}  // namespace

void ProportionRig::SetRandomSize() {
  using engine::Random::Float;
  // Only the numbers change here, Offset not among them; Excute has to follow, with grounding if
  // the soles are to fit the new legs.
  ProportionData::ProportionSize& size = Size.Edit();
  size.Hip = Float(0.9f, 1.1f);
  size.Chest = Float(0.7f, 1.3f);
  size.Head = Float(0.8f, 2);
  size.Leg = Float(0.7f, 1.3f);
  size.Arm = Float(0.9f, 1.1f);
  size.BreastSize = Float(-1, 1);
}

void ProportionRig::Excute(const Proportion& size, bool isGround) {
  SetSize(size);
  Excute(isGround);
}

void ProportionRig::Excute(bool isGround) {
  if (!Reference.IsReady()) return;
  Reference.Hips.SetScale(UniformScale(Size->Hip));
  Reference.Spine.SetScale(UniformScale(Size->Chest));
  // RestoreScale may divide by the parent's scale, so the order matters: a parent is scaled before
  // the bone that undoes it, as with shin and foot.
  Reference.Chest.RestoreScale();
  Reference.Neck.RestoreScale();
  Reference.Head.SetScale(UniformScale(Size->Head));
  Reference.Thigh.SetScale(UniformScale(Size->Leg));
  Reference.Shin.SetScale(UniformScale(Size->Leg));
  Reference.Foot.RestoreScale();
  Reference.Shoulder.RestoreScale();
  Reference.UpperArm.SetScale(UniformScale(Size->Arm));
  Reference.ForeArm.SetScale(UniformScale(Size->Arm));
  Reference.Hand.RestoreScale();
  ShapeBreast();
  isGround ? GroundMidPoint() : SetRootHeight(Size->Offset);
}

void ProportionRig::ShapeBreast() {
  // The sign picks the end to move towards and the magnitude tells how far: 0.5 gives an x scale
  // halfway from 1 to 1.7, which is 1.35.
  auto sized = [size = Size->BreastSize](engine::Vec3 least, engine::Vec3 usual, engine::Vec3 most) {
    return engine::Lerp(usual, size > 0 ? most : least, std::abs(size));
  };
  Reference.Breast.SetScale(sized(_breastScaleMin, _breastScaleDefault, _breastScaleMax))
      .SetlocalRotation(sized(_breastRotationMin, _breastRotationDefault, _breastRotationMax))
      .SetlocalPosition(sized(_breastTranslationMin, _breastTranslationDefault, _breastTranslationMax));
}

void ProportionRig::GroundMidPoint() {
  AdjustRoot((FootStamp.Right->Transform()->Position() + FootStamp.Left->Transform()->Position()) / 2);
}

void ProportionRig::Ground(bool isLeft) {
  AdjustRoot((isLeft ? FootStamp.Left : FootStamp.Right)->Transform()->Position());
}

void ProportionRig::AdjustRoot(engine::Vec3 center) {
  // A point already this close to 0 leaves both the root and the stored Offset untouched.
  if (std::abs(center.y) <= GroundTolerance) return;
  // With the root at 1.0 and the soles at 0.1, Offset becomes 0.9 and the soles come down to 0.
  Size.Edit().Offset = Reference.Root->Transform()->Position().y - center.y;
  SetRootHeight(Size->Offset);
}

void ProportionRig::SetRootHeight(float height) {
  Ref<engine::Transform> root = Reference.Root->Transform();
  root->SetPosition({root->Position().x, height, root->Position().z});
}

}  // namespace Corvane::Core3d
