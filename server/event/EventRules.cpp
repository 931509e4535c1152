/*
 * Holds what the weekly events have in common: their schedule, the episodes that their stages
 * open, and each player's change to a new week. The rows of event_episodes tie an episode to a
 * stage or to the end of the period, and IsReached judges them for IsDue and IsEpisodeOpen. A new
 * week counts the events won, forgets the cleared stages and gives the first ones back;
 * EncounterOf later turns the count into higher levels. Admit stands before a battle and Settle
 * after it, both around those of QuestRules.
 */
#include "server/event/EventRules.h"

#include <algorithm>

#include "game/net/records/Common.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Progress.h"
#include "server/quest/QuestRows.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

struct EventEpisodeRow {
  QuestKind Kind{};
  EpisodeStoryKind Story{};
  std::string ChapterId, EpisodeId;
  EventEpisodeRole Role{};
  std::string After;              // the stage that opens it; empty: none is needed
  bool OpensAfterPeriod = false;  // also without that stage

  const EpisodeRow& Episode(const Catalogue& catalogue) const {
    return EpisodeOf(catalogue, Story, ChapterId, EpisodeId);
  }
  // What its row says while it is locked.
  std::string Opener(const Catalogue& catalogue) const {
    // Without a stage of its own, the episode opens together with the event, so the text names the
    // stage that unlocks the kind.
    if (After.empty()) {
      const std::string& unlock = catalogue.Get<QuestKindRow>(Kind).Unlock;
      return catalogue.Text("event.opener.Main", {StageThatUnlocks(catalogue, unlock)});
    }
    const QuestStageRow& stage = QuestStageOf(catalogue, Kind, After);
    return catalogue.Text("event.opener." + engine::NameOf(stage.Difficulty), {stage.Name});
  }
  // The results are dropped. The lookups are made so that a wrong name in a row shows when the
  // tables are checked and not while somebody plays.
  void Check(const Catalogue& catalogue) const {
    Episode(catalogue);
    Opener(catalogue);
  }
  FIELDS(Kind, Story, ChapterId, EpisodeId, Role, After, OpensAfterPeriod)
};
const Table<EventEpisodeRow> eventEpisodeTable("*/event_episodes");

void NameOpeningStage(Call& call, const EpisodeRow& episode, EpisodeEpisodeResponse& record) {
  for (const EventEpisodeRow& row : call.Catalogue.All<EventEpisodeRow>()) {
    // Compares addresses, not contents. This works because the episode is a reference to the
    // catalogue's own row; a copy would match nothing.
    if (&row.Episode(call.Catalogue) == &episode) record.AvailableLevel = row.Opener(call.Catalogue);
  }
}
const OnEpisodeLocked openingStages(NameOpeningStage);

// Of the world, by the name of the kind.
struct OrderedSchedule {
  QuestKind Kind{};
  EventSchedule Schedule{};
  FIELDS(Kind, Schedule)
};

void OrderSchedule(Call& call, const OrderedSchedule& order) {
  // Each kind has an entry of its own, so an order for one event leaves the others alone. An order
  // with the zero schedule gives the event back to the clock.
  call.Store.Edit<OrderedSchedule>(engine::NameOf(order.Kind)) = order;
}
const ControlOrder scheduleOrder("Schedule", OrderSchedule);

// Null for a kind whose rules are not those of an event; BeginEventsAnew passes over kinds by
// this.
const EventRules* EventRulesOf(QuestKind kind) { return dynamic_cast<const EventRules*>(&QuestRules::Of(kind)); }

// By a stage that she has cleared in any week, or by the time.
bool IsReached(Call& call, const EpisodeRow& episode) {
  for (const EventEpisodeRow& row : call.Catalogue.All<EventEpisodeRow>()) {
    if (&row.Episode(call.Catalogue) != &episode) continue;
    // A locked event keeps its episodes closed, whatever its stages or the time say. The first row
    // with this episode decides.
    if (!IsUnlocked(call, call.Catalogue.Get<QuestKindRow>(row.Kind).Unlock)) return false;
    if (row.After.empty() || HasEverCleared(call, row.Kind, row.After)) return true;
    // Anything but InPeriod counts as after the period, the counting of results included.
    return row.OpensAfterPeriod && EventRulesOf(row.Kind)->Schedule(call) != EventSchedule::InPeriod;
  }
  return false;
}

// Weeks in which the player has won the last stage, by the name of the kind.
struct EventMastery {
  std::map<std::string, int> Weeks;
  FIELDS(Weeks)
};

