/*
 * Checks the swinging against places worked out by hand, from single pairs of shapes up to whole
 * figures. A figure is written as layout text by Strand, Collider and Link; Build loads and
 * registers it, Step runs frames, and the joints are then compared by name. Tests of colliders and
 * contacts read the work before a step has moved anything, through Prepare or with records of
 * their own. A log line that a test has not read makes TearDown fail.
 */
#include <gtest/gtest.h>

#include "engine/layout/LayoutFile.h"
#include "engine/math/Random.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/framework/Common.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

using engine::Quat;
using engine::Ref;
using engine::Vec3;

namespace {

constexpr int Group = 7;
constexpr float Nan = std::numeric_limits<float>::quiet_NaN();
using Lines = std::vector<std::string>;

// A place that is not a number fails, since no comparison with NaN holds.
testing::AssertionResult IsNear(Vec3 a, Vec3 b, float tolerance = 1e-4f) {
  if (Distance(a, b) <= tolerance) return testing::AssertionSuccess();
  return testing::AssertionFailure() << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y << " "
                                     << b.z;
}

// Joints name0, name1 … with the same settings, the first at `start`; the last one holds `records`.
std::string Strand(const std::string& name, int joints, const std::string& start, const std::string& step,
                   const std::string& settings = "", const std::string& records = "") {
  std::string xml;
  // Goes from the tip inwards, wrapping one more joint around what is there. The text is empty in
  // the first pass alone, which is how the records end up on the last joint.
  for (int i = joints - 1; i >= 0; i--) {
    std::string joint = name + std::to_string(i);
    xml = "<Object name='" + joint + "' key='" + joint + "' pos='" + (i ? step : start) +
          "'><SwingDynamicBone here='1' " + settings + ">" + (xml.empty() ? records : "") + "</SwingDynamicBone>" +
          xml + "</Object>";
  }
  return xml;
}

std::string Collider(const std::string& position, const std::string& settings) {
  return "<Object name='body' pos='" + position + "'><SwingStaticBone here='1' " + settings + "/></Object>";
}

// `to` is a key, not a name. Strand gives both the same text, so its joints can be linked by name.
std::string Link(const std::string& to, const std::string& settings = "") {
  return "<Record id='ChainList[]' Bone='#" + to + "' " + settings + "/>";
}

class SwingTest : public testing::Test {
protected:
  void SetUp() override {
    engine::App::Start({.ManualClock = true});
    engine::Log::ClearLines();
  }
  void TearDown() override {
    // Ends the app before the log is read, so that errors from tearing down the objects count as
    // well.
    engine::App::Shutdown();
    EXPECT_EQ(Logged(), Lines{});
  }

  // In place of the figure before.
  void Build(const std::string& parts) {
    // The old joints must be gone before the new ones come, because tests look joints up by name
    // and both figures may have an a1.
    if (_figure) engine::DestroyNow(_figure->SceneObject());
    std::string path = "figure" + std::to_string(++_built);
    engine::detail::ParseLayout(path, "<Object>" + parts + "</Object>");
    _figure = engine::Clone(engine::Resources::Load<engine::SceneObject>(path))->Transform();
    Initialize(_figure, Group);
  }
  static void Initialize(const Ref<engine::Transform>& figure, int group) {
    for (auto& bone : figure->SceneObject()->GetBelow<SwingBone>()) bone->Initialize(group);
  }
  // Builds the work without a step.
  static SwingWork& Prepare() {
    // The group stays marked as changed, so a Step after this would build the work again and drop
    // whatever a test did to it.
    SwingGroup& group = Common::Swing().GetGroup(Group);
    group.GetWork().UpdateBoneList(group.GetDynamicBones(), group.GetStaticBones());
    return group.GetWork();
  }
  static void Step(int frames = 1) {
    while (frames-- > 0) engine::App::Step();
  }
  static Ref<engine::Transform> Joint(const std::string& name) { return engine::Find(name)->Transform(); }
  static Ref<SwingDynamicBone> Bone(const std::string& name) { return engine::Find(name)->Get<SwingDynamicBone>(); }
  static Vec3 At(const std::string& name) { return Joint(name)->Position(); }
  static size_t CountLinks(int group = Group) {
    size_t count = 0;
    for (auto& links : Common::Swing().GetGroup(group).GetWork().GetChainBones()) count += links.size();
    return count;
  }
  // Reading empties the log, so a line that a test has checked does not fail it again in TearDown.
  static Lines Logged() {
    Lines lines = engine::Log::Lines();
    engine::Log::ClearLines();
    return lines;
  }
  static void ExpectLogged(const std::string& text) {
    Lines lines = Logged();
    ASSERT_EQ(lines.size(), 1u);
    EXPECT_TRUE(lines[0].ends_with(text)) << lines[0];
  }

