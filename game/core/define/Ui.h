#pragma once
#include "engine/math/Color.h"
#include "engine/math/Vectors.h"

namespace Define {

namespace Ui {
// The size that every layout is drawn for.
inline constexpr float CorvaneWidth = 1138;
inline constexpr float CorvaneHeight = 640;
inline constexpr engine::Color DisabledColor{1, 1, 1, 0.5f};
inline constexpr engine::Vec3 UnitBackGroundPosition{0, 0, 276};  // of the deck background in unit screens
inline constexpr const char* SelectionFullText = "これ以上選択\nできません";  // over what a full selection greys
}  // namespace Ui

namespace Animation::CommonUi {
inline constexpr float EffectPositionZ = -500;  // in front of the user interface
inline constexpr float SmallScale = 75;
inline constexpr float MiddleScale = 100;
inline constexpr float LargeScale = 180;
}  // namespace Animation::CommonUi

namespace Screen {
inline constexpr const char* GlobalMenu = "global_menu";
}  // namespace Screen

namespace Scroll {
inline constexpr float ScrollSensitivity = 40;
}  // namespace Scroll

}  // namespace Define
