/*
 * Sets up a unit on the stage and works out where it, its voices, its effects and its strikes
 * belong. SetPuppetWithIndividual has to come before the calls that use the model, since it fills
 * _ipuppet, the scale and the motions. StandAside and ComeBack share a counter and a saved place,
 * and Place hides that absence from those who aim at the unit.
 */
#include "game/battle/direction/puppet/BattlePuppet.h"

#include "game/audio/SoundManager.h"
#include "game/battle/direction/puppet/BattleMotionFadeMaster.h"
#include "game/battle/direction/puppet/BattlePuppetScaleMaster.h"
#include "game/battle/direction/puppet/CharacterLocator.h"
#include "game/core/GenericUtility.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Sound.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"

REGISTER(BattlePuppet);

namespace {

constexpr float SmallestScale = 0.1f, LargestScale = 10;

// Takes the costume's own location only when the sound manager knows it; the fallback is returned
// unchecked. Both names are lowered, so a costume "C_X" is looked up as prefix + "c_x".
std::string VoiceLocation(const std::string& prefix, const std::string& costumeId, const std::string& fallback) {
  std::string own = prefix + StringExtensions::ToLower(costumeId);
  return Common::Sound().ContainsVoiceJukeboxLocation(own) ? own : prefix + StringExtensions::ToLower(fallback);
}

}  // namespace

BattlePuppet& BattlePuppet::SetPuppetWithIndividual(const CharacterSet& unit,
                                                    const engine::Ref<engine::Transform>& baseTransfrom,
                                                    bool resetPosition) {
  _unit = unit;
  resetPosition ? GenericUtility::SetParentInit(baseTransfrom, Transform())
                : baseTransfrom->SetParent(Transform(), true);
  _ipuppet = baseTransfrom->SceneObject()->Get<Corvane::Core3d::PuppetBase>();

  // Anything below 0.1, zero included, becomes 1 and not 0.1, while 25 is cut to 10. The offsets
  // and effect sizes divide by Scale(), so it must not be zero.
  _unit.Scale = unit.Scale < SmallestScale ? 1 : std::min(unit.Scale, LargestScale);
  Transform()->SetLocalScale({Scale(), Scale(), Scale()});
  _scaleKind = _puppetScaleMaster->GetScaleKind(Scale());

  MasterManager& master = Common::Master();
  _motion = master.Motion->GetBattleMotion(UnifiedName());
  // Comes after the group of the unified name, which is the base. The result is ignored because a
  // costume need not have a group of its own.
  ChangeMotionGroup(CostumeId());
  _voiceGroupId =
      IsZombie() ? master.GetBattleZombieVoiceGroupId(UnifiedName()) : master.GetBattleVoiceGroupId(UnifiedName());
  return *this;
}

// Fills in the identity alone; model, scale, motions and voices stay as they were.
BattlePuppet& BattlePuppet::SetPuppetWithSociety(int unitId, int positionNumber,
                                                 Define::Battle::PlayerKind playerKind) {
  _unit.UnitId = unitId;
  _unit.PositionNumber = positionNumber;
  _unit.PlayerKind = playerKind;
  return *this;
}

BattlePuppet& BattlePuppet::SetPuppetSetup(const engine::Ref<::PuppetSetup>& puppetSetup) {
  _puppetSetup = puppetSetup;
  return *this;
}

BattlePuppet& BattlePuppet::InitializationForFootShadow() {
  _ipuppet->InitializationForFootShadow();
  return *this;
}

BattlePuppet& BattlePuppet::RefreshLookAt() {
  // With _lookAt.x at 3, a unit at x -2 looks at x 3 and one at x 2 looks at x -3. A unit at
  // exactly 0 counts as standing on the right.
  float side = Transform()->Position().x >= 0 ? 1 : -1;
  Transform()->LookAt(engine::Vec3{-side * _lookAt.x, _lookAt.y, _lookAt.z});
  return *this;
}

void BattlePuppet::OnClose() {
  // The poses are ended only if a model was ever set, as the unit may close before its set-up.
  ReturnAllLoopEffect(_ipuppet != nullptr);
  _fadeDisposable.Dispose();
}

engine::Ref<HumanoidPuppetBase> BattlePuppet::Humanoid() const { return engine::As<HumanoidPuppetBase>(_ipuppet); }

// Null for a unit that is no humanoid; as an AttachObject that means the model's place for
// effects.
engine::Ref<engine::SceneObject> BattlePuppet::Chest() const {
  return Humanoid() ? Humanoid()->Bones.Chest : engine::Ref<engine::SceneObject>();
}

engine::Ref<engine::SceneObject> BattlePuppet::EffectAttachBone() const { return _ipuppet->GetEffectAttachObject({}); }

// Voices

std::string BattlePuppet::GroupVoiceLocation(const std::string& prefix) const {
  return VoiceLocation(prefix, CostumeId(), _voiceGroupId);
}

