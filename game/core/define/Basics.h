#pragma once

// The constants of the game, a header for each theme. Their texts are `const char*`, which fits parameters of type
// std::string and std::string_view alike. To compare two of them, make one a std::string_view first.
namespace Define {

inline constexpr const char* Newline = "\n";
inline constexpr const char* Dot = ".";
inline constexpr const char* Slash = "/";
inline constexpr const char* Hyphen = "-";  // stands for an empty value
inline constexpr const char* Space = " ";
inline constexpr const char* Percent = "%";
inline constexpr const char* Cross = "×";  // before a quantity

inline constexpr int DefaultLimitCharacter = 20;  // of an input field that is given no limit
inline constexpr float SoundButtonTime = 1.5f;    // seconds after a tap in which a switch ignores further ones

}  // namespace Define
