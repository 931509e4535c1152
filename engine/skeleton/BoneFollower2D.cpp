#include "engine/skeleton/BoneFollower2D.h"

#include <numbers>

#include "engine/skeleton/SkeletonGraphic2D.h"

namespace engine {

REGISTER(BoneFollower2D);

void BoneFollower2D::OnLate() {
  std::optional<SkeletonGraphic2D::Frame> frame = Skeleton ? Skeleton->FrameOf(Bone) : std::nullopt;
  if (!frame) return;
  float degrees = std::atan2(frame->X.y, frame->X.x) * 180 / std::numbers::pi_v<float>;
  Transform()->SetPosition(Skeleton->Transform()->ToWorld(Vec3(frame->Origin)));
  Transform()->SetRotation(Skeleton->Transform()->Rotation() * Quat::FromEuler(0, 0, degrees));
}

}  // namespace engine
