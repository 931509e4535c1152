/*
 * Checks rays, contacts and mouse calls against a running engine whose time the tests move by
 * hand. Make puts a Listener beside the collider, and the Listener writes what it is told into the
 * shared trace, which the tests compare line by line. Contacts need a step with time in it, while
 * a step of 0 is enough for the mouse. Much of the geometry rests on the default radius of 0.5.
 */
#include "engine/physics/Collider.h"

#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/input/Input.h"
#include "engine/physics/Body.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

using namespace engine;

namespace {

std::vector<std::string> trace;

// Can destroy the other collider in the middle of the call, to test that the remaining calls cope
// with it.
class Listener : public Component {
public:
  void OnContact(Collider& other) override {
    trace.push_back(SceneObject()->Name() + " met " + other.SceneObject()->Name());
    if (_removesOther) DestroyNow(other);
  }
  void OnMouseOver() override { trace.push_back("over " + SceneObject()->Name()); }
  bool _removesOther = false;
  FIELDS(_removesOther)
};
REGISTER(Listener);

using Lines = std::vector<std::string>;

class ColliderTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true});
    trace.clear();
  }
  void TearDown() override { App::Shutdown(); }

  template <class T>
  static T& Make(const std::string& name, Vec3 position, const Ref<Transform>& parent = {}) {
    Ref<SceneObject> object = SceneObject::New(name, parent);
    object->Transform()->SetPosition(position);
    object->Add<Listener>();
    return object->Add<T>();
  }
  // Hands out the lines and leaves the trace empty, so the next check sees new ones alone.
  static Lines AfterFixedStep() {
    App::Step(0.02f);
    return std::exchange(trace, {});
  }
};

TEST_F(ColliderTest, ARayMeetsTheSurfaceOfEachShape) {
  // The world center is 1 * 2 = 2 to the right and the radius 0.5 * 2 = 1, so a ray along z from z
  // = 0 enters at 10 - 1 = 9.
  auto& ball = Make<SphereCollider>("ball", {0, 0, 10});
  ball.SetCenter({1, 0, 0});
  ball.Transform()->SetLocalScale({2, 1, 1});  // the widest side counts for a ball
  // Lying along x it reaches from 18 to 22. The straight part ends at 21.5, where the cap begins.
  auto& capsule = Make<CapsuleCollider>("capsule", {20, 0, 10});
  capsule.SetHeight(4);
  capsule.SetAxis(CapsuleAxis::X);
  auto& box = Make<BoxCollider>("box", {40, 0, 10});
  box.SetSize({2, 2, 2});
  // An edge now points at the rays, sqrt(2) = 2 * half before the center. One unit to the side the
  // surface lies one unit further back, hence 11 - 2 * half.
  box.Transform()->SetEuler({0, 45, 0});

  struct Case {
    Ray From;
    float Distance;  // below 0 = nothing is hit
  };
  float half = std::sqrt(0.5f);
  for (const Case& test : std::vector<Case>{
           {{{2, 0, 0}, {0, 0, 1}}, 9},
           {{{2, 0, 0}, {0, 0, 5}}, 9},  // the length of the direction does not matter
           {{{2, 1.01f, 0}, {0, 0, 1}}, -1},
           {{{2, 0, 10}, {0, 0, 1}}, -1},  // from inside
           {{{2, 0, 20}, {0, 0, 1}}, -1},  // behind the ray
           {{{2, 0, 0}, {}}, -1},
           {{{21.4f, 0, 0}, {0, 0, 1}}, 9.5f},
           {{{30, 0, 10}, {-1, 0, 0}}, 8},
           {{{21.5f + half / 2, 0, 0}, {0, 0, 1}}, 10 - half / 2},
           {{{22.01f, 0, 0}, {0, 0, 1}}, -1},
           {{{21.9f, 0, 10}, {0, 1, 0}}, -1},
           {{{40, 0, 0}, {0, 0, 1}}, 10 - 2 * half},
           {{{41, 0.9f, 0}, {0, 0, 1}}, 11 - 2 * half},
           {{{40, 1.01f, 0}, {0, 0, 1}}, -1},
           {{{40, 0, 10}, {0, 0, 1}}, -1},
       }) {
    std::optional<Hit> hit = Raycast(test.From);
    Vec3 from = test.From.Origin;
    // A miss counts as -1, so hits and misses go through one comparison.
    EXPECT_NEAR(hit ? hit->Distance : -1, test.Distance, 1e-4f) << from.x << " " << from.y << " " << from.z;
    if (hit) {
      EXPECT_NEAR(Distance(hit->Point, from), hit->Distance, 1e-4f);
    }
  }
}