  Ref<engine::Transform> _figure;
  int _built = 0;
};

// --- Shapes

struct Figure {
  float Radius;
  Vec3 Start;
  std::optional<Vec3> End;  // a sphere has none
};

// A work record whose collider is set directly, without going through the settings of the bone. A
// sphere gets the same point for start and end.
struct Placed : SwingWorkBone {
  Placed(SwingBone& bone, const Figure& figure)
      : SwingWorkBone(bone, figure.End ? Shape::Line : Shape::Sphere, figure.Radius) {
    PlaceCollider(figure.Start, figure.End.value_or(figure.Start));
  }
};

// The moving shape has radius 1 and the target 2, so they touch at a distance of 3. The expected
// position is the nearest point of the moving axis, pushed out to that distance: (0.6, 0.8, 0)
// becomes (1.8, 2.4, 0), and a line passing at y = 1 gives (0, 3, 0). Where the axes meet there is
// no direction to push in, so the contact counts but has no normal and moves nothing. At 3.1 there
// is no contact.
TEST_F(SwingTest, PairsOfShapesGiveThePlaceWhereTheyJustTouch) {
  const Figure ball{2, {0, 0, 0}}, post{2, {0, 0, 0}, Vec3{0, 10, 0}}, stub{2, {0, 0, 0}, Vec3{0, 0, 0}};
  const struct {
    const char* Name;
    Figure From, Target;
    std::optional<Vec3> Position;
    Vec3 Normal;
  } cases[] = {
      {"spheres overlap", {1, {0.6f, 0.8f, 0}}, ball, Vec3{1.8f, 2.4f, 0}, {0.6f, 0.8f, 0}},
      {"spheres just touch", {1, {3, 0, 0}}, ball, Vec3{3, 0, 0}, {1, 0, 0}},
      {"only the bounds overlap", {1, {3.1f, 0, 0}}, ball},
      {"one centre", {1, {0, 0, 0}}, ball, Vec3{0, 0, 0}, {0, 0, 0}},
      {"not a number", {1, {Nan, 0, 0}}, ball},
      {"sphere at the side", {1, {0, 4, -1}}, post, Vec3{0, 4, -3}, {0, 0, -1}},
      {"sphere at the start", {1, {1.2f, -1.6f, 0}}, post, Vec3{1.8f, -2.4f, 0}, {0.6f, -0.8f, 0}},
      {"sphere at the end", {1, {0, 12.9f, 0}}, post, Vec3{0, 13, 0}, {0, 1, 0}},
      {"sphere past the cap", {1, {2.5f, 12, 0}}, post},
      {"sphere on the axis", {1, {0, 5, 0}}, post, Vec3{0, 5, 0}, {0, 0, 0}},
      {"sphere at no length", {1, {1, 0, 0}}, stub, Vec3{3, 0, 0}, {1, 0, 0}},
      {"line over a sphere", {1, {-5, 1, 0}, Vec3{9, 1, 0}}, ball, Vec3{0, 3, 0}, {0, 1, 0}},
      {"line ends in a sphere", {1, {9, 0, 0}, Vec3{2, 0, 0}}, ball, Vec3{3, 0, 0}, {1, 0, 0}},
      {"line passes a sphere", {1, {-5, 3.1f, 0}, Vec3{5, 3.1f, 0}}, ball},
      {"lines cross", {1, {-5, 4, 1}, Vec3{7, 4, 1}}, post, Vec3{0, 4, 3}, {0, 0, 1}},
      {"lines cross aslant", {1, {-2, 2, 1}, Vec3{4, 8, 1}}, post, Vec3{0, 4, 3}, {0, 0, 1}},
      {"lines meet", {1, {-5, 4, 0}, Vec3{5, 4, 0}}, post, Vec3{0, 4, 0}, {0, 0, 0}},
      {"lines pass", {1, {-5, 4, 3.1f}, Vec3{5, 4, 3.1f}}, post},
      {"lines run alike", {1, {1, 2, 0}, Vec3{1, 6, 0}}, post, Vec3{3, 2, 0}, {1, 0, 0}},
      {"line ends at the side", {1, {8, 9, 0}, Vec3{2, 3, 0}}, post, Vec3{3, 3, 0}, {1, 0, 0}},
      {"line below the start",
       {1, {-2.8f, -4.6f, 0}, Vec3{5.2f, 1.4f, 0}},
       post,
       Vec3{1.8f, -2.4f, 0},
       {0.6f, -0.8f, 0}},
      {"line above the end", {1, {-2.8f, 14.6f, 0}, Vec3{5.2f, 8.6f, 0}}, post, Vec3{1.8f, 12.4f, 0}, {0.6f, 0.8f, 0}},
      {"line of no length", {1, {1, 7, 0}, Vec3{1, 7, 0}}, post, Vec3{3, 7, 0}, {1, 0, 0}},
      {"line over no length", {1, {-5, 1, 0}, Vec3{9, 1, 0}}, stub, Vec3{0, 3, 0}, {0, 1, 0}},
      {"neither has a length", {1, {0, 0, 1}, Vec3{0, 0, 1}}, stub, Vec3{0, 0, 3}, {0, 0, 1}},
  };
  auto& bone = engine::SceneObject::New("joint")->Add<SwingBone>();
  SwingWork work;
  SwingWork::Collision contact;
  for (auto& c : cases) {
    SCOPED_TRACE(c.Name);
    EXPECT_EQ(work.CheckCollision(Placed(bone, c.From), Placed(bone, c.Target), contact), c.Position.has_value());
    if (!c.Position) continue;
    EXPECT_TRUE(IsNear(contact.Position, *c.Position));
    EXPECT_TRUE(IsNear(contact.Normal, c.Normal));
  }
  // Reads what the last case left in `contact`, so a case added below it changes this text.
  EXPECT_EQ(contact.ToString(), "[SwingCollision: normal=(0, 0, 1), position=(0, 0, 3)]");
  Placed capsule(bone, post);
  // As the moving shape a capsule gives no contact, although this one starts in the middle of the
  // ball.
  capsule.CollisionType = SwingWorkBone::Shape::Capsule;
  EXPECT_FALSE(work.CheckCollision(capsule, Placed(bone, ball), contact));
}

// The figure is rolled by 90 degrees, which takes x to y and y to -x: the joint at (1, 0, 0) lands
// at (0, 1, 0), and an offset of 500 along x puts the centre at (0, 1.5, 0). The reach is half the
// length plus the radius, with a tenth on top: (0.2 + 0.1) * 1.1 = 0.33 for a capsule.
TEST_F(SwingTest, CollidersOfTheBodyFollowTheirJoints) {
  const struct {
    const char* Settings;
    Vec3 Start, End;
    float Reach;
  } cases[] = {
      {"OffsetX='500' OffsetZ='-200'", {0, 1.5f, -0.2f}, {0, 1.5f, -0.2f}, 0.11f},
      {"Kind='Capsule' Height='600' OffsetY='1000'", {-1, 0.8f, 0}, {-1, 1.2f, 0}, 0.33f},
      {"Kind='Capsule' Height='600' Axis='YAxis'", {0.2f, 1, 0}, {-0.2f, 1, 0}, 0.33f},
      {"Kind='Capsule' Height='600' Axis='ZAxis'", {0, 1, -0.2f}, {0, 1, 0.2f}, 0.33f},
      {"Kind='Line' OffsetX='500'", {0, 1, 0}, {0, 0, 0}, 0.66f},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.Settings);
    Build(Collider("1 0 0", std::string("RadiusInt='100' ") + c.Settings));
    SwingWorkStaticBone collider(*engine::FindFirst<SwingStaticBone>());
    collider.InitializeStaticBone(_figure);
    // Turned after the record was set up, so the expected places come out only if UpdateStatic
    // reads the joints afresh.
    _figure->SetEuler({0, 0, 90});
    collider.UpdateStatic();
    EXPECT_TRUE(IsNear(collider.CapsuleCollider.StartPosition, c.Start));
    EXPECT_TRUE(IsNear(collider.CapsuleCollider.EndPosition, c.End));
    EXPECT_TRUE(IsNear(collider.Position, (c.Start + c.End) / 2));
    EXPECT_NEAR(collider.FastHitRadius, c.Reach, 1e-5f);
  }
}

