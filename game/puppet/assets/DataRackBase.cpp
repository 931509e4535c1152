/*
 * Reads and writes rack files below the data folder and checks preset names, logging failures
 * instead of throwing them on.
 */
#include "game/puppet/assets/DataRackBase.h"

#include <set>

#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/Paths.h"
#include "game/core/LogUtility.h"

namespace Corvane::Core3d {

// The path is appended as it stands, so it must begin with a slash, as DataPath does.
bool DataRackBase::Save(const std::string& path, const std::string& text) {
  bool isWritten = engine::WriteText(engine::Paths::Data() + path, text);
  if (!isWritten) LogUtility::LogError(path + " can't be written");
  return isWritten;
}

void DataRackBase::Load(const std::string& fileName, const engine::TypeInfo& type, void* holder) {
  std::optional<std::string> text = engine::ReadText(engine::Paths::Data() + DataPath + fileName);
  if (!text) return LogUtility::LogError("there is no " + fileName);
  try {
    engine::detail::ReadJson(type, holder, *text);
  } catch (const engine::ParseError& error) {
    LogUtility::LogError(fileName + ": " + error.what());
  }
  // Also reached after a parse error, since the holder may be partly overwritten by then. A
  // missing file returns earlier and keeps the index.
  ClearPresetIndex();
}

void DataRackBase::CheckNames(const std::string& listName, const std::vector<std::string>& names) const {
  // The views point into `names`, which outlives the set. For a, b, a only the second a is logged.
  std::set<std::string_view> seen;
  for (const std::string& name : names) {
    if (!seen.insert(name).second) LogUtility::LogError(Name + ": " + listName + " repeats the name " + name);
  }
}

}  // namespace Corvane::Core3d
