#pragma once
#include <optional>

#include "engine/text/TextLayout.h"
#include "engine/text/TextShape.h"

namespace engine::detail {

// One line counts as low enough: its box is often lower than the room that the font asks for.
bool FitsFrame(const ShapedText& text, const TextFrame& frame);
// A text that does not fit, made smaller and, where an ellipsis is given, then cut off with it.
ShapedText FitText(const ShapedText& text, const TextFrame& frame, const std::optional<ShapedText>& ellipsis);

}  // namespace engine::detail
