#pragma once

namespace Define {
namespace Path {}
namespace Name {}
}  // namespace Define

// The framework's own constants. Inside its namespace "Define" means this one, so it lets the game's through.
namespace Corvane::Framework::Define {

using namespace ::Define;

namespace Path {
using namespace ::Define::Path;
inline constexpr const char* CsvRoot = "Csv/";
}  // namespace Path

namespace Name {
using namespace ::Define::Name;
namespace Csv {
inline constexpr const char* ClientText = "ClientText";
}  // namespace Csv
}  // namespace Name

namespace Net {
inline constexpr int Timeout = 15;  // seconds of a request to the server
}  // namespace Net

namespace SortingOrder {
inline constexpr int CorvaneDropdownContent = 30000;  // an open list lies above everything
}  // namespace SortingOrder

}  // namespace Corvane::Framework::Define
