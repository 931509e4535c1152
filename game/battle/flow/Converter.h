#pragma once
#include <string>

// From the numbers and texts of settings, tables and the server to those of the battle, and back.
namespace Converter {

namespace Battle {
float ConvertToRealSpeed(int settingSpeed);
int ConvertToSettingSpeed(float battleSpeed);
}  // namespace Battle

namespace Effect {
// The aura of that many limit breaks; "" for none.
std::string GetArousalEffectName(int arousalCount);
}  // namespace Effect

}  // namespace Converter
