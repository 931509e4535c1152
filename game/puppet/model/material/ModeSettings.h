#pragma once
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// The pictures and the outline of one look of a face or of hair.
struct SettingHolder {
  Ref<engine::Texture> MainTexture, MaskTexture, GlowTexture;
  engine::Color Outline = engine::Color::Clear();
  FIELDS(MainTexture, MaskTexture, GlowTexture, Outline)
};
using FacialSettingHolder = SettingHolder;
using BurstSettingHolder = SettingHolder;

// The two looks of a piece of a facial puppet.
template <class T>
class FacialSettingBase {
public:
  using Mode = bool;

  T Normal, Fight;

  bool IsFight() const { return _isFight; }
  T& Setting() { return _isFight ? Fight : Normal; }
  // Only records it. Those who derive from this show it too.
  void ChangeMode(bool isFight) { _isFight = isFight; }

private:
  bool _isFight = false;
  FIELDS(Normal, Fight)
};

enum class BurstModeKind { Fight, Burst, ExMode };

inline BurstModeKind BurstOrFight(bool isBurst) { return isBurst ? BurstModeKind::Burst : BurstModeKind::Fight; }

// The three looks of a piece of a burst puppet.
template <class T>
class BurstSettingBase {
public:
  using ModeKind = BurstModeKind;
  using Mode = ModeKind;

  T Fight, Burst, ExMode;

  bool IsBurst() const { return _mode == ModeKind::Burst; }
  bool IsExMode() const { return _mode == ModeKind::ExMode; }
  T& Setting() { return IsExMode() ? ExMode : IsBurst() ? Burst : Fight; }
  // Only records it. Those who derive from this show it too.
  void ChangeMode(ModeKind mode) { _mode = mode; }

private:
  ModeKind _mode = ModeKind::Fight;
  FIELDS(Fight, Burst, ExMode)
};

}  // namespace Corvane::Core3d
