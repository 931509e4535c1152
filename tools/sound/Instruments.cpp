#include "tools/sound/Instruments.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "tools/sound/Voices.h"
#include "tools/sound/Waves.h"

namespace content {
namespace {

constexpr double Turn = 2 * std::numbers::pi;

std::vector<float> Silence(double seconds) { return std::vector<float>(static_cast<size_t>(seconds * SoundRate)); }

// What is struck, and plain pipes: a few sines, each with an end of its own.
struct Partial {
  double Ratio;  // to the frequency of the note
  double Volume;
  double Decay;  // a second
};

struct Timbre {
  std::vector<Partial> Partials;
  double Attack;   // seconds, like Release
  double Release;  // after the length of the note
  double Vibrato = 0;
  double Hurry = 0;  // how much sooner high notes end: 1 = twice as soon with each octave above c4
  double Breath = 0;
  double Knock = 0;  // of the hammer
};

const Timbre& TimbreOf(Instrument instrument) {
  static const Timbre bell{{{1, 1, 1.6}, {2, 0.35, 2.4}, {3.01, 0.18, 4}, {5.42, 0.06, 7}}, 0.004, 2.5};
  static const Timbre box{{{1, 1, 3}, {2, 0.3, 5}, {4, 0.18, 8}, {6.3, 0.06, 14}}, 0.003, 1.2};
  static const Timbre pad{
      {{0.997, 0.5, 0}, {1.003, 0.5, 0}, {2.002, 0.22, 0}, {2.996, 0.1, 0}, {4.01, 0.04, 0}}, 0.7, 1.4};
  static const Timbre bass{{{1, 1, 0.9}, {2, 0.5, 1.6}, {3, 0.22, 2.6}, {4, 0.1, 4}}, 0.015, 0.15};
  static const Timbre flute{{{1, 1, 0.1}, {2, 0.32, 0.3}, {3, 0.2, 0.6}, {4, 0.16, 1}, {5, 0.11, 1.3}, {6, 0.07, 1.6}},
                            0.06,
                            0.25,
                            0.004,
                            0,
                            0.2};
  static const Timbre tick{{{1, 1, 38}, {2.4, 0.4, 70}}, 0.002, 0.15};
  // Its strings are stiff, so the overtones lie a little high, and two to a note, so it sinks fast, then slowly.
  static const Timbre piano{{{1, 0.62, 1.8},
                             {1.0006, 0.38, 0.5},
                             {2.001, 0.5, 2.2},
                             {2.0025, 0.16, 0.7},
                             {3.004, 0.34, 2.8},
                             {4.009, 0.32, 3},
                             {5.018, 0.28, 3.6},
                             {6.031, 0.24, 4.2},
                             {7.05, 0.2, 5},
                             {8.07, 0.17, 6},
                             {9.1, 0.14, 7},
                             {10.13, 0.11, 8},
                             {12.2, 0.08, 10}},
                            0.004,
                            0.35,
                            0,
                            0.6,
                            0,
                            0.25};
  static const Timbre marimba{{{1, 1, 5}, {3.93, 0.28, 16}, {9.2, 0.07, 40}}, 0.002, 0.6, 0, 0.7};
  switch (instrument) {
    case Instrument::Box:
      return box;
    case Instrument::Pad:
      return pad;
    case Instrument::Bass:
      return bass;
    case Instrument::Flute:
      return flute;
    case Instrument::Tick:
      return tick;
    case Instrument::Piano:
      return piano;
    case Instrument::Marimba:
      return marimba;
    default:
      return bell;
  }
}

std::vector<float> PlaySines(const Note& note) {
  const Timbre& timbre = TimbreOf(note.Player);
  std::vector<float> samples = Silence(note.Length + timbre.Release);
  const double hurry = std::pow(note.Frequency / 261.6, timbre.Hurry);
  constexpr double breathing = 30;  // a held tone swells and sinks as it goes up and down
  for (const Partial& partial : timbre.Partials) {
    double phase = 0, fade = partial.Volume, step = Turn * note.Frequency * partial.Ratio / SoundRate;
    double decay = std::exp(-partial.Decay * hurry / SoundRate);
    if (step > 0.9 * std::numbers::pi) continue;  // too high to be heard right
    for (size_t i = 0; i < samples.size() && fade > 1e-4; i++, fade *= decay) {
      const double waver = timbre.Vibrato * std::min(1.0, i / (0.6 * SoundRate)),
                   swing = waver == 0 ? 0 : waver * std::sin(Turn * 5 * i / SoundRate);
      phase += step * (1 + swing);
      samples[i] += static_cast<float>(fade * (1 + breathing * swing) * std::sin(phase));
    }
  }
  Noise noise(note.Chance);
  double air = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    // The air is heard when a note is tongued, then the tone covers it: what goes on for long is a hiss.
    double time = double(i) / SoundRate,
           rustle = timbre.Breath * (0.2 + 0.8 * std::exp(-14 * time)) + timbre.Knock * std::exp(-120 * time);
    if (rustle > 1e-4) samples[i] += static_cast<float>(rustle * (air += 0.7 * (noise.Next() - air)));
    samples[i] *= static_cast<float>(Envelope(time, note.Length, timbre.Attack, timbre.Release));
  }
  return samples;
}

// What is bowed or blown: waves with all overtones, of several players, through a filter.
struct Wind {
  int Players;
  double Spread;      // between their pitches
  double Hollowness;  // 1 = odd overtones alone, as in a clarinet
  double Brightness;  // the overtone from which on the filter dampens
  double Attack;      // seconds, like Release
  double Release;
  double Vibrato;
};

const Wind& WindOf(Instrument instrument) {
  static const Wind strings{3, 0.0035, 0, 9, 0.22, 0.55, 0.003};
  static const Wind clarinet{1, 0, 0.85, 6, 0.045, 0.12, 0.0025};
  static const Wind horn{2, 0.0015, 0, 4.5, 0.06, 0.22, 0.002};
  return instrument == Instrument::Strings ? strings : instrument == Instrument::Clarinet ? clarinet : horn;
}

std::vector<float> PlayWaves(const Note& note) {
  const Wind& wind = WindOf(note.Player);
  std::vector<float> samples = Silence(note.Length + wind.Release);
  constexpr size_t glance = 32;  // samples between two looks at the vibrato
  Noise chance(note.Chance);
  for (int player = 0; player < wind.Players; player++) {
    double pitch = note.Frequency * (1 + wind.Spread * (player - (wind.Players - 1) / 2.0)) / SoundRate;
    double phase = chance.Next(), swing = chance.Next(), rate = 5.2 + 0.5 * chance.Next(), step = pitch;
    for (size_t i = 0; i < samples.size(); i++, phase += step) {
      if (i % glance == 0) {
        double time = double(i) / SoundRate, depth = wind.Vibrato * std::clamp(2 * time - 0.4, 0.0, 1.0);
        step = pitch * (1 + depth * std::sin(Turn * (swing + rate * time)));
      }
      double value = Saw(phase, step);
      if (wind.Hollowness > 0) value -= wind.Hollowness * Saw(phase + 0.5, step);
      samples[i] += static_cast<float>(value / wind.Players);
    }
  }
  double first = 0, second = 0;
  double highest = std::min(wind.Brightness * note.Frequency + 600, 7000.0);
  // A short note has a short bow.
  double attack = std::min(wind.Attack, note.Length / 5), release = std::min(wind.Release, note.Length);
  for (size_t i = 0; i < samples.size(); i++) {
    double shape = Envelope(double(i) / SoundRate, note.Length, attack, release);
    double share = 1 - std::exp(-Turn * highest * (0.4 + 0.6 * shape) / SoundRate);  // louder is brighter
    first += share * (samples[i] - first);
    second += share * (first - second);
    samples[i] = static_cast<float>(second * shape);
  }
  return samples;
}

// What is plucked: a string is pulled aside, let go, and loses its edge at every turn.
struct Pluck {
  double Volume;
  double Ringing;   // seconds until a string of a3 is silent
  double Softness;  // of the finger, 0 to 1
  double Release;   // seconds
};

// A period of the string when the finger leaves it. The skin is never the same twice.
std::vector<double> PulledString(const Note& note, size_t length, double softness) {
  constexpr double skin = 0.15;
  const double place = std::clamp(note.Frequency / 1500, 0.07, 0.28) * length;
  std::vector<double> line(length);
  Noise noise(note.Chance);
  double soft = 0, mean = 0, loudest = 0;
  for (size_t i = 0; i < length; i++) {
    const double aside = i < place ? i / place : (length - i) / (length - place);
    soft += (1 - softness) * (noise.Next() - soft);
    mean += (line[i] = aside + skin * soft) / length;
  }
  for (double& value : line) loudest = std::max(loudest, std::abs(value -= mean));
  for (double& value : line) value /= loudest;
  return line;
}

std::vector<float> PlayString(const Note& note) {
  static const Pluck harp{0.6, 7, 0.5, 1.8}, pizzicato{0.72, 1.1, 0.65, 0.25};
  const Pluck& pluck = note.Player == Instrument::Harp ? harp : pizzicato;
  std::vector<float> samples = Silence(note.Length + pluck.Release);
  constexpr double dullness = 0.28;  // the share of the neighbouring sample at each turn, which takes as much time
  double period = SoundRate / note.Frequency - dullness;
  auto length = static_cast<size_t>(period - 0.3);
  double rest = period - length, tuning = (1 - rest) / (1 + rest);  // an all-pass filter delays by what is left
  std::vector<double> line = PulledString(note, length, pluck.Softness);

  double seconds = pluck.Ringing * std::sqrt(220 / note.Frequency);
  double loss = std::pow(0.001, 1 / (note.Frequency * seconds));
  double last = 0, in = 0, out = 0;
  for (size_t i = 0, place = 0; i < samples.size(); i++, place = (place + 1) % length) {
    double value = line[place], turned = loss * ((1 - dullness) * value + dullness * last);
    last = value;
    out = tuning * (turned - out) + in;
    in = turned;
    line[place] = out;
    samples[i] =
        static_cast<float>(pluck.Volume * value * Envelope(double(i) / SoundRate, note.Length, 0.001, pluck.Release));
  }
  return samples;
}

// Leaves of a noise what lies around a frequency.
class Band {
public:
  Band(double frequency, double width) : _width(width) { Tune(frequency); }
  void Tune(double frequency) { _share = 2 * std::sin(std::numbers::pi * frequency / SoundRate); }
  double Next(double in) {
    _low += _share * _band;
    return _band += _share * (in - _low - _width * _band);
  }
  // What lies below that.
  double Low() const { return _low; }

private:
  double _share = 0, _width, _low = 0, _band = 0;
};

// The skin, and the beater that strikes it, without which a laptop would be silent. A soft stroke has a soft one.
std::vector<float> PlayKick(const Note& note) {
  std::vector<float> samples = Silence(0.5);
  Noise noise(note.Chance);
  Band felt(1800, 1);
  const double hardness = 3.6 * std::min(1.0, note.Volume);
  double phase = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    double time = double(i) / SoundRate;
    phase += Turn * note.Frequency * (1 + 1.8 * std::exp(-45 * time)) / SoundRate;
    double skin = std::tanh(2.4 * std::sin(phase) * std::exp(-9 * time)), beater = felt.Next(noise.Next());
    samples[i] =
        static_cast<float>((0.75 * skin + hardness * beater * std::exp(-130 * time)) * Envelope(time, 0.3, 0.002, 0.2));
  }
  return samples;
}