TEST_F(SwingTest, ContactsOnOppositeSidesCancel) {
  Build(Strand("a", 2, "0 1 0", "0 -1 0", "RadiusInt='100'") + Collider("0.2 0 0", "RadiusInt='200'") +
        Collider("-0.1 0 0", "RadiusInt='200'"));
  SwingWork& work = Prepare();
  SwingWork::Collision contact;
  ASSERT_TRUE(work.CheckDynamicCollision(work.GetDynamicBones()[0][0], contact, true));
  EXPECT_TRUE(IsNear(contact.Position, {0.05f, 0, 0}));
  EXPECT_TRUE(IsNear(contact.Normal, {}));
}

// Both balls are 0.25 from the strand and touch at 0.3, one beside a0 and one beside a1. For the
// segment from a1 to a2 the contact is at its pivot and drops out when the flag is set. For the
// segment from a0 to a1 the second ball is at the tip, so a contact remains.
TEST_F(SwingTest, ALineIgnoresAContactAtItsOwnPivot) {
  Build(Strand("a", 3, "0 1 0", "0 -1 0", "Kind='Line' RadiusInt='100'") + Collider("0.25 0 0", "RadiusInt='200'") +
        Collider("0.25 1 0", "RadiusInt='200'"));
  SwingWork& work = Prepare();
  SwingWork::Collision contact;
  EXPECT_FALSE(work.CheckDynamicCollision(work.GetDynamicBones()[1][0], contact, true));
  EXPECT_TRUE(work.CheckDynamicCollision(work.GetDynamicBones()[1][0], contact, false));
  EXPECT_TRUE(work.CheckDynamicCollision(work.GetDynamicBones()[0][0], contact, true));
}

