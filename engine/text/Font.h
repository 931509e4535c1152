#pragma once
#include <string>
#include <vector>

#include "engine/files/Resources.h"

namespace engine {

namespace detail {
class FontFace;
}

// A typeface in one weight. Characters that it lacks come from a Japanese font with the rest of them.
class Font : public DataAsset {
public:
  // `family` is the start of the file names below the system's font folder ("opentype/mplus/Mplus1"), `weight` their
  // end ("Medium"). Without such a file the default font draws.
  static Ref<Font> New(std::string family, std::string weight);
  // For all texts without a font of their own.
  static const Ref<Font>& Default();

  const std::string& Family() const { return _family; }
  const std::string& Weight() const { return _weight; }
  Ref<Font> Bold() const;
  // How far a character moves the next one.
  float Advance(char32_t character, float size) const;

  // For code that shapes texts; the first that has a character draws it.
  const std::vector<detail::FontFace*>& Faces() const { return _faces; }
  // Of a line, in font sizes.
  float LineHeight() const;

  void OnLoaded() override;
  FIELDS(AS(Family, _family), AS(Weight, _weight))

private:
  std::string _family;
  std::string _weight;
  std::vector<detail::FontFace*> _faces;
  mutable Ref<Font> _bold;
};

}  // namespace engine
