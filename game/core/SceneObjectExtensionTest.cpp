/*
 * Checks the helpers for scene objects, components and collections against a running engine that
 * each test starts and shuts down anew. The clock is manual, so a coroutine moves on only when a
 * test calls Step. Walker leaves a trace in Said, from which the order of the visits can be read.
 */
#include "game/core/SceneObjectExtension.h"

#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/core/CollectionExtensions.h"
#include "game/core/ComponentExtension.h"
#include "game/core/GenericUtility.h"

namespace {

// Said gets the index when a visit begins and "!" when it has come through its wait, so an index
// without "!" is a visit that broke off.
class Walker : public engine::Component {
public:
  std::string Said;
  engine::Routine Visit(int step, int index) {
    Said += std::to_string(index);
    co_await engine::NextFrame();
    if (step < 0) throw std::runtime_error("broken");
    Said += "!";
  }
  void VisitAll(std::vector<int> steps) {
    // The element arrives by reference but Visit takes it by value, so the coroutine has its own
    // copy across the wait.
    auto visit = [this](const int& step, int index) { return Visit(step, index); };
    engine::Start(*this, CollectionExtensions::ForEach<int>(*this, std::move(steps), visit));
  }
};
class Runner : public Walker {};

class SceneObjectExtensionTest : public testing::Test {
protected:
  void SetUp() override { engine::App::Start({.ManualClock = true}); }
  void TearDown() override { engine::App::Shutdown(); }
};

// The elements 5 and 6 give "0!1!". The third is -1: it writes "2", waits a frame and throws
// before its "!". The element 7 is not visited, because the error ends the whole walk. Nine steps
// are more than these waits need, so a late visit would show.
TEST_F(SceneObjectExtensionTest, OneElementAfterAnother) {
  engine::ExpectError("broken");
  auto& walker = engine::SceneObject::New("walker")->Add<Walker>();
  walker.VisitAll({5, 6, -1, 7});
  // The first visit runs up to its wait inside VisitAll, before any Step.
  EXPECT_EQ(walker.Said, "0");
  for (int i = 0; i < 9; i++) engine::App::Step();
  EXPECT_EQ(walker.Said, "0!1!2");
}

TEST_F(SceneObjectExtensionTest, LayersGoDownTheTree) {
  auto top = engine::SceneObject::New("top");
  auto below = engine::SceneObject::New("below", engine::SceneObject::New("middle", top->Transform())->Transform());
  SceneObjectExtension::SetLayer(top, 8);
  EXPECT_EQ(below->Layer(), 8);
}

// DoAs hands the component back when the class does not fit, and null once the action has run, so
// calls can be chained until one fits.
TEST_F(SceneObjectExtensionTest, ComponentsByClass) {
  engine::Ref<Walker> walker = engine::SceneObject::New("runner")->Add<Runner>();
  EXPECT_EQ(ComponentExtension::GetComponentSafe<Runner>(walker), walker);
  std::string called;
  auto rest = GenericUtility::DoAs<engine::Transform>(walker, [&](auto&) { called += "transform"; });
  EXPECT_EQ(rest, walker);
  rest = GenericUtility::DoAs<Runner>(rest, [&](auto& runner) { called += runner->ClassName(); });
  EXPECT_EQ(called, "Runner");
  EXPECT_EQ(rest, nullptr);
  engine::DestroyNow(walker);
  EXPECT_EQ(ComponentExtension::GetComponentSafe<Runner>(walker), nullptr);
}

// The scale of 2 is there to be reset: the child must end with scale 1, at the origin and as large
// as its parent.
TEST_F(SceneObjectExtensionTest, ARectangleFillsItsParent) {
  auto parent = engine::SceneObject::NewRect("parent")->RectTransform();
  parent->SetSize({300, 200});
  auto child = engine::SceneObject::NewRect("child")->RectTransform();
  child->SetAnchorMin({0, 0});
  child->SetAnchorMax({1, 1});
  child->SetLocalScale({2, 2, 2});
  GenericUtility::SetParentInitUgui(child, parent);
  EXPECT_EQ(child->Rect().Size(), engine::Vec2(300, 200));
  EXPECT_EQ(child->LocalScale(), engine::Vec3(1, 1, 1));
  EXPECT_EQ(child->LocalPosition(), engine::Vec3());
}

}  // namespace
