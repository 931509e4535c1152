#pragma once
#include <functional>

#include "game/net/ISerializer.h"

namespace Corvane::Framework {

// Enciphered bodies; the session id stands before the JSON and tells that both sides mean the same session.
class CryptedApiSerializer : public ISerializer {
public:
  // Asked at every body: the id changes with the answers.
  explicit CryptedApiSerializer(std::function<std::string()> sessionId);

  // The JSON of an answer, "{}" when it belongs to another session. Throws without a session id.
  std::string Decrypt(std::string_view response) const;

  std::string BodyToJson(std::string_view response) const override { return Decrypt(response); }
  std::string JsonToBody(std::string json) const override;

private:
  std::function<std::string()> _sessionId;
};

}  // namespace Corvane::Framework
