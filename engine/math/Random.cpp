#include "engine/math/Random.h"

#include <openssl/rand.h>

#include <array>
#include <cmath>
#include <random>
#include <stdexcept>

#include "engine/files/Hex.h"

namespace engine::Random {

namespace {

std::mt19937_64& Generator() {
  static std::mt19937_64 generator{std::random_device()()};
  return generator;
}

// The standard library's distributions differ from machine to machine, its generators do not.
uint32_t Next() { return static_cast<uint32_t>(Generator()() >> 32); }

constexpr std::array<uint8_t, 256> ShuffledBytes() {
  std::array<uint8_t, 256> bytes{};
  for (int i = 0; i < 256; i++) bytes[i] = static_cast<uint8_t>(i);
  uint32_t state = 12345;
  for (int i = 255; i > 0; i--) {
    state = state * 1664525 + 1013904223;
    std::swap(bytes[i], bytes[(state >> 8) % (i + 1)]);
  }
  return bytes;
}

// What the corner of a cell adds at a place that lies (x, y) away from it: its slope points in one of eight directions,
// none of them along an axis, so that the noise also moves on a walk along whole coordinates.
float Corner(int column, int row, float x, float y) {
  static constexpr std::array<uint8_t, 256> Order = ShuffledBytes();
  int direction = Order[(Order[column & 255] + row) & 255] & 7;
  float far = 0.92387953f, near = 0.38268343f;
  float across = direction & 1 ? far : near, up = direction & 1 ? near : far;
  return (direction & 2 ? across : -across) * x + (direction & 4 ? up : -up) * y;
}

float Smooth(float t) { return t * t * t * (t * (t * 6 - 15) + 10); }

}  // namespace

void SetSeed(uint64_t seed) { Generator().seed(seed); }

int Int(int low, int high) {
  if (high <= low) return low;
  uint32_t range = static_cast<uint32_t>(high) - static_cast<uint32_t>(low);
  uint32_t surplus = (0 - range) % range;  // numbers that would make some results likelier than others
  uint32_t number = Next();
  while (number < surplus) number = Next();
  return static_cast<int>(static_cast<uint32_t>(low) + number % range);
}

float Float(float low, float high) {
  double part = Next() / 4294967295.0;
  return static_cast<float>(low + (static_cast<double>(high) - low) * part);
}

Vec3 InUnitBall() {
  while (true) {
    float x = Float(-1, 1), y = Float(-1, 1), z = Float(-1, 1);
    if (Vec3 point{x, y, z}; Dot(point, point) <= 1) return point;
  }
}

Vec2 InUnitCircle() {
  while (true) {
    float x = Float(-1, 1), y = Float(-1, 1);
    if (Vec2 point{x, y}; Dot(point, point) <= 1) return point;
  }
}

std::string Guid() {
  std::string guid;
  for (int i = 0; i < 4; i++) {
    uint32_t bits = Next();
    for (int shift = 28; shift >= 0; shift -= 4) guid += HexDigits[bits >> shift & 15];
  }
  guid[12] = '4';                       // the version
  guid[16] = HexDigits[8 + Int(0, 4)];  // the variant
  return guid;
}

float Perlin2(float x, float y) {
  if (!std::isfinite(x) || !std::isfinite(y)) return 0.5f;
  x -= std::floor(x / 256) * 256;  // the pattern repeats
  y -= std::floor(y / 256) * 256;
  int column = static_cast<int>(x), row = static_cast<int>(y);
  x -= column;
  y -= row;
  float across = Smooth(x);
  float low = LerpFree(Corner(column, row, x, y), Corner(column + 1, row, x - 1, y), across);
  float high = LerpFree(Corner(column, row + 1, x, y - 1), Corner(column + 1, row + 1, x - 1, y - 1), across);
  constexpr float Greatest = 0.70710678f;
  return Lerp(0, 1, 0.5f + LerpFree(low, high, Smooth(y)) / (2 * Greatest));
}

std::string SecureBytes(size_t count) {
  std::string bytes(count, '\0');
  if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), static_cast<int>(count)) != 1) {
    throw std::runtime_error("the system gives no random bytes");
  }
  return bytes;
}

}  // namespace engine::Random
