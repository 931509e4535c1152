/*
 * Keeps a player's list of arena opponents and describes them for the client. A list is drawn from
 * the ladder around the player, stored in her ArenaCareer and drawn again once nobody on it is
 * unbeaten. The mirror, an opponent with a fixed id, has no account of its own: DefenderOf turns
 * it into the calling player, and the descriptions build on that.
 */
#include "server/arena/Opponents.h"

#include <algorithm>

#include "game/net/records/Cards.h"
#include "game/net/records/Profiles.h"
#include "server/arena/ArenaLadder.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

constexpr size_t ListedPlayers = 4;
constexpr const char* MirrorIcon = "ui--enemy--104";

std::vector<ListedOpponent> DrawOpponents(Call& call) {
  std::vector<ArenaLadder::Rung> others = ArenaLadder(call).Around(call.UserId());
  // People should meet: the nearest real player has a row, however far away.
  auto real = std::ranges::find_if(
      others, [&](const ArenaLadder::Rung& other) { return call.Store.Get<Account>(other.UserId).SampleNumber == 0; });
  // Moves the real player to the front and keeps the order of the rest, so that the cut below
  // cannot drop her: a, b, c, d, R becomes R, a, b, c.
  if (real != others.end()) std::rotate(others.begin(), real, real + 1);
  others.resize(std::min(others.size(), ListedPlayers));
  // Sorted only after the cut, since the order until here decides who is listed.
  std::ranges::stable_sort(others, std::greater(), &ArenaLadder::Rung::Score);

  std::vector<ListedOpponent> opponents;
  for (const ArenaLadder::Rung& other : others) opponents.push_back({std::string(other.UserId)});
  opponents.push_back({MirrorUserId});
  return opponents;
}

}  // namespace

const std::vector<ListedOpponent>& OpponentsOf(Call& call) {
  auto isBeaten = [](const ListedOpponent& opponent) { return opponent.Result == SabbathResultKind::Win; };
  // This also holds for an empty list, so the first visit and the one after a week's end draw too.
  if (std::ranges::all_of(call.Mine<ArenaCareer>().Opponents, isBeaten)) {
    call.Edit<ArenaCareer>().Opponents = DrawOpponents(call);
  }
  return call.Mine<ArenaCareer>().Opponents;
}

SabbathUserKind KindOfOpponent(const std::string& userId) {
  return userId == MirrorUserId ? SabbathUserKind::Npc : SabbathUserKind::User;
}

Call& DefenderOf(Call& call, const std::string& userId) { return userId == MirrorUserId ? call : call.For(userId); }

Rec<UserProfileResponse> DescribeOpponent(Call& call, const std::string& userId) {
  Rec<UserProfileResponse> profile = DescribeProfile(DefenderOf(call, userId));
  // The mirror goes by its own id, name and icon, but shows the player's level, favourite card and
  // rank.
  if (userId != MirrorUserId) return profile;
  return Rec<UserProfileResponse>::New({.UserId = userId,
                                        .UserName = call.Catalogue.Text("arena.mirror"),
                                        .UserIconAssetName = MirrorIcon,
                                        .UserLv = profile->UserLv,
                                        .FavoriteCard = profile->FavoriteCard,
                                        .SabbathRank = profile->SabbathRank});
}

SabbathUserResponse DescribeDefence(Call& call, const std::string& userId, int deckNumber) {
  SabbathUserResponse user{.UserInfo = DescribeOpponent(call, userId),
                           .ResultKind = SabbathResultKind::NotYet,
                           .SabbathUserKind = KindOfOpponent(userId)};
  Call& defender = DefenderOf(call, userId);
  const Deck deck = DeckOf(defender, deckNumber);
  const CardDescriber describe(defender);
  for (int unit = 1; unit <= Deck::Units; unit++) {
    // Null for an empty slot or a card that is not in the box; the unit is still added, so that
    // the numbers stay 1 to Deck::Units.
    const OwnedCard* card = defender.Mine<CardBox>().Find(deck.At(unit, Deck::MainSlot));
    user.DefenseUnitList.emplace_back().Edit() = {unit, card ? describe(*card) : Rec<CardUserCardResponse>::New()};
  }
  return user;
}

}  // namespace server