TEST_F(SwingTest, IgnoreBackDropsContactsOnTheFarSide) {
  for (std::string ignores : {"false", "true"}) {
    Build(Strand("a", 2, "0 1 0", "0 -1 0", "IgnoreBack='" + ignores + "'") + Collider("0.3 0 0", "RadiusInt='200'"));
    SwingWork& work = Prepare();
    // A copy, so moving its tip leaves the record in the work as it was built.
    SwingWorkDynamicBone bone = work.GetDynamicBones()[0][0];
    auto touchesAt = [&](float x) {
      SwingWork::Collision contact;
      bone.Position = {x, 0, 0};
      bone.UpdateDynamicCollider();
      return work.CheckDynamicCollision(bone, contact, true);
    };
    // Both places are 0.1 from the centre of the ball at x = 0.3. The first is on the side where
    // the tip was built, at x = 0, the second beyond the centre.
    EXPECT_TRUE(touchesAt(0.2f));
    EXPECT_EQ(touchesAt(0.4f), ignores == "false");
  }
}

// --- Strands

TEST_F(SwingTest, TwoStepsMoveATipByItsForces) {
  // Stiffness grows with a time scale above 1 but does not shrink below it: 0.05 stays 0.05 at
  // half speed, and is 0.1 at double speed. Weight and the global force are not scaled.
  const struct {
    float TimeScale, Stiffness;
    Vec3 Force;
  } cases[] = {{1, 0.05f}, {0.5f, 0.05f}, {2, 0.1f}, {2, 0.1f, {0, 0, 0.03f}}};
  for (auto& c : cases) {
    Build(Strand("a", 2, "0 0 0", "0.2 0 0", "Mass='2'"));
    engine::Time::SetScale(c.TimeScale);
    Common::Swing().GlobalForce = c.Force;
    // One frame, yet two steps: the one of the build and the regular one.
    Step();
    Vec3 rest{0.2f, 0, 0}, force = Vec3{c.Stiffness, -0.02f, 0} + c.Force;
    // The first step starts without speed, so the tip moves by the force alone and is then pulled
    // back to the length of the segment. In the second step, nine tenths of the last move come on
    // top.
    Vec3 first = Normalize(rest + force) * 0.2f;
    EXPECT_TRUE(IsNear(At("a1"), Normalize(first + (first - rest) * 0.9f + force) * 0.2f, 1e-6f)) << c.TimeScale;
  }
}

