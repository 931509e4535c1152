/*
 * Logs in the player of an installation and answers with the session, the user's ids and the
 * server's address. LogIn itself gives the call its player, and what follows that assignment reads
 * from there.
 */
#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/net/records/Login.h"
#include "server/Call.h"

namespace server {

namespace {

constexpr int AssetEnvironment = 2;  // staging: the client's settings record of that name is in use from the start
constexpr int AssetVersion = 1;

MobileLoginResponse LogIn(Call& call, const MobileLoginRequest& request) {
  // Before the lookup, so that no player is logged in under an empty id.
  if (request.uuid.empty()) throw Refusal(ErrorCodeKind::InvalidRequest);
  call.Player = &call.Players.LogIn(request.uuid);
  call.Player->RecoverStamina(call.Now);
  const std::string& userId = call.Player->State.UserId;
  // Both text ids are the same one; serverUserId is its number, or 0 if it does not parse.
  MobileLoginResponse login{.status = "ok",
                            .userId = userId,
                            .platformUserId = userId,
                            .sessionId = call.Player->SessionId,
                            .serverUserId = engine::ParseInt(userId).value_or(0)};
  MobileLoginResponse::Mobile& mobile = login.mobile.Edit();
  mobile.startTransitionCode = "home";
  mobile.application.Edit() = {
      .serverUrl = call.Address, .delvoVersion = AssetVersion, .delvoEnvironment = AssetEnvironment};
  return login;
}

const ActionTable loginActions{{Define::Api::MobileLoginAction::Login, LogIn}};

}  // namespace

}  // namespace server
