/*
 * Plays a sign-in whose account comes from the configuration. Authenticate answers later, and only
 * then does UserId change; SignOut and shutdown empty it at once.
 */
#include "engine/services/GameSignIn.h"

#include "engine/app/Frame.h"
#include "engine/files/Config.h"
#include "engine/services/Recorder.h"

namespace engine::GameSignIn {

namespace {

constexpr const char* SignInService = "sign-in";

std::string signedInUserId;
const App::OnShutdown resetSignIn([] { signedInUserId.clear(); });

}  // namespace

void Activate() { detail::Record(SignInService, "Activate"); }

bool IsAvailable() { return !Config::Text(AccountSetting).empty(); }

void Authenticate(CallbackOf<bool> done) {
  detail::Record(SignInService, "Authenticate");
  detail::Arrive([done] {
    // Read when the answer arrives, not at the call. An empty setting leaves nobody signed in and
    // answers false.
    signedInUserId = Config::Text(AccountSetting);
    done(!signedInUserId.empty());
  });
}

const std::string& UserId() { return signedInUserId; }

void SignOut() {
  detail::Record(SignInService, "SignOut");
  signedInUserId.clear();
}

}  // namespace engine::GameSignIn
