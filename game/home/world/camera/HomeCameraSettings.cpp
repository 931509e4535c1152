#include "game/home/world/camera/HomeCameraSettings.h"

#include "game/core/LogUtility.h"

REGISTER(HomeCameraSettings);

const HomeCameraSettings::HomeCameraSetting& HomeCameraSettings::GetHomeCameraSetting(const std::string& place) const {
  auto found = std::ranges::find(_homeCameraSettings, place, &HomeCameraSetting::Place);
  if (found != _homeCameraSettings.end()) return *found;
  LogUtility::LogError("home has no cameras for the place " + place);
  return _homeCameraSettings.at(0);
}
