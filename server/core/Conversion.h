#pragma once
#include "engine/files/KeptFile.h"
#include "server/core/fwd.h"

namespace server {

// Stored numbers live longer than the rules that give them their meaning: a level is stored as experience, an open
// place as a cleared stage. Who changes such a rule converts the worlds of earlier versions, so that players keep what
// they had, beside the record:
//   const Conversion slowerLevels(1, RaiseExperiences);
// Each runs once for every player of a world that is older than its version, when that world is opened. A new world has
// the latest version. Those of one version run in any order. EarlierWorldsTest opens such worlds.
class Conversion {
public:
  using Function = void (*)(Call&);

  Conversion(int version, Function convert);

  // All that are due, in one transaction. Throws NewerWorld.
  static void RunAll(World& world);
};

// This version would drop what it does not know.
struct NewerWorld : engine::KeptFileError {
  explicit NewerWorld(const std::string& file);
};

}  // namespace server
