/*
 * Defines what the operators of the script language do, as a constant table of symbol, arity,
 * priority and function. Find picks an entry while the text is split into tokens; the expression
 * evaluator orders entries by priority and calls their functions on finished operands. Operands of
 * mixed types are converted inside these functions, not before.
 */
#include "game/script/expression/Operator.h"

#include <cmath>
#include <functional>

#include "engine/text/Utf16.h"

namespace ScriptEngine {
namespace {

using Operand = const Literal&;

bool IsText(Operand value) { return value.Type() == LiteralType::String; }

template <class Operation>
Literal Calculate(Operand left, Operand right) {
  return Operation()(left.ToFloat(), right.ToFloat());
}

Literal Add(Operand left, Operand right) {
  // One text is enough to join: "1" + 2 is "12" and null + "a" is "nulla", but true + 1 is 2.
  if (IsText(left) || IsText(right)) return left.ToText() + right.ToText();
  return left.ToFloat() + right.ToFloat();
}

template <class Order>
Literal Compare(Operand left, Operand right) {
  // Two texts compare by UTF-16 units, so "10" < "9" is true, while "10" < 9 compares numbers and
  // is false. UTF-8 bytes would order some signs differently.
  if (IsText(left) && IsText(right)) return Order()(engine::ToUtf16(left.ToText()), engine::ToUtf16(right.ToText()));
  return Order()(left.ToFloat(), right.ToFloat());
}

// A higher priority binds tighter. && and || return one of their operands rather than a Boolean: 0
// && 5 is 0, and "a" || "b" is "a".
constexpr Operator Operators[] = {
    {"!", true, 7, [](Operand, Operand right) -> Literal { return !right.ToBool(); }},
    {"+", true, 7, [](Operand, Operand right) -> Literal { return right.ToFloat(); }},
    {"-", true, 7, [](Operand, Operand right) -> Literal { return -right.ToFloat(); }},
    {"*", false, 6, Calculate<std::multiplies<>>},
    {"/", false, 6, Calculate<std::divides<>>},
    {"%", false, 6, [](Operand left, Operand right) -> Literal { return std::fmod(left.ToFloat(), right.ToFloat()); }},
    {"+", false, 5, Add},
    {"-", false, 5, Calculate<std::minus<>>},
    {"<", false, 4, Compare<std::less<>>},
    {">", false, 4, Compare<std::greater<>>},
    {"<=", false, 4, Compare<std::less_equal<>>},
    {">=", false, 4, Compare<std::greater_equal<>>},
    {"==", false, 3, [](Operand left, Operand right) -> Literal { return left.Equals(right); }},
    {"!=", false, 3, [](Operand left, Operand right) -> Literal { return !left.Equals(right); }},
    {"&&", false, 2, [](Operand left, Operand right) { return left.ToBool() ? right : left; }},
    {"||", false, 1, [](Operand left, Operand right) { return left.ToBool() ? left : right; }},
};

}  // namespace

const Operator* Operator::Find(std::string_view symbol, bool isAfterValue) {
  bool hasTwoMeanings = symbol == "+" || symbol == "-";
  for (const Operator& candidate : Operators) {
    // In 1 - -2 the first minus follows a value and is binary, the second does not and is unary.
    // Other symbols are found in whatever place they stand; Tokenize checks the place.
    if (candidate.Symbol == symbol && (!hasTwoMeanings || candidate.IsUnary != isAfterValue)) return &candidate;
  }
  return nullptr;
}

}  // namespace ScriptEngine
