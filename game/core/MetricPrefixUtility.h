#pragma once
#include <string>

namespace MetricPrefixUtility {

// Above a million in thousands ("1234K"), above 10^9 in millions.
std::string Convert(int value);

}  // namespace MetricPrefixUtility
