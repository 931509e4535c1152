/*
 * Checks the math types against results worked out by hand and by round trips, through Euler
 * angles and back or through a matrix and its inverse. Random input follows a fixed seed, so that
 * a failure can be repeated. Results of turns and matrices get a small tolerance, while zero input
 * is mostly compared exactly.
 */
#include "engine/math/Vectors.h"

#include <gtest/gtest.h>

#include "engine/math/Random.h"

using namespace engine;

namespace {

// Fails for a not-a-number too, since no comparison with one holds.
void ExpectNear(Vec3 actual, Vec3 expected, float error = 0.0001f) {
  EXPECT_LE(Distance(actual, expected), error) << actual.x << " " << actual.y << " " << actual.z << " is not "
                                               << expected.x << " " << expected.y << " " << expected.z;
}

// Which draw becomes which angle is left open by the language, so use this only for rules that
// hold for every turn.
Quat RandomTurn() { return Quat::FromEuler(Random::Float(0, 360), Random::Float(0, 360), Random::Float(0, 360)); }

}  // namespace

TEST(Vectors, TurnsAboutZThenXThenY) {
  ExpectNear(Quat::FromEuler(0, 90, 0) * Vec3{0, 0, 1}, {1, 0, 0});
  // A positive angle about x looks down: +z goes to -y.
  ExpectNear(Quat::FromEuler(90, 0, 0) * Vec3{0, 0, 1}, {0, -1, 0});
  ExpectNear(Quat::FromEuler(0, 0, 90) * Vec3{1, 0, 0}, {0, 1, 0});
  // z brings x to y, x brings that to z, y brings that to x.
  ExpectNear(Quat::FromEuler(90, 90, 90) * Vec3{1, 0, 0}, {1, 0, 0});
}

TEST(Vectors, EulerAnglesLeadBackToTheSameTurn) {
  Random::SetSeed(1);
  for (int i = 0; i < 200; i++) {
    Quat turn = RandomTurn();
    Vec3 euler = turn.Euler();
    // Compares the turns, not the angles, because different angles can describe the same turn.
    EXPECT_LT(Angle(turn, Quat::FromEuler(euler)), 0.2f);
    for (float angle : {euler.x, euler.y, euler.z}) EXPECT_TRUE(angle >= 0 && angle <= 360);
  }
  ExpectNear(Quat::FromEuler(10, 200, 330).Euler(), {10, 200, 330}, 0.01f);
  // With x at 90 or 270, y and z turn about the same line, so only their combination is known. The
  // whole of it is expected in y.
  ExpectNear(Quat::FromEuler(90, 30, 0).Euler(), {90, 30, 0}, 0.1f);
  ExpectNear(Quat::FromEuler(270, 30, 0).Euler(), {270, 30, 0}, 0.1f);
}

TEST(Vectors, LooksAlongADirection) {
  struct Case {
    Vec3 Forward, Up;
  };
  for (auto& [forward, up] : {Case{{0, 0, 1}, {0, 1, 0}}, Case{{3, -1, -2}, {0, 1, 0}}, Case{{0, 5, 0}, {0, 1, 0}},
                              Case{{-1, 0, 0}, {0, 0, 1}}}) {
    Quat turn = Quat::LookRotation(forward, up);
    ExpectNear(turn * Vec3{0, 0, 1}, Normalize(forward));
    // Up is only a hint: it can't be met exactly unless it is perpendicular to forward. It is
    // enough that the view isn't upside down; for {0, 5, 0}, parallel to up, the product is about
    // 0.
    EXPECT_GE(Dot(turn * Vec3{0, 1, 0}, up), -0.0001f);
  }
}

TEST(Vectors, InverseUndoesAMatrix) {
  Random::SetSeed(2);
  for (int i = 0; i < 100; i++) {
    // The first scale runs from 1 to 10.9 and none is 0, so an inverse exists each time.
    Mat4 placement = Mat4::Placement(Random::InUnitBall() * 100, RandomTurn(), {1 + i * 0.1f, 0.5f, 2});
    Vec3 point = Random::InUnitBall() * 10;
    ExpectNear(Inverse(placement).Point(placement.Point(point)), point, 0.001f);
  }
  Mat4 view = Mat4::Perspective(60, 1.5f, 0.3f, 100);
  // Nothing is divided by w between the two products, so x, y and z come back directly.
  Vec4 seen = Inverse(view) * (view * Vec4{1, 2, 30, 1});
  ExpectNear({seen.x, seen.y, seen.z}, {1, 2, 30}, 0.01f);
}

TEST(Vectors, NothingBecomesNotANumber) {
  Vec3 zero, x{1, 0, 0};
  EXPECT_EQ(Normalize(zero), zero);
  EXPECT_EQ(Angle(zero, x), 0);
  EXPECT_EQ(Angle(x, x), 0);
  EXPECT_EQ(Quat::AxisAngle(zero, 90), Quat());
  EXPECT_EQ(Quat::LookRotation(zero), Quat());
  ExpectNear(Quat::FromTo(x, -x) * x, -x);
  // Opposite directions leave the axis of the turn open. Both x and y are tried, as a helper axis
  // fixed to one of them would fail there.
  ExpectNear(Quat::FromTo({0, 1, 0}, {0, -1, 0}) * Vec3{0, 1, 0}, {0, -1, 0});
}

TEST(Vectors, BlendsTurnsOnTheShortWay) {
  Quat from = Quat::FromEuler(0, 350, 0), to = Quat::FromEuler(0, 10, 0);
  // Across 0 the way is 20 degrees, a quarter of it 5: 355. The long way would have led to 265.
  ExpectNear(Slerp(from, to, 0.25f).Euler(), {0, 355, 0}, 0.01f);
  EXPECT_LT(Angle(NLerp(from, to, 0.5f), Quat()), 0.1f);
  EXPECT_LT(Angle(Slerp(from, to, 7), to), 0.1f);
}
