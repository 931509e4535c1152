#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace ScriptEngine {

// A script in which each escape sequence and each expression in braces is a single code, so that nothing in them counts
// as syntax. The codes lie beyond Unicode: no text can hold one of its own.
class EscapedScript {
public:
  using Piece = std::u32string_view;

  explicit EscapedScript(std::string_view script);
  const std::u32string& Text() const { return _text; }

  static bool HasExpression(Piece piece);
  // As it was written.
  std::string Unescape(Piece piece) const;
  // With the bare characters for the escape sequences; of a piece without expressions.
  static std::string ReplaceEscapeCharacter(Piece piece);
  // As one expression: "a"+(b)+"c".
  std::string ReplaceExpressions(Piece piece) const;

private:
  void LiftExpressions(Piece escaped);

  std::u32string _text;
  std::vector<std::u32string> _expressions;  // without their braces
};

}  // namespace ScriptEngine
