/*
 * Runs the two ends of the controller's life: it makes the world object that stage, units and
 * tears hang under and follows the quality setting for swing bones, then closes the parts and the
 * stage before it destroys that world.
 */
#include "game/battle/flow/session/BattleController.h"

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/stage/scenery/BackgroundController.h"

REGISTER(BattleController);

void BattleController::OnInitialization() {
  _battleWorld = engine::SceneObject::New("battle_world")->Transform();
  Common::Data().CurrentQuality.Subscribe(*this, [](const std::shared_ptr<DataManager::GameQualitySetting>& quality) {
    if (quality) Common::Swing().SetEnabled(quality->EffectQualitySetting.UseSwingBone);
  });
}

void BattleController::OnClose() {
  // The member list is emptied before the first part closes, so nothing that runs meanwhile
  // reaches a part through it.
  for (auto& part : std::exchange(_corvaneBehaviours, {})) {
    if (part) part->Close();
  }
  if (_parts.BackgroundController) _parts.BackgroundController->Close();
  if (_battleWorld) engine::Destroy(_battleWorld->SceneObject());
}
