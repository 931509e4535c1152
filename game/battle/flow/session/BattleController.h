#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/session/BattleControllerBase.h"

class BackgroundController;
class BattleFreeCameraController;
class BattleHudController;
class BattleSetup;
class BattleSkillSelectController;
class BattleTimelinePlayer;
class PlayableHudController;

// Builds what is seen of a battle, wave by wave, and lets puppets and HUDs follow the values of their units.
class BattleController : public BattleControllerBase {
public:
  // The templates of its parts.
  struct Holder {
    engine::Ref<::BattleSetup> BattleSetup;
    engine::Ref<BattleTimelinePlayer> BattlePlayer;
    engine::Ref<::BackgroundController> BackgroundController;
    engine::Ref<::BattleTimeScaleController> BattleTimeScaleController;
    engine::Ref<::BattleSkillSelectController> BattleSkillSelectController;
    engine::Ref<::BattleHudController> BattleHudController;
    engine::Ref<::PlayableHudController> PlayableHudController;
    engine::Ref<BattleFreeCameraController> FreeCameraController;
    FIELDS(BattleSetup, BattlePlayer, BackgroundController, BattleTimeScaleController, BattleSkillSelectController,
           BattleHudController, PlayableHudController, FreeCameraController)
  };

  struct Blow {
    bool HasVoice = false;
    bool IsFelling = false;
  };

  void OnInitialization() override;
  void OnClose() override;

  // BattleControllerSetup.cpp. Asks the server for the battle and sets it up, a step a frame.
  engine::Routine InitializeBattle();
  // The same for the wave of the current turn.
  engine::Routine CreateNextWave();

  // None until the set-up has come to them.
  engine::Ref<BattleTimelinePlayer> BattlePlayer() const { return _parts.BattlePlayer; }
  engine::Ref<::BackgroundController> BackgroundController() const { return _parts.BackgroundController; }
  engine::Ref<::BattleTimeScaleController> BattleTimeScaleController() const {
    return _parts.BattleTimeScaleController;
  }
  engine::Ref<BattleSkillSelectController> SkillSelectController() const { return _parts.BattleSkillSelectController; }
  engine::Ref<::BattleHudController> BattleHudController() const { return _parts.BattleHudController; }
  engine::Ref<::PlayableHudController> PlayableHudController() const { return _parts.PlayableHudController; }
  engine::Ref<BattleFreeCameraController> FreeCameraController() const { return _parts.FreeCameraController; }
  engine::Ref<::BattleSetup> BattleSetup() const { return _parts.BattleSetup; }
  const std::vector<engine::Ref<BattlePuppet>>& BattlePuppets() const { return _battlePuppets; }
  const std::vector<engine::Ref<CorvaneBehaviour>>& CorvaneBehaviours() const { return _corvaneBehaviours; }

  // The pawns: BattleControllerPawns.cpp. Shows its present status effects; `initial`: also those it had before.
  void PlayRenewEffect(const BattlePawn& pawn, bool initial);
  // It flinches, then stands as before or falls.
  void PlayDamage(const BattlePawn& pawn, Blow blow);
  // As soon as its fall is over.
  void PlayRevive(const BattlePawn& pawn);
  void PlayArousalEffect(const BattlePawn& pawn);
  // Only when it has a barrier at the end of the turn.
  void PlayBarrierDamageSe(const BattlePawn& pawn);
  // Speaks when the tear has landed.
  engine::Stream<engine::Ref<TearDropComponent>> CreateAndPlayTearDrop(const BattlePawn& pawn, bool isRareDrop);

private:
  engine::Routine StartQuestBattleAndInitialization();
  template <class T>
  engine::Ref<T> AddPart(const engine::Ref<T>& source, const engine::Ref<engine::Transform>& parent);
  engine::Routine LoadBackground();
  engine::Routine SetFormation();
  engine::Routine BindPawns();
  void CarryAlliesOver();

  void SetPawnOperation(const BattlePawn& pawn);
  void SetUnitParameterOperation(const BattlePawn& pawn);
  void OnHpChanged(const BattlePawn& pawn, int hp);
  void PlayFall(const BattlePawn& pawn);
  void GetUp(const BattlePawn& pawn);
  void DropTear(const BattlePawn& pawn);
  bool HasAura(const BattlePawn& pawn) const;

  Holder _holder;
  engine::Ref<TearDropComponent> _tearDrop;
  Holder _parts;
  engine::Ref<engine::Transform> _battleWorld;
  std::string _place;  // the asset of the stage that stands there
  std::vector<engine::Ref<CorvaneBehaviour>> _corvaneBehaviours;
  std::vector<engine::Ref<BattlePuppet>> _battlePuppets;
  FIELDS_ON(BattleControllerBase, _holder, _tearDrop)
};
