#pragma once
#include <string>
#include <string_view>

namespace engine {

// The samples of an Ogg Vorbis stream: 16 bits each, little end first. Throws ParseError for one that is broken or has
// another number of channels.
std::string DecodeVorbis(std::string_view stream, int channels);

}  // namespace engine
