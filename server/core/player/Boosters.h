#pragma once
#include <string>
#include <vector>

#include "server/core/tables/Thing.h"

namespace server {

struct BoosterRow {
  std::string Id;       // of its thing
  std::string Kind;     // as the client knows it
  std::string Doubles;  // a kind of things

  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Kind, Doubles)
};

// Its end moves on by its hours, from now or from the running end. Takes no item. Refuses who has 100 hours left.
void RunBooster(Call& call, const std::string& id);
// A drop as the running boosters make it.
Thing Boosted(Call& call, const Thing& drop);
std::vector<Rec<CommonHeaderBoosterResponse>> DescribeRunningBoosters(Call& call);

}  // namespace server
