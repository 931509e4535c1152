/*
 * Decides who stands at home, where, in which costume and on which stage. HomeSceneOf takes the
 * season of the current month and the stored line-up, or a first one made from the selectable
 * characters, and picks costumes by the cards the player has had. SetLineUp stores a choice, and
 * it checks the whole request before it writes.
 */
#include "server/home/LineUp.h"

#include <algorithm>
#include <set>

#include "game/core/define/Api.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"
#include "server/home/Birthdays.h"

namespace server {

namespace {

constexpr int HomePositions = 4;
constexpr int FirstLineUpSize = 3;

struct HomeSeasonRow {
  std::string Id;  // the client's table of stances knows it
  std::vector<int> Months;
  std::string Stage, Camera;
  FIELDS(Id, Months, Stage, Camera)
};
const Table<HomeSeasonRow> homeSeasonTable("home/seasons");

struct HomePlace {
  int Position = 0;
  CharacterKind Character{};
  FIELDS(Position, Character)
};

struct HomeLineUp {
  std::vector<HomePlace> Places;  // by position; empty until the player has chosen
  FIELDS(Places)
};

const HomeSeasonRow& SeasonOf(Call& call) {
  for (const HomeSeasonRow& season : call.Catalogue.All<HomeSeasonRow>()) {
    // The first row with the month wins, so the order of the table decides if two seasons share a
    // month. A month without a row ends in the throw below.
    if (std::ranges::count(season.Months, call.Now.Month()) > 0) return season;
  }
  throw std::runtime_error("home has no season for this month");
}

// That of her rarest card.
std::string HomeCostumeOf(Call& call, CharacterKind character) {
  const CardRow* best = nullptr;
  for (const CardRow& card : call.Catalogue.All<CardRow>()) {
    if (card.Character != character || !call.Mine<CardBox>().HasEverOwned(card.Id)) continue;
    // Only a higher rarity replaces the best so far, so among equally rare cards the first in the
    // table wins.
    if (!best || card.Rarity > best->Rarity) best = &card;
  }
  return best ? best->CostumeId(call.Catalogue) : call.Catalogue.Get<CharacterRow>(character).PlainCostumeId();
}

std::vector<HomePlace> PlacesOf(Call& call, const std::vector<CharacterKind>& selectable) {
  std::vector<HomePlace> places = call.Mine<HomeLineUp>().Places;
  if (!places.empty()) return places;
  // With two selectable characters a and b this gives {1, a} and {2, b}. The list is not stored,
  // so it can still change as more characters become selectable.
  for (int i = 0; i < FirstLineUpSize && i < std::ssize(selectable); i++) places.push_back({i + 1, selectable[i]});
  return places;
}

void SetLineUp(Call& call, const HomeSetCharacterRequest& request) {
  Require(!request.Characters.empty(), "nobody would stand at home");
  std::vector<HomePlace> places;
  std::set<int> positions;
  std::set<CharacterKind> characters;
  for (auto& item : request.Characters) {
    // The checks come before the Edit below, so a refused request leaves the old line-up as it
    // was.
    Require(item->Position >= 1 && item->Position <= HomePositions, "there is no such position");
    Require(positions.insert(item->Position).second, "a position is taken twice");
    Require(characters.insert(item->CharacterKind).second, "a character stands twice");
    Require(IsAvailable(call, item->CharacterKind), "the character cannot be chosen");
    places.push_back({item->Position, item->CharacterKind});
  }
  // Places is kept by position: a request of {4, 7}, {2, 1} is stored as {2, 1}, {4, 7}.
  std::ranges::sort(places, {}, &HomePlace::Position);
  call.Edit<HomeLineUp>().Places = places;
}

const ActionTable lineUpActions{{Define::Api::HomeAction::SetCharacter, SetLineUp}};

}  // namespace

std::vector<CharacterKind> SelectableCharacters(Call& call) {
  std::vector<CharacterKind> characters;
  for (const CharacterRow& row : call.Catalogue.All<CharacterRow>()) {
    if (IsAvailable(call, row.Id)) characters.push_back(row.Id);
  }
  return characters;
}

Rec<HomeSceneResponse> HomeSceneOf(Call& call) {
  const HomeSeasonRow& season = SeasonOf(call);
  std::string birthday = BirthdaySeasonId(call);
  HomeSceneResponse scene{
      .Stage3dAssetName = season.Stage, .Camera = season.Camera, .SelectableCharacters = SelectableCharacters(call)};
  for (const HomePlace& place : PlacesOf(call, scene.SelectableCharacters)) {
    // On a birthday everybody at home gets the birthday season, while stage and camera stay those
    // of the month.
    scene.Characters.emplace_back().Edit() = {place.Position, place.Character, HomeCostumeOf(call, place.Character),
                                              birthday.empty() ? season.Id : birthday};
  }
  return Rec<HomeSceneResponse>::New(scene);
}

}  // namespace server
