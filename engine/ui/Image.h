#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

// Horizontal fills from the left, Vertical from the bottom, Radial clockwise from the top.
enum class FillKind { Horizontal, Vertical, Radial };

// How a sprite without borders meets a rectangle of another shape: all of it inside, or filling it and cut off. The
// pivot says which side it keeps to.
enum class ImageFit { Stretch, Contain, Cover };

class Image : public Graphic {
public:
  // None = a plain rectangle.
  const Ref<engine::Sprite>& Sprite() const { return _sprite; }
  void SetSprite(const Ref<engine::Sprite>& sprite);
  // The part that is shown, 0…1.
  float Fill() const { return _fill; }
  void SetFill(float fill);
  engine::FillKind FillKind() const { return _fillKind; }
  // Takes the size of the sprite.
  void UseNativeSize();

  void BuildMesh(UiMesh& mesh) override;
  bool IsMeshOutdated() const override;
  FIELDS_ON(Graphic, AS(Sprite, _sprite), AS(Fill, _fill), AS(FillKind, _fillKind), AS(Fit, _fit))

private:
  Ref<engine::Sprite> _sprite;
  float _fill = 1;
  engine::FillKind _fillKind = engine::FillKind::Horizontal;
  ImageFit _fit = ImageFit::Stretch;
  float _barStretch = 0;  // that the mesh was made for; 0: it is no bar
};
ENUM_NAMES(FillKind, Horizontal, Vertical, Radial)
ENUM_NAMES(ImageFit, Stretch, Contain, Cover)

}  // namespace engine
