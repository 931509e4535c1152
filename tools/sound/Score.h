#pragma once
#include <bitset>
#include <map>
#include <string>
#include <vector>

#include "tools/sound/Tune.h"

namespace content {

// Which notes of a tune one hears when, to tell whether two of them fit together.
class Score {
public:
  Score() = default;
  explicit Score(const Tune& tune);
  // The texts of all cues below a folder, by their names.
  static std::map<std::string, std::string> Texts(const std::string& folder);

  static bool HasPitch(Instrument instrument);

  bool IsMusic() const { return _isMusic; }
  // The first note of `other` that is foreign to this music for more than a quarter of a second, when the other one
  // begins at that time of it. "" = it fits.
  std::string ForeignNoteOf(const Score& other, double time) const;

private:
  using Pitches = std::bitset<12>;  // from c on, in any octave
  struct Sounding {
    double Start, End;
    int Pitch;
  };

  double PlaceOf(double time) const;
  Pitches PitchesIn(double from, double to) const;
  bool IsForeign(int pitch, double time) const;

  std::vector<Sounding> _notes;
  bool _isMusic = false;
  double _intro = 0, _length = 0;
};

}  // namespace content
