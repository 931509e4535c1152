#pragma once
#include <exception>
#include <string>

#include "game/net/records/Errors.h"

namespace server {

// Thrown by a rule: the action did not happen, and the player reads why. Without a message the code's own is used.
class Refusal : public std::exception {
public:
  explicit Refusal(CorvaneServer::ErrorCodeKind code, std::string message = "")
      : Code(code), Message(std::move(message)) {}
  const char* what() const noexcept override { return engine::NameOf(Code).c_str(); }

  const CorvaneServer::ErrorCodeKind Code;
  const std::string Message;
};

}  // namespace server
