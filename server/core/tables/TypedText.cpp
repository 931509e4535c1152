/*
 * Judges text that a player has typed and brings typed codes into a plain form. Length and
 * characters are checked by UTF-16 unit, forbidden words in the text as it came. IsFitName puts
 * its own conditions before those of IsFitText.
 */
#include "server/core/tables/TypedText.h"

#include <algorithm>

#include "engine/files/Csv.h"
#include "engine/text/Utf16.h"
#include "game/core/define/Name.h"
#include "server/core/Catalogue.h"

namespace server {

namespace {

// By the list that the client's fields use.
bool IsFitUnit(const Catalogue& catalogue, char16_t unit) {
  if (unit <= 0x7f) return unit == u'\n' || (unit >= u' ' && unit <= u'~');
  // Half of a surrogate pair is no character by itself and could not be looked up in the list, so
  // characters beyond U+FFFF, such as most emoji, are refused.
  if (unit >= 0xd800 && unit <= 0xdfff) return false;
  return catalogue.Page("core/typed_characters").find(engine::FromUtf16({&unit, 1})) != std::string::npos;
}

// By the table that the client's fields use.
bool HasForbiddenWord(const Catalogue& catalogue, const std::string& text) {
  constexpr size_t keyword = 1, level = 3;
  auto rows = engine::ParseCsv(catalogue.ClientTables().at(Define::Name::Master::NgWordCsv));
  return std::ranges::any_of(rows, [&](const std::vector<std::string>& row) {
    // An empty keyword would be found in every text, so such rows are skipped. A keyword also
    // counts inside a longer word.
    return row.at(level).find("ng") != std::string::npos && !row[keyword].empty() &&
           text.find(row[keyword]) != text.npos;
  });
}

}  // namespace

bool IsFitText(const Catalogue& catalogue, const std::string& text, int mostUnits) {
  std::u16string units = engine::ToUtf16(text);
  return std::ssize(units) <= mostUnits &&
         std::ranges::all_of(units, [&](char16_t unit) { return IsFitUnit(catalogue, unit); }) &&
         !HasForbiddenWord(catalogue, text);
}

bool IsFitName(const Catalogue& catalogue, const std::string& text, int mostUnits) {
  constexpr const char* blanks = " \u3000";  // no other letter consists of the same bytes
  return text.find_first_not_of(blanks) != text.npos && text.find('\n') == text.npos &&
         IsFitText(catalogue, text, mostUnits);
}

std::string CodeIn(const std::string& text) {
  constexpr char16_t firstWide = u'！', lastWide = u'～', wideBlank = u'\u3000';
  std::u16string code = engine::ToUtf16(text);
  for (char16_t& unit : code) {
    if (unit == wideBlank) unit = u' ';
    // The full-width forms stand in the order of ASCII at a fixed distance: U+FF21 less 0xFEE0 is
    // U+0041, the plain "A".
    if (unit >= firstWide && unit <= lastWide) unit -= firstWide - u'!';
  }
  // Wide blanks are plain ones by now. If nothing but blanks was typed, npos + 1 is 0 and the
  // whole code is erased.
  code.erase(code.find_last_not_of(u' ') + 1);
  code.erase(0, code.find_first_not_of(u' '));
  return engine::FromUtf16(code);
}

}  // namespace server
