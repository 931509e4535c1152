// The boxes of はなびの福引: what is drawn is not put back. They stay open after the period.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/core/define/Event.h"
#include "game/net/records/Gacha.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Dice.h"
#include "server/core/player/Inventory.h"
#include "server/event/box/BoxRules.h"

namespace server {

namespace {

constexpr int ManyBoxDraws = 10;

// In the order in which they come; the last is filled again and again.
struct PrizeBoxRow {
  int Id = 0;
  std::string Name, Picture;
  FIELDS(Id, Name, Picture)
};
const Table<PrizeBoxRow> prizeBoxTable("box/boxes");

struct BoxPrizeRow {
  int Box = 0;
  // What a single draw gives, amount included; Count says how many such draws the box holds when
  // full.
  Thing Prize;
  int Count = 0;
  bool IsTop = false;  // the box may be changed once these are drawn

  // A prize has to name a box of the table above.
  void Check(const Catalogue& catalogue) const { catalogue.Get<PrizeBoxRow>(Box); }
  FIELDS(Box, Prize, Count, IsTop)
};
const Table<BoxPrizeRow> boxPrizeTable("box/prizes");

// The player's current box. Its defaults, box 1 with nothing drawn, are where everyone starts.
struct OpenPrizeBox {
  int Number = 1;                    // its id: it goes on counting when the last box is filled again
  std::map<std::string, int> Drawn;  // by the key of the prize

