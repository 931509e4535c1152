// The workshop, where stones polish the main effect of a rune.
#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Runes.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"

namespace server {

namespace {

// What one attempt takes, and how it may end.
struct PolishRow {
  // Both the price in stones and what a request is matched against.
  Thing Material;
  int BellsByRarity = 0;
  // With 50 and 20, out of a hundred attempts about 50 fail, 40 succeed and 10 succeed greatly.
  int Chance = 0, GreatChance = 0;  // percent of the attempts, and of those that succeed

  // The rarity's number in the enum is the factor: a rarity of value 3 costs three times
  // BellsByRarity. Renumbering the enum would change the prices.
  int BellsFor(const OwnedRune& rune) const { return BellsByRarity * static_cast<int>(RarityOfRune(rune.RuneId)); }
  FIELDS(Material, BellsByRarity, Chance, GreatChance)
};
const Table<PolishRow> polishTable("rune/polishes");

struct WorkshopTabRow {
  std::string Name;
  std::vector<std::string> Kinds;  // of things
  FIELDS(Name, Kinds)
};
const Table<WorkshopTabRow> workshopTabTable("rune/item_categories");

// Those that come before the dice are asked.
struct OrderedPolishes {
  // The first is the next to be used.
  std::vector<RuneCraftResultKind> Results;
  FIELDS(Results)
};

RuneCraftGetUserItemListResponse ListWorkshopItems(Call& call) {
  RuneCraftGetUserItemListResponse answer;
  for (const WorkshopTabRow& row : call.Catalogue.All<WorkshopTabRow>()) {
    // A tab is added before its things are looked up, so one of which the player owns nothing is
    // still listed, empty.
    RuneCraftItemCategoryResponse& category = answer.ItemCategoryList.emplace_back().Edit();
    category.Name = row.Name;
    for (const std::string& kind : row.Kinds)
      std::ranges::copy(DescribeOwned(call, kind), std::back_inserter(category.ItemList));
  }
  return answer;
}

RuneCraftGetEnhanceMainInfoResponse OfferPolishes(Call& call, const RuneCraftGetEnhanceMainInfoRequest& request) {
  const OwnedRune& rune = call.Mine<RuneBox>().Get(request.UserRuneId);
  // The stones are listed below even for a rune at its top; this flag is what tells the client.
  RuneCraftGetEnhanceMainInfoResponse answer{.IsMax = !rune.CanBePolished(call.Catalogue)};
  for (const PolishRow& row : call.Catalogue.All<PolishRow>()) {
    answer.ConsumeItemList.emplace_back().Edit() = {row.Material.Amount, row.BellsFor(rune),
                                                    DescribeOwned(call, row.Material)};
  }
  return answer;
}

RuneCraftResultKind DrawPolish(Call& call, const PolishRow& row) {
  if (!call.Mine<OrderedPolishes>().Results.empty()) {
    std::vector<RuneCraftResultKind>& results = call.Edit<OrderedPolishes>().Results;
    RuneCraftResultKind next = results.front();
    // Each ordered result serves one attempt, and once the list is empty the dice decide again.
    results.erase(results.begin());
    return next;
  }
  // The second roll is made only after the first has succeeded, which makes GreatChance a share of
  // the successes.
  if (!call.Dice().Chance(row.Chance)) return RuneCraftResultKind::Failure;
  return call.Dice().Chance(row.GreatChance) ? RuneCraftResultKind::GreatSuccess : RuneCraftResultKind::Success;
}

RuneCraftEnhanceMainResponse PolishRune(Call& call, const RuneCraftEnhanceMainRequest& request) {
  using enum RuneCraftResultKind;
  OwnedRune& rune = call.Edit<RuneBox>().Get(request.UserRuneId);
  Require(rune.CanBePolished(call.Catalogue), "the rune is at its top");
  auto rows = call.Catalogue.All<PolishRow>();
  // Kind, id and amount must all match a row. The request only picks the row; what is spent comes
  // from the row itself.
  auto row = std::ranges::find(rows, Thing{request.Item->MoukoKind, request.Item->MoukoId, request.Item->Amount},
                               &PolishRow::Material);
  Require(row != rows.end(), "that polishes no rune");
  // Both prices are paid before the result is drawn, so a failed attempt costs as much as a great
  // success.
  Spend(call, row->Material);
  Spend(call, Things::Bells(row->BellsFor(rune)));

  RuneCraftResultKind result = DrawPolish(call, *row);
  // One step below the top, two more would overshoot by one. The result itself is lowered, so that
  // the client is told of the single step the rune really gains.
  if (result == GreatSuccess && rune.Polish + 2 > OwnedRune::TopPolish) result = Success;
  rune.Polish += result == GreatSuccess ? 2 : result == Success ? 1 : 0;
  RuneCraftEnhanceMainResponse answer{Describe(call.Catalogue, Things::Rune(rune.RuneId)), result};
  // Described after the change, so that the answer shows the new polish.
  answer.Rune.Edit().RuneDetail = DescribeRune(call, rune);
  // Attempts are counted, whatever their result.
  Count(call, Counter::RunePolish);
  return answer;
}

// {"NextPolishes": ["Failure", "GreatSuccess"]}
void OrderPolishes(Call& call, const std::vector<std::string>& names) {
  std::vector<RuneCraftResultKind>& results = call.Edit<OrderedPolishes>().Results;
  // A new order replaces what is left of the last one, and an empty list hands the draw back to
  // the dice.
  results.clear();
  for (const std::string& name : names) {
    auto result = engine::ParseEnum<RuneCraftResultKind>(name);
    Require(result.has_value(), "there is no such result");
    results.push_back(*result);
  }
}

const ControlOrder nextPolishesOrder{"NextPolishes", OrderPolishes};

const ActionTable runeCraftActions{
    {Define::Api::RuneCraftAction::GetUserItemList, ListWorkshopItems},
    {Define::Api::RuneCraftAction::GetEnhanceMainInfo, OfferPolishes},
    {Define::Api::RuneCraftAction::EnhanceMain, PolishRune},
};

}  // namespace

}  // namespace server
