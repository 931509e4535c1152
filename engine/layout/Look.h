#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/math/Color.h"

// Resources/look.xml gives names to what all layouts share:
//   <Look> <Color name="ink" value="#2b2550"/> <Style name="note" FontSize="12" Color="ink"/> </Look>
namespace engine {

// "#rrggbb", "#rrggbbaa", a colour of the look or a common one such as "red".
std::optional<Color> FindColor(std::string_view text);

namespace detail {

// Fields and their values, as a layout would write them.
using Style = std::vector<std::pair<std::string, std::string>>;
const Style* FindStyle(std::string_view name);

// Takes the place of the file until the app ends.
void ParseLook(const std::string& xml);

}  // namespace detail
}  // namespace engine
