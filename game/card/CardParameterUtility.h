#pragma once
#include <string>

#include "game/core/define/Card.h"

// What the client computes itself of cards; their parameters come from the server.
namespace CardParameterUtility {

// How full the card's level is, 0…1. 0 and "--" at the highest level.
float GetExpGaugeValueInLv(const engine::Rec<CorvaneServer::CardUserCardResponse>& value);
// Cut, not rounded, at `digit` decimal places.
std::string GetExpPercentInLv(const engine::Rec<CorvaneServer::CardUserCardResponse>& value, int digit);

// The share of a sub card's parameters that counts for its unit.
float GetSubCardCorrectionValue(const engine::Rec<CorvaneServer::CardUserCardResponse>& value,
                                const engine::Rec<CorvaneServer::CardUserCardResponse>& mainCard);
Define::Card::Parameter GetUnitParameter(const engine::Rec<CorvaneServer::DeckUnitResponse>& unit);
// The part of them that comes from the sub cards.
Define::Card::Parameter GetUnitSubCardParameter(const engine::Rec<CorvaneServer::DeckUnitResponse>& unit);

}  // namespace CardParameterUtility
