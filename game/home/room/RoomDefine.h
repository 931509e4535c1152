#pragma once

namespace RoomDefine {

inline constexpr float UiHideTime = 20;  // seconds that she is left alone before she speaks
inline constexpr const char* RoomCameraName = "room_character_camera";

namespace DisableInfoText {
inline constexpr const char* DontHaveBackground2dText = "未所持";
}

enum class ActionKind { ClickBodyHead, ClickBodyBreast, ClickBodyOther, ClickOther, SetDress, Wait };

}  // namespace RoomDefine
