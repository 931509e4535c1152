#pragma once
#include <string>

#include "engine/reflect/Enum.h"
#include "engine/timeline/ClipBehaviour.h"

// The sound of one clip in one play of its timeline. The track's mixer starts it.
class CriBehaviour : public engine::ClipBehaviour {
public:
  // What FileName is: a place of the juke box of effects, the name of a sheet and its cue, a place of that of voices.
  enum class SoundResourceKind { JukeSe, CueSe, JukeVoice };

  std::string FileName;
  std::string CueName;
  bool IsClipPlayed = false;  // or given up
  SoundResourceKind ResourceKind = SoundResourceKind::JukeSe;
};
ENUM_NAMES(CriBehaviour::SoundResourceKind, JukeSe, CueSe, JukeVoice)
