#include "tools/sound/Synthesizer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <span>
#include <utility>

#include "tools/sound/Loudness.h"
#include "tools/sound/Score.h"
#include "tools/sound/Voices.h"
#include "tools/sound/Waves.h"

namespace content {
namespace {

// Smears what comes in, so that the echoes of a click are no clicks.
class Diffuser {
public:
  explicit Diffuser(size_t length) : _line(length) {}

  float Next(float in) {
    float& slot = _line[_place];
    _place = (_place + 1) % _line.size();
    float out = slot - 0.6f * in;
    slot = in + 0.6f * out;
    return out;
  }

private:
  std::vector<float> _line;
  size_t _place = 0;
};

// A hall: eight delays that feed each other, each a little darker every time.
class Hall {
public:
  std::array<float, 2> Next(float left, float right) {
    float heard[2] = {Enter(0, left), Enter(1, right)}, sum = 0;
    for (Line& line : _lines) sum += line.Out = line.Samples[line.Place];
    std::array<float, 2> out{};
    for (size_t i = 0; i < _lines.size(); i++) {
      Line& line = _lines[i];
      out[i % 2] += i % 4 < 2 ? line.Out : -line.Out;
      line.Dark += 0.6f * (line.Loss * (line.Out - sum / 4) - line.Dark);
      line.Samples[line.Place] = heard[i % 2] + line.Dark;
      line.Place = (line.Place + 1) % line.Samples.size();
    }
    return {0.4f * out[0], 0.4f * out[1]};
  }

private:
  struct Line {
    explicit Line(size_t length)
        : Samples(length), Loss(static_cast<float>(std::pow(0.001, length / (Seconds * SoundRate)))) {}
    static constexpr double Seconds = 2.4;  // until an echo is silent
    std::vector<float> Samples;
    float Loss, Dark = 0, Out = 0;
    size_t Place = 0;
  };

  // Without the lowest notes, which would only blur.
  float Enter(int side, float sample) {
    _low[side] += 0.03f * (sample - _low[side]);
    return _diffusers[2 + side].Next(_diffusers[side].Next(sample - _low[side]));
  }

