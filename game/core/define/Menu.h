#pragma once

namespace Define {

// The buttons of the Other menu's first screen are known by their codes.
namespace Other::FirstScreenButtonTransitionCode {
inline constexpr const char* BackToTitle = "other/backToTitle";
inline constexpr const char* CustomerSupport = "other/contact";
inline constexpr const char* DataLinkage = "other/coordination";
inline constexpr const char* InviteCampaign = "other/inviteCampaign";
inline constexpr const char* ItemInventory = "other/itemInventory";
inline constexpr const char* Lottery = "other/lottery";
inline constexpr const char* MyProfile = "other/myProfile";
inline constexpr const char* PaymentJewelHistory = "other/jewelDetail";
inline constexpr const char* SerialCode = "other/serialCodeCampaign";
}  // namespace Other::FirstScreenButtonTransitionCode

namespace Episode {
inline constexpr const char* CharaThumbnailAssetName = "ui--character--chara_list--{0}_kizuna";  // {0} character id
}  // namespace Episode

namespace Gift {
inline constexpr float ScrollerBottomRange = 20;  // a list that near its end counts as at the end
}  // namespace Gift

}  // namespace Define
