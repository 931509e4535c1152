#include "game/battle/direction/camera/Bystanders.h"

#include "game/battle/direction/puppet/BattlePuppet.h"

// Deep below the field, with all that they wear, carry and have above them. Their shadows would stay on the ground.
void Bystanders::SendAway(const std::vector<engine::Ref<BattlePuppet>>& puppets,
                          const engine::Ref<BattlePuppet>& except) {
  CallBack();
  for (const auto& puppet : puppets) {
    if (puppet == except) continue;
    _aside.emplace_back(puppet, puppet->Transform()->LocalPosition());
    puppet->Transform()->SetPosition({0, -100, 0});
    puppet->VisibleFootShadow(false);
  }
}

void Bystanders::CallBack() {
  for (auto& [puppet, place] : std::exchange(_aside, {})) {
    if (!puppet) continue;
    puppet->Transform()->SetLocalPosition(place);
    puppet->VisibleFootShadow(puppet->IsShown());
  }
}

void Bystanders::CallBack(const std::vector<engine::Ref<BattlePuppet>>& puppets) {
  auto others = std::ranges::partition(
      _aside, [&](const auto& bystander) { return std::ranges::count(puppets, bystander.first) > 0; });
  std::vector rest(others.begin(), others.end());
  _aside.erase(others.begin(), others.end());
  CallBack();
  _aside = std::move(rest);
}
