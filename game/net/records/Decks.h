/*
 * Describes decks as they are listed, edited and saved. Both directions use three levels, deck,
 * unit and slot, but differ at the bottom: an answer carries the whole card record in a slot,
 * while a request names the card only by its UserCardId. Sending back a received deck therefore
 * means rebuilding it with the request types, keeping the unit and slot numbers.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Starts at 1, so the {} default of a DeckKind member is 0 and names no kind of deck.
enum class DeckKind { Default = 1, Sabbath = 2, TeamRaid = 3 };
ENUM_NAMES(DeckKind, Default, Sabbath, TeamRaid)

struct DeckExecuteChangeDeckNameRequest {
  int DeckNumber = 0;
  std::string TextId;  // from the check of typed texts
  std::string Text;
  FIELDS(DeckNumber, TextId, Text)
};

struct DeckGetAllCardRemovedDeckRequest {
  int DeckNumber = 0;
  FIELDS(DeckNumber)
};

// "Deck/GetCopiedDeck" takes a DeckSaveRequest instead.
struct DeckGetCopiedDeckRequest {
  int TargetDeckNumber = 0;
  int OriginalDeckNumber = 0;
  FIELDS(TargetDeckNumber, OriginalDeckNumber)
};

struct DeckGetDeckListRequest {
  // A list, so one request can ask for several kinds of deck at once; DeckResponse carries its own
  // DeckKind to tell the results apart.
  std::vector<DeckKind> DeckKindList;
  FIELDS(DeckKindList)
};

struct DeckGetDeckListResponse {
  std::vector<Rec<DeckResponse>> DeckList;
  FIELDS(DeckList)
};

struct DeckGetRecommendedDeckRequest {
  int DeckNumber = 0;
  // Has the same members as DeckSaveRequest but is a separate type, so a change to one does not
  // reach the other.
  std::vector<Rec<DeckUnitItemRequest>> DeckUnitList;
  FIELDS(DeckNumber, DeckUnitList)
};

struct DeckGetRecommendedDeckResponse {
  Rec<DeckResponse> Deck;
  FIELDS(Deck)
};

struct DeckResponse {
  CorvaneServer::DeckKind DeckKind{};
  int DeckNumber = 0;
  std::string DeckName;
  std::vector<Rec<DeckUnitResponse>> UnitList;  // 1 to 4
  bool IsEnabled = false;
  FIELDS(DeckKind, DeckNumber, DeckName, UnitList, IsEnabled)
};

// Body of "Deck/Save" and "Deck/GetCopiedDeck".
struct DeckSaveRequest {
  // Neither the name nor the kind of the deck is part of a save; a new name goes through
  // DeckExecuteChangeDeckNameRequest.
  int DeckNumber = 0;
  std::vector<Rec<DeckUnitItemRequest>> DeckUnitList;
  FIELDS(DeckNumber, DeckUnitList)
};

struct DeckSetSabbathDefenseDeckRequest {
  int DeckNumber = 0;
  FIELDS(DeckNumber)
};

struct DeckUnitCardResponse {
  // Slots are identified by this number, so look for 1 to find the main card and do not rely on
  // its place in the list.
  int UnitSlotNumber = 0;  // 1 is the main card
  Rec<CardUserCardResponse> Card;
  FIELDS(UnitSlotNumber, Card)
};

struct DeckUnitItemRequest {
  int UnitNumber = 0;
  std::vector<Rec<DeckUnitSlotItemRequest>> DeckUnitSlotList;
  FIELDS(UnitNumber, DeckUnitSlotList)
};

struct DeckUnitResponse {
  int UnitNumber = 0;
  std::vector<Rec<DeckUnitCardResponse>> CardList;
  FIELDS(UnitNumber, CardList)
};

// Also the body of "Deck/ExecuteSetCard".
struct DeckUnitSlotItemRequest {
  int UnitSlotNumber = 0;
  int UserCardId = 0;
  FIELDS(UnitSlotNumber, UserCardId)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::DeckExecuteChangeDeckNameRequest);
EXTERN_RECORD(CorvaneServer::DeckGetAllCardRemovedDeckRequest);
EXTERN_RECORD(CorvaneServer::DeckGetCopiedDeckRequest);
EXTERN_RECORD(CorvaneServer::DeckGetDeckListRequest);
EXTERN_RECORD(CorvaneServer::DeckGetDeckListResponse);
EXTERN_RECORD(CorvaneServer::DeckGetRecommendedDeckRequest);
EXTERN_RECORD(CorvaneServer::DeckGetRecommendedDeckResponse);
EXTERN_RECORD(CorvaneServer::DeckResponse);
EXTERN_RECORD(CorvaneServer::DeckSaveRequest);
EXTERN_RECORD(CorvaneServer::DeckSetSabbathDefenseDeckRequest);
EXTERN_RECORD(CorvaneServer::DeckUnitCardResponse);
EXTERN_RECORD(CorvaneServer::DeckUnitItemRequest);
EXTERN_RECORD(CorvaneServer::DeckUnitResponse);
EXTERN_RECORD(CorvaneServer::DeckUnitSlotItemRequest);
