#pragma once
#include <vector>

#include "engine/ui/PixelArea.h"

namespace engine {
class Camera;
class Graphic;
class SceneObject;
}  // namespace engine

// Where the parts of the user interface lie, found without drawing anything.
namespace engine::detail {

struct PaintedGraphic {
  engine::Graphic* Graphic;
  const engine::Camera* Offstage;  // the camera that draws it into a texture, none for the screen
  PixelArea Area, Opening;
  float GroupAlpha;
  bool TakesTouches;  // with the consent of its canvas and groups

  const SceneObject& Object() const;
  float Alpha() const;
  // What masks and the edges of the picture leave of it.
  PixelArea Shown() const;
  bool IsVisible() const;
};
// All live graphics, the one that is painted first at the front. Valid until the next frame.
std::vector<PaintedGraphic> PaintedGraphics();

// Where the texts in sight stand just now and how opaque they are, and how far the covers of a transition have opened:
// enough to tell whether anything slides, grows or fades. Pictures may glow or breathe for ever.
class ScreenPose {
public:
  static ScreenPose Now();
  // But for what no eye sees from one frame to the next.
  bool IsNear(const ScreenPose& other) const;

private:
  struct Part {
    Vec2 From, To;
    float Shown;  // 0 to 1
  };
  std::vector<Part> _parts;
};

}  // namespace engine::detail
