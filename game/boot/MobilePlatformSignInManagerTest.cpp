/*
 * Signs in once with an account and once without, and checks the results and the id that is kept.
 */
#include "engine/services/GameSignIn.h"
#include "game/boot/MobilePlatformSignInManager.h"
#include "game/net/OnlineTest.h"

using PlatformSignInTest = OnlineTest;

TEST_F(PlatformSignInTest, TheAccountIsKeptUntilASignInFails) {
  using enum MobilePlatformSignInManager::SignInResult;
  MobilePlatformSignInManager& manager = Common::MobilePlatformSignIn();
  std::vector<MobilePlatformSignInManager::SignInResult> results;
  // The empty account makes the second sign-in fail, which must also replace the first id with "".
  for (const char* account : {"account-of-ami", ""}) {
    engine::Config::Set(engine::GameSignIn::AccountSetting, account);
    manager.SignInGoogleGames().Subscribe(manager, [&](auto result) { results.push_back(result); });
    Step();
    manager.SignOutGoogleGames();
    // Read after the sign-out, which must leave the id alone.
    EXPECT_EQ(manager.SocialUserId(), account);
  }
  EXPECT_EQ(results, (std::vector{Success, Error}));
  EXPECT_FALSE(HasLogged("account-of-ami"));
}
