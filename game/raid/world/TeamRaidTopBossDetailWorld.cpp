/*
 * Puts one boss in front of its picture. ShowBoss starts the picture, sets the light, waits for
 * the figure, places it by its preset and at last waits for the picture.
 */
#include "game/raid/world/TeamRaidTopBossDetailWorld.h"

#include "game/core/define/Name.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/world/TeamRaidWorldBase.h"
#include "game/raid/world/TeamRaidWorldController.h"
#include "game/stage/picture/BackgroundSpriteLoader.h"

REGISTER(TeamRaidTopBossDetailWorld);

TeamRaidTopBossDetailWorld::TeamRaidTopBossDetailWorld()
    : TeamRaidWorldBase(Define::Name::Camera::TeamRaidBossDetail) {}

engine::Routine TeamRaidTopBossDetailWorld::ShowBoss(engine::Ref<TeamRaidWorldController> worlds,
                                                     engine::Rec<CorvaneServer::TeamRaidBossResponse> boss) {
  _backgroundSprite->Initialization();
  // Kept and awaited only at the end, so the figure doesn't have to wait for the picture.
  engine::Stream<bool> picture = _backgroundSprite->LoadAsObservable(boss->ZoomUp2dAssetName);
  const TeamRaidTopBossDetailPresetSetting preset = worlds->GetPreset(boss->ZoomUpBossCostumeId);
  worlds->ShowLight(boss->ZoomUpBossCostumeId);
  // Without a figure _boss becomes null, and the routine still goes on to the picture.
  _boss = (co_await worlds->CreateBossDetailPuppet(*boss, _bossTransform)).value_or(nullptr);
  SetBossTransform(preset.BossPosition, preset.BossAngle, preset.BossScale);
  co_await picture;
}

void TeamRaidTopBossDetailWorld::SetBossTransform(engine::Vec3 position, engine::Vec3 eulerRotation, float scale) {
  // One scale for all three axes keeps the figure's proportions.
  _bossTransform->SetLocalScale({scale, scale, scale});
  _bossTransform->SetPosition(position);
  _bossTransform->SetEuler(eulerRotation);
}
