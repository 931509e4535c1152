#include "tools/sound/Synthesizer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace content {
namespace {

constexpr double Turn = 2 * std::numbers::pi;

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
};

const Timbre& TimbreOf(Instrument instrument) {
  static const Timbre bell{{{1, 1, 1.6}, {2, 0.35, 2.4}, {3.01, 0.18, 4}, {5.42, 0.06, 7}}, 0.004, 2.5};
  static const Timbre box{{{1, 1, 3}, {2, 0.3, 5}, {4, 0.12, 9}}, 0.003, 1.2};
  static const Timbre pad{
      {{0.997, 0.5, 0}, {1.003, 0.5, 0}, {2.002, 0.22, 0}, {2.996, 0.1, 0}, {4.01, 0.04, 0}}, 0.7, 1.4};
  static const Timbre bass{{{1, 1, 0.9}, {2, 0.3, 2}, {3, 0.08, 4}}, 0.015, 0.15};
  static const Timbre flute{{{1, 1, 0.1}, {2, 0.16, 0.4}, {3, 0.05, 1}}, 0.07, 0.3, 0.004};
  static const Timbre tick{{{1, 1, 38}, {2.4, 0.4, 70}}, 0.002, 0.15};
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
    default:
      return bell;
  }
}

// A line up at the beginning, a curve down after the length of the note.
double Envelope(double time, double length, double attack, double release) {
  double end = std::max(0.0, 1 - std::max(0.0, time - length) / release);
  return std::min(1.0, time / attack) * end * end;
}

std::vector<float> PlayTone(const Note& note) {
  const Timbre& timbre = TimbreOf(note.Player);
  std::vector<float> samples(static_cast<size_t>((note.Length + timbre.Release) * SoundRate));
  for (const Partial& partial : timbre.Partials) {
    double phase = 0, fade = partial.Volume, step = Turn * note.Frequency * partial.Ratio / SoundRate;
    double decay = std::exp(-partial.Decay / SoundRate);
    if (step > 0.9 * std::numbers::pi) continue;  // too high to be heard right
    for (size_t i = 0; i < samples.size() && fade > 1e-4; i++, fade *= decay) {
      double waver = timbre.Vibrato * std::min(1.0, i / (0.6 * SoundRate));
      phase += waver == 0 ? step : step * (1 + waver * std::sin(Turn * 5 * i / SoundRate));
      samples[i] += static_cast<float>(fade * std::sin(phase));
    }
  }
  for (size_t i = 0; i < samples.size(); i++) {
    samples[i] *= static_cast<float>(Envelope(double(i) / SoundRate, note.Length, timbre.Attack, timbre.Release));
  }
  return samples;
}

std::vector<float> PlayKick(const Note& note) {
  std::vector<float> samples(SoundRate / 2);
  double phase = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    double time = double(i) / SoundRate;
    phase += Turn * note.Frequency * (1 + 1.2 * std::exp(-30 * time)) / SoundRate;
    samples[i] = static_cast<float>(std::sin(phase) * std::exp(-9 * time) * Envelope(time, 0.3, 0.004, 0.2));
  }
  return samples;
}

// Noise around a frequency, which rises through a sweep.
std::vector<float> PlayNoise(const Note& note) {
  bool isSweep = note.Player == Instrument::Sweep;
  double length = isSweep ? note.Length : 0.12;
  std::vector<float> samples(static_cast<size_t>(length * SoundRate));
  uint32_t random = 12345;
  double low = 0, band = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    double part = double(i) / samples.size();
    double frequency = std::min(5000.0, note.Frequency * (isSweep ? 1 + 3 * part : 1));
    random = random * 1664525 + 1013904223;
    double noise = static_cast<int32_t>(random) / 2147483648.0;
    low += 2 * std::sin(std::numbers::pi * frequency / SoundRate) * band;
    band += 2 * std::sin(std::numbers::pi * frequency / SoundRate) * (noise - low - 0.7 * band);
    double shape = isSweep ? std::pow(std::sin(std::numbers::pi * part), 2)
                           : Envelope(part * length, 0, 0.006, length) * (1 - part);
    samples[i] = static_cast<float>(band * shape);
  }
  return samples;
}

std::vector<float> Play(const Note& note) {
  if (note.Player == Instrument::Kick) return PlayKick(note);
  if (note.Player == Instrument::Sweep || note.Player == Instrument::Shaker) return PlayNoise(note);
  return PlayTone(note);
}

