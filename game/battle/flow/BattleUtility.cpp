#include "game/battle/flow/BattleUtility.h"

#include "engine/app/App.h"
#include "engine/math/Numbers.h"
#include "game/core/define/Battle.h"

namespace BattleUtility {

namespace {

namespace Const = Define::Battle::Const;

float gameSpeed = Const::NormalSpeed;
[[maybe_unused]] const bool isReset = (engine::App::OnShutdown([] { gameSpeed = Const::NormalSpeed; }), true);

}  // namespace

float GameSpeed() { return gameSpeed; }
void SetGameSpeed(float speed) { gameSpeed = engine::Clamp(speed, Const::MinGameSpeed, Const::MaxGameSpeed); }

float GetEasingValue(EasingUtility::EasingKind easingKind, float duration, float timeLeft, float from, float to) {
  float progress = engine::Clamp((duration - timeLeft) / duration, 0, 1);
  return EasingUtility::GetEasingFunc(easingKind)(from, to, progress);
}

}  // namespace BattleUtility
