#pragma once
#include <span>

namespace content {

// In LUFS: weighted as ears do (ITU-R BS.1770), without a gate. The samples are pairs of SoundRate a second.
struct Loudness {
  double Mean = 0;
  double Loudest = 0;  // of any tenth of a second

  explicit Loudness(std::span<const float> samples);
};

}  // namespace content
