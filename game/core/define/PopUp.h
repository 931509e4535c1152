#pragma once

namespace Define::PopUp {

namespace Select {
inline constexpr const char* ConfirmButtonDefaultText = "OK";
inline constexpr const char* CancelButtonDefaultText = "キャンセル";
}  // namespace Select

namespace Info {
inline constexpr const char* ConfirmButtonDefaultText = "OK";
}  // namespace Info

namespace Input {
inline constexpr const char* TextErrorKey = "InputTextError";
}  // namespace Input

namespace Header {
inline constexpr const char* Download = "ダウンロード確認";
}  // namespace Header

namespace SortingOrder {
inline constexpr int Error = 100;  // puts errors above every other popup
}  // namespace SortingOrder

}  // namespace Define::PopUp
