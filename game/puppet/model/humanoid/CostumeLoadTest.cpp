/*
 * Checks how puppets change costume when pieces come late, out of order or with errors.
 * PatientPuppet keeps the racks' answers in Held; a test takes them through Ask or Arrived and
 * calls them in its own order, an empty text meaning success. Heard empties what callers were told
 * so far, while Wears and HuesOf read the result from the body and its materials. The later tests
 * start with dressed puppets and check that looks, layers and hidden pieces outlast a change and
 * that twins share no state.
 */
#include "engine/render/SkinnedRenderer.h"
#include "game/puppet/model/base/ModelTest.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/BurstFaceSet.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/hair/HairSet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/CostumeMeshSet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"
#include "game/puppet/model/material/MaterialHangar.h"
#include "game/puppet/model/parts/AccessorySet.h"
#include "game/puppet/model/parts/AttachmentSet.h"
#include "game/puppet/model/parts/WeaponElement.h"
#include "game/puppet/model/swing/SwingManager.h"

namespace Corvane::Core3d {

namespace {

// The racks' answers reach her only when the test lets them.
class PatientPuppet : public BurstPuppet {
public:
  // In the order of the requests; each takes the error that it is to report.
  std::vector<std::function<void(const std::string&)>> Held;

private:
  // Wraps a callback so that the rack's answer is stored instead of delivered. The stored reply
  // passes on the error that the test gives it, and a piece only when that error is empty.
  template <class T>
  LoadCallback<T> Hold(LoadCallback<T> action) {
    // The place is taken before the request goes out, so Held keeps the order of the requests even
    // if the racks answer in another order or at once.
    size_t place = Held.size();
    Held.emplace_back();
    return {*this, [=, this](const std::string&, Ref<T> piece) {
              Held[place] = [=](const std::string& error) { action(error, error.empty() ? piece : nullptr); };
            }};
  }
  void LoadFaceFromWebRequest(const std::string& name, LoadCallback<FaceSet> action) override {
    BurstPuppet::LoadFaceFromWebRequest(name, Hold(action));
  }
  void LoadHairFromWebRequest(const std::string& name, LoadCallback<HairSet> action) override {
    BurstPuppet::LoadHairFromWebRequest(name, Hold(action));
  }
  void LoadExHeadPartsFromWebRequest(const std::string& name, LoadCallback<ExHeadPartsSet> action) override {
    BurstPuppet::LoadExHeadPartsFromWebRequest(name, Hold(action));
  }
  void LoadMeshFromWebRequest(const std::string& name, LoadCallback<CostumeMeshSet> action) override {
    BurstPuppet::LoadMeshFromWebRequest(name, Hold(action));
  }
  void LoadTextureFromWebRequest(const std::string& name, LoadCallback<MaterialHangar> action) override {
    BurstPuppet::LoadTextureFromWebRequest(name, Hold(action));
  }
};

class CostumeLoadTest : public ModelTest {
protected:
  using Replies = std::vector<std::function<void(const std::string&)>>;
  using Property = MaterialSource::Property;
  // Indexes into the replies of SetCostume for a puppet with a character and without ex mode. Ex
  // mode adds a fifth request, and DownloadCostume asks for no face, so these numbers don't fit
  // there.
  enum Piece { Face, Hair, Mesh, Texture };

  // Puts a PatientPuppet on the object of a copied template and lends it the template's bones,
  // parts and proportion. The character is chosen here because without one no face or hair would
  // be requested.
  static Ref<PatientPuppet> Patient() {
    auto bearer = Copy<BurstPuppet>(Templates::BurstPuppet());
    Ref<PatientPuppet> puppet = bearer->SceneObject()->Add<PatientPuppet>();
    puppet->Bones = bearer->Bones;
    puppet->Parts = bearer->Parts;
    puppet->Proportion = bearer->Proportion;
    puppet->SelectCharacter("iroha", /*isGround=*/false, /*isEquip=*/false);
    return puppet;
  }
  // Waits until each requested place has its answer, then empties Held so that the next load
  // counts from 0 again.
  static Replies Arrived(PatientPuppet& puppet) {
    StepUntil([&] { return std::ranges::all_of(puppet.Held, [](auto& reply) { return bool(reply); }); });
    return std::exchange(puppet.Held, {});
  }
  // Returns with the load still open: the racks have answered, but the puppet learns nothing until
  // the test calls the replies.
  Replies Ask(PatientPuppet& puppet, const std::string& costume) {
    puppet.SetCostume(costume, Note());
    return Arrived(puppet);
  }
  // Takes the answers away as it reads them, so each check sees just what came since the last one.
  Texts Heard() { return std::exchange(_answers, {}); }

