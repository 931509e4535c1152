#pragma once
#include <optional>
#include <tuple>

#include "engine/files/Resources.h"
#include "engine/math/Color.h"
#include "engine/render/Texture.h"

namespace engine {

class ColorGrading {
public:
  // In percent: 0 changes nothing, -100 is black, 100 twice as bright.
  float Brightness() const { return _brightness; }
  void SetBrightness(float percent) { _brightness = percent; }
  // Which colour to show for each: as many squares side by side as one is high. Red grows to the right, green
  // downwards, blue from square to square. A picture of other measures changes nothing.
  const Ref<Texture>& Lut() const { return _lut; }
  void SetLut(const Ref<Texture>& lut) { _lut = lut; }
  FIELDS(AS(Brightness, _brightness), AS(Lut, _lut))

private:
  float _brightness = 0;
  Ref<Texture> _lut;
};

// The noise of old film.
class Grain {
public:
  // 0…1
  float Intensity() const { return _intensity; }
  void SetIntensity(float intensity) { _intensity = intensity; }
  FIELDS(AS(Intensity, _intensity))

private:
  float _intensity = 0.3f;
};

// Colours the corners.
class Vignette {
public:
  engine::Color Color() const { return _color; }
  void SetColor(engine::Color color) { _color = color; }
  // 0…1
  float Intensity() const { return _intensity; }
  void SetIntensity(float intensity) { _intensity = intensity; }
  FIELDS(AS(Color, _color), AS(Intensity, _intensity))

private:
  engine::Color _color = engine::Color::Black();
  float _intensity = 0.6f;
};

// What a volume does to the picture: <PostProfile><Record id="ColorGrading" Brightness="10"/></PostProfile>
class PostProfile : public DataAsset {
public:
  // With settings of its own.
  static Ref<PostProfile> Copy(const Ref<PostProfile>& source);

  // ColorGrading, Grain or Vignette; none when the profile lacks it. They end with the profile.
  template <class T>
  Ref<T> Get() {
    std::optional<T>& setting = std::get<std::optional<T>&>(std::tie(_colorGrading, _grain, _vignette));
    return setting ? Ref<T>(&*setting, Ref<PostProfile>(this).Raw()) : Ref<T>();
  }
  FIELDS(AS(ColorGrading, _colorGrading), AS(Grain, _grain), AS(Vignette, _vignette))

private:
  std::optional<ColorGrading> _colorGrading;
  std::optional<Grain> _grain;
  std::optional<Vignette> _vignette;
};

}  // namespace engine