TEST_F(ColliderTest, TheNearestThatIsEnabledAndActiveIsHit) {
  auto& far = Make<SphereCollider>("far", {0, 0, 9});
  auto& trigger = Make<SphereCollider>("trigger", {0, 0, 6});
  auto& near = Make<SphereCollider>("near", {0, 0, 3});
  trigger.SetIsTrigger(true);
  Ray ray{{0, 0, 0}, {0, 0, 1}};
  EXPECT_EQ(Raycast(ray)->Collider, &near);
  // One sphere after another drops out, by being disabled, by its object going inactive and by
  // being destroyed, which uncovers the next.
  near.SetEnabled(false);
  EXPECT_EQ(Raycast(ray)->Collider, &trigger);
  trigger.SceneObject()->SetActive(false);
  EXPECT_EQ(Raycast(ray)->Collider, &far);
  // The surface of far lies at 9 - 0.5 = 8.5, and a hit right at the greatest length still counts.
  EXPECT_TRUE(Raycast(ray, 8.5f));
  EXPECT_FALSE(Raycast(ray, 8.4f));
  DestroyNow(far);
  EXPECT_FALSE(Raycast(ray));
}

TEST_F(ColliderTest, ABeginningContactIsToldOnceToBothSides) {
  Ref<SceneObject> puppet = SceneObject::New("puppet");
  puppet->Add<Body>();
  puppet->Add<Listener>();
  auto& hand = Make<SphereCollider>("hand", {0, 0, 0}, puppet->Transform());
  Make<SphereCollider>("arm", {0.5f, 0, 0}, puppet->Transform());  // of the same body
  hand.SetIsTrigger(true);
  auto& wall = Make<BoxCollider>("wall", {-3, 0, 0});
  EXPECT_EQ(AfterFixedStep(), Lines{});

  // The wall now reaches to -0.9 + 0.5 = -0.4 and overlaps the hand, which begins at -0.5. The arm
  // begins at 0 and stays clear.
  wall.Transform()->SetPosition({-0.9f, 0, 0});
  App::Step(0);
  EXPECT_EQ(trace, Lines{});  // no fixed step
  // The object of the body hears of it after the collider's own, and the side of the wall comes
  // last.
  EXPECT_EQ(AfterFixedStep(), (Lines{"hand met wall", "puppet met wall", "wall met hand"}));
  EXPECT_EQ(AfterFixedStep(), Lines{});
  // A fixed step without the wall makes the engine forget the pair, so the same overlap counts as
  // a new contact afterwards.
  wall.SetEnabled(false);
  EXPECT_EQ(AfterFixedStep(), Lines{});
  wall.SetEnabled(true);
  puppet->Get<Listener>()->SetEnabled(false);
  EXPECT_EQ(AfterFixedStep(), (Lines{"hand met wall", "wall met hand"}));
}

TEST_F(ColliderTest, OnlyATriggerAndABodyMakeAContact) {
  for (bool isTrigger : {false, true}) {
    for (bool hasBody : {false, true}) {
      auto& one = Make<SphereCollider>("one", {});
      auto& other = Make<SphereCollider>("other", {});
      one.SetIsTrigger(isTrigger);
      if (hasBody) other.SceneObject()->Add<Body>();
      // Both spheres lie in the same place. One line comes from each side; the body sits on the
      // collider's own object, which is not told twice.
      EXPECT_EQ(AfterFixedStep().size(), isTrigger && hasBody ? 2u : 0u) << isTrigger << hasBody;
      // Both go at once, or they would meet the spheres of the next round in the same place.
      DestroyNow(one.SceneObject());
      DestroyNow(other.SceneObject());
    }
  }
}

TEST_F(ColliderTest, AContactThatRemovesTheOtherSideEndsThere) {
  auto& shot = Make<SphereCollider>("shot", {});
  shot.SceneObject()->Add<Body>();
  shot.SetIsTrigger(true);
  shot.SceneObject()->Get<Listener>()->_removesOther = true;
  Make<SphereCollider>("leaf", {});
  // The leaf's collider is gone before its own side would be told, so that line is missing.
  EXPECT_EQ(AfterFixedStep(), Lines{"shot met leaf"});
  EXPECT_EQ(AfterFixedStep(), Lines{});
}