  // By what is on her body, not by what she believes.
  static bool Wears(HumanoidPuppetBase& puppet, const std::string& costume) {
    Ref<engine::Mesh> mesh;
    Ref<engine::Texture> texture;
    // Asks the rack for the costume once more and compares by identity, which relies on the rack
    // handing out the same mesh and texture that the puppet got.
    Racks().Costume().LoadMeshFromWebRequest(costume, costume,
                                             {puppet, [&](auto&, Ref<CostumeMeshSet> set) { mesh = set->Body.Mesh; }});
    Racks().Costume().LoadTextureFromWebRequest(costume, costume, {puppet, [&](auto&, Ref<MaterialHangar> set) {
                                                                     texture = set->MaterialSources[0].Main.Texture;
                                                                   }});
    // The callbacks write to locals of this function, so it must not go on before both have come.
    StepUntil([&] { return mesh && texture; });
    const engine::SkinnedRenderer& body = *puppet.Parts.Body;
    return body.Mesh() == mesh && body.SharedMaterials().at(0) && body.SharedMaterials()[0]->MainTexture() == texture;
  }
  // Lists four numbers for each material in the order of the materials, so two materials give
  // eight, and two puppets compare equal only if they have as many materials in the same order.
  static std::vector<float> HuesOf(IPuppet& puppet) {
    std::vector<float> hues;
    for (auto& material : puppet.Materials()) {
      for (auto* property :
           {Property::MaskGreenHue, Property::MaskGreenBrightness, Property::AdditiveValue, Property::OutlineWidth})
        hues.push_back(material->GetFloat(property));
    }
    return hues;
  }
};

TEST_F(CostumeLoadTest, EndsWithTheLastPieceInWhateverOrderTheyCome) {
  auto puppet = Patient();
  puppet->ExMode();
  // Has to start sorted: next_permutation then runs through all 120 orders of the five pieces and
  // reports false when it wraps round.
  std::vector<int> order{0, 1, 2, 3, 4};
  std::string worn = "c_ur01", next = "c_unw01";
  do {
    Replies replies = Ask(*puppet, next);
    ASSERT_EQ(replies.size(), order.size());
    for (int piece : order) {
      // Checked ahead of each reply, so an answer after the first, second, third or fourth piece
      // would fail here; it may come with the fifth only.
      EXPECT_EQ(Heard(), Texts{});
      replies[piece]("");
    }
    ASSERT_EQ(Heard(), Texts{""});
    puppet->Build(false);
    ASSERT_TRUE(Wears(*puppet, next));
    ASSERT_TRUE(puppet->Heads.ExHeadParts && puppet->Heads.Face->MakeUp.IsExMode());
    // Worn and next trade places, so each round changes to a costume other than the one on her
    // body.
    std::swap(worn, next);
  } while (std::ranges::next_permutation(order).found);
  EXPECT_EQ(puppet->Tools.ColorParameter->Name, "zombie");
  // One hair is left after 120 changes, so each change took the old copy away.
  EXPECT_EQ(puppet->SceneObject()->GetBelow<HairSet>(true).size(), 1u);
}

TEST_F(CostumeLoadTest, ALaterLoadTakesOverAndBothCallersHearOfItOnce) {
  auto puppet = Patient();
  Replies first = Ask(*puppet, "c_ur01");
  // Three of four pieces are in when the second load starts, so the first is one reply short of
  // its end.
  for (Piece piece : {Face, Hair, Mesh}) first[piece]("");
  Replies second = Ask(*puppet, "c_sr01");
  for (Piece piece : {Face, Hair, Texture}) second[piece]("");
  // Belongs to the load that was taken over, so neither its error nor its arrival may count; the
  // second load still lacks its mesh and nobody is told anything.
  first[Texture]("late and lost");
  puppet->Build(false);
  EXPECT_EQ(Heard(), Texts{});
  EXPECT_FALSE(puppet->Parts.Body->Mesh());

  second[Mesh]("");
  // One reply ends the load for both callers, hence two empty answers.
  EXPECT_EQ(Heard(), (Texts{"", ""}));
  puppet->Build(false);
  puppet->Build(false);  // as the other caller will
  EXPECT_TRUE(Wears(*puppet, "c_sr01"));
}

TEST_F(CostumeLoadTest, AFailureIsToldOnceAndLeavesNothingForTheNextLoad) {
  auto puppet = Patient();
  // Dresses her fully first, so that the failure below has a costume to fall back on.
  for (auto& reply : Ask(*puppet, "c_unw01")) reply("");
  puppet->Build(false);
  Heard();

  Replies failed = Ask(*puppet, "c_ur01");
  failed[Mesh]("");
  // The first error is told at once although the texture is still out; the second error of the
  // same load stays silent.
  failed[Face]("no face");
  failed[Hair]("no hair");
  EXPECT_EQ(Heard(), Texts{"no face"});
  puppet->Build(false);
  EXPECT_TRUE(Wears(*puppet, "c_unw01"));
  EXPECT_EQ(puppet->Tools.Costume->Name, "c_unw01");

  Replies next = Ask(*puppet, "c_sr01");
  // A straggler of the failed load. If it counted for the new one, that would end after Face and
  // Hair with the wrong texture, or be told too early.
  failed[Texture]("");
  for (Piece piece : {Face, Hair, Texture}) next[piece]("");
  EXPECT_EQ(Heard(), Texts{});
  next[Mesh]("");
  puppet->Build(false);
  EXPECT_TRUE(Wears(*puppet, "c_sr01"));

  Replies orphans = Ask(*puppet, "c_mag01");
  // Throws away the success of the load before, so that the last check sees nothing but the
  // orphans.
  Heard();
  engine::DestroyNow(puppet->SceneObject());
  // The replies were moved out of Held and can still be called, but their callbacks belong to a
  // destroyed puppet and must not reach the caller.
  for (auto& reply : orphans) reply("");
  EXPECT_EQ(Heard(), Texts{});
}

TEST_F(CostumeLoadTest, ADownloadAheadTellsEachFailureOrOneSuccess) {
  auto puppet = Patient();
  // Errors stand in the order of the requests: hair, mesh, texture. The second row fails twice and
  // is told twice, without a success; the first is told once for all three.
  const std::pair<Texts, Texts> cases[] = {
      {{"", "", ""}, {""}},
      {{"x", "x", ""}, {"download costume error with hair", "download costume error with mesh"}},
      {{"", "", "x"}, {"download costume error with texture"}}};
  for (auto& [errors, told] : cases) {
    puppet->DownloadCostume("c_mag01", Note());
    Replies replies = Arrived(*puppet);
    for (size_t i = 0; i < errors.size(); i++) replies.at(i)(errors[i]);
    EXPECT_EQ(Heard(), told);
  }
  // Downloading ahead leaves no change of costume waiting on the puppet, not even after the round
  // that succeeded.
  EXPECT_FALSE(puppet->Tools.Reserve);
}

TEST_F(CostumeLoadTest, WhatIsCachedOrUnknownIsAnsweredInsideTheCall) {
  // Fills the cache with this costume; the puppet itself isn't used any further.
  Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_mag01");
  auto headless = Copy<BurstPuppet>(Templates::BurstPuppet());  // without a character she asks for no face or hair
  headless->SetCostume("c_mag01", Note());
  headless->SetCostume("cape", Note());
  headless->SetCostume(IHumanoidPuppet::Costume(), Note());
  headless->Metamorphosis("cape", Note());
  headless->DownloadCostume("cape", Note());
  headless->ChangeHand("claw", 0, Note());
  // No step runs between the calls and this check, so an answer that came a frame later would be
  // missing. The texts stand in the order of the calls.
  EXPECT_EQ(Heard(), (Texts{"", "costume not found.", "costume entity null", "costume not found.",
                            "download costume not found.", "hand not found"}));
  // The failed requests after the first must not have dropped the costume that was already loaded.
  headless->Build(false);
  EXPECT_TRUE(Wears(*headless, "c_mag01"));
}

TEST_F(CostumeLoadTest, APaletteNumberOutsideOfThePaletteIsLoggedAndLeavesItsSlotEmpty) {
  Ref<CostumeMeshSet> set = engine::SceneObject::New("odd")->Add<CostumeMeshSet>();
  set->MaterialPalette.resize(3);
  // Three recipes allow the numbers 0 to 2. The mesh slots ask for 2, 3 and 0, so the first slot
  // gets the third material, the middle one stays empty and the last gets the first.
  set->Body = {engine::Mesh::New(), {2, 3, 0}};
  auto puppet = Copy<SimplePuppet>(Templates::SimplePuppet());
  // Has to be announced before the costume is set, since the error is logged while it is being put
  // on.
  engine::ExpectError("The palette has no number 3");
  puppet->SetCostume(set);
  puppet->Build(false);
  MaterialList built = puppet->Materials();
  EXPECT_EQ(puppet->Parts.Body->SharedMaterials(), (MaterialList{built.at(2), {}, built.at(0)}));
  // The set's own recipe stays unbuilt, because the puppet builds from copies.
  EXPECT_FALSE(set->MaterialPalette[0].IsBuild());
}

TEST_F(CostumeLoadTest, AFailedTransformationFadesBackAlsoWhenSheIsFrozen) {
  auto puppet = Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_unw01");
  const std::vector<float> before = HuesOf(*puppet);
  auto lost = IHumanoidPuppet::Costume::New(*Racks().Costume().PickUp("c_ur01"));
  // The mesh can still be found but the texture can't, so the change fails after it has begun.
  lost.Edit().TextureName = "lost";
  puppet->ChangeSpeed(0);
  puppet->Metamorphosis(lost, Note());
  EXPECT_NE(Answers(), Texts{""});
  EXPECT_FALSE(puppet->IsMetamorphosing());
  EXPECT_TRUE(Wears(*puppet, "c_unw01"));
  // Equal numbers mean that the fade was fully undone, not merely stopped.
  EXPECT_EQ(HuesOf(*puppet), before);

  puppet->Metamorphosis("c_ur01", Note());
  EXPECT_EQ(Answers(), Texts{""});
  EXPECT_TRUE(Wears(*puppet, "c_ur01"));
  for (auto& material : puppet->Materials()) EXPECT_EQ(material->GetFloat(Property::AdditiveValue), 1);
  // The test never raises the speed from 0 again, so these ten steps show that the fade doesn't
  // wait for it.
  EXPECT_EQ(StepUntil([&] { return !puppet->IsMetamorphosing(); }), 10);
}

TEST_F(CostumeLoadTest, WhoBlinkedGoesOnBlinkingInAnotherDress) {
  auto puppet = Humanoid<FacialPuppet>(Templates::FacialPuppet(), "iroha", "c_unw01");
  // Fetched anew at each use, because a change of costume replaces the face and its controller
  // with it.
  auto face = [&] { return puppet->GetFacialExpressionsController(); };
  Dress(*puppet, "c_sr01");
  // She hadn't blinked before, so the change must not start it either.
  EXPECT_FALSE(face()->IsBlink());
  face()->SetBlinkSetting(7, 8, 0.2f);
  face()->Blink();
  Dress(*puppet, "c_ur01");
  ASSERT_TRUE(face()->Blinking());
  EXPECT_EQ(face()->Blinking()->CloseIntervalMin, 7);
}

TEST_F(CostumeLoadTest, WhateverIsDoneToOnePuppetLeavesHerTwinAlone) {
  auto one = Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_ur01");
  auto twin = Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_ur01");
  const std::vector<float> before = HuesOf(*twin);
  ASSERT_EQ(HuesOf(*one), before);
  // Equal looks aren't enough: a shared material would carry a colour from one puppet to the
  // other.
  for (auto& material : one->Materials()) EXPECT_EQ(std::ranges::count(twin->Materials(), material), 0);

  one->ChangeColor("zombie");
  one->Burst(true);
  one->ChangeOutlineWidth(0.05f);
  one->Build(true);
  one->AttachmentPartsHideAll();
  EXPECT_NE(HuesOf(*one), before);
  // Destroying one must not take down anything that the twin still draws with.
  engine::DestroyNow(one->SceneObject());
  EXPECT_EQ(HuesOf(*twin), before);
  EXPECT_TRUE(twin->AttachmentParts.at(0)->MeshObject->Enabled());
  // A third puppet made afterwards shows that the template and the cached costume weren't altered
  // either.
  EXPECT_EQ(HuesOf(*Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_ur01")), before);
}

TEST_F(CostumeLoadTest, LookLayerAndSwingOutlastAChangeOfCostume) {
  auto burst = Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_unw01");
  burst->Burst(true);
  const size_t groups = SwingManager::Instance().GetGroupList().size();
  Dress(*burst, "c_mag01");
  EXPECT_TRUE(burst->IsBurst());
  EXPECT_TRUE(burst->Weapons.at(0)->Parameter.IsBurst());
  EXPECT_EQ(burst->Materials()[0]->GetColor(Property::OutlineColor), burst->Tools.BurstParameter.Outline);
  // The same count means that the groups of the old pieces were removed when the new ones were
  // entered.
  EXPECT_EQ(SwingManager::Instance().GetGroupList().size(), groups);
  EXPECT_EQ(SwingManager::Instance().GetGroup(burst->Heads.Hair->InstanceID()).GetStaticBones(), burst->SwingCollision);
  EXPECT_EQ(SwingManager::Instance().GetGroup(burst->InstanceId()).GetDynamicBones().size(), burst->SwingBone.size());

  auto facial = Humanoid<FacialPuppet>(Templates::FacialPuppet(), "hanabi", "c_unw0a");
  facial->Fight(true);
  // Set on the nodes that exist now; the pieces of the next costume and the phone come later and
  // must take the layer over from her.
  for (auto& node : facial->SceneObject()->GetBelow<engine::Transform>(true)) node->SceneObject()->SetLayer(16);
  Dress(*facial, "c_ur0a");
  facial->EquipPhoneFromPreset();
  EXPECT_TRUE(facial->IsFight());
  EXPECT_FALSE(facial->Heads.Face->Eyebrow.SkinnedMeshRenderer->Enabled());
  for (auto& renderer : facial->SceneObject()->GetBelow<engine::Renderer>(true))
    EXPECT_EQ(renderer->SceneObject()->Layer(), 16) << renderer->SceneObject()->Name();
}

TEST_F(CostumeLoadTest, PiecesThatWereHiddenStaySoWhenSheIsShown) {
  auto girl = Humanoid<FacialPuppet>(Templates::FacialPuppet(), "iroha", "c_ur01");
  Ref<engine::Renderer> wings = girl->AttachmentParts.at(0)->MeshObject,
                        halo = girl->Heads.Accessories().at(0)->MeshObject;
  // Neither the number 1 nor the name "hat" fits a piece here, so both calls change nothing.
  girl->AttachmentPartsHide(1);
  girl->AccessoryHide("hat");
  EXPECT_TRUE(wings->Enabled() && halo->Enabled());
  girl->AttachmentPartsHide("wings");
  girl->AccessoryHide(0);
  girl->Hide();
  // Asked for while she is hidden, so the new anchor must start inactive and wake with Show.
  Ref<engine::SceneObject> anchor = girl->GetEffectAttachObject(girl->Bones.Chest);
  EXPECT_FALSE(anchor->IsActive());
  girl->Show();
  EXPECT_TRUE(anchor->IsActive());
  // A second request for the same bone gives the anchor made before, and an empty bone falls back
  // to EffectAttach.
  EXPECT_EQ(girl->GetEffectAttachObject(girl->Bones.Chest), anchor);
  EXPECT_EQ(girl->GetEffectAttachObject({}), girl->Bones.EffectAttach);
  EXPECT_FALSE(wings->Enabled() || halo->Enabled());
  girl->AttachmentPartsShow(0);
  girl->AccessoryShowAll();
  EXPECT_TRUE(wings->Enabled() && halo->Enabled());
}

TEST_F(CostumeLoadTest, AnEnemyInAGirlsCostumeTakesNoColoursButThoseOfCosplay) {
  auto imp = Humanoid<SimplePuppet>(Templates::SimplePuppet(), "en01", "en_imp01");
  imp->ChangeColor("fire");
  // No such colour exists for her, so "fire" must stay, also when the same costume is put on
  // again.
  imp->ChangeColor("plaid");
  const std::vector<float> fiery = HuesOf(*imp);
  Dress(*imp, "en_imp01");
  EXPECT_EQ(imp->Tools.ColorParameter->Name, "fire");
  EXPECT_EQ(HuesOf(*imp), fiery);
  Dress(*imp, "c_mag01");
  // In a girl's costume "water" is refused and "cosplay" stays.
  imp->ChangeColor("water");
  EXPECT_EQ(imp->Tools.ColorParameter->Name, "cosplay");
}

TEST_F(CostumeLoadTest, ALoadPastTheCacheGivesTheSetOrAnError) {
  Ref<CostumeMeshSet> meshes;
  PuppetToolsBase::LoadMeshFromWebRequest(
      "c_mag01", "c_mag01", {engine::App::Owner(), [&](auto&, Ref<CostumeMeshSet> set) { meshes = set; }});
  // The second name doesn't match the bundle, so this load must end with an error, while the one
  // above gives a set.
  PuppetToolsBase::LoadTextureFromWebRequest("c_mag01", "other",
                                             {engine::App::Owner(), [&](auto& error, auto) { Note()(error); }});
  EXPECT_NE(Answers(), Texts{""});
  StepUntil([&] { return meshes != nullptr; });
}

}  // namespace

}  // namespace Corvane::Core3d
