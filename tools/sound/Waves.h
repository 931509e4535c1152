#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>

// What instruments and voices are made of.
namespace content {

// From −1 to 1, the same for each seed.
class Noise {
public:
  explicit Noise(uint32_t seed) : _state(seed) {}
  double Next() {
    _state = _state * 1664525 + 1013904223;
    return static_cast<int32_t>(_state) / 2147483648.0;
  }

private:
  uint32_t _state;
};

// A line up at the beginning, a curve down after the length of the note.
inline double Envelope(double time, double length, double attack, double release) {
  double end = std::max(0.0, 1 - std::max(0.0, time - length) / release);
  return std::min(1.0, time / attack) * end * end;
}

// Rises from −1 to 1 in a turn, with its edge rounded so that nothing above the limit of the rate folds back.
inline double Saw(double phase, double step) {
  phase -= std::floor(phase);
  double value = 2 * phase - 1;
  if (phase < step) {
    double part = phase / step - 1;
    return value + part * part;
  }
  if (phase > 1 - step) {
    double part = (phase - 1) / step + 1;
    return value - part * part;
  }
  return value;
}

}  // namespace content
