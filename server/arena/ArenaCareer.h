#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "game/net/records/Arena.h"
#include "server/core/fwd.h"

namespace server {

// Who defends against the player or has attacked. The mirror has an id that no player has.
inline constexpr const char* MirrorUserId = "1";

// A row of the opponent list.
struct ListedOpponent {
  static constexpr int LoseLimit = 3;

  std::string UserId;
  SabbathResultKind Result = SabbathResultKind::NotYet;  // of the latest battle
  int Losses = 0;

  bool IsOpen() const { return Result != SabbathResultKind::Win && Result != SabbathResultKind::OverLoseLimit; }
  FIELDS(UserId, Result, Losses)
};

struct PastArenaBattle {
  std::string UserId;  // of the other side
  bool IsAttack = false;
  SabbathResultKind Result{};  // for the player who keeps it
  FIELDS(UserId, IsAttack, Result)
};

// Of one week. Score and place are entered at its end.
struct ArenaRecord {
  int Attacks = 0, AttackWins = 0, Defences = 0, DefenceWins = 0;
  int Score = 0, Place = 0;

  bool IsEmpty() const { return Attacks + Defences == 0; }
  FIELDS(Attacks, AttackWins, Defences, DefenceWins, Score, Place)
};

// Of each player, beside ArenaStanding.
struct ArenaCareer {
  static constexpr size_t HistoryLength = 30;

  std::vector<ListedOpponent> Opponents;  // empty: the next look draws them
  engine::DateTime RefreshTime;
  int Streak = 0;
  int DeckNumber = 1;                    // of the latest attack
  std::vector<PastArenaBattle> History;  // the latest first
  ArenaRecord Current, Previous, Best;

  FIELDS(Opponents, RefreshTime, Streak, DeckNumber, History, Current, Previous, Best)
};

}  // namespace server
