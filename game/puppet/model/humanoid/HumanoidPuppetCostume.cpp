// How a humanoid puppet loads a costume and puts it on.
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/HairRack.h"
#include "game/puppet/assets/HeadRack.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/humanoid/CostumeMeshSet.h"
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"
#include "game/puppet/model/material/MaterialHangar.h"

namespace Corvane::Core3d {

namespace {

constexpr const char* CostumeNotFound = "costume not found.";

}  // namespace

// An unknown key answers at once and changes nothing, so a load already under way goes on.
void HumanoidPuppetBase::SetCostume(const std::string& key, ErrorCallback action) {
  Costume costume = Dresser().Costume().PickUp(key);
  costume.Has() ? SetCostume(costume, std::move(action)) : action(CostumeNotFound);
}

// Makes the callback for one piece of a load. It copies the value of `_load` at the moment it is
// made, and `store` then puts the piece into the reserve. If load 4 is replaced by load 5, a late
// piece of load 4 finds 4 != 5 and touches neither the reserve nor the count.
template <class T, class Store>
LoadCallback<T> HumanoidPuppetBase::AwaitPiece(Store store) {
  return {*this, [this, store, load = _load](const std::string& error, const Ref<T>& piece) {
            // Tested before the error, so that a late failure of a replaced load cannot fail the
            // present one.
            if (load != _load) return;
            if (!error.empty()) return FailLoad(error);
            // The reserve is there for a current number, since FailLoad raises `_load` when it
            // drops it. Storing comes before counting, so Complete finds the last piece in place.
            store(*GetTools().Reserve, piece);
            if (--_missingPieces == 0) Complete("");
          }};
}

void HumanoidPuppetBase::SetCostume(const Costume& costume, ErrorCallback action) {
  // Left before anything changes: the callback is not queued and the reserve is kept.
  if (!costume.Has()) return action("costume entity null");
  CompleteNotifications.Add(std::move(action));
  HumanoidPuppetToolsBase& tools = GetTools();
  // CreateReserve keeps a reserve that exists, so without the drop, pieces of an earlier load
  // would stay where the new costume has none, such as its ex head parts.
  tools.DropReserve();
  tools.CreateReserve();
  // From here the tools name the coming costume while the old one is still on the puppet; `_worn`
  // remembers that one for FailLoad.
  tools.Costume = costume;
  const std::string face = GetHeads().FaceName, hair = GetHairAssetName(costume->HairStyle);
  const std::string exHeadParts = IsExMode() ? GetHeads().ExHeadPartsName : "";
  // All are counted first, since what is cached answers inside its request.
  _load++;
  // Mesh and texture are always requested, hence the 2. With a face and hair but no ex head parts
  // this is 1 + 1 + 0 + 2 = 4.
  _missingPieces = !face.empty() + !hair.empty() + !exHeadParts.empty() + 2;
  // The callbacks are made after `_load` is raised; made earlier, they would carry the old number
  // and every answer would be ignored.
  auto onFace = AwaitPiece<FaceSet>([](Hangar& reserve, auto& set) { reserve.FaceSet = set; });
  auto onHair = AwaitPiece<HairSet>([](Hangar& reserve, auto& set) { reserve.HairSet = set; });
  auto onExHeadParts = AwaitPiece<ExHeadPartsSet>([](Hangar& reserve, auto& set) { reserve.ExHeadParts = set; });
  auto onMesh = AwaitPiece<CostumeMeshSet>([](Hangar& reserve, auto& set) { reserve.MeshSet = set; });
  auto onTexture =
      AwaitPiece<MaterialHangar>([](Hangar& reserve, auto& set) { reserve.TakeRecipes(set->MaterialSources); });
  // A request that fails inside its call does not stop those below. They are still sent, but
  // FailLoad has raised `_load`, so their answers are dropped.
  if (!face.empty()) LoadFaceFromWebRequest(face, onFace);
  if (!hair.empty()) LoadHairFromWebRequest(hair, onHair);
  if (!exHeadParts.empty()) LoadExHeadPartsFromWebRequest(exHeadParts, onExHeadParts);
  LoadMeshFromWebRequest(costume->MeshName, onMesh);
  LoadTextureFromWebRequest(costume->TextureName, onTexture);
}

// Raising the number makes the pieces still on their way stale, so one load tells one error. With
// the reserve gone, Build keeps the present look. The costume goes back to the worn one, if the
// puppet has been built before.
void HumanoidPuppetBase::FailLoad(const std::string& error) {
  _load++;
  _missingPieces = 0;
  GetTools().DropReserve();
  if (_worn.Has()) GetTools().Costume = _worn;
  Complete(error);
}

// Nothing is requested or counted here, so Build can follow at once when no load is under way.
// Head pieces already in the reserve stay.
void HumanoidPuppetBase::SetCostume(const Ref<CostumeMeshSet>& meshSet) {
  Hangar& reserve = GetTools().CreateReserve();
  reserve.MeshSet = meshSet;
  reserve.TakeRecipes(meshSet->MaterialPalette);
}

void HumanoidPuppetBase::DownloadCostume(const std::string& key, ErrorCallback action) {
  DownloadCostume(Dresser().Costume().PickUp(key), std::move(action));
}

void HumanoidPuppetBase::DownloadCostume(const Costume& costume, ErrorCallback action) {
  if (!costume.Has()) return action("download costume not found.");
  const std::string hair = GetHairAssetName(costume->HairStyle);
  // Shared by the callbacks, which can outlive this call. Hair, mesh and texture make 3, counted
  // before the first request because a cached piece answers at once.
  auto missing = std::make_shared<int>(!hair.empty() + 2);
  // The outer lambda is used only within this call and may hold references; the inner one must
  // hold copies.
  auto report = [&](std::string piece) {
    return [=](const std::string& error, const auto&) {
      // A failed piece is not counted down, so success can no longer be told: of 3 pieces with one
      // failure, the count stops at 1.
      if (!error.empty()) return action("download costume error with " + piece);
      if (--*missing == 0) action("");
    };
  };
  if (!hair.empty()) LoadHairFromWebRequest(hair, {*this, report("hair")});
  LoadMeshFromWebRequest(costume->MeshName, {*this, report("mesh")});
  LoadTextureFromWebRequest(costume->TextureName, {*this, report("texture")});
}

// Puts the reserve on when it is complete. Otherwise the old look stays, but the white still plays
// if asked for.
void HumanoidPuppetBase::Build(bool whiteIn) {
  HumanoidPuppetToolsBase& tools = GetTools();
  if (tools.Reserve && tools.Reserve->MeshSet && _missingPieces == 0) {
    // This destroys the materials of the old look, so Wear must follow to dress the puppet in the
    // new ones.
    tools.Activate();
    _worn = tools.Costume;
    Wear(tools.Active);
    FinishBuild();
  }
  if (whiteIn) WhiteIn();
}

void HumanoidPuppetBase::Wear(const Hangar& hangar) {
  const CostumeMeshSet& meshes = *hangar.MeshSet;
  meshes.Body.Dress(*Parts.Body, hangar.MaterialSources);
  SetHead(hangar);
  GetHeads().Build();
  // The costume's accessories sit on the hair but take their materials from the costume's palette,
  // so the head has to be set and built first.
  if (Ref<HairSet> hair = GetHeads().AnyHair()) hair->SetAccessories(meshes.Accessory, hangar.MaterialSources);
  RemoveAttachmentParts();
  for (const AttachmentPartsHangar& part : meshes.AttachmentParts) {
    SetAttachmentParts(part.Set, Proportion.Reference.OrderWith(part.Part),
                       SlotMaterials(hangar.MaterialSources, part.PaletteNumbers));
  }
}

// A piece that the hangar lacks is not set, so this leaves the head's present one alone.
void HumanoidPuppetBase::SetHead(const Hangar& hangar) {
  Ref<engine::Transform> head = Bones.Head->Transform();
  if (hangar.FaceSet) GetHeads().SetFace(hangar.FaceSet, head);
  if (hangar.HairSet) GetHeads().SetHair(hangar.HairSet, head);
  if (hangar.ExHeadParts) GetHeads().SetExHeadParts(hangar.ExHeadParts, head);
}

void HumanoidPuppetBase::Metamorphosis(const std::string& key, ErrorCallback action) {
  Costume costume = Dresser().Costume().PickUp(key);
  costume.Has() ? Metamorphosis(costume, std::move(action)) : action(CostumeNotFound);
}

void HumanoidPuppetBase::Metamorphosis(const Costume& data, ErrorCallback action) {
  MetamorphoseBy([this, data](ErrorCallback loaded) { SetCostume(data, std::move(loaded)); }, std::move(action));
}

// Also fit for a failed load: Build then finds no reserve, and the old look is shown again.
void HumanoidPuppetBase::ShowNewLook() {
  Build(true);
  Show();
}

void HumanoidPuppetBase::LoadFaceFromWebRequest(const std::string& name, LoadCallback<FaceSet> action) {
  Dresser().Head().LoadFaceFromWebRequest(name, name, std::move(action));
}

void HumanoidPuppetBase::LoadHairFromWebRequest(const std::string& name, LoadCallback<HairSet> action) {
  Dresser().Hair().LoadHairFromWebRequest(name, name, std::move(action));
}

void HumanoidPuppetBase::LoadExHeadPartsFromWebRequest(const std::string& name, LoadCallback<ExHeadPartsSet> action) {
  Dresser().Head().LoadExHeadPartsFromWebRequest(name, name, std::move(action));
}

void HumanoidPuppetBase::LoadMeshFromWebRequest(const std::string& name, LoadCallback<CostumeMeshSet> action) {
  Dresser().Costume().LoadMeshFromWebRequest(name, name, std::move(action));
}

void HumanoidPuppetBase::LoadTextureFromWebRequest(const std::string& name, LoadCallback<MaterialHangar> action) {
  Dresser().Costume().LoadTextureFromWebRequest(name, name, std::move(action));
}

}  // namespace Corvane::Core3d
