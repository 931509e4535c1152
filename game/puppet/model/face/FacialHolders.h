#pragma once
#include "engine/math/Curve.h"
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// A piece of a full face.
class IFacialPartsGroup : public IPuppetGroup {
public:
  virtual ~IFacialPartsGroup() = default;
  // Gives its renderers their materials.
  virtual void Build(const SourcePalette& palette) = 0;
  void Show() override { SetShown(true); }
  void Hide() override { SetShown(false); }
  virtual void SetShown(bool isShown) = 0;
};

// One renderer, with the palette number of each of its slots. A face may leave a holder empty.
struct FacialRendererHolder : IFacialPartsGroup {
  std::vector<int> PaletteNumbers;
  bool Disabled = false;  // Show leaves it off

  void Build(const SourcePalette& palette) override;
  void SetShown(bool isShown) override;
  virtual Ref<engine::Renderer> Renderer() const = 0;
  FIELDS(PaletteNumbers)
};

struct MeshRendererHolder : FacialRendererHolder {
  Ref<engine::MeshRenderer> MeshRenderer;

  Ref<engine::Renderer> Renderer() const override;
  FIELDS_ON(FacialRendererHolder, MeshRenderer)
};

struct SkinnedMeshRendererHolder : FacialRendererHolder {
  Ref<engine::SkinnedRenderer> SkinnedMeshRenderer;

  Ref<engine::Renderer> Renderer() const override;
  FIELDS_ON(FacialRendererHolder, SkinnedMeshRenderer)
};

struct EyeballHolder : IFacialPartsGroup {
  Ref<engine::Transform> Controller;  // turns the eyeball
  SkinnedMeshRendererHolder Iris, HighLight;
  engine::Curve HorizontalTrim;  // degrees of the eyeball for those of the look
  engine::Vec2 Angle;

  void Build(const SourcePalette& palette) override;
  void SetShown(bool isShown) override;
  void Turn(engine::Vec2 angle);
  FIELDS(Controller, Iris, HighLight, HorizontalTrim)
};

// Whites, lids and lashes, with both eyeballs.
struct RealisticEyeHolder : SkinnedMeshRendererHolder {
  EyeballHolder Left, Right;
  Ref<engine::Transform> MonoEye;  // its rotation is the direction of the look
  engine::Curve VerticalTrim;
  bool IsCrossEyed = false;
  float CrossEyed = 0;  // degrees

  void Build(const SourcePalette& palette) override;
  void SetShown(bool isShown) override;
  // Turns the eyeballs as the MonoEye looks.
  void AdjustEyeballs();
  FIELDS_ON(SkinnedMeshRendererHolder, Left, Right, MonoEye, VerticalTrim, IsCrossEyed, CrossEyed)
};

}  // namespace Corvane::Core3d
