#pragma once
#include "engine/engine.h"
#include "engine/files/Resources.h"

class GalleryFigure;

// Everybody whom the gallery can show.
class GalleryCast : public engine::DataAsset {
public:
  struct Member {
    std::string Name;
    engine::Ref<GalleryFigure> Figure;  // a template
    FIELDS(Name, Figure)
  };

  std::vector<Member> Members;
  FIELDS(Members)
};
