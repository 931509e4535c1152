/*
 * Moves texture offsets in a renderer's material each frame. OnStart takes the material and asks
 * the subclass for its scrollers, OnActivate puts them back to their starts, and OnUpdate
 * subtracts speed times frame time and writes the result. The subclasses differ only in how they
 * build that list.
 */
#include "game/stage/effects/EffectScrollTexture.h"

#include "engine/app/Time.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Renderer.h"

namespace Corvane::Effect {

REGISTER(EffectScrollTexture);
REGISTER(EffectScrollMultiTexture);
REGISTER(EffectScrollMultiTexture2);

void TextureScroller::OnStart() {
  if (auto renderer = SceneObject()->Get<engine::Renderer>()) _material = renderer->Material();
  _uvScrollers = CreateScrollers();
  // The list has only now been built, so an earlier activation could not reset it. Without this
  // call the first scroll would ignore UvStart.
  OnActivate();
}

void TextureScroller::OnActivate() {
  for (UvScroller& scroller : _uvScrollers) scroller.Reset();
}

void TextureScroller::OnUpdate() {
  if (!_material) return;
  for (UvScroller& scroller : _uvScrollers) {
    scroller.UvOffset = scroller.UvOffset - scroller.ScrollSpeed * engine::Time::Delta();
    _material->SetTextureOffset(scroller.PropertyId, scroller.UvOffset);
  }
}

void TextureScroller::OnRemove() { engine::Destroy(_material); }

TextureScroller::UvScroller EffectScrollTexture::ScrollerOf(const char* texture) const {
  return {engine::PropertyId(texture), {StartU, StartV}, {SpeedU, SpeedV}};
}

std::vector<TextureScroller::UvScroller> EffectScrollMultiTexture2::CreateScrollers() const {
  auto at = [](const std::vector<engine::Vec2>& list, size_t i) {
    return list.empty() ? engine::Vec2() : list[std::min(i, list.size() - 1)];
  };
  std::vector<UvScroller> scrollers;
  // Without any speed there are no scrollers at all, while a missing start only means the default
  // one.
  for (size_t i = 0; i < TextureList.size() && !ScrollSpeedList.empty(); i++) {
    scrollers.push_back({engine::PropertyId(TextureList[i]), at(ScrollStartList, i), at(ScrollSpeedList, i)});
  }
  return scrollers;
}

}  // namespace Corvane::Effect
