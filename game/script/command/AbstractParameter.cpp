/*
 * Holds what a script wrote for one parameter of a command and converts it when asked.
 * Construction enters the parameter in its command's list, Initialize hands over the evaluator and
 * drops old entries, and the Read overloads pass an entry to that evaluator or parse its text.
 * Initialize must run before an expression entry is read, since the evaluator pointer is null
 * until then.
 */
#include "game/script/command/AbstractParameter.h"

#include <algorithm>

#include "engine/math/Numbers.h"
#include "game/script/Signs.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/expression/Expression.h"

namespace ScriptEngine {

AbstractParameter::AbstractParameter(const ParameterAttribute& attribute) : _attribute(attribute) {
  if (attribute.Command) attribute.Command->_parameters.push_back(this);
}

void AbstractParameter::Initialize(const ScriptEngine::Expression& expression) {
  _expression = &expression;
  _dataList.clear();
}

ParameterData& AbstractParameter::GetOrCreateData() { return HasValue() ? _dataList[0] : _dataList.emplace_back(); }

bool AbstractParameter::RemoveData(const ParameterData& data) {
  auto found = std::find(_dataList.begin(), _dataList.end(), data);
  if (found == _dataList.end()) return false;
  // The first equal entry goes; a duplicate stays until the next call.
  _dataList.erase(found);
  return true;
}

int AbstractParameter::RemoveInvalidData() {
  return static_cast<int>(std::erase_if(_dataList, [this](const ParameterData& data) { return IsInvalidData(data); }));
}

void AbstractParameter::Read(const ParameterData& data, bool& value) const {
  // Plain text counts only as the word: " TRUE " gives true but "1" gives false, whereas the
  // expression 1 gives true.
  value = data.IsExpression
              ? _expression->Evaluate(data.Value).ToBool()
              : Signs::AreEqualIgnoringCase(Signs::Encode(Signs::Trim(Signs::Decode(data.Value))), "true");
}

void AbstractParameter::Read(const ParameterData& data, float& value) const {
  value = data.IsExpression ? _expression->Evaluate(data.Value).ToFloat() : engine::ParseFloat(data.Value).value_or(0);
}

void AbstractParameter::Read(const ParameterData& data, std::string& value) const {
  value = data.IsExpression ? _expression->Evaluate(data.Value).ToText() : data.Value;
}

void AbstractParameter::Read(const ParameterData& data, Literal& value) const {
  value = data.IsExpression ? _expression->Evaluate(data.Value) : Literal(data.Value);
}

}  // namespace ScriptEngine
