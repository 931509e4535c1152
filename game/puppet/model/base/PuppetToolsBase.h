#pragma once
#include "game/puppet/assets/CharacterSetData.h"
#include "game/puppet/assets/CostumeColorParameter.h"
#include "game/puppet/model/body/CollisionController.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// What a puppet has selected and loaded.
class PuppetToolsBase {
public:
  static constexpr const char* MeshPrefix = ".abm";
  static constexpr const char* TexturePrefix = ".abt";

  engine::Rec<CharacterSetData::Entity> Preset;
  // The last that was applied. Presets and templates share it: replace it, never edit it.
  engine::Rec<CostumeColorParameter> ColorParameter = engine::Rec<CostumeColorParameter>::New(
      {.Name = {}, .Outline = engine::Color::Clear(), .Skin = {}, .Costume = {}, .Option = {}});
  std::vector<ColliderHolder> Colliders;

  // Past the caches of the racks: every call loads the bundle anew.
  static void LoadMeshFromWebRequest(const std::string& fileName, const std::string& templateName,
                                     LoadCallback<CostumeMeshSet> action);
  static void LoadTextureFromWebRequest(const std::string& fileName, const std::string& templateName,
                                        LoadCallback<MaterialHangar> action);

  static SourcePalette Replicate(const SourcePalette& sources);
  // The outline colours that the recipes have stored stay.
  static void ChangeColor(const SourceList& materials, const CostumeColorParameter& parameter);
  static void ChangeColor(MaterialSource& material, const CostumeColorParameter& parameter);
  // Takes the set, if there is one, and applies the one that it has then.
  void Recolor(const SourceList& materials, const engine::Rec<CostumeColorParameter>& parameter);

  FIELDS(ColorParameter, Colliders)
};

}  // namespace Corvane::Core3d
