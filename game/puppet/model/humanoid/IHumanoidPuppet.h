#pragma once
#include "game/puppet/assets/CharacterSetData.h"
#include "game/puppet/assets/CostumeData.h"
#include "game/puppet/assets/HandData.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/puppet/model/expression/BlendShapeChanger.h"

namespace Corvane::Core3d {

// What facial, burst and simple puppets can do. What is marked for one kind does nothing on the others.
class IHumanoidPuppet : public PuppetBase {
public:
  using CharacterSet = engine::Rec<CharacterSetData::Entity>;
  using Costume = engine::Rec<CostumeData::Entity>;
  using HandPose = engine::Rec<HandData::Entity>;

  // Her head, her build and, with `isEquip`, her weapons, which stay hidden until she is shown. `isGround` stands her
  // on her feet. An unknown key gives the first character.
  virtual void SelectCharacter(const std::string& key, bool isGround, bool isEquip) = 0;
  virtual void SelectCharacter(int id, bool isGround, bool isEquip) = 0;
  virtual void SelectCharacter(const CharacterSet& set, bool isGround, bool isEquip) = 0;
  virtual std::string GetHairAssetName(const std::string& hairStyle) = 0;

  // Loads it for the next Build; her look stays until then. The answer comes inside the call when all is cached. A
  // later load replaces this one, and its end is told to both callers.
  virtual void SetCostume(const Costume& costume, ErrorCallback action) = 0;
  virtual void SetCostume(const std::string& key, ErrorCallback action) = 0;
  // A body with the recipes that it brings along.
  virtual void SetCostume(const Ref<CostumeMeshSet>& meshSet) = 0;
  // Only into the racks' caches. Each failure is told, success once.
  virtual void DownloadCostume(const Costume& costume, ErrorCallback action) = 0;
  virtual void DownloadCostume(const std::string& key, ErrorCallback action) = 0;
  using PuppetBase::Metamorphosis;
  virtual void Metamorphosis(const Costume& data, ErrorCallback action) = 0;

  virtual void ChangeHand(const HandPose& entity, float duration, ErrorCallback callback = {}) = 0;
  virtual void ChangeHand(const std::string& key, float duration, ErrorCallback callback = {}) = 0;
  virtual void ChangeLeftHand(const HandPose& entity, float duration, ErrorCallback callback = {}) = 0;
  virtual void ChangeLeftHand(const std::string& key, float duration, ErrorCallback callback = {}) = 0;
  virtual void ChangeRightHand(const HandPose& entity, float duration, ErrorCallback callback = {}) = 0;
  virtual void ChangeRightHand(const std::string& key, float duration, ErrorCallback callback = {}) = 0;
  // The hands with which her character fights.
  virtual void ChangeBattleHand() = 0;

  // Beside what she holds already.
  virtual void EquipWeapon(const Ref<WeaponElement>& weapon, bool isLeft) = 0;
  virtual void EquipWeaponFromPreset() = 0;
  virtual void EquipPhoneFromPreset() = 0;
  virtual void RemoveWeapon() = 0;
  virtual std::vector<Ref<WeaponElement>> GetWeapons() const = 0;

  virtual void AccessoryShow(int index) = 0;
  virtual void AccessoryShow(const std::string& key) = 0;
  virtual void AccessoryShowAll() = 0;
  virtual void AccessoryHide(int index) = 0;
  virtual void AccessoryHide(const std::string& key) = 0;
  virtual void AccessoryHideAll() = 0;

  // Burst puppets. The ex look is chosen before the costume, and for good.
  virtual bool IsBurst() const { return false; }
  virtual bool IsExMode() const { return false; }
  virtual void Burst(bool /*isBurst*/) {}
  virtual void ExMode() {}

  // Facial puppets. The face and its controller are new after every build.
  virtual bool IsFight() const { return false; }
  virtual void Fight(bool /*isFight*/) {}
  virtual Ref<FacialSet> GetFacialSet() const { return {}; }
  virtual Ref<FacialExpressionsController> GetFacialExpressionsController() const { return {}; }
  virtual Ref<LookAtController> GetLookAt() const { return {}; }
  virtual void ChangeDefaultFacialExpressions(float /*duration*/, BlendShapeChangerBase::ChangeKind,
                                              engine::Callback callback) {
    callback();
  }
  virtual void Comic(int /*index*/) {}
  virtual void Realistic() {}

  FIELDS_ON(PuppetBase)
};

}  // namespace Corvane::Core3d
