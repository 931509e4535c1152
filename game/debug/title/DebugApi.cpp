/*
 * Posts a login for a numbered user, with the number in the query and an empty body.
 */
#include "game/debug/title/DebugApi.h"

#include "game/core/define/Api.h"

engine::Stream<ApiResult<EmptyRequest, DebugLoginResponse>> DebugApi::Login(int userId) const {
  // The brackets build a std::string first, such as "?userId=7", to which the path is then joined.
  std::string path = Define::Api::DebugAction::Login + ("?userId=" + std::to_string(userId));
  return Server().Post<EmptyRequest, DebugLoginResponse>(path, EmptyRequest()).Unguarded();
}
