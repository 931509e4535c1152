/*
 * Applies a character's preset to a puppet and passes later changes on to its head, weapons, hands
 * and swinging bones. SelectCharacter comes first: it notes the names of the head's pieces, sets
 * the proportion and stores the preset, from which weapons, phones and battle hands are taken
 * afterwards. Overloads that take a key or an index look up the entry and hand it to the one that
 * does the work. The hair can be absent until a build has put it on, so the code that reaches for
 * it checks.
 */
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"

#include "game/puppet/assets/CharacterSetRack.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/HandRack.h"
#include "game/puppet/assets/ProportionRack.h"
#include "game/puppet/assets/WeaponRack.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/hair/HairSet.h"
#include "game/puppet/model/material/PuppetMetamorphosis.h"
#include "game/puppet/model/parts/AccessorySet.h"
#include "game/puppet/model/parts/WeaponElement.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

namespace Corvane::Core3d {

void HumanoidPuppetBase::OnCreate() {
  IHumanoidPuppet::OnCreate();
  Hand.Left.Behaviour = Hand.Right.Behaviour = this;
  // Maps the bones only where a root is given and the hips are not mapped yet, so a mapping that
  // is already there is kept.
  if (Proportion.Reference.Root && !Proportion.Reference.Hips.IsReady()) Proportion.Reference.AutoMapping();
}

void HumanoidPuppetBase::OnRemove() {
  IHumanoidPuppet::OnRemove();
  GetTools().Clear();
}

void HumanoidPuppetBase::SetShown(bool isShown) {
  IHumanoidPuppet::SetShown(isShown);
  for (auto& weapon : GetWeapons()) isShown ? weapon->Show() : weapon->Hide();
  isShown ? GetHeads().Show() : GetHeads().Hide();
  // The colliders go with the picture, so that a hidden puppet is not hit by rays.
  Collision.SetActive(isShown);
}

SourceList HumanoidPuppetBase::MaterialSources() {
  SourceList sources = GetTools().MaterialSources();
  sources += GetHeads().MaterialSources();
  for (auto& weapon : GetWeapons()) sources += weapon->MaterialSources();
  return sources;
}

void HumanoidPuppetBase::ChangeColor(const ColorSet& parameter) {
  // Takes the sources of the tools and not the puppet's own MaterialSources, which would recolour
  // the head and the weapons too.
  GetTools().Recolor(GetTools().MaterialSources(), parameter);
}

void HumanoidPuppetBase::ChangeColor(const std::string& key) {
  // A key without a set leaves the colours as they are.
  if (ColorSet set = GetTools().Costume->GetColorParameter(key); set.Has()) ChangeColor(set);
}

void HumanoidPuppetBase::ChangeSpeed(float speed) {
  // A change of costume that is under way has to keep pace with the animation.
  if (_metamorphosis) _metamorphosis->SetSpeed(speed);
  IHumanoidPuppet::ChangeSpeed(speed);
}

Ref<engine::SceneObject> HumanoidPuppetBase::GetAttachObject(AttachJoint joint) {
  // Null before the first build: the three joints on the head then answer null, while those of the
  // body come from the bones and do not depend on it.
  Ref<HairSet> hair = GetHeads().AnyHair();
  switch (joint) {
    case AttachJoint::HeadTop:
      return hair ? hair->AccessoryPosition.TopC : nullptr;
    case AttachJoint::Glass:
      return hair ? hair->AccessoryPosition.GrassC : nullptr;
    case AttachJoint::HeadCenter:
      return hair ? hair->AccessoryPosition.HeadC : nullptr;
    case AttachJoint::RightHand:
      return Bones.Weapon.Right;
    case AttachJoint::LeftHand:
      return Bones.Weapon.Left;
    case AttachJoint::RightShoulder:
      return Bones.Shoulder.Right;
    case AttachJoint::LeftShoulder:
      return Bones.Shoulder.Left;
    case AttachJoint::Chest:
      return Bones.Chest;
    case AttachJoint::RightAnkle:
      return Bones.Ankle.Right;
    case AttachJoint::LeftAnkle:
      return Bones.Ankle.Left;
  }
  return {};
}

const PresetList<CharacterSetData::Entity>& HumanoidPuppetBase::CharacterSets() const {
  // The default; a kind with presets of its own overrides it, and keys and indices then refer to
  // that list.
  return Dresser().CharacterSet().MagicalGirls();
}

void HumanoidPuppetBase::SelectCharacter(const std::string& key, bool isGround, bool isEquip) {
  SelectCharacter(IndexOfName(CharacterSets(), key), isGround, isEquip);
}

void HumanoidPuppetBase::SelectCharacter(int id, bool isGround, bool isEquip) {
  SelectCharacter(PickEntry(CharacterSets(), id), isGround, isEquip);
}

void HumanoidPuppetBase::SelectCharacter(const CharacterSet& set, bool isGround, bool isEquip) {
  // A head or proportion that is not found leaves the former one in place instead of clearing it.
  if (auto head = PickUpHead(set->Head); head.Has()) {
    GetHeads().FaceName = head->Face;
    GetHeads().HairName = head->Hair;
    GetHeads().ExHeadPartsName = head->ExHeadParts;
  }
  if (auto size = Dresser().Proportion().PickUp(set->Proportion); size.Has()) SetProportion(size, isGround);
  // The old weapons go even when no new ones are wanted, as Equip only adds.
  RemoveWeapon();
  if (isEquip) Equip(set->LeftWeapon, set->RightWeapon);
  // New weapons stay out of sight until Show brings them out together with the rest of her.
  for (auto& weapon : Weapons) weapon->Hide();
  // Stored only here, so the steps above have to read from `set`: Preset still names the former
  // character there.
  GetTools().Preset = set;
}

void HumanoidPuppetBase::SetProportion(const ProportionRig::Proportion& proportion, bool isGround) {
  // The reference pose is set up on first use, and has to be ready before a proportion is applied
  // to it.
  if (!Proportion.Reference.IsReady()) Proportion.Reference.Initialization();
  Proportion.Excute(proportion, isGround);
}

std::string HumanoidPuppetBase::GetHairAssetName(const std::string& hairStyle) {
  // Without a hair name there is nothing to look up, and the answer is an empty name.
  return GetHeads().HairName.empty() ? "" : PickUpHair(hairStyle, GetHeads().HairName);
}

void HumanoidPuppetBase::InitializationForMotion() {
  PlayAttachmentParts();
  if (Ref<HairSet> hair = GetHeads().AnyHair()) hair->InitializationForMotion();
}

void HumanoidPuppetBase::InitializationForSwingBone(int id) {
  for (auto& bone : SwingBone) {
    // One that entered its group again would take its present pose for its rest.
    bool isInGroup = bone->Manager && std::ranges::count(bone->Manager->GetGroup(id).GetDynamicBones(), bone) > 0;
    if (!isInGroup) bone->Initialize(id);
  }
  IHumanoidPuppet::InitializationForSwingBone(id);
  Ref<HairSet> hair = GetHeads().AnyHair();
  if (!hair) return;
  hair->InitializationForSwingBone();
  // Obstacles are entered under the hair's instance ID and not under `id`, which ties them to this
  // very hair; after new hair has been put on, this has to run again.
  for (auto& obstacle : SwingCollision) obstacle->Initialize(hair->InstanceID());
}

void HumanoidPuppetBase::ChangeHand(const HandPose& entity, float duration, ErrorCallback callback) {
  Hand.Change(entity, duration, std::move(callback));
}

void HumanoidPuppetBase::ChangeHand(const std::string& key, float duration, ErrorCallback callback) {
  ChangeHandByKey(&BothHandsHolder::Change, key, duration, std::move(callback));
}

void HumanoidPuppetBase::ChangeLeftHand(const HandPose& entity, float duration, ErrorCallback callback) {
  Hand.ChangeLeft(entity, duration, std::move(callback));
}

void HumanoidPuppetBase::ChangeLeftHand(const std::string& key, float duration, ErrorCallback callback) {
  ChangeHandByKey(&BothHandsHolder::ChangeLeft, key, duration, std::move(callback));
}

void HumanoidPuppetBase::ChangeRightHand(const HandPose& entity, float duration, ErrorCallback callback) {
  Hand.ChangeRight(entity, duration, std::move(callback));
}

void HumanoidPuppetBase::ChangeRightHand(const std::string& key, float duration, ErrorCallback callback) {
  ChangeHandByKey(&BothHandsHolder::ChangeRight, key, duration, std::move(callback));
}

// The member pointer chooses both hands or one, so that the three overloads by key share the
// lookup and its error.
void HumanoidPuppetBase::ChangeHandByKey(HandChange change, const std::string& key, float duration,
                                         ErrorCallback callback) {
  HandPose pose = Dresser().Hand().PickUp(key);
  // An unknown key is answered at once, and the hands keep their pose.
  if (!pose.Has()) return callback("hand not found");
  (Hand.*change)(pose, duration, std::move(callback));
}

void HumanoidPuppetBase::ChangeBattleHand() {
  // Looked up by the preset's name, so a character has to be selected first; without an entry both
  // hands stay as they are.
  auto hands = Dresser().Hand().PickUpHandSet(GetTools().Preset->Name);
  if (!hands.Has()) return;
  ChangeLeftHand(hands->LeftHandKey, 0);
  ChangeRightHand(hands->RightHandKey, 0);
}

void HumanoidPuppetBase::EquipWeapon(const Ref<WeaponElement>& weapon, bool isLeft) {
  // A weapon that is not there is passed over without an error.
  if (!weapon) return;
  weapon->Transform()->SetParent((isLeft ? Bones.Weapon.Left : Bones.Weapon.Right)->Transform(), false);
  // Has to follow SetParent, as the layer is taken from the new parent.
  TakeParentLayer(weapon->SceneObject());
  Weapons.push_back(weapon);
}

void HumanoidPuppetBase::EquipWeaponFromPreset() {
  // Adds to what she already holds; RemoveWeapon has to come first where the things are to be
  // exchanged.
  Equip(GetTools().Preset->LeftWeapon, GetTools().Preset->RightWeapon);
}

void HumanoidPuppetBase::EquipPhoneFromPreset() { Equip(GetTools().Preset->LeftPhone, GetTools().Preset->RightPhone); }

void HumanoidPuppetBase::Equip(const std::string& left, const std::string& right) {
  const Ref<WeaponRack>& rack = Dresser().Weapon();
  if (!rack) return;
  // An empty name leaves that hand as it is, so a preset can arm one side only.
  if (!left.empty()) EquipWeapon(rack->PickUp(left), true);
  if (!right.empty()) EquipWeapon(rack->PickUp(right), false);
}

void HumanoidPuppetBase::RemoveWeapon() { RemovePieces(Weapons); }

// Leaves out weapons that have been removed elsewhere, so callers can use each entry without a
// check.
std::vector<Ref<WeaponElement>> HumanoidPuppetBase::GetWeapons() const { return Living(Weapons); }

// An index, a key or no argument chooses which parts are meant. The accessories are gathered at
// the time of the call, so pieces that a later build brings are not affected.
void HumanoidPuppetBase::AccessoryShow(int index) { PartChoice(index).SetDisplay(GetHeads().Accessories(), true); }

void HumanoidPuppetBase::AccessoryShow(const std::string& key) {
  PartChoice(key).SetDisplay(GetHeads().Accessories(), true);
}

void HumanoidPuppetBase::AccessoryShowAll() { PartChoice().SetDisplay(GetHeads().Accessories(), true); }

void HumanoidPuppetBase::AccessoryHide(int index) { PartChoice(index).SetDisplay(GetHeads().Accessories(), false); }

void HumanoidPuppetBase::AccessoryHide(const std::string& key) {
  PartChoice(key).SetDisplay(GetHeads().Accessories(), false);
}

void HumanoidPuppetBase::AccessoryHideAll() { PartChoice().SetDisplay(GetHeads().Accessories(), false); }

}  // namespace Corvane::Core3d
