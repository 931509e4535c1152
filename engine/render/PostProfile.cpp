/*
 * Copies a profile so that its settings can change without touching the source; both still refer
 * to the same look-up texture.
 */
#include "engine/render/PostProfile.h"

namespace engine {

REGISTER(PostProfile);

Ref<PostProfile> PostProfile::Copy(const Ref<PostProfile>& source) {
  auto* copy = new PostProfile();
  Ref<PostProfile> holder = copy;
  copy->_name = source->_name;
  copy->_colorGrading = source->_colorGrading;
  copy->_grain = source->_grain;
  copy->_vignette = source->_vignette;
  return holder;
}

}  // namespace engine