// The skin, and the wires below it, which rattle a little longer.
std::vector<float> PlaySnare(const Note& note) {
  std::vector<float> samples = Silence(0.3);
  Noise noise(note.Chance);
  Band wires(2800, 1.4), stick(1100, 1);
  double phase = 0, air = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    double time = double(i) / SoundRate;
    air += 0.3 * (noise.Next() - air);  // little above 8 kHz, which would hiss
    phase += Turn * note.Frequency * (1 + 0.5 * std::exp(-90 * time)) / SoundRate;
    double skin = (std::sin(phase) + 0.5 * std::sin(1.59 * phase)) * std::exp(-26 * time);
    double rattle = wires.Next(air) * (0.5 * std::exp(-13 * time) + 0.5 * std::exp(-60 * time));
    samples[i] = static_cast<float>((0.75 * skin + 2.9 * rattle + 1.8 * stick.Next(air) * std::exp(-90 * time)) *
                                    Envelope(time, 0.1, 0.001, 0.2));
  }
  return samples;
}

// A plate swings at many frequencies that have nothing in common. The highest end first.
std::vector<float> PlayCymbal(const Note& note) {
  constexpr std::array plate = {317.0, 461.0, 593.0, 727.0, 859.0, 1033.0};  // hertz
  std::vector<float> samples = Silence(4);
  Noise noise(note.Chance);
  std::array<double, plate.size()> phases;
  for (double& phase : phases) phase = noise.Next();
  std::array<double, 3> low{};
  double dark = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    double time = double(i) / SoundRate, value = 0.8 * noise.Next();
    for (size_t k = 0; k < plate.size(); k++) {
      phases[k] += plate[k] / SoundRate;
      value += phases[k] - std::floor(phases[k]) < 0.5 ? 0.25 : -0.25;
    }
    for (double& below : low) value -= below += 0.4 * (value - below);  // what is left lies above 3 kHz
    dark += (0.15 + 0.25 * std::exp(-3 * time)) * (value - dark);
    double shape = (0.6 * std::exp(-25 * time) + 0.4 * std::exp(-1.2 * time)) * Envelope(time, 2, 0.001, 2);
    samples[i] = static_cast<float>(10.5 * dark * shape);
  }
  return samples;
}

