#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

namespace Corvane::Effect {

// Scrolls textures in a material of its renderer's own, against their speeds. Each activation begins at the start.
class TextureScroller : public engine::Component {
public:
  struct UvScroller {
    int PropertyId = 0;
    engine::Vec2 UvStart, ScrollSpeed, UvOffset;
    void Reset() { UvOffset = UvStart; }
  };

  void OnStart() override;
  void OnActivate() override;
  void OnUpdate() override;
  void OnRemove() override;

private:
  virtual std::vector<UvScroller> CreateScrollers() const = 0;

  engine::Ref<engine::Material> _material;
  std::vector<UvScroller> _uvScrollers;
  FIELDS()
};

// The main texture.
class EffectScrollTexture : public TextureScroller {
public:
  float StartU = 0, StartV = 0;
  float SpeedU = 0, SpeedV = 0;  // textures a second

protected:
  UvScroller ScrollerOf(const char* texture) const;

private:
  std::vector<UvScroller> CreateScrollers() const override { return {ScrollerOf("_MainTex")}; }
  FIELDS_ON(TextureScroller, StartU, StartV, SpeedU, SpeedV)
};

// The two layers over it, together.
class EffectScrollMultiTexture : public EffectScrollTexture {
  std::vector<UvScroller> CreateScrollers() const override { return {ScrollerOf("_AddTex"), ScrollerOf("_MulTex")}; }
  FIELDS_ON(EffectScrollTexture)
};

// Any textures, each by itself. A list that is shorter than that of the names repeats its last entry.
class EffectScrollMultiTexture2 : public TextureScroller {
public:
  std::vector<std::string> TextureList;
  std::vector<engine::Vec2> ScrollStartList, ScrollSpeedList;

private:
  std::vector<UvScroller> CreateScrollers() const override;
  FIELDS_ON(TextureScroller, TextureList, ScrollStartList, ScrollSpeedList)
};

}  // namespace Corvane::Effect
