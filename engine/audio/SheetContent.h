#pragma once
#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Voice.h"

namespace engine::detail {

// What a loaded sheet holds. A mixer keeps its samples here.
struct SheetContent {
  // Without samples every cue is silent.
  SheetContent(const CueSheetHeader& header, std::string_view samples);
  OrderedMap<std::string, std::shared_ptr<const SoundClip>> Clips;
};

}  // namespace engine::detail
