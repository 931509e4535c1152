#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

// Gives a panel another place in a tall window, and shows it so large there that it fills that place.
class TallPlace : public engine::Component {
public:
  static constexpr bool IsRectangular = true;

  void OnStart() override;

private:
  struct Place {
    engine::Vec2 AnchorMin, AnchorMax, Pivot, Position, Size;
  };
  Place Present() const;
  void Take(const Place& place, float scale);
  void Fit(const Place& usual);

  engine::Rect _share{0, 0, 1, 1};  // of its parent, from the bottom left. Neighbours stand 12 units apart
  float _width = 0;                 // the units that it is laid out for there; 0 keeps its proportions
  FIELDS(_share, _width)
};
