/*
 * Turns the text of a tune into notes with times in seconds. A reader takes one line after
 * another, and its first word or a '=' decides whether it sets something, names a part or plays an
 * instrument. Tempo, accents, parts and layers count for the lines below them. The notes of each
 * player begin at 0 again, so that such lines sound together, and the longest gives the length.
 * What depends on that length is checked after the last line.
 */
#include "tools/sound/Tune.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <optional>
#include <sstream>
#include <stdexcept>

namespace content {
namespace {

// In the order of the enum, since InstrumentOf turns the place of a name into the instrument. With
// a name too few the array would end in a null pointer, which cannot be compared.
constexpr std::array<const char*, static_cast<size_t>(Instrument::Count)> InstrumentNames = {
    "bell",  "box",     "pad",       "bass",    "flute",   "tick",     "sweep", "kick",  "shaker",
    "piano", "harp",    "pizzicato", "marimba", "strings", "clarinet", "horn",  "snare", "cymbal",
    "blast", "crackle", "bubbles",   "rumble",  "iroha",   "kaori",    "seira", "kokoa", "akisa",
    "ao",    "aka",     "eriza",     "riri",    "hanabi",  "marianne", "iko",   "imp",   "yoi",
    "mog",   "lulune",  "kumorin",   "awawa",   "beast"};

// How loud the notes after such a word are.
const std::map<std::string, double> Dynamics = {{"pp", 0.4}, {"p", 0.6},  {"mp", 0.8},
                                                {"mf", 1},   {"f", 1.25}, {"ff", 1.5}};
// Written notes sound an octave higher, lower, or where they stand.
const std::map<std::string, double> Octaves = {{"8va", 2}, {"8vb", 0.5}, {"loco", 1}};

constexpr double Roll = 0.03;  // seconds between the strings of a chord on the harp
constexpr double Seat = 0.5;   // between the sides of the players of a chord for strings
constexpr double MusicLevel = -24, EffectLevel = -16;

double NumberOf(const std::string& text) {
  size_t end = 0;
  // stod stops at the first sign that does not fit, so "4x" would pass as 4 without the look at
  // the end. It also reads "inf" and "nan", and throws by itself where no number begins.
  double number = text.empty() ? 0 : std::stod(text, &end);
  if (text.empty() || end != text.size() || !std::isfinite(number)) throw std::runtime_error("no number: " + text);
  return number;
}

// "c#4", "db4": a name, a sharp or flat if need be, the octave.
double FrequencyOf(const std::string& name) {
  constexpr std::array<int, 7> steps = {9, 11, 0, 2, 4, 5, 7};  // from a to g, in half tones above c
  if (name.size() < 2 || name[0] < 'a' || name[0] > 'g') throw std::runtime_error("no note: " + name);
  int shift = name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0;
  double octave = NumberOf(name.substr(shift != 0 ? 2 : 1));
  if (octave < 0 || octave > 8) throw std::runtime_error("no octave: " + name);
  // Half tones from a4 at 440 Hz: c#4 is 0 + 1 − 9 = −8 of them, so 440 · 2^(−8/12), about 277 Hz.
  return 440 * std::pow(2, octave - 4 + (steps[name[0] - 'a'] + shift - 9) / 12.0);
}

// "a", "mi", "ko", "kyo", or "n" by itself.
std::optional<Syllable> SyllableOf(const std::string& word) {
  constexpr std::string_view vowels = "aiueo", consonants = "kgsztdnhbpmyrwf";
  if (word.empty() || word.size() > 3 || (word.size() == 3 && word[1] != 'y')) return {};
  char last = word.back(), first = word.size() > 1 ? word[0] : 0;
  if (word == "n") return Syllable{0, 'n'};
  if (vowels.find(last) == vowels.npos || (first && consonants.find(first) == consonants.npos)) return {};
  // "kyo" gives k, o and soft; "ki" is soft because of its i. In "ya" the y is the consonant.
  return Syllable{first, last, last == 'i' || word.size() == 3};
}

// Reads one text: nothing is cleared at the end, so another text needs another reader. _next is
// the pattern from which notes are copied; what a word changes in it lasts for the words after it.
class Reader {
public:
  Tune Read(const std::string& text) {
    std::istringstream lines(text);
    std::string line;
    for (int number = 1; std::getline(lines, line); number++) {
      try {
        ReadLine(line.substr(0, line.find("//")));
      } catch (const std::exception& e) {
        throw std::runtime_error("line " + std::to_string(number) + ": " + e.what());
      }
    }
    if (_tune.Notes.empty()) throw std::runtime_error("there are no notes");
    const std::vector<double>& blocks = _tune.Blocks;
    if (!blocks.empty() && (blocks[0] != 0 || blocks.back() >= _tune.Length || !std::ranges::is_sorted(blocks))) {
      throw std::runtime_error("the blocks do not follow each other from 0 to the end");
    }
    if (std::ranges::any_of(_tune.Entries, [this](double entry) { return entry < 0 || entry >= _tune.Length; })) {
      throw std::runtime_error("an entry lies outside");
    }
    if (_tune.Intro < 0 || (_tune.Intro > 0 && (!_tune.IsLoop || _tune.Intro >= _tune.Length))) {
      throw std::runtime_error("an intro belongs to a loop that goes on after it");
    }
    if (_tune.Level == 0) _tune.Level = _tune.IsLoop ? MusicLevel : EffectLevel;
    return _tune;
  }

private:
  void ReadLine(const std::string& line) {
    std::istringstream words(line);
    std::string word;
    if (!(words >> word)) return;
    // Asked first, so a '=' anywhere makes the line a part. A blank has to stand before the sign,
    // or it belongs to the name. The text is read where a player uses it, so a mistake in it is
    // reported with the line of that player.
    if (size_t colon = line.find('='); colon != std::string::npos) {
      _parts[word] = line.substr(colon + 1);
    } else if (word == "loop") {
      _tune.IsLoop = true;
    } else if (word == "shipped") {
      _tune.IsShipped = true;
    } else if (word == "voice") {
      _tune.IsVoice = true;
    } else if (word == "tempo") {
      if (_hasCounted) throw std::runtime_error("the tempo stands before all that is counted in beats");
      _beat = 60 / std::clamp(ReadNumber(words), 20.0, 400.0);
    } else if (word == "level") {
      _tune.Level = std::clamp(ReadNumber(words), -60.0, -6.0);
    } else if (word == "space") {
      _tune.Space = std::clamp(ReadNumber(words), 0.0, 1.0);
    } else if (word == "bright") {
      _tune.Bright = std::clamp(ReadNumber(words), -12.0, 12.0);
    } else if (word == "blocks") {
      ReadTimes(words, _tune.Blocks);
    } else if (word == "entries") {
      ReadTimes(words, _tune.Entries);
    } else if (word == "accents") {
      _accents.clear();
      for (std::string accent; words >> accent;) _accents.push_back(NumberOf(accent));
    } else if (word == "intro") {
      _tune.Intro = SecondsOf(ReadNumber(words));
    } else if (word == "selector") {
      _tune.Layers.push_back({.Selector = ReadName(words), .Label = ReadName(words)});
    } else if (word == "control") {
      _tune.Layers.push_back({.Control = ReadName(words)});
    } else {
      ReadPlayer(word, words);
    }
  }

