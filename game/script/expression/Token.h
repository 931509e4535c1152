#pragma once
#include <stdexcept>
#include <vector>

#include "game/script/expression/Literal.h"

namespace ScriptEngine {

struct Operator;

enum class TokenType { LParen, RParen, Operator, Operand };

struct Token {
  TokenType Type = TokenType::Operand;
  const ScriptEngine::Operator* Operator = nullptr;
  std::string VariableName;  // of an operand; without one it is the literal
  ScriptEngine::Literal Literal;
};

struct SyntaxError : std::runtime_error {
  explicit SyntaxError(const std::string& unexpected) : runtime_error("SyntaxError: Unexpected " + unexpected) {}
};

// In the order of the text; throws a SyntaxError unless they form an expression or there are none.
std::vector<Token> Tokenize(std::string_view exp);

}  // namespace ScriptEngine
