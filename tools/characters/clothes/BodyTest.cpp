/*
 * Dresses a body in each costume of the wardrobe and looks up the painted color at its points
 * between the knee joint and 1.4, to find how near these come to white or to the skin.
 */
#include <gtest/gtest.h>

#include "tools/characters/cast/Costume.h"
#include "tools/characters/clothes/Body.h"
#include "tools/characters/paint/Painting.h"

namespace characters {

namespace {

// What a swinging skirt shows is plainly neither skin nor white.
TEST(BodyTest, IsClothInAColorFromTheWaistToTheKnees) {
  const BodySkeleton& skeleton = SkeletonOfBodies();
  for (const Costume& costume : Wardrobe()) {
    SCOPED_TRACE(costume.Name());
    Sculpture body;
    MakeBody(body, skeleton, costume);
    const content::Picture colors = PaintColors(costume.Colors);
    float nearest = 1;
    int count = 0;
    for (const Point& point : body.Points()) {
      const bool isHand = std::abs(point.Place.x) > 0.3f;
      if (isHand || point.Place.y < skeleton[skeleton.Sides[0].Shin].y || point.Place.y > 1.4f) continue;
      const Vec3 color = InkAt(colors, PlaceInColors(point.Tint, point.Tip)).Color;
      for (Vec3 other : {Vec3(1, 1, 1), Rgb(costume.Colors.Skin)}) nearest = std::min(nearest, Length(color - other));
      count++;
    }
    // The nearest distance starts at 1 and would pass with no points at all, so enough of them
    // must have been looked at.
    EXPECT_GT(count, 80);
    EXPECT_GT(nearest, 0.4f);
  }
}

}  // namespace

}  // namespace characters
