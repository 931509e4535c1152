#pragma once
#include <string>

#include "engine/stream/Stream.h"

// The player's account at the platform's game services. A recorder: the account is what the setting says, and without
// the setting nobody can sign in.
namespace engine::GameSignIn {

inline constexpr const char* AccountSetting = "GameSignIn.Account";

void Activate();
// Whether this device has an account to sign in with.
bool IsAvailable();
// Answers in a later frame whether the player is signed in.
void Authenticate(CallbackOf<bool> done);
// "" while nobody is signed in.
const std::string& UserId();
void SignOut();

}  // namespace engine::GameSignIn
