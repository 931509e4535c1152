#include "tools/sound/Voices.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>
#include <numbers>
#include <utility>

#include "tools/sound/Instruments.h"
#include "tools/sound/Waves.h"

namespace content {
namespace {

constexpr double Turn = 2 * std::numbers::pi;

// What makes a voice that of one person.
struct Speaker {
  double Size;     // of the throat: 1 = a grown woman's; in a smaller one all vowels lie higher
  double Breath;   // the air among the tone
  double Edge;     // hertz from which on the voice grows soft
  double Vibrato;  // of a note that is held
  double Rate;     // of the vibrato, in hertz
  double Glide;    // seconds from one pitch to the next
  double Rough;    // how uneven the tone is
};

const Speaker& SpeakerOf(Instrument instrument) {
  static constexpr auto speakers = std::to_array<Speaker>({
      {0.94, 0.20, 4000, 0.006, 5.7, 0.035, 0.6},  // Iroha: open and bright
      {1.08, 0.60, 800, 0.007, 5.2, 0.050, 0.5},   // Kaori: warm and soft
      {1.08, 0.08, 2500, 0.020, 5.9, 0.050, 0.2},  // Seira: sings, even when she speaks
      {0.78, 0.80, 900, 0.008, 6.1, 0.040, 0.5},   // Kokoa: sweet
      {1.12, 0.30, 2000, 0.002, 5.0, 0.060, 0.7},  // Akisa: low and level
      {0.94, 2.60, 900, 0.002, 5.4, 0.060, 0.8},   // Ao: almost a whisper
      {0.84, 0.20, 9000, 0.004, 6.3, 0.022, 0.7},  // Aka: quick and sharp
      {1.14, 0.10, 7000, 0.018, 5.4, 0.055, 0.3},  // Eriza: a lady on a stage
      {0.68, 0.30, 6000, 0.006, 6.4, 0.030, 0.6},  // Riri: the smallest
      {1.02, 1.20, 7000, 0.005, 5.8, 0.025, 3},    // Hanabi: hoarse from calling
      {1.20, 0.35, 2000, 0.012, 4.8, 0.075, 0.5},  // Marianne: deep, in no hurry
      {0.84, 0.08, 1300, 0.000, 5.5, 0.015, 0.2},  // Iko: short, dry and a little muffled, like a boy
      {0.60, 0.15, 4500, 0.015, 7.0, 0.020, 0.5},  // the little spirits
      {0.68, 0.40, 8000, 0.006, 6.5, 0.030, 2.5},  // Yoi, their chief: wants to sound big
      {1.48, 0.60, 7000, 0.022, 7.5, 0.050, 3.0},  // Mog, a young dragon: large and shy
      {0.98, 0.10, 3200, 0.035, 6.2, 0.070, 0.1},  // Lulune, a siren: always near a song
      {0.74, 1.60, 2600, 0.000, 5.5, 0.018, 0.3},  // Kumorin, a spider: even as her needles
      {1.45, 0.25, 2800, 0.030, 3.6, 0.110, 0.4},  // Awawa, of the springs: round as a bubble
      {1.70, 0.60, 3600, 0.025, 4.4, 0.060, 3.0},  // the beasts
  });
  constexpr auto first = static_cast<size_t>(Instrument::Iroha);
  static_assert(first + speakers.size() == static_cast<size_t>(Instrument::Count));
  return speakers[static_cast<size_t>(instrument) - first];
}

constexpr double Calling = 1.1;  // the volume from which on one calls

// The frequencies that a mouth lets through best, in hertz; those above them hardly move.
using Mouth = std::array<double, 4>;
constexpr std::array<double, 3> Higher = {5100, 6200, 7400};

Mouth MouthOf(char sound) {
  switch (sound) {
    case 'i':
    case 'y':
      return {330, 2700, 3400, 4250};
    case 'u':
    case 'w':
      return {380, 1500, 2750, 4000};
    case 'e':
      return {500, 2300, 3050, 4150};
    case 'o':
      return {500, 930, 2800, 3950};
    case 'n':
      return {300, 1150, 2500, 4050};
    default:
      return {880, 1400, 2900, 4100};
  }
}

// From where a consonant opens into its vowel.
Mouth ShutMouth(const Syllable& said, const Mouth& open) {
  switch (said.Consonant) {
    case 'm':
    case 'b':
    case 'p':
      return {270, 0.6 * open[1] + 300, 2300, 3900};
    case 'k':
    case 'g':
      return {270, 1.15 * open[1] + 100, std::max(1.25 * open[1], 2300.0), 3950};  // the tongue follows the vowel
    case 'r':
      return {400, 0.4 * open[1] + 900, 2100, 3500};
    case 'y':
    case 'w':
      return MouthOf(said.Consonant);
    default:
      return {280, 0.35 * open[1] + 1250, 2950, 4050};
  }
}

// Lets through what lies below a frequency, and most of what lies at it.
class Resonance {
public:
  void Tune(double frequency, double width) {
    double radius = std::exp(-std::numbers::pi * width / SoundRate);
    _b = 2 * radius * std::cos(Turn * frequency / SoundRate);
    _c = -radius * radius;
  }
  double Next(double in) {
    double out = (1 - _b - _c) * in + _b * _last + _c * _beforeLast;
    _beforeLast = std::exchange(_last, out);
    return out;
  }

private:
  double _b = 0, _c = 0, _last = 0, _beforeLast = 0;
};

// How a consonant sets in: the mouth is shut or nearly, then air bursts out before the vowel opens.
struct Onset {
  double Closed = 0;  // seconds, like Airy
  double Hum = 0;     // how loud the tone is meanwhile
  double Open = 1;    // how much of its treble is heard
  double Hiss = 0;    // the air between the teeth meanwhile
  double Airy = 0;
  double Burst = 0;  // that of the air afterwards
  double Teeth = 0;  // where it hisses, in hertz
};

Onset OnsetOf(const Syllable& said) {
  const bool isSoft = said.IsSoft, isFront = said.Vowel == 'i' || said.Vowel == 'e' || isSoft;
  switch (said.Consonant) {
    case 'm':
    case 'n':
      return {0.050, 0.55, 0.12};
    case 'b':
      return {0.045, 0.22, 0.02, 0, 0.005, 0.3, 900};
    case 'd':
      return {0.040, 0.22, 0.02, 0, 0.008, 0.5, 4200};
    case 'g':
      return {0.040, 0.22, 0.02, 0, 0.014, 0.5, isFront ? 3000.0 : 1700.0};
    case 'k':
      return {0.040, 0, 0, 0, 0.030, 0.65, isFront ? 3200.0 : 1800.0};
    case 't':
      if (isSoft) return {0.030, 0, 0, 0, 0.050, 1, 3900};               // chi
      if (said.Vowel == 'u') return {0.030, 0, 0, 0, 0.050, 0.5, 6600};  // tsu
      return {0.040, 0, 0, 0, 0.016, 0.8, 4600};
    case 'p':
      return {0.045, 0, 0, 0, 0.014, 0.5, 1000};
    case 's':
      return {0.070, 0, 0, isSoft ? 1 : 0.4, 0.008, isSoft ? 0.5 : 0.2, isSoft ? 3900.0 : 6600.0};
    case 'z':
      return {0.050, 0.25, 0.1, isSoft ? 0.6 : 0.25, 0, 0, isSoft ? 3900.0 : 6600.0};
    case 'h':
    case 'f':
      return {0, 0, 1, 0, 0.050, said.IsSoft ? 0.3 : 0, 3600};
    case 'r':
      return {0.022, 0.3, 0.3};
    case 'y':
    case 'w':
      return {0.040, 0.8, 0.8};
    default:
      return {};
  }
}

// What the mouth does at a moment, and how loud each source of sound is.
struct Pose {
  Mouth Place;
  double Tone, Open, Air, Hiss;
  double Teeth;  // where it hisses, in hertz
};

Pose PoseAt(const Note& note, double time) {
  constexpr double glide = 0.03;  // from a soft consonant to its vowel, as in kya
  // Who calls opens her mouth, so that less of an i or an o lies where music hides it.
  constexpr double further = 1.3, widest = 800;  // a factor and hertz
  const Syllable& said = note.Said;
  if (said.Vowel == 'q') return {MouthOf('n'), 0, 0, 0, 0, 0};
  const Onset onset = OnsetOf(said);
  const double pace = std::min(1.0, 0.6 * note.Length / (onset.Closed + onset.Airy + 0.001)),
               closed = pace * onset.Closed, opened = closed + pace * onset.Airy;
  Mouth open = MouthOf(said.IsSoft && time < opened + glide ? 'i' : said.Vowel);
  if (note.Volume > Calling) open[0] = std::max(open[0], std::min(further * open[0], widest));
  if (time < closed) return {ShutMouth(said, open), onset.Hum, onset.Open, 0, onset.Hiss, onset.Teeth};
  if (time < opened) return {open, 0, 1, onset.Hiss > 0 ? 0.3 : 1, onset.Burst, onset.Teeth};
  if (said.IsWhispered) return {open, 0, 1, 0.3, 0.8 * std::max(onset.Hiss, onset.Burst), onset.Teeth};
  if (said.Vowel == 'n') return {open, 0.6, 0.4, 0, 0, 0};
  return {open, 1, 1, 0, 0, onset.Teeth};
}

// Goes towards a value as muscles do.
class Muscle {
public:
  explicit Muscle(double value) : _value(value) {}
  void Approach(double aim, double seconds) { _value += (aim - _value) * (1 - std::exp(-Moment / seconds)); }
  operator double() const { return _value; }

