/*
 * Gives short names to the server's deck responses as records and declares the deck classes by
 * name alone. Headers can so refer to them without their definitions; code that uses their members
 * includes those itself.
 */
#pragma once
// The classes of decks that other folders meet; see game/framework/fwd.h.
#include "game/card/fwd.h"

using DeckRecord = engine::Rec<CorvaneServer::DeckResponse>;
using DeckRecords = std::vector<DeckRecord>;
using DeckListRecord = engine::Rec<CorvaneServer::DeckGetDeckListResponse>;
using UnitRecord = engine::Rec<CorvaneServer::DeckUnitResponse>;
using SpecialEffectRecord = engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>;

class DeckController;
class DeckCopyPopup;
class DeckData;
class DeckFunctionButtons;
class DeckPopupScreen;
class DeckUnitEditPopup;
class DeckWorld;
class IDeckWindow;
class UnitCardThumbnail;
class UnitEditParameterPanel;
