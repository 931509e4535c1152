#include "tools/sound/Voices.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <utility>

#include "tools/sound/Instruments.h"
#include "tools/sound/Waves.h"

namespace content {
namespace {

// What makes a voice that of one person.
struct Speaker {
  double Size;    // of the mouth: 1 = a grown woman's; in a smaller one all vowels lie higher
  double Breath;  // the air among the tone
  double Edge;    // the overtone from which on the voice grows soft
  double Vibrato;
  double Glide;  // seconds from one pitch to the next
};

const Speaker& SpeakerOf(Instrument instrument) {
  static constexpr std::array<Speaker, 14> speakers = {{
      {0.96, 0.02, 14, 0.006, 0.030},   // Iroha: open and bright
      {0.97, 0.14, 1.3, 0.006, 0.055},  // Kaori: warm and soft
      {0.98, 0.00, 16, 0.020, 0.060},   // Seira: sings, even when she speaks
      {0.77, 0.12, 2, 0.010, 0.045},    // Kokoa: sweet
      {1.10, 0.05, 4, 0.001, 0.060},    // Akisa: low and level
      {0.90, 0.70, 1.5, 0.002, 0.070},  // Ao: almost a whisper
      {0.77, 0.04, 30, 0.004, 0.015},   // Aka: quick and sharp
      {1.20, 0.00, 14, 0.018, 0.065},   // Eriza: a lady on a stage
      {0.72, 0.08, 6, 0.008, 0.030},    // Riri: the smallest
      {1.12, 0.35, 30, 0.005, 0.018},   // Hanabi: hoarse from calling
      {1.18, 0.08, 6, 0.013, 0.080},    // Marianne: deep, in no hurry
      {0.95, 0.00, 1.3, 0.000, 0.010},  // Iko: short, dry and a little muffled, like a boy
      {0.55, 0.10, 14, 0.020, 0.020},   // the little spirits
      {1.70, 0.30, 12, 0.030, 0.060},   // the beasts
  }};
  return speakers[static_cast<size_t>(instrument) - static_cast<size_t>(Instrument::Iroha)];
}

// The frequencies that a mouth lets through best, in hertz.
using Mouth = std::array<double, 4>;
constexpr Mouth Shares = {1, 1, 1, 0.7};  // of the sound, by those frequencies

Mouth MouthOf(char sound) {
  switch (sound) {
    case 'i':
    case 'y':
      return {340, 2650, 3300, 4200};
    case 'u':
    case 'w':
      return {390, 1350, 2700, 3900};
    case 'e':
      return {560, 2250, 2950, 4100};
    case 'o':
      return {560, 920, 2800, 3900};
    case 'm':
    case 'b':
    case 'p':
      return {300, 1000, 2400, 3800};
    case 'k':
    case 'g':
      return {320, 2100, 2600, 3900};
    case 'n':
    case 't':
    case 'd':
    case 's':
    case 'z':
    case 'r':
      return {320, 1750, 2700, 4000};
    default:
      return {880, 1400, 2850, 4100};
  }
}

// Lets through what lies around a frequency.
class Resonance {
public:
  void Tune(double frequency, double width) {
    double radius = std::exp(-std::numbers::pi * width / SoundRate);
    _b = 2 * radius * std::cos(2 * std::numbers::pi * frequency / SoundRate);
    _c = -radius * radius;
  }
  double Next(double in) {
    double out = (1 + _c) / 2 * (in - _beforeLastIn) + _b * _last + _c * _beforeLast;
    _beforeLastIn = std::exchange(_lastIn, in);
    _beforeLast = std::exchange(_last, out);
    return out;
  }

private:
  double _b = 0, _c = 0, _last = 0, _beforeLast = 0, _lastIn = 0, _beforeLastIn = 0;
};

// How a consonant sets in, in seconds.
struct Onset {
  double Closed = 0;   // until the mouth opens
  double Hum = 0;      // how loud the tone is before that
  double Hiss = 0;     // how loud the air is before that
  double Opening = 0;  // from the place of the consonant to the vowel
};

Onset OnsetOf(char consonant) {
  switch (consonant) {
    case 'm':
    case 'n':
      return {0.055, 0.35, 0, 0.03};
    case 'b':
    case 'd':
    case 'g':
      return {0.03, 0.15, 0, 0.03};
    case 'k':
    case 't':
    case 'p':
      return {0.022, 0, 0.5, 0.03};
    case 's':
      return {0.07, 0, 0.3, 0.03};
    case 'z':
      return {0.05, 0.2, 0.2, 0.03};
    case 'h':
      return {0.045, 0, 0.25, 0.01};
    case 'r':
      return {0.018, 0.4, 0, 0.025};
    case 'y':
    case 'w':
      return {0.015, 0.8, 0, 0.07};
    default:
      return {0, 1, 0, 0.001};
  }
}

}  // namespace

std::vector<float> Speak(const Note& note) {
  constexpr double fade = 0.04, turn = 2 * std::numbers::pi;  // seconds after its length
  constexpr size_t glance = 16;                               // samples between two looks at the mouth
  const Speaker& speaker = SpeakerOf(note.Player);
  const Onset onset = OnsetOf(note.Said.Consonant);
  const Mouth vowel = MouthOf(note.Said.Vowel),
              first = note.Said.Consonant == 'h' ? vowel : MouthOf(note.Said.Consonant);
  std::vector<float> samples(static_cast<size_t>((note.Length + fade) * SoundRate));
  std::array<Resonance, 4> mouth;
  Noise noise(static_cast<uint32_t>(note.Frequency * 1000 + note.Start * 777));
  double phase = 0, step = 0, soft = 0, from = note.From > 0 ? note.From : 0.89 * note.Frequency;
  for (size_t i = 0; i < samples.size(); i++) {
    double time = double(i) / SoundRate, open = std::clamp((time - onset.Closed) / onset.Opening, 0.0, 1.0);
    if (i % glance == 0) {
      double waver = speaker.Vibrato * std::clamp(5 * time - 0.6, 0.0, 1.0) * std::sin(turn * 5.6 * time);
      double way = std::exp(-time / speaker.Glide);
      step = note.Frequency * std::pow(from / note.Frequency, way) * (1 + waver) / SoundRate;
      for (size_t f = 0; f < mouth.size(); f++) {
        double place = note.Said.Consonant ? first[f] + open * (vowel[f] - first[f]) : vowel[f];
        mouth[f].Tune(place / speaker.Size, 90 + 0.05 * place);
      }
    }
    phase += step;
    double tone = Saw(phase, step), air = noise.Next();
    soft += std::min(1.0, turn * speaker.Edge * step) * (tone - soft);
    double hum = onset.Hum + open * (1 - onset.Hum), hiss = onset.Hiss * (1 - open) + speaker.Breath;
    double value = hum * soft + hiss * air;
    double heard = 0.1 * value;
    for (size_t f = 0; f < mouth.size(); f++) heard += (f % 2 ? -1 : 1) * Shares[f] * mouth[f].Next(value);
    samples[i] = static_cast<float>(heard * Envelope(time, note.Length, 0.012, fade));
  }
  return samples;
}

}  // namespace content