TEST_F(ColliderTest, ShapesTouchWhereTheySeemTo) {
  auto& box = Make<BoxCollider>("box", {});
  box.SetSize({2, 2, 2});
  box.SetIsTrigger(true);
  auto& turned = Make<BoxCollider>("turned", {});
  turned.SetSize({2, 2, 2});
  turned.Transform()->SetEuler({0, 45, 0});
  auto& pole = Make<CapsuleCollider>("pole", {});
  pole.SetHeight(6);
  pole.Transform()->SetEuler({0, 0, 45});
  auto& ball = Make<SphereCollider>("ball", {});

  float half = std::sqrt(0.5f);
  struct Case {
    Collider& Shape;
    Vec3 Apart, Touching;
  };
  // The turned box first meets the other edge to face, at 1 + 2 * half, then face to edge, at 1 +
  // half on both axes. The pole leans across the diagonal and touches with its side. Its core,
  // like the center of the ball, is then 0.5 from the edge of the box, which is half / 2 on each
  // axis.
  for (const Case& test : std::vector<Case>{
           {turned, {1.01f + 2 * half, 0, 0}, {0.99f + 2 * half, 0, 0}},
           {turned, {1.01f + half, 0, 1.01f + half}, {0.99f + half, 0, 0.99f + half}},
           {pole, {1.01f + half / 2, 1.01f + half / 2, 0}, {0.99f + half / 2, 0.99f + half / 2, 0}},
           {ball, {1.01f + half / 2, 1.01f + half / 2, 0}, {0.99f + half / 2, 0.99f + half / 2, 0}},
       }) {
    for (Collider* other :
         {static_cast<Collider*>(&turned), static_cast<Collider*>(&pole), static_cast<Collider*>(&ball)}) {
      other->SetEnabled(other == &test.Shape);
    }
    Body& body = test.Shape.SceneObject()->Add<Body>();
    // Starting apart also makes the engine forget the pair, which matters for the turned box, as
    // it comes twice.
    test.Shape.Transform()->SetPosition(test.Apart);
    EXPECT_EQ(AfterFixedStep(), Lines{}) << test.Shape.SceneObject()->Name();
    test.Shape.Transform()->SetPosition(test.Touching);
    EXPECT_EQ(AfterFixedStep().size(), 2u) << test.Shape.SceneObject()->Name();
    DestroyNow(body);
  }
}

TEST_F(ColliderTest, TheMouseRestsOnTheNearestColliderInFreeView) {
  Ref<SceneObject> eye = SceneObject::New("eye");
  eye->SetTag("MainCamera");
  eye->Add<Camera>();
  Make<SphereCollider>("hidden", {0, 0, 8});
  Make<SphereCollider>("face", {0, 0, 4});
  Vec2 middle{569, 320};
  Input::Test::Move(middle);
  App::Step(0);
  App::Step(0);
  // Unlike a contact, the resting mouse is told again in the next frame: two steps, two lines.
  EXPECT_EQ(std::exchange(trace, {}), (Lines{"over face", "over face"}));

  Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
  canvas->Add<Canvas>().SetMode(CanvasMode::Overlay);
  canvas->Add<Raycaster>();
  Ref<SceneObject> button = SceneObject::NewRect("button", canvas->Transform());
  auto& image = button->Add<Image>();
  App::Step(0);
  // What was told in the frame in which the button appeared does not count.
  trace.clear();
  App::Step(0);
  EXPECT_EQ(trace, Lines{});
  image.SetTakesTouches(false);
  App::Step(0);
  EXPECT_EQ(std::exchange(trace, {}), Lines{"over face"});

  // Nothing may be hit here either, since the trace is not emptied before the check at the end.
  Input::Test::Move({5, 5});
  App::Step(0);
  Input::Test::Move(middle);
  // Events are followed in order, so the cancel undoes the move of the same frame, and the place
  // stays unknown in the frame after.
  Input::Test::Cancel();  // out of the window
  App::Step(0);
  App::Step(0);
  EXPECT_EQ(trace, Lines{});
}

TEST_F(ColliderTest, AFingerIsNoMouse) {
  Ref<SceneObject> eye = SceneObject::New("eye");
  eye->SetTag("MainCamera");
  eye->Add<Camera>();
  Make<SphereCollider>("face", {0, 0, 4});
  // The press lies over the sphere just like the mouse in the test before, but it does not come
  // from a mouse and so sets no place to look under.
  Input::Test::Press({569, 320});
  App::Step(0);
  EXPECT_EQ(trace, Lines{});
}

}  // namespace
