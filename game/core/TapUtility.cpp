#include "game/core/TapUtility.h"

#include "engine/input/Input.h"

namespace TapUtility {

TouchInfo GetTouch(int button) {
  if (engine::Input::TouchCount() == 0) return TouchInfo::None;
  return static_cast<TouchInfo>(engine::Input::GetTouch(button).Phase);
}

engine::Vec3 GetTouchPosition(int button) {
  if (engine::Input::TouchCount() == 0) return {};
  return engine::Vec3(engine::Input::GetTouch(button).Position);
}

}  // namespace TapUtility