// What a blow throws up: noise that begins bright and falls to its frequency while it fades.
std::vector<float> PlayBlast(const Note& note) {
  constexpr double fade = 6, fall = 5, brightness = 9;  // over its length; above the frequency
  std::vector<float> samples = Silence(note.Length);
  Noise noise(note.Chance);
  Band band(note.Frequency, 1);
  for (size_t i = 0; i < samples.size(); i++) {
    double time = double(i) / SoundRate, part = time / note.Length;
    band.Tune(std::min(5000.0, note.Frequency * (1 + brightness * std::exp(-fall * part))));
    double middle = band.Next(noise.Next());
    samples[i] = static_cast<float>((band.Low() + 0.5 * middle) * std::exp(-fade * part) *
                                    Envelope(time, 0, 0.002, note.Length));
  }
  return samples;
}

// Embers that burst, the fewer the longer it burns. No two are equally loud, or of one size.
std::vector<float> PlayCrackle(const Note& note) {
  constexpr double most = 140, fade = 3, shortest = 0.0008, longest = 0.004;  // a second; over its length; seconds
  std::vector<float> samples = Silence(note.Length);
  Noise noise(note.Chance), chance(note.Chance + 1);
  Band band(note.Frequency, 0.6);
  double ember = 0, loss = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    const double part = double(i) / samples.size();
    if (std::abs(chance.Next()) < most * std::exp(-fade * part) / SoundRate) {
      const double size = std::abs(chance.Next());
      ember = 0.3 + 0.6 * size;
      loss = std::exp(-1 / ((shortest + (longest - shortest) * size) * SoundRate));
      band.Tune(std::min(5000.0, note.Frequency * std::exp2(chance.Next())));
    }
    ember *= loss;
    samples[i] = static_cast<float>(2 * band.Next(ember * noise.Next()) * Envelope(1 - part, 1, 0.1, 1));
  }
  return samples;
}

