/*
 * Checks a change of one blend shape, makes its curve and runs it frame by frame. Begin refuses
 * before it touches the routine, so a refused call leaves a running change alone.
 */
#include "game/puppet/model/expression/BlendShapeChanger.h"

#include "engine/render/SkinnedRenderer.h"

namespace Corvane::Core3d {

void BlendShapeChangerBase::Begin(engine::Callback callback) {
  if (!Skin) return engine::Log::Info("Skin を指定してください");
  if (Index < 0 || Index >= Skin->ShapeCount()) return engine::Log::Info("不正なIndexです");
  // Curves run from 0 to 1, shapes from 0 to 100: from 30 to 80 in 2 seconds gives the keys (0,
  // 0.3) and (2, 0.8).
  float from = Skin->Shape(Index) / 100, to = Weight / 100;
  if (Kind == ChangeKind::Linear) ChangeCurve = engine::Curve::Linear(0, from, Time, to);
  if (Kind == ChangeKind::EaseInOut) ChangeCurve = engine::Curve::EaseInOut(0, from, Time, to);
  if (ChangeCurve.Keys().empty()) return engine::Log::Info("Curve を指定してください");
  _change.Start(*this, ChangeBlendShape(std::move(callback)));
}

engine::Routine BlendShapeChangerBase::ChangeBlendShape(engine::Callback callback) {
  const float endTime = ChangeCurve.Keys().back().Time, startWeight = Skin->Shape(Index);
  for (bool isInverse : {false, true}) {
    if (isInverse && Mode != PlayMode::PingPong) break;
    float elapsed = 0;
    // Steps at least once, so a time of 0 still sets the end weight.
    do {
      elapsed += engine::Time::Delta();
      float weight = 100 * ChangeCurve.At(isInverse ? endTime - elapsed : elapsed);
      if (isInverse && endTime <= 0) weight = startWeight;  // a curve without length has lost its first key
      if (Skin) Skin->SetShape(Index, engine::Clamp(weight, 0.0f, 100.0f));
      co_await engine::NextFrame();
    } while (elapsed < endTime);
  }
  // The slot is given up before the callback, which may want this changer again.
  _change.Release();
  callback();
}

}  // namespace Corvane::Core3d
