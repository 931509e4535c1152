#pragma once
#include <string>
#include <vector>

#include "game/net/records/Episodes.h"
#include "server/core/Hook.h"
#include "server/core/tables/Thing.h"

// "Episode/ReadEpisode" serves the episodes of all features.
namespace server {

// Any feature's episodes.csv.
struct EpisodeRow {
  EpisodeStoryKind Story{};
  std::string ChapterId, EpisodeId;
  std::string Title, Summary;
  std::string Script, Icon;  // assets
  Thing Reward;              // of the first reading
  int Level = 0;             // of the bond or the card, that opens it
  int Keys = 0;              // that open it whatever its gate says; 0: none can
  int KeyDay = 0;            // from which on they do so each week: 0 is Monday

  void Check(const Catalogue& catalogue) const;
  FIELDS(Story, ChapterId, EpisodeId, Title, Summary, Script, Icon, Reward, Level, Keys, KeyDay)
};

// Refuses an unknown one.
const EpisodeRow& EpisodeOf(const Catalogue& catalogue, EpisodeStoryKind story, const std::string& chapterId,
                            const std::string& episodeId);
// Of one group, in the order of the table.
std::vector<const EpisodeRow*> EpisodesOf(const Catalogue& catalogue, EpisodeStoryKind story,
                                          const std::string& chapterId);

// `const EpisodeGate bondGate(EpisodeStoryKind::Kizuna, IsBondDeepEnough);` says which episodes of a story are open.
// Without a gate only those are for which the player has spent keys.
class EpisodeGate {
public:
  using Function = bool (*)(Call&, const EpisodeRow&);

  EpisodeGate(EpisodeStoryKind story, Function isOpen);
  static bool IsOpen(Call& call, const EpisodeRow& episode);
};

bool HasRead(Call& call, const EpisodeRow& episode);
// Open and unread.
bool IsWaiting(Call& call, const EpisodeRow& episode);
// Gives and counts nothing. Returns whether it was unread.
bool MarkRead(Call& call, const EpisodeRow& episode);
// The player may read it now, and report that also when it has closed meanwhile.
void NoteOffer(Call& call, const EpisodeRow& episode);
bool WasOffered(Call& call, const EpisodeRow& episode);
// Refuses one that is not open and never was offered. The record's reward is what was given now: from the second time
// on, an amount of 0.
Rec<EpisodeEpisodeResponse> ReadEpisode(Call& call, const EpisodeRow& episode);
// With the reward of its first reading. A locked one has its price in keys, or the time from which it will have one.
Rec<EpisodeEpisodeResponse> DescribeEpisode(Call& call, const EpisodeRow& episode);

// Who opens episodes by something else than a level says so in the record of a locked one.
using OnEpisodeLocked = Hook<struct EpisodeLockedTag, const EpisodeRow&, EpisodeEpisodeResponse&>;
// After each reading.
using OnEpisodeRead = Hook<struct EpisodeReadTag, const EpisodeRow&>;

}  // namespace server