  static constexpr int Glance = 16;  // samples between two looks at the mouth
  static constexpr double Moment = double(Glance) / SoundRate;

private:
  double _value;
};

// All syllables of a phrase pass through one throat, so each grows out of the one before.
class Speech {
public:
  explicit Speech(std::span<const Note> phrase)
      : _phrase(phrase),
        _speaker(SpeakerOf(phrase[0].Player)),
        _begin(phrase[0].Start),
        _length(phrase.back().Start + phrase.back().Length - _begin),
        _noise(phrase[0].Chance),
        _aim(std::log(0.94 * phrase[0].Frequency)),
        _pitch(_aim),
        _volume(phrase[0].Volume) {
    const Mouth first = PoseAt(phrase[0], 0).Place;
    for (double frequency : first) _mouth.emplace_back(frequency), _jaw.emplace_back(frequency);
    for (size_t i = 0; i < Higher.size(); i++)
      _throat[first.size() + i].Tune(Higher[i] / _speaker.Size, 350 + 150.0 * i);
  }

  std::vector<float> Samples() {
    constexpr double attack = 0.02, fade = 0.14;  // seconds, the second after the end
    std::vector<float> samples(static_cast<size_t>((_length + fade) * SoundRate));
    for (size_t i = 0; i < samples.size(); i++) {
      const double time = double(i) / SoundRate;
      if (i % Muscle::Glance == 0) Look(time);
      samples[i] = static_cast<float>(Next() * Envelope(time, _length, attack, fade));
    }
    return samples;
  }

private:
  void Look(double time) {
    while (_place + 1 < _phrase.size() && _phrase[_place + 1].Start - _begin <= time) _place++;
    const Note& note = _phrase[_place];
    const double since = time - (note.Start - _begin);
    Pose pose = PoseAt(note, since);
    const bool isOver = time > _length;
    if (isOver) pose.Tone = 0, pose.Air = 0.1, pose.Hiss *= 0.2;  // what is left of the breath
    for (size_t i = 0; i < _mouth.size(); i++) {
      _jaw[i].Approach(pose.Place[i], 0.01);  // which is heavy: it neither starts nor stops at once
      _mouth[i].Approach(_jaw[i], 0.01);
      // Who speaks high opens her mouth further.
      const double frequency = std::max(_mouth[i] / _speaker.Size, 1.05 * _step * SoundRate);
      _throat[i].Tune(frequency, 90 + 0.04 * frequency);
    }
    _teeth.Tune(pose.Teeth, 1400);
    _tone.Approach(pose.Tone, isOver ? 0.03 : 0.005);
    _open.Approach(pose.Open, 0.005);
    _air.Approach(pose.Air, 0.004);
    _hiss.Approach(pose.Hiss, pose.Hiss > _hiss ? 0.01 : 0.004);
    Intone(note, time, since);
  }

