// What a machine publishes about itself: its odds and its two pages.
#include <cstdio>

#include "game/core/define/Api.h"
#include "game/net/records/Gacha.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/tables/CardRow.h"
#include "server/gacha/Machine.h"

namespace server {

namespace {

// The text has no percent sign: the overall list sends it bare, and the card lists add the sign
// themselves. The longest share, "100.000", takes eight of the sixteen bytes with its end mark.
std::string OddsText(double percent) {
  char text[16];
  std::snprintf(text, sizeof text, "%.3f", percent);
  return text;
}

// Fills two lists in one walk over the groups: the share of each rarity, and under each rarity the
// share of its cards. Both come from the pool that PercentOf belongs to, so the tab follows the
// same weights as a draw.
Rec<GachaOddsResponse> DescribeOdds(const DrawPool& pool, std::string tabName) {
  GachaOddsResponse odds{.TabName = std::move(tabName), .HasOdds = true};
  for (const DrawPool::Group& group : pool.Groups) {
    odds.OddsOverall.push_back(Rec<GachaOddsOverallItemResponse>::New({group.Rarity, OddsText(pool.PercentOf(group))}));
    GachaOddsDetailResponse cards{.Rarity = group.Rarity};
    for (const DrawPool::Entry& entry : group.Entries) {
      cards.OddsDetailList.push_back(
          Rec<GachaOddsDetailItemResponse>::New({entry.Card->Name, OddsText(pool.PercentOf(group, entry)) + "%"}));
    }
    odds.OddsDetail.push_back(Rec<GachaOddsDetailResponse>::New(std::move(cards)));
  }
  // The client would go on showing the rate of the tab before.
  for (RarityKind rarity : {RarityKind::SR, RarityKind::R}) {
    // The rarest group comes first, so the last one holds the least rarity of the pool. A pool
    // from SR up ends with SR: SR is skipped here, as it has its own line, and R is added with
    // "0.000".
    if (rarity >= pool.Groups.back().Rarity) continue;
    odds.OddsOverall.push_back(Rec<GachaOddsOverallItemResponse>::New({rarity, OddsText(0)}));
  }
  return Rec<GachaOddsResponse>::New(std::move(odds));
}

// The first tab holds the odds of a usual draw. Each button that promises a rarity for its last
// draw adds a tab with the odds of that draw alone.
GachaGetGachaOddsResponse ListOdds(Call& call, const GachaGetGachaOddsRequest& request) {
  Machine machine = Machine::Running(call, request.GachaKindId, request.GachaMachineId);
  GachaGetGachaOddsResponse tabs{{DescribeOdds(machine.Pool(), call.Catalogue.Text("gacha.tab.usual"))}};
  for (const DrawButtonRow* button : machine.Buttons) {
    // A promise of N excludes nothing, so its tab would repeat the first one.
    if (button->LastAtLeast == RarityKind::N) continue;
    std::string promise = engine::NameOf(button->LastAtLeast);
    // Nothing is offered above UR, so its bare name will do, while a lower rarity is worded as "at
    // least".
    if (button->LastAtLeast != RarityKind::UR) promise = call.Catalogue.Text("gacha.at_least", {promise});
    tabs.OddsDataList.push_back(DescribeOdds(machine.Pool(button->LastAtLeast),
                                             call.Catalogue.Text("gacha.tab.last", {button->Draws, promise})));
  }
  return tabs;
}

// 12345 as "12,345".
std::string Grouped(int amount) {
  std::string text = std::to_string(amount);
  // Works from the right, so that a comma put in does not shift the places still to come: 1234567
  // gets one at 4, then at 1, and becomes "1,234,567". With three digits the place is 0 and none
  // is added.
  for (int place = static_cast<int>(text.size()) - 3; place > 0; place -= 3) text.insert(place, ",");
  return text;
}

std::string ListButtons(const Catalogue& catalogue, const Machine& machine) {
  std::string items;
  for (const DrawButtonRow* button : machine.Buttons) {
    // Without a catchphrase the whole remark is left out, not just its words.
    std::string remark = button->Catchphrase.empty() ? "" : catalogue.Text("gacha.page.remark", {button->Catchphrase});
    const std::string& currency = catalogue.Get<ThingRow>(button->Price.Key()).Name;
    items += catalogue.Text("gacha.page.button", {button->Draws, currency, Grouped(button->Price.Amount), remark});
  }
  return items;
}

// The client's popups of odds have no place for rarity N.
std::string ListPlainCards(const Catalogue& catalogue, const DrawPool& pool) {
  // The default pool reaches down to N, and the last group is the least rarity.
  const DrawPool::Group& plain = pool.Groups.back();
  std::string rows;
  for (const DrawPool::Entry& entry : plain.Entries) {
    rows += catalogue.Text("gacha.page.plain_card", {entry.Card->Name, OddsText(pool.PercentOf(plain, entry)) + "%"});
  }
  return catalogue.Text("gacha.page.plain", {catalogue.Text("gacha.tab.usual"), OddsText(pool.PercentOf(plain)), rows});
}

GachaGetGachaDescriptionHtmlResponse WritePages(Call& call, const GachaGetGachaDescriptionHtmlRequest& request) {
  Machine machine = Machine::Running(call, request.GachaKindId, request.GachaMachineId);
  const Catalogue& catalogue = call.Catalogue;
  std::string head =
      catalogue.Text("gacha.page.head", {machine.Row.Title, machine.Row.Introduction, ListButtons(catalogue, machine)});
  return {head + ListPlainCards(catalogue, machine.Pool()), catalogue.Page("gacha/caution")};
}

const ActionTable oddsActions{{Define::Api::GachaAction::GetGachaOdds, ListOdds},
                              {Define::Api::GachaAction::GetGachaDescriptionHtml, WritePages}};

}  // namespace

}  // namespace server
