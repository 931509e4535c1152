#pragma once
#include "game/puppet/assets/CharacterSetData.h"
#include "game/puppet/assets/OneSkinData.h"
#include "game/puppet/model/base/PuppetBase.h"

namespace Corvane::Core3d {

// What the creatures can do whose body is one mesh.
class IOneSkinPuppet : public PuppetBase {
public:
  using CharacterSet = engine::Rec<CharacterSetData::Entity>;
  using Skin = engine::Rec<OneSkinData::Entity>;

  // For its motion group. An unknown key gives the first unique enemy.
  virtual void SelectCharacter(int id) = 0;
  virtual void SelectCharacter(const std::string& key) = 0;
  virtual void SelectCharacter(const CharacterSet& set) = 0;

  // It has no skin from the call to the next Build. The answer comes inside the call when the skin is cached.
  virtual void SetSkin(const Ref<OneSkinMeshSet>& meshSet) = 0;
  virtual void SetSkin(const Skin& skin, ErrorCallback action) = 0;
  virtual void SetSkin(const std::string& key, ErrorCallback action) = 0;
  using PuppetBase::Metamorphosis;
  virtual void Metamorphosis(const Skin& data, ErrorCallback action) = 0;

  // Unique puppets: builds it in the colours of an element.
  using PuppetBase::Build;
  virtual void Build(const std::string& /*attributeColorKey*/, bool /*whiteIn*/) {}
  // Omnis and awabi: the nearest of the skin's eye pictures.
  virtual void ChangeEye(int /*index*/) {}

  FIELDS_ON(PuppetBase)
};

}  // namespace Corvane::Core3d
