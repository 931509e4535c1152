#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace content {

enum class Instrument {
  Bell,
  Box,
  Pad,
  Bass,
  Flute,
  Tick,
  Sweep,
  Kick,
  Shaker,
  Piano,
  Harp,
  Pizzicato,
  Marimba,
  Strings,
  Clarinet,
  Horn,
  Snare,
  Cymbal,
  Blast,
  Crackle,
  Bubbles,
  Rumble,
  // The voices, in the order of their table in Voices.cpp.
  Iroha,
  Kaori,
  Seira,
  Kokoa,
  Akisa,
  Ao,
  Aka,
  Eriza,
  Riri,
  Hanabi,
  Marianne,
  Iko,
  Imp,
  Yoi,
  Mog,
  Lulune,
  Kumorin,
  Awawa,
  Beast,
  Count
};

constexpr bool IsVoice(Instrument instrument) { return instrument >= Instrument::Iroha; }

// By the name that a tune has for it.
std::optional<Instrument> InstrumentOf(std::string_view name);

// What a voice says on a note.
struct Syllable {
  char Consonant = 0;   // 0 = it begins with the vowel
  char Vowel = 'a';     // or an n that is hummed, or a q while the mouth is shut
  bool IsSoft = false;  // as in kya, shi and cho
  bool IsWhispered = false;
};

struct Note {
  Instrument Player = Instrument::Bell;
  double Start = 0;  // seconds, like Length
  double Length = 0;
  double Frequency = 0;
  double Volume = 1;
  double Side = 0;      // −1 = left, 1 = right
  size_t Layer = 0;     // 0 = always heard, 1 = the first of the tune's layers
  uint32_t Chance = 0;  // another one for each, so that equal notes don't sound the same
  bool IsTied = false;  // it follows on the one before without a rest
  Syllable Said;        // by a voice
};

// Notes that the game brings in, by the label of a selector or by a control.
struct Layer {
  std::string Selector, Label, Control;
};

// A piece of music or an effect as people write it; content/README.md shows how.
struct Tune {
  std::vector<Note> Notes;
  std::vector<Layer> Layers;
  std::vector<double> Blocks;   // where each begins
  std::vector<double> Entries;  // where a start may begin
  double Length = 0;            // seconds
  double Intro = 0;             // seconds at the beginning that a loop does not repeat
  double Level = 0;             // LUFS: the mean of a loop, the loudest moment of all else
  double Space = 0.2;           // the share of the echoes
  double Bright = 0;            // decibels by which all above 2 kHz is louder than it was played
  bool IsLoop = false;
  bool IsShipped = false;  // the title needs it before anything is downloaded
  bool IsVoice = false;    // its samples lie in a file of their own
};

// Throws std::runtime_error with the line of what is wrong.
Tune ReadTune(const std::string& text);

}  // namespace content
