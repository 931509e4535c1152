#pragma once
#include "engine/object/Component.h"

namespace engine {

// Shows the children only inside its rectangle or, when an image with a sprite lies beside it, where that is opaque;
// the image's colour doesn't count. Touches outside of the rectangle miss them too.
class Mask : public Component {
public:
  static constexpr bool IsRectangular = true;

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS()
};

}  // namespace engine
