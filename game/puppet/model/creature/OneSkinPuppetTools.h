/*
 * Keeps the skin of one creature together with the materials made from it, and looks up skins by
 * the creature's kind.
 */
#pragma once
#include "game/puppet/assets/OneSkinData.h"
#include "game/puppet/model/base/PuppetToolsBase.h"

namespace Corvane::Core3d {

class OneSkinPuppetToolsBase : public PuppetToolsBase {
public:
  Ref<OneSkinMeshSet> MeshSet;  // the rack's
  SourcePalette MaterialPalette;

  // Tells of the skin alone: the palette may still be empty until SetUp.
  bool IsReady() const { return MeshSet != nullptr; }
  SourceList MaterialSources() { return SourcesOf(MaterialPalette); }
  MaterialList Materials() { return BuiltMaterials(MaterialSources()); }

  // The palette becomes built copies of the skin's recipes.
  void SetUp();
  void Build(engine::SkinnedRenderer& body) const;
  void Clear();
};

class UniquePuppetTools : public OneSkinPuppetToolsBase {
public:
  // UniquePuppet::Kind uses these values as indices into its table, so keep both in the same
  // order.
  enum class UniqueKind { Siren, Arachne, Drake, Bit };

  UniqueKind Kind = UniqueKind::Siren;

  // Among those of its kind.
  engine::Rec<OneSkinData::Entity> PickUpSkin(const std::string& key) const;
  FIELDS_ON(PuppetToolsBase, Kind)
};
ENUM_NAMES(UniquePuppetTools::UniqueKind, Siren, Arachne, Drake, Bit)

}  // namespace Corvane::Core3d
