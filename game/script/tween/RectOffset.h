#pragma once

namespace ScriptEngine {

// How far a rectangle's edges stand off from those around it, in whole units.
struct RectOffset {
  int Left = 0, Right = 0, Top = 0, Bottom = 0;
  bool operator==(const RectOffset&) const = default;
};

}  // namespace ScriptEngine
