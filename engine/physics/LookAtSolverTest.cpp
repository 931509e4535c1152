/*
 * Checks the solver on a chain of bones, each the child of the one before: spine, chest, head and
 * eye. They lie in the same place, so the target stands at the same angle for all of them, and a
 * turned bone carries those above it along. Look sets that angle, a step lets the solver work, and
 * the turns are read back in degrees from the rest pose.
 */
#include "engine/physics/LookAtSolver.h"

#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/files/Resources.h"
#include "engine/layout/LayoutFile.h"

using namespace engine;

namespace {

// A model whose bones lie askew, as those of drawing programs do. It faces along z.
class LookAtSolverTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true});
    _root = SceneObject::New("model");
    Ref<Transform> parent = _root->Transform();
    // The rotation is given in the world, so all bones share it, and from the chest on each has a
    // local rotation of zero against its parent.
    for (auto* bone : {&_spine, &_chest, &_head, &_eye}) {
      *bone = SceneObject::New("bone", parent)->Transform();
      (*bone)->SetRotation(Quat::FromEuler(0, 90, 90));
      parent = *bone;
    }
    _target = SceneObject::New("target")->Transform();
    _solver = MakeSolver();
  }
  void TearDown() override { App::Shutdown(); }

  Ref<LookAtSolver> MakeSolver() {
    auto& solver = _root->Add<LookAtSolver>();
    solver.SetHeadBone(_head);
    // The empty entries check that a skipped bone does not shift the fronts of those after it.
    solver.SetSpineBones({_spine, {}, _chest});
    solver.SetEyeBones({{}, _eye});
    solver.SetTarget(_target);
    // Clamps of 0 lift the limits, so a test sees the weights alone until it sets one.
    solver.SetClamp(0);
    solver.SetHeadClamp(0);
    solver.SetEyeClamp(0);
    return solver;
  }
  // Places the target that many degrees to the right.
  void Look(float degrees) { _target->SetPosition(Quat::FromEuler(0, degrees, 0) * Vec3{0, 0, 10}); }
  // How far a bone has turned to the right since the rest pose.
  static float TurnOf(const Ref<Transform>& bone) {
    // Undoes the rest rotation to get the front in the bone's own space, then sees where the bone
    // carries it now. The target lies level, so no y may appear.
    Vec3 front = bone->Rotation() * (Inverse(Quat::FromEuler(0, 90, 90)) * Vec3{0, 0, 1});
    EXPECT_NEAR(front.y, 0, 1e-3f);
    return std::atan2(front.x, front.z) * RadiansToDegrees;
  }
  void ExpectTurns(float spine, float chest, float head, float eye) {
    EXPECT_NEAR(TurnOf(_spine), spine, 0.1f);
    EXPECT_NEAR(TurnOf(_chest), chest, 0.1f);
    EXPECT_NEAR(TurnOf(_head), head, 0.1f);
    EXPECT_NEAR(TurnOf(_eye), eye, 0.1f);
  }

  Ref<SceneObject> _root;
  Ref<Transform> _spine, _chest, _head, _eye, _target;
  Ref<LookAtSolver> _solver;
};

TEST_F(LookAtSolverTest, EachPartTurnsByItsWeight) {
  struct Case {
    float All, Body, Head, Eyes;
    float Spine, Chest, HeadTurn, Eye;
  };
  Look(80);
  // In the third case spine and chest turn 20 each, and the head half of the 40 that are left,
  // which makes 60. Weights of 9 count as 1, and an overall weight of 0 leaves the rest pose.
  for (const Case& test : std::vector<Case>{{1, 0, 0, 0, 0, 0, 0, 0},
                                            {1, 0.5f, 0, 0, 20, 40, 40, 40},
                                            {1, 0.5f, 0.5f, 0, 20, 40, 60, 60},
                                            {1, 0, 0.25f, 1, 0, 0, 20, 80},
                                            {0.5f, 0, 1, 0, 0, 0, 40, 40},
                                            {1, 1, 1, 1, 40, 80, 80, 80},
                                            {9, 9, 9, 9, 40, 80, 80, 80},
                                            {0, 1, 1, 1, 0, 0, 0, 0}}) {
    _solver->SetWeights(test.All, test.Body, test.Head, test.Eyes);
    App::Step();
    ExpectTurns(test.Spine, test.Chest, test.HeadTurn, test.Eye);
  }
}

