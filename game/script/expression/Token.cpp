/*
 * Cuts an expression text into tokens and checks that they can form an expression. Tokenize
 * repeatedly measures the next token, has it read, and trims the rest. One flag, whether a value
 * has just ended, both picks the meaning of + and - and decides which tokens may come next; a
 * depth count checks the parentheses. Parse relies on these checks and does not repeat them.
 */
#include "game/script/expression/Token.h"

#include <algorithm>

#include "engine/math/Numbers.h"
#include "game/script/Signs.h"
#include "game/script/expression/Operator.h"

namespace ScriptEngine {
namespace {

using TokenText = std::u32string_view;

bool IsAmong(char32_t sign, TokenText signs) { return signs.find(sign) != signs.npos; }

// With both quotes; 0 when it is not closed.
size_t LengthOfString(TokenText text) {
  for (size_t i = 1; i < text.size(); i++) {
    if (text[i] == '"') return i + 1;
    // Skips the escaped sign, so \" does not close the string.
    if (text[i] == '\\') i++;
  }
  return 0;
}

// Of the token that begins the text.
size_t LengthOfToken(TokenText text) {
  // Pairs are tried before single signs, or >= would be cut after its first sign.
  for (TokenText pair : {U">=", U"<=", U"==", U"!=", U"&&", U"||"}) {
    if (text.starts_with(pair)) return 2;
  }
  if (IsAmong(text[0], U"()!+-*/%<>")) return 1;
  if (size_t length = text[0] == '"' ? LengthOfString(text) : 0) return length;
  auto endsWord = [](char32_t sign) { return Signs::IsSpace(sign) || IsAmong(sign, U"()!+-*/%<>=&|\""); };
  auto end = std::find_if(text.begin(), text.end(), endsWord);
  // A lone = or an unclosed quote would give a word of length 0. Taking all up to the next space
  // keeps the length above 0, so the loop in Tokenize moves on.
  if (end == text.begin()) end = std::find_if(text.begin(), text.end(), Signs::IsSpace);
  return end - text.begin();
}

std::string Unquote(TokenText quoted) {
  // A letter and its meaning share the same index in both texts.
  constexpr TokenText letters = U"bfnrtv", meanings = U"\b\f\n\r\t\v";
  TokenText inner = quoted.substr(1, quoted.size() - 2);
  std::u32string text;
  for (size_t i = 0; i < inner.size(); i++) {
    bool isEscape = inner[i] == '\\' && i + 1 < inner.size();
    if (isEscape) i++;
    // An escape without a special meaning yields the sign itself: \" gives a quote and \q gives q.
    text += isEscape && IsAmong(inner[i], letters) ? meanings[letters.find(inner[i])] : inner[i];
  }
  return Signs::Encode(text);
}

bool IsVariableName(TokenText text) {
  char32_t first = text[0];
  // The first sign is $ or an ASCII word sign other than a digit. Dots may follow, so a.b is one
  // name and not an access to a member.
  bool beginsWell = first == '$' || (first < 0x80 && Signs::IsWord(first) && !(first >= '0' && first <= '9'));
  auto belongs = [](char32_t sign) { return Signs::IsWord(sign) || sign == '$' || sign == '.'; };
  return beginsWell && std::all_of(text.begin(), text.end(), belongs);
}

Token ReadToken(TokenText signs, bool isAfterValue) {
  std::string text = Signs::Encode(signs);
  if (text == "(") return {TokenType::LParen};
  if (text == ")") return {TokenType::RParen};
  if (const Operator* found = Operator::Find(text, isAfterValue)) return {TokenType::Operator, found};
  if (text.size() >= 2 && text.front() == '"' && text.back() == '"') return {.Literal = Unquote(signs)};
  if (std::optional<float> number = engine::ParseFloat(text)) return {.Literal = *number};
  if (text == "true" || text == "false") return {.Literal = text == "true"};
  // A default token is an operand whose literal is null.
  if (text == "null") return {};
  if (IsVariableName(signs)) return {.VariableName = text};
  throw SyntaxError("token ILLEGAL");
}

// A closing parenthesis and a binary operator need a value on their left; operands, opening
// parentheses and unary operators must not have one. So "1 2", "()" and "* 2" are all refused.
bool FollowsValue(const Token& token) {
  return token.Type == TokenType::RParen || (token.Operator && !token.Operator->IsUnary);
}

// What an error calls the token.
std::string KindOfToken(const Token& token, TokenText text) {
  if (!token.VariableName.empty()) return "identifier";
  if (token.Literal.Type() == LiteralType::String) return "string";
  if (token.Literal.Type() == LiteralType::Number) return "number";
  return "token " + Signs::Encode(text);
}

}  // namespace

std::vector<Token> Tokenize(std::string_view exp) {
  // The views below point into this string, so it must outlive the loop.
  const std::u32string signs = Signs::Decode(exp);
  std::vector<Token> tokens;
  int depth = 0;
  bool isAfterValue = false;
  for (TokenText rest = Signs::Trim(signs); !rest.empty();) {
    TokenText text = rest.substr(0, LengthOfToken(rest));
    rest = Signs::Trim(rest.substr(text.size()));
    Token token = ReadToken(text, isAfterValue);
    // Adds 1 for an opening parenthesis and takes 1 for a closing one; below 0 there is one too
    // many to close.
    depth += (token.Type == TokenType::LParen) - (token.Type == TokenType::RParen);
    if (depth < 0 || FollowsValue(token) != isAfterValue) throw SyntaxError(KindOfToken(token, text));
    isAfterValue = token.Type == TokenType::RParen || token.Type == TokenType::Operand;
    tokens.push_back(std::move(token));
  }
  // Refuses "(1" and "1 +", but lets an empty text through as an empty list.
  if (depth != 0 || (!tokens.empty() && !isAfterValue)) throw SyntaxError("end of input");
  return tokens;
}

}  // namespace ScriptEngine
