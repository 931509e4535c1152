#pragma once
#include "engine/net/Reachability.h"
#include "game/net/fwd.h"

// How the device reaches the game server at this moment.
namespace Corvane::Framework::NetworkUtility {

inline bool NotReachable() { return engine::Reachability() == engine::NetworkKind::None; }
inline bool IsReachable() { return !NotReachable(); }
inline bool IsWifi() { return engine::Reachability() == engine::NetworkKind::Local; }
inline bool IsCarrier() { return engine::Reachability() == engine::NetworkKind::Carrier; }

}  // namespace Corvane::Framework::NetworkUtility
