#pragma once
#include "game/battle/direction/camera/Bystanders.h"
#include "game/battle/direction/skill/SimpleBattleTimelinePlayer.h"
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/fwd.h"
#include "game/core/EasingUtility.h"

class BattleDefeatDirectionController;
class BattleStartMetamorphosisController;
class BattleStartTimelineController;
class BattleVictoryTimelineController;
class CameraEffectPlayer;
class ClearView;
class PvPStartDirectionController;
class SidereonDynamicTimelineController;
class SpecialPickupTimelineController;

// The stage manager of a battle: it owns all directions, and stages the skills of the log. It is ready when all are
// there. The template is "Prefab/battle/battle_player".
class BattleTimelinePlayer : public SimpleBattleTimelinePlayer {
public:
  using StepKind = Define::Battle::TurnStepKind;
  using Caption = engine::Ref<::BattleDefeatDirectionController>;

  struct Holder {
    engine::Ref<::PvPStartDirectionController> PvPStartDirectionController;
    Caption BattleDefeatDirectionController, BattleDrawDirectionController, BattleResultDirectionController;
    FIELDS(PvPStartDirectionController, BattleDefeatDirectionController, BattleDrawDirectionController,
           BattleResultDirectionController)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;
  // In place of being ready: a template is missing. Late subscribers hear it too.
  engine::Stream<std::string> FailedAsObservable() const { return _failed; }

  // Each gives the seconds that it plays, 0 when it is skipped. The hub tells of the end in either case.
  float ExecuteSkill(const BattlePawn& pawn);
  float ExecuteCounterSkill(const BattlePawn& pawn, const BattlePawn& targetPawn, int skillId);
  float ExecuteDirectionPassiveSkill(const BattlePawn& pawn, const BattleRecords::SkillMaster& skillInfo,
                                     const engine::Rec<SkillDirectionMaster>& skillDirection,
                                     const std::vector<int>& targetUnits);
  // The battle is over, perhaps in the middle of something: the field comes to rest.
  void StopAll();
  // Each unit once.
  virtual BattlePawns CreateTargetList(const std::vector<int>& unitIds) const;

  engine::Ref<::CameraEffectPlayer> CameraEffectPlayer() const;
  const engine::Ref<::ClearView>& ClearView() const { return _clearView; }
  const engine::Ref<::PvPStartDirectionController>& PvPStartDirectionController() const {
    return _made.PvPStartDirectionController;
  }
  const engine::Ref<::BattleStartMetamorphosisController>& BattleStartMetamorphosisController() const {
    return _metamorphosis;
  }
  const engine::Ref<::BattleStartTimelineController>& BattleStartTimelineController() const { return _start; }
  const engine::Ref<::SpecialPickupTimelineController>& SpecialPickupTimelineController() const { return _pickup; }
  const engine::Ref<::SidereonDynamicTimelineController>& SidereonDynamicTimelineController() const {
    return _sidereon;
  }
  const engine::Ref<::BattleVictoryTimelineController>& BattleVictoryTimelineController() const { return _victory; }
  const Caption& BattleDefeatDirectionController() const { return _made.BattleDefeatDirectionController; }
  const Caption& BattleDrawDirectionController() const { return _made.BattleDrawDirectionController; }
  const Caption& BattleResultDirectionController() const { return _made.BattleResultDirectionController; }

private:
  // What the log says of a skill.
  struct Order {
    BattlePawn Pawn;
    int SkillId = 0;
    engine::Rec<SkillDirectionMaster> Direction;
    Define::Timeline::DirectionSkillKind Kind{};
    std::vector<int> TargetUnits;
    const char* NoTargetWarning = "";
    bool IsCommand = false, IsCounter = false;
    bool HasBreak = false;
  };

  engine::Routine StartUp();
  // Leaves none, and fails, without the template.
  template <class T>
  engine::Routine Add(engine::Ref<T>* controller, engine::Ref<T> source);
  void SetUpCamera();
  engine::Ref<::BattleWindow> BattleWindow() const;
  BattleQuery& Query() const;

  float Execute(const Order& order);
  int SkillNumberOf(const BattlePawn& pawn, int skillId) const;
  void SetPlayableHud(const BattlePawn& pawn);
  static void SetHudAlpha(const BattlePawn& pawn, float alpha);
  // Bystanders go while the camera would cut through them.
  void PlayFadeoutAction(const BattlePawn& currentPawn, StepKind stepKind);
  void PlayFadeinAction();
  bool HasFallen(const BattlePuppet& puppet) const;
  // Until the close-up of who acts is over: half of them would stand at its edge, and their HUDs over her face.
  void SendOthersAway(const BattlePawn& pawn);
  void CallOthersBack();
  void FadeVitalHud(float from, float to, EasingUtility::EasingKind easing, float duration);

  Holder _holder;
  engine::Ref<::ClearView> _clearView;
  engine::Vec3 _cameraPosition, _cameraRotation;
  float _cameraFieldOfView = 60;

  std::vector<engine::Ref<CorvaneBehaviour>> _corvaneBehaviours;
  Holder _made;
  engine::Ref<::BattleStartMetamorphosisController> _metamorphosis;
  engine::Ref<::BattleStartTimelineController> _start;
  engine::Ref<::SpecialPickupTimelineController> _pickup;
  engine::Ref<::SidereonDynamicTimelineController> _sidereon;
  engine::Ref<::BattleVictoryTimelineController> _victory;
  engine::Run _startUp;
  engine::ResultSubject<std::string> _failed;
  Puppets _hiddenPuppets;
  BattlePawns _hiddenPawns, _othersAway;
  Bystanders _bystanders;
  engine::Subscription _hudFade;
  FIELDS_ON(SimpleBattleTimelinePlayer, _holder, _clearView, _cameraPosition, _cameraRotation, _cameraFieldOfView)
};
