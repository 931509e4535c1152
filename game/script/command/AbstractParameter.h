#pragma once
#include <string>
#include <vector>

#include "game/script/fwd.h"

namespace ScriptEngine {

// One occurrence of a parameter's name in a command.
struct ParameterData {
  bool IsExpression = false;
  std::string Value;     // escapes resolved; or the text of the expression
  std::string RawValue;  // as written

  bool operator==(const ParameterData&) const = default;
};

// What AbstractCommand::Required and Optional say of a parameter.
struct ParameterAttribute {
  AbstractCommand* Command = nullptr;
  bool Required = false;
  std::string_view Name;
  std::string_view Description, DefaultValue;  // for writers; the default that counts is the one given when reading
};

// A member of a command. It keeps what the script wrote, and converts it at each read with the variables of that
// moment.
class AbstractParameter {
public:
  AbstractParameter(const ParameterAttribute& attribute);
  AbstractParameter(const AbstractParameter&) = delete;
  virtual ~AbstractParameter() = default;

  void Initialize(const ScriptEngine::Expression& expression);
  const ParameterAttribute& Attribute() const { return _attribute; }
  std::string_view Name() const { return _attribute.Name; }

  const std::vector<ParameterData>& DataList() const { return _dataList; }
  // Also with an empty value.
  bool HasValue() const { return !_dataList.empty(); }
  void AddData(ParameterData data) { _dataList.push_back(std::move(data)); }
  ParameterData& GetOrCreateData();
  bool RemoveData(const ParameterData& data);
  // How many went.
  int RemoveInvalidData();
  void RemoveAllData() { _dataList.clear(); }
  void CopyFrom(const AbstractParameter& parameter) { _dataList = parameter._dataList; }
  virtual bool IsInvalidData(const ParameterData& data) const { return data.RawValue.empty(); }

protected:
  // What does not parse is false or 0.
  void Read(const ParameterData& data, bool& value) const;
  void Read(const ParameterData& data, float& value) const;
  void Read(const ParameterData& data, std::string& value) const;
  void Read(const ParameterData& data, Literal& value) const;

  template <class T>
  T ValueOf(const ParameterData& data) const {
    T value{};
    Read(data, value);
    return value;
  }

private:
  ParameterAttribute _attribute;
  const ScriptEngine::Expression* _expression = nullptr;
  std::vector<ParameterData> _dataList;
};

}  // namespace ScriptEngine
