/*
 * Compares the header on the screen with what the server holds. CheckHeader sends the NoteHeader
 * order, whose handler writes the expected text of each panel into heldByServer, and then searches
 * the visible panels for these texts. It only reports differences; the road step is what turns
 * them into a failure. The map is shared by both sides, so the order has to be carried out before
 * the search starts.
 */
#include <algorithm>
#include <map>

#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "server/GameServer.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Header.h"
#include "tools/road/HeaderCheck.h"
#include "tools/road/RoadWorld.h"

namespace {

// What each panel of the header should read, by the name of its layout.
std::map<std::string, std::string> heldByServer;

void NoteHeader(server::Call& call, const bool&) {
  const CorvaneServer::CommonHeaderResponse held = server::HeaderOf(call);
  auto brief = [](int amount) { return MetricPrefixUtility::Convert(amount); };
  // Texts are compared as a whole, so the blanks count: 3 of 10 has to read "3 / 10".
  auto share = [](int count, int most) { return std::to_string(count) + " / " + std::to_string(most); };
  // Replaces the whole map, so that nothing is left of a player who was asked about before. The
  // lists read with at() need enough entries, or it throws: one currency and two event items.
  heldByServer = {
      {"user_status_panel", std::to_string(held.User->Level)},
      {"jewel_panel", brief(held.Jewel->TotalJewel)},
      {"bell_panel", brief(held.Bell->Amount)},
      {"quest_stamina_panel", share(held.QuestStamina->Stamina, held.QuestStamina->Max)},
      {"pvp_stamina_panel", share(held.ArenaStamina->Stamina, held.ArenaStamina->Max)},
      {"team_raid_stamina_panel", share(held.TeamRaid->RemainChallengeCount, held.TeamRaid->MaxChallengeCount)},
      {"card_panel", share(held.UserCardCount->UserCardCount, held.UserCardCount->MaxUserCardCount)},
      {"card_container_panel", share(held.UserCardContainerCount->UserCardContainerCount,
                                     held.UserCardContainerCount->MaxUserCardContainerCount)},
      {"rune_panel", share(held.UserRuneCount->UserRuneCount, held.UserRuneCount->MaxUserRuneCount)},
      {"pvp_pt_panel", std::to_string(held.ArenaP->Amount)},
      {"team_pt_panel", std::to_string(held.TeamP->Amount)},
      {"event_score_panel", brief(held.EventShopCurrency->CurrencyList.at(0)->Amount)},
      {"box_gacha_event_boss_ticket_panel", brief(held.QuestEventItemList->EventItemList.at(0)->Amount)},
      {"box_gacha_event_item_gacha_ticket_panel", brief(held.QuestEventItemList->EventItemList.at(1)->Amount)},
      {"episode_release_key_panel", brief(held.Episode->ReleaseKey->Amount)}};
}

const server::ControlOrder noteHeader("NoteHeader", NoteHeader);

void SeeTrueHeader(engine::Player& player) {
  constexpr float sliding = 0.5f;  // seconds
  // Gives panels on the move time to arrive before they are looked for.
  player.Pass(sliding);
  HeaderCheck check = CheckHeader();
  // Without this a screen with no header would pass, since no panel means no differences.
  if (check.PanelCount == 0) check.Faults = "no header is to be seen\n";
  if (!check.Faults.empty()) throw engine::PlayerFault(check.Faults + engine::Player::DescribeScreen());
}

const engine::RoadWords headerWords{{"see true header", SeeTrueHeader}};

}  // namespace

HeaderCheck CheckHeader(const std::string& userId) {
  RoadWorld::Current().Server().Control(R"({"NoteHeader": true, "UserId": ")" + userId + "\"}");
  HeaderCheck check;
  for (const auto& [name, held] : heldByServer) {
    for (const auto& panel : engine::detail::VisibleObjectsCalled(name)) {
      // Other objects may bear the same name. Only those whose template ends in, say,
      // edge/jewel_panel belong to the header and are counted.
      if (!panel->TemplatePath().ends_with("edge/" + name)) continue;
      check.PanelCount++;
      auto readsSo = [&held = held](const auto& text) { return engine::detail::ShownText(*text) == held; };
      // One matching text anywhere below the panel is enough, so labels beside the number do no
      // harm. A name that is seen twice is checked twice, and each panel that differs adds a line.
      if (std::ranges::any_of(panel->GetBelow<engine::TextGraphic>(), readsSo)) continue;
      check.Faults += name + " does not show the server's " + held + "\n";
    }
  }
  return check;
}
