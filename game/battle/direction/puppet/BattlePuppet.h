#pragma once
#include <map>

#include "game/battle/direction/BattleMotionGroup.h"
#include "game/battle/direction/setup/CharacterSet.h"
#include "game/core/EasingUtility.h"
#include "game/core/define/Timeline.h"
#include "game/framework/component/Component3DBase.h"
#include "game/puppet/model/motion/MotionController.h"

class BattleMotionFadeMaster;
class BattlePuppetScaleMaster;
class CharacterLocator;
class PuppetSetup;

// A unit on the stage: all that a battle does to its model goes through here. Its own object stays active; Show and
// Hide switch the model.
class BattlePuppet : public Component3DBase {
public:
  using Element = CorvaneServer::OrvoElementKind;
  using Easing = EasingUtility::EasingKind;
  using SkillKind = Define::Timeline::DirectionSkillKind;
  using Status = Define::Battle::StatusEffects;
  using WrapMode = MotionController::AnimationWrapMode;
  using CostumeCallback = engine::CallbackOf<const std::string&>;  // the error, "" after a success
  static constexpr float FadeLength = MotionController::DefaultFadeLength;
  static constexpr float MiddleOfField = 0.75f;  // metres to the right

  struct EffectOptions {
    bool IsLoop = false;
    engine::Vec3 Position;
    bool IsWorldPosition = false;
    engine::Ref<engine::SceneObject> AttachObject;  // a joint; none: the model's place for effects
    bool IsPuppetScaleDepend = true;
  };

  // While a skill plays the reactions to its hits itself.
  bool IsIgnoreDamageMotion = false;

  // Set-up
  BattlePuppet& SetPuppetWithIndividual(const CharacterSet& unit, const engine::Ref<engine::Transform>& baseTransfrom,
                                        bool resetPosition);
  BattlePuppet& SetPuppetWithSociety(int unitId, int positionNumber, Define::Battle::PlayerKind playerKind);
  BattlePuppet& SetPuppetSetup(const engine::Ref<::PuppetSetup>& puppetSetup);
  BattlePuppet& InitializationForFootShadow();
  // Turns it towards the other side.
  BattlePuppet& RefreshLookAt();
  void OnClose() override;

  // Who it is
  int UnitId() const { return _unit.UnitId; }
  int PositionNumber() const { return _unit.PositionNumber; }
  Define::Battle::PlayerKind PlayerKind() const { return _unit.PlayerKind; }
  Define::Puppet::PuppetKind PuppetKind() const { return _unit.PuppetKind; }
  Define::Puppet::CharacterKind CharacterKind() const { return _unit.CharacterKind; }
  Define::Puppet::ScaleKind ScaleKind() const { return _scaleKind; }
  float Scale() const { return _unit.Scale; }
  bool IsZombie() const { return _unit.IsZombie; }
  const std::string& UnifiedName() const { return _unit.UnifiedName; }
  const std::string& CostumeId() const { return _unit.CostumeId; }
  const std::string& VoiceGroupId() const { return _voiceGroupId; }
  const engine::Rec<BattleMotionGroup>& Motion() const { return _motion; }
  const engine::Ref<::PuppetSetup>& PuppetSetup() const { return _puppetSetup; }

  // Its model
  const engine::Ref<Corvane::Core3d::PuppetBase>& Ipuppet() const { return _ipuppet; }
  // None for creatures.
  engine::Ref<HumanoidPuppetBase> Humanoid() const;
  engine::Ref<engine::SceneObject> Chest() const;
  engine::Ref<engine::SceneObject> EffectAttachBone() const;

