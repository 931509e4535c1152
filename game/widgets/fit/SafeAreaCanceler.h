#pragma once
#include "engine/object/Component.h"

// Stretches a rectangle back over the edges of the screen that the layout around it keeps free.
class SafeAreaCanceler : public engine::Component {
public:
  void OnStart() override;

private:
  bool _isBottom = true;
  bool _isRight = true;
  bool _isLeft = true;
  FIELDS(_isBottom, _isRight, _isLeft)
};
