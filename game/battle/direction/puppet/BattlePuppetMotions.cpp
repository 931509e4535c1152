// The motions of a BattlePuppet, and the poses of its status effects.
#include "engine/animation/ClipPlayer.h"
#include "game/battle/direction/puppet/BattleMotionFadeMaster.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/model/base/PuppetBase.h"

namespace {

MotionRack& Motions() { return Reference::Dresser().Motion(); }

}  // namespace

// Returns false for an unknown key and keeps the group in use.
bool BattlePuppet::ChangeMotionGroup(const std::string& key) {
  const MotionFactory& factory = *Common::Master().Motion;
  engine::Rec<BattleMotionGroup> group = factory.GetBattleMotion(key);
  if (!group.Has()) return false;
  _motion = group;
  if (group->StandingIdle.empty()) group.Edit().StandingIdle = factory.GetBattleMotion(UnifiedName())->StandingIdle;
  return true;
}

void BattlePuppet::SetSpeed(float speed) { _ipuppet->ChangeSpeed(speed); }

// The loop starts at a random point of the clip, so puppets sent to idle together do not move in
// step. PlayStandingIdle does the same.
void BattlePuppet::PlayIdle(engine::Callback callback, bool crossFade) {
  PlayMotionGroupAnimation("idle", crossFade);
  PlayOneShotMotion(_motion->Idle, std::move(callback), crossFade, WrapMode::Loop, engine::Random::Float(0, 1));
}

void BattlePuppet::PlayStandingIdle(engine::Callback callback, bool crossFade) {
  PlayMotionGroupAnimation("idle", crossFade);
  PlayOneShotMotion(_motion->StandingIdle, std::move(callback), crossFade, WrapMode::Loop, engine::Random::Float(0, 1));
}

void BattlePuppet::PlayDamage(engine::Callback callback, bool crossFade) {
  PlayMotionGroupAnimation("damage", crossFade);
  PlayOneShotMotion(_motion->Hit, std::move(callback), crossFade, WrapMode::Once);
}

void BattlePuppet::PlayDeath(engine::Callback callback, bool crossFade) {
  PlayOneShotMotion(_motion->Death, std::move(callback), crossFade, WrapMode::Loop);
}

void BattlePuppet::PlayVictory(engine::Callback callback, bool crossFade) {
  PlayMotionGroupAnimation("win", true);
  PlayOneShotMotion(_motion->Victory, std::move(callback), crossFade, WrapMode::Once);
}

void BattlePuppet::PlayVictoryIdle(engine::Callback callback, bool crossFade) {
  PlayMotionGroupAnimation("win_loop", true);
  PlayOneShotMotion(_motion->VictoryIdle, std::move(callback), crossFade, WrapMode::Loop);
}

// If the clip or the puppet is missing, this logs an error and returns without calling the
// callback, so nothing may depend on the callback alone.
void BattlePuppet::PlayOneShotMotion(const std::string& motionName, engine::Callback callback, bool crossFade,
                                     WrapMode wrapMode, float normalizeTimeOffset, float fadeLength) {
  engine::Ref<engine::Clip> clip = Motions().PickUp(motionName);
  if (!_ipuppet || !clip) return LogUtility::LogError("motion or puppet is null.", SceneObject()->Name());
  if (SceneObject()->IsActive()) {
    return _ipuppet->PlayOneShotMotion(clip, std::move(callback), crossFade, wrapMode, normalizeTimeOffset, fadeLength);
  }
  // An inactive puppet is shown first and the motion is tried again a frame later, through the
  // same checks. The lambda holds copies of name and callback, because the caller's arguments may
  // be gone by then.
  Show();
  engine::NextFrame().Subscribe(*this, [=, this] {
    PlayOneShotMotion(motionName, callback, crossFade, wrapMode, normalizeTimeOffset, fadeLength);
  });
}

void BattlePuppet::PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength) {
  if (_ipuppet) _ipuppet->PlayMotionGroupAnimation(motionGroupTag, crossFade, fadeLength);
}