TEST_F(LookAtSolverTest, WhatWasAddedIsTakenBackBeforeTheNextPose) {
  Look(80);
  _solver->SetWeights(1, 0.5f, 0.5f, 0);
  for (int i = 0; i < 100; i++) App::Step();
  ExpectTurns(20, 40, 60, 60);
  // A local rotation of zero is also the head's rest pose, so all four read 0 once the turns of
  // the others are gone.
  _head->SetLocalRotation(Quat::FromEuler(0, 0, 0));  // a pose set by hand holds
  _solver->SetEnabled(false);
  App::Step();
  ExpectTurns(0, 0, 0, 0);
}

TEST_F(LookAtSolverTest, ANewSolverTakesTheOldOnesPlace) {
  Look(80);
  _solver->SetWeights(1, 0.5f, 0.5f, 0);
  App::Step();
  Destroy(_solver);
  // The old solver has turned the bones by now. Measuring still gives the right fronts, because it
  // takes those turns back first.
  Ref<LookAtSolver> next = MakeSolver();
  next->SetWeights(1, 0.5f, 0.5f, 0);
  for (int i = 0; i < 3; i++) {
    App::Step();
    // If both solvers worked in one frame, the second would turn the bones further than this.
    ExpectTurns(20, 40, 60, 60);
  }
  DestroyNow(next);
  App::Step();
  ExpectTurns(0, 0, 0, 0);
}

TEST_F(LookAtSolverTest, AClampKeepsAPartFromTurningFurther) {
  _solver->SetWeights(1, 0, 1, 0);
  // Leaves 180 * (1 - 0.75) = 45 degrees. Within that the head follows all the way; at -110 the
  // turn is still the whole 45, at 179 it has faded to about 0.04.
  _solver->SetHeadClamp(0.75f);
  _solver->SetClampSmoothing(0);
  for (auto [target, turn] : {std::pair{30.0f, 30.0f}, {-30, -30}, {80, 45}, {-110, -45}, {179, 0}, {-179, 0}}) {
    Look(target);
    App::Step();
    EXPECT_NEAR(TurnOf(_head), turn, 0.1f);
  }
  _solver->SetClampSmoothing(1);
  Look(40);
  App::Step();
  EXPECT_LT(TurnOf(_head), 38);
  // 100 / 45 is about 2.2 and so beyond Pi / 2, where the sine has reached 1 and the full 45 is
  // allowed.
  Look(100);
  App::Step();
  EXPECT_NEAR(TurnOf(_head), 45, 0.1f);
  _solver->SetHeadClamp(1);
  App::Step();
  EXPECT_NEAR(TurnOf(_head), 0, 0.1f);
}

TEST_F(LookAtSolverTest, ACopyMadeInAnyPoseLooksAtTheTargetToo) {
  _solver->SetWeights(1, 0, 1, 0);
  // Fronts measured in this pose would be 30 degrees off and bring the copy to 80. Those it took
  // along give 50.
  _head->Rotate({0, 1, 0}, 30, Space::World);
  Ref<SceneObject> copy = Clone(_root);
  Look(50);
  App::Step();
  EXPECT_NEAR(TurnOf(copy->Get<LookAtSolver>()->HeadBone()), 50, 0.1f);
  _solver->SetTarget({});
  App::Step();
  // Without a target the head goes back to the pose set by hand, not to the rest pose.
  EXPECT_NEAR(TurnOf(_head), 30, 0.1f);
}

TEST_F(LookAtSolverTest, LayoutsGiveTheBones) {
  // The layout gives bones but no fronts, so OnCreate has to measure them. The target lies 90
  // degrees to the right: the spine turns half of that, and the head half of the remaining 45,
  // which makes 67.5.
  detail::ParseLayout("looking", R"(
    <LookAtSolver BodyWeight="0.5" HeadWeight="0.5" Clamp="0" HeadClamp="0">
      <Object id="SpineBones[]" rot="0 90 90"><Object id="HeadBone"/></Object>
      <Object id="Target" pos="10 0 0"/>
    </LookAtSolver>)");
  Ref<LookAtSolver> solver = Clone(Resources::Load<SceneObject>("looking"))->Get<LookAtSolver>();
  App::Step();
  ASSERT_EQ(solver->SpineBones().size(), 1u);
  EXPECT_NEAR(TurnOf(solver->SpineBones()[0]), 45, 0.1f);
  EXPECT_NEAR(TurnOf(solver->HeadBone()), 67.5f, 0.1f);
}

}  // namespace
