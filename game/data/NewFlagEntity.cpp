/*
 * Keeps a list of marked ids in memory and writes it to the preferences as JSON after each
 * addition or removal. Initialization must run first to load the stored list; it then deletes the
 * stored entry if it is too old.
 */
#include "game/data/NewFlagEntity.h"

#include "engine/files/Json.h"
#include "engine/files/ParseError.h"
#include "engine/files/Prefs.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/UnixTimeUtility.h"
#include "game/core/define/PlayerPrefs.h"

namespace FlagKeys = Define::PlayerPrefs::NewFlag;

void NewFlagEntity::Initialization() {
  try {
    if (engine::Prefs::Has(FlagKeys::NewFlagKey)) {
      _newFlag = engine::Json::Read<NewFlag>(engine::Prefs::GetText(FlagKeys::NewFlagKey));
    }
  } catch (const engine::ParseError& error) {
    // A failed read leaves _newFlag empty with time 0, so UpdateNewFlag below finds it expired and
    // deletes the damaged entry.
    LogUtility::LogWarning(std::string("the marks on new things are damaged: ") + error.what());
  }
  UpdateNewFlag();
}

void NewFlagEntity::AddNewFlag(int id) {
  // One time serves the whole list, so a new mark prolongs the older ones too.
  _newFlag.ObtainTime = UnixTimeUtility::Second::Now();
  GenericUtility::AddUnique(_newFlag.NewFlagList, id);
  Store();
}

void NewFlagEntity::RemoveNewFlag(int id) {
  auto& list = _newFlag.NewFlagList;
  if (auto found = std::find(list.begin(), list.end(), id); found != list.end()) list.erase(found);
  Store();
}

bool NewFlagEntity::GetNewFlag(int id) const {
  auto& list = _newFlag.NewFlagList;
  return std::find(list.begin(), list.end(), id) != list.end();
}

// What has been read stays for this run.
void NewFlagEntity::UpdateNewFlag() {
  if (UnixTimeUtility::Second::Now() - _newFlag.ObtainTime > FlagKeys::UpdateElapsedSecond) {
    engine::Prefs::Delete(FlagKeys::NewFlagKey);
  }
}

void NewFlagEntity::Store() const { engine::Prefs::SetText(FlagKeys::NewFlagKey, engine::Json::Write(_newFlag)); }