  static double ReadNumber(std::istream& words) {
    std::string word;
    words >> word;
    return NumberOf(word);
  }

  static std::string ReadName(std::istream& words) {
    std::string name;
    words >> name;
    auto isLetter = [](unsigned char letter) { return std::isalnum(letter) || letter == '_'; };
    if (name.empty() || !std::all_of(name.begin(), name.end(), isLetter)) throw std::runtime_error("no name: " + name);
    return name;
  }

  double SecondsOf(double beats) {
    _hasCounted = true;
    return beats * _beat;
  }

  void ReadTimes(std::istream& words, std::vector<double>& times) {
    for (std::string word; words >> word;) times.push_back(SecondsOf(NumberOf(word)));
  }

  // Instrument, volume, side, then the notes.
  void ReadPlayer(const std::string& name, std::istream& words) {
    const std::optional<Instrument> player = InstrumentOf(name);
    if (!player) throw std::runtime_error("no instrument: " + name);
    // All goes back to its beginning, with a beat as the length, except the Chance: it runs on, so
    // that two players with the same notes differ.
    _next = Note{.Player = *player, .Length = SecondsOf(1), .Chance = _next.Chance};
    // 0 before the first layer, then the number of the latest one above.
    _next.Layer = _tune.Layers.size();
    _volume = _next.Volume = ReadNumber(words);
    _octave = 1;
    _next.Side = std::clamp(ReadNumber(words), -1.0, 1.0);
    ReadNotes(words, 0);
    _tune.Length = std::max(_tune.Length, _next.Start);
  }

