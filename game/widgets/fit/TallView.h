#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

// Moves and enlarges what a camera shows in a tall window.
class TallView : public engine::Component {
public:
  void OnStart() override;

private:
  engine::Rect _viewport{0, 0, 1, 1};  // there; parts outside of the window are cut
  FIELDS(_viewport)
};
