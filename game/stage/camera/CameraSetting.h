#pragma once
#include "engine/reflect/Fields.h"
#include "game/stage/fwd.h"

// A camera work as the tables name it.
struct CameraSetting {
  bool IsMulti = false;                                  // meant for several targets
  engine::Ref<VirtualCameraGroupController> Controller;  // its template
  FIELDS(IsMulti, Controller)
};
