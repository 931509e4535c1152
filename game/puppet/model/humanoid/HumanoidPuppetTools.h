#pragma once
#include "game/puppet/assets/CostumeData.h"
#include "game/puppet/model/base/PuppetToolsBase.h"

namespace Corvane::Core3d {

// What is on the screen comes from the active hangar; a load only ever fills the reserve.
class HumanoidPuppetToolsBase : public PuppetToolsBase {
public:
  // Templates, which stay the racks', and the puppet's own copies of the costume's recipes.
  struct ResourceHangar {
    Ref<CostumeMeshSet> MeshSet;
    SourcePalette MaterialSources;
    Ref<Core3d::HairSet> HairSet;
    Ref<Core3d::FaceSet> FaceSet;
    Ref<ExHeadPartsSet> ExHeadParts;

    bool IsReady() const { return MeshSet && !MaterialSources.empty() && HairSet && FaceSet; }
    // Built copies, in place of those that it has.
    void TakeRecipes(const SourcePalette& recipes);
    void Clear();
  };

  // That which is worn or on its way.
  engine::Rec<CostumeData::Entity> Costume;
  ResourceHangar Active;
  // None between a build and the next load.
  std::optional<ResourceHangar> Reserve;

  SourceList MaterialSources() { return SourcesOf(Active.MaterialSources); }
  MaterialList Materials() { return BuiltMaterials(MaterialSources()); }

  // Keeps the one that it has.
  ResourceHangar& CreateReserve() { return Reserve ? *Reserve : Reserve.emplace(); }
  void DropReserve();
  // The reserve takes the place of the active hangar.
  void Activate();
  void Clear();
};
using FacialPuppetTools = HumanoidPuppetToolsBase;
using SimplePuppetTools = HumanoidPuppetToolsBase;

class BurstPuppetTools : public HumanoidPuppetToolsBase {
public:
  // The colours of the burst look.
  struct BurstParameterHolder {
    CostumeColorParameter::HueHolder Skin, Costume;
    engine::Color Outline = engine::Color::Clear();
    FIELDS(Skin, Costume, Outline)
  };

  BurstParameterHolder BurstParameter;

  // Those colours, or back to the colour set. Bare skin keeps its outline.
  void Burst(bool isBurst);
  FIELDS_ON(PuppetToolsBase, BurstParameter)
};

}  // namespace Corvane::Core3d
