#pragma once
#include <string>
#include <string_view>

namespace InputFieldUtility {

// Without white space at both ends, and with no more than three line breaks in a row.
std::string RegulateStringByInputRule(std::string_view text);

}  // namespace InputFieldUtility
