/*
 * Passes sign-in and sign-out to the platform's game service and turns its yes or no into a
 * SignInResult.
 */
#include "game/boot/MobilePlatformSignInManager.h"

#include "engine/services/GameSignIn.h"
#include "game/core/LogUtility.h"

REGISTER(MobilePlatformSignInManager);

void MobilePlatformSignInManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
  // The service is activated before the manager reports ready, so whoever waits for that can sign
  // in.
  engine::GameSignIn::Activate();
  SetIsReady(true);
}

engine::Stream<MobilePlatformSignInManager::SignInResult> MobilePlatformSignInManager::SignInGoogleGames() {
  engine::ResultSubject<SignInResult> result;
  auto answer = [this, result](bool isSignedIn) mutable {
    LogUtility::Log(isSignedIn ? "SignInGoogleGames success" : "SignInGoogleGames error : ");
    // The id is stored before the result is set, so a subscriber can already read it.
    _socialUserId = engine::GameSignIn::UserId();
    result.Set(isSignedIn ? SignInResult::Success : SignInResult::Error);
  };
  engine::GameSignIn::Authenticate({*this, answer});
  return result;
}

void MobilePlatformSignInManager::SignOutGoogleGames() { engine::GameSignIn::SignOut(); }
