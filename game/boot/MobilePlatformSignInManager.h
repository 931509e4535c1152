#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Signs the player in to the store's game account, to which the game's own account can be linked.
class MobilePlatformSignInManager : public CorvaneSingletonBehaviour<MobilePlatformSignInManager> {
public:
  enum class SignInResult { Success = 1, Cancel = 2, Error = 3 };

  void OnCreate() override;

  // Of the last sign-in, also after a sign-out; "" when it has failed.
  const std::string& SocialUserId() const { return _socialUserId; }
  engine::Stream<SignInResult> SignInGoogleGames();
  // Never speaks on this platform.
  engine::Stream<SignInResult> SignInApple() { return engine::Subject<SignInResult>(); }
  void SignOutGoogleGames();

private:
  std::string _socialUserId;
  FIELDS_ON(SingletonBehaviour)
};
