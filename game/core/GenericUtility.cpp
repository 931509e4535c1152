/*
 * Turns text into dates and line breaks, resets transforms under a new parent, and does small
 * geometry on the ground plane, where y plays no part. The functions share no state.
 */
#include "game/core/GenericUtility.h"

#include "game/core/StringExtensions.h"
#include "game/core/define/Basics.h"

namespace Corvane::Framework::GenericUtility {

engine::DateTime DateParseNullable(std::string_view text) {
  return engine::DateTime::Parse(text).value_or(engine::DateTime::Min);
}

std::string ConvertToNewline(std::string_view input) {
  return StringExtensions::Replace(input, "\\n", Define::Newline);
}

void SetParentInit(const engine::Ref<engine::Transform>& transform, const engine::Ref<engine::Transform>& parent) {
  transform->SetParent(parent, true);
  // Local values count from the parent, so they are reset only after it is set.
  transform->SetLocalPosition({});
  transform->SetLocalScale({1, 1, 1});
  transform->SetLocalRotation({});
}

void SetParentInitUgui(const engine::Ref<engine::RectTransform>& transform,
                       const engine::Ref<engine::RectTransform>& parent) {
  SetParentInit(transform, parent);
  transform->SetOffsetMax({});
  transform->SetOffsetMin({});
}

float GetAngle(engine::Vec3 p1, engine::Vec3 p2, bool toDegree) {
  // From (0, 0, 0) to (0, 5, 1) this is atan2(1, 0), 90 degrees; the height of 5 drops out.
  float radians = std::atan2(p2.z - p1.z, p2.x - p1.x);
  return toDegree ? radians * engine::RadiansToDegrees : radians;
}

engine::Vec3 GetRandomFlatSphere(float value) {
  engine::Vec3 point = engine::Random::InUnitBall() * value;
  return {point.x, 0, point.z};
}

}  // namespace Corvane::Framework::GenericUtility