TEST_F(SwingTest, StrandsSettleBetweenStiffnessAndWeight) {
  // The resting direction is the sum of stiffness along x and weight downwards: 0.04 against 3 *
  // 0.01 gives (0.04, -0.03), or (0.8, -0.6) at length 1. With a ratio of 0.5 the joint takes half
  // of the quarter turn and points along the diagonal.
  const struct {
    const char* Settings;
    float Ratio;
    Vec3 Direction;
  } cases[] = {{"StiffnessForce='0'", 1, {0, -1, 0}},
               {"Mass='0'", 1, {1, 0, 0}},
               {"StiffnessForce='0.04' Mass='3'", 1, {0.8f, -0.6f, 0}},
               {"StiffnessForce='0'", 0.5f, Normalize(Vec3{1, -1, 0})}};
  for (auto& c : cases) {
    // Below a parent that lies askew and doubles all lengths.
    Build("<Object rot='0 90 40' scale='2 2 2'>" + Strand("a", 4, "0 0 0", "0 0 0.05", c.Settings) + "</Object>");
    Common::Swing().DynamicRatio = c.Ratio;
    Step(400);
    EXPECT_TRUE(IsNear(At("a1"), c.Direction * 0.1f)) << c.Settings;
    // A strand that hangs straight down has its third tip at 3 * 0.1 below the root. In the other
    // cases just the first tip is compared, as the later joints start from a parent that is
    // already bent.
    if (c.Direction.y == -1) {
      EXPECT_TRUE(IsNear(At("a3"), {0, -0.3f, 0}));
    }
  }
}

// The root moves by 0.02 a frame for 20 frames, to x = 0.4. On the way the tips have to lag, the
// last one more than the first; afterwards the strand must hang straight below its new place.
TEST_F(SwingTest, AStrandTrailsBehindItsParentAndSettles) {
  Build(Strand("a", 4, "0 0 0", "0 -0.1 0", "StiffnessForce='0.01' DragForce='0.3'"));
  Step();
  for (int i = 1; i <= 20; i++) {
    _figure->SetPosition({0.02f * i, 0, 0});
    Step();
    EXPECT_LT(At("a1").x, At("a0").x - 0.005f);
    EXPECT_LT(At("a3").x, At("a1").x);
  }
  Step(300);
  EXPECT_TRUE(IsNear(At("a3"), {0.4f, -0.3f, 0}));
}

// The last joint has no tip to follow. Its own turn of 50 degrees must give way, so that its x
// axis continues the segment from a0, which lies at the origin.
TEST_F(SwingTest, TheLastJointTurnsAlongItsStrand) {
  Build(Strand("a", 2, "0 0 0", "0.1 0 0"));
  Joint("a1")->SetLocalEuler({0, 50, 0});
  Step(5);
  EXPECT_TRUE(IsNear(Joint("a1")->Right(), Normalize(At("a1"))));
}

// The capsule reaches x = 0 after 40 frames and stays there, right where the strand would hang.
// Its axis runs along z, so the distance in the plane of the strand is the distance to the axis.
// The radii add up to 0.12, and the check at 0.11 leaves a little room for the pull of the other
// joints.
TEST_F(SwingTest, AStrandStaysOutOfACapsuleThatPushesIt) {
  for (std::string kind : {"Sphere", "Line"}) {
    Build(Strand("a", 5, "0 0 0", "0 -0.1 0",
                 "StiffnessForce='0.002' DragForce='0.3' RadiusInt='20' Kind='" + kind + "'") +
          Collider("-0.2 -0.25 0", "Kind='Capsule' Axis='ZAxis' Height='600' RadiusInt='100'"));
    for (int i = 0; i < 200; i++) {
      Joint("body")->SetPosition({std::min(-0.2f + 0.005f * i, 0.0f), -0.25f, 0});
      Step();
      for (auto* joint : {"a1", "a2", "a3", "a4"}) ASSERT_GT(Distance(At(joint), At("body")), 0.11f) << kind << i;
    }
    EXPECT_GT(At("a3").x, 0.1f);
    EXPECT_TRUE(Common::Swing().GetGroup(Group).GetWork().GetDynamicBones()[1][0].IsHit);
    // A collider acts within its own group. In another one it no longer holds the strand, which
    // falls back to the vertical.
    engine::FindFirst<SwingStaticBone>()->Initialize(Group + 1);
    Step(300);
    EXPECT_TRUE(IsNear(At("a4"), {0, -0.4f, 0}));
  }
}

TEST_F(SwingTest, WindComesInGustsOnTopOfTheGlobalForce) {
  SwingManager& manager = Common::Swing();
  manager.GlobalForce = {1, 0, 0};
  manager.WindVector = {0, 0, 2};
  manager.WindPower = 3;
  engine::App::Step(0.1f);
  EXPECT_EQ(manager.FinalForce(), Vec3(1, 0, 0));
  manager.IsWind = true;
  EXPECT_TRUE(IsNear(manager.FinalForce(), {1, 0, 2 * engine::Random::Perlin2(0.3f, 0)}));
}

