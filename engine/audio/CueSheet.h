#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Object.h"

namespace engine {

namespace detail {
struct SheetContent;
struct SoundClip;
}  // namespace detail

struct CueInfo {
  int BlockCount = 0;
  float Length = 0;  // seconds
};

// A file of sounds, each with a name. Made by Sound::AddSheet.
class CueSheet : public Asset {
public:
  bool IsLoading() const { return _isLoading; }
  // True from a later frame on; never when the data are bad.
  bool HasData() const { return _content != nullptr; }
  // In the order of the file.
  std::vector<std::string> Cues() const;
  std::optional<CueInfo> Cue(std::string_view name) const;

  // For what plays: none for an unknown cue.
  std::shared_ptr<const detail::SoundClip> Clip(std::string_view cue) const;
  // The content has been read; null when it is bad.
  void Finish(std::shared_ptr<const detail::SheetContent> content);

private:
  std::shared_ptr<const detail::SheetContent> _content;
  bool _isLoading = true;
};

}  // namespace engine
