/*
 * Gives commands typed access to the entries of a parameter, as one value or as a list, by running
 * the stored text through ValueOf at the moment of the call.
 */
#pragma once
#include "game/script/command/AbstractParameter.h"
#include "game/script/expression/Literal.h"

namespace ScriptEngine {

// The first value that the script gives.
template <class T>
class ValueParameter : public AbstractParameter {
public:
  using AbstractParameter::AbstractParameter;

  // The default stands in for an absent name, not for an empty value: a plain bool entry without
  // text reads false even when defaultValue is true.
  T GetValue(T defaultValue = {}) const { return HasValue() ? ValueOf<T>(DataList()[0]) : defaultValue; }
};

// All values, in the script's order: [show Id=a Id=b].
template <class T>
class ListParameter : public AbstractParameter {
public:
  using AbstractParameter::AbstractParameter;

  std::vector<T> GetValue(std::vector<T> defaultValue = {}) const {
    // The default replaces the list as a whole; it does not fill up a short one or stand in for
    // entries that fail to parse.
    if (!HasValue()) return defaultValue;
    std::vector<T> values;
    for (const ParameterData& data : DataList()) values.push_back(ValueOf<T>(data));
    return values;
  }
};

using BoolParameter = ValueParameter<bool>;
using FloatParameter = ValueParameter<float>;
using StringParameter = ValueParameter<std::string>;
using LiteralParameter = ValueParameter<Literal>;
using BoolListParameter = ListParameter<bool>;
using FloatListParameter = ListParameter<float>;
using StringListParameter = ListParameter<std::string>;
using LiteralListParameter = ListParameter<Literal>;

}  // namespace ScriptEngine
