#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "engine/reflect/Fields.h"
#include "server/core/Hook.h"

namespace server {

// Every player has one: call.Store.All<Account>() is everybody, by user id.
struct Account {
  std::string Name;
  std::string IconId = "1";  // of a ThingKind::UserIcon
  std::string Introduction;
  int SampleNumber = 0;  // 1 to 42 for a sample player
  bool HasFinishedTutorial = false;
  engine::DateTime StartTime, LastLoginTime;
  std::string InstallationHash;  // of the installation's id, the player's only credential; empty: nobody can log in
  FIELDS(Name, IconId, Introduction, SampleNumber, HasFinishedTutorial, StartTime, LastLoginTime, InstallationHash)
};

// Each new player, a sample one too, once the first cards and things are there.
using OnNewPlayer = Hook<struct NewPlayerTag>;
// Each sample player, with its number, once it has its level and decks.
using OnSamplePlayer = Hook<struct SamplePlayerTag, int>;
// Once all sample players are there. The call has no player.
using OnNewWorld = Hook<struct NewWorldTag>;

inline constexpr int FirstUserId = 10000001;  // the title shows ids of 8 digits only
inline constexpr int SamplePlayerCount = 42;
std::string SampleUserId(int number);
bool PlayerExists(Call& call, const std::string& userId);
// In a game that stays open for days she never logs in again: each thing that she does counts as a login.
void NotePresence(Call& call);

// A newcomer, whom no installation has yet. Returns the call for that player.
Call& MakePlayer(Call& call);
// Whether fewer days than that have passed since the player's start; always for 0.
bool IsInFirstDays(Call& call, int days);
// Sets the mark and sends the gifts, once.
void FinishTutorial(Call& call);
// Fills an empty world with the sample players.
void PeopleWorld(Call& call);
// Before the first player is made: all dice follow from it.
void SeedWorld(Call& call, int64_t seed);

// The user id; empty for an installation without a player.
std::string PlayerOfInstallation(Call& call, const std::string& uuid);
// That player, else the first one who waits for an installation, else a newcomer; bound to it from now on.
std::string FindOrMakePlayer(Call& call, const std::string& uuid);
// The next installation without a player gets this one: so tests and roads come by the player of a situation.
void AwaitInstallation(Call& call);
// The player's old installation loses its session and will start anew. A player that this one had stays, with none.
void BindInstallation(Call& call, const std::string& uuid);

std::string UserIconOf(Call& call);
// The one profile of a player. Keywords, arena rank and team are added by who keeps them.
Rec<UserProfileResponse> DescribeProfile(Call& call);
using OnProfile = Hook<struct ProfileTag, UserProfileResponse&>;

}  // namespace server
