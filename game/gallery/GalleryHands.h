#pragma once
#include "game/gallery/GalleryPage.h"

// What she holds, how she holds her fingers, and her aura.
class GalleryHands : public GalleryCommands {
public:
  void Pose(const std::string& hand);
  // "weapon", "phone", a prop, or nothing.
  void Hold(const std::string& thing);
  void Awaken(const std::string& level);
  FIELDS_ON(GalleryCommands, METHOD(Pose), METHOD(Hold), METHOD(Awaken))
};