  void ReadNotes(std::istream& words, int depth) {
    // Parts may hold parts, read into the same _next: a dynamic, octave or length given inside
    // still counts after them. The depth stops a part that would otherwise call itself for good.
    if (depth > 8) throw std::runtime_error("a part contains itself");
    for (std::string word; words >> word;) {
      if (word == "|") continue;
      size_t times = word.find('*');
      std::string name = word.substr(0, times);
      double count = times == std::string::npos ? 1 : NumberOf(word.substr(times + 1));
      if (count < 1 || count > 256) throw std::runtime_error("too often: " + word);
      for (int i = 0; i < static_cast<int>(count); i++) {
        // The order decides what a word means: a part goes before a dynamic or syllable of the
        // same name, and a note comes last, as it throws at what it does not know.
        if (auto part = _parts.find(name); part != _parts.end()) {
          std::istringstream inner(part->second);
          ReadNotes(inner, depth + 1);
        } else if (auto dynamic = Dynamics.find(name); dynamic != Dynamics.end()) {
          // From the volume of the player, not from the last one: "pp" and then "f" give 1.25
          // times, not half.
          _next.Volume = _volume * dynamic->second;
        } else if (auto octave = Octaves.find(name); octave != Octaves.end()) {
          _octave = octave->second;
        } else if (std::optional<Syllable> syllable = SyllableOf(name)) {
          _next.Said = *syllable;
        } else {
          ReadNote(name);
        }
      }
    }
  }

  double AccentAt(double time) const {
    constexpr double early = 0.01;  // seconds, for sums of thirds of a beat
    // Beats count from the start of the tune. At 0.5 s a beat, 1.5 s is beat 3; a sum that came
    // out a hair lower would fall into beat 2 without the allowance.
    return _accents.empty() ? 1 : _accents[static_cast<size_t>((time + early) / _beat) % _accents.size()];
  }

  // "a4", "a4:0.5" with the length in beats, which counts until another is given; "a4+c5" together; "-" a rest.
  void ReadNote(const std::string& word) {
    size_t colon = word.find(':');
    if (colon != std::string::npos) _next.Length = _beat * std::clamp(NumberOf(word.substr(colon + 1)), 0.01, 64.0);
    std::istringstream names(word.substr(0, colon));
    double start = _next.Start, seat = -Seat;
    for (std::string name; std::getline(names, name, '+');) {
      if (name == "-") {
        _next.IsTied = false;
        continue;
      }
      _next.Frequency = _octave * FrequencyOf(name);
      // Wraps round in 32 bits; as the step is odd, no value comes again before 2^32 notes.
      _next.Chance += 2654435761;
      _tune.Notes.push_back(_next);
      _next.IsTied = true;
      // On the copy, so that accents do not pile up in _next, and by the start of the chord, which
      // the harp's strings leave.
      _tune.Notes.back().Volume *= AccentAt(start);
      if (_next.Player == Instrument::Harp) _next.Start += Roll;
      if (_next.Player == Instrument::Strings && word.find('+') != word.npos) {
        _tune.Notes.back().Side = std::clamp(_next.Side + seat, -1.0, 1.0);
        // Three seats in turn, −0.5, 0 and 0.5 from the player's own side; a fourth note takes the
        // first again.
        seat = seat < Seat ? seat + Seat : -Seat;
      }
    }
    // Undoes the roll of the harp, so that the next word begins in time.
    _next.Start = start;
    _next.Start += _next.Length;
    if (_next.Start > 300) throw std::runtime_error("longer than five minutes");
  }

  Tune _tune;
  double _beat = 0.5, _volume = 1, _octave = 1;
  bool _hasCounted = false;  // beats, as long as the present ones
  Note _next;
  std::vector<double> _accents;  // of the beats of a bar
  std::map<std::string, std::string> _parts;
};

}  // namespace

std::optional<Instrument> InstrumentOf(std::string_view name) {
  const auto found = std::ranges::find(InstrumentNames, name);
  if (found == InstrumentNames.end()) return {};
  return static_cast<Instrument>(found - InstrumentNames.begin());
}

Tune ReadTune(const std::string& text) { return Reader().Read(text); }

}  // namespace content
