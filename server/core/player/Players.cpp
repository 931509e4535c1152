/*
 * Makes players, fills a new world with sample players, and ties each installation to the player
 * it logs in as. Newcomers and sample players share SetUpPlayer; a sample player is then grown by
 * its number, with repeatable draws. An Account and its Installation point at each other, and
 * BindInstallation keeps the two in step. Players who were made in advance wait in a queue, which
 * FindOrMakePlayer empties before it makes a newcomer.
 */
#include "server/core/player/Players.h"

#include <algorithm>
#include <cstring>

#include "engine/files/Sha256.h"
#include "engine/math/Random.h"
#include "game/core/define/Deck.h"
#include "game/net/records/Profiles.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Stamina.h"

namespace server {

namespace {

// Number 7 becomes user 90000007: 8 digits as for other players, whose ids count up from
// FirstUserId.
constexpr int SampleUserIdBase = 90000000;

// By the hash of its id.
struct Installation {
  std::string UserId;
  FIELDS(UserId)
};

// A queue: AwaitInstallation adds at the end, and FindOrMakePlayer takes from the front.
struct WaitingPlayers {
  std::vector<std::string> UserIds;
  FIELDS(UserIds)
};

struct StartRow {
  server::Thing Thing;  // cards become the main cards of the first decks
  bool IsTutorialGift = false;
  FIELDS(Thing, IsTutorialGift)
};
const Table<StartRow> startTable("*/start");

struct SamplePlayerRow {
  int Id = 0;
  std::string Name, Introduction;
  void Check(const Catalogue&) const { Require(Id >= 1 && Id <= SamplePlayerCount, "no such sample player"); }
  FIELDS(Id, Name, Introduction)
};
const Table<SamplePlayerRow> samplePlayerTable("core/sample_players");

// The dice of the world, from which each new player's dice are split. A world that SeedWorld has
// not seeded gets a random seed at the first use, and keeps those dice in the store.
Dice& WorldDice(Call& call) {
  if (!call.Store.Find<Dice>("")) {
    int64_t seed;
    std::memcpy(&seed, engine::Random::SecureBytes(sizeof(seed)).data(), sizeof(seed));
    SeedWorld(call, seed);
  }
  return call.Store.Edit<Dice>();
}

void UseEverywhere(Call& call, const Deck& deck) {
  for (int number : {1, Define::Deck::DefenseDeckNumber}) SaveDeck(call, number, deck);
  call.Edit<CardBox>().FavoriteId = deck.At(1, Deck::MainSlot);
}

void SetUpPlayer(Call& call) {
  call.Edit<Account>() = {.Name = call.Catalogue.Text("player.name"), .StartTime = call.Now, .LastLoginTime = call.Now};
  call.Dice() = WorldDice(call).Split();
  for (StaminaKind kind : {StaminaKind::Quest, StaminaKind::Arena}) AddStamina(call, kind, 0);  // a new bar is full
  Deck deck;
  int unit = 0;
  for (const StartRow& row : call.Catalogue.All<StartRow>()) {
    if (row.IsTutorialGift) continue;
    if (row.Thing.Kind == ThingKind::Card) {
      // Units are numbered from 1, so the first card row of the table leads unit 1 and with it
      // becomes the favourite.
      deck.At(++unit, Deck::MainSlot) = AddCard(call, NewCard(call.Catalogue, std::stoi(row.Thing.Id))).Id;
    } else {
      Grant(call, row.Thing);
    }
  }
  UseEverywhere(call, deck);
  OnNewPlayer::Run(call);
  // Counts level 1, since AddExperience counts only the levels gained after it. Without this the
  // counter would stay one behind the level.
  Count(call, Counter::Level);
}

// The characters go round, so that a list shows many faces. The favourite is her rarest card, else the rarest of all.
void TakeToCharacter(Call& call, int number) {
  std::vector<Thing> icons = ThingsOfKind(call.Catalogue, ThingKind::UserIcon);
  const Thing& icon = icons[number % icons.size()];
  Grant(call, icon);
  call.Edit<Account>().IconId = icon.Id;
  // Pairs compare their first part first: a card of the icon's character beats every other card,
  // whatever its rarity, and rarity decides among the rest. The box must hold a card, as the
  // result of max_element is read at once.
  auto fondness = [&](const OwnedCard& card) {
    const CardRow& row = call.Catalogue.Get<CardRow>(card.CardId);
    return std::pair(Things::Of(ThingKind::UserIcon, row.Character).Id == icon.Id, row.Rarity);
  };
  CardBox& box = call.Edit<CardBox>();
  box.FavoriteId = std::ranges::max_element(box.Cards, {}, fondness)->Id;
}

// Number i has level i and the best deck of 3i draws, at level 10 + 2i as far as the cards go.
void GrowSamplePlayer(Call& call, const SamplePlayerRow& row) {
  // Replaces the dice split from the world's, so that the draws depend on the number and the
  // cards, not on the world's seed.
  call.Dice() = Dice(row.Id);
  for (int draw = 0; draw < 3 * row.Id; draw++) {
    int cardId = DrawCard(call.Catalogue, call.Dice()).Id;
    // A card drawn again is skipped but still uses up a draw: number 5 draws 15 times and may get
    // fewer cards.
    if (!call.Mine<CardBox>().HasEverOwned(cardId)) AddCard(call, NewCard(call.Catalogue, cardId));
  }
  // Goes through a copy, so that the loop does not walk the stored list while AddCardExperience
  // changes the cards.
  for (const OwnedCard& card : std::vector(call.Mine<CardBox>().Cards)) {
    AddCardExperience(call, card.Id, CardLevels.StartOf(10 + 2 * row.Id));
  }
  UseEverywhere(call, FillDeck(call));
  AddExperience(call, PlayerLevels.StartOf(row.Id));
  // Must follow UseEverywhere, which also sets the favourite: the later choice stays.
  TakeToCharacter(call, row.Id);
  Account& account = call.Edit<Account>();
  account.Name = row.Name;
  account.Introduction = row.Introduction;
  account.SampleNumber = row.Id;
  // Set directly rather than by FinishTutorial, so no tutorial gifts are sent.
  account.HasFinishedTutorial = true;
}

// They were here a few hours ago.
void LogInSamplePlayers(Call& call) {
  for (int number = 1; number <= SamplePlayerCount; number++) {
    // Number 1 was here 13 minutes ago, and number 42 was here 546 minutes ago, a little over 9
    // hours. The hook below renews this with each day of the world, so the sample players never
    // seem to have left.
    call.Store.Edit<Account>(SampleUserId(number)).LastLoginTime = call.Now - engine::TimeSpan(0, 13 * number, 0);
  }
}
const OnWorldDay sampleLogins(LogInSamplePlayers);

// The client shows it as it comes, and other players need not know the minute.
std::string LastLoginText(Call& call, const Account& account) {
  // Cuts off the started hour, and the last line the started day: 47 hours show as 1 day.
  int hours = static_cast<int>((call.Now - account.LastLoginTime).TotalHours());
  if (hours < 1) return call.Catalogue.Text("login.within_hour");
  if (hours < 24) return call.Catalogue.Text("login.hours_ago", {hours});
  return call.Catalogue.Text("login.days_ago", {hours / 24});
}

}  // namespace

std::string SampleUserId(int number) { return std::to_string(SampleUserIdBase + number); }

bool PlayerExists(Call& call, const std::string& userId) { return call.Store.Find<Account>(userId) != nullptr; }

void NotePresence(Call& call) {
  constexpr engine::TimeSpan rest(0, 10, 0);  // or reading would write to the store each time
  constexpr engine::TimeSpan renewal(0, 1, 0);
  if (call.Now.TimeOfDay() < renewal) return;  // at midnight open windows ask anew by themselves
  // Writes at most once in ten minutes, so the stored time can lag behind the last action by
  // nearly that much.
  if (call.Now - call.Mine<Account>().LastLoginTime >= rest) call.Edit<Account>().LastLoginTime = call.Now;
}

Call& MakePlayer(Call& call) {
  TurnClock(call.For(""));
  // The new player's call is separate from the caller's, which may belong to nobody or to another
  // player.
  Call& player = call.For(std::to_string(call.Store.NextId("user", FirstUserId)));
  SetUpPlayer(player);
  TurnClock(player);
  return player;
}

bool IsInFirstDays(Call& call, int days) {
  // Counts full days of 24 hours from the start, not dates: with 3 days, a start on the 2nd at
  // 12:00 lasts until just before 12:00 on the 5th.
  return days == 0 || call.Now < call.Mine<Account>().StartTime + engine::TimeSpan::FromDays(days);
}

void FinishTutorial(Call& call) {
  // The exchange sets the mark and returns the old one, so a second call leaves before any gift is
  // sent.
  if (std::exchange(call.Edit<Account>().HasFinishedTutorial, true)) return;
  for (const StartRow& row : call.Catalogue.All<StartRow>()) {
    if (row.IsTutorialGift) SendGift(call, row.Thing, call.Catalogue.Text("gift.tutorial"));
  }
}

void PeopleWorld(Call& call) {
  for (int number = 1; number <= SamplePlayerCount; number++) {
    Call& player = call.For(SampleUserId(number));
    SetUpPlayer(player);
    GrowSamplePlayer(player, call.Catalogue.Get<SamplePlayerRow>(number));
    OnSamplePlayer::Run(player, number);
  }
  // Comes after the loop because SetUpPlayer sets every login time to now.
  LogInSamplePlayers(call);
  OnNewWorld::Run(call);
}

void SeedWorld(Call& call, int64_t seed) { call.Store.Edit<Dice>() = Dice(seed); }

std::string PlayerOfInstallation(Call& call, const std::string& uuid) {
  // Installations are stored under the hash of their id, never under the id itself. An unknown one
  // gives an empty record, and so an empty user id.
  return call.Store.Get<Installation>(engine::Sha256(uuid)).UserId;
}

std::string FindOrMakePlayer(Call& call, const std::string& uuid) {
  std::string userId = PlayerOfInstallation(call, uuid);
  if (!userId.empty()) return userId;
  // A newcomer joins the queue too, so the lines below serve both cases and always find somebody
  // at the front.
  if (call.Store.Get<WaitingPlayers>().UserIds.empty()) AwaitInstallation(MakePlayer(call));
  std::vector<std::string>& waiting = call.Store.Edit<WaitingPlayers>().UserIds;
  userId = waiting.front();
  waiting.erase(waiting.begin());
  BindInstallation(call.For(userId), uuid);
  return userId;
}

void AwaitInstallation(Call& call) { call.Store.Edit<WaitingPlayers>().UserIds.push_back(call.UserId()); }

void BindInstallation(Call& call, const std::string& uuid) {
  Require(!uuid.empty(), "an installation has an id");
  // Frees both sides first: the installation that this player had, and the player that this
  // installation had. If A had phone 1 and B phone 2, binding A to phone 2 removes both records,
  // and B is left without an installation. Both ids are read before the loop erases anything.
  for (const std::string& userId : {call.UserId(), PlayerOfInstallation(call, uuid)}) {
    if (userId.empty()) continue;
    call.Store.Erase<Installation>(std::exchange(call.Store.Edit<Account>(userId).InstallationHash, ""));
    // Only the player who moves gets a text for the ended session; the one who is left behind gets
    // an empty one.
    call.EndSession(userId, userId == call.UserId() ? call.Catalogue.Text("session.moved") : "");
  }
  std::string hash = engine::Sha256(uuid);
  call.Edit<Account>().InstallationHash = hash;
  call.Store.Edit<Installation>(hash).UserId = call.UserId();
}

std::string UserIconOf(Call& call) {
  return IconOf(call.Catalogue, {ThingKind::UserIcon, call.Mine<Account>().IconId});
}

Rec<UserProfileResponse> DescribeProfile(Call& call) {
  Require(PlayerExists(call, call.UserId()), "there is no such player");
  const Account& account = call.Mine<Account>();
  UserProfileResponse profile{.UserId = call.UserId(),
                              .UserName = account.Name,
                              .UserIconAssetName = UserIconOf(call),
                              .UserLv = LevelOf(call),
                              .UserIntroduction = account.Introduction,
                              .LastLoginTime = LastLoginText(call, account)};
  const CardBox& box = call.Mine<CardBox>();
  const OwnedCard* favorite = box.Find(box.FavoriteId);
  // A favourite that is no longer in the box is replaced by the first card for display only; the
  // stored id stays. Id 0 means that none was chosen, and the record stays empty.
  if (!favorite && box.FavoriteId != 0 && !box.Cards.empty()) favorite = &box.Cards.front();  // it was set aside
  profile.FavoriteCard =
      favorite ? CardDescriber(call).WithoutDetail(*favorite) : Rec<CardUserCardNoDetailResponse>::New();
  // Runs before the record is wrapped, as the hook's listeners write their parts into it.
  OnProfile::Run(call, profile);
  return Rec<UserProfileResponse>::New(std::move(profile));
}

}  // namespace server