  // A count above the prize's own, as a control order may set, gives 0 and not a negative number,
  // which Contents would pass on as a huge number of copies. As the count is kept by key, prizes
  // of one box need different keys.
  int Left(const BoxPrizeRow& prize) const {
    auto found = Drawn.find(prize.Prize.Key());
    return std::max(prize.Count - (found != Drawn.end() ? found->second : 0), 0);
  }
  // With three boxes, Number 2 gives the second row, and 3, 4 or 5 the third. Number has to be at
  // least 1 and the table must not be empty, because the index is one less than the smaller of the
  // two.
  const PrizeBoxRow& Row(const Catalogue& catalogue) const {
    auto boxes = catalogue.All<PrizeBoxRow>();
    return boxes[std::min<size_t>(Number, boxes.size()) - 1];
  }
  // Compares with the Id of the row and not with Number, so a last box that is filled again finds
  // its prizes though Number has gone past the table.
  std::vector<const BoxPrizeRow*> Prizes(const Catalogue& catalogue) const {
    std::vector<const BoxPrizeRow*> prizes;
    // Bound by reference because the pointers handed out are to the catalogue's rows; a copy would
    // be gone after each pass.
    for (const BoxPrizeRow& prize : catalogue.All<BoxPrizeRow>()) {
      if (prize.Box == Row(catalogue).Id) prizes.push_back(&prize);
    }
    return prizes;
  }
  // One entry for each thing that is still in it.
  std::vector<const BoxPrizeRow*> Contents(const Catalogue& catalogue) const {
    std::vector<const BoxPrizeRow*> contents;
    for (const BoxPrizeRow* prize : Prizes(catalogue)) contents.insert(contents.end(), Left(*prize), prize);
    return contents;
  }
  FIELDS(Number, Drawn)
};

Thing BoxTickets(int amount) { return Things::Of(ThingKind::BoxTicket, 1, amount); }

// Counts what is left by the box it is given, so it serves the player's box as well as an
// untouched one made up for display.
Rec<BoxGachaEventLineupResponse> DescribeLineup(const Catalogue& catalogue, const OpenPrizeBox& box) {
  BoxGachaEventLineupResponse lineup{box.Row(catalogue).Name, box.Number};
  for (const BoxPrizeRow* prize : box.Prizes(catalogue)) {
    lineup.BoxItemList.emplace_back().Edit() = {Describe(catalogue, prize->Prize), prize->IsTop, box.Left(*prize),
                                                prize->Count};
  }
  return Rec<BoxGachaEventLineupResponse>::New(std::move(lineup));
}

// For no more draws than the box still holds.
Rec<GachaButtonResponse> DescribeBoxButton(Call& call, int drawCount) {
  auto left = static_cast<int>(call.Mine<OpenPrizeBox>().Contents(call.Catalogue).size());
  // With 7 things left, the button for ten draws offers 7 draws for 7 tickets. An empty box keeps
  // the full number on the button but disables it.
  const Thing price = BoxTickets(left > 0 ? std::min(drawCount, left) : drawCount);
  return Rec<GachaButtonResponse>::New({.DrawCount = price.Amount,
                                        .ConsumeMoukoKind = price.Kind,
                                        .ConsumeMoukoId = price.Id,
                                        .ConsumeAmount = price.Amount,
                                        .ConsumeMoukoAssetName = IconOf(call.Catalogue, price),
                                        .OwnAmount = Owned(call, price),
                                        .IsEnabled = left > 0,
                                        .IsAppeal = drawCount > 1});
}

BoxGachaEventGetGachaDetailResponse GetBoxDetail(Call& call, const BoxGachaEventGetGachaDetailRequest& request) {
  boxRules.RequireEvent(call, request.QuestId);
  const OpenPrizeBox& box = call.Mine<OpenPrizeBox>();
  const Thing ticket = BoxTickets(1);
  BoxGachaEventGetGachaDetailResponse detail{
      .BoxId = std::to_string(box.Number),
      .GachaDetailAssetName = box.Row(call.Catalogue).Picture,
      .OwnConsumeItem =
          Rec<GachaOwnItemResponse>::New({ticket.Kind, ticket.Id, Owned(call, ticket), IconOf(call.Catalogue, ticket)}),
      .GachaButtonList = {DescribeBoxButton(call, 1), DescribeBoxButton(call, ManyBoxDraws)},
      .GachaEndTime = boxRules.EndTime(call),
      .CurrentLineup = DescribeLineup(call.Catalogue, box)};
  // Each box here is made on the spot with nothing drawn, so this list shows full boxes, while
  // CurrentLineup shows the player's own.
  for (int number = 1; number <= std::ssize(call.Catalogue.All<PrizeBoxRow>()); number++) {
    detail.AllLineup.push_back(DescribeLineup(call.Catalogue, {number}));
  }
  return detail;
}

// Hands out the player's box for editing, once the event and the box id agree. The id changes with
// every box, so a change request sent twice for box 3 is refused the second time, when box 4 is
// open.
OpenPrizeBox& NamedBox(Call& call, const std::string& questId, const std::string& boxId) {
  boxRules.RequireEvent(call, questId);
  OpenPrizeBox& box = call.Edit<OpenPrizeBox>();
  Require(boxId == std::to_string(box.Number), "that box is not the current one");
  return box;
}

BoxGachaEventExecuteGachaResponse DrawFromBox(Call& call, const BoxGachaEventExecuteGachaRequest& request) {
  OpenPrizeBox& box = NamedBox(call, request.QuestId, request.BoxId);
  // Checked against the tickets owned, not against the contents: asking for more than the box
  // holds is allowed and cut down below.
  Require(request.DrawCount >= 1 && request.DrawCount <= Owned(call, BoxTickets(1)), "no such number of tickets");
  std::vector<const BoxPrizeRow*> drawn = box.Contents(call.Catalogue);
  // A prize stands in the list once for each copy left, so shuffling and taking the front draws
  // without putting back, and a prize with 20 copies is twenty times as likely to come first as
  // one with a single copy.
  call.Dice().Shuffle(drawn);
  // Ten asked of a box with 7 left become 7, and the price below follows the 7.
  drawn.resize(std::min<size_t>(drawn.size(), request.DrawCount));
  // An empty box costs nothing and answers with an empty result list.
  if (!drawn.empty()) Spend(call, BoxTickets(static_cast<int>(drawn.size())));
  BoxGachaEventExecuteGachaResponse answer;
  for (const BoxPrizeRow* prize : drawn) {
    // Counted before the result is written, so that each entry shows what was left right after its
    // own draw: two copies of a prize with 5 left show 4 and then 3.
    box.Drawn[prize->Prize.Key()]++;
    answer.ResultList.emplace_back().Edit() = {Grant(call, prize->Prize), prize->IsTop, box.Left(*prize), prize->Count};
  }
  // Read after the grants and the payment, so it is the balance the player is left with.
  answer.GachaTicketCount = Owned(call, BoxTickets(1));
  answer.CurrentCount = box.Number;
  answer.GachaButtonResponse = DescribeBoxButton(call, request.DrawCount);
  answer.CurrentLineup = DescribeLineup(call.Catalogue, box);
  return answer;
}

// The rule is asked of the same lineup that the client is sent, so both judge by the same numbers.
void ChangeBox(Call& call, const BoxGachaEventResetGachaRequest& request) {
  OpenPrizeBox& box = NamedBox(call, request.QuestId, request.BoxId);
  Require(Define::IsResettable(DescribeLineup(call.Catalogue, box)), "the top prize is still in the box");
  // Replaces the whole record, which also empties the drawn counts. Number goes up even at the
  // last box, and Row then stays at the last one.
  box = {box.Number + 1};
}

const ActionTable boxDrawActions{{Define::Api::BoxGachaEventAction::GetGachaDetail, GetBoxDetail},
                                 {Define::Api::BoxGachaEventAction::ExecuteGacha, DrawFromBox},
                                 {Define::Api::BoxGachaEventAction::ResetGacha, ChangeBox}};

// Box number and drawn counts go together; boxes left half empty are not carried into the new
// week.
const OnPlayerWeek newPrizeBoxes([](Call& call) { call.Store.Erase<OpenPrizeBox>(call.UserId()); });

// {"PrizeBox": {"Number": 2, "Drawn": {"item_102:1": 20}}}
void OrderPrizeBox(Call& call, const OpenPrizeBox& box) {
  // Row subtracts one from the number to find the box, so 0 would point outside the table.
  Require(box.Number >= 1, "boxes count from 1");
  call.Edit<OpenPrizeBox>() = box;
}
const ControlOrder prizeBoxOrder("PrizeBox", OrderPrizeBox);

}  // namespace

}  // namespace server
