#pragma once
#include "game/card/fwd.h"

// One card of a grid, with the marks that its cell shows.
struct CardThumbnailCellData {
  CardRecord UserCard;
  bool Selected = false;          // the one whose details are shown
  bool MultipleSelected = false;  // picked
  bool Enabled = true;            // the grid lets it be chosen
  bool UseGrayMask = false;       // the grid greys what cannot be chosen
  engine::Ref<WindowBase> RootWindow;

  // Of the catalog, the room and the stories
  bool HasCard = false;
  bool HasVoice = false;
  bool HasRscene = false;
  bool Unread = false;

  // Of the decks
  int UnitNumber = 0;
  bool IsMainCard = false;
  bool IsSettableCard = false;
  bool IsSameCardInDeck = false;
  bool IsTeamRaidLimited = false;
  engine::Rec<CorvaneServer::CardSpecialEffectCardResponse> SpecialEffect;

  bool IsInContainer = false;
};

inline CardCellData NewCardCellData(CardThumbnailCellData data) {
  return std::make_shared<CardThumbnailCellData>(std::move(data));
}
