#pragma once
#include "engine/math/Curve.h"
#include "engine/math/Numbers.h"
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// Moves one blend shape from where it is to a weight, or there and back, by a step in every frame.
class BlendShapeChangerBase : public engine::Component {
public:
  // Curve takes the ChangeCurve as it is.
  enum class ChangeKind { Linear, EaseInOut, Curve };
  enum class PlayMode { Once, PingPong };

  Ref<engine::SkinnedRenderer> Skin;
  int Index = 0;
  float Weight = 0;           // 0…100
  float Time = 0;             // seconds of one way
  engine::Curve ChangeCurve;  // hundreds of weight over seconds
  ChangeKind Kind = ChangeKind::Linear;
  PlayMode Mode = PlayMode::Once;

  bool IsRunning() const { return _change.IsRunning(); }
  // The callback comes when the change has ended by itself; never after a refusal, which is logged.
  void Begin(engine::Callback callback);
  void Stop() { _change.Stop(); }

private:
  engine::Routine ChangeBlendShape(engine::Callback callback);

  RoutineSlot _change;
};

class BlendShapeChanger : public BlendShapeChangerBase {
public:
  BlendShapeChanger& SetSkin(const Ref<engine::SkinnedRenderer>& skin) { return Set(Skin, skin); }
  BlendShapeChanger& SetIndex(int index) { return Set(Index, index); }
  BlendShapeChanger& EndWeight(float weight) { return Set(Weight, engine::Clamp(weight, 0.0f, 100.0f)); }
  BlendShapeChanger& EndTime(float time) { return Set(Time, std::max(time, 0.0f)); }
  BlendShapeChanger& SetCurve(const engine::Curve& curve) { return Set(ChangeCurve, curve); }
  BlendShapeChanger& SetChangeType(ChangeKind kind) { return Set(Kind, kind); }
  BlendShapeChanger& SetPlayMode(PlayMode mode) { return Set(Mode, mode); }

private:
  template <class T>
  BlendShapeChanger& Set(T& field, const T& value) {
    field = value;
    return *this;
  }
};

}  // namespace Corvane::Core3d
