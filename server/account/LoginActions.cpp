/*
 * Turns an installation's id into a logged-in player and answers with the session and the server's
 * address. The player is found or made first, then gets a session and a login time, and the hook
 * runs last on the filled answer.
 */
#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/net/records/Login.h"
#include "server/account/Login.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/World.h"
#include "server/core/player/Players.h"

namespace server {

namespace {

constexpr int AssetEnvironment = 2;  // staging: the client's settings record of that name is in use from the start
constexpr int AssetVersion = 1;

MobileLoginResponse LogIn(Call& call, const MobileLoginRequest& request) {
  Require(!request.uuid.empty(), "an installation has an id");
  const std::string userId = FindOrMakePlayer(call, request.uuid), sessionId = call.BeginSession(userId);
  call.Edit<Account>().LastLoginTime = call.Now;
  // The user id is text; if it does not parse as a number, serverUserId is 0.
  MobileLoginResponse login{
      .status = "ok", .userId = userId, .sessionId = sessionId, .serverUserId = engine::ParseInt(userId).value_or(0)};
  MobileLoginResponse::Mobile& mobile = login.mobile.Edit();
  mobile.startTransitionCode = "home";
  mobile.application.Edit() = {
      .serverUrl = call.World.Address, .delvoVersion = AssetVersion, .delvoEnvironment = AssetEnvironment};
  // After the defaults, so that a feature can replace "home"; run earlier, its choice would be
  // overwritten.
  OnLogin::Run(call, login);
  return login;
}

const ActionTable loginActions{{Define::Api::MobileLoginAction::Login, LogIn, {.NeedsLogin = false}}};

}  // namespace

}  // namespace server