void BattlePuppet::PlaySequentialMotion(const std::vector<SequentialMotionHolder>& sequence,
                                        engine::Callback callback) {
  _ipuppet->PlaySequentialMotion(sequence, std::move(callback));
}

// Sets the hit clip to clipTime but, unlike PlaySyncMotion, does not hold it at speed 0.
// AwaitFlinch starts whether or not the rack has the clip.
void BattlePuppet::PlaySyncDamage(engine::Callback callback, bool crossFade, float clipTime) {
  PlayMotionGroupAnimation("damage", true);
  if (engine::ClipState* state = ProvideSyncState(_motion->Hit)) {
    state->SetTime(clipTime);
    crossFade ? _ipuppet->Animation().CrossFade(_motion->Hit, FadeLength) : _ipuppet->Animation().Play(_motion->Hit);
  }
  engine::Start(*this, AwaitFlinch(_motion->Hit, std::move(callback)));
}

// Takes the name by value: the routine outlives the call, and ChangeMotionGroup may replace
// _motion while it waits.
engine::Routine BattlePuppet::AwaitFlinch(std::string motionName, engine::Callback callback) {
  engine::ClipPlayer& player = _ipuppet->Animation();
  // The speed goes back to 1 on every pass, since a puppet stopped by Freeze would not reach the
  // end of the clip. The body runs once before the test, so the callback comes a frame later at
  // the earliest.
  do {
    SetSpeed(1);
    co_await engine::NextFrame();
  } while (player.IsPlaying(motionName) && player.State(motionName)->NormalizedTime() < 1);
  callback();
}

// In step with a timeline

engine::ClipState* BattlePuppet::ProvideSyncState(const std::string& motionName) {
  engine::ClipPlayer& player = _ipuppet->Animation();
  // The player keeps a state under each motion name. The clip is added on first use and found here
  // afterwards; null means that the rack has no such clip.
  if (engine::ClipState* state = player.State(motionName)) return state;
  engine::Ref<engine::Clip> clip = Motions().PickUp(motionName);
  if (!clip) return nullptr;
  player.AddClip(clip, motionName);
  engine::ClipState* state = player.State(motionName);
  // Clamped, the clip holds its last frame instead of stopping there while a timeline still
  // samples it. It then counts as playing even at its end, which is why AwaitFlinch also compares
  // the normalized time with 1.
  if (state->Wrap() == engine::WrapMode::Once) state->SetWrap(engine::WrapMode::ClampForever);
  return state;
}

// Puts the motion at clipTime and holds it there; the pose moves on only as the caller passes new
// times. Without a clip nothing changes.
void BattlePuppet::PlaySyncMotion(const std::string& motionName, float clipTime, bool crossFade, float fadeLength) {
  engine::ClipState* state = ProvideSyncState(motionName);
  if (!state) return;
  state->SetTime(clipTime);
  state->SetSpeed(0);
  crossFade ? _ipuppet->Animation().CrossFade(motionName, fadeLength) : _ipuppet->Animation().Play(motionName);
}

void BattlePuppet::PlaySyncIdle(float clipTime, float fadeLength) {
  PlaySyncMotionGroupAnimation("idle", clipTime, true, fadeLength);
  PlaySyncMotion(_motion->Idle, clipTime, true, fadeLength);
}

void BattlePuppet::PlaySyncSkill(const std::string& motionName, float clipTime) {
  PlaySyncMotion(motionName, clipTime, true, _fadeMaster->GetFadeInLength(motionName));
}

void BattlePuppet::PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                                float fadeLength) {
  _ipuppet->PlaySyncMotionGroupAnimation(motionGroupTag, clipTime, crossFade, fadeLength);
}

void BattlePuppet::SetOptionalSequentialSyncMotion(const std::string& motionName) {
  _currentSequentialMotionHolders = Motions().GetSequentialMotion(motionName);
  if (_currentSequentialMotionHolders.empty()) LogUtility::Log(motionName + "がロードできてません。");
}

