#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/ModeSettings.h"

namespace Corvane::Core3d {

// One look of a weapon.
struct BurstWeaponSettingHolder {
  SourcePalette MaterialPalette;
  Ref<engine::Mesh> Mesh;

  void Clear();
  void MaterialDestroy();
  FIELDS(MaterialPalette, Mesh)
};

// A weapon or a phone. Only the look that it shows has materials.
class WeaponElement : public engine::Component, public IPuppetGroup {
public:
  struct MeshHolder {
    Ref<engine::MeshRenderer> Renderer;
    FIELDS(Renderer)
  };
  using WeaponSettingHolder = BurstSettingBase<BurstWeaponSettingHolder>;

  MeshHolder Meshes;
  WeaponSettingHolder Parameter;

  bool IsBuild() { return IsBuilt(Parameter.Setting().MaterialPalette); }
  SourceList MaterialSources() { return SourcesOf(Parameter.Setting().MaterialPalette); }
  MaterialList Materials() { return BuiltMaterials(MaterialSources()); }

  void Show() override;
  void Hide() override;
  void Build();
  // Shows the present look without building anything.
  void ChangeMode();
  void Burst(bool isBurst);
  void OnRemove() override;

  FIELDS(Meshes, Parameter)
};

}  // namespace Corvane::Core3d