  float _low[2] = {};
  std::array<Diffuser, 4> _diffusers{Diffuser(113), Diffuser(127), Diffuser(277), Diffuser(263)};
  std::array<Line, 8> _lines{Line(887),  Line(1051), Line(1193), Line(1361),
                             Line(1543), Line(1733), Line(1951), Line(2203)};
};

// The nearest walls: what is high comes back a little later, from the left for some frequencies and from the right for
// others, so that a band does not sit in one chair. Both sides together are as they were.
class Walls {
public:
  float Next(float left, float right) {
    constexpr float share = 0.4f, lowest = 0.3f;  // the second for 2 kHz
    float middle = (left + right) / 2;
    _low += lowest * (middle - _low);
    return share * _diffusers[1].Next(_diffusers[0].Next(middle - _low));
  }

private:
  float _low = 0;
  std::array<Diffuser, 2> _diffusers{Diffuser(89), Diffuser(211)};
};

// With `isRound` the hall has heard all of it once before.
void AddEchoes(std::vector<float>& samples, double space, bool isRound) {
  Hall hall;
  for (size_t i = 0; isRound && i < samples.size(); i += 2) hall.Next(samples[i], samples[i + 1]);
  for (size_t i = 0; i < samples.size(); i += 2) {
    auto [left, right] = hall.Next(samples[i], samples[i + 1]);
    samples[i] += static_cast<float>(space) * left;
    samples[i + 1] += static_cast<float>(space) * right;
  }
}

// As with echoes.
void Widen(std::vector<float>& samples, bool isRound) {
  Walls walls;
  for (size_t i = 0; isRound && i < samples.size(); i += 2) walls.Next(samples[i], samples[i + 1]);
  for (size_t i = 0; i < samples.size(); i += 2) {
    float side = walls.Next(samples[i], samples[i + 1]);
    samples[i] += side;
    samples[i + 1] -= side;
  }
}

void Brighten(std::vector<float>& samples, double decibels) {
  constexpr float lowest = 0.33f;  // for 2 kHz
  const auto more = static_cast<float>(std::pow(10, decibels / 20) - 1);
  for (size_t side : {0, 1}) {
    float low = samples[samples.size() - 2 + side];  // of a loop this is what came before
    for (size_t i = side; i < samples.size(); i += 2) {
      low += lowest * (samples[i] - low);
      samples[i] += more * (samples[i] - low);
    }
  }
}

// Music hides what lies low in a voice, which is nearly all of a hum or an i.
double LoudnessAboveMusic(std::vector<float> samples) {
  constexpr float lowest = 0.1f;  // for 500 Hz
  for (int pass : {0, 1, 2, 3}) {
    float low = 0;
    for (size_t i = pass % 2; i < samples.size(); i += 2) samples[i] -= low += lowest * (samples[i] - low);
  }
  return Loudness(samples).Loudest;
}

float FactorForLevel(const std::vector<float>& samples, const Tune& tune) {
  constexpr float highest = 0.55f;            // several sounds have room at once
  constexpr double hidden = 4, mostHelp = 2;  // decibels
  float peak = 0;
  for (float sample : samples) peak = std::max(peak, std::abs(sample));
  if (peak == 0) return 1;
  Loudness loudness(samples);
  double missing = tune.Level - (tune.IsLoop ? loudness.Mean : loudness.Loudest);
  if (tune.IsVoice) {
    missing += std::clamp(tune.Level - hidden - (LoudnessAboveMusic(samples) + missing), 0.0, mostHelp);
  }
  return std::min(static_cast<float>(std::pow(10, missing / 20)), highest / peak);
}

// The highest peaks are pressed together: a sound keeps its weight, and leaves room for what sounds with it.
float Pressed(float sample, bool isMusic) {
  const float knee = isMusic ? 0.25f : 0.18f, room = isMusic ? 0.1f : 0.14f;
  float beyond = std::abs(sample) - knee;
  return beyond <= 0 ? sample : std::copysign(knee + room * std::tanh(beyond / room), sample);
}

size_t MomentsIn(double seconds) { return std::llround(seconds * SoundRate); }

// From where on the music hides what still rings. Until there a sound keeps one of the game's few players busy.
size_t AudibleEnd(const std::vector<float>& samples) {
  constexpr float faint = 0.003f;
  size_t end = samples.size();
  while (end > 2 && std::abs(samples[end - 1]) < faint && std::abs(samples[end - 2]) < faint) end -= 2;
  return end;
}

void Trim(std::vector<float>& samples, size_t end) {
  samples.resize(end);
  size_t fade = std::min<size_t>(end / 4, SoundRate / 5);  // a tenth of a second at most
  for (size_t i = 0; i < fade; i++) samples[end - 1 - i] *= static_cast<float>(i / 2) / (fade / 2.0f);
}

std::vector<float> Mix(const std::vector<std::vector<float>>& layers) {
  std::vector<float> sum(layers.front().size());
  for (auto& layer : layers) std::transform(sum.begin(), sum.end(), layer.begin(), sum.begin(), std::plus());
  return sum;
}

// People play music, none of them as even as a clock.
void Loosen(Note& note) {
  constexpr double latest = 0.01, softest = 0.82;  // seconds; of the volume
  Noise chance(note.Chance);
  note.Start += latest * (1 + chance.Next()) / 2;
  note.Volume *= softest + (1 - softest) * (1 + chance.Next()) / 2;
}

// From one note to the last before a rest, or to one that is held.
size_t EndOfPhrase(std::span<const Note> notes, size_t first) {
  constexpr double held = 0.7;  // seconds
  size_t end = first + 1;
  auto isHeld = [&](const Note& note) { return note.Length > held && note.Length >= 2 * notes[end].Length; };
  while (end < notes.size() && notes[end].IsTied && !isHeld(notes[end - 1])) end++;
  return end;
}

// A player grows towards the highest note of a phrase and lets go of the last. What takes longer than a breath
// accompanies, and stays even.
void Shape(std::span<Note> phrase) {
  constexpr double breath = 8, growth = 0.22, release = 0.75;  // the first in seconds, the others of the volume
  const double start = phrase.front().Start, end = phrase.back().Start,
               top = std::ranges::max_element(phrase, {}, &Note::Frequency)->Start;
  if (end == start || end - start > breath || !Score::HasPitch(phrase.front().Player)) return;
  for (Note& note : phrase) {
    double way = note.Start < top   ? (note.Start - start) / (top - start)
                 : note.Start > top ? (end - note.Start) / (end - top)
                                    : 1;
    note.Volume *= (1 + growth * way) * (note.Start == end && end != top ? release : 1);
  }
}

// Who speaks goes further up and down than is written, and sinks on her way to the last syllable.
void Enliven(std::span<Note> phrase) {
  constexpr double range = 1.3, fall = 0.12;  // the second in the logarithm of the frequency
  double middle = 0;
  for (const Note& note : phrase) middle += std::log(note.Frequency) / phrase.size();
  for (size_t i = 0; i + 1 < phrase.size(); i++) {
    const double written = std::log(phrase[i].Frequency), left = 0.5 - double(i) / phrase.size();
    phrase[i].Frequency = std::exp(middle + range * (written - middle) + fall * left);
  }
}

// With `isRound` it sounds on over the beginning.
void AddSound(const std::vector<float>& sound, const Note& first, double volume, bool isRound,
              std::vector<float>& samples) {
  auto left = static_cast<float>(volume * std::sqrt((1 - first.Side) / 2));
  auto right = static_cast<float>(volume * std::sqrt((1 + first.Side) / 2));
  size_t length = samples.size() / 2, place = MomentsIn(first.Start);
  if (isRound) place %= length;
  for (float sample : sound) {
    if (place >= length) {
      if (!isRound) break;
      place = 0;
    }
    samples[2 * place] += left * sample;
    samples[2 * place + 1] += right * sample;
    place++;
  }
}

using Layers = std::vector<std::vector<float>>;

// As people play them.
std::vector<Note> Interpret(const Tune& tune) {
  std::vector<Note> notes = tune.Notes;
  for (size_t first = 0, end; first < notes.size(); first = end) {
    end = EndOfPhrase(notes, first);
    const auto phrase = std::span(notes).subspan(first, end - first);
    if (tune.IsLoop || IsVoice(notes[first].Player)) Shape(phrase);
    if (!tune.IsLoop && IsVoice(notes[first].Player)) Enliven(phrase);
  }
  if (!tune.IsLoop) return notes;  // an effect is exact
  std::ranges::for_each(notes, Loosen);
  return notes;
}

// What begins from one time on until another one.
Layers Perform(const Tune& tune, double from, double to, bool isRound) {
  Layers layers(1 + tune.Layers.size(), std::vector<float>(2 * MomentsIn(to - from)));
  std::vector<Note> notes;
  bool isHeard = false;
  for (Note& note : Interpret(tune)) {
    note.IsTied &= std::exchange(isHeard, note.Start >= from && note.Start < to);
    if (!isHeard) continue;
    note.Start -= from;
    notes.push_back(note);
  }
  for (size_t i = 0, next; i < notes.size(); i = next) {
    const Note& note = notes[i];
    next = i + 1;
    if (IsVoice(note.Player)) {  // which does not begin anew with each note
      while (next < notes.size() && notes[next].IsTied) next++;
      AddSound(Speak(std::span(notes).subspan(i, next - i)), note, 1, isRound, layers[note.Layer]);
    } else {
      AddSound(Play(note), note, note.Volume, isRound, layers[note.Layer]);
    }
  }
  for (auto& layer : layers) {
    if (tune.Bright != 0) Brighten(layer, tune.Bright);
    if (tune.IsLoop) Widen(layer, isRound);
    AddEchoes(layer, tune.Space, isRound);
  }
  return layers;
}

// The first time is played by itself, until what the end of the loop would ring into it has faded. Then it goes over
// into the loop, whose own beginning follows at the end.
void PutHeadBefore(std::vector<float>& round, const std::vector<float>& head, size_t intro) {
  const size_t repeated = head.size() - intro, crossing = std::min<size_t>(repeated, SoundRate);  // half a second
  std::vector<float> samples = head;
  for (size_t i = 0; i < crossing; i++) {
    float share = static_cast<float>(i + 1) / crossing;
    size_t place = repeated - crossing + i;
    samples[intro + place] += share * (round[place] - samples[intro + place]);
  }
  samples.insert(samples.end(), round.begin() + repeated, round.end());
  samples.insert(samples.end(), round.begin(), round.begin() + repeated);
  round = std::move(samples);
}

Layers RenderLoop(const Tune& tune) {
  Layers layers = Perform(tune, tune.Intro, tune.Length, true);
  if (double start = LoopStartOf(tune); start > 0) {
    Layers heads = Perform(tune, 0, start, false);
    for (size_t i = 0; i < layers.size(); i++) PutHeadBefore(layers[i], heads[i], 2 * MomentsIn(tune.Intro));
  }
  return layers;
}

}  // namespace

double LoopStartOf(const Tune& tune) {
  constexpr double ring = 2;  // seconds that the last chord may need
  if (!tune.Blocks.empty()) return tune.Intro;
  return tune.Intro + std::min(ring, (tune.Length - tune.Intro) / 2);
}

std::vector<std::vector<float>> RenderLayers(const Tune& tune) {
  constexpr double tail = 3;  // seconds
  Layers layers = tune.IsLoop ? RenderLoop(tune) : Perform(tune, 0, tune.Length + tail, false);
  float factor = FactorForLevel(Mix(layers), tune);
  for (auto& layer : layers) {
    for (float& sample : layer) sample = Pressed(factor * sample, tune.IsLoop);
  }
  if (tune.IsLoop) return layers;
  size_t end = AudibleEnd(Mix(layers));
  for (auto& layer : layers) Trim(layer, end);
  return layers;
}

std::vector<float> Render(const Tune& tune) { return Mix(RenderLayers(tune)); }

}  // namespace content
