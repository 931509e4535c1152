/*
 * Measures what swinging costs for a crowd of figures against only moving them and reading their
 * matrices. Each figure is made of bare joints, with colliders on the body and rings of linked
 * strands at hips and head, and swings in a group numbered like the figure. Both compared steps
 * move and read alike; the first also runs the swing manager in between. The joints in touch at
 * the end are reported as a counter.
 */
#include "engine/app/Comparison.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

using engine::Quat;
using engine::Ref;
using engine::Transform;
using engine::Vec3;

namespace {

constexpr int Figures = 10, SkirtStrands = 8, HairStrands = 7, JointsOfStrand = 4;

Ref<Transform> AddJoint(const Ref<Transform>& parent, Vec3 position) {
  Ref<Transform> joint = engine::SceneObject::New("joint", parent)->Transform();
  joint->SetLocalPosition(position);
  return joint;
}

void AddCollider(const Ref<Transform>& joint, int radius, int height) {
  auto& bone = joint->SceneObject()->Add<SwingStaticBone>();
  // A height of 0 asks for a sphere.
  bone.Kind = height ? SwingStaticBone::StaticCollisionType::Capsule : SwingStaticBone::StaticCollisionType::Sphere;
  bone.Axis = SwingStaticBone::AxisType::YAxis;
  bone.RadiusInt = radius;
  bone.Height = height;
}

// A ring of strands that collide over their whole length, each linked to the next at every joint.
void AddStrands(const Ref<Transform>& parent, int count) {
  std::vector<Ref<SwingDynamicBone>> bones;
  for (int strand = 0; strand < count; strand++) {
    // Spreads the strands evenly round the parent: with 8 of them, strand 2 points to 90°.
    Vec3 out = Quat::FromEuler(0, 360.0f * strand / count, 0) * Vec3{0, 0, 1};
    Ref<Transform> joint = parent;
    for (int i = 0; i < JointsOfStrand; i++) {
      // The first joint stands 0.14 out, and each further one hangs 0.12 lower and 0.01 further
      // out, so the fourth is 0.17 out and 0.36 down.
      joint = AddJoint(joint, i == 0 ? out * 0.14f : out * 0.01f + Vec3{0, -0.12f, 0});
      auto& bone = joint->SceneObject()->Add<SwingDynamicBone>();
      bone.Kind = SwingDynamicBone::DynamicCollisionType::Line;
      // Thousandths, so 0.015 once Initialize has scaled it.
      bone.RadiusInt = 15;
      bone.StiffnessForce = 0.01f;
      bones.push_back(bone);
    }
  }
  // The bones lie strand by strand, so a step of JointsOfStrand leads to the same joint of the
  // next strand, and the remainder closes the ring: of 32 skirt bones, number 30 links to number
  // 2. All bones must exist before this.
  for (size_t i = 0; i < bones.size(); i++) bones[i]->ChainList.push_back({bones[(i + JointsOfStrand) % bones.size()]});
}

// 60 swinging joints, 45 links and 8 colliders in one group.
Ref<Transform> MakeFigure(int group) {
  Ref<Transform> root = AddJoint({}, {}), hips = AddJoint(AddJoint(root, {}), {0, 0.85f, 0});
  Ref<Transform> chest = AddJoint(AddJoint(hips, {0, 0.1f, 0}), {0, 0.1f, 0});
  Ref<Transform> head = AddJoint(AddJoint(chest, {0, 0.15f, 0}), {0, 0.15f, 0});
  AddCollider(hips, 110, 0);
  AddCollider(chest, 110, 350);
  AddCollider(head, 110, 0);
  AddCollider(AddJoint(chest, {0, 0.1f, 0}), 50, 200);
  for (float side : {-1.0f, 1.0f}) {
    AddCollider(AddJoint(hips, {0.08f * side, -0.22f, 0}), 75, 400);
    AddCollider(AddJoint(chest, {0.2f * side, -0.05f, 0}), 40, 300);
  }
  AddStrands(hips, SkirtStrands);
  AddStrands(head, HairStrands);
  // Comes last, since a dynamic bone reads its parent's position and its own depth when it enters
  // the group.
  for (auto& bone : root->SceneObject()->GetBelow<SwingBone>()) bone->Initialize(group);
  return root;
}

// Ten figures that sway and turn, up to the matrices of all their joints. The limit is the same without swinging.
void SwingTenFigures(benchmark::State& state) {
  engine::App::Start({.ManualClock = true});
  std::vector<Ref<Transform>> figures, joints;
  for (int i = 0; i < Figures; i++) figures.push_back(MakeFigure(i));
  joints = engine::FindAll<Transform>();
  engine::App::Step();
  float time = 0;
  auto move = [&] {
    for (int i = 0; i < Figures; i++) {
      // Adding i to the phase keeps the figures from moving in step.
      figures[i]->SetLocalPosition({i + 0.3f * std::sin(time * 4 + i), 0, 0});
      figures[i]->SetLocalEuler({0, 60 * std::sin(time * 3 + i), 0});
    }
  };
  auto readMatrices = [&] {
    // The matrices are read in both steps, and DoNotOptimize keeps these reads although nothing
    // uses their results.
    for (auto& joint : joints) benchmark::DoNotOptimize(&joint->WorldMatrix());
  };
  auto swing = [&] {
    // Time advances only here, so the step without swinging poses the figures for the moment that
    // this one reached last.
    time += 1 / 60.0f;
    move();
    SwingManager::Instance().OnLate();
    readMatrices();
  };
  engine::Compare(state, swing, [&] { move(), readMatrices(); });
  int touching = 0;
  for (int i = 0; i < Figures; i++) {
    // The groups carry the numbers given to MakeFigure, and are read before the shutdown.
    for (auto& depth : SwingManager::Instance().GetGroup(i).GetWork().GetDynamicBones()) {
      for (auto& bone : depth) touching += bone.IsHit;
    }
  }
  state.counters["touching"] = touching;
  engine::App::Shutdown();
}
BENCHMARK(SwingTenFigures)->UseManualTime()->Unit(benchmark::kMicrosecond);

}  // namespace
