#pragma once
#include <exception>
#include <string>
#include <string_view>

#include "game/net/records/Errors.h"

namespace server {

// Thrown by a rule: the action did not happen, and the player reads why. Without a message the code's own is used.
class Refusal : public std::exception {
public:
  explicit Refusal(CorvaneServer::ErrorCodeKind code, std::string message = "")
      : Code(code), Message(std::move(message)) {}
  // For what no screen should have sent, unless it shows what the last day or week had. The reason is for the log, not
  // for the player.
  static Refusal Invalid(std::string reason) {
    Refusal refusal(CorvaneServer::ErrorCodeKind::InvalidRequest);
    refusal.Reason = std::move(reason);
    return refusal;
  }
  const char* what() const noexcept override { return (Reason.empty() ? engine::NameOf(Code) : Reason).c_str(); }

  CorvaneServer::ErrorCodeKind Code;
  std::string Message;
  std::string Reason;
};

// Require(!card.IsProtected, "the card is protected") refuses as an invalid request. In the check of a table's row it
// stops the server's start.
inline void Require(bool condition, std::string_view otherwise) {
  if (!condition) throw Refusal::Invalid(std::string(otherwise));
}
inline void Require(bool condition, CorvaneServer::ErrorCodeKind otherwise) {
  if (!condition) throw Refusal(otherwise);
}

}  // namespace server