  // Motions that take their own time. The callback comes when one ends or is interrupted.
  void PlayIdle(engine::Callback callback = {}, bool crossFade = true);
  void PlayStandingIdle(engine::Callback callback = {}, bool crossFade = true);
  void PlayDamage(engine::Callback callback = {}, bool crossFade = true);
  void PlayDeath(engine::Callback callback = {}, bool crossFade = true);
  void PlayVictory(engine::Callback callback = {}, bool crossFade = true);
  void PlayVictoryIdle(engine::Callback callback = {}, bool crossFade = true);
  // A missing clip is logged, and the callback never comes.
  void PlayOneShotMotion(const std::string& motionName, engine::Callback callback, bool crossFade, WrapMode wrapMode,
                         float normalizeTimeOffset = 0, float fadeLength = FadeLength);
  void PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength = FadeLength);
  void PlaySequentialMotion(const std::vector<SequentialMotionHolder>& sequence, engine::Callback callback = {});
  // The flinch, also while frozen. The callback always comes, never inside the call.
  void PlaySyncDamage(engine::Callback callback = {}, bool crossFade = true, float clipTime = 0);
  void SetSpeed(float speed);

  // Motions whose time a timeline sets, frame by frame
  void PlaySyncIdle(float clipTime, float fadeLength);
  void PlaySyncArts(float clipTime) { PlaySyncSkill(_motion->Arts, clipTime); }
  void PlaySyncMagic(float clipTime) { PlaySyncSkill(_motion->Magic, clipTime); }
  void PlaySyncSupport(float clipTime) { PlaySyncSkill(_motion->Support, clipTime); }
  void PlaySyncMotion(const std::string& motionName, float clipTime, bool crossFade, float fadeLength);
  void PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                    float fadeLength);
  void SetOptionalSequentialSyncMotion(const std::string& motionName);
  void PlaySequentialSyncMotion(const std::string& motionName, float clipTime);
  float GetSequentialMotionLength(const std::string& motionName) const;
  // How long before the end of a skill's motion the idle begins, and how long its fade takes at that time.
  float GetMotionFadeOutStartTime(SkillKind skillKind, const std::string& optionalMotion) const;
  float GetMotionFadeOutDuration(SkillKind skillKind, float normalizedTime, const std::string& optionalMotion) const;

  // Costume. Creatures have none, and never call back.
  void SetCostume(const std::string& costumeId, CostumeCallback action = {});
  void Metamorphosis(const std::string& costumeId, CostumeCallback action = {});
  // The key is a unified name or a costume. False when it has no group of its own.
  bool ChangeMotionGroup(const std::string& key);
  void InitializationForSwingBone();
  // Only where the quality has them.
  void ReInitializeSwingBone();

  // Weapons: they turn white over that many real seconds, then vanish.
  std::vector<engine::Ref<WeaponElement>> GetWeapons() const;
  void HideWeapons(float duration);
  void HideWeapon(const engine::Ref<WeaponElement>& weapon, float duration);
  void ShowWeapons();
  void RecoverWeapon(const engine::Ref<WeaponElement>& weapon);

  // Being seen. Fades run at the game speed; a new one ends the last, whose callback then never comes.
  using Component3DBase::Hide;
  using Component3DBase::Show;
  void Show() override;
  void Hide() override;
  void Show(Easing easing, float duration, engine::Callback action = {});
  void Hide(Easing easing, float duration, engine::Callback action = {});
  void HideWithAntiRevive();
  BattlePuppet& Fadein(Easing easing, float duration, engine::Callback completed = {});
  BattlePuppet& Fadeout(Easing easing, float duration, engine::Callback completed = {});
  BattlePuppet& Fade(float from, float to, Easing easing, float duration, engine::Callback completed = {});
  // It dissolves grain by grain, so that face, hair and outline keep their own shaders meanwhile.
  void ChangeAlpha(float alpha);
  bool IsShown() const { return _isShown; }
  float Alpha() const { return _alpha; }
  void VisibleFootShadow(bool active);
  void StartOutlineBlink(engine::Color color, float startWidth, float minWidth, float maxWidth, float speed);
  void EndOutlineBlink();

  // Effects. Of each name one loops at most.
  void PlayEffect(const std::string& effectName, const EffectOptions& options);
  // Of one that is loaded.
  void PlayParticleEffect(const std::string& effectName, const EffectOptions& options);
  void ReturnLoopEffect(const std::string& effectName);
  void ReturnAllLoopEffect(bool isStopEffectInfulence);
  void ReplayAllLoopEffect();
  void PlayArousalEffect(int awakeLevel);
  void HideArousalEffect();
  void PlayBarrierLoopEffect();
  void HideBarrierLoopEffect();
  void PlayBarrierBreakEffect();
  void PlayExtinctionEffect();
  void PlayCharacterExtinctionEffect();
  void PlayEnemyExtinctionEffect();
  void PlayReviveEffect();
  void PlayShotAura(Element elementKind);
  void PlayStartMetamorphoisisAura(Element elementKind);
  void PlayAwakeShotAura();
  void PlayAntiReviveStart();
  void PlayAntiReviveLoop();
  void HideAntiReviveLoop();
  void PlayAntiReviveHit();
  void PlayCritical();

  // Status effects; their influence is the pose.
  void PlayStatusEffect(Status statusEffect);
  void PlayStatusEffectInfluence(Status statusEffect);
  void PlayStatusEffectSe(Status statusEffect);
  // Also ends the poses of all others.
  void HideStatusEffect(Status statusEffect);
  void StopAllStatusEffectInfluence();
  // Until RecoverStatusEffectInfluence.
  void HideAllStatusEffectInfluence();
  void HideAllStatusEffectInfluenceWithIdle();
  void RecoverStatusEffectInfluence();

  // Voices. The place of one is the prefix with the costume where that has lines of its own, else with the rest.
  void PlayDamageVoice();
  void PlayExtinctionVoice();
  std::string GroupVoiceLocation(const std::string& prefix) const;
  std::string CharacterVoiceLocation(const std::string& prefix) const;

  // Places
  // Off the field until it was called back as often as sent.
  void StandAside();
  void ComeBack();
  bool IsAside() const { return _timesAside > 0; }
  // In the world; where it belongs while it stands aside.
  engine::Vec3 Place() const;
  engine::Vec3 GetVitalHudOffset() const;
  engine::Vec3 GetImpactOffset(Define::Battle::ImpactKind impactKind, bool isPuppetScaleDependSize) const;
  engine::Vec3 GetEffectSize(bool isPuppetScaleDependSize) const;
  // Where it stands to strike.
  engine::Vec3 GetArtsTransportPos(const BattlePuppet& target, engine::Vec3 optionalOffset) const;
  engine::Vec3 GetMultiArtsTransportPos(const BattlePuppet& priorityPuppet,
                                        const std::vector<engine::Ref<BattlePuppet>>& targets,
                                        engine::Vec3 optionalOffset) const;

