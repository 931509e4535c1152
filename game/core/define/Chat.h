#pragma once

namespace Define::Chat {

// Sizes in layout units.
inline constexpr float MaxOtherTextWidth = 216;
inline constexpr float MaxMyselfTextWidth = 216;
inline constexpr float StampCellViewHeight = 154;
inline constexpr int FontSize = 14;
inline constexpr float LineSpace = 14;
inline constexpr float DatePostHeight = 44;
inline constexpr float TextMarginHeight = 22;
inline constexpr float OtherFillingMarginTop = 32;
inline constexpr float IsPullBackRange = 200;  // a list pulled that far past its top counts as pulled back
inline constexpr float IsBottomRange = 20;     // and one that near its end as at the end

// Seconds from one question to the server to the next.
inline constexpr int IsMemberCheckInterval = 300;     // while the player has no team
inline constexpr int PostUpdateInterval = 60;         // while the chat is open
inline constexpr int UnreadBatchUpdateInterval = 60;  // while the player is in a team

inline constexpr int MaxCommentLength = 140;
inline constexpr int ThreeDigitsLimit = 999;
inline constexpr int LocalPostId = 0;  // of a message that the server has not confirmed yet
inline constexpr const char* DisablePopupText = "チームに所属していません";

}  // namespace Define::Chat
