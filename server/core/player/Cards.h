#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "server/core/Hook.h"
#include "server/core/tables/Thing.h"

namespace server {

struct Skill;

struct OwnedCard {
  int Id = 0;  // the user card id, unique in the world; 0: nobody's
  int CardId = 0;
  int Experience = 0;
  int LimitBreaks = 0;
  std::vector<int> SkillLevels;  // of its commands
  int UserRuneId = 0;
  bool IsProtected = false;
  bool IsStored = false;
  engine::DateTime GotTime;
  std::vector<Thing> Invested;  // what a reset gives back
  bool WasReset = false;

  int Level() const;
  FIELDS(Id, CardId, Experience, LimitBreaks, SkillLevels, UserRuneId, IsProtected, IsStored, GotTime, Invested,
         WasReset)
};

// call.Mine<CardBox>(). Cards come, go and grow through the functions below; all else may be edited.
struct CardBox {
  std::vector<OwnedCard> Cards;  // oldest first, the stored ones too
  int Places = 200, StoragePlaces = 100;
  int FavoriteId = 0;
  std::map<std::string, int> BestLevels;  // by card id, of all that the player has ever had

  // Null for a card that is not the player's; Get refuses it. A card that comes or goes ends all references.
  const OwnedCard* Find(int userCardId) const;
  const OwnedCard& Get(int userCardId) const;
  OwnedCard& Get(int userCardId);
  int StoredCount() const;
  int HeldCount() const { return static_cast<int>(Cards.size()) - StoredCount(); }
  int FreePlaces() const { return Places - HeldCount(); }
  int BestLevel(int cardId) const;  // 0: never had
  bool HasEverOwned(int cardId) const { return BestLevel(cardId) > 0; }
  FIELDS(Cards, Places, StoragePlaces, FavoriteId, BestLevels)
};

// A card has entered the player's list.
using OnCardAdded = Hook<struct CardAddedTag, const OwnedCard&>;
// The best level that the player has ever had of that card has risen: (card, before, now). Before is 0 for the first.
using OnBestCardLevel = Hook<struct BestCardLevelTag, const CardRow&, int, int>;

struct CardGrowth {
  int Level = 1;
  int LimitBreaks = 0;
  int SkillLevel = 1;
};
// Nobody's yet. Refuses an unknown card, and growth that it cannot have.
OwnedCard NewCard(const Catalogue& catalogue, int cardId, CardGrowth growth = {});
// Refuses when there is no place, unlike Grant. Returns the card with its id.
OwnedCard AddCard(Call& call, OwnedCard card);
// Counts a card as had, at that level. The first one of a character makes her available.
void CollectCard(Call& call, int cardId, int level = 1);
// Its rune stays with the player. Refuses a card that is protected, in a deck or the favourite.
void RemoveCard(Call& call, int userCardId);
// What exceeds its highest level is lost.
void AddCardExperience(Call& call, int userCardId, int64_t experience);
bool IsAvailable(Call& call, CharacterKind character);

std::vector<Skill> SkillsOf(const Catalogue& catalogue, const OwnedCard& card);

// Makes the record of a card, with its rune and all that follows from the player's state. For lists: it looks at the
// decks and the other cards once, so make it after the last change.
class CardDescriber {
public:
  explicit CardDescriber(Call& call);
  Rec<CardUserCardResponse> operator()(const OwnedCard& card) const;
  Rec<CardUserCardNoDetailResponse> WithoutDetail(const OwnedCard& card) const;

private:
  bool IsSpare(const OwnedCard& card) const;

  Call& _call;
  const CardBox& _box;
  std::set<int> _inDecks;
  std::map<int, int> _spares;  // by card id: how many could serve a limit break
};

// The card may be a changed copy, for a preview.
Rec<CardUserCardResponse> DescribeCard(Call& call, const OwnedCard& card);
// Without an owner: for rewards and the catalogue.
Rec<CardUserCardResponse> DescribeCard(const Catalogue& catalogue, const OwnedCard& card);

}  // namespace server
