#pragma once
#include <string>
#include <string_view>

#include "engine/reflect/Fields.h"

namespace server {

// What is kept of a password: salted, and slow to try.
struct PasswordHash {
  std::string Salt, Digest;  // hexadecimal
  int Rounds = 210000;

  static PasswordHash Of(std::string_view password);
  // An empty hash matches nothing, and takes as long to say so.
  bool Matches(std::string_view password) const;
  FIELDS(Salt, Digest, Rounds)
};

}  // namespace server
