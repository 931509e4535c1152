#pragma once
#include <string>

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

  FIELDS(Story, ChapterId, EpisodeId, Title, Summary, Script, Icon, Reward)
};

// Refuses an unknown one.
const EpisodeRow& EpisodeOf(const Catalogue& catalogue, EpisodeStoryKind story, const std::string& chapterId,
                            const std::string& episodeId);

// `const EpisodeGate bondGate(EpisodeStoryKind::Kizuna, IsBondDeepEnough);` says which episodes of a story are open.
// Without a gate none is.
class EpisodeGate {
public:
  using Function = bool (*)(Call&, const EpisodeRow&);

  EpisodeGate(EpisodeStoryKind story, Function isOpen);
  static bool IsOpen(Call& call, const EpisodeRow& episode);
};

bool HasRead(Call& call, const EpisodeRow& episode);
// Gives and counts nothing. Returns whether it was unread.
bool MarkRead(Call& call, const EpisodeRow& episode);
// Refuses one that is not open. The record's reward is what was given now: from the second time on, an amount of 0.
Rec<EpisodeEpisodeResponse> ReadEpisode(Call& call, const EpisodeRow& episode);
// With the reward of its first reading.
Rec<EpisodeEpisodeResponse> DescribeEpisode(Call& call, const EpisodeRow& episode);

// After each reading.
using OnEpisodeRead = Hook<struct EpisodeReadTag, const EpisodeRow&>;

}  // namespace server
