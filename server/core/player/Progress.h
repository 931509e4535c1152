#pragma once
#include <string>

#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

// The stages that the player has cleared, and what they open.
namespace server {

bool HasCleared(Call& call, QuestKind kind, const std::string& stageId);
// Also when it was forgotten since.
bool HasEverCleared(Call& call, QuestKind kind, const std::string& stageId);
// Whether it was the first time: then what the stage opens is announced. Always counts "clear:{kind}:{stage}".
bool MarkCleared(Call& call, QuestKind kind, const std::string& stageId);
// For what begins anew each week: all stages of the kind, or one.
void ForgetCleared(Call& call, QuestKind kind);
void ForgetCleared(Call& call, QuestKind kind, const std::string& stageId);

// By a row of any feature's unlocks.csv. The core has "arena", "team", "quests" (events and weekdays), "raids" and
// "challenge".
bool IsUnlocked(Call& call, const std::string& content);
// "2-6": the stage that opens it.
std::string StageThatUnlocks(const Catalogue& catalogue, const std::string& content);
// Refuses with the code that leads home.
void RequireUnlocked(Call& call, const std::string& content);
// Makes it Locked, with the text that says what opens it. Returns whether it did.
bool LockUntilUnlocked(Call& call, const std::string& content, CommonButtonResponse& button);

}  // namespace server
