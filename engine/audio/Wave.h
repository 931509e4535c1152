#pragma once
#include <memory>
#include <string_view>

#include "engine/object/Object.h"

namespace engine {

namespace detail {
struct SoundClip;
}

// A short recording (.wav).
class Wave : public Asset {
public:
  // Throws ParseError for what is no such file.
  static Ref<Wave> Read(std::string_view file);
  float Length() const;  // seconds
  const std::shared_ptr<const detail::SoundClip>& Clip() const { return _clip; }

private:
  explicit Wave(std::shared_ptr<const detail::SoundClip> clip) : _clip(std::move(clip)) {}
  std::shared_ptr<const detail::SoundClip> _clip;
};

}  // namespace engine
