#pragma once
#include <string_view>

#include "game/net/records/fwd.h"

struct ClientMouko;

namespace Define {

// A mouko is anything that the server grants or takes. Its kind begins with one of these.
namespace Mouko {

inline constexpr const char* CardPrefix = "card";
inline constexpr const char* ItemPrefix = "item";
inline constexpr const char* RunePrefix = "rune";
inline constexpr const char* VexaptPrefix = "vexapt";
inline constexpr const char* KizunaEpisodePrefix = "kizuna_episode";
inline constexpr const char* RoomActionPrefix = "room_action";
inline constexpr const char* KeywardPrefix = "keyward";
inline constexpr const char* StampPrefix = "stamp";
inline constexpr const char* UserIconPrefix = "user_icon";

// All of them, as client and server call them.
namespace Kind {
inline constexpr const char* Card = "card_101";
inline constexpr const char* Rune = "rune_101";
inline constexpr const char* Jewel = "item_101";
inline constexpr const char* Bell = "item_102";
inline constexpr const char* ArenaPoint = "item_103";
inline constexpr const char* Tea = "item_104";     // quest stamina
inline constexpr const char* Cookie = "item_105";  // arena stamina
inline constexpr const char* Medal = "item_106";   // by character
inline constexpr const char* Sweet = "item_107";   // card experience
inline constexpr const char* Book = "item_108";    // skill steps
inline constexpr const char* Thread = "item_109";  // limit breaks
inline constexpr const char* Ticket = "item_110";
inline constexpr const char* Stone = "item_111";     // polishes runes
inline constexpr const char* Fragment = "item_112";  // by rune effect
inline constexpr const char* Drug = "item_113";
inline constexpr const char* Tear = "item_116";
inline constexpr const char* TeamPoint = "item_117";
inline constexpr const char* BossTicket = "item_118";
inline constexpr const char* BoxTicket = "item_119";
inline constexpr const char* EpisodeKey = "item_120";
inline constexpr const char* Booster = "booster_item";
inline constexpr const char* Keyword = "keyward_101";  // id / 100 is its UserProfileKeywordKind
inline constexpr const char* Stamp = "stamp_101";
inline constexpr const char* UserIcon = "user_icon_101";              // by character
inline constexpr const char* BondEpisode = "kizuna_episode_101";      // by character
inline constexpr const char* RoomBackground = "room_background_101";  // by character
inline constexpr const char* Money = "vexapt";                        // a price in yen; nobody owns it
}  // namespace Kind

bool IsCardMouko(std::string_view kind);
bool IsItemMouko(std::string_view kind);
bool IsRuneMouko(std::string_view kind);
bool IsVexaptMouko(std::string_view kind);
// The others have no quantity.
bool IsCountableMouko(std::string_view kind);

}  // namespace Mouko

ClientMouko ToMouko(const engine::Rec<CorvaneServer::CommonItemResponse>& item);
ClientMouko ToMouko(const engine::Rec<CorvaneServer::GachaResultItemResponse>& gachaItem);

}  // namespace Define
