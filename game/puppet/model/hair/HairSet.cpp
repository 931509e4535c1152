/*
 * Builds and shows a head of hair, hangs copies of a costume's accessories on its anchors, and
 * prepares both for motion and swing. Subclasses supply the palette and the materials, and the
 * rest is shared. The two initializers walk the accessories worn at that moment, so those put on
 * later need another call.
 */
#include "game/puppet/model/hair/HairSet.h"

#include "engine/render/SkinnedRenderer.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/parts/AccessorySet.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"

namespace Corvane::Core3d {

REGISTER(FacialHairSet);
REGISTER(BurstHairSet);
REGISTER(SimpleHairSet);

Ref<engine::SceneObject> HairSet::HairAccessoryPositions::OrderWith(PositionsKind kind) const {
  // The enum value is the index, so this order has to match PositionsKind: SideL is 4 and picks
  // the fifth entry.
  const std::array anchors{&BackC, &BackUc, &FrontC, &GrassC, &SideL, &SideR,
                           &TopC,  &TopL,   &TopLb,  &TopR,   &TopRb, &HeadC};
  auto index = static_cast<size_t>(kind);
  return index < anchors.size() ? *anchors[index] : nullptr;
}

Ref<engine::SkinnedRenderer> HairSet::SkinnedMeshRenderer() const {
  return SceneObject()->Get<engine::SkinnedRenderer>();
}

void HairSet::Build() { SkinnedMeshRenderer()->SetSharedMaterials(HairMake()); }

void HairSet::Show() {
  SkinnedMeshRenderer()->SetEnabled(true);
  for (auto& accessory : Living(Accessories)) accessory->Show();
}

void HairSet::Hide() {
  SkinnedMeshRenderer()->SetEnabled(false);
  for (auto& accessory : Living(Accessories)) accessory->Hide();
}

void HairSet::SetAccessories(const std::vector<AccessoryHangar>& accessories, const SourcePalette& materials) {
  ClearAccessories();
  for (const AccessoryHangar& hangar : accessories) {
    Ref<engine::SceneObject> anchor = AccessoryPosition.OrderWith(hangar.Position);
    // The anchor is null for a kind outside the table or a place this hair leaves empty. Such an
    // accessory is logged and skipped, and the others still go on.
    if (!anchor || !hangar.Set) {
      engine::Log::Error(SceneObject()->Name() + " cannot wear the accessory at " + engine::NameOf(hangar.Position));
      continue;
    }
    Ref<AccessorySet> accessory = CopyPiece(hangar.Set, anchor->Transform());
    // On hidden hair the new accessory is not shown yet; HairSet::Show reaches it later through
    // the list.
    if (SkinnedMeshRenderer()->Enabled()) accessory->Show();
    accessory->SetMaterials(SlotMaterials(materials, hangar.PaletteNumbers));
    Accessories.push_back(accessory);
  }
}

void HairSet::ClearAccessories() { RemovePieces(Accessories); }

HairSet& HairSet::InitializationForMotion() {
  for (auto& accessory : Living(Accessories)) accessory->PlayAnimation();
  return *this;
}

HairSet& HairSet::InitializationForSwingBone() {
  // The bones of one head all get this object's id as their group.
  for (auto& bone : Living(SwingBones)) bone->Initialize(InstanceID());
  for (auto& accessory : Living(Accessories)) accessory->InitializationForSwingBone();
  return *this;
}

}  // namespace Corvane::Core3d
