/*
 * Trims the ends first, then shrinks each run of four or more line breaks to three.
 */
#include "game/widgets/text/InputFieldUtility.h"

#include "engine/text/Pattern.h"

std::string InputFieldUtility::RegulateStringByInputRule(std::string_view text) {
  std::string trimmed = engine::RegexReplace(text, R"(^\s+|\s+\z)", "");
  return engine::RegexReplace(trimmed, "\n{4,}", "\n\n\n");
}
