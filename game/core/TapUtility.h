#pragma once
#include "engine/math/Vectors.h"
#include "engine/reflect/Enum.h"

// The touches as the game asks for them. A number beyond the present touches throws std::out_of_range, unless there are
// none at all.
namespace TapUtility {

enum class TouchInfo { None = -1, Begin, Moved, Stationary, Ended, Canceled };
ENUM_NAMES(TouchInfo, None, Begin, Moved, Stationary, Ended, Canceled)

inline constexpr const char* ClickEnglishText = "Tap";

TouchInfo GetTouch(int button = 0);
// A touch has just ended that was meant for what stands behind the interface: no control lay over it, and it was no
// drag.
bool HasTappedWorld();
// What the first finger has dragged in this frame, in the units of the pointer's axes. A quick drag has much of its way
// in the frames in which it begins and ends.
engine::Vec2 GetDrag();
// On the screen, in pixels; the origin without a touch.
engine::Vec3 GetTouchPosition(int button = 0);

}  // namespace TapUtility
