/*
 * Merges the rows of several boxes into one table by location and draws one row of it at random.
 * Initialization has to run first: GetSoundData reads only the merged table.
 */
#include "game/audio/JukeBoxStore.h"

#include <set>

#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"

namespace Corvane::Framework {

REGISTER(JukeBoxStore);

void JukeBoxStore::Initialization() {
  // A second call would otherwise append the rows again and double them.
  _dataDict.clear();
  for (const engine::Ref<JukeBox>& jukeBox : _jukeBoxList) {
    if (!jukeBox) continue;
    for (const JukeBox::SoundData& data : jukeBox->DataList()) _dataDict[data.Location].push_back(data);
  }
}

std::optional<JukeBox::SoundData> JukeBoxStore::GetSoundData(const std::string& location) const {
  static const std::set<std::string> maySilentlyLack = {"landing", "impact", "skill_motion"};
  if (auto found = _dataDict.find(location); found != _dataDict.end()) return GenericUtility::RandomAt(found->second);
  if (!maySilentlyLack.contains(location)) {
    LogUtility::LogError("undefined the location '" + location + "' in jukebox.", "undefined");
  }
  return {};
}

}  // namespace Corvane::Framework
