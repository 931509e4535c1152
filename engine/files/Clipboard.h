#pragma once
#include <string>

namespace engine {

// Without a window only Recorder::Calls("clipboard") knows the text.
void WriteClipboard(const std::string& text);
// What the player pasted. Without a window the last text written.
std::string ReadClipboard();

}  // namespace engine
