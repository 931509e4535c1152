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
