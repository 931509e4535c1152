#pragma once
#include <string_view>
#include <vector>

namespace CorvaneServer {
enum class CharacterKind;
}

// A season's id tells what the home screen celebrates: "home_birthday_3_5" the birthdays of characters 3 and 5.
namespace Define::Home::Season {

bool IsBirthDay(std::string_view seasonId);
std::vector<CorvaneServer::CharacterKind> GetBirthdayCharacterKindList(std::string_view seasonId);

}  // namespace Define::Home::Season
