#pragma once
#include <string>
#include <string_view>

#include "game/net/fwd.h"

// A small cipher for texts, with a key and an iv of 16 characters from the settings.
namespace Corvane::Framework::AesIVUtility {

std::string Encrypt(std::string_view text);
std::string Decrypt(std::string_view text);

}  // namespace Corvane::Framework::AesIVUtility