  void Intone(const Note& note, double time, double since) {
    constexpr double spoken = 0.4;  // seconds; longer notes are sung
    // Who speaks lets the last syllable sink, who sings holds it until the end.
    const bool isSpoken = note.Length < spoken,
               isSinking = _place + 1 == _phrase.size() && since > (isSpoken ? 0.07 : note.Length);
    // A spoken syllable is strongest where its vowel opens.
    const double strength = isSinking ? 0.3 : isSpoken ? 1 - since : 1;
    _volume.Approach(strength * note.Volume, isSinking ? 0.1 : 0.015);
    _aim.Approach(std::log(note.Frequency) - (isSinking ? 0.25 : 0), isSinking ? 0.16 : _speaker.Glide);
    _pitch.Approach(_aim, _speaker.Glide);
    _drift.Approach(_noise.Next(), 0.02);
    const double vibrato = _speaker.Vibrato * std::clamp(5 * since - 0.8, 0.0, 1.0),
                 swing = vibrato * std::sin(Turn * (_swing + _speaker.Rate * time));
    _step = std::exp(_pitch) * (1 + swing + 0.14 * _speaker.Rough * _drift) / SoundRate;
    _loose = std::min(200 / (_step * SoundRate), _loosest);
    _edge = 1 - std::exp(-Turn * _speaker.Edge * (0.5 + _volume) / SoundRate);  // louder is brighter
  }

