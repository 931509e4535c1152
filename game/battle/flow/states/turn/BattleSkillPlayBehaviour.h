#pragma once
#include "engine/object/OrderedMap.h"
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Plays the command skill. Its timeline says when things happen, the log says what.
class BattleSkillPlayBehaviour : public BattleStateTurnBehaviourBase {
public:
  void OnStateBegin() override;

private:
  engine::Routine Execute() override;
  void FollowTimeline();
  // Somebody whom the skill revives has not finished falling.
  bool IsWaitTarget() const;
  void SlowDownForBoss(float skillSeconds);

  // A skill of one hit.
  void OnHit();
  // One of several: each hit shows one log of each target, and the end shows the rest.
  void BeginHits();
  void ShowNextHit();
  void PlayContinuesHitDirection();
  void EndHits();
  void PlayLastHit(const BattlePawn& target, bool isBreak);
  BattleRecords::EffectLog DequeueLog(int unitId);
  bool IsContinuesQueue() const;
  void ShowCommandCounters();
  void AnnounceCounters();

  BattleRecords::EffectLogs _effectLogs;
  BattlePawns _targets;
  engine::OrderedMap<int, std::deque<BattleRecords::EffectLog>> _continuesQueue;  // by unit
  bool _isContinues = false;
  bool _hasEndedHits = false;
  FIELDS_ON(BattleStateTurnBehaviourBase)
};
