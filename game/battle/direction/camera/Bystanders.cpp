/*
 * Swaps the puppets kept off the field. The new ones stand aside before the former ones come back,
 * and an empty list only brings back.
 */
#include "game/battle/direction/camera/Bystanders.h"

#include "game/battle/direction/puppet/BattlePuppet.h"

void Bystanders::SendAway(std::vector<engine::Ref<BattlePuppet>> puppets) {
  for (const auto& puppet : puppets) puppet->StandAside();
  for (const auto& puppet : std::exchange(_aside, std::move(puppets))) {
    if (puppet) puppet->ComeBack();
  }
}