std::string BattlePuppet::CharacterVoiceLocation(const std::string& prefix) const {
  return VoiceLocation(prefix, CostumeId(), std::string(engine::NameOf(CharacterKind())));
}

void BattlePuppet::PlayDamageVoice() {
  Common::Sound().PlayVoice(GroupVoiceLocation(Define::Voice::Prefix::BattleHit));
}

void BattlePuppet::PlayExtinctionVoice() {
  Common::Sound().PlayVoice(GroupVoiceLocation(Define::Voice::Prefix::BattleDead));
}

// Places

// Deep below the field, with all that it wears, carries and has above it. Its shadow would stay on the ground.
void BattlePuppet::StandAside() {
  // Only the first of nested calls saves the place. A second save would store the spot below the
  // field, and the unit would come back there.
  if (_timesAside++ > 0) return;
  _place = Transform()->LocalPosition();
  Transform()->SetPosition({0, -100, 0});
  VisibleFootShadow(false);
}

void BattlePuppet::ComeBack() {
  // After two StandAside the first call only lowers the count to 1 and the second restores the
  // place. Call it only after a StandAside, since _place holds nothing useful before.
  if (--_timesAside > 0) return;
  Transform()->SetLocalPosition(_place);
  VisibleFootShadow(IsShown());
}

engine::Vec3 BattlePuppet::Place() const {
  // The saved place is local, so it goes through the parent and follows it if that has moved
  // meanwhile.
  return IsAside() && Transform()->Parent() ? Transform()->Parent()->ToWorld(_place) : Transform()->Position();
}

engine::Vec3 BattlePuppet::GetVitalHudOffset() const {
  bool isTall = UnifiedName() == "11060401" || CostumeId() == "c_anv01";
  return isTall ? engine::Vec3{0, 1.9f, 0} : _characterLocator->GetVitalHudOffset(PuppetKind());
}

engine::Vec3 BattlePuppet::GetImpactOffset(Define::Battle::ImpactKind impactKind, bool isPuppetScaleDependSize) const {
  engine::Vec3 offset = _characterLocator->GetImpactOffset(PuppetKind(), impactKind, /*isBreak=*/false);
  if (isPuppetScaleDependSize) return offset;
  // From the parent of the place for effects, it grows as the effect does and not as the puppet.
  engine::Vec3 bone = EffectAttachBone()->Transform()->LocalPosition();
  // Dividing by Scale() cancels the scale that the puppet passes on to its children. With offset y
  // 1, bone y 0.5, growth 1.5 and scale 2 the result is 1.5 * 1.5 / 2 - 0.5 = 0.625.
  float growth = _characterLocator->GetEffectSize(PuppetKind(), _scaleKind) /
                 _characterLocator->GetEffectSize(PuppetKind(), Define::Puppet::ScaleKind::S);
  return (offset + bone) * growth / Scale() - bone;
}

engine::Vec3 BattlePuppet::GetEffectSize(bool isPuppetScaleDependSize) const {
  // An effect under the puppet inherits its scale. For a table size of 1.5 and scale 2, false
  // gives 0.75, which the puppet doubles back to 1.5; true gives 1.5 and lets it grow to 3.
  float size = _characterLocator->GetEffectSize(PuppetKind(), _scaleKind) / (isPuppetScaleDependSize ? 1 : Scale());
  return {size, size, size};
}

engine::Vec3 BattlePuppet::GetArtsTransportPos(const BattlePuppet& target, engine::Vec3 optionalOffset) const {
  return _characterLocator->GetArtsTargetLocation(PuppetKind(), target.PuppetKind(), target.Place(), optionalOffset);
}

engine::Vec3 BattlePuppet::GetMultiArtsTransportPos(const BattlePuppet& priorityPuppet,
                                                    const std::vector<engine::Ref<BattlePuppet>>& targets,
                                                    engine::Vec3 optionalOffset) const {
  engine::Vec3 place = _characterLocator->GetMultiArtsTargetLocation(PuppetKind(), priorityPuppet.PuppetKind(),
                                                                     priorityPuppet.Place(), optionalOffset);
  // The table mirrors at x 0. A heroine who strikes heroines on the far side would stop among her own party.
  if (priorityPuppet.Place().x > MiddleOfField && place.x < 0) place.x += 2 * MiddleOfField;
  if (targets.empty()) return place;
  auto depth = [](const engine::Ref<BattlePuppet>& target) { return target->Place().z; };
  // The depth is midway between the two extremes and not the average: targets at z 1, 2 and 4 give
  // 2.5. The list must not be empty here, hence the return above.
  auto [farthest, nearest] = std::ranges::minmax(targets, {}, depth);
  return {place.x, place.y, (depth(farthest) + depth(nearest)) / 2};
}
