#pragma once
#include "engine/object/Component.h"

namespace engine {

// Makes one thing of the colliders on its object and below, and lets them meet others. Forces are not simulated: it
// moves as its object is moved.
class Body : public Component {
public:
  void SetUseGravity(bool usesGravity) { _useGravity = usesGravity; }
  void SetIsKinematic(bool isKinematic) { _isKinematic = isKinematic; }

  FIELDS(AS(UseGravity, _useGravity), AS(IsKinematic, _isKinematic))

private:
  bool _useGravity = true;
  bool _isKinematic = false;
};

}  // namespace engine
