#pragma once
#include <optional>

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
  void Fit();
  engine::Rect Room(const engine::Rect& whole) const;
  void Take(const Place& place, float scale);

  engine::Rect _share{0, 0, 1, 1};  // of its parent, from the bottom left; neighbours stand 12 units apart
  engine::Vec2 _size;               // of its layout there. Height 0: as high as its place; none: as everywhere
  bool _hangs = false;              // at the upper edge and the next side, where it does not fill its room
  bool _stands = false;             // at the lower edge, where it does not fill its room
  engine::Ref<TallPlace> _above;    // it reaches up to this hanging one
  std::optional<Place> _usual;
  FIELDS(_share, _size, _hangs, _stands, _above)
};
