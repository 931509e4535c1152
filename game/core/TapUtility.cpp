/*
 * Answers questions about touches from the engine's current input state. Each function checks the
 * touch count before it asks for a touch, so an idle screen gives a neutral answer.
 */
#include "game/core/TapUtility.h"

#include "engine/input/Input.h"
#include "engine/ui/EventSystem.h"

namespace TapUtility {

TouchInfo GetTouch(int button) {
  if (engine::Input::TouchCount() == 0) return TouchInfo::None;
  // The phase is carried over by number, so the order of TouchInfo from Begin = 0 must match the
  // engine's phases.
  return static_cast<TouchInfo>(engine::Input::GetTouch(button).Phase);
}

bool HasTappedWorld() {
  engine::Ref<engine::EventSystem> events = engine::EventSystem::Current();
  // Without an event system the answer is false.
  return events && engine::Input::TouchCount() > 0 && events->HasTappedWorld(engine::Input::GetTouch(0).Finger);
}

engine::Vec2 GetDrag() {
  if (engine::Input::TouchCount() == 0) return {};
  return {engine::Input::Axis("Mouse X"), engine::Input::Axis("Mouse Y")};
}

engine::Vec3 GetTouchPosition(int button) {
  if (engine::Input::TouchCount() == 0) return {};
  return engine::Vec3(engine::Input::GetTouch(button).Position);
}

}  // namespace TapUtility
