#include <map>

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Conversion.h"
#include "server/core/Situation.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"

namespace server {

namespace {

struct LoginBoardRow {
  std::string Id, Name, Description;
  bool IsLoop = false;
  std::vector<Thing> Rewards;  // by day

  int Days() const { return static_cast<int>(Rewards.size()); }
  void Check(const Catalogue&) const { Require(!Rewards.empty(), "a board needs rewards"); }
  FIELDS(Id, Name, Description, IsLoop, Rewards)
};
const Table<LoginBoardRow> loginBoardTable("home/login_boards");

struct LoginBoards {
  int LastDay = -1;
  std::map<std::string, int> Counts;  // by board: the days in all
  FIELDS(LastDay, Counts)
};

Rec<LoginBonusListResponse> DescribeBoard(Call& call, const LoginBoardRow& board, int total, int today) {
  LoginBonusListResponse list{.TotalCount = total,
                              .TodayCount = today,
                              .HasLoopReward = board.IsLoop,
                              .Name = board.Name,
                              .PrefabAssetName = "ui--login_bonus--" + board.Id,
                              .Description = board.Description};
  for (const Thing& reward : board.Rewards) {
    list.RewardList.emplace_back().Edit() = {IconOf(call.Catalogue, reward), reward.Amount};
  }
  return Rec<LoginBonusListResponse>::New(list);
}

// A clock that was set back gives nothing twice.
LoginBonusExecuteResponse ExecuteLoginBonus(Call& call) {
  LoginBonusExecuteResponse bonus;
  if (call.Mine<LoginBoards>().LastDay >= call.Calendar.Day) return bonus;
  LoginBoards& boards = call.Edit<LoginBoards>();
  boards.LastDay = call.Calendar.Day;
  for (const LoginBoardRow& board : call.Catalogue.All<LoginBoardRow>()) {
    int& total = boards.Counts[board.Id];
    if (!board.IsLoop && total >= board.Days()) continue;
    int today = total++ % board.Days() + 1;
    Grant(call, board.Rewards[today - 1]);
    bonus.LoginBonusList.push_back(DescribeBoard(call, board, total, today));
  }
  return bonus;
}

// The second and the third day of the first board were the other way round, so that the third would bring sweets again.
void MakeUpForBells(Call& call) {
  auto& counts = call.Mine<LoginBoards>().Counts;
  auto days = counts.find("beginner");
  if (days != counts.end() && days->second == 2)
    SendGift(call, Things::Bells(10000), call.Catalogue.Text("gift.sample"));
}
const Conversion firstBoard(1, MakeUpForBells);

// Without the rewards, so that the situations keep their amounts. The boards that end are over.
void SkipLoginBonus(Call& call) {
  LoginBoards& boards = call.Edit<LoginBoards>();
  boards.LastDay = call.Calendar.Day;
  for (const LoginBoardRow& board : call.Catalogue.All<LoginBoardRow>()) {
    boards.Counts[board.Id] = board.IsLoop ? 1 : board.Days();
  }
}
const SituationShare loginBonusShare({.Of = "settled", .Build = SkipLoginBonus});

const ActionTable loginBonusActions{{Define::Api::HomeAction::ExecuteLoginBonus, ExecuteLoginBonus}};

}  // namespace

}  // namespace server
