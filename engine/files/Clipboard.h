#pragma once
#include <string>

namespace engine {

// Without a window only Recorder::Calls("clipboard") knows the text.
void WriteClipboard(const std::string& text);

}  // namespace engine
