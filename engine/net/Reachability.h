#pragma once
#include <optional>

namespace engine {

enum class NetworkKind { None, Carrier, Local };

// How the device could reach the configured end point (Config "EndPoint"). None only when there is surely no way;
// nothing is sent to find out.
NetworkKind Reachability();
// For tests, until the app ends; none = the truth again.
void SetReachability(std::optional<NetworkKind> kind);

}  // namespace engine
