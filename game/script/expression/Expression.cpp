/*
 * Computes the value of an expression text in two passes. Parse takes the tokens in reading order
 * and uses a stack of waiting operators to put them into postfix order, so 1 + 2 * 3 becomes 1 2 3
 * * +. Run then works through that order with a stack of values and looks variables up as it meets
 * them. Syntax errors from either the tokens or an empty text end in Evaluate.
 */
#include "game/script/expression/Expression.h"

#include "engine/files/Log.h"
#include "game/script/expression/Operator.h"
#include "game/script/expression/Token.h"

namespace ScriptEngine {
namespace {

template <class T>
T Pop(std::vector<T>& stack) {
  T top = std::move(stack.back());
  stack.pop_back();
  return top;
}

// Tells whether the waiting operator must be applied before the next one. Equal priority lets the
// earlier binary go first, so 8 - 3 - 2 is (8 - 3) - 2, while in !!a both signs wait for a. An
// opening parenthesis has no Operator and so halts the popping.
bool BindsBefore(const Token& waiting, const Operator& next) {
  if (!waiting.Operator) return false;
  return waiting.Operator->Priority > next.Priority || (waiting.Operator->Priority == next.Priority && !next.IsUnary);
}

}  // namespace

Literal Expression::Evaluate(std::string_view exp) const {
  try {
    std::vector<Token> postfix = Parse(exp);
    // Parse accepts an empty text, but Run would then pop from an empty stack.
    if (postfix.empty()) throw SyntaxError("end of input");
    return Run(postfix);
  } catch (const SyntaxError& error) {
    engine::Log::Error(std::string("[Expression] ") + error.what() + "\n" + std::string(exp));
    return {};
  }
}

std::vector<Token> Expression::Parse(std::string_view exp) {
  std::vector<Token> postfix, waiting;
  for (Token& token : Tokenize(exp)) {
    if (token.Type == TokenType::Operand) {
      postfix.push_back(std::move(token));
    } else if (token.Type == TokenType::RParen) {
      while (waiting.back().Type != TokenType::LParen) postfix.push_back(Pop(waiting));
      // Tokenize has checked that parentheses pair up, so the loop above stops at the matching
      // one, which is dropped here.
      waiting.pop_back();
    } else {
      while (token.Operator && !waiting.empty() && BindsBefore(waiting.back(), *token.Operator)) {
        postfix.push_back(Pop(waiting));
      }
      waiting.push_back(std::move(token));
    }
  }
  while (!waiting.empty()) postfix.push_back(Pop(waiting));
  return postfix;
}

Literal Expression::Run(const std::vector<Token>& postfix) const {
  std::vector<Literal> values;
  for (const Token& token : postfix) {
    if (token.Operator) {
      // The right operand was pushed last, so it comes off first. Both sides are already computed
      // here, also for && and ||.
      Literal right = Pop(values);
      Literal left = token.Operator->IsUnary ? Literal() : Pop(values);
      values.push_back(token.Operator->Apply(left, right));
    } else {
      values.push_back(token.VariableName.empty() ? token.Literal : GetVariable(token.VariableName));
    }
  }
  return Pop(values);
}

Literal Expression::GetVariable(const std::string& name) const {
  auto found = _variableMap.find(name);
  return found == _variableMap.end() ? Literal() : found->second;
}

}  // namespace ScriptEngine