// The stages below are open and paid, so that she goes on near where she was.
void KeepFirstStages(Call& call, const std::vector<const QuestStageRow*>& stages, const std::string& event) {
  std::vector<Thing> rewards;
  for (const QuestStageRow* stage : stages) {
    // Called after ForgetCleared, which would otherwise wipe out these marks again.
    MarkCleared(call, stage->Kind, stage->StageId());
    // Adds up equal rewards, so that two stages with 50 of a thing each make one gift of 100 and
    // not two.
    for (const Thing& reward : stage->FirstRewards) AmountIn(rewards, reward) += reward.Amount;
  }
  const std::string message = call.Catalogue.Text("event.kept_gift", {event});
  for (const Thing& reward : rewards) SendGift(call, reward, message);
}

void BeginEventsAnew(Call& call) {
  for (const QuestKindRow& event : call.Catalogue.All<QuestKindRow>()) {
    if (!EventRulesOf(event.Id)) continue;
    std::vector<const QuestStageRow*> cleared;
    bool hasWonLast = false;
    for (const QuestStageRow& stage : call.Catalogue.All<QuestStageRow>()) {
      if (stage.Kind != event.Id) continue;
      // Overwritten by each stage of the event, so after the loop it tells of the last one in the
      // table. The rows must therefore stand in the order of play.
      hasWonLast = HasCleared(call, event.Id, stage.StageId());
      if (hasWonLast) cleared.push_back(&stage);
    }
    if (hasWonLast) call.Edit<EventMastery>().Weeks[engine::NameOf(event.Id)]++;
    // The list above already holds what was cleared, so the marks can go. They go even if nothing
    // is given back below.
    ForgetCleared(call, event.Id);
    for (const QuestChapterRow& chapter : call.Catalogue.All<QuestChapterRow>()) {
      // Sets back every chapter first; the chapter where she goes on gets its own difficulty
      // further down, which this would undo if it came later.
      if (chapter.Kind == event.Id) ChooseDifficulty(call, chapter, QuestDifficultyKind::Normal);
    }
    // With 10 cleared stages and 3 to play again, 7 are kept and she goes on at cleared[7], the
    // eighth. With 2 cleared, min makes it 2 - 2 = 0 instead of letting the unsigned difference
    // wrap around.
    const size_t kept = cleared.size() - std::min<size_t>(cleared.size(), event.StagesAgain);
    if (kept == 0) continue;
    const QuestStageRow& next = *cleared[kept];
    ChooseDifficulty(call, QuestChapterOf(call.Catalogue, event.Id, next.ChapterId), next.Difficulty);
    // Cuts off the stages to be played again, after the first of them has been read. That row
    // belongs to the catalogue, so the reference outlives the cut.
    cleared.resize(kept);
    KeepFirstStages(call, cleared, event.Name);
  }
}
const OnPlayerWeek newEvents(BeginEventsAnew);

void ReadEventOpenings(Call& call) {
  for (const EventEpisodeRow& row : call.Catalogue.All<EventEpisodeRow>()) {
    // Just the openings: guides and endings of a settled player are left as they are.
    if (row.Role == EventEpisodeRole::Opening) MarkRead(call, row.Episode(call.Catalogue));
  }
}
const SituationShare readOpenings({.Of = "settled", .Build = ReadEventOpenings});

// The events have just opened: all their openings and guides are still to come.
const Situation eventNewcomer({.Name = "events_unseen", .Base = "beginner", .Build = [](Call& call) {
                                 for (int stage = 1; stage <= 6; stage++)
                                   MarkCleared(call, QuestKind::Main, "1_1_" + std::to_string(stage));
                               }});

// {"ClearEvent": {"Kind": 6, "Stage": "1_1_24"}} clears that stage and all that lead to it.
struct EventClearing {
  QuestKind Kind{};
  std::string Stage;
  FIELDS(Kind, Stage)
};
void ClearEventStages(Call& call, const EventClearing& order) {
  // Goes backwards from the ordered stage by the stage that each one comes after, and ends at one
  // that follows none.
  for (std::string id = order.Stage; !id.empty(); id = QuestStageOf(call.Catalogue, order.Kind, id).After) {
    MarkCleared(call, order.Kind, id);
  }
}
const ControlOrder clearEventOrder("ClearEvent", ClearEventStages);

}  // namespace

EventSchedule RankedScheduleOf(Call& call) {
  engine::TimeSpan left = call.Calendar.WeekEnd - call.Now;
  // Counts down to the end of the week. With exactly CountingTime left the period is already over,
  // and with exactly AnnouncingTime left the results are out. CountingTime has to be the longer of
  // the two, or there would be no time of counting.
  if (left > CountingTime) return EventSchedule::InPeriod;
  return left > AnnouncingTime ? EventSchedule::InAggregate : EventSchedule::InResultAnnouncement;
}

EventSchedule EventRules::Schedule(Call& call) const {
  // Without an order, the store gives an entry with the zero schedule, and the clock decides.
  EventSchedule ordered = call.Store.Get<OrderedSchedule>(engine::NameOf(_kind)).Schedule;
  return ordered != EventSchedule{} ? ordered : ScheduleByClock(call);
}

