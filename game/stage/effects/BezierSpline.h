#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

// A way made of cubic curves: a point, then for each curve two handles and the point that it ends in.
class BezierSpline : public engine::Component {
public:
  std::vector<engine::Vec3> Points;

  // 0 is its start, 1 its end; each curve takes an equal share.
  engine::Vec3 GetPoint(float t) const;
  FIELDS(Points)
};
