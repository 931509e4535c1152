#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Puppet.h"

// Which scales count as small, medium and large.
class BattlePuppetScaleMaster : public engine::DataAsset {
public:
  struct ScaleDefine {
    Define::Puppet::ScaleKind Kind = Define::Puppet::ScaleKind::S;
    float MinRange = 0, MaxRange = 0;  // without the upper end
    FIELDS(Kind, MinRange, MaxRange)
  };

  // Outside of all ranges, that of the nearest.
  Define::Puppet::ScaleKind GetScaleKind(float scale) const;

private:
  std::vector<ScaleDefine> _defineList;
  FIELDS(_defineList)
};
