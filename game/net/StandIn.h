#pragma once
#include <string>

#include "engine/stream/Stream.h"

// Until there are popups, toasts, an indicator and windows to change to: the log tells what the player would see.
namespace StandIn {

// Once for each text.
void Show(const std::string& what);
// A message that counts as confirmed in the next frame.
void ShowMessage(const std::string& text, engine::Callback confirmed = {});

}  // namespace StandIn
