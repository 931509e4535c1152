#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflect/Fields.h"

namespace engine {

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
  int64_t Start = 0;  // its first moment among the samples of the sheet
  FIELDS(Name, Length, LoopStart, LoopEnd, Blocks, Start)
};

struct CueSheetHeader {
  std::vector<CueRecord> Cues;
  // The samples are 16 bits each, little end first, the channels of one moment side by side. Rate 0 = there are none.
  int Rate = 0;
  int Channels = 1;
  FIELDS(Cues, Rate, Channels)
};

std::string WriteCueSheet(const CueSheetHeader& header, std::string_view samples = "");
// Takes a whole file or its first line; throws ParseError.
CueSheetHeader ReadCueSheetHeader(std::string_view file);

}  // namespace engine
