/*
 * Shows missions, pays their rewards and announces when a goal is reached. A mission belongs to a
 * group, whose period decides over which day or week its counter is read and when it begins anew.
 * Progress is not stored here: it is worked out from the counters on each request, and only the
 * run for which a mission was paid last is kept. From these two come the three states on which the
 * lists, the badges and the payment rest. Counting calls back into this code for the toasts, and
 * the home screen for its badge.
 */
#include "server/mission/Missions.h"

#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Home.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/Counters.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/player/SumUp.h"
#include "server/quest/QuestRows.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

struct MissionGroupRow {
  std::string Id;
  MissionCategoryKind Kind{};
  std::string Name;
  server::Period Period{};  // its missions begin anew with it, and their rewards end with it
  std::string Feature;      // whose screens show it too
  std::string Unlock;       // the content that it waits for
  std::string Icon;

  // MissionRun has no case for the month. Its number would stay 0, and a mission once paid would
  // stay paid for good.
  void Check(const Catalogue&) const { Require(Period != server::Period::Month, "no group runs by the month"); }
  FIELDS(Id, Kind, Name, Period, Feature, Unlock, Icon)
};
const Table<MissionGroupRow> missionGroupTable("mission/groups");

struct MissionRow {
  std::string Id;
  std::string Group;
  std::string Counter;
  int Goal = 1;
  std::vector<Thing> Rewards;
  std::string Icon;
  std::string Text;
  std::string Hint;  // a row of texts.csv, after "mission.hint."

  void Check(const Catalogue& catalogue) const {
    constexpr size_t rewardCells = 2;  // of a row
    catalogue.Get<MissionGroupRow>(Group);
    // Built for the check alone, so that a missing hint is noticed here and not when a player
    // opens the mission.
    catalogue.WithNumbers(catalogue.Text("mission.hint." + Hint));
    Require(IsPossible(catalogue), "nobody can reach the goal");
    Require(Goal >= 1 && !Rewards.empty() && Rewards.size() <= rewardCells,
            "a mission has a goal and one or two rewards");
  }
  FIELDS(Id, Group, Counter, Goal, Rewards, Icon, Text, Hint)

private:
  // Most counters have no end. Only the first reading of an episode counts, and birthdays come once a year.
  bool IsPossible(const Catalogue& catalogue) const {
    auto isForAll = [](const EpisodeRow& episode) { return episode.Story != EpisodeStoryKind::BirthDay; };
    // With 40 episodes besides the birthday ones, a goal of 40 passes and 41 does not.
    if (Counter == server::Counter::Read) return std::ranges::count_if(catalogue.All<EpisodeRow>(), isForAll) >= Goal;
    auto isCounted = [&](const QuestStageRow& stage) {
      // The counter of a cleared stage is spelled from its kind and id, so a typing error in the
      // table matches no stage and is refused.
      return Counter == "clear:" + RowId(stage.Kind).Text + ":" + stage.StageId();
    };
    return !Counter.starts_with("clear:") || std::ranges::any_of(catalogue.All<QuestStageRow>(), isCounted);
  }
};
const Table<MissionRow> missionTable("mission/missions");

// Nothing is removed when a new day or week begins; the stored number is merely too low from then
// on.
struct PaidMissions {
  std::map<std::string, int> Runs;  // by mission: the day or week for which it was paid last
  FIELDS(Runs)
};

// In the order of a list.
enum class MissionState { Cleared, Open, Paid };

std::string MissionIcon(const std::string& name) { return "ui--mission--icon--" + name; }

const MissionGroupRow& GroupOf(Call& call, const MissionRow& mission) {
  return call.Catalogue.Get<MissionGroupRow>(mission.Group);
}

// A group without an unlock is open to everybody.
bool IsOffered(Call& call, const MissionGroupRow& group) {
  return group.Unlock.empty() || IsUnlocked(call, group.Unlock);
}

// The time in which a group's missions count.
struct MissionRun {
  int Number = 0;
  engine::DateTime Start = engine::DateTime::Min, End = engine::DateTime::Min;

  // A period without an end sets nothing here: the number stays 0, and both times stay at the
  // minimum, which stands for no end.
  MissionRun(const Calendar& calendar, Period period) {
    if (period == Period::Day)
      std::tie(Number, Start, End) = std::tie(calendar.Day, calendar.DayStart, calendar.DayEnd);
    if (period == Period::Week)
      std::tie(Number, Start, End) = std::tie(calendar.Week, calendar.WeekStart, calendar.WeekEnd);
  }
  // The client shows it as it is, before "まで".
  std::string LastMinute() const {
    // The end already belongs to the next run, so one that ends at 05:00 is shown as lasting until
    // 04:59.
    return End == engine::DateTime::Min ? "" : (End - engine::TimeSpan(0, 1, 0)).Format("yyyy/MM/dd HH:mm");
  }
};

