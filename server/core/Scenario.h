#pragma once
#include <string>

#include "engine/reflect/Fields.h"

namespace server {

// States of the whole service that the control route switches. They are not stored.
struct Scenario {
  bool IsUnderMaintenance = false;
  bool HasAccountLocked = false;
  bool RequiresUpdate = false;
  bool IsBeforeRelease = false;
  bool HasDirectMessages = false;
  bool HasUnfinishedQuest = false;
  bool HasUnfinishedSabbath = false;
  std::string TermsVersion = "1";
  FIELDS(IsUnderMaintenance, HasAccountLocked, RequiresUpdate, IsBeforeRelease, HasDirectMessages, HasUnfinishedQuest,
         HasUnfinishedSabbath, TermsVersion)
};

}  // namespace server
