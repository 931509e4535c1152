// The group of these episodes is a character's number or a card's id, and a level opens them.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Notices.h"
#include "server/core/tables/CharacterRow.h"
#include "server/story/EpisodeNotices.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

// The bond level alone is not enough, the character must be available too. An episode of level 2
// stays shut at bond level 1 and opens at 2.
bool IsBondDeepEnough(Call& call, const EpisodeRow& episode) {
  CharacterKind character = call.Catalogue.Get<CharacterRow>(episode.ChapterId).Id;
  return IsAvailable(call, character) && BondLevelOf(call, character) >= episode.Level;
}
const EpisodeGate bondGate(EpisodeStoryKind::Kizuna, IsBondDeepEnough);

// Only owned cards are listed, and what is open must be in reach.
bool IsDressGrownEnough(Call& call, const EpisodeRow& episode) {
  const CardBox& box = call.Mine<CardBox>();
  int cardId = call.Catalogue.Get<CardRow>(episode.ChapterId).Id;
  // The level is asked by card id, so it does not matter which copy reached it. The search then
  // demands that some copy lies in the box now.
  return box.BestLevel(cardId) >= episode.Level &&
         std::ranges::find(box.Cards, cardId, &OwnedCard::CardId) != box.Cards.end();
}
const EpisodeGate dressGate(EpisodeStoryKind::Card, IsDressGrownEnough);

void AnnounceBondEpisodes(Call& call, CharacterKind character, int level) {
  for (const EpisodeRow* episode : EpisodesOf(call.Catalogue, EpisodeStoryKind::Kizuna, RowId(character).Text)) {
    // Equality relies on being called for each level reached. If a jump from 1 to 4 were reported
    // as 4 alone, an episode of level 2 would go unannounced.
    if (episode->Level != level) continue;
    AnnounceEpisode(call, {.EpisodeReleaseKind = EpisodeReleaseKind::Kizuna,
                           .Name = call.Catalogue.Get<CharacterRow>(character).Name,
                           .Title = episode->Title,
                           .Level = level});
  }
}
const OnBondLevel bondNotices(AnnounceBondEpisodes);

void AnnounceDressEpisode(Call& call, const CardRow& card, int before, int level) {
  if (before == 0) return;  // it has come so, without a level up
  for (const EpisodeRow* episode : EpisodesOf(call.Catalogue, EpisodeStoryKind::Card, std::to_string(card.Id))) {
    // The range excludes the old level and includes the new one: from 19 to 25 an episode of level
    // 20 is announced, from 20 to 25 it is not announced again.
    if (episode->Level <= before || episode->Level > level) continue;
    // Returning here limits a level up to one notice, that of the first match in table order.
    return AnnounceEpisode(call, {.EpisodeReleaseKind = EpisodeReleaseKind::Card,
                                  .Name = card.Name,
                                  .Title = episode->Title,
                                  .Level = episode->Level});
  }
}
const OnBestCardLevel dressNotices(AnnounceDressEpisode);

// Each waiting episode goes through ReadEpisode, so marks, payment and counting are the same as
// for a single reading. A repeated request finds none waiting and reports a count of 0.
EpisodeBulkReadEpisodeResponse ReadAllDressEpisodes(Call& call, const EpisodeBulkReadEpisodeRequest& request) {
  Require(request.CategoryKind == EpisodeCategoryKind::Card, "only dress stories can be read at once");
  EpisodeBulkReadEpisodeResponse answer;
  for (const EpisodeRow& episode : call.Catalogue.All<EpisodeRow>()) {
    if (episode.Story != EpisodeStoryKind::Card || !IsWaiting(call, episode)) continue;
    // The next line replaces the whole reward, so the sum so far is set aside and added again:
    // with 40 earlier and 20 now, the amount becomes 60. Adding bare amounts is right because
    // EpisodeRow::Check demands one reward key for all dress stories.
    int earlier = answer.EpisodeReward->Amount;
    answer.EpisodeReward = ReadEpisode(call, episode)->EpisodeReward;
    answer.EpisodeReward.Edit().Amount += earlier;
    answer.BulkReadCount++;
  }
  return answer;
}

const ActionTable dressStoryActions{{Define::Api::EpisodeAction::BulkReadEpisode, ReadAllDressEpisodes}};

}  // namespace

Rec<CommonItemResponse> GrantDrawnCard(Call& call, int cardId) {
  const CharacterRow& character = call.Catalogue.Get<CharacterRow>(call.Catalogue.Get<CardRow>(cardId).Character);
  // This is asked before the grant, since afterwards the new card could already make her available
  // and the notice would be missed.
  if (!IsAvailable(call, character.Id)) {
    AnnounceEpisode(call, {.EpisodeReleaseKind = EpisodeReleaseKind::Character,
                           .Name = character.Name,
                           .AssetName1 = "ui--character--standing--" + std::to_string(static_cast<int>(character.Id))});
  }
  return Grant(call, Things::Card(cardId));
}

}  // namespace server
