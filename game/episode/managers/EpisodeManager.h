#pragma once
#include "game/episode/EpisodeEngine.h"

namespace Corvane::EpisodeEngine {

class EpisodeManager : public ScriptEngine::AbstractManagerOf<EpisodeEngine> {
public:
  // Whether it keeps what it holds when a section is passed over.
  virtual bool OutlivesSections() const { return false; }
  FIELDS_ON(AbstractManager)
};

}  // namespace Corvane::EpisodeEngine
