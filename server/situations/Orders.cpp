// The core's orders on the control route.
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"

namespace server {

namespace {

// The text goes into the message, so a failed order tells which of its things could not be read.
Thing OrderedThing(const std::string& text) {
  Thing thing;
  Require(thing.FromText(text), text + " is no thing");
  return thing;
}

// {"Grant": ["item_102:1*500", "card_101:104"]}
void GrantAll(Call& call, const std::vector<std::string>& things) {
  for (const std::string& text : things) Grant(call, OrderedThing(text));
}

void SpendAll(Call& call, const std::vector<std::string>& things) {
  // Reads the same form as Grant and goes through Spend, as a purchase does.
  for (const std::string& text : things) Spend(call, OrderedThing(text));
}

// {"Clear": ["1_1_6"]}, of the main story
void ClearAll(Call& call, const std::vector<std::string>& stages) {
  for (const std::string& stage : stages) MarkCleared(call, QuestKind::Main, stage);
}

// {"Count": {"win": 3}}
void CountAll(Call& call, const std::map<std::string, int>& amounts) {
  // Any counter can be named, also those of shop limits: {"goods:tea": 3} counts like three
  // purchases of tea.
  for (auto& [counter, amount] : amounts) Count(call, counter, amount);
}

// {"Dice": 7}
void SeedDice(Call& call, const int& seed) { call.Dice() = Dice(seed); }

// The names are the keys of the order. The second parameter of each function sets the form of the
// value: a list, a map or a number.
const ControlOrder coreOrders[] = {
    {"Grant", GrantAll}, {"Spend", SpendAll}, {"Clear", ClearAll}, {"Count", CountAll}, {"Dice", SeedDice}};

}  // namespace

}  // namespace server
