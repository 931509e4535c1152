#pragma once
#include <span>
#include <string>

namespace content {

// An Ogg Vorbis stream; the samples of one moment stand side by side. The same samples give the same bytes.
std::string EncodeVorbis(std::span<const float> samples, int rate, int channels);

}  // namespace content
