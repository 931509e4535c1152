/*
 * Gives a creature its skin and puts it on the body. A skin comes as a mesh set, a record or a
 * key, and the latter two end in a numbered request to the rack. Build then turns the skin held by
 * the tools into materials, attachments and a dressed renderer, so it has to follow SetSkin, or
 * the answer to it.
 */
#include "game/puppet/model/creature/OneSkinPuppetBase.h"

#include "game/puppet/assets/CharacterSetRack.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/model/creature/OneSkinMeshSet.h"

namespace Corvane::Core3d {

namespace {

constexpr const char* SkinNotFound = "skin not found.";

}  // namespace

void OneSkinPuppetBase::OnRemove() {
  IOneSkinPuppet::OnRemove();
  GetTools().Clear();
}

void OneSkinPuppetBase::SelectCharacter(int id) { SelectCharacter(Dresser().CharacterSet().PickUpUniqueEnemy(id)); }

void OneSkinPuppetBase::SelectCharacter(const std::string& key) {
  SelectCharacter(Dresser().CharacterSet().PickUpUniqueEnemy(key));
}

void OneSkinPuppetBase::SetSkin(const Ref<OneSkinMeshSet>& meshSet) {
  GetTools().Clear();
  GetTools().MeshSet = meshSet;
}

void OneSkinPuppetBase::SetSkin(const Skin& skin, ErrorCallback action) {
  // A skin that is not found leaves the present one in place; the error is answered by the load.
  if (skin.Has()) GetTools().Clear();
  LoadOneSkinFromWebRequest(skin, std::move(action));
}

void OneSkinPuppetBase::SetSkin(const std::string& key, ErrorCallback action) {
  SetSkin(PickUpSkin(key), std::move(action));
}

void OneSkinPuppetBase::LoadOneSkinFromWebRequest(const Skin& skin, ErrorCallback action) {
  if (!skin.Has()) return action(SkinNotFound);
  CompleteNotifications.Add(std::move(action));
  // With requests 1 and 2 under way, _load is 2, so the answer to 1 is dropped without Complete.
  // An error leaves the tools as they are.
  auto take = [this, load = ++_load](const std::string& error, const Ref<OneSkinMeshSet>& meshSet) {
    if (load != _load) return;
    if (error.empty()) SetSkin(meshSet);
    Complete(error);
  };
  Dresser().OneSkin().LoadOneSkinFromWebRequest(skin->MeshName, skin->MeshName, {*this, take});
}

void OneSkinPuppetBase::Build(bool whiteIn) {
  OneSkinPuppetToolsBase& tools = GetTools();
  if (tools.IsReady()) {
    // SetUp comes first because the attachments take their materials from the fresh palette by
    // number. The old attachments go before new ones are set, or a second Build would double them.
    tools.SetUp();
    RemoveAttachmentParts();
    for (const OneSkinAttachmentPartsHangar& part : tools.MeshSet->AttachmentParts) {
      SetAttachmentParts(part.Set, Proportion.OrderWith(part.Part),
                         SlotMaterials(tools.MaterialPalette, part.PaletteNumbers));
    }
    tools.Build(*Body);
  }
  if (whiteIn) WhiteIn();
}

void OneSkinPuppetBase::Metamorphosis(const Skin& data, ErrorCallback action) {
  if (!data.Has()) return action(SkinNotFound);
  // Unlike SetSkin, this does not clear the tools first, so the old skin is still there while the
  // new one loads.
  MetamorphoseBy([this, data](ErrorCallback loaded) { LoadOneSkinFromWebRequest(data, std::move(loaded)); },
                 std::move(action));
}

void OneSkinPuppetBase::Metamorphosis(const std::string& key, ErrorCallback action) {
  Metamorphosis(PickUpSkin(key), std::move(action));
}

}  // namespace Corvane::Core3d
