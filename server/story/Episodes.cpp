/*
 * Decides which episodes a player may read, describes them and pays for the first reading.
 * Features register one gate per story; IsOpen looks first for a release by keys and then asks the
 * gate. Three records of the player hold the keys of read, offered and released episodes.
 * Describing an open, unread episode notes it as offered, and ReadEpisode honours that note after
 * the gate has closed. So an episode that closes in the meantime must have been described while it
 * was open.
 */
#include "server/story/Episodes.h"

#include "game/core/define/Api.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

namespace {

const Table<EpisodeRow> episodeTable("*/episodes");

// In this record and the two below, the presence of a key is what counts: the value is written as
// true and not looked at.
struct ReadEpisodes {
  std::map<std::string, bool> Keys;  // by EpisodeKey
  FIELDS(Keys)
};

// Some close with their day or week, perhaps while they are being read.
struct OfferedEpisodes {
  std::map<std::string, bool> Keys;  // by EpisodeKey
  FIELDS(Keys)
};

// Entries are not removed, so an episode released once stays open in later weeks, although its key
// day starts anew each week.
struct ReleasedEpisodes {
  std::map<std::string, bool> Keys;  // by EpisodeKey
  FIELDS(Keys)
};

// Chapter 104 and episode 1 give a key ending in ":104:1". The records of the players are kept
// under this text, so with another form their old entries would no longer be found.
std::string EpisodeKey(const EpisodeRow& episode) {
  return engine::NameOf(episode.Story) + ":" + episode.ChapterId + ":" + episode.EpisodeId;
}

std::map<EpisodeStoryKind, EpisodeGate::Function>& KnownEpisodeGates() {
  // Gates are constants in several source files, whose order of construction is not fixed. A
  // static inside the function exists from the first call on, whichever gate comes first.
  static std::map<EpisodeStoryKind, EpisodeGate::Function> gates;
  return gates;
}

EpisodeReadEpisodeResponse ReportReading(Call& call, const EpisodeReadEpisodeRequest& request) {
  return {ReadEpisode(call, EpisodeOf(call.Catalogue, request.StoryKind, request.ChapterId, request.EpisodeId))};
}

Thing KeyPriceOf(const EpisodeRow& episode) { return Things::Of(ThingKind::EpisodeKey, 1, episode.Keys); }

engine::DateTime KeyStartOf(Call& call, const EpisodeRow& episode) {
  // Date() drops the time of day, so a KeyDay of 5 means Saturday at midnight of the current week.
  // With the next week the start moves on by seven days.
  return call.Calendar.WeekStart.Date() + engine::TimeSpan::FromDays(episode.KeyDay);
}

EpisodeReleaseResponse ReleaseEpisode(Call& call, const EpisodeReleaseRequest& request) {
  const EpisodeRow& episode = EpisodeOf(call.Catalogue, request.StoryKind, request.ChapterId, request.EpisodeId);
  Require(episode.Keys > 0, "no key opens the episode");
  // An open episode is refused before anything is spent, so no keys are lost on it.
  Require(!EpisodeGate::IsOpen(call, episode), "the episode is open");
  Require(call.Now >= KeyStartOf(call, episode), ErrorCodeKind::OutOfTerm);
  // Spending comes before the mark: if it is refused, the episode stays locked.
  Spend(call, KeyPriceOf(episode));
  call.Edit<ReleasedEpisodes>().Keys[EpisodeKey(episode)] = true;
  return {DescribeEpisode(call, episode)};
}

const ActionTable readingActions{{Define::Api::EpisodeAction::ReadEpisode, ReportReading},
                                 {Define::Api::EpisodeAction::Release, ReleaseEpisode}};

}  // namespace

void EpisodeRow::Check(const Catalogue& catalogue) const {
  Require(Keys >= 0 && KeyDay >= 0 && KeyDay < 7, "no such price or day");
  if (Story == EpisodeStoryKind::Kizuna) catalogue.Get<CharacterRow>(ChapterId);
  if (Story != EpisodeStoryKind::Card) return;
  catalogue.Get<CardRow>(ChapterId);
  // The bulk reading of dress stories adds up amounts alone, so rewards with different keys would
  // make a meaningless sum. The amounts themselves may differ.
  for (const EpisodeRow& other : catalogue.All<EpisodeRow>()) {
    Require(other.Story != Story || other.Reward.Key() == Reward.Key(),
            "the rewards of dress stories cannot be summed");
  }
}

const EpisodeRow& EpisodeOf(const Catalogue& catalogue, EpisodeStoryKind story, const std::string& chapterId,
                            const std::string& episodeId) {
  for (const EpisodeRow& row : catalogue.All<EpisodeRow>()) {
    if (row.Story == story && row.ChapterId == chapterId && row.EpisodeId == episodeId) return row;
  }
  throw Refusal::Invalid("there is no episode " + episodeId + " in " + chapterId);
}

