#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// A face of any kind, as a bundle brings it and a head wears it.
class FaceSet : public engine::Component, public IPuppetGroup {
public:
  virtual bool IsBuild() = 0;
  virtual void Build() = 0;
  virtual SourceList MaterialSources() = 0;
  MaterialList Materials() { return BuiltMaterials(MaterialSources()); }

  FIELDS()
};

// A face of one rigid mesh with one material, whose features are painted.
class PaintedFaceSet : public FaceSet {
public:
  virtual Core3d::MaterialSource& MaterialSource() = 0;
  Ref<engine::Material> Material() { return MaterialSource().Material; }
  bool IsBuild() override { return MaterialSource().IsBuild(); }
  SourceList MaterialSources() override { return {&MaterialSource()}; }

  void Build() override;
  void Show() override;
  void Hide() override;
  void Clear();
  void OnRemove() override { MaterialSource().Clear(true); }

  // That of its own object, unless the template names another.
  Ref<engine::MeshRenderer> MeshRenderer;

private:
  engine::MeshRenderer& Renderer();
  FIELDS_ON(FaceSet, MeshRenderer)
};

}  // namespace Corvane::Core3d
