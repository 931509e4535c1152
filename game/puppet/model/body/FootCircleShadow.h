#pragma once
#include "game/puppet/model/body/FootShadowBase.h"

namespace Corvane::Core3d {

// One oval shadow that feet and hip span.
class FootCircleShadow : public FootShadowBase {
public:
  struct ShadowHolder : ShadowQuad {
    Ref<engine::SceneObject> Root, Hip, FootStampRight, FootStampLeft;
    float FrontScale = 1, SideScale = 1;  // of the short and of the long axis
    float MinSize = 0, MaxSize = 1;       // of half an axis
    Ref<engine::SkinnedRenderer> SkinnedMesh;
    float BoundsOffset = 0;
    FIELDS_ON(ShadowQuad, Root, Hip, FootStampRight, FootStampLeft, FrontScale, SideScale, MinSize, MaxSize,
              SkinnedMesh, BoundsOffset)
  };

  ShadowHolder Shadow;

  void Initialization() override;
  void BoundsOffsetMode(bool set) override { _boundsOffsetMode = set; }
  void OnLate() override;

private:
  std::vector<ShadowQuad*> Quads() override { return {&Shadow}; }
  // The axes lie level in the world.
  void Span(engine::Vec3 major, engine::Vec3 minor);

  bool _boundsOffsetMode = false;
  FIELDS_ON(FootShadowBase, Shadow)
};

}  // namespace Corvane::Core3d