// Strand b has its joints in one place, inside a ball: there is no direction to turn in, so b0
// must keep its rotation. Strand a is carried to places that are no usable numbers, and has to
// hang as before once the figure is back.
TEST_F(SwingTest, SegmentsOfNoLengthAndBrokenPosesLeaveNoTrace) {
  Build(Strand("a", 3, "0 0 0", "0 -0.1 0", "Kind='Line'") + Strand("b", 3, "1 0 0", "0 0 0", "Kind='Line'") +
        Collider("1 0 0", "RadiusInt='100'"));
  Step();
  for (float broken : {Nan, std::numeric_limits<float>::infinity(), 1e30f}) {
    _figure->SetPosition({broken, 0, 0});
    Step(3);
    _figure->SetPosition({});
    Step(300);
    EXPECT_TRUE(IsNear(At("a2"), {0, -0.2f, 0}));
    EXPECT_EQ(Joint("b0")->LocalRotation(), Quat());
    _figure->SetPosition({0.02f, 0, 0});
    Step();
    // The root has moved by 0.02, so a tip below 0.015 lags behind. A strand that had been given
    // up after the broken poses would have moved along stiffly.
    EXPECT_LT(At("a1").x, 0.015f);  // it still swings
  }
}

// --- Links

TEST_F(SwingTest, ALinkKeepsALegFromSlippingBetweenStrands) {
  // The ball passes halfway between the strands, 0.2 from either tip, and stops at z = 0. Without
  // the link it touches neither; with it, the ball pushes the link and thereby both tips forward.
  for (bool useChain : {true, false}) {
    Build(Strand("a", 2, "-0.2 0 0", "0 -0.3 0", "", Link("b1")) + Strand("b", 2, "0.2 0 0", "0 -0.3 0") +
          Collider("0 -0.3 -0.2", "RadiusInt='100'"));
    Common::Swing().UseChain = useChain;
    for (int i = 0; i <= 40; i++) {
      Joint("body")->SetPosition({0, -0.3f, -0.2f + 0.005f * i});
      Step();
    }
    for (auto* joint : {"a1", "b1"}) EXPECT_NEAR(At(joint).z, useChain ? 0.108f : 0, 0.005f);
    // Links are kept at the depth of the joint that lists them, and a1 is at index 1.
    EXPECT_EQ(Common::Swing().GetGroup(Group).GetWork().GetChainBones()[1][0].IsHit, useChain);
  }
}

TEST_F(SwingTest, EachPairOfTipsHasOneLink) {
  // A pair listed from both sides counts once, and three strands give three pairs. A radius of 0
  // makes no link but does not block the one listed from the other side. An empty entry, a link to
  // itself and a link to the first joint of a strand give none.
  const struct {
    std::string OfA, OfB;
    size_t Links;
  } cases[] = {{Link("b1"), Link("a1"), 1},
               {Link("b1") + Link("c1"), Link("c1"), 3},
               {Link("b1", "Radius='0'"), "", 0},
               {Link("b1", "Radius='0'"), Link("a1"), 1},
               {"<Record id='ChainList[]'/>" + Link("a1") + Link("b0"), "", 0}};
  for (auto& c : cases) {
    Build(Strand("a", 2, "0 0 0", "0 -1 0", "", c.OfA) + Strand("b", 2, "1 0 0", "0 -1 0", "", c.OfB) +
          Strand("c", 2, "2 0 0", "0 -1 0"));
    Step();
    EXPECT_EQ(CountLinks(), c.Links) << c.OfA;
  }
}

// The link has to lead to the b1 of the copy. The copy stands at z = 5, so a link still tied to
// the original would show z = 0.
TEST_F(SwingTest, ACopyHasTheSettingsAndLinksOfItsOwn) {
  Build(Strand("a", 2, "0 0 0", "0 -1 0", "Kind='Line' Mass='3'", Link("end", "Radius='25' IgnoreBack='true'")) +
        "<SwingDynamicBone><Object name='b1' pos='1 -1 0'><SwingDynamicBone here='1' key='end'/></Object>"
        "</SwingDynamicBone>");
  auto copy = engine::Clone(_figure);
  copy->SetPosition({0, 0, 5});
  auto bone = copy->Find("a0/a1")->SceneObject()->Get<SwingDynamicBone>();
  EXPECT_EQ(bone->Kind, SwingDynamicBone::DynamicCollisionType::Line);
  EXPECT_EQ(bone->Mass, 3);
  ASSERT_EQ(bone->ChainList.size(), 1u);
  EXPECT_EQ(bone->ChainList[0].Name(), "b1");
  EXPECT_EQ(bone->ChainList[0].Position(), Vec3(1, -1, 5));
  // A group of its own keeps the copy's links apart from those of the original.
  Initialize(copy, Group + 1);
  Step();
  ASSERT_EQ(CountLinks(Group + 1), 1u);
  auto& link = Common::Swing().GetGroup(Group + 1).GetWork().GetChainBones()[1][0];
  EXPECT_FLOAT_EQ(link.CapsuleCollider.Radius, 0.025f);
  EXPECT_TRUE(link.IgnoreBack);
}

