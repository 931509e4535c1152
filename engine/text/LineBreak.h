#pragma once

namespace engine::detail {

// Whether a line may end between two neighbours. Japanese breaks anywhere, but closing punctuation, small kana and
// marks of length stay off the start of a line, opening brackets off its end. Words of other scripts stay whole.
bool CanBreakBetween(char32_t before, char32_t after);
// Blanks at the end of a line take no room.
bool IsBlank(char32_t character);

}  // namespace engine::detail
