/*
 * Lets a developer log in as a test user by number and look at a page about that user. Both find
 * the user with FindTestUser, but the login makes one that is missing, while the page just says
 * that there is nobody. The store keeps which number belongs to which player, so a later login
 * with the same number finds the same one.
 */
#include <map>

#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/debug/title/DebugLoginResponse.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/WebPage.h"
#include "server/core/World.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"

namespace server {
namespace {

struct TestUsers {
  std::map<std::string, std::string> UserIds;  // by number
  FIELDS(UserIds)
};

// The player whose id the number is, else the test user of that number; empty for none.
std::string FindTestUser(Call& call, const std::string& number) {
  // Refused before the store is asked, so text that is no number cannot become a test user.
  Require(engine::ParseInt(number).has_value(), "a test user has a number");
  // The id of an existing player goes before the test users' numbers, so a developer can also log
  // in as a player made in another way.
  if (PlayerExists(call, number)) return number;
  auto& userIds = call.Store.Get<TestUsers>().UserIds;
  // Looks with find, because the brackets of a map would add an entry for an unknown number.
  auto found = userIds.find(number);
  return found == userIds.end() ? "" : found->second;
}

// Past the tutorial and the first episode, so that the first battle is open.
std::string MakeTestUser(Call& call, const std::string& number) {
  // The new player has a Call of its own. What is built and cleared goes to that one, while the
  // number is stored through the caller's.
  Call& player = MakePlayer(call);
  Situation::Build(player, "settled");
  MarkCleared(player, QuestKind::Main, "1_1_1");
  return call.Store.Edit<TestUsers>().UserIds[number] = player.UserId();
}

DebugLoginResponse LogInTestUser(Call& call) {
  std::string number = QueryValue(call.Parameter, "userId"), userId = FindTestUser(call, number);
  // FindTestUser gives an empty id for a number that has no player yet; its first login creates
  // one.
  if (userId.empty()) userId = MakeTestUser(call, number);
  return {.status = "ok",
          .userId = userId,
          .platformUserId = engine::ParseInt(userId).value_or(0),
          .sessionId = call.BeginSession(userId),
          .url = call.World.Address,
          .startTransitionCode = "home"};
}

// The login itself begins the session, so it cannot ask for one. As it lets anyone in by number,
// it is marked for development.
const ActionTable debugActions{{Define::Api::DebugAction::Login,
                                LogInTestUser,
                                {.NeedsLogin = false, .HasParameter = true, .IsForDevelopment = true, .IsBare = true}}};

std::string WriteDebugPage(Call& call) {
  std::string number = QueryValue(call.Parameter, "debugUserId"), userId = FindTestUser(call, number);
  // The number comes from the query and the account's name from a player, so both are escaped
  // before they enter the HTML.
  std::string page = call.Catalogue.Text("debug.head", {EscapeHtml(number), TimeText(call.Now)});
  if (userId.empty()) return StyledPage(call, page + call.Catalogue.Text("debug.nobody"));
  // Account, gifts and things are read through this player's Call; the page's own call has no such
  // player.
  Call& player = call.For(userId);
  const Account& account = player.Mine<Account>();
  page += call.Catalogue.Text("debug.player",
                              {userId, EscapeHtml(account.Name), LevelOf(player), TimeText(account.StartTime),
                               static_cast<int>(player.Mine<GiftBox>().Gifts.size())});
  for (const ThingRow& row : call.Catalogue.All<ThingRow>()) {
    Thing thing = row.ToThing();
    // Kinds that do not begin with "item_" count as 0 and are therefore not listed, even if the
    // player has some.
    int owned = thing.Kind.starts_with("item_") ? Owned(player, thing) : 0;
    if (owned > 0) page += call.Catalogue.Text("debug.thing", {row.Name, row.Id, owned});
  }
  return StyledPage(call, page + "</table>");
}
const WebPage debugPage({.Path = "Debug", .Write = WriteDebugPage, .IsForDevelopment = true});

}  // namespace
}  // namespace server
