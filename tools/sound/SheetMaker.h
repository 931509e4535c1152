#pragma once
#include <string>
#include <vector>

#include "tools/sound/Tune.h"

namespace content {

// The two files of a sound. The second is empty unless the samples lie apart.
struct SheetFiles {
  std::string Sheet;
  std::string Stream;
  bool IsShipped = false;
};

struct CueText {
  std::string Name, Text;
};

// A tune without cues is one of its own name.
std::vector<CueText> SplitCues(const std::string& name, const std::string& text);

struct Cue {
  std::string Name;
  content::Tune Tune;
};

SheetFiles MakeSheet(const std::vector<Cue>& cues);

// A sheet with the cues that the text names, else with one of its own name. Throws std::runtime_error for a tune that
// cannot be read.
SheetFiles MakeSheet(const std::string& name, const std::string& tune);

}  // namespace content
