#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/net/records/Kinds.h"

// "episode/KIND/GROUP/EPISODE/read", of which any tail may be missing. The kind is a number or a name; the group is a
// chapter, a character kind, a card id or that of a banner. "read" reports the episode.
struct EpisodeSelectCode {
  CorvaneServer::EpisodeStoryKind StoryKind = CorvaneServer::EpisodeStoryKind::Story;
  std::optional<std::string> GroupId;
  std::string EpisodeId;
  bool IsReadReport = false;

  // From the parts behind "episode".
  static EpisodeSelectCode Parse(const std::vector<std::string>& params);
  std::string ToText() const;
};
