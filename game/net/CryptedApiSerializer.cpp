/*
 * Puts the session id before the JSON when writing, and checks and removes it when reading. The id
 * is asked for and an ApiCrypto made at each body.
 */
#include "game/net/CryptedApiSerializer.h"

#include "engine/files/ParseError.h"
#include "game/core/LogUtility.h"
#include "game/net/ApiCrypto.h"

namespace Corvane::Framework {

CryptedApiSerializer::CryptedApiSerializer(std::function<std::string()> sessionId) : _sessionId(std::move(sessionId)) {}

std::string CryptedApiSerializer::Decrypt(std::string_view response) const {
  std::string sessionId = _sessionId();
  if (sessionId.empty()) throw engine::ParseError("an answer without a session");
  std::string text = ApiCrypto().Decrypt(response);
  // Has to come before the prefix test, which a text that is too short would fail as well: it
  // would be read as "{}" instead of throwing.
  if (text.size() < sessionId.size()) throw engine::ParseError("an answer shorter than the session id");
  if (!text.starts_with(sessionId)) {
    LogUtility::LogError("the answer belongs to another session and is read as empty");
    return "{}";
  }
  return text.erase(0, sessionId.size());
}

std::string CryptedApiSerializer::JsonToBody(std::string json) const {
  return ApiCrypto().Encrypt(_sessionId().append(json));
}

}  // namespace Corvane::Framework
