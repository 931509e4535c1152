/*
 * Checks the ranges of the random numbers, what the seed repeats, and the noise. The generator is
 * shared, so the tests that draw from it set a seed first and see the same numbers in each run.
 */
#include "engine/math/Random.h"

#include <gtest/gtest.h>

#include <limits>
#include <set>

#include "engine/text/Pattern.h"

using namespace engine;

TEST(Random, DrawsWithinItsBounds) {
  Random::SetSeed(7);
  std::set<int> drawn;
  for (int i = 0; i < 200; i++) drawn.insert(Random::Int(-1, 3));
  EXPECT_EQ(drawn, (std::set<int>{-1, 0, 1, 2}));
  EXPECT_EQ(Random::Int(5, 5), 5);
  EXPECT_EQ(Random::Int(5, 2), 5);
  constexpr int Least = std::numeric_limits<int>::min(), Most = std::numeric_limits<int>::max();
  // Bit 1 stands for a negative number, bit 2 for another; 3 means that both came up.
  int sides = 0;
  for (int i = 0; i < 100; i++) sides |= Random::Int(Least, Most) < 0 ? 1 : 2;
  EXPECT_EQ(sides, 3);
  for (int i = 0; i < 1000; i++) {
    float part = Random::Float(2, 3);
    EXPECT_TRUE(part >= 2 && part <= 3);
    // The points are accepted by their squared length, so the root gets a little room.
    EXPECT_LE(Length(Random::InUnitBall()), 1.0001f);
    EXPECT_LE(Length(Random::InUnitCircle()), 1.0001f);
  }
}

TEST(Random, TheSeedDecidesTheGameAndNotTheKeys) {
  Random::SetSeed(42);
  int number = Random::Int(0, 1 << 30);
  std::string guid = Random::Guid(), key = Random::SecureBytes(16);
  EXPECT_NE(Random::Guid(), guid);
  // The draws must follow in the same order as after the first SetSeed: the number, then the
  // identifier. SecureBytes takes nothing from the generator.
  Random::SetSeed(42);
  EXPECT_EQ(Random::Int(0, 1 << 30), number);
  EXPECT_EQ(Random::Guid(), guid);
  EXPECT_NE(Random::SecureBytes(16), key);
  EXPECT_TRUE(RegexMatch(guid, "^[0-9a-f]{12}4[0-9a-f]{3}[89ab][0-9a-f]{15}$")) << guid;
}

TEST(Random, NoiseIsSmoothAndFillsItsRange) {
  // At a whole coordinate the nearest corner adds 0 and the others have no weight.
  EXPECT_EQ(Random::Perlin2(3, -8), 0.5f);
  float least = 1, most = 0, before = Random::Perlin2(-20, 0);
  // The walk crosses 0 and 256, where the pattern starts again, so a seam would show as a jump.
  for (float x = -20; x < 300; x += 0.01f) {
    float noise = Random::Perlin2(x, 0);  // cameras and wind walk along this line
    EXPECT_LT(std::abs(noise - before), 0.03f) << x;
    least = std::min(least, noise);
    most = std::max(most, noise);
    before = noise;
  }
  EXPECT_TRUE(least >= 0 && least < 0.3f) << least;
  EXPECT_TRUE(most <= 1 && most > 0.7f) << most;
  EXPECT_EQ(Random::Perlin2(std::numeric_limits<float>::infinity(), 0), 0.5f);
}
