#pragma once
#include "engine/reflect/Fields.h"

// What some events of the analytics service carry, as JSON.
namespace AnalyticsTrackProperties {

struct BeginnerLoginBonus {
  int Day = 0;
  FIELDS(Day)
};

struct PlayNormalQuest {
  std::string Id;
  FIELDS(Id)
};

struct PlayTowerQuest {
  std::string Floor;
  FIELDS(Floor)
};

struct PlayEventQuest {
  std::string Id;
  FIELDS(Id)
};

struct GachaExecute {
  int DrawCount = 0;
  FIELDS(DrawCount)
};

}  // namespace AnalyticsTrackProperties
