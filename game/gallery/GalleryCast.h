#pragma once
#include "engine/files/Resources.h"

// Everybody whom the gallery can show. The twelve stand first, in the order of their kinds.
class GalleryCast : public engine::DataAsset {
public:
  enum class Kind { Facial, Burst, Simple, Unique, Omnis, Awabi };
  struct Member {
    std::string Name;
    GalleryCast::Kind Kind = GalleryCast::Kind::Facial;
    std::string Preset;
    std::string Costume;
    float Scale = 1;  // so that she fits into a row
    FIELDS(Name, Kind, Preset, Costume, Scale)
  };

  std::vector<Member> Members;
  FIELDS(Members)
};
ENUM_NAMES(GalleryCast::Kind, Facial, Burst, Simple, Unique, Omnis, Awabi)
