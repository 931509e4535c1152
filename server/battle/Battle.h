#pragma once
#include "server/battle/combat/Combat.h"

namespace server {

// A player's latest battle of one kind. It stays stored when it is closed.
struct StoredBattle {
  BattlePlan Plan;
  server::Dice FirstDice;  // they replay the opening
  CombatState State;
  bool IsOpen = false;
  bool IsPastOpening = false;        // the player has chosen or retried
  Rec<BattleResultResponse> Result;  // once it is settled
  FIELDS(Plan, FirstDice, State, IsOpen, IsPastOpening, Result)
};

// The life of a battle from its opening to its one settlement, with an operation for each action. Each refuses what
// the battle's state does not allow.
class Battle {
public:
  // In place of the last one of that kind, which must be closed.
  static void Open(Call& call, BattlePlan plan);
  static bool IsOpen(Call& call, BattleKind kind);
  // Whether the player's last quest battle was that stage, and won.
  static bool HasJustWon(Call& call, QuestKind kind, const std::string& stageId);

  Battle(Call& call, BattleKind kind);

  BattleGetBattleDataResponse Tell();
  BattleExecuteSkillResponse Execute(const BattleExecuteSkillRequest& choice);
  void RequireRetry() const;
  QuestBattleRetryResponse Retry();
  Rec<BattleResultResponse> Retire();
  Rec<BattleResultResponse> Draw();

private:
  void RequireOpen() const;
  int BestClearTime() const;
  Rec<BattleResultResponse> Conclude();
  Rec<BattleResultResponse> Settle(BattleEnd ifUndecided);

  Call& _call;
  StoredBattle& _stored;
  Combat _combat;
};

}  // namespace server
