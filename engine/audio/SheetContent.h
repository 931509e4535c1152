#pragma once
#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Voice.h"

namespace engine::detail {

// What a loaded sheet holds. A mixer keeps its samples here.
struct SheetContent {
  explicit SheetContent(const CueSheetHeader& header);
  OrderedMap<std::string, std::shared_ptr<const SoundClip>> Clips;
};

}  // namespace engine::detail
