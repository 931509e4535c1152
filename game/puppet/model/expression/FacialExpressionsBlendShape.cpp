/*
 * Spreads an expression over the shapes of the face's meshes, with one BlendShapeChanger for each
 * shape that moves over time, and runs loops for blinking and speaking beside it. Initialization
 * has to come first, as it finds the meshes and the parent on which the routines run. A counter of
 * running changers tells when an expression has arrived; the blink loop waits for it too.
 * Expressions and blinks draw their changers from one pool.
 */
#include "game/puppet/model/expression/FacialExpressionsBlendShape.h"

#include "engine/math/Random.h"
#include "engine/render/SkinnedRenderer.h"

namespace Corvane::Core3d {

namespace {

using ShapeParameters = std::vector<FacialExpressionsData::FacialExpressions::Parameter>;

// Ties a mesh of the face to its part of an expression by member pointers, so that one loop can
// serve them all. A mesh without a row in the table below is not found, changed or reset.
struct FaceCategory {
  using Meshes = FacialExpressionsBlendShape::SkinnedMeshHolder;
  using Face = FacialExpressionsBlendShape::FaceEntity;

  const char* GroupName;
  FacialExpressionsBlendShape::Skin Meshes::*Mesh;
  ShapeParameters Face::*Parameters;
};

constexpr FaceCategory FaceCategories[] = {
    {"eyebrow_grp", &FaceCategory::Meshes::EyeBrow, &FaceCategory::Face::EyeBrow},
    {"eye_grp", &FaceCategory::Meshes::EyeLid, &FaceCategory::Face::EyeLid},
    {"eyehigL_grp", &FaceCategory::Meshes::EyeHigL, &FaceCategory::Face::EyeHigL},
    {"eyeirsL_grp", &FaceCategory::Meshes::EyeIrsL, &FaceCategory::Face::EyeIrsL},
    {"eyehigR_grp", &FaceCategory::Meshes::EyeHigR, &FaceCategory::Face::EyeHigR},
    {"eyeirsR_grp", &FaceCategory::Meshes::EyeIrsR, &FaceCategory::Face::EyeIrsR},
    {"mouth_grp", &FaceCategory::Meshes::Mouth, &FaceCategory::Face::Mouth}};

constexpr int MouthOpenings = 5;  // from shut to wide open

// Where a shape is named twice, the first entry counts.
float TargetWeight(const ShapeParameters& parameters, int shape) {
  auto found = std::ranges::find(parameters, shape, &ShapeParameters::value_type::Index);
  return found == parameters.end() ? 0 : static_cast<float>(found->Value);
}

}  // namespace

void FacialExpressionsBlendShape::Initialization(engine::Component& parent) {
  _parent = parent;
  std::vector<Skin> meshes = parent.SceneObject()->GetBelow<engine::SkinnedRenderer>(true);
  for (const FaceCategory& category : FaceCategories)
    _holder.*category.Mesh = GetHolderParameter(category.GroupName, meshes);
}

auto FacialExpressionsBlendShape::GetHolderParameter(std::string_view groupName, const std::vector<Skin>& meshes)
    -> Skin {
  // Runs from the back, so that the last matching mesh wins. The group may stand anywhere in a
  // shape's name.
  for (auto mesh = meshes.rbegin(); mesh != meshes.rend(); ++mesh) {
    for (int i = 0; i < (*mesh)->ShapeCount(); i++) {
      if ((*mesh)->ShapeName(i).find(groupName) != std::string::npos) return *mesh;
    }
  }
  return {};
}

void FacialExpressionsBlendShape::Change(const FaceEntity& faceEntity, float duration, ChangeKind kind,
                                         engine::Callback callback) {
  // What is on its way would end on the weights of the old expression, and a blink would open the lids to them.
  Stop();
  _callbackCount = 0;
  // The callback of a change that was still on its way is replaced here and does not come any
  // more.
  _callback = std::move(callback);
  const engine::Callback countDown(*_parent, [this] { CountDown(); });
  for (const FaceCategory& category : FaceCategories) {
    const Skin& mesh = _holder.*category.Mesh;
    for (int i = 0; mesh && i < mesh->ShapeCount(); i++) {
      float target = TargetWeight(faceEntity.*category.Parameters, i);
      if (duration <= 0) {
        mesh->SetShape(i, target);
        continue;
      }
      // Counted before Begin, so that the number is complete before the first changer can report
      // its end.
      _callbackCount++;
      BlendShapeChanger& changer = IdleChanger().SetSkin(mesh).SetIndex(i).EndWeight(target).EndTime(duration);
      changer.SetChangeType(kind).SetPlayMode(BlendShapeChanger::PlayMode::Once).Begin(countDown);
    }
  }
  // Emptied before it is called: a callback that starts another Change stores its own here, which
  // must survive.
  if (duration <= 0) std::exchange(_callback, {})();
}

void FacialExpressionsBlendShape::CountDown() {
  // With three shapes the count goes 2, 1, 0, and the third end calls back.
  if (--_callbackCount < 1) std::exchange(_callback, {})();
}

// Begin the changer before asking for another: until it runs, the same one is handed out again.
// The pool grows only when all are busy.
BlendShapeChanger& FacialExpressionsBlendShape::IdleChanger() {
  for (const Ref<BlendShapeChanger>& changer : _changerList) {
    if (!changer->IsRunning()) return *changer;
  }
  return *_changerList.emplace_back(_parent->SceneObject()->Add<BlendShapeChanger>());
}

// Sets weights at once but stops no changer; one that is running writes its shape again at its
// next step.
void FacialExpressionsBlendShape::Reset() {
  for (const FaceCategory& category : FaceCategories) {
    const Skin& mesh = _holder.*category.Mesh;
    for (int i = 0; mesh && i < mesh->ShapeCount(); i++) mesh->SetShape(i, 0);
  }
}

void FacialExpressionsBlendShape::Stop() {
  for (const Ref<BlendShapeChanger>& changer : _changerList) changer->Stop();
  _callbackCount = 0;
  // A stopped changer does not call back, so the blink loop would wait for this one forever if it
  // were kept.
  _blink.Changer = {};
}

void FacialExpressionsBlendShape::Blink() {
  if (IsBlink()) return;
  _blink.PauseFlag = false;
  _blink.Loop.Start(*_parent, BlinkLoop(*_parent, this));
}

engine::Routine FacialExpressionsBlendShape::BlinkLoop(engine::Component& parent, FacialExpressionsBlendShape* self) {
  BlinkHolder& blink = self->_blink;
  while (true) {
    // The pace is read anew for each wait, so a new setting counts from the next blink.
    co_await engine::Seconds(engine::Random::Float(blink.Pace.CloseIntervalMin, blink.Pace.CloseIntervalMax));
    // On the way it would return to a weight that is none.
    while (self->_callbackCount > 0) co_await engine::NextFrame();
    BlendShapeChanger& changer = self->IdleChanger().SetSkin(self->_holder.EyeLid).SetIndex(blink.ShapeIndex);
    // Half the time for each way: 0.1 seconds close the lids in 0.05 and open them in 0.05.
    // PingPong leads back to the weight of the expression, such as 30 to 100 to 30.
    changer.EndWeight(100).EndTime(blink.Pace.Time / 2).SetChangeType(ChangeKind::EaseInOut);
    changer.SetPlayMode(BlendShapeChanger::PlayMode::PingPong).Begin({parent, [&blink] { blink.Changer = {}; }});
    // Begin refuses when the face has no lids or lacks the shape. Changer then stays empty and the
    // loop goes on instead of waiting for an end that does not come.
    if (changer.IsRunning()) blink.Changer = changer;
    while (blink.Changer) co_await engine::NextFrame();
  }
}

void FacialExpressionsBlendShape::StopBlink() {
  // Stops the blink's own changer and leaves those of an expression running.
  if (auto changer = std::exchange(_blink.Changer, {})) changer->Stop();
  _blink.Loop.Stop();
  if (_holder.EyeLid) _holder.EyeLid->SetShape(_blink.ShapeIndex, 0);
}

void FacialExpressionsBlendShape::PauseBlink() {
  if (!IsBlink()) return;
  // Lets ResumeBlink tell a paused blink from one that was not running. Blink clears it.
  _blink.PauseFlag = true;
  StopBlink();
}

void FacialExpressionsBlendShape::ResumeBlink() {
  if (_blink.PauseFlag) Blink();
}

void FacialExpressionsBlendShape::Speak() {
  if (IsSpeak()) return;
  _mouthMotion.PauseFlag = false;
  _mouthMotion.Loop.Start(*_parent, SpeakLoop(*_parent, this));
}

engine::Routine FacialExpressionsBlendShape::SpeakLoop(engine::Component&, FacialExpressionsBlendShape* self) {
  while (true) {
    // Int leaves out its upper bound and draws 0 to 4; a 3 gives 100 * 3 / 4 = 75.
    float opening = 100.0f * engine::Random::Int(0, MouthOpenings) / (MouthOpenings - 1);
    if (self->_holder.Mouth) self->_holder.Mouth->SetShape(self->_mouthMotion.ShapeIndex, opening);
    co_await engine::Seconds(self->_mouthMotion.Time);
  }
}

void FacialExpressionsBlendShape::StopSpeak() {
  _mouthMotion.Loop.Stop();
  // The loop may stop at an open mouth, so it is shut here.
  if (_holder.Mouth) _holder.Mouth->SetShape(_mouthMotion.ShapeIndex, 0);
}

void FacialExpressionsBlendShape::PauseSpeak() {
  if (!IsSpeak()) return;
  // Set only when speech was running, so that ResumeSpeak starts nothing new.
  _mouthMotion.PauseFlag = true;
  StopSpeak();
}

void FacialExpressionsBlendShape::ResumeSpeak() {
  if (_mouthMotion.PauseFlag) Speak();
}

}  // namespace Corvane::Core3d
