/*
 * Gives commands typed access to parameters that hold a colour or an enum member. A parameter
 * class takes the first entry of its data as text and passes it to the parsers in
 * EpisodeEngineUtility along with the default.
 */
#pragma once
#include "engine/math/Color.h"
#include "game/script/command/Parameters.h"

namespace Corvane::EpisodeEngine {

// What does not parse is logged and gives the default.
namespace EpisodeEngineUtility {

engine::Color ParseColor(const std::string& code, engine::Color defaultColor);
// A name in any case of letters, or a member's number.
int64_t ParseEnum(const engine::EnumInfo& members, const std::string& value, int64_t defaultValue);
template <class T>
T ParseEnum(const std::string& value, T defaultValue) {
  // DescribeEnum needs a value just to pick the enum type. The three arguments select the overload
  // above, not this template.
  return static_cast<T>(ParseEnum(DescribeEnum(defaultValue), value, static_cast<int64_t>(defaultValue)));
}

}  // namespace EpisodeEngineUtility

class ColorParameter : public ScriptEngine::AbstractParameter {
public:
  using AbstractParameter::AbstractParameter;

  engine::Color GetValue(engine::Color defaultValue = {0, 0, 0, 0}) const {
    // A parameter the script leaves out gives the default without a log entry; text that is there
    // but does not parse is logged.
    if (!HasValue()) return defaultValue;
    return EpisodeEngineUtility::ParseColor(ValueOf<std::string>(DataList()[0]), defaultValue);
  }
};

// T has ENUM_NAMES.
template <class T>
class EnumParameter : public ScriptEngine::AbstractParameter {
public:
  using AbstractParameter::AbstractParameter;

  T GetValue(T defaultValue = {}) const {
    if (!HasValue()) return defaultValue;
    return EpisodeEngineUtility::ParseEnum(ValueOf<std::string>(DataList()[0]), defaultValue);
  }
  static std::vector<std::string> GetEnumNames() {
    std::vector<std::string> names;
    for (const engine::EnumInfo::Entry& member : DescribeEnum(T{}).Entries) names.push_back(member.Name);
    return names;
  }
};

}  // namespace Corvane::EpisodeEngine
