#pragma once
#include <string>

#include "game/net/records/fwd.h"

namespace CorvaneServer {
enum class DeckKind;
}

namespace Define::Deck {

inline constexpr int DefenseDeckNumber = 101;      // of the arena
inline constexpr int DefenseTestDeckNumber = 102;  // for its test battles
inline constexpr int TeamRaidDeckNumber = 8001;    // the first of them
inline constexpr int TeamRaidDeckNumberOffset = 8000;
inline constexpr int DeckFullCardCount = 20;

// What one point counts in the deck power; one of hit points counts 1.
namespace DeckPowerCoefficient {
inline constexpr int Atk = 15;
inline constexpr int Def = 15;
inline constexpr int Agi = 140;
inline constexpr int Acc = 100;
inline constexpr int Res = 100;
inline constexpr int SkillLvBaseScore = 50000;
inline constexpr int ArousalSkillScore = 5000;
}  // namespace DeckPowerCoefficient

inline constexpr const char* UnsavedText = "編集中のデッキが保存されていません。\n画面を離れますか？";

// Why a battle cannot start with the chosen deck.
namespace StartText {
inline constexpr const char* NoMainDress = "メインドレスが編成されていません";
inline constexpr const char* NoStamina = "スタミナが不足しています。\n回復しますか？";
}  // namespace StartText

// The number that the player sees.
int GetDisplayDeckNumber(int deckNumber, CorvaneServer::DeckKind kind);
// Takes the number that the player sees.
std::string GetDefaultDeckName(int deckNumber, CorvaneServer::DeckKind kind);

int GetDeckPower(const engine::Rec<CorvaneServer::DeckResponse>& deck);
int GetUnitDeckPower(const engine::Rec<CorvaneServer::DeckUnitResponse>& unit);

}  // namespace Define::Deck
