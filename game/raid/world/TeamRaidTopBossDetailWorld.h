#pragma once
#include <memory>

#include "game/raid/fwd.h"
#include "game/raid/world/TeamRaidWorldBase.h"

class BackgroundSpriteLoader;
class IClientPuppet;

// One boss before its picture.
class TeamRaidTopBossDetailWorld : public TeamRaidWorldBase {
public:
  TeamRaidTopBossDetailWorld();

  // Ends when figure and picture have come or failed.
  engine::Routine ShowBoss(engine::Ref<TeamRaidWorldController> worlds,
                           engine::Rec<CorvaneServer::TeamRaidBossResponse> boss);
  // In the world; the rotation in degrees.
  void SetBossTransform(engine::Vec3 position, engine::Vec3 eulerRotation, float scale);

private:
  engine::Ref<engine::Transform> _bossTransform;
  engine::Ref<BackgroundSpriteLoader> _backgroundSprite;
  std::shared_ptr<IClientPuppet> _boss;
  FIELDS_ON(TeamRaidWorldBase, _bossTransform, _backgroundSprite)
};
