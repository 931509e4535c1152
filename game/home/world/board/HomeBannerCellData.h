#pragma once
#include "engine/render/Sprites.h"

// One page of the banner board.
struct HomeBannerCellData {
  engine::Ref<engine::Sprite> BannerImage;
  std::string NextAction;  // a transition code
};