// The pointers lead into the catalogue's rows and must not outlive it. An unknown group gives an
// empty list, not a refusal.
std::vector<const EpisodeRow*> EpisodesOf(const Catalogue& catalogue, EpisodeStoryKind story,
                                          const std::string& chapterId) {
  std::vector<const EpisodeRow*> episodes;
  for (const EpisodeRow& row : catalogue.All<EpisodeRow>()) {
    if (row.Story == story && row.ChapterId == chapterId) episodes.push_back(&row);
  }
  return episodes;
}

EpisodeGate::EpisodeGate(EpisodeStoryKind story, Function isOpen) {
  // emplace keeps the first gate and reports the second. As gates are built at namespace scope,
  // the exception ends the program at its start.
  if (!KnownEpisodeGates().emplace(story, isOpen).second)
    throw std::logic_error("two gates for " + engine::NameOf(story));
}

bool EpisodeGate::IsOpen(Call& call, const EpisodeRow& episode) {
  if (call.Mine<ReleasedEpisodes>().Keys.contains(EpisodeKey(episode))) return true;
  auto gate = KnownEpisodeGates().find(episode.Story);
  return gate != KnownEpisodeGates().end() && gate->second(call, episode);
}

bool HasRead(Call& call, const EpisodeRow& episode) {
  return call.Mine<ReadEpisodes>().Keys.contains(EpisodeKey(episode));
}

bool IsWaiting(Call& call, const EpisodeRow& episode) {
  return !HasRead(call, episode) && EpisodeGate::IsOpen(call, episode);
}

void NoteOffer(Call& call, const EpisodeRow& episode) {
  if (!WasOffered(call, episode)) call.Edit<OfferedEpisodes>().Keys[EpisodeKey(episode)] = true;
}

bool WasOffered(Call& call, const EpisodeRow& episode) {
  return call.Mine<OfferedEpisodes>().Keys.contains(EpisodeKey(episode));
}

bool MarkRead(Call& call, const EpisodeRow& episode) {
  // emplace reports true only for a new key, which is how ReadEpisode knows whether to pay.
  return call.Edit<ReadEpisodes>().Keys.emplace(EpisodeKey(episode), true).second;
}

Rec<EpisodeEpisodeResponse> ReadEpisode(Call& call, const EpisodeRow& episode) {
  Require(WasOffered(call, episode) || EpisodeGate::IsOpen(call, episode), "the episode is locked");
  // Marking comes before describing, so the record already says that the episode is read.
  bool isFirst = MarkRead(call, episode);
  Rec<EpisodeEpisodeResponse> record = DescribeEpisode(call, episode);
  // This replaces the described reward by the one given now. A repeated reading still passes
  // through Grant, with the reward times 0.
  record.Edit().EpisodeReward = Grant(call, episode.Reward.Times(isFirst ? 1 : 0));
  if (isFirst) Count(call, Counter::Read);
  OnEpisodeRead::Run(call, episode);
  return record;
}

Rec<EpisodeEpisodeResponse> DescribeEpisode(Call& call, const EpisodeRow& episode) {
  EpisodeEpisodeResponse record{.EpisodeId = episode.EpisodeId,
                                .Number = episode.EpisodeId,
                                .Title = episode.Title,
                                .IconAssetName = episode.Icon,
                                .Summary = episode.Summary,
                                .EpisodeAssetName = episode.Script,
                                .IsAvailable = EpisodeGate::IsOpen(call, episode),
                                .IsRead = HasRead(call, episode),
                                .AvailableLevel = episode.Level > 0 ? std::to_string(episode.Level) : "",
                                .EpisodeReward = Describe(call.Catalogue, episode.Reward)};
  if (record.IsAvailable && !record.IsRead) NoteOffer(call, episode);
  // The hook may change the record, but it runs before the key fields: what it puts there can be
  // overwritten below.
  if (!record.IsAvailable) OnEpisodeLocked::Run(call, episode, record);
  if (!record.IsAvailable && episode.Keys > 0) {
    // A locked episode with a price shows either its start or its price. At the start itself it
    // shows the price, which agrees with the check in ReleaseEpisode.
    if (engine::DateTime start = KeyStartOf(call, episode); call.Now < start) {
      record.KeyReleaseStartDateTime = TimeText(start);
    } else {
      record.RequiredReleaseKey = Describe(call.Catalogue, KeyPriceOf(episode));
    }
  }
  return Rec<EpisodeEpisodeResponse>::New(std::move(record));
}

}  // namespace server
