/*
 * Reduces a tune to the times at which each of the twelve pitches sounds, and compares two such
 * scores. The constructor drops what has no pitch and the octave of the rest. ForeignNoteOf then
 * walks along the notes of the other score and asks IsForeign at each step, which looks up the
 * pitches around that place of the music. Texts stands apart and collects the cues of a folder by
 * name.
 */
#include "tools/sound/Score.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "tools/sound/Instruments.h"
#include "tools/sound/SheetMaker.h"

namespace content {
namespace {

// Seconds until it has sunk to a quarter of its loudest, which music hides.
double AudibleLengthOf(const Note& note) {
  std::vector<float> samples = Play(note);
  float loudest = 0;
  for (float sample : samples) loudest = std::max(loudest, std::abs(sample));
  auto last =
      std::find_if(samples.rbegin(), samples.rend(), [&](float sample) { return std::abs(sample) > loudest / 4; });
  // The distance from the reverse end counts the samples up to the last loud one. For silence
  // nothing is found, and the length is 0.
  return double(samples.rend() - last) / SoundRate;
}

}  // namespace

Score::Score(const Tune& tune) : _isMusic(tune.IsLoop), _intro(tune.Intro), _length(tune.Length) {
  for (const Note& note : tune.Notes) {
    if (!HasPitch(note.Player)) continue;
    double length = tune.IsLoop ? note.Length : AudibleLengthOf(note);
    // Half tones from c: 440 Hz gives 9, an a, and 220 Hz gives -3, which the next line turns into
    // 9 as well, since % keeps the sign.
    int halfTones = static_cast<int>(std::lround(12 * std::log2(note.Frequency / 261.63)));
    _notes.push_back({note.Start, note.Start + length, ((halfTones % 12) + 12) % 12});
  }
}

bool Score::HasPitch(Instrument instrument) {
  constexpr std::array without = {Instrument::Tick,    Instrument::Sweep,  Instrument::Kick,  Instrument::Shaker,
                                  Instrument::Snare,   Instrument::Cymbal, Instrument::Blast, Instrument::Crackle,
                                  Instrument::Bubbles, Instrument::Rumble};
  return std::ranges::find(without, instrument) == without.end();
}

std::map<std::string, std::string> Score::Texts(const std::string& folder) {
  std::map<std::string, std::string> texts;
  for (auto& file : std::filesystem::recursive_directory_iterator(folder)) {
    if (file.path().extension() != ".tune") continue;
    std::ostringstream text;
    text << std::ifstream(file.path()).rdbuf();
    for (CueText& cue : SplitCues(file.path().stem().string(), text.str())) texts[cue.Name] = std::move(cue.Text);
  }
  return texts;
}

// After the first time through, only the part behind the intro repeats: with an intro of 4 and a
// length of 10, time 17 is place 4 + 7 % 6 = 5.
double Score::PlaceOf(double time) const {
  return time < _length ? time : _intro + std::fmod(time - _length, _length - _intro);
}

Score::Pitches Score::PitchesIn(double from, double to) const {
  Pitches pitches;
  for (const Sounding& note : _notes) {
    // Notes that merely touch the span at either end do not count.
    if (note.Start < to && note.End > from) pitches.set(note.Pitch);
  }
  return pitches;
}

// It rubs against what sounds, and is no note of the bars around it.
bool Score::IsForeign(int pitch, double time) const {
  constexpr double bars = 8, moment = 0.02;  // seconds
  const double place = PlaceOf(time);
  const Pitches now = PitchesIn(place, place + moment);
  // Adding 11 is one half tone down without going below 0. The neighbours wrap around the octave,
  // so b rubs against c.
  return (now[(pitch + 1) % 12] || now[(pitch + 11) % 12]) && !PitchesIn(place - bars, place + bars)[pitch];
}

std::string Score::ForeignNoteOf(const Score& other, double time) const {
  constexpr double longest = 0.25, step = 0.1;  // seconds
  constexpr std::array names = {"c", "c#", "d", "d#", "e", "f", "f#", "g", "g#", "a", "a#", "b"};
  for (const Sounding& note : other._notes) {
    if (note.End - note.Start <= longest) continue;
    double foreign = 0;
    for (double at = note.Start; at < note.End; at += step) {
      // Any step that fits starts the count anew. With steps of 0.1 the third foreign one in a row
      // passes the quarter second.
      foreign = IsForeign(note.Pitch, time + at) ? foreign + step : 0;
      if (foreign > longest) return names[note.Pitch];
    }
  }
  return "";
}

}  // namespace content
