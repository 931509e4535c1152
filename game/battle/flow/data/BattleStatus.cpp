/*
 * Empties the field when the battle data closes and offers small searches over the log records.
 * The effect logs lie two levels deep, in groups within skill logs; EffectLogsOf flattens them so
 * that HasText and TargetIdsOf can work on one plain list.
 */
#include "game/battle/flow/data/BattleStatus.h"

#include <algorithm>

REGISTER(BattleStatus);

void BattleStatus::OnClose() {
  // Releases this list's share in the pawns; one held elsewhere lives on until its last holder
  // lets go.
  PawnDataList.clear();
  ActiveSkills.clear();
}

bool BattleStatus::UnitParameter::Has(CorvaneServer::BattleLogStatusEffectKind kind) const {
  return HasStatusEffect(StatusEffects, kind);
}

bool HasStatusEffect(const BattleRecords::StatusEffects& effects, CorvaneServer::BattleLogStatusEffectKind kind) {
  return std::ranges::any_of(effects, [kind](auto& effect) { return effect->LogStatusEffectKind == kind; });
}

bool HasText(const BattleRecords::EffectLog& log, CorvaneServer::BattleEffectLogTextKind kind) {
  return std::ranges::any_of(log->Texts, [kind](auto& text) { return text->EffectLogTextKind == kind; });
}

// True if a single log bears the text; false for an empty list.
bool HasText(const BattleRecords::EffectLogs& logs, CorvaneServer::BattleEffectLogTextKind kind) {
  return std::ranges::any_of(logs, [kind](auto& log) { return HasText(log, kind); });
}

BattleRecords::EffectLogs EffectLogsOf(const BattleRecords::SkillLog& skillLog) {
  return EffectLogsOf(std::vector{skillLog});
}

BattleRecords::EffectLogs EffectLogsOf(const std::vector<BattleRecords::SkillLog>& skillLogs) {
  BattleRecords::EffectLogs logs;
  for (auto& skillLog : skillLogs) {
    for (auto& group : skillLog->EffectLogGroups) {
      logs.insert(logs.end(), group->EffectLogs.begin(), group->EffectLogs.end());
    }
  }
  return logs;
}

std::vector<int> TargetIdsOf(const BattleRecords::EffectLogs& logs) {
  std::vector<int> ids;
  for (auto& log : logs) {
    // The scan keeps the order of first appearance: targets 4, 2, 4 give 4, 2.
    if (std::ranges::count(ids, log->TargetUnit->Id) == 0) ids.push_back(log->TargetUnit->Id);
  }
  return ids;
}
