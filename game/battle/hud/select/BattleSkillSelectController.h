#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/session/BattleControllerBase.h"
#include "game/battle/hud/bars/BattleScreenBase.h"

class BattleSkillSelectScreen;

// Begins and ends the player's choice. The choice is written on the pawn; the state sends it.
class BattleSkillSelectController : public BattleControllerBase {
public:
  using SkillStates = std::vector<engine::Rec<CorvaneServer::BattleUnitSkillStateResponse>>;

  // True when the panel has closed after a choice.
  engine::Rx<bool> SelectedSkillAsObservable;
  // Until she has chosen.
  BattlePawn CurrentPawn;
  // From the choice on no tap counts.
  bool IsSelectedSkill = false;

  void OnClose() override { _disposable.Clear(); }
  engine::Ref<BattleSkillSelectScreen> SkillSelectScreen() const;

  BattleSkillSelectController& BeginControll(const BattlePawn& pawn);
  BattleSkillSelectController& ShowActionCircle();
  BattleSkillSelectController& HideActionCircle();
  // Opens the panel of the current pawn, or closes it without one. The callback comes with the end of the screen's next
  // slide, or with that of each slide of that kind.
  BattleSkillSelectController& SetActivePanel(engine::Callback callback = {});
  BattleSkillSelectController& SetActivePanel(engine::Callback callback, BattleScreenBase::UiAnimationStatus status);
  // Skill 0 leaves the choice to the server.
  BattleSkillSelectController& SetMySelectSkill(const BattlePawn& pawn, int skillId, CorvaneServer::SkillKind skillKind,
                                                int targetUnitId);
  // Also cuts a choice off.
  BattleSkillSelectController& EndControll();

  // As those of the screen.
  BattleSkillSelectController& SelectorInitialization(const BattleRecords::Units& units);
  BattleSkillSelectController& SkillTargetUnitInitialization(const BattleRecords::Units& units);
  BattleSkillSelectController& UpdateRecastTurn(const BattlePawn& pawn, const SkillStates& skillStateList);
  BattleSkillSelectController& ApplyOblivion(const BattlePawn& pawn);
  BattleSkillSelectController& ApplySilence(const BattlePawn& pawn);
  BattleSkillSelectController& ApplyNormal(const BattlePawn& pawn);

private:
  void DescribeSkill(BattleStatus::PawnData& pawn) const;

  engine::SubscriptionSlot _disposable;  // waits for the slide
  FIELDS_ON(BattleControllerBase)
};
