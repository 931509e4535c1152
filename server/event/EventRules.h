#pragma once
#include "game/net/records/Episodes.h"
#include "game/net/records/Missions.h"
#include "server/quest/QuestRules.h"

namespace server {

struct EpisodeRow;

using EventSchedule = QuestSelectorQuestScheduleKind;

// Of what is ranked by the week: counted on Monday from 3:00, announced from 4:00, and at 5:00 it begins anew.
EventSchedule RankedScheduleOf(Call& call);

enum class EventEpisodeRole { Opening, Middle, Ending };
ENUM_NAMES(EventEpisodeRole, Opening, Middle, Ending)

// The stages of an event. They can be fought in its period and are uncleared again each week. Which of its episodes
// are open stands in event_episodes.csv; its story's EpisodeGate is IsEpisodeOpen; one that was open stays so.
class EventRules : public QuestRules {
public:
  explicit EventRules(QuestKind kind) : QuestRules(kind), _kind(kind) {}

  // The order {"Schedule": {"Kind": 6, "Schedule": 2}} overrides it, and a schedule of 0 takes that back.
  EventSchedule Schedule(Call& call) const;
  // For the actions of its window. Refuses who has not reached it, and all once it is over.
  void RequireReachable(Call& call) const;
  void RequireInPeriod(Call& call) const;
  // The last minute of its period.
  std::string EndTime(Call& call) const;
  std::string QuestId() const { return std::to_string(static_cast<int>(_kind)) + "_1"; }
  std::vector<Rec<QuestSelectorStageResponse>> DescribeStages(
      Call& call, const QuestChapterRow& chapter, QuestDifficultyKind difficulty = QuestDifficultyKind::Normal) const;

  // The first of that role; throws without one.
  const EpisodeRow& Episode(const Catalogue& catalogue, EventEpisodeRole role) const;
  // Open and unread.
  bool IsDue(Call& call, EventEpisodeRole role) const;
  static bool IsEpisodeOpen(Call& call, const EpisodeRow& episode);

  bool IsOffered(Call& call) const override { return Schedule(call) != EventSchedule::OutOfTerm; }
  Encounter EncounterOf(Call& call, const QuestStageRow& stage) const override;
  void Admit(Call& call, const QuestStageRow& stage, const QuestSelectorInitializeStageRequest& request) const override;
  // A battle that began last week is paid, but clears nothing of this one.
  BattleResultResponse Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                              const BattleOutcome& outcome) const override;

protected:
  virtual EventSchedule ScheduleByClock(Call&) const { return EventSchedule::InPeriod; }
  virtual engine::DateTime PeriodEnd(Call& call) const;

private:
  QuestKind _kind;
};

// Enabled, with the sum of their badges.
Rec<CommonButtonResponse> MissionButtonOf(const std::vector<Rec<MissionCategoryResponse>>& categories);

inline constexpr engine::TimeSpan CountingTime(0, 2, 0, 0), AnnouncingTime(0, 1, 0, 0);  // before the week ends

}  // namespace server
