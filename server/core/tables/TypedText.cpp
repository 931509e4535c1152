#include "server/core/tables/TypedText.h"

#include <algorithm>

#include "engine/files/Csv.h"
#include "engine/text/Utf16.h"
#include "game/core/define/Name.h"
#include "server/core/Catalogue.h"

namespace server {

namespace {

bool IsUnfitUnit(char16_t unit) { return (unit < u' ' && unit != u'\n') || (unit >= 0xd800 && unit <= 0xdfff); }

// By the table that the client's fields use.
bool HasForbiddenWord(const Catalogue& catalogue, const std::string& text) {
  constexpr size_t keyword = 1, level = 3;
  auto rows = engine::ParseCsv(catalogue.ClientTables().at(Define::Name::Master::NgWordCsv));
  return std::ranges::any_of(rows, [&](const std::vector<std::string>& row) {
    return row.at(level).find("ng") != std::string::npos && !row[keyword].empty() &&
           text.find(row[keyword]) != text.npos;
  });
}

}  // namespace

bool IsFitText(const Catalogue& catalogue, const std::string& text, int mostUnits) {
  std::u16string units = engine::ToUtf16(text);
  return std::ssize(units) <= mostUnits && std::ranges::none_of(units, IsUnfitUnit) &&
         !HasForbiddenWord(catalogue, text);
}

}  // namespace server
