#pragma once
#include <vector>

#include "server/core/player/Decks.h"

class LocalServer;

// How she cares for her dresses: sensible, but not clever.
class Wardrobe {
public:
  explicit Wardrobe(LocalServer& server) : _server(server) {}

  // The best four as they could be tonight, with the strongest others as sub cards; then all sweets, books, threads and
  // copies go to those four, as far as the bells last, and the sweets that are left to the others.
  void DressUp();
  // Without the dresses that the raid has used up today.
  void PrepareRaidDeck();
  int DeckPower();
  std::vector<int> MainLevels();
  // Something could still make the four stronger.
  bool CanGrow();

private:
  std::vector<int> ChooseCards(int experience);
  int BestExperience();
  std::vector<int> SubCards();
  void SaveDeckWith(int number, const std::vector<int>& mainCards);
  void WearRunes(const std::vector<int>& cards);
  void PolishRunes(const std::vector<int>& cards);
  void RaiseLevels(const std::vector<int>& cards);
  void BreakLimits(const std::vector<int>& cards);
  void RaiseSkills(const std::vector<int>& cards);

  LocalServer& _server;
};
