#pragma once
#include "engine/math/Color.h"
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// A colour set: tints for the three areas of a mask texture, and the outline.
struct CostumeColorParameter {
  struct HueHolder {
    engine::Color Color{1, 1, 1, 1};
    float Hue = 0;
    float Brightness = 0;
    FIELDS(AS(C, Color), AS(H, Hue), AS(B, Brightness))
  };

  std::string Name;
  engine::Color Outline{1, 1, 1, 1};
  HueHolder Skin;     // the red of the mask
  HueHolder Costume;  // its green
  HueHolder Option;   // its blue

  // One that tints nothing.
  static engine::Rec<CostumeColorParameter> Create(const std::string& name) {
    return engine::Rec<CostumeColorParameter>::New({.Name = name});
  }
  engine::Rec<CostumeColorParameter> Replicate() const { return engine::Rec<CostumeColorParameter>::New(*this); }
  FIELDS(AS(N, Name), AS(O, Outline), AS(R, Skin), AS(G, Costume), AS(B, Option))
};

// The colour sets of a costume or a skin.
struct ColorParameterList {
  using Parameter = engine::Rec<CostumeColorParameter>;

  PresetList<CostumeColorParameter> P;

  int Count() const { return static_cast<int>(P.size()); }
  Parameter GetColorParameter(const std::string& key) const { return PickEntry(P, key); }
  Parameter GetColorParameter(int id) const { return PickEntry(P, id); }
  int IndexOf(const std::string& key) const { return IndexOfName(P, key); }
  bool Contains(const std::string& key) const { return IndexOf(key) >= 0; }

  void Add(const Parameter& parameter) { P.push_back(parameter); }
  void Remove(const std::string& key) {
    if (int index = IndexOf(key); index >= 0) P.erase(P.begin() + index);
  }
  void Update(int index, const Parameter& parameter) {
    if (index >= 0 && index < Count()) P[index] = parameter;
  }
  void Clear() { P.clear(); }
};

}  // namespace Corvane::Core3d