// Air that comes up through water: each bubble rings for a moment, and higher the nearer it is.
std::vector<float> PlayBubbles(const Note& note) {
  struct Bubble {
    double Phase = 0, Step = 0, Volume = 0, Loss = 0;
  };
  constexpr double most = 60, fade = 2.5, rise = 5;  // a second; over its length; a second
  std::vector<float> samples = Silence(note.Length);
  Noise chance(note.Chance);
  std::array<Bubble, 8> bubbles;
  size_t next = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    const double part = double(i) / samples.size();
    if (std::abs(chance.Next()) < most * std::exp(-fade * part) / SoundRate) {
      const double size = std::abs(chance.Next()), frequency = note.Frequency * std::exp2(2 * (1 - size));
      bubbles[next++ % bubbles.size()] = {0, frequency / SoundRate, 0.25 + 0.5 * size,
                                          std::exp(-0.06 * frequency / SoundRate)};
    }
    double value = 0;
    for (Bubble& bubble : bubbles) {
      value += bubble.Volume * std::sin(Turn * bubble.Phase);
      bubble.Phase += bubble.Step *= 1 + rise / SoundRate;
      bubble.Volume *= bubble.Loss;
    }
    samples[i] = static_cast<float>(value * Envelope(1 - part, 1, 0.1, 1));
  }
  return samples;
}

