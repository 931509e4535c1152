/*
 * Builds the asset names that follow from a character or an element.
 */
#include "server/core/tables/CharacterRow.h"

#include <cctype>
#include <cstdio>

#include "server/core/Catalogue.h"

namespace server {

namespace {

const Table<CharacterRow> characterTable("core/characters");

}  // namespace

std::string CharacterRow::CostumeId(const std::string& prefix) const {
  // Room for the eight hex digits of a 32-bit number and the closing zero.
  char digits[9];
  // In hex with at least two digits: character 10 with "c_mag" gives "c_mag0a".
  std::snprintf(digits, sizeof(digits), "%02x", static_cast<unsigned>(Id));
  return prefix + digits;
}

std::string CharacterRow::FaceAssetName() const {
  return "ui--character--chara_list--" + std::to_string(static_cast<int>(Id)) + "_kizuna";
}

std::string ElementText(ElementKind element) {
  std::string text = engine::NameOf(element);
  if (!text.empty()) text[0] = static_cast<char>(std::tolower(text[0]));
  return text;
}

}  // namespace server
