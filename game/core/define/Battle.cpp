/*
 * Turns the "<BR>" marks of the battle texts into newline characters and returns a new string.
 */
#include "game/core/define/Battle.h"

#include "game/core/StringExtensions.h"
#include "game/core/define/Basics.h"

namespace Define::Battle::TextContent {

std::string Replace(std::string_view textContent) { return StringExtensions::Replace(textContent, "<BR>", Newline); }

}  // namespace Define::Battle::TextContent