  double Next() {
    static const double nearby = 1 - std::exp(-Turn * 1500 / SoundRate), slow = 1 - std::exp(-1 / (0.02 * SoundRate)),
                        calm = 1 - std::exp(-Turn * 2000 / SoundRate);
    _phase += _step * (1 + 0.028 * _loose * _turn);
    if (_phase >= 1) _phase -= 1, _turn = _noise.Next();  // no two are equal in a throat
    _soft += _edge * (Saw(_phase, _step) - _soft);
    const double round = std::sin(Turn * _phase), air = _noise.Next(), breath = _breath * (0.6 + 0.4 * round);
    // The higher an overtone, the more of it is breath, which comes in puffs.
    _calm += calm * (air - _calm);
    _calmer += calm * (air - _calm - _calmer);
    const double puff = 0.75 * _loose * _loose * _tone * (1 + round) * (air - _calm - _calmer);
    double value = _tone * (1 + 0.07 * _turn) * (_soft - 0.4 * round) + 0.35 * (_tone * breath + _air) * air + puff;
    for (Resonance& resonance : _throat) value = resonance.Next(value);
    // From near by, and no vowel much louder than another.
    _dark += nearby * (value - _dark);
    value += _near * (value - _dark) + 0.12 * puff;
    value = _dark + _open * (value - _dark);
    _power += slow * (value * value - _power);
    value *= std::pow(_power + 0.1, -0.3);
    const double before = std::exchange(_lastHiss, _teeth.Next(air));
    return 0.095 * _volume * (value + 0.9 * _hiss * (_lastHiss - before));
  }

  const std::span<const Note> _phrase;
  const Speaker& _speaker;
  const double _begin, _length;  // seconds
  // Nobody can call in a whisper, nor with a loose throat.
  const bool _isCalling = _phrase[0].Volume > Calling;
  const double _breath = _isCalling ? std::min(_speaker.Breath, 0.5) : _speaker.Breath;
  const double _loosest = _isCalling ? 0.5 : std::numeric_limits<double>::infinity();
  const double _near = 2.6 * std::pow(_speaker.Edge / 3600, 0.6);
  size_t _place = 0;  // in the phrase
  Noise _noise;
  std::array<Resonance, 4 + Higher.size()> _throat;
  std::vector<Muscle> _jaw, _mouth;
  Resonance _teeth;
  Muscle _aim, _pitch, _volume, _tone{0}, _open{1}, _air{0}, _hiss{0}, _drift{0};
  double _swing = _noise.Next(), _phase = 0, _step = 0, _edge = 0;
  double _loose = 0;  // the folds of the throat, the more so the lower they sound
  double _turn = 0, _soft = 0, _calm = 0, _calmer = 0, _dark = 0, _power = 1, _lastHiss = 0;
};

}  // namespace

std::vector<float> Speak(std::span<const Note> phrase) { return Speech(phrase).Samples(); }

}  // namespace content
