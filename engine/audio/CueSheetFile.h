#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflect/Fields.h"

namespace engine {

// More samples of a cue, as long as its own and in step with them, that the game brings in and takes out.
struct CueLayer {
  int64_t Start = 0;
  // Heard while the selector has that label. Without a choice the first label that the cue names counts.
  std::string Selector;
  std::string Label;
  // As loud as that control of its source, 0 to 1; for a source without it, as the game variable of that name.
  std::string Control;
  FIELDS(Start, Selector, Label, Control)
};

// A sheet file is the header as one line of JSON, then the samples, unless they lie in a stream file of their own.
// All times are seconds.
struct CueRecord {
  std::string Name;
  float Length = 0;
  // Repeats this part until it is stopped; LoopEnd 0 = ends after its length.
  float LoopStart = 0;
  float LoopEnd = 0;
  // Where each block begins. Playing goes on with the following block unless another has been chosen.
  std::vector<float> Blocks;
  // Where it may begin: each start takes the next one, so that music which is often begun anew does not tire.
  std::vector<float> Entries;
  int64_t Start = 0;  // its first moment among the samples of the sheet
  std::vector<CueLayer> Layers;
  FIELDS(Name, Length, LoopStart, LoopEnd, Blocks, Entries, Start, Layers)
};

struct CueSheetHeader {
  std::vector<CueRecord> Cues;
  // The samples are 16 bits each, little end first, the channels of one moment side by side. Rate 0 = there are none.
  int Rate = 0;
  int Channels = 1;
  bool IsVorbis = false;  // all of them are compressed into one Ogg Vorbis stream
  FIELDS(Cues, Rate, Channels, IsVorbis)
};

std::string WriteCueSheet(const CueSheetHeader& header, std::string_view samples = "");
// Takes a whole file or its first line; throws ParseError.
CueSheetHeader ReadCueSheetHeader(std::string_view file);

}  // namespace engine