private:
  void PlaySyncSkill(const std::string& motionName, float clipTime);
  // The state of that name, which holds its last pose; null without such a clip.
  engine::ClipState* ProvideSyncState(const std::string& motionName);
  engine::Routine AwaitFlinch(std::string motionName, engine::Callback callback);
  const std::string& FadeMotionOf(SkillKind skillKind, const std::string& optionalMotion) const;
  engine::Routine WhitenWeapon(engine::Ref<WeaponElement> weapon, float duration);
  EffectOptions AtFeet(bool isLoop = false) const;

  engine::Vec3 _lookAt;  // for one at -x; mirrored for the other side
  engine::Ref<CharacterLocator> _characterLocator;
  engine::Ref<BattleMotionFadeMaster> _fadeMaster;
  engine::Ref<BattlePuppetScaleMaster> _puppetScaleMaster;

  CharacterSet _unit;
  Define::Puppet::ScaleKind _scaleKind = Define::Puppet::ScaleKind::S;
  std::string _voiceGroupId;
  engine::Rec<BattleMotionGroup> _motion;
  engine::Ref<::PuppetSetup> _puppetSetup;
  engine::Ref<Corvane::Core3d::PuppetBase> _ipuppet;
  engine::Vec3 _place;  // among its siblings, while it stands aside
  int _timesAside = 0;
  bool _isShown = false;
  float _alpha = 1;
  engine::Subscription _fadeDisposable;
  std::map<engine::Ref<WeaponElement>, engine::Run> _weaponRamps;
  std::vector<Status> _statusEffectList;
  std::vector<SequentialMotionHolder> _currentSequentialMotionHolders;
  std::map<std::string, engine::Ref<engine::Particles>> _loopEffectDict;
  std::map<std::string, engine::Subscription> _loopEffectLoads;
  FIELDS_ON(Component3DBase, _lookAt, _characterLocator, _fadeMaster, _puppetScaleMaster)
};
