/*
 * Builds a figure from a body and its templates, then plays clips on it. OnCreate hangs weapon and
 * hair on bones below the hips and starts the swinging bones. Body and face have separate clip
 * players, so an expression can change while a motion runs. A timeline can take the body over
 * through LeaveToTimeline, until Play is called again.
 */
#include "game/gallery/GalleryFigure.h"

#include "engine/animation/Animator.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

REGISTER(GalleryFigure);

using engine::Ref;

namespace {

constexpr float FadeSeconds = 0.2f;

}  // namespace

void GalleryFigure::OnCreate() {
  _motions = SceneObject()->Get<engine::ClipPlayer>();
  _hips = Transform()->Find("Joint_root/hips");
  _shadow = Transform()->Find("foot_shadow");
  Join(_weapon, "spine/chest/shoulder_R/upper_arm_R/forearm_R/hand_R/weapon_R");
  constexpr std::string_view head = "spine/chest/neck/head";
  if (!_expressions.empty()) {
    _looks = _hips->Find(head)->SceneObject()->Add<engine::ClipPlayer>();
    for (auto& clip : _expressions) _looks->AddClip(clip, clip->Name());
    Express("rest");
  }
  // The hair is joined first, so that the search for swinging bones below the figure finds those
  // of the hair too.
  LetSwing(Join(_hair, head));
}

Ref<engine::SceneObject> GalleryFigure::Join(const Ref<engine::SceneObject>& part, std::string_view bone) {
  if (!part) return {};
  Ref<engine::SceneObject> copy = engine::Clone(part, _hips->Find(bone));
  copy->SetName(part->Name());
  return copy;
}

// The obstacles of the body are there for the hair; the skirt lies on them.
void GalleryFigure::LetSwing(const Ref<engine::SceneObject>& hair) {
  for (auto& bone : SceneObject()->GetBelow<SwingDynamicBone>(true)) {
    // Bones of the hair get the id of the hair, the others that of the whole figure.
    bool isHair = hair && bone->Transform()->IsBelow(*hair->Transform());
    bone->Initialize(isHair ? hair->Id() : SceneObject()->Id());
  }
  for (auto& obstacle : SceneObject()->GetBelow<SwingStaticBone>(true)) obstacle->Initialize(engine::IdOf(hair));
}

void GalleryFigure::OnLate() {
  engine::Vec3 hips = _hips->LocalPosition();
  // The shadow follows the hips sideways and keeps its own height, so a jump does not lift it.
  _shadow->SetLocalPosition({hips.x, _shadow->LocalPosition().y, hips.z});
}

void GalleryFigure::Play(const std::string& motion, const std::string& then) {
  engine::ClipState* state = _motions->State(motion);
  if (!state) return;
  bool ends = state->Wrap() == engine::WrapMode::Once;
  // A motion that ends is rewound, so that asking for it again replays it; a loop keeps its place.
  if (ends) state->SetTime(0);
  _motions->CrossFade(motion, FadeSeconds);
  if (ends) _motions->QueueCrossFade(then, FadeSeconds);
}

bool GalleryFigure::IsPlaying(const std::string& motion) const { return _motions->IsPlaying(motion); }

Ref<engine::Animator> GalleryFigure::LeaveToTimeline() {
  _motions->Stop();
  Ref<engine::Animator> animator = SceneObject()->Get<engine::Animator>();
  // An animator from an earlier call is used again.
  return animator ? animator : SceneObject()->Add<engine::Animator>();
}

void GalleryFigure::Express(const std::string& expression) {
  if (_looks) _looks->CrossFade(expression, FadeSeconds / 2);
}
