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
  std::string TermsVersion = "1";
  FIELDS(IsUnderMaintenance, HasAccountLocked, RequiresUpdate, IsBeforeRelease, HasDirectMessages, TermsVersion)
};

}  // namespace server
