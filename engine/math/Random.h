#pragma once
#include <cstddef>
#include <cstdint>
#include <string>

#include "engine/math/Vectors.h"

// One generator for the whole game, for the game thread only. The same seed gives the same game on every machine.
namespace engine::Random {

void SetSeed(uint64_t seed);

// low ≤ r < high; low when there is nothing between them.
int Int(int low, int high);
// Both ends are possible.
float Float(float low, float high);
Vec3 InUnitBall();
Vec2 InUnitCircle();
// A version-4 identifier of 32 lower-case hexadecimal digits.
std::string Guid();

// Smooth noise in 0…1 that is the same in every run: 0.5 at whole coordinates.
float Perlin2(float x, float y);

// From the system, not from the seed: for keys and ciphers, on any thread.
std::string SecureBytes(size_t count);

}  // namespace engine::Random
