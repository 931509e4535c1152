#pragma once
#include <string_view>

#include "game/script/expression/Literal.h"

namespace ScriptEngine {

// An operator of the script language. The unary ones bind to the right, the binary ones to the left.
struct Operator {
  // `isAfterValue` tells the binary "+" and "-" from the signs. None for what is no operator.
  static const Operator* Find(std::string_view symbol, bool isAfterValue);

  std::string_view Symbol;
  bool IsUnary;
  int Priority;
  Literal (*Apply)(const Literal& left, const Literal& right);  // a unary one has only the right
};

}  // namespace ScriptEngine
