#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Records of fields, which are never trimmed. Lines end in CR LF, LF or CR; a quoted field may hold commas, line breaks
// and doubled quotes. Empty lines are skipped. Wrong quoting is taken literally, and no text is refused.
std::vector<std::vector<std::string>> ParseCsv(std::string_view text);

}  // namespace engine
