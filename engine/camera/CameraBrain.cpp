/*
 * In each camera step, every live brain has the virtual cameras move, picks one and puts its own
 * object where the resulting view stands. Data goes from VirtualCamera::MoveAll through the list
 * of choices, oldest first, then through the shots of timelines, and ends in the transform and in
 * the Camera beside it, if there is one. The list holds the blends under way, so a new choice can
 * start in the middle of an older blend.
 */
#include "engine/camera/CameraBrain.h"

#include <algorithm>

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/object/SceneObject.h"
#include "engine/object/Transform.h"
#include "engine/render/Camera.h"

namespace engine {

REGISTER(CameraBrain);

namespace {

detail::LiveList<CameraBrain> live;

CameraView Mix(const CameraView& from, const CameraView& to, float share) {
  return {Lerp(from.Position, to.Position, share), Slerp(from.Rotation, to.Rotation, share),
          Lerp(from.FieldOfView, to.FieldOfView, share), from.Shift + (to.Shift - from.Shift) * share};
}

}  // namespace

void CameraBrain::Choose(const Ref<VirtualCamera>& camera) {
  if (!camera) return _choices.clear();
  // Before a new choice is added, so that its own blend starts at 0.
  for (auto& choice : _choices) choice.Time += Time::Delta();
  if (_choices.empty() || _choices.back().Camera != camera) {
    _choices.push_back({camera, _choices.empty() ? CameraBlend::Cut() : _defaultBlend, 0, {}});
  }
  // What lies before a finished blend is no longer seen.
  auto finished = std::find_if(_choices.rbegin(), _choices.rend(),
                               [](auto& choice) { return choice.Time >= choice.Blend.Seconds; });
  // base() - 1 is the finished choice itself, which stays as the ground for later blends. A cut
  // takes 0 seconds, so it is finished at once.
  if (finished != _choices.rend()) _choices.erase(_choices.begin(), finished.base() - 1);
}

std::optional<CameraView> CameraBrain::BlendChoices() {
  std::optional<CameraView> view;
  for (auto& choice : _choices) {
    if (choice.Camera) choice.View = choice.Camera->View();
    // A cut is whole at time 0 already, which also keeps the next line from dividing by 0 seconds.
    bool isWhole = !view || choice.Time >= choice.Blend.Seconds;
    view = isWhole ? choice.View : Mix(*view, choice.View, choice.Blend.Curve.At(choice.Time / choice.Blend.Seconds));
  }
  return view;
}

void CameraBrain::AddShots(std::optional<CameraView>& view) {
  std::erase_if(_overrides, [](auto& shots) { return shots.expired(); });
  for (auto& kept : _overrides) {
    auto shots = kept.lock();
    float above = 0;
    for (auto& shot : *shots) above += shot.Camera ? shot.Weight : 0;
    for (auto& shot : *shots) {
      if (!shot.Camera || shot.Weight <= 0) continue;
      // What the later ones leave is shared with all below.
      above -= shot.Weight;
      // With weights 0.5 and 0.3 the first gets 0.5 / 0.7 and the second 0.3 / 1, which leaves 0.2
      // for the view below.
      float share = shot.Weight / std::max(1 - above, shot.Weight);
      view = view ? Mix(*view, shot.Camera->View(), share) : shot.Camera->View();
      _live = shot.Camera;
    }
  }
}

void CameraBrain::Move() {
  _live = VirtualCamera::MoveAll();
  Choose(_live);
  std::optional<CameraView> view = BlendChoices();
  AddShots(view);
  if (!view) return;
  Transform()->SetPosition(view->Position);
  Transform()->SetRotation(view->Rotation);
  auto camera = SceneObject()->Get<Camera>();
  if (!camera) return;
  camera->SetFieldOfView(view->FieldOfView);
  camera->SetShift(view->Shift);
}

void CameraBrain::OnActivate() { live.Add(*this); }

void CameraBrain::OnDeactivate() {
  live.Remove(*this);
  // The next choice then finds an empty list and starts with a cut.
  _choices.clear();
  _live = nullptr;
}

void StepCameraBrains() {
  live.ForEach([](CameraBrain& brain) {
    brain.Move();
    brain._moved.Next();
  });
}

namespace {
const detail::FrameStep cameraBrainStep(detail::Moment::CameraBrains, StepCameraBrains);
}  // namespace

}  // namespace engine
