/*
 * Measures interleaved stereo samples. Both sides pass through two filters, and their squares add
 * up in shared slices of a hundredth of a second, from which come the mean and the loudest ten
 * neighbours.
 */
#include "tools/sound/Loudness.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <vector>

#include "tools/sound/Instruments.h"

namespace content {
namespace {

// A second-order filter.
struct Biquad {
  double B0, B1, B2, A1, A2;
  double Z1 = 0, Z2 = 0;

  double Next(double in) {
    double out = B0 * in + Z1;
    Z1 = B1 * in - A1 * out + Z2;
    Z2 = B2 * in - A2 * out;
    return out;
  }
};

}  // namespace

Loudness::Loudness(std::span<const float> samples) {
  constexpr size_t perSlice = 2 * SoundRate / 100, perTenth = 10;
  // The count holds the values of both sides, hence the 2. The small addend keeps silence finite,
  // at about -120.7.
  auto loudnessOf = [](double energy, size_t count) { return -0.691 + 10 * std::log10(2 * energy / count + 1e-12); };
  // Ten more than are full, so that a partly filled slice has room and the shortest sound still
  // has a window of ten.
  std::vector<double> slices(samples.size() / perSlice + perTenth);
  for (size_t side : {0, 1}) {
    Biquad head{1.530841, -2.650980, 1.169079, -1.663655, 0.712595}, lowCut{1, -2, 1, -1.989170, 0.989199};
    for (size_t i = side; i < samples.size(); i += 2) {
      double weighted = lowCut.Next(head.Next(samples[i]));
      slices[i / perSlice] += weighted * weighted;
    }
  }
  Mean = loudnessOf(std::reduce(slices.begin(), slices.end()), samples.size());
  double most = 0;
  for (auto from = slices.begin(); from + perTenth <= slices.end(); ++from) {
    most = std::max(most, std::reduce(from, from + perTenth));
  }
  Loudest = loudnessOf(most, perTenth * perSlice);
}

}  // namespace content