void BattlePuppet::PlaySequentialSyncMotion(const std::string& motionName, float clipTime) {
  // Steps already held win over motionName, for instance those from
  // SetOptionalSequentialSyncMotion. The rack is asked only while none are held.
  if (_currentSequentialMotionHolders.empty())
    _currentSequentialMotionHolders = Motions().GetSequentialMotion(motionName);
  _ipuppet->PlaySequentialSyncMotion(_currentSequentialMotionHolders, clipTime);
}

float BattlePuppet::GetSequentialMotionLength(const std::string& motionName) const {
  MotionRack::Steps steps = Motions().GetSequentialMotion(motionName);
  if (!steps.empty()) return MotionRack::GetSequentialMotionLength(steps);
  LogUtility::LogError("SequentialMotionが存在しない：" + motionName);
  return 0;
}

// An optional motion counts only if the fade master lists it against Idle; otherwise the skill
// kind decides, with Arts for whatever has no case of its own. The result refers to optionalMotion
// or into _motion, so it must be used while both still stand.
const std::string& BattlePuppet::FadeMotionOf(SkillKind skillKind, const std::string& optionalMotion) const {
  if (!optionalMotion.empty() && _fadeMaster->ContainsFadeOutList(optionalMotion, _motion->Idle)) return optionalMotion;
  if (skillKind == SkillKind::Magic) return _motion->Magic;
  return skillKind == SkillKind::Buff || skillKind == SkillKind::Debuff ? _motion->Support : _motion->Arts;
}

float BattlePuppet::GetMotionFadeOutStartTime(SkillKind skillKind, const std::string& optionalMotion) const {
  return _fadeMaster->GetFadeOutStart(FadeMotionOf(skillKind, optionalMotion), _motion->Idle);
}

float BattlePuppet::GetMotionFadeOutDuration(SkillKind skillKind, float normalizedTime,
                                             const std::string& optionalMotion) const {
  return _fadeMaster->GetFadeOutLength(FadeMotionOf(skillKind, optionalMotion), _motion->Idle, normalizedTime);
}

// The poses of status effects

void BattlePuppet::PlayStatusEffectInfluence(Status statusEffect) {
  // The status has to be in the list first, because RecoverStatusEffectInfluence reads nothing
  // else. A repeated one is not added twice but starts the pose again.
  GenericUtility::AddUnique(_statusEffectList, statusEffect);
  RecoverStatusEffectInfluence();
  PlayStatusEffectSe(statusEffect);
}

void BattlePuppet::RecoverStatusEffectInfluence() {
  auto has = [this](Status status) { return std::ranges::count(_statusEffectList, status) > 0; };
  if (has(Status::Confusion) || has(Status::Paralysis)) HideWeapons(0);
  // The order is the rank, strongest first. Sleep with Paralysis gives the Sleep pose, yet the
  // weapons are hidden too, as that check looks at the whole list. A status without a row, such as
  // Burn, leaves the current motion alone.
  const std::pair<Status, const std::string&> poses[]{{Status::Stun, _motion->Stun},
                                                      {Status::Sleep, _motion->Sleep},
                                                      {Status::Paralysis, _motion->Paralysis},
                                                      {Status::Confusion, _motion->Confusion}};
  auto strongest = std::ranges::find_if(poses, [&](const auto& pose) { return has(pose.first); });
  if (strongest != std::end(poses)) PlayOneShotMotion(strongest->second, {}, true, WrapMode::Loop);
  // Freeze has no pose of its own: it stops the puppet in whichever motion it has.
  if (has(Status::Freeze)) SetSpeed(0);
}

// Also forgets the effects. The two methods below keep the list, so RecoverStatusEffectInfluence
// can bring the effects back.
void BattlePuppet::StopAllStatusEffectInfluence() {
  HideAllStatusEffectInfluenceWithIdle();
  _statusEffectList.clear();
}

// Undoes the hidden weapons and the speed of 0 but not the pose, which goes on until another
// motion replaces it.
void BattlePuppet::HideAllStatusEffectInfluence() {
  ShowWeapons();
  SetSpeed(1);
}

void BattlePuppet::HideAllStatusEffectInfluenceWithIdle() {
  PlayIdle();
  HideAllStatusEffectInfluence();
}
