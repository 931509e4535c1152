/*
 * Declares one boss button together with the data its shows are made of. An EffectHolder carries a
 * kind, a delay and one holder for every kind; a list of them is one show, in which the effects
 * start by their delays and not by their place in the list. The group panel sets the state, starts
 * the shows and listens to the clicks.
 */
#pragma once
#include <string>
#include <vector>

#include "game/framework/component/SimplePanel.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/widgets/fwd.h"

// One boss of the top screen. What happens when it falls, appears or becomes the next stands in its layout, as three
// lists of timed effects.
class TeamRaidTopBossButtonPanel : public TeamRaidPart<SimplePanel> {
public:
  enum class BossButtonState { Default, Clear, Next };
  // Counts from 1, so 0 is no kind. A new kind needs a holder in EffectHolder, a case in
  // PlayEffect and a name in ENUM_NAMES.
  enum class EventKind { AnimationEffect = 1, ParticleEffect, Sound, Flush, Shake };

  // A clip on a player. The player's object is switched on when the clip starts, whether or not it
  // was hidden before.
  struct AnimationHolder {
    engine::Ref<engine::ClipPlayer> Animation;
    std::string AnimationClipName;
    bool IsAutoHide = false;      // its object, until the effect starts
    bool IsIgnoreFinish = false;  // the list does not wait for the clip
    FIELDS(Animation, AnimationClipName, IsAutoHide, IsIgnoreFinish)
  };
  struct ParticleHolder {
    std::string EffectName;
    engine::Ref<engine::Transform> Parent;
    FIELDS(EffectName, Parent)
  };
  struct SoundHolder {
    std::string SoundName;
    FIELDS(SoundName)
  };
  // One fade of the shared flash panel, or two when it bounces: first to TargetColor, then
  // straight on to BouncedColor, which is not used otherwise.
  struct FlushHolder {
    engine::Color TargetColor;
    float Duration = 0;  // of each fade
    bool IsBounce = false;
    engine::Color BouncedColor;
    FIELDS(TargetColor, Duration, IsBounce, BouncedColor)
  };
  struct ShakeHolder {
    float AnimationTime = 0;
    FIELDS(AnimationTime)
  };
  // The kind says which of its holders counts.
  struct EffectHolder {
    // The types are written with their class because the members bear the same names; a bare name
    // would change its meaning inside the struct.
    TeamRaidTopBossButtonPanel::EventKind EventKind = EventKind::AnimationEffect;
    float DelaySec = 0;
    TeamRaidTopBossButtonPanel::AnimationHolder AnimationHolder;
    TeamRaidTopBossButtonPanel::ParticleHolder ParticleHolder;
    TeamRaidTopBossButtonPanel::SoundHolder SoundHolder;
    TeamRaidTopBossButtonPanel::FlushHolder FlushHolder;
    TeamRaidTopBossButtonPanel::ShakeHolder ShakeHolder;
    FIELDS(EventKind, DelaySec, AnimationHolder, ParticleHolder, SoundHolder, FlushHolder, ShakeHolder)
  };
  struct StageInfoHolder {
    engine::Ref<engine::TextGraphic> BossNameText, BossNumberText;
    engine::Ref<engine::Image> Outline;
    engine::Ref<engine::SceneObject> InfoContainerSceneObject;
    FIELDS(BossNameText, BossNumberText, Outline, InfoContainerSceneObject)
  };

  // Used by Flush effects without a check for null, so it must be set before a show is played.
  engine::Ref<TeamRaidTopFlashPanel> FlashPanel;  // from its group

  void OnInitialization() override;

  void SetData(const CorvaneServer::TeamRaidStageResponse& data);
  void SetButtonState(BossButtonState state);
  // Hides the name and number with their container; the boss's picture stays.
  void SetSecret(bool isSecret);
  // Switches only the next icon. A later SetButtonState sets that icon anew.
  void SetInPeriod(bool isInPeriod);
  // The boss's number, whatever its state.
  engine::Stream<int> OnClickAsObservable() const;

  // Each ends when all effects of its list have.
  engine::Routine PlayClearAnimationOnce(float delaySec);
  engine::Routine PlaySpawnAnimationOnce(float delaySec) {
    return PlayListAnimationOnce(SpawnEffectHolderList, delaySec);
  }
  engine::Routine PlayNextAnimationOnce(float delaySec) {
    return PlayListAnimationOnce(NextEffectHolderList, delaySec);
  }
  // Returns at once; the idle may start some frames later, when another clip on its player has
  // ended.
  void PlayNextIdleAnimation();

private:
  void SetInfoOutline(bool isOutline);
  engine::Routine PlayListAnimationOnce(const std::vector<EffectHolder>& effectHolderList, float delaySec);
  engine::Routine PlayEffect(const EffectHolder& effect, float delaySec);
  engine::Routine PlayAnimationAnimation(AnimationHolder animation, float delaySec);
  engine::Routine PlayFlashAnimation(FlushHolder flush, float delaySec);

  engine::Ref<SimpleButton> _bossButton;
  engine::Ref<ImageLoader> _bossIcon, _bossOutline, _bossGrow;
  engine::Ref<engine::SceneObject> _nextIcon, _clearIcon;
  StageInfoHolder _stageInfo;
  engine::Color _defaultBossIconColor{1, 1, 1, 1}, _clearBossIconColor;
  engine::Ref<engine::ClipPlayer> _nextIdleAnimation;
  std::string _nextIdleAnimationClipName;
  std::vector<EffectHolder> ClearEffectHolderList, SpawnEffectHolderList, NextEffectHolderList;
  // Set by SetData and therefore not among the fields below. It is 0 until then.
  int _bossNumber = 0;
  FIELDS_ON(SimplePanel, _bossButton, _bossIcon, _bossOutline, _bossGrow, _nextIcon, _clearIcon, _stageInfo,
            _defaultBossIconColor, _clearBossIconColor, _nextIdleAnimation, _nextIdleAnimationClipName,
            ClearEffectHolderList, SpawnEffectHolderList, NextEffectHolderList)
};
ENUM_NAMES(TeamRaidTopBossButtonPanel::EventKind, AnimationEffect, ParticleEffect, Sound, Flush, Shake)
