/*
 * Checks the camera's place by projecting each subject back onto the canvas and measuring the
 * smallest gap between its room and the edges of the free part, for three canvas shapes and three
 * yaws.
 */
#include "game/battle/direction/camera/CameraFraming.h"

#include <gtest/gtest.h>

namespace {

using namespace CameraFraming;

TEST(CameraFramingTest, AllSubjectsStandBetweenTheBarsAndNoNearerPlaceWouldDo) {
  const std::vector<Subject> subjects{{{-2, 0, 1}, 12, 12, 0, 30},
                                      {{-2, 1.8f, 1}, 60, 60, 90, 0},
                                      {{4, 0, -2}, 12, 12, 0, 30},
                                      {{4, 3, -2}, 130, 130, 70}};
  const engine::Vec2 canvases[] = {{1138, 640}, {1600, 640}, {1138, 1626}};
  for (engine::Vec2 canvas : canvases) {
    for (float yaw : {140, 180, 200}) {
      SCOPED_TRACE(testing::Message() << canvas.x << " x " << canvas.y << ", " << yaw);
      // Takes off 14 at either side, 140 below and 72 above: on 1138 x 640, x runs from -555 to
      // 555 and y from -180 to 248.
      engine::Rect free(14 - canvas.x / 2, 140 - canvas.y / 2, canvas.x - 28, canvas.y - 212);
      Lens lens{engine::Quat::FromEuler(8, yaw, 0), 35, canvas, free};
      auto roomLeft = [&](engine::Vec3 camera) {
        float room = canvas.x;
        for (const Subject& subject : subjects) {
          engine::Vec2 seen = Project(lens, camera, subject.Place);
          room = std::min({room, seen.x - subject.Left - free.X, free.Right() - seen.x - subject.Right,
                           seen.y - subject.Down - free.Y, free.Top() - seen.y - subject.Up});
        }
        return room;
      };
      engine::Vec3 camera = PlaceFor(lens, subjects);
      // Zero means that the tightest subject just touches an edge: below it something would be cut
      // off, above it the camera would stand too far away.
      EXPECT_NEAR(roomLeft(camera), 0, 0.1f);
      EXPECT_LT(roomLeft(camera + lens.Rotation * engine::Vec3{0, 0, 0.5f}), -1);
    }
  }
}

}  // namespace
