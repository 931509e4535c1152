#pragma once
#include "game/battle/direction/tracks/PlayableHudTrack.h"
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/session/BattleControllerBase.h"
#include "game/framework/component/ComponentPool.h"

class BattleStatusEffectComponent;
class TimelineController;

// Makes and keeps the HUDs of the units, and passes on what the HUD track of a skill's timeline says.
class PlayableHudController : public BattleControllerBase {
public:
  using ElementKind = CorvaneServer::ElementKind;
  using StatusKind = CorvaneServer::BattleLogStatusEffectKind;

  using HudKind = PlayableHudClip::Kind;

  enum class RelativeKind { None, Advantage, Unfavorable };

  struct StatusEffectSetting {
    StatusKind Kind{};
    engine::Ref<engine::Sprite> Sprite;
    bool Visible = true;
    std::string Description;
    bool ShowLevel = false;
    bool ShowDuration = true;
    FIELDS(Kind, Sprite, Visible, Description, ShowLevel, ShowDuration)
  };
  struct StatusEffectInfo {
    StatusKind Kind{};
    int Duration = 0;  // turns
    int Level = 0;
    engine::Ref<BattleStatusEffectComponent> Component;
  };
  // A skill of the first element is strong against units of the second and weak against those of the third.
  struct ElementAdvantageSetting {
    ElementKind Trigger{}, Advantage{}, Unfavorable{};
    FIELDS(Trigger, Advantage, Unfavorable)
  };

  void OnInitialization() override;
  void OnClose() override;

  // The pawn must have its puppet and its values.
  void SetHudComponent(const BattlePawn& pawn, Define::Battle::PlayerKind playerKind);
  void HideUnitHudComponents();
  void ShowUnitHudComponentsOnAlive();

  void PlayEffect(const engine::Ref<BattleUnitHudComponent>& playableHudComponent, HudKind hudKind);
  engine::Ref<::TimelineController> TimelineController() const;

  PlayableHudController& AddStatusEffect(const BattlePawn& pawn, int duration, int level, StatusKind kind);
  PlayableHudController& ClearStatusEffect(const BattlePawn& pawn);

  RelativeKind GetRelativeKind(ElementKind triggerElement, ElementKind targetElement) const;
  PlayableHudController& StartRelativeBlink(const BattlePawns& targetPawns, ElementKind triggerElement);
  PlayableHudController& StopRelativeBlink();

  // Forgets the HUDs and their icons. They stay, with whatever still floats on them, until the battle ends.
  PlayableHudController& Clear();
  PlayableHudController& Dispose();
  // Takes all icons back, but does not forget them.
  PlayableHudController& ReleasePool();

private:
  void Follow(const BattlePawn& pawn);
  void KeepApart() const;
  void FitTouchArea(const BattleUnitHudComponent& hud) const;

  engine::Ref<BattleUnitHudComponent> _unitHudComponentTemplate;
  engine::Ref<BattleStatusEffectComponent> _statusEffectComponent;
  std::vector<StatusEffectSetting> _statusEffectList;
  std::vector<ElementAdvantageSetting> _elementAdvantages;
  float _leastTouchWidth = 88;

  std::vector<engine::Ref<BattleUnitHudComponent>> _components;
  engine::SubscriptionSlot _cameraMoves;
  std::shared_ptr<ComponentPool<BattleStatusEffectComponent>> StatusEffectHudPool;
  std::map<int, std::vector<StatusEffectInfo>> StatusEffectDict;  // by unit
  FIELDS_ON(BattleControllerBase, _unitHudComponentTemplate, _statusEffectComponent, _statusEffectList,
            _elementAdvantages, _leastTouchWidth)
};
