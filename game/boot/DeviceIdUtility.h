#pragma once
#include <string>

#include "engine/stream/Stream.h"

// The id of the machine, which the login and the account transfer send.
namespace DeviceIdUtility {

// Speaks once the id is known.
engine::Stream<> GetId();
// "" before that.
const std::string& DeviceId();

}  // namespace DeviceIdUtility