void EventRules::RequireReachable(Call& call) const {
  // Asked first, so that a player who has not unlocked the event is told that and not that it is
  // over.
  RequireUnlocked(call, call.Catalogue.Get<QuestKindRow>(_kind).Unlock);
  Require(IsOffered(call), ErrorCodeKind::EventQuestOutOfTerm);
}

void EventRules::RequireInPeriod(Call& call) const {
  // Picks out the time of counting for its own error; any other time outside the period gets the
  // general one below.
  Require(Schedule(call) != EventSchedule::InAggregate, ErrorCodeKind::EventQuestInAggregateTime);
  Require(Schedule(call) == EventSchedule::InPeriod, ErrorCodeKind::EventQuestOutOfTerm);
}

engine::DateTime EventRules::PeriodEnd(Call& call) const { return call.Calendar.WeekEnd; }

// The end itself already belongs to the next period, so the time shown lies just before it.
std::string EventRules::EndTime(Call& call) const { return TimeText(PeriodEnd(call) - engine::TimeSpan(0, 0, 0, 1)); }

std::vector<Rec<QuestSelectorStageResponse>> EventRules::DescribeStages(Call& call, const QuestChapterRow& chapter,
                                                                        QuestDifficultyKind difficulty) const {
  std::vector<Rec<QuestSelectorStageResponse>> stages;
  for (const QuestStageRow* stage : Stages(call, chapter, difficulty)) stages.push_back(DescribeStage(call, *stage));
  return stages;
}

const EpisodeRow& EventRules::Episode(const Catalogue& catalogue, EventEpisodeRole role) const {
  for (const EventEpisodeRow& row : catalogue.All<EventEpisodeRow>()) {
    if (row.Kind == _kind && row.Role == role) return row.Episode(catalogue);
  }
  // Not a refusal: a missing row is a mistake in the tables, which no request of a player can
  // cause.
  throw std::runtime_error(engine::NameOf(_kind) + " has no episode for its " + engine::NameOf(role));
}

bool EventRules::IsDue(Call& call, EventEpisodeRole role) const {
  const EpisodeRow& episode = Episode(call.Catalogue, role);
  // Unlike IsEpisodeOpen, this does not ask whether the episode was offered before, so it plays by
  // itself just when its condition holds now.
  return !HasRead(call, episode) && IsReached(call, episode);
}

// An ending that only the end of an earlier period had opened stays so, but does not play by itself in the next one.
bool EventRules::IsEpisodeOpen(Call& call, const EpisodeRow& episode) {
  // Having read it or been offered it is enough, because the condition may lapse: an episode
  // opened by the end of a period is no longer reached once the next one runs.
  return HasRead(call, episode) || WasOffered(call, episode) || IsReached(call, episode);
}

Encounter EventRules::EncounterOf(Call& call, const QuestStageRow& stage) const {
  const auto& weeks = call.Mine<EventMastery>().Weeks;
  auto mastered = weeks.find(engine::NameOf(_kind));
  // Copies the stage's encounter, so that raising the level does not touch the row that all
  // players share.
  Encounter encounter = stage;
  if (mastered != weeks.end())
    encounter.Level += mastered->second * call.Catalogue.Get<QuestKindRow>(_kind).WeeklyLevels;
  return encounter;
}

void EventRules::Admit(Call& call, const QuestStageRow& stage,
                       const QuestSelectorInitializeStageRequest& request) const {
  // Checked when a battle begins. Settle does not check it again, so a battle that outlasts the
  // period can still be settled.
  RequireInPeriod(call);
  QuestRules::Admit(call, stage, request);
}

BattleResultResponse EventRules::Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                                        const BattleOutcome& outcome) const {
  // True if the week has changed since the battle began and the stage is not cleared in the new
  // one. It has to be read before the call below, which may clear the stage.
  bool clearsNothing = plan.Week != call.Calendar.Week && !HasCleared(call, _kind, stage.StageId());
  BattleResultResponse result = QuestRules::Settle(call, stage, plan, outcome);
  // Takes back just the clearing, so that a win from last week does not count as progress in this
  // one; the result stands. A stage that was already cleared in the new week, perhaps as a kept
  // one, is left alone.
  if (clearsNothing) ForgetCleared(call, _kind, stage.StageId());
  return result;
}

Rec<CommonButtonResponse> MissionButtonOf(const std::vector<Rec<MissionCategoryResponse>>& categories) {
  int waiting = 0;
  // One badge stands for all categories: counts of 2 and 3 show as 5.
  for (const auto& category : categories) waiting += category->BadgeCount;
  return Rec<CommonButtonResponse>::New({.StateKind = CommonButtonStateKind::Enabled, .BadgeText = BadgeText(waiting)});
}

}  // namespace server
