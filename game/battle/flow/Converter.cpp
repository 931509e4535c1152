#include "game/battle/flow/Converter.h"

#include "game/core/LogUtility.h"
#include "game/core/define/Battle.h"
#include "game/core/define/BattleEffect.h"

float Converter::Battle::ConvertToRealSpeed(int settingSpeed) {
  namespace Const = Define::Battle::Const;
  return settingSpeed > 2 ? Const::HighSpeed : settingSpeed == 2 ? Const::MidSpeed : Const::NormalSpeed;
}

int Converter::Battle::ConvertToSettingSpeed(float battleSpeed) {
  namespace Const = Define::Battle::Const;
  return battleSpeed >= Const::HighSpeed ? 3 : battleSpeed >= Const::MidSpeed ? 2 : 1;
}

std::string Converter::Effect::GetArousalEffectName(int arousalCount) {
  namespace Level = Define::Battle::Effect::ArousalLevel;
  constexpr const char* names[]{"", Level::ArousalLevel1, Level::ArousalLevel2, Level::ArousalLevel3,
                                Level::ArousalLevel4};
  if (arousalCount >= 0 && arousalCount < std::ssize(names)) return names[arousalCount];
  LogUtility::LogWarning("限界突破 : " + std::to_string(arousalCount) + " が存在しない");
  return "";
}
