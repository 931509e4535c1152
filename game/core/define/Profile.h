#pragma once

namespace Define {

// A field takes as many characters as its limit; a text longer than its count is refused.
namespace MyProfile::Parameter {
inline constexpr int EditIntroductionCharacterLimit = 360;
inline constexpr int EditIntroductionmaxCount = 300;
inline constexpr int EditUserNameCharacterLimit = 20;
inline constexpr int EditUserNamemaxCount = 12;
}  // namespace MyProfile::Parameter

// Patterns of what moves an account to another device.
namespace DataLinkage {
inline constexpr const char* PasswordFormatPattern = "^[0-9a-zA-Z]{8,12}$";
inline constexpr const char* UserIdFormatPattern = "^[0-9]{8}$";
}  // namespace DataLinkage

}  // namespace Define
