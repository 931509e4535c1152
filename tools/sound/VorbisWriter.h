#pragma once
#include <span>
#include <string>

namespace content {

// An Ogg Vorbis stream of stereo samples, the two of a moment side by side. The same samples give the same bytes.
std::string EncodeVorbis(std::span<const float> samples, int rate);

}  // namespace content
