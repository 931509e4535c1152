/*
 * Turns bones towards a target for one frame at a time. In the LookAt step the newest solver of an
 * object works from the spine over the head to the eyes, and the direction reached by one part is
 * the ahead that limits the next. TurnBone notes its turns in a list shared by the solvers, and
 * TakeBack undoes them in the Restore step, so they do not add up over the frames. The fronts tell
 * where the model's front lies in a bone's own space and have to be measured in the rest pose.
 */
#include "engine/physics/LookAtSolver.h"

#include <algorithm>

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/math/Numbers.h"

namespace engine {

REGISTER(LookAtSolver);

namespace {

// Over this range before 180 a limited turn shrinks to nothing: it is whole up to 120, half at 150
// and gone at 180.
constexpr float FadeBehind = 60;  // degrees

struct Turn {
  Ref<Transform> Bone;
  Quat Before, After;
};

detail::LiveList<LookAtSolver> solvers;
std::vector<Turn> turns;  // of the last frame, in their order

// A bone that was posed by hand since then keeps that pose.
void TakeBack() {
  // Goes backwards, since two solvers may have turned the same bone: the Before of the later turn
  // is the After of the earlier one.
  for (size_t i = turns.size(); i-- > 0;) {
    const Turn& turn = turns[i];
    if (turn.Bone && turn.Bone->LocalRotation() == turn.After) turn.Bone->SetLocalRotation(turn.Before);
  }
  turns.clear();
}

float Share(float weight) { return Clamp(weight, 0.0f, 1.0f); }

void TurnBone(Transform& bone, Vec3 from, Vec3 to, float share) {
  if (share <= 0) return;
  Quat before = bone.LocalRotation();
  bone.SetRotation(Normalize(Slerp({}, Quat::FromTo(from, to), share) * bone.Rotation()));
  // The result is read back from the bone, so that TakeBack can compare for equality.
  turns.push_back({bone, before, bone.LocalRotation()});
}

// One that is being replaced stays until the end of the frame.
bool IsNewestOfObject(const LookAtSolver& solver) {
  Ref<LookAtSolver> newest;
  for (auto& component : solver.SceneObject()->Components()) {
    if (auto* found = dynamic_cast<LookAtSolver*>(component.get())) newest = found;
  }
  return newest == &solver;
}

const detail::FrameStep restore(detail::Moment::Restore, TakeBack);
const detail::FrameStep solve(detail::Moment::LookAt, [] {
  solvers.ForEach([](LookAtSolver& solver) {
    if (IsNewestOfObject(solver)) solver.Solve();
  });
});
const App::OnShutdown resetTurns([] { turns.clear(); });

}  // namespace

void LookAtSolver::OnActivate() { solvers.Add(*this); }
// Its turns stay in the list and are still taken back in the next Restore step.
void LookAtSolver::OnDeactivate() { solvers.Remove(*this); }

void LookAtSolver::OnCreate() {
  // A copy comes with its fronts and has to keep them. Only what is missing is measured here; a
  // zero front means not measured yet.
  if (_headFront == Vec3{}) _headFront = FrontOf(_headBone);
  if (_spineFronts.size() != _spineBones.size()) _spineFronts = FrontsOf(_spineBones);
  if (_eyeFronts.size() != _eyeBones.size()) _eyeFronts = FrontsOf(_eyeBones);
}

void LookAtSolver::SetHeadBone(const Bone& bone) {
  _headBone = bone;
  _headFront = FrontOf(bone);
}
void LookAtSolver::SetSpineBones(std::vector<Bone> bones) {
  _spineBones = std::move(bones);
  _spineFronts = FrontsOf(_spineBones);
}
void LookAtSolver::SetEyeBones(std::vector<Bone> bones) {
  _eyeBones = std::move(bones);
  _eyeFronts = FrontsOf(_eyeBones);
}

// Kept as given; Share brings them into 0…1 when they are used.
void LookAtSolver::SetWeights(float all, float body, float head, float eyes) {
  _weight = all;
  _bodyWeight = body;
  _headWeight = head;
  _eyeWeight = eyes;
}

Vec3 LookAtSolver::FrontOf(const Bone& bone) const {
  TakeBack();  // another solver may still turn this bone
  return bone ? Inverse(bone->Rotation()) * Transform()->Forward() : Vec3{};
}

std::vector<Vec3> LookAtSolver::FrontsOf(const std::vector<Bone>& bones) const {
  std::vector<Vec3> fronts;
  // An empty entry gets a zero front, which keeps both lists in step by index.
  for (const Bone& bone : bones) fronts.push_back(FrontOf(bone));
  return fronts;
}

Vec3 LookAtSolver::Limit(Vec3 direction, Vec3 ahead, float clamp) const {
  float angle = Angle(ahead, direction), limit = 180 * (1 - Share(clamp));
  // Also keeps an angle of 0 out of the division at the end, as the next line keeps a limit of 0
  // out of the one below it.
  if (angle <= 0 || clamp <= 0) return direction;
  if (limit <= 0) return ahead;
  float way = angle / limit;
  // Without smoothing the turn follows up to the limit and stops there. The sine lags behind and
  // arrives at way = Pi / 2: with a limit of 45 and a target at 40 it allows 45 * sin(40 / 45),
  // about 35.
  float allowed = limit * Lerp(std::min(way, 1.0f), std::sin(std::min(way, Pi / 2)), _clampSmoothing);
  // Towards a target right behind it looks ahead again, or it would swing round when that changes sides.
  float fromBehind = std::min((180 - angle) / FadeBehind, 1.0f);
  allowed *= fromBehind * fromBehind * (3 - 2 * fromBehind);
  return Slerp({}, Quat::FromTo(ahead, direction), allowed / angle) * ahead;
}

// Returns where the chest points then.
Vec3 LookAtSolver::TurnSpine(Vec3 ahead) const {
  auto count = std::count_if(_spineBones.begin(), _spineBones.end(), [](const Bone& bone) { return bone != nullptr; });
  if (count == 0) return ahead;
  // With two bones and a body weight of 0.5 each gets 0.25. For a target at 80 degrees the first
  // turns 20, and the second turns 0.25 / 0.75 of the remaining 60, again 20.
  float share = Share(_weight) * Share(_bodyWeight) / static_cast<float>(count);
  float done = 0;
  Vec3 chest = ahead;
  for (size_t i = 0; i < _spineBones.size(); i++) {
    const Bone& bone = _spineBones[i];
    if (!bone) continue;
    // Read anew for each bone, since turning those beneath may have moved the head.
    Vec3 eyeLevel = _headBone ? _headBone->Position() : bone->Position();
    Vec3 aim = Limit(_target->Position() - eyeLevel, ahead, _clamp);
    // Each takes the same part of the whole way, of which the bones beneath have left less.
    TurnBone(*bone, bone->Rotation() * _spineFronts[i], aim, share / (1 - done));
    done += share;
    chest = bone->Rotation() * _spineFronts[i];
  }
  return chest;
}

void LookAtSolver::Solve() const {
  if (!_target || _weight <= 0) return;
  Vec3 ahead = TurnSpine(Transform()->Forward());
  if (_headBone) {
    Vec3 aim = Limit(_target->Position() - _headBone->Position(), ahead, _headClamp);
    TurnBone(*_headBone, _headBone->Rotation() * _headFront, aim, Share(_weight) * Share(_headWeight));
    // Taken from the pose reached, not from the aim, so the eyes are limited by where the head
    // really points.
    ahead = _headBone->Rotation() * _headFront;
  }
  for (size_t i = 0; i < _eyeBones.size(); i++) {
    const Bone& eye = _eyeBones[i];
    if (!eye) continue;
    Vec3 aim = Limit(_target->Position() - eye->Position(), ahead, _eyeClamp);
    TurnBone(*eye, eye->Rotation() * _eyeFronts[i], aim, Share(_weight) * Share(_eyeWeight));
  }
}

}  // namespace engine
