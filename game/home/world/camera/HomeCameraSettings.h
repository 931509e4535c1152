#pragma once
#include "game/home/world/camera/HomeCameraWorkSetting.h"
#include "game/home/world/camera/HomeFlyThroughTimelineStore.h"

// The camera work of each place that the server may name.
class HomeCameraSettings : public engine::DataAsset {
public:
  struct HomeCameraSetting {
    std::string Place;
    engine::Ref<HomeFlyThroughTimelineStore> FlyThroughStore;
    engine::Ref<HomeCameraWorkSetting> CameraSetting;
    FIELDS(Place, FlyThroughStore, CameraSetting)
  };

  // For an unknown place the first one, with an error line.
  const HomeCameraSetting& GetHomeCameraSetting(const std::string& place) const;

private:
  std::vector<HomeCameraSetting> _homeCameraSettings;
  FIELDS(_homeCameraSettings)
};
