/*
 * Runs the weekly lotteries: it describes them, takes a ticket for each draw and grants a prize
 * picked by weight. Lotteries and prizes are rows of two tables, and the wins are kept by player
 * and once for the whole world. A draw leaves out the prizes whose winners have all been found
 * this week, then adds the win to both records. The counts carry the number of their week, so they
 * lapse without being cleared. The badge on the home screen comes from the same description as the
 * lottery's own button.
 */
#include <map>

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"

namespace server {
namespace {

// It begins anew with each week.
struct LotteryRow {
  std::string Id;  // "kind/id"
  std::string Name, Banner;
  int Hours = 0;  // that it runs
  Thing Ticket;

  // A week that starts on Monday at 05:00 and a lottery of 167 hours give 03:59:59 on the next
  // Monday.
  engine::DateTime LastSecond(const Call& call) const {
    return call.Calendar.WeekStart + engine::TimeSpan(Hours, 0, 0) - engine::TimeSpan(0, 0, 1);
  }
  // Only the end is compared, since the current week has always begun.
  bool IsRunning(const Call& call) const { return call.Now <= LastSecond(call); }
  FIELDS(Id, Name, Banner, Hours, Ticket)
};
const Table<LotteryRow> lotteryTable("lottery/lotteries");

struct LotteryPrizeRow {
  std::string Id;
  std::string Lottery;
  std::string Rank, Name;
  Thing Reward;
  // Weighed against the prizes still left, so the chance grows as others run out.
  int Weight = 0;
  int Winners = 0;         // of all players in one week; 0: any number
  bool IsSpecial = false;  // the player's wins are listed

  // The row is not used: the lookup is there to fail when a prize names a lottery that does not
  // exist.
  void Check(const Catalogue& catalogue) const { catalogue.Get<LotteryRow>(Lottery); }
  FIELDS(Id, Lottery, Rank, Name, Reward, Weight, Winners, IsSpecial)
};
const Table<LotteryPrizeRow> lotteryPrizeTable("lottery/prizes");

// What was won this week. Each player has a record; the one without a key counts the wins of the whole world.
struct LotteryWins {
  int Week = 0;
  std::map<std::string, int> ByPrize;

  // A record from an earlier week counts as 0, even though its numbers are still there.
  int Of(const Call& call, const LotteryPrizeRow& prize) const {
    auto wins = ByPrize.find(prize.Id);
    return Week == call.Calendar.Week && wins != ByPrize.end() ? wins->second : 0;
  }
  void Add(const Call& call, const LotteryPrizeRow& prize) {
    // The exchange stores the current week and gives the old one. With a record of week 7 in week
    // 8, the first win drops the old counts and then begins at 1. Without this, Of would take last
    // week's wins for new ones.
    if (std::exchange(Week, call.Calendar.Week) != call.Calendar.Week) ByPrize.clear();
    ByPrize[prize.Id]++;
  }
  FIELDS(Week, ByPrize)
};

// The first one in the order of the table, when several run.
const LotteryRow* RunningLottery(Call& call) {
  for (const LotteryRow& lottery : call.Catalogue.All<LotteryRow>()) {
    if (lottery.IsRunning(call)) return &lottery;
  }
  return nullptr;
}

template <class Request>
const LotteryRow& AskedLottery(Call& call, const Request& request) {
  // Kind 1 and id "2" make the key "1/2".
  auto* lottery = call.Catalogue.Find<LotteryRow>(std::to_string(request.LotteryKind) + "/" + request.LotteryId);
  // This only asks whether the lottery exists. Its details can be read after its end, so a draw
  // must check the time itself.
  Require(lottery != nullptr, ErrorCodeKind::OutOfTerm);
  return *lottery;
}

LotteryFirstScreenResponse DescribeLotteryButton(Call& call) {
  const LotteryRow* lottery = RunningLottery(call);
  // No badge, banner or transition is set while nothing runs.
  if (!lottery) return {Rec<CommonButtonResponse>::New({.StateKind = CommonButtonStateKind::Other})};
  return {Rec<CommonButtonResponse>::New({.StateKind = CommonButtonStateKind::Enabled,
                                          .BadgeText = BadgeText(Owned(call, lottery->Ticket)),
                                          .BannerText = call.Catalogue.Text("lottery.running"),
                                          .TransitionCode = "lottery/" + lottery->Id})};
}

LotteryDetailResponse DescribeLottery(Call& call, const LotteryGetLotteryDetailRequest& request) {
  const LotteryRow& lottery = AskedLottery(call, request);
  LotteryDetailResponse detail{.LotteryKind = request.LotteryKind,
                               .LotteryId = request.LotteryId,
                               .BannerAssetName = lottery.Banner,
                               .StartDateTime = TimeText(call.Calendar.WeekStart),
                               .EndDateTime = TimeText(lottery.LastSecond(call)),
                               .OwnTicketCount = Owned(call, lottery.Ticket),
                               .Name = lottery.Name,
                               .Caution = call.Catalogue.Text("lottery.caution")};
  for (const LotteryPrizeRow& prize : call.Catalogue.All<LotteryPrizeRow>()) {
    if (prize.Lottery != lottery.Id) continue;
    detail.RewardList.emplace_back().Edit() = {prize.Rank, prize.Name, IconOf(call.Catalogue, prize.Reward),
                                               prize.Winners};
    // The player's own wins, not those of the world that limit the prize.
    int wins = call.Mine<LotteryWins>().Of(call, prize);
    if (prize.IsSpecial && wins > 0) detail.GotSpecialRewardList.emplace_back().Edit() = {prize.Name, wins};
  }
  return detail;
}

LotteryDrawLotteryResponse DrawLottery(Call& call, const LotteryDrawLotteryRequest& request) {
  const LotteryRow& lottery = AskedLottery(call, request);
  Require(lottery.IsRunning(call), ErrorCodeKind::OutOfTerm);
  Spend(call, lottery.Ticket);
  // Edited without a key, this is the record of the whole world; the player's own is edited
  // further down.
  LotteryWins& everybody = call.Store.Edit<LotteryWins>();
  std::vector<LotteryPrizeRow> left;
  for (const LotteryPrizeRow& prize : call.Catalogue.All<LotteryPrizeRow>()) {
    // A prize with 3 winners leaves the draw after its third win in the week, whoever won it. One
    // with 0 never does.
    bool isTaken = prize.Winners > 0 && everybody.Of(call, prize) >= prize.Winners;
    if (prize.Lottery == lottery.Id && !isTaken) left.push_back(prize);
  }
  // The list holds copies of the rows and has to live as long as the chosen prize is used.
  const LotteryPrizeRow& prize = call.Dice().OneOf(left, &LotteryPrizeRow::Weight);
  // Both records must get the win: this one limits the prize for everybody, the next is shown to
  // the player.
  everybody.Add(call, prize);
  call.Edit<LotteryWins>().Add(call, prize);
  Grant(call, prize.Reward);
  return {"ui--lottery--prize--" + prize.Id};
}

const ActionTable lotteryActions{
    {Define::Api::LotteryAction::GetLotteryData, DescribeLotteryButton},
    {Define::Api::LotteryAction::GetLotteryDetail, DescribeLottery},
    {Define::Api::LotteryAction::DrawLottery, DrawLottery},
};

void SetLotteryBadge(Call& call, HomeButtonsResponse& buttons) {
  buttons.Other.Edit().BadgeText = DescribeLotteryButton(call).Button->BadgeText;
}
const OnHomeButtons lotteryBadge(SetLotteryBadge);

}  // namespace
}  // namespace server
