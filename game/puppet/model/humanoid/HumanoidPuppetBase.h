#pragma once
#include "game/puppet/assets/HairData.h"
#include "game/puppet/assets/HeadData.h"
#include "game/puppet/model/body/HandController.h"
#include "game/puppet/model/body/ProportionRig.h"
#include "game/puppet/model/humanoid/HeadParts.h"
#include "game/puppet/model/humanoid/HumanoidPuppetTools.h"
#include "game/puppet/model/humanoid/IHumanoidPuppet.h"

namespace Corvane::Core3d {

struct CostumeParts {
  Ref<engine::SkinnedRenderer> Body;
  FIELDS(Body)
};

// A puppet that is put together from a costume, a face and hair. Its life: SelectCharacter, SetCostume, Build, the
// initialisations, Show. The kinds fill in the hooks below.
class HumanoidPuppetBase : public IHumanoidPuppet {
public:
  static constexpr const char* ZombieColorPresetName = "zombie";

  HumanoidBoneSet Bones;
  CostumeParts Parts;
  ProportionRig Proportion;
  BothHandsHolder Hand;
  std::vector<Ref<WeaponElement>> Weapons;
  std::vector<Ref<SwingStaticBone>> SwingCollision;  // what the hair stays out of
  std::vector<Ref<SwingDynamicBone>> SwingBone;      // skirt and ribbons

  void OnCreate() override;
  void OnRemove() override;
  virtual HeadPartsBase& GetHeads() = 0;
  HumanoidPuppetToolsBase& GetTools() override = 0;

  std::vector<Ref<engine::SkinnedRenderer>> SkinnedMeshRenderers() const final { return {Parts.Body}; }
  // Of the costume, the head and the weapons.
  SourceList MaterialSources() final;
  void ChangeColor(const ColorSet& parameter) override;
  // The costume's set of that name.
  void ChangeColor(const std::string& key) override;
  void ChangeSpeed(float speed) final;
  Ref<engine::SceneObject> GetAttachObject(AttachJoint joint) final;

  void SelectCharacter(const std::string& key, bool isGround, bool isEquip) final;
  void SelectCharacter(int id, bool isGround, bool isEquip) final;
  void SelectCharacter(const CharacterSet& set, bool isGround, bool isEquip) final;
  void SetProportion(const ProportionRig::Proportion& proportion, bool isGround);
  std::string GetHairAssetName(const std::string& hairStyle) final;

  void SetCostume(const Costume& costume, ErrorCallback action) final;
  void SetCostume(const std::string& key, ErrorCallback action) final;
  void SetCostume(const Ref<CostumeMeshSet>& meshSet) final;
  void DownloadCostume(const Costume& costume, ErrorCallback action) final;
  void DownloadCostume(const std::string& key, ErrorCallback action) final;
  // She keeps her look when nothing has been loaded since the last build, and while a load runs.
  void Build(bool whiteIn) final;
  void Metamorphosis(const Costume& data, ErrorCallback action) final;
  void Metamorphosis(const std::string& key, ErrorCallback action) final;

  using IHumanoidPuppet::InitializationForMotion;
  using IHumanoidPuppet::InitializationForSwingBone;
  void InitializationForMotion() override;
  void InitializationForSwingBone(int id) final;

  void ChangeHand(const HandPose& entity, float duration, ErrorCallback callback = {}) final;
  void ChangeHand(const std::string& key, float duration, ErrorCallback callback = {}) final;
  void ChangeLeftHand(const HandPose& entity, float duration, ErrorCallback callback = {}) final;
  void ChangeLeftHand(const std::string& key, float duration, ErrorCallback callback = {}) final;
  void ChangeRightHand(const HandPose& entity, float duration, ErrorCallback callback = {}) final;
  void ChangeRightHand(const std::string& key, float duration, ErrorCallback callback = {}) final;
  void ChangeBattleHand() final;

  void EquipWeapon(const Ref<WeaponElement>& weapon, bool isLeft) final;
  void EquipWeaponFromPreset() final;
  void EquipPhoneFromPreset() final;
  void RemoveWeapon() final;
  std::vector<Ref<WeaponElement>> GetWeapons() const final;

  void AccessoryShow(int index) final;
  void AccessoryShow(const std::string& key) final;
  void AccessoryShowAll() final;
  void AccessoryHide(int index) final;
  void AccessoryHide(const std::string& key) final;
  void AccessoryHideAll() final;

protected:
  // The presets of the kind.
  virtual const PresetList<CharacterSetData::Entity>& CharacterSets() const;
  virtual engine::Rec<HeadData::Entity> PickUpHead(const std::string& name) const = 0;
  virtual std::string PickUpHair(const std::string& hairStyle, const std::string& hairName) const = 0;
  // Both are called within a build: for the templates of the new head, and when all is in place.
  virtual void SetHead(const HumanoidPuppetToolsBase::ResourceHangar& hangar);
  virtual void FinishBuild() = 0;

  // The ways to the racks.
  virtual void LoadFaceFromWebRequest(const std::string& name, LoadCallback<FaceSet> action);
  virtual void LoadHairFromWebRequest(const std::string& name, LoadCallback<HairSet> action);
  virtual void LoadExHeadPartsFromWebRequest(const std::string& name, LoadCallback<ExHeadPartsSet> action);
  virtual void LoadMeshFromWebRequest(const std::string& name, LoadCallback<CostumeMeshSet> action);
  virtual void LoadTextureFromWebRequest(const std::string& name, LoadCallback<MaterialHangar> action);

private:
  using Hangar = HumanoidPuppetToolsBase::ResourceHangar;
  using HandChange = void (BothHandsHolder::*)(const HandPose&, float, ErrorCallback);

  const BoneSet& GetBones() const final { return Bones; }
  const char* EffectAttachName() const final { return "effect_attach"; }
  void SetShown(bool isShown) final;
  void ShowNewLook() final;
  void ChangeHandByKey(HandChange change, const std::string& key, float duration, ErrorCallback callback);
  void Equip(const std::string& left, const std::string& right);

  // The handler for one piece of the present load: `store` puts it into the reserve.
  template <class T, class Store>
  LoadCallback<T> AwaitPiece(Store store);
  void FailLoad(const std::string& error);
  void Wear(const Hangar& hangar);

  int _load = 0;           // answers bear its number; it changes when a load is replaced or fails
  int _missingPieces = 0;  // of the present load
  Costume _worn;
  FIELDS_ON(IHumanoidPuppet, Bones, Parts, Proportion, Hand, SwingCollision, SwingBone)
};

}  // namespace Corvane::Core3d
