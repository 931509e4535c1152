#pragma once
#include "game/gallery/GalleryPage.h"

// She looks at a star that follows the finger, or in a direction.
class GalleryGaze : public GalleryCommands {
public:
  void OnCreate() override;
  void OnUpdate() override;

  // With that setting of the look-at rack.
  void Follow(const std::string& setting);
  void LookTo(const std::string& direction);

private:
  engine::Ref<engine::Transform> _star;
  engine::Ref<engine::RectTransform> _starIcon;
  engine::Ref<engine::RectTransform> _touchArea;  // the icon stands in it
  float _starDistance = 1;                        // from the camera
  std::string _firstSetting;
  FIELDS_ON(GalleryCommands, _star, _starIcon, _touchArea, _starDistance, _firstSetting, METHOD(Follow), METHOD(LookTo))
};
