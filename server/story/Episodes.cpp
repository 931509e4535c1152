#include "server/story/Episodes.h"

#include "game/core/define/Api.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"

namespace server {

namespace {

const Table<EpisodeRow> episodeTable("*/episodes");

struct ReadEpisodes {
  std::map<std::string, bool> Keys;  // by EpisodeKey
  FIELDS(Keys)
};

std::string EpisodeKey(const EpisodeRow& episode) {
  return engine::NameOf(episode.Story) + ":" + episode.ChapterId + ":" + episode.EpisodeId;
}

std::map<EpisodeStoryKind, EpisodeGate::Function>& KnownEpisodeGates() {
  static std::map<EpisodeStoryKind, EpisodeGate::Function> gates;
  return gates;
}

EpisodeReadEpisodeResponse ReportReading(Call& call, const EpisodeReadEpisodeRequest& request) {
  return {ReadEpisode(call, EpisodeOf(call.Catalogue, request.StoryKind, request.ChapterId, request.EpisodeId))};
}

const ActionTable readingActions{{Define::Api::EpisodeAction::ReadEpisode, ReportReading}};

}  // namespace

const EpisodeRow& EpisodeOf(const Catalogue& catalogue, EpisodeStoryKind story, const std::string& chapterId,
                            const std::string& episodeId) {
  for (const EpisodeRow& row : catalogue.All<EpisodeRow>()) {
    if (row.Story == story && row.ChapterId == chapterId && row.EpisodeId == episodeId) return row;
  }
  throw Refusal::Invalid("there is no episode " + episodeId + " in " + chapterId);
}

EpisodeGate::EpisodeGate(EpisodeStoryKind story, Function isOpen) {
  if (!KnownEpisodeGates().emplace(story, isOpen).second)
    throw std::logic_error("two gates for " + engine::NameOf(story));
}

bool EpisodeGate::IsOpen(Call& call, const EpisodeRow& episode) {
  auto gate = KnownEpisodeGates().find(episode.Story);
  return gate != KnownEpisodeGates().end() && gate->second(call, episode);
}

bool HasRead(Call& call, const EpisodeRow& episode) {
  return call.Mine<ReadEpisodes>().Keys.contains(EpisodeKey(episode));
}

bool MarkRead(Call& call, const EpisodeRow& episode) {
  return call.Edit<ReadEpisodes>().Keys.emplace(EpisodeKey(episode), true).second;
}

Rec<EpisodeEpisodeResponse> ReadEpisode(Call& call, const EpisodeRow& episode) {
  Require(EpisodeGate::IsOpen(call, episode), "the episode is locked");
  bool isFirst = MarkRead(call, episode);
  Rec<EpisodeEpisodeResponse> record = DescribeEpisode(call, episode);
  record.Edit().EpisodeReward = Grant(call, episode.Reward.Times(isFirst ? 1 : 0));
  if (isFirst) Count(call, Counter::Read);
  OnEpisodeRead::Run(call, episode);
  return record;
}

Rec<EpisodeEpisodeResponse> DescribeEpisode(Call& call, const EpisodeRow& episode) {
  return Rec<EpisodeEpisodeResponse>::New({.EpisodeId = episode.EpisodeId,
                                           .Number = episode.EpisodeId,
                                           .Title = episode.Title,
                                           .IconAssetName = episode.Icon,
                                           .Summary = episode.Summary,
                                           .EpisodeAssetName = episode.Script,
                                           .IsAvailable = EpisodeGate::IsOpen(call, episode),
                                           .IsRead = HasRead(call, episode),
                                           .EpisodeReward = Describe(call.Catalogue, episode.Reward)});
}

}  // namespace server
