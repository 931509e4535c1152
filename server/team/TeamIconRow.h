/*
 * Turns a team icon's id into its asset name: 3 gives "ui--team--icon--3".
 */
#pragma once
#include <string>

#include "engine/reflect/Fields.h"

namespace server {

struct TeamIconRow {
  int Id = 0;

  std::string AssetName() const { return "ui--team--icon--" + std::to_string(Id); }
  FIELDS(Id)
};

}  // namespace server
