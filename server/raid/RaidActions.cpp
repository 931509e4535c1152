// All of "TeamRaid/…". They only tell; battles begin in the quest selector.
#include <algorithm>
#include <map>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/TeamRaid.h"
#include "server/arena/ArenaRank.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/raid/Raid.h"
#include "server/team/Teams.h"

namespace server {

namespace {

constexpr int RaidLogsOfPage = 10, RaidTeamsOfPage = 20;

// The caller gives the HP: that of the moment for the raid's screens, that after the battle for a
// log entry.
Rec<TeamRaidBossResponse> DescribeRaidBoss(const Catalogue& catalogue, const RaidBoss& boss, int hp) {
  const Enemy enemy = boss.Encounter.Chief(catalogue, 0);
  const std::string pictures = "ui--quest--8--boss--" + std::to_string(boss.Stage->Number);
  return Rec<TeamRaidBossResponse>::New({.Number = boss.Stage->Number,
                                         .IconAssetName = enemy.IconAssetName(),
                                         .ZoomUp2dAssetName = pictures + "--backdrop",
                                         .ZoomDown2dAssetName = "ui--enemy--cutout--" + std::to_string(enemy.Id()),
                                         .ZoomDownOutline2dAssetName = pictures + "--outline",
                                         .ZoomDownGlow2dAssetName = pictures + "--glow",
                                         .ZoomUpBossUnifiedName = enemy.Row->UnifiedName,
                                         .ZoomUpBossCostumeId = enemy.Row->CostumeId,
                                         .ZoomUpBossPuppetName = enemy.Row->PuppetName,
                                         .ZoomUpBossElement = enemy.Element,
                                         .ZoomUpBossPreset = enemy.Row->UnifiedName,
                                         .Name = enemy.Row->Name,
                                         .Level = enemy.Level,
                                         .MaxHp = boss.MaxHp,
                                         .CurrentHp = hp});
}

// HpOf compares the boss's place in the row with the team's defeats: a boss already beaten shows
// 0, the present one what is left, a later one its full HP.
Rec<TeamRaidStageResponse> DescribeRaidStage(Call& call, int lap, const QuestStageRow& stage) {
  const RaidBoss boss(call.Catalogue, lap, stage);
  return Rec<TeamRaidStageResponse>::New(
      {RaidRules().DescribeStage(call, stage), DescribeRaidBoss(call.Catalogue, boss, RaidOf(call).HpOf(boss)),
       Describe(call.Catalogue, boss.Rewards->Victory), Describe(call.Catalogue, boss.Rewards->Damage),
       Describe(call.Catalogue, boss.Rewards->Challenge)});
}

// Name, icon, level and arena rank are the member's present ones; damage, HP and cards are those
// of the battle.
Rec<TeamRaidBattleLogResponse> DescribeRaidLog(Call& call, const RaidLog& log) {
  Call& member = call.For(log.UserId);
  const Rec<UserProfileResponse> profile = DescribeProfile(member);
  return Rec<TeamRaidBattleLogResponse>::New({log.Id, log.UserId, profile->UserIconAssetName, profile->UserName,
                                              profile->UserLv,
                                              ArenaRank::Of(member.Mine<ArenaStanding>().Score).AssetName(), log.Damage,
                                              DescribeRaidBoss(call.Catalogue, {call.Catalogue, log.Boss}, log.HpLeft),
                                              DescribeRaidDamage(member, log.Cards)});
}

// The most damage first, with its place. Line is a record of a member's or of a boss's list.
template <class Line>
std::vector<Rec<Line>> RankRaidDamage(Call& call, const std::map<std::string, int>& damageByUser) {
  std::vector<Rec<Line>> lines;
  for (const auto& [userId, damage] : damageByUser) {
    Call& member = call.For(userId);
    // The rank is 0 for now, as it can't be known before the sorting.
    lines.emplace_back().Edit() = {userId, UserIconOf(member), member.Mine<Account>().Name, 0, damage};
  }
  // The map gives the lines by user id and a stable sort keeps that order among equals. Damage of
  // 300, 500 and 300 for a, b and c gives b, a, c with ranks 1, 2 and 3; nobody shares a rank.
  std::ranges::stable_sort(lines, std::greater(), [](const Rec<Line>& line) { return line->TotalDamage; });
  for (int rank = 1; Rec<Line> & line : lines) line.Edit().Rank = rank++;
  return lines;
}

TeamRaidGetTeamMemberListResponse ListRaidMembers(Call& call) {
  const TeamRaid& raid = RaidOf(call);
  std::map<std::string, int> damage;
  // All present members start at 0, so those who have not fought are listed too.
  for (const TeamMember& member : TeamOf(call)->Members) damage[member.UserId] = 0;
  for (const RaidLog& log : raid.Logs) {
    // Damage of players who have left the team is passed over here, though it stays in the team's
    // score.
    if (damage.contains(log.UserId)) damage[log.UserId] += log.Damage;
  }
  return {RankRaidDamage<TeamRaidTeamMemberListResponse>(call, damage)};
}

// From 0; that of the end for a team that has not fought.
int OwnRaidPlace(Call& call, const std::vector<std::string>& ranking) {
  return static_cast<int>(std::ranges::find(ranking, TeamIdOf(call)) - ranking.begin());
}

std::vector<Thing> TakeRaidNews(Call& call) {
  // Takes the list and leaves an empty one, so each reward is told once.
  std::vector<Thing> rewards = std::exchange(call.Edit<RaidNews>().Rewards, {});
  // Things the catalogue no longer knows can't be described. Dropping them costs the player
  // nothing, as they were granted at the victory.
  std::erase_if(rewards, [&](const Thing& reward) { return !IsKnown(call.Catalogue, reward); });
  return rewards;
}

// Not a plain read: it empties the untold rewards, clears the notice of a removal and marks the
// boss as seen. A second call therefore tells none of these again.
TeamRaidResponse GetRaidTop(Call& call) {
  const RaidBoss next(call.Catalogue, RaidOf(call).Defeats);
  const std::vector<std::string> ranking = RaidRanking(call);
  const int place = OwnRaidPlace(call, ranking);
  // A team that has not fought has the place at the end of the ranking, which becomes rank 0; any
  // other place counts from 1.
  TeamRaidResponse top{.TeamId = TeamIdOf(call),
                       .QuestId = RaidRules().QuestId(),
                       .ScheduleKind = RaidRules().Schedule(call),
                       .EventEndTime = RaidRules().EndTime(call),
                       .TeamRank = place < std::ssize(ranking) ? place + 1 : 0,
                       .CurrentLapCount = next.Lap,
                       .ReceivedRewardList = Describe(call.Catalogue, TakeRaidNews(call)),
                       .ShopButton = Rec<CommonButtonResponse>::New(
                           {.StateKind = CommonButtonStateKind::Enabled, .TransitionCode = "shop/7/7_1"}),
                       .IsRemovedTeam = std::exchange(EditRaidDay(call).IsRemovalUntold, false),
                       .NextStageId = next.Stage->StageId(),
                       .IsNewNextStage = SeeRaidBoss(call)};
  // Takes the player's own rank from the member list, so both screens agree.
  for (const auto& member : ListRaidMembers(call).MemberList) {
    if (member->UserId == call.UserId()) top.TeamMemberRank = member->Rank;
  }
  const QuestChapterRow& chapter = QuestChapterOf(call.Catalogue, QuestKind::TeamRaid, next.Stage->ChapterId);
  for (const QuestStageRow* stage : chapter.Stages(call.Catalogue, QuestDifficultyKind::Normal)) {
    // All stages are shown in the present lap: with 5 bosses and 7 defeats, the first two have 0
    // HP and the last two are still full.
    top.StageList.push_back(DescribeRaidStage(call, next.Lap, *stage));
  }
  return top;
}

TeamRaidBossDetailResponse GetRaidStage(Call& call, const TeamRaidGetStageDetailRequest& request) {
  const RaidBoss next(call.Catalogue, RaidOf(call).Defeats);
  // The request names a stage but no lap, so the boss is that of the present lap.
  return {DescribeRaidStage(call, next.Lap, QuestStageOf(call.Catalogue, QuestKind::TeamRaid, request.StageId)),
          next.Stage->StageId(), RaidRules().Schedule(call), next.Lap};
}

TeamRaidGetLimitedCardIdListResponse ListUsedRaidCards(Call& call) {
  // Called just to refuse players without a team.
  RaidOf(call);
  return {EditRaidDay(call).UsedCardIds};  // from here on the player sees this day
}

TeamRaidGetBattleLogListResponse ListRaidLogs(Call& call, const TeamRaidGetBattleLogListRequest& request) {
  const std::vector<RaidLog>& logs = RaidOf(call).Logs;
  // Entries are appended with rising ids, so the list is sorted and can be searched. Ids are
  // shared by all teams and have gaps here; lower_bound finds the right place even if BaseId is
  // not in this list. The entry with BaseId itself is left out, as the player already has it.
  auto end = request.BaseId == 0 ? logs.end() : std::ranges::lower_bound(logs, request.BaseId, {}, &RaidLog::Id);
  TeamRaidGetBattleLogListResponse answer;
  // Goes back ten entries or to the beginning, whichever is nearer. Within a page the oldest comes
  // first.
  for (auto log = std::ranges::prev(end, RaidLogsOfPage, logs.begin()); log != end; ++log) {
    answer.BattleLogList.push_back(DescribeRaidLog(call, *log));
  }
  return answer;
}

// The latest first.
TeamRaidGetUserBattleLogListResponse ListMembersRaidLogs(Call& call,
                                                         const TeamRaidGetUserBattleLogListRequest& request) {
  TeamRaidGetUserBattleLogListResponse answer;
  for (const RaidLog& log : RaidOf(call).Logs) {
    if (log.UserId == request.UserId) answer.BattleLogList.push_back(DescribeRaidLog(call, log));
  }
  std::ranges::reverse(answer.BattleLogList);
  return answer;
}

TeamRaidGetBattleHistoryListResponse ListRaidHistory(Call& call, const TeamRaidGetBattleHistoryListRequest& request) {
  const TeamRaid& raid = RaidOf(call);
  const QuestStageRow& stage = QuestStageOf(call.Catalogue, QuestKind::TeamRaid, request.StageId);
  // A lap the team has not reached has no history. Checked before the boss is built from it.
  if (request.Lap < 1 || request.Lap > RaidBoss(call.Catalogue, raid.Defeats).Lap) return {};
  const RaidBoss boss(call.Catalogue, request.Lap, stage);
  std::map<std::string, int> damage;
  for (const RaidLog& log : raid.Logs) {
    // The number of defeats before a boss names lap and stage at once: with 5 bosses, stage 3 of
    // lap 2 is 7. Unlike in the member list, those who have left the team still appear, and those
    // who did not hit this boss don't.
    if (log.Boss == boss.Defeats) damage[log.UserId] += log.Damage;
  }
  return {RankRaidDamage<TeamRaidBattleHistoryResponse>(call, damage)};
}

TeamRaidGetTeamRankingResponse ListRaidTeams(Call& call, const TeamRaidGetTeamRankingRequest& request) {
  RaidOf(call);
  const std::vector<std::string> ranking = RaidRanking(call);
  const int count = static_cast<int>(ranking.size());
  // The rank becomes an index from 0. Clamping to one past the last keeps odd requests in range
  // and works for an empty ranking too.
  int first = std::clamp(request.BaseRank, 1, count + 1) - 1;
  if (request.BaseRank == 0) {
    // Shows the player's own team with ten places before it: index 34 gives ranks 25 to 44.
    first = std::max(OwnRaidPlace(call, ranking) - RaidTeamsOfPage / 2, 0);
  } else if (request.GetRankingKind == TeamRaidGetRankingKind::Higher) {
    // The page before the base rank, without it: base 41 gives ranks 21 to 40.
    first -= RaidTeamsOfPage;
  }
  TeamRaidGetTeamRankingResponse answer;
  // First may be negative here and is raised for the start alone. Higher from rank 6 gives -15, so
  // the end is 5 and the page holds ranks 1 to 5; raising it earlier would repeat places the
  // player already has.
  for (int place = std::max(first, 0); place < std::min(first + RaidTeamsOfPage, count); place++) {
    TeamRaidTeamRankingResponse& line = answer.RankingList.emplace_back().Edit();
    // Must come before rank and score, as it replaces the whole line. A dissolved team keeps its
    // place with both, but without id, icon and name.
    if (const Team* team = call.Store.Find<Team>(ranking[place])) line = {team->Id, team->IconAssetName(), team->Name};
    line.Rank = place + 1;
    line.Score = call.Store.Get<TeamRaid>(ranking[place]).Score;
  }
  return answer;
}

TeamRaidGetTeamRankingRewardListResponse ListRaidBands(Call& call) {
  RaidOf(call);
  TeamRaidGetTeamRankingRewardListResponse answer;
  for (const RaidBandRow& band : call.Catalogue.All<RaidBandRow>()) {
    answer.RewardList.emplace_back().Edit() = {band.Best, band.Worst, Describe(call.Catalogue, band.Rewards)};
  }
  return answer;
}

namespace RaidPaths = Define::Api::TeamRaidAction;

const ActionTable raidActions{{RaidPaths::Root, GetRaidTop},
                              {RaidPaths::GetStageDetail, GetRaidStage},
                              {RaidPaths::GetLimitedCardIdList, ListUsedRaidCards},
                              {RaidPaths::GetBattleLogList, ListRaidLogs},
                              {RaidPaths::GetUserBattleLogList, ListMembersRaidLogs},
                              {RaidPaths::GetTeamMemberList, ListRaidMembers},
                              {RaidPaths::GetBattleHistoryList, ListRaidHistory},
                              {RaidPaths::GetTeamRanking, ListRaidTeams},
                              {RaidPaths::GetTeamRankingRewardList, ListRaidBands}};

}  // namespace

}  // namespace server
