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
// On the screen, in pixels; the origin without a touch.
engine::Vec3 GetTouchPosition(int button = 0);

}  // namespace TapUtility
