/*
 * Looks up where a character turns its eyes before an arena battle. Both getters go through Find,
 * which scans the settings in order and logs a missing character. A caller gets a usable answer
 * even then: no look-at direction, or "Front".
 */
#include "game/battle/direction/PvPStartLookAtMaster.h"

#include "game/core/LogUtility.h"

REGISTER(PvPStartLookAtMaster);

const PvPStartLookAtMaster::LookAtSetting* PvPStartLookAtMaster::Find(
    CorvaneServer::CharacterKind characterKind) const {
  // With two entries for one character the first counts. The pointer leads into _settings, so it
  // holds only while that list stays as it is.
  auto found = std::ranges::find(_settings, characterKind, &LookAtSetting::CharacterKind);
  if (found != _settings.end()) return &*found;
  LogUtility::LogError("FacialPuppetLocatorの設定が存在しない " + std::string(engine::NameOf(characterKind)));
  return nullptr;
}

bool PvPStartLookAtMaster::GetUseLookAtDirection(CorvaneServer::CharacterKind characterKind) const {
  const LookAtSetting* setting = Find(characterKind);
  return setting && setting->UseLookAtDirection;
}

std::string PvPStartLookAtMaster::GetLookAtDirection(CorvaneServer::CharacterKind characterKind,
                                                     PvPPuppetSideKind sideKind) const {
  if (const LookAtSetting* setting = Find(characterKind)) {
    auto found = std::ranges::find(setting->LookAtDirectionSettings, sideKind, &LookAtDirection::SideKind);
    // An empty Direction is returned as it stands; "Front" covers only a missing character or
    // side. UseLookAtDirection isn't consulted here.
    if (found != setting->LookAtDirectionSettings.end()) return found->Direction;
    LogUtility::LogError("FacialPuppetLocatorのLookAtDirection設定が存在しない " +
                         std::string(engine::NameOf(characterKind)) + std::string(engine::NameOf(sideKind)));
  }
  return "Front";
}
