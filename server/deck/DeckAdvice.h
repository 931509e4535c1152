#pragma once
#include <map>
#include <set>

#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"

namespace server {

// The deck that オススメ shows: what is chosen stays, and the other places get what makes the deck power greatest.
class DeckAdvice {
public:
  DeckAdvice(Call& call, Deck chosen, int deckNumber);

  // Begins with the cards that are strongest by themselves, or with the stored deck if that is stronger, and exchanges
  // cards as long as the deck gains by it.
  Deck Find();

private:
  void BeginWithStored(const Deck& stored);
  bool Improve(size_t place, int userCardId);
  bool IsOpen(size_t place) const { return _chosen.Cards[place] == 0; }
  bool IsAllowed() const;
  int Power() const;
  int PowerOfUnitAt(size_t place) const;

  Call& _call;
  const Deck _chosen;
  Deck _deck;
  std::set<int> _restingCards;
  std::map<int, Rec<CardUserCardResponse>> _records;  // by user card id
};

}  // namespace server