MissionState StateOf(Call& call, const MissionRow& mission) {
  Period period = GroupOf(call, mission).Period;
  auto& runs = call.Mine<PaidMissions>().Runs;
  auto paid = runs.find(mission.Id);
  // Paid is asked first, because the counter still stands at its goal after the payment. A daily
  // mission paid on day 12 stays paid while the number is 12 and is open again on day 13. Without
  // an end both numbers are 0, so it stays paid.
  if (paid != runs.end() && paid->second >= MissionRun(call.Calendar, period).Number) return MissionState::Paid;
  return CountOf(call, mission.Counter, period) >= mission.Goal ? MissionState::Cleared : MissionState::Open;
}

// The pointers lead into the catalogue's own rows, so nothing is copied. The missions keep the
// order of the table.
std::vector<const MissionRow*> MissionsOf(Call& call, const MissionGroupRow& group, MissionState state) {
  std::vector<const MissionRow*> missions;
  for (const MissionRow& mission : call.Catalogue.All<MissionRow>()) {
    if (mission.Group == group.Id && StateOf(call, mission) == state) missions.push_back(&mission);
  }
  return missions;
}

void MarkPaid(Call& call, const MissionRow& mission) {
  // Must store the same number that StateOf compares with, that of the current run of the group's
  // period.
  call.Edit<PaidMissions>().Runs[mission.Id] = MissionRun(call.Calendar, GroupOf(call, mission).Period).Number;
}

Rec<MissionCategoryResponse> DescribeMissionGroup(Call& call, const MissionGroupRow& group) {
  // One run serves all the times below, so rewards can be received exactly as long as the missions
  // count.
  MissionRun run(call.Calendar, group.Period);
  return Rec<MissionCategoryResponse>::New(
      {.MissionCategoryKind = group.Kind,
       .MissionGroupId = group.Id,
       .MissionName = group.Name,
       .StartDateTime = TimeText(run.Start),
       .EndDateTime = run.LastMinute(),
       .ReceivableEndDateTime = run.LastMinute(),
       .IconAssetName = MissionIcon(group.Icon),
       .HeaderAssetName = "ui--banner--mission--" + group.Id,
       .BadgeCount = static_cast<int>(MissionsOf(call, group, MissionState::Cleared).size())});
}

// The state comes from the caller, who has just sorted by it, and is not worked out again.
Rec<MissionResponse> DescribeMission(Call& call, const MissionRow& mission, MissionState state) {
  Period period = GroupOf(call, mission).Period;
  std::string detail = call.Catalogue.Text(
      "mission.detail", {mission.Text, call.Catalogue.WithNumbers(call.Catalogue.Text("mission.hint." + mission.Hint)),
                         call.Catalogue.Text("mission.period." + engine::NameOf(period))});
  // A paid mission is clear as well. Either way the goal is shown as the count, so 7 of 5 reads as
  // 5 of 5; only an open mission shows its counter.
  bool isClear = state != MissionState::Open;
  return Rec<MissionResponse>::New({.MissionId = mission.Id,
                                    .IconAssetName = MissionIcon(mission.Icon),
                                    .Description = mission.Text,
                                    .DetailDescription = detail,
                                    .IsAvailableMission = true,
                                    .IsClear = isClear,
                                    .IsGotReward = state == MissionState::Paid,
                                    .EndDateTime = MissionRun(call.Calendar, period).LastMinute(),
                                    .AchievedCount = isClear ? mission.Goal : CountOf(call, mission.Counter, period),
                                    .GoalCount = mission.Goal,
                                    .RewardList = Describe(call.Catalogue, mission.Rewards)});
}

template <class Request>
const MissionGroupRow& AskedGroup(Call& call, const Request& request) {
  const MissionGroupRow& group = call.Catalogue.Get<MissionGroupRow>(request.MissionGroupId);
  // The client sends both the kind and the group, and they must agree.
  Require(request.MissionCategoryKind == RowId(group.Kind).Text, "the group is of another kind");
  // The lists leave locked groups out, but a request can still name one, so it is refused here
  // too.
  if (!group.Unlock.empty()) RequireUnlocked(call, group.Unlock);
  return group;
}

MissionGetMissionCategoryListResponse ListMissionGroups(Call& call) {
  MissionGetMissionCategoryListResponse list;
  for (const MissionGroupRow& group : call.Catalogue.All<MissionGroupRow>()) {
    if (IsOffered(call, group)) list.MissionCategoryList.push_back(DescribeMissionGroup(call, group));
  }
  return list;
}

