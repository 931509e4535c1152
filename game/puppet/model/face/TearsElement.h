#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// Running tears: while its object is active, its materials go through a sheet of two by two pictures.
class TearsElement : public engine::Component, public IPuppetGroup {
public:
  struct MeshHolder {
    Ref<engine::MeshRenderer> Renderer;
    FIELDS(Renderer)
  };

  MeshHolder Meshes;
  SourcePalette MaterialPalette;

  void Build();
  void Show() override;
  void Hide() override;
  void SetActive(bool value);
  void StopFlipbook() { _flipbook.Stop(); }

  void OnActivate() override { _flipbook.Start(*this, Flipbook()); }
  void OnDeactivate() override { StopFlipbook(); }
  void OnRemove() override { ClearAll(MaterialPalette); }

private:
  engine::Routine Flipbook();

  RoutineSlot _flipbook;
  FIELDS(Meshes, MaterialPalette)
};

}  // namespace Corvane::Core3d
