#pragma once
#include <string>

#include "engine/reflect/Enum.h"
#include "engine/stream/Stream.h"

namespace engine {

enum class PushStatus { Available, Unavailable };
ENUM_NAMES(PushStatus, Available, Unavailable)

// Messages that the game's makers send to devices. A recorder.
namespace Push {

// Answers in a later frame whether the device can receive messages.
void CheckDependencies(CallbackOf<PushStatus> done);
// Each registration token that the device is given.
Stream<std::string> Token();
void SetEnabled(bool isEnabled);
void SetRegistrationId(const std::string& id);
void SetDeviceToken(const std::string& token);
// The number on the app's icon; 0 takes it away.
void SetBadge(int count);

// For tests: what the check answers from now on, and the arrival of a token.
void SetStatus(PushStatus status);
void SendToken(const std::string& token);

}  // namespace Push
}  // namespace engine