// --- Groups

TEST_F(SwingTest, ABoneIsInOneGroupWhichEndsWithItsLastBone) {
  engine::ExpectError("Already Registered");
  Build(Strand("a", 2, "0 0 0", "0 -1 0") + Collider("0 0 0", ""));
  SwingManager& manager = Common::Swing();
  manager.RegisterDynamicBone(*Bone("a0"), 1);
  ExpectLogged("RegisterDynamic: Already Registered.");
  manager.RegisterStaticBone(*engine::FindFirst<SwingStaticBone>(), 1);
  ExpectLogged("RegisterStatic: Already Registered.");
  // There is no group 1, and neither call may make one.
  manager.SetActiveIfExist(1, true);
  manager.ResetForce(1);
  EXPECT_EQ(manager.GetGroupList().size(), 1u);

  // Registering a0 again must put it back in front of a1, not at the end of the list.
  Bone("a0")->Initialize(Group);
  EXPECT_EQ(manager.GetGroup(Group).GetDynamicBones(), (std::vector{Bone("a0"), Bone("a1")}));
  EXPECT_EQ(Bone("a1")->Order, 3);
  // Moving the bones one by one empties the old group, which ends with the last of them.
  Initialize(_figure, 1);
  EXPECT_FALSE(manager.GetGroupList().contains(Group));
  EXPECT_EQ(manager.GetGroup(1).GetStaticBones().size(), 1u);
  engine::Destroy(_figure->SceneObject());
  Step();
  EXPECT_TRUE(manager.GetGroupList().empty());
  // Unlike the calls above, GetGroup makes the group it is asked for.
  EXPECT_TRUE(manager.GetGroup(2).IsEmpty());
  EXPECT_EQ(manager.GetGroupList().size(), 1u);
}

// A swinging joint without a parent is reported and removed, while a line collider without one
// passes without a message. In the fork, b0 comes second and is the one reported; the common
// parent follows a0, which therefore ends up straight below it.
TEST_F(SwingTest, JointsWithoutAParentAndForksAreReported) {
  engine::ExpectError("親子関係が破綻しています");
  auto root = engine::SceneObject::New("root");
  root->Add<SwingDynamicBone>().Initialize(1);
  ExpectLogged("回転量を見る親ターゲットが見つからないため削除します");
  root->Add<SwingStaticBone>().Kind = SwingStaticBone::StaticCollisionType::Line;
  root->Get<SwingStaticBone>()->Initialize(1);
  Build("<SwingDynamicBone StiffnessForce='0'>" + Strand("a", 1, "0.1 0 0", "") + Strand("b", 1, "0 0 0.1", "") +
        "</SwingDynamicBone>");
  Step(300);
  ExpectLogged("複数の子を持っているため親子関係が破綻しています: bone-b0");
  EXPECT_TRUE(IsNear(At("a0"), {0, -0.1f, 0}));
  EXPECT_FALSE(root->Get<SwingDynamicBone>());
}

TEST_F(SwingTest, APausedGroupTakesOnlyTheStepOfItsBuild) {
  Build(Strand("a", 2, "0 0 0", "1 0 0"));
  Common::Swing().SetActiveIfExist(Group, false);
  Step(5);
  // Stiffness adds 0.05 along the strand and weight takes off 0.01, both to a segment of length 1.
  // Four more frames while paused must not change this.
  Vec3 afterOneStep = Normalize(Vec3{1.05f, -0.01f, 0});
  EXPECT_TRUE(IsNear(At("a1"), afterOneStep));
  Common::Swing().SetActiveIfExist(Group, true);
  Step(5);
  EXPECT_LT(At("a1").y, -0.05f);
  // The reset of the group takes one step after going back to rest, so it ends exactly where the
  // paused group stood.
  Common::Swing().GetGroup(Group).ResetForce();
  EXPECT_TRUE(IsNear(At("a1"), afterOneStep));
}

