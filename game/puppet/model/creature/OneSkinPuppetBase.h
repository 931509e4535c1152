#pragma once
#include "game/puppet/model/body/DynamicProportionRig.h"
#include "game/puppet/model/creature/IOneSkinPuppet.h"
#include "game/puppet/model/creature/OneSkinPuppetTools.h"

namespace Corvane::Core3d {

// A creature: one skinned mesh on the skeleton of its kind. Its life: SetSkin, Build, Show.
class OneSkinPuppetBase : public IOneSkinPuppet {
public:
  OneSkinBoneSet Bones;
  Ref<engine::SkinnedRenderer> Body;
  DynamicProportionRig Proportion;

  void OnRemove() override;
  OneSkinPuppetToolsBase& GetTools() override = 0;

  std::vector<Ref<engine::SkinnedRenderer>> SkinnedMeshRenderers() const final { return {Body}; }
  SourceList MaterialSources() final { return GetTools().MaterialSources(); }
  void ChangeColor(const ColorSet&) override {}
  void ChangeColor(const std::string&) override {}
  Ref<engine::SceneObject> GetAttachObject(AttachJoint) final { return Bones.JointRoot; }

  void SelectCharacter(int id) final;
  void SelectCharacter(const std::string& key) final;
  void SelectCharacter(const CharacterSet& set) final { GetTools().Preset = set; }

  void SetSkin(const Ref<OneSkinMeshSet>& meshSet) final;
  void SetSkin(const Skin& skin, ErrorCallback action) final;
  void SetSkin(const std::string& key, ErrorCallback action) final;
  using IOneSkinPuppet::Build;
  // Nothing without a skin.
  void Build(bool whiteIn) final;
  void Metamorphosis(const Skin& data, ErrorCallback action) final;
  void Metamorphosis(const std::string& key, ErrorCallback action) final;

protected:
  virtual Skin PickUpSkin(const std::string& key) const = 0;

private:
  const BoneSet& GetBones() const final { return Bones; }
  // The present skin stays until the new one has come.
  void LoadOneSkinFromWebRequest(const Skin& skin, ErrorCallback action);

  int _load = 0;  // answers bear its number
  FIELDS_ON(IOneSkinPuppet, Bones, Body, Proportion)
};

}  // namespace Corvane::Core3d
