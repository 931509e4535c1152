#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Sets the battle up, once, and makes the window ready. Nothing of it ends with the state: auto mode and auto quest are
// followed for the whole battle.
class BattleInitializeBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateBegin() override;
  void OnRemove() override;
  void OnStateEnd() override {}

private:
  engine::Routine Execute() override;
  void CreateBattleScreen();
  void ShowSpecialPanels();
  // For a battle that was lost before the game was closed.
  void ShowLostField();
  void OnAutoMode(bool isAuto);
  void StartAutoQuest();
  void StopAutoQuest();
  void SetAutoAndSpeed(bool isAuto, float speed);

  FIELDS_ON(BattleStateTurnBehaviourBase)
};
