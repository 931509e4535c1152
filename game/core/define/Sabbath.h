#pragma once
#include <string>

#include "game/net/records/fwd.h"

namespace Define {

// The arena.
namespace Sabbath {

namespace Screen {
inline constexpr const char* Top = "sabbath_top_screen";
inline constexpr const char* OpponentList = "sabbath_opponent_list_screen";
inline constexpr const char* Unit = "sabbath_unit_screen";
inline constexpr const char* DefenseDeck = "sabbath_defense_deck_unit_screen";
}  // namespace Screen

// Parameters behind the arena's own code.
namespace TransitionCode {
inline constexpr const char* DefenseDeck = "defenseDeck";
inline constexpr const char* AfterTestBattle = "afterTestBattle";
}  // namespace TransitionCode

namespace Color {
inline constexpr const char* NpcTextColorCode = "#00deff";  // names of opponents that the computer plays
}  // namespace Color

}  // namespace Sabbath

// A rank's id is its category, "_" and its stars.
std::string GetRankCategory(const engine::Rec<CorvaneServer::SabbathRankResponse>& rank);
int GetRankStar(const engine::Rec<CorvaneServer::SabbathRankResponse>& rank);

}  // namespace Define
