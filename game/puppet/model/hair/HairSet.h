#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/hair/HairStyleHolder.h"

namespace Corvane::Core3d {

struct AccessoryHangar;

// A head of hair: the skinned mesh on this object, its swing bones, and the anchors for a costume's accessories.
class HairSet : public engine::Component, public IPuppetGroup {
public:
  // GrassC lies before the eyes.
  enum class PositionsKind { BackC, BackUc, FrontC, GrassC, SideL, SideR, TopC, TopL, TopLb, TopR, TopRb, HeadC };

  struct HairAccessoryPositions {
    Ref<engine::SceneObject> BackC, BackUc, FrontC, GrassC, SideL, SideR, TopC, TopL, TopLb, TopR, TopRb, HeadC;

    Ref<engine::SceneObject> OrderWith(PositionsKind kind) const;
    FIELDS(BackC, BackUc, FrontC, GrassC, SideL, SideR, TopC, TopL, TopLb, TopR, TopRb, HeadC)
  };

  HairAccessoryPositions AccessoryPosition;
  std::vector<Ref<SwingDynamicBone>> SwingBones;
  std::vector<Ref<AccessorySet>> Accessories;

  // Of its swing group.
  int InstanceID() const { return SceneObject()->Id(); }
  Ref<engine::SkinnedRenderer> SkinnedMeshRenderer() const;
  SourceList MaterialSources() { return SourcesOf(Palette()); }
  MaterialList Materials() { return BuiltMaterials(MaterialSources()); }
  bool IsBuild() { return IsBuilt(Palette()); }

  void Build();
  void Clear() { ClearAll(Palette()); }
  void Show() override;
  void Hide() override;
  // In place of those that it has. They wear the costume's materials.
  void SetAccessories(const std::vector<AccessoryHangar>& accessories, const SourcePalette& materials);
  void ClearAccessories();
  HairSet& InitializationForMotion();
  HairSet& InitializationForSwingBone();
  void OnRemove() override { Clear(); }

  FIELDS(AccessoryPosition, SwingBones)

private:
  virtual SourcePalette& Palette() = 0;
  virtual MaterialList HairMake() = 0;
};
ENUM_NAMES(HairSet::PositionsKind, BackC, BackUc, FrontC, GrassC, SideL, SideR, TopC, TopL, TopLb, TopR, TopRb, HeadC)

// An accessory of a costume, and where it goes.
struct AccessoryHangar {
  Ref<AccessorySet> Set;
  HairSet::PositionsKind Position = HairSet::PositionsKind::BackC;
  std::vector<int> PaletteNumbers;
  FIELDS(Set, Position, PaletteNumbers)
};

// The kinds of hair differ in their looks alone.
template <class Style>
class StyledHairSet : public HairSet {
public:
  using HairStyleHolder = Style;

  Style HairStyle;
  FIELDS_ON(HairSet, HairStyle)

private:
  SourcePalette& Palette() override { return HairStyle.Palette; }
  MaterialList HairMake() override { return HairStyle.HairMake(); }
};

class FacialHairSet : public StyledHairSet<ModeHairStyleHolder<FacialSettingBase<FacialHairSettingHolder>>> {
public:
  void Fight(bool isFight) { HairStyle.ChangeMode(isFight); }
  FIELDS_ON(StyledHairSet)
};

class BurstHairSet : public StyledHairSet<ModeHairStyleHolder<BurstSettingBase<BurstHairSettingHolder>>> {
public:
  void Burst(bool isBurst) { HairStyle.ChangeMode(BurstOrFight(isBurst)); }
  FIELDS_ON(StyledHairSet)
};

class SimpleHairSet : public StyledHairSet<SimpleHairStyleHolder> {
  FIELDS_ON(StyledHairSet)
};

}  // namespace Corvane::Core3d