// Without weight the strand is straight at rest, so a2 belongs 0.2 from the root. The jump by 1
// gives it speed first; any left after the reset would show in the step that follows.
TEST_F(SwingTest, AResetLeavesTheRestPoseAndNoSpeed) {
  const std::function<void()> resets[] = {[] { Common::Swing().ResetForce(Group); },
                                          [] { Common::Swing().ResetForce(); },
                                          [] { Common::Swing().SetEnabled(false), Common::Swing().SetEnabled(true); }};
  for (auto& reset : resets) {
    Build(Strand("a", 3, "0 0 0", "0.1 0 0", "Mass='0'"));
    Step();
    _figure->SetPosition({0, 1, 0});
    Step();
    _figure->SetPosition({0, 0, 9});
    reset();
    EXPECT_TRUE(IsNear(At("a2"), {0.2f, 0, 9}));
    Step();
    EXPECT_TRUE(IsNear(At("a2"), {0.2f, 0, 9}));
  }
}

// The figure is built while the manager is off, and has to swing once it is on and go back to the
// plain pose when it is off again.
TEST_F(SwingTest, SwitchedOffItShowsThePlainPose) {
  Common::Swing().SetEnabled(false);
  Build(Strand("a", 2, "0 0 0", "0.1 0 0"));
  for (bool isOn : {false, true, false}) {
    Common::Swing().SetEnabled(isOn);
    Step(10);
    EXPECT_EQ(At("a1").y < -0.001f, isOn);
  }
}

// The second build starts with bent joints. If it took them for the rest pose, the strand would
// sink further than the first time.
TEST_F(SwingTest, ANewBuildDoesNotTakeTheSwingForTheRestPose) {
  Build(Strand("a", 3, "0 0 0", "0.1 0 0"));
  Step(300);
  Vec3 settled = At("a2");
  Initialize(_figure, Group);
  Step(300);
  EXPECT_TRUE(IsNear(At("a2"), settled));

  Joint("a0")->SetLocalEuler({0, 0, -90});  // by the owner, which counts
  Initialize(_figure, Group);
  Step(300);
  EXPECT_TRUE(IsNear(At("a2"), {0, -0.2f, 0}));
}

// The work holds records of joints that are about to go. They are removed at the end of a frame or
// at once, alone or with their object, by moving them elsewhere, or together with the manager.
// Some cases reset before the next frame, when the work has not been built anew. In each, a1 must
// still end up hanging straight down.
TEST_F(SwingTest, TheRestSwingsOnWhateverIsRemoved) {
  const std::function<void()> removals[] = {
      [] { engine::Destroy(Bone("a2")); },
      [] { engine::DestroyNow(Bone("a2")), Common::Swing().ResetForce(); },
      [] { engine::DestroyNow(engine::Find("a2")), Common::Swing().GetGroup(Group).ResetForce(); },
      [] { engine::Destroy(engine::Find("b0")), engine::Destroy(engine::Find("body")); },
      [] { Joint("a2")->SetParent({}), Joint("b1")->SetParent({}), engine::Destroy(engine::Find("b0")); },
      [this] { engine::DestroyNow(Common::Swing().SceneObject()), Initialize(_figure, Group); },
  };
  for (auto& remove : removals) {
    Build(Strand("a", 5, "0 0 0", "0.1 0 0", "StiffnessForce='0'", Link("b4")) + Strand("b", 5, "0 0 1", "0.1 0 0") +
          Collider("5 0 0", "Kind='Line'"));
    Step(3);
    remove();
    Step(400);
    EXPECT_TRUE(IsNear(At("a1"), {0, -0.1f, 0}));
    // With the last bones gone, no group may be left behind.
    for (auto& bone : engine::FindAll<SwingBone>()) engine::Destroy(bone->SceneObject());
    Step();
    EXPECT_TRUE(Common::Swing().GetGroupList().empty());
  }
}

// The bones hang below an object that stays across scenes, so they are still there while the app
// ends in TearDown, which must not log anything. A second manager gives way to the first, and the
// bones stay with that one.
TEST_F(SwingTest, TheAppEndsWithBonesThatOutliveTheManager) {
  auto kept = engine::SceneObject::New("kept");
  engine::KeepAcrossScenes(kept);
  Build(Strand("a", 3, "0 0 0", "0.1 0 0"));
  _figure->SetParent(kept->Transform());
  Ref<SwingManager> second = engine::SceneObject::New("second")->Add<SwingManager>();
  Step(3);
  EXPECT_FALSE(second);
  EXPECT_EQ(Bone("a0")->Manager->SceneObject()->Name(), "SwingManager");
}

}  // namespace