// A fire's roar or thunder far away: low noise that never stays equally loud.
std::vector<float> PlayRumble(const Note& note) {
  constexpr double fade = 3.5, flicker = 0.05;  // over its length; seconds
  std::vector<float> samples = Silence(note.Length);
  Noise noise(note.Chance), chance(note.Chance + 1);
  Band band(note.Frequency, 1);
  const double share = 1 - std::exp(-2 / (flicker * SoundRate));
  double aim = 1, swell = 1;
  for (size_t i = 0; i < samples.size(); i++) {
    if (i % static_cast<size_t>(flicker * SoundRate) == 0 && i > 0) aim = std::pow(chance.Next(), 2) * 1.6;
    swell += share * (aim - swell);
    const double time = double(i) / SoundRate, middle = band.Next(noise.Next());
    samples[i] = static_cast<float>((band.Low() + 0.3 * middle) * swell * std::exp(-fade * time / note.Length) *
                                    Envelope(time, 0, 0.004, note.Length));
  }
  return samples;
}

// Noise around a frequency, which rises through a sweep.
std::vector<float> PlayNoise(const Note& note) {
  bool isSweep = note.Player == Instrument::Sweep;
  double length = isSweep ? note.Length : 0.12;
  std::vector<float> samples = Silence(length);
  Noise noise(note.Chance);
  Band band(note.Frequency, 0.7);
  for (size_t i = 0; i < samples.size(); i++) {
    double part = double(i) / samples.size();
    band.Tune(std::min(5000.0, note.Frequency * (isSweep ? 1 + 3 * part : 1)));
    double shape = isSweep ? std::pow(std::sin(std::numbers::pi * part), 2)
                           : Envelope(part * length, 0, 0.006, length) * (1 - part);
    samples[i] = static_cast<float>(band.Next(noise.Next()) * shape);
  }
  return samples;
}

}  // namespace

std::vector<float> Play(const Note& note) {
  switch (note.Player) {
    case Instrument::Strings:
    case Instrument::Clarinet:
    case Instrument::Horn:
      return PlayWaves(note);
    case Instrument::Harp:
    case Instrument::Pizzicato:
      return PlayString(note);
    case Instrument::Kick:
      return PlayKick(note);
    case Instrument::Snare:
      return PlaySnare(note);
    case Instrument::Cymbal:
      return PlayCymbal(note);
    case Instrument::Blast:
      return PlayBlast(note);
    case Instrument::Crackle:
      return PlayCrackle(note);
    case Instrument::Bubbles:
      return PlayBubbles(note);
    case Instrument::Rumble:
      return PlayRumble(note);
    case Instrument::Sweep:
    case Instrument::Shaker:
      return PlayNoise(note);
    default:
      return IsVoice(note.Player) ? Speak({&note, 1}) : PlaySines(note);
  }
}

}  // namespace content
