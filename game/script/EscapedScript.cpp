/*
 * Folds the escape sequences and closed expressions of a script into single codes, and unfolds
 * them again. Construction first encodes the escapes, so that an escaped brace opens nothing, and
 * then lifts the expressions out. An expression's code is an index into the list of its own
 * object, so a piece must be unfolded by the object it came from.
 */
#include "game/script/EscapedScript.h"

#include <algorithm>

#include "game/script/Signs.h"

namespace ScriptEngine {
namespace {

// A sign's place here is its offset in the escape codes: "\=" becomes 0x110004.
constexpr std::u32string_view Escapable = U"\\[] ={}";
constexpr char32_t FirstEscapeCode = 0x110000;
constexpr char32_t FirstExpressionCode = 0x120000;

bool IsExpressionCode(char32_t code) { return code >= FirstExpressionCode; }

}  // namespace

EscapedScript::EscapedScript(std::string_view script) {
  const std::u32string signs = Signs::Decode(script);
  std::u32string escaped;
  for (size_t i = 0; i < signs.size(); i++) {
    // A backslash before any other sign, or at the very end, stays as text.
    size_t index = signs[i] == '\\' && i + 1 < signs.size() ? Escapable.find(signs[i + 1]) : Escapable.npos;
    if (index == Escapable.npos) {
      escaped += signs[i];
    } else {
      escaped += static_cast<char32_t>(FirstEscapeCode + index);
      i++;
    }
  }
  LiftExpressions(escaped);
}

void EscapedScript::LiftExpressions(Piece escaped) {
  size_t open = Piece::npos;  // the first brace of this line that is not closed yet
  for (char32_t code : escaped) {
    if (code == '}' && open != Piece::npos) {
      // Inside an open brace a further "{" is plain text, so expressions never nest: "{a{b}" lifts
      // "a{b".
      _expressions.push_back(_text.substr(open + 1));
      _text.resize(open);
      _text += static_cast<char32_t>(FirstExpressionCode + _expressions.size() - 1);
      open = Piece::npos;
      continue;
    }
    if (code == '\n') open = Piece::npos;
    if (code == '{' && open == Piece::npos) open = _text.size();
    _text += code;
  }
}

bool EscapedScript::HasExpression(Piece piece) { return std::any_of(piece.begin(), piece.end(), IsExpressionCode); }

std::string EscapedScript::Unescape(Piece piece) const {
  std::string text;
  for (const char32_t& code : piece) {
    // Must come before the escape test, which expression codes would pass too.
    if (IsExpressionCode(code)) {
      text += '{' + Unescape(_expressions[code - FirstExpressionCode]) + '}';
    } else {
      if (code >= FirstEscapeCode) text += '\\';
      text += ReplaceEscapeCharacter({&code, 1});
    }
  }
  return text;
}

std::string EscapedScript::ReplaceEscapeCharacter(Piece piece) {
  std::u32string signs(piece);
  for (char32_t& code : signs) {
    if (code >= FirstEscapeCode) code = Escapable[code - FirstEscapeCode];
  }
  return Signs::Encode(signs);
}

std::string EscapedScript::ReplaceExpressions(Piece piece) const {
  std::u32string joined;
  for (size_t i = 0; i < piece.size();) {
    if (i > 0) joined += '+';
    if (IsExpressionCode(piece[i])) {
      joined += U'(' + _expressions[piece[i++] - FirstExpressionCode] + U')';
      continue;
    }
    joined += '"';
    for (; i < piece.size() && !IsExpressionCode(piece[i]); i++) {
      // The text between expressions becomes a quoted string, so its own quotes and backslashes
      // need escaping.
      if (piece[i] == '\\' || piece[i] == '"') joined += '\\';
      joined += piece[i];
    }
    joined += '"';
  }
  return ReplaceEscapeCharacter(joined);
}

}  // namespace ScriptEngine
