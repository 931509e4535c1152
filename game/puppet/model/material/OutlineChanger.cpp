/*
 * Pulses the outline of a set of materials and puts their own outlines back afterwards. Starting
 * records the colour and width of each living material; a routine then moves one factor between 0
 * and 1 and blends every recorded material by it. The records are the only way back, so they are
 * kept until the blink is stopped.
 */
#include "game/puppet/model/material/OutlineChanger.h"

#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

void OutlineChanger::StartBlink(const MaterialList& materials, engine::Color color, float startWidth, float widthMin,
                                float widthMax, float speed) {
  using Property = MaterialSource::Property;
  // A blink that still runs is undone first; otherwise its half-swung colours would be recorded
  // below as the materials' own.
  StopBlink();
  _color = color;
  _widthMin = widthMin;
  _widthMax = widthMax;
  _speed = speed;
  for (const Ref<engine::Material>& material : Living(materials)) {
    _originals.push_back(
        {material, material->GetColor(Property::OutlineColor), material->GetFloat(Property::OutlineWidth)});
  }
  float range = widthMax - widthMin;
  if (range == 0) engine::Log::Warning("The outline blinks between two equal widths");
  _blink.Start(*this, Blink(range == 0 ? 0 : engine::Clamp(startWidth, widthMin, widthMax) / range));
}

void OutlineChanger::StopBlink() {
  _blink.Stop();
  // The list is emptied as it is taken, so a second stop writes nothing.
  for (const Original& original : std::exchange(_originals, {})) {
    SetColor(original.Material, original.Color);
    SetWidth(original.Material, original.Width);
  }
}

void OutlineChanger::EndBlink() {
  StopBlink();
  engine::Destroy(this);
}

void OutlineChanger::SetColor(const Ref<engine::Material>& material, engine::Color color) {
  if (material) material->SetColor(MaterialSource::Property::OutlineColor, color);
}

void OutlineChanger::SetWidth(const Ref<engine::Material>& material, float width) {
  if (material) material->SetFloat(MaterialSource::Property::OutlineWidth, width);
}

engine::Routine OutlineChanger::Blink(float factor) {
  while (true) {
    co_await engine::NextFrame();
    factor = engine::Clamp(factor + _speed, 0.0f, 1.0f);
    ShowFactor(factor);
    // At speed 0.25 the factor goes from 0 over 0.25, 0.5 and 0.75 to 1, rests, and falls again.
    if ((_speed > 0 && factor >= 1) || (_speed < 0 && factor <= 0)) {
      co_await engine::Seconds(WeightValue);
      _speed = -_speed;
    }
  }
}

void OutlineChanger::ShowFactor(float factor) const {
  for (const Original& original : _originals) {
    SetColor(original.Material, engine::Lerp(original.Color, _color, factor));
    SetWidth(original.Material, engine::Lerp(_widthMin, _widthMax, factor));
  }
}

}  // namespace Corvane::Core3d