// A room: delays that feed themselves, each a little darker every time.
class Echo {
public:
  explicit Echo(int shift) {
    for (size_t i = 0; i < _lines.size(); i++) _lines[i].Samples.resize(Lengths[i] + shift);
  }

  float Next(float sample) {
    float sum = 0;
    for (Line& line : _lines) {
      float& slot = line.Samples[line.Place];
      line.Place = (line.Place + 1) % line.Samples.size();
      line.Dark += 0.45f * (slot - line.Dark);
      sum += slot;
      slot = sample + 0.78f * line.Dark;
    }
    return sum / 4;
  }

private:
  struct Line {
    std::vector<float> Samples;
    size_t Place = 0;
    float Dark = 0;
  };
  static constexpr std::array<int, 6> Lengths = {1187, 1423, 1601, 1867, 2213, 2539};
  std::array<Line, 6> _lines;
};

void AddEchoes(std::vector<float>& samples, const Tune& tune) {
  for (int side : {0, 1}) {
    Echo echo(side * 37);
    // The first round of a loop only fills the room.
    if (tune.IsLoop) {
      for (size_t i = side; i < samples.size(); i += 2) echo.Next(samples[i]);
    }
    for (size_t i = side; i < samples.size(); i += 2) {
      samples[i] += static_cast<float>(tune.Space) * echo.Next(samples[i]);
    }
  }
}

double LoudestMoment(const std::vector<float>& samples) {
  constexpr size_t window = 2 * SoundRate / 10;
  double loudest = 0;
  for (size_t from = 0; from < samples.size(); from += window / 2) {
    double power = 0;
    for (size_t i = from; i < std::min(from + window, samples.size()); i++) power += samples[i] * samples[i];
    loudest = std::max(loudest, std::sqrt(power / window));
  }
  return loudest;
}

float FactorForLevel(const std::vector<float>& samples, double level) {
  constexpr float highest = 0.9f;
  float peak = 0;
  for (float sample : samples) peak = std::max(peak, std::abs(sample));
  return peak == 0 ? 1 : std::min(static_cast<float>(level / LoudestMoment(samples)), highest / peak);
}

// From where on nobody hears anything any more.
size_t AudibleEnd(const std::vector<float>& samples) {
  size_t end = samples.size();
  while (end > 2 && std::abs(samples[end - 1]) < 0.0008f && std::abs(samples[end - 2]) < 0.0008f) end -= 2;
  return end;
}

void Trim(std::vector<float>& samples, size_t end) {
  samples.resize(end);
  size_t fade = std::min<size_t>(end, SoundRate / 50);
  for (size_t i = 0; i < fade; i++) samples[end - 1 - i] *= static_cast<float>(i / 2) / (fade / 2.0f);
}

std::vector<float> Mix(const std::vector<std::vector<float>>& layers) {
  std::vector<float> sum(layers.front().size());
  for (auto& layer : layers) std::transform(sum.begin(), sum.end(), layer.begin(), sum.begin(), std::plus());
  return sum;
}

// What rings beyond the end of a loop sounds on over its beginning.
void AddNote(const Note& note, bool isLoop, std::vector<float>& samples) {
  auto left = static_cast<float>(note.Volume * std::sqrt((1 - note.Side) / 2));
  auto right = static_cast<float>(note.Volume * std::sqrt((1 + note.Side) / 2));
  size_t length = samples.size() / 2, place = static_cast<size_t>(std::llround(note.Start * SoundRate)) % length;
  for (float sample : Play(note)) {
    samples[2 * place] += left * sample;
    samples[2 * place + 1] += right * sample;
    if (++place < length) continue;
    if (!isLoop) break;
    place = 0;
  }
}

}  // namespace

std::vector<std::vector<float>> RenderLayers(const Tune& tune) {
  constexpr double tail = 3;  // seconds
  auto length = static_cast<size_t>(std::llround((tune.Length + (tune.IsLoop ? 0 : tail)) * SoundRate));
  std::vector layers(1 + tune.Layers.size(), std::vector<float>(2 * length));
  for (const Note& note : tune.Notes) AddNote(note, tune.IsLoop, layers[note.Layer]);
  for (auto& layer : layers) AddEchoes(layer, tune);
  float factor = FactorForLevel(Mix(layers), tune.Level);
  for (auto& layer : layers) {
    for (float& sample : layer) sample *= factor;
  }
  if (tune.IsLoop) return layers;
  size_t end = AudibleEnd(Mix(layers));
  for (auto& layer : layers) Trim(layer, end);
  return layers;
}

std::vector<float> Render(const Tune& tune) { return Mix(RenderLayers(tune)); }

}  // namespace content
