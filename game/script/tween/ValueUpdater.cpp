/*
 * Supplies the arithmetic by which tweens move values and files it by type in the registry of
 * ValueUpdater. Each entry pairs a way to go between two values with a way to add an offset to
 * one. ValueTween copies its entry when it is built, so the registration has to come before the
 * first tween of a type; a tween built earlier keeps the fallback that jumps at the end.
 */
#include "game/script/tween/ValueUpdater.h"

#include <cmath>

#include "engine/math/Color.h"
#include "engine/math/Vectors.h"
#include "game/script/tween/RectOffset.h"

namespace ScriptEngine {

namespace {

template <class T>
T Add(const T& from, const T& offset) {
  return from + offset;
}

template <class T>
T Interpolate(const T& from, const T& to, float position) {
  // Not clamped: from 10 to 20, position 1.2 gives 22.
  return from + (to - from) * position;
}

// In single precision, rounded down.
template <class T>
T InterpolateWhole(const T& from, const T& to, float position) {
  // Down means towards minus infinity: from 0 to -10, position 0.25 gives -2.5 and so -3, not -2.
  return static_cast<T>(std::floor(static_cast<float>(to - from) * position + static_cast<float>(from)));
}

engine::Color InterpolateColor(const engine::Color& from, const engine::Color& to, float position) {
  return engine::LerpFree(from, to, position);
}

engine::Rect AddRect(const engine::Rect& from, const engine::Rect& offset) {
  return {from.X + offset.X, from.Y + offset.Y, from.Width + offset.Width, from.Height + offset.Height};
}

engine::Rect InterpolateRect(const engine::Rect& from, const engine::Rect& to, float position) {
  auto between = [position](float a, float b) { return engine::LerpFree(a, b, position); };
  return {between(from.X, to.X), between(from.Y, to.Y), between(from.Width, to.Width), between(from.Height, to.Height)};
}

RectOffset AddOffset(const RectOffset& from, const RectOffset& offset) {
  return {from.Left + offset.Left, from.Right + offset.Right, from.Top + offset.Top, from.Bottom + offset.Bottom};
}

// Halves go to the even neighbour.
RectOffset InterpolateOffset(const RectOffset& from, const RectOffset& to, float position) {
  // From 0 to 5, position 0.5 gives 2.5 and so 2; from 0 to 7 it gives 3.5 and so 4.
  auto between = [position](int a, int b) {
    return static_cast<int>(std::nearbyint(static_cast<float>(b - a) * position + static_cast<float>(a)));
  };
  return {between(from.Left, to.Left), between(from.Right, to.Right), between(from.Top, to.Top),
          between(from.Bottom, to.Bottom)};
}

}  // namespace

void RegisterStandardUpdaters() {
  ValueUpdater<int>::Register({InterpolateWhole<int>, Add<int>});
  ValueUpdater<int64_t>::Register({InterpolateWhole<int64_t>, Add<int64_t>});
  ValueUpdater<float>::Register({Interpolate<float>, Add<float>});
  ValueUpdater<double>::Register({Interpolate<double>, Add<double>});
  ValueUpdater<engine::Vec2>::Register({Interpolate<engine::Vec2>, Add<engine::Vec2>});
  ValueUpdater<engine::Vec3>::Register({Interpolate<engine::Vec3>, Add<engine::Vec3>});
  ValueUpdater<engine::Vec4>::Register({Interpolate<engine::Vec4>, Add<engine::Vec4>});
  // Rotations are combined by a product, not a sum, and its order matters: with the offset on the
  // left the result would be another rotation.
  ValueUpdater<engine::Quat>::Register(
      {engine::Slerp, [](const engine::Quat& from, const engine::Quat& offset) { return from * offset; }});
  ValueUpdater<engine::Rect>::Register({InterpolateRect, AddRect});
  ValueUpdater<RectOffset>::Register({InterpolateOffset, AddOffset});
  ValueUpdater<engine::Color>::Register({InterpolateColor, Add<engine::Color>});
}

}  // namespace ScriptEngine
