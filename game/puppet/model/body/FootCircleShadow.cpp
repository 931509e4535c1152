/*
 * Draws one shadow whose four corners are moved each frame to cover the feet and the hip.
 * Initialization makes the mesh and the material, OnLate picks the two axes from the pose, and
 * Span turns them into corners.
 */
#include "game/puppet/model/body/FootCircleShadow.h"

#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"

namespace Corvane::Core3d {

REGISTER(FootCircleShadow);

namespace {

constexpr float HighestFoot = 100;

engine::Vec3 Levelled(engine::Vec3 v) { return {v.x, 0, v.z}; }

engine::Vec3 Yawed(engine::Vec3 v, float degrees) { return engine::Quat::FromEuler(0, degrees, 0) * v; }

}  // namespace

void FootCircleShadow::Initialization() {
  // With a reach of 0 all corners coincide, so the mesh shows nothing until Span spreads them.
  Shadow.GenerateMesh(0);
  FootShadowBase::Initialization();
}

void FootCircleShadow::OnLate() {
  if (!Shadow.Source.IsBuild()) return;
  engine::Vec3 right = Shadow.FootStampRight->Transform()->Position();
  engine::Vec3 left = Shadow.FootStampLeft->Transform()->Position();
  engine::Vec3 hip = Shadow.Hip->Transform()->Position();
  engine::Vec3 center = Shadow.LieBelow((right + left + hip) / 3);
  engine::Vec3 toHip = Levelled(hip - center), stance = Levelled(left - right);
  // The longer distance becomes the long axis. With the feet 0.6 apart and the hip 0.2 from the
  // middle, the shadow stretches along the stance.
  engine::Length(toHip) > engine::Length(stance) ? Span(toHip, stance) : Span(stance, toHip);
  float rise = engine::Clamp(std::min(right.y, left.y), 0.0f, HighestFoot) - center.y;
  if (rise > Shadow.Height) Shadow.Fade(rise);
}

void FootCircleShadow::Span(engine::Vec3 major, engine::Vec3 minor) {
  major = Yawed(major, -Shadow.Root->Transform()->Euler().y) * Shadow.SideScale;
  // Limits the length and keeps the direction: with MaxSize 0.5, a scaled axis of 0.8 becomes 0.5.
  major = engine::Normalize(major) * engine::Clamp(engine::Length(major), Shadow.MinSize, Shadow.MaxSize);
  major.y = _boundsOffsetMode ? Shadow.SkinnedMesh->Bounds().Min().y - Shadow.BoundsOffset : Shadow.Height;
  // Also with the hip exactly between the feet it keeps its least width.
  float width = std::max(engine::Length(minor) * Shadow.FrontScale, Shadow.MinSize);
  engine::Vec3 across = Levelled(Yawed(engine::Normalize(major), 90) * width);
  engine::Vec3 along = Levelled(major), lift{0, major.y, 0};
  // Only the positions change. The corners keep the order that the triangles and texture
  // coordinates from GenerateMesh rely on.
  Shadow.Reference->Mesh()->SetVertices(
      {lift + along - across, lift - along - across, lift + along + across, lift - along + across});
}

}  // namespace Corvane::Core3d
