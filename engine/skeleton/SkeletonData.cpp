#include "engine/skeleton/SkeletonData.h"

#include <algorithm>

namespace engine {

const Animation2D::Key& Animation2D::Channel::KeyAt(float time) const {
  auto next =
      std::upper_bound(Keys.begin() + 1, Keys.end(), time, [](float t, const Key& key) { return t < key.Time; });
  return next[-1];
}

Vec4 Animation2D::Channel::ValueAt(float time) const {
  const Key& from = KeyAt(time);
  if (&from == &Keys.back() || time <= from.Time) return from.Value;
  const Key& to = (&from)[1];
  float share = from.Ease((time - from.Time) / (to.Time - from.Time));
  Vec4 a = from.Value, b = to.Value;
  return {LerpFree(a.x, b.x, share), LerpFree(a.y, b.y, share), LerpFree(a.z, b.z, share), LerpFree(a.w, b.w, share)};
}

const Skin2D* SkeletonData::FindSkin(std::string_view name) const {
  int index = detail::IndexOfName(Skins, name);
  return index < 0 ? nullptr : &Skins[index];
}

const Animation2D* SkeletonData::FindAnimation(std::string_view name) const {
  int index = detail::IndexOfName(Animations, name);
  return index < 0 ? nullptr : &Animations[index];
}

int SkeletonData::FindBone(std::string_view name) const { return detail::IndexOfName(Bones, name); }

}  // namespace engine
