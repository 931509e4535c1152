#pragma once
#include <vector>

#include "engine/math/Vectors.h"

// Finds where a camera must stand so that all that matters lies on the free part of the screen, whatever the formation,
// the size of a creature and the shape of the window.
namespace CameraFraming {

// A point of the world, and the room that is shown around it. Units of the canvas.
struct Subject {
  engine::Vec3 Place;
  float Left = 0, Right = 0, Up = 0, Down = 0;
};
struct Lens {
  engine::Quat Rotation;
  float FieldOfView = 60;  // from bottom to top, in degrees
  engine::Vec2 Canvas;     // its size
  engine::Rect Free;       // the part without bars, from the middle of the canvas
};

// The nearest such place. The free part must hold the room of each subject.
engine::Vec3 PlaceFor(const Lens& lens, const std::vector<Subject>& subjects);
// Of a point, from the middle of the canvas.
engine::Vec2 Project(const Lens& lens, engine::Vec3 camera, engine::Vec3 point);

}  // namespace CameraFraming
