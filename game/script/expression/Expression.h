#pragma once
#include <map>
#include <vector>

#include "game/script/expression/Literal.h"

namespace ScriptEngine {

struct Token;

// Evaluates the expressions of a script over its variables.
class Expression {
public:
  // A faulty expression is logged and gives null.
  Literal Evaluate(std::string_view exp) const;
  // In postfix order; throws a SyntaxError.
  static std::vector<Token> Parse(std::string_view exp);

  bool VariableExists(const std::string& name) const { return _variableMap.contains(name); }
  // Null when it is not set.
  Literal GetVariable(const std::string& name) const;
  void SetVariable(const std::string& name, Literal value) { _variableMap[name] = std::move(value); }
  bool RemoveVariable(const std::string& name) { return _variableMap.erase(name) > 0; }
  void RemoveAllVariables() { _variableMap.clear(); }

private:
  Literal Run(const std::vector<Token>& postfix) const;

  std::map<std::string, Literal> _variableMap;
};

}  // namespace ScriptEngine