MissionGetMissionListResponse ListMissions(Call& call, const MissionGetMissionListRequest& request) {
  const MissionGroupRow& group = AskedGroup(call, request);
  MissionGetMissionListResponse list;
  // One pass for each state puts the rewards that wait on top and the paid missions at the bottom.
  for (MissionState state : {MissionState::Cleared, MissionState::Open, MissionState::Paid}) {
    for (const MissionRow* mission : MissionsOf(call, group, state)) {
      list.MissionList.push_back(DescribeMission(call, *mission, state));
    }
  }
  return list;
}

// A screen that asks for nothing in a group that begins anew has stayed open over its end.
std::vector<Rec<CommonItemResponse>> PayMissions(Call& call, const MissionGroupRow& group,
                                                 const std::vector<const MissionRow*>& missions) {
  Require(!missions.empty() || group.Period == Period::Ever, ErrorCodeKind::OutOfTerm);
  // Only groups without an end can fail here, as the line above has already refused the others.
  Require(!missions.empty(), "no such mission is cleared and unpaid");
  std::vector<Thing> rewards;
  for (const MissionRow* mission : missions) {
    // The missions were chosen before anything is granted. If a reward clears another mission,
    // that one waits for the next request.
    MarkPaid(call, *mission);
    rewards.insert(rewards.end(), mission->Rewards.begin(), mission->Rewards.end());
  }
  return SumUp(Grant(call, rewards));
}

MissionReceiveResponse ReceiveMission(Call& call, const MissionReceiveRequest& request) {
  const MissionGroupRow& group = AskedGroup(call, request);
  auto missions = MissionsOf(call, group, MissionState::Cleared);
  // An id that is unknown, still open, already paid or of another group leaves the list empty, and
  // PayMissions refuses it.
  std::erase_if(missions, [&](const MissionRow* mission) { return mission->Id != request.MissionId; });
  return {PayMissions(call, group, missions)};
}

MissionReceiveAllResponse ReceiveAllMissions(Call& call, const MissionReceiveAllRequest& request) {
  const MissionGroupRow& group = AskedGroup(call, request);
  return {PayMissions(call, group, MissionsOf(call, group, MissionState::Cleared))};
}

const ActionTable missionActions{
    {Define::Api::MissionAction::GetMissionCategoryList, ListMissionGroups},
    {Define::Api::MissionAction::GetMissionList, ListMissions},
    {Define::Api::MissionAction::Receive, ReceiveMission},
    {Define::Api::MissionAction::ReceiveAll, ReceiveAllMissions},
};

// A toast for each goal that this count has reached. None during the tutorial, and none for the login, which is counted
// before there is a screen for it.
void AnnounceClearedMissions(Call& call, const std::string& counter, int amount) {
  if (counter == Counter::Login || !call.Mine<Account>().HasFinishedTutorial) return;
  for (const MissionRow& mission : call.Catalogue.All<MissionRow>()) {
    if (mission.Counter != counter) continue;
    const MissionGroupRow& group = GroupOf(call, mission);
    // The counter already includes the new amount.
    int count = CountOf(call, counter, group.Period);
    // Only the count that crosses the goal is announced. With a goal of 5, going from 4 to 6 has a
    // count of 6 and an amount of 2, and 6 - 2 is below 5. The next step to 7 starts from 6 and
    // stays silent.
    if (count < mission.Goal || count - amount >= mission.Goal || !IsOffered(call, group)) continue;
    call.Common.MissionProgressList.emplace_back().Edit() = {
        mission.Id, call.Catalogue.Text("mission.cleared", {group.Name}), mission.Text};
  }
}
const OnCount missionToasts(AnnounceClearedMissions);

void SetMissionBadge(Call& call, HomeButtonsResponse& buttons) {
  int cleared = 0;
  // Adds up the groups on offer, so a cleared mission in a locked group does not show in the
  // badge.
  for (auto& group : ListMissionGroups(call).MissionCategoryList) cleared += group->BadgeCount;
  buttons.Mission.Edit().BadgeText = BadgeText(cleared);
}
const OnHomeButtons missionBadge(SetMissionBadge);

// The bosses of Normal and the first levels were collected long ago.
void CollectEarlyMissions(Call& call) {
  // They are only marked as paid; no reward is granted here.
  for (const char* id : {"201_1", "201_2", "201_3", "201_10", "201_11"})
    MarkPaid(call, call.Catalogue.Get<MissionRow>(id));
}
const SituationShare veteranMissions({.Of = "veteran", .Build = CollectEarlyMissions});

}  // namespace

// Groups are chosen by their feature alone, in the order of the table. One without missions to
// receive is still described, with a badge count of 0.
std::vector<Rec<MissionCategoryResponse>> DescribeMissionCategories(Call& call, const std::string& feature) {
  std::vector<Rec<MissionCategoryResponse>> categories;
  for (const MissionGroupRow& group : call.Catalogue.All<MissionGroupRow>()) {
    if (group.Feature == feature) categories.push_back(DescribeMissionGroup(call, group));
  }
  return categories;
}

}  // namespace server
