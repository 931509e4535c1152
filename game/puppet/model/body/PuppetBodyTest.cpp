/*
 * Tests the body parts of puppets on real templates: proportions, bone mapping, colliders, hands,
 * looking and foot shadows. Most tests build a puppet, start one or more timed changes, step the
 * frames and then compare transforms or weights with numbers taken from the settings. Callbacks
 * note a word when they run, so the list of answers shows which changes ended and which were
 * replaced or ignored. The number of steps matters, since many checks fall in the middle of a
 * change.
 */
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/LookAtSolver.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "game/puppet/model/base/ModelTest.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/body/FootCircleShadow.h"
#include "game/puppet/model/body/FootShadow.h"
#include "game/puppet/model/body/FootSimpleCircleShadow.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

namespace Corvane::Core3d {

namespace {

class PuppetBodyTest : public ModelTest {
protected:
  Ref<FacialPuppet> Girl() { return Humanoid<FacialPuppet>(Templates::FacialPuppet(), "iroha", "c_mag01"); }
  // Each callback gets its own word, so a test can tell which of several changes has answered.
  engine::Callback Say(const std::string& word) {
    return {engine::App::Owner(), [=, this] { Note()(word); }};
  }
  static float HeightOf(const Ref<engine::SceneObject>& object) { return object->Transform()->Position().y; }
};

TEST_F(PuppetBodyTest, EveryCharacterHasHerSolesOnTheFloor) {
  for (auto& character : Racks().CharacterSet().MagicalGirls()) {
    auto girl = Copy<FacialPuppet>(Templates::FacialPuppet());
    // Without grounding the height comes from the stored Offset, so this checks the data of each
    // character and not the measuring.
    girl->SelectCharacter(character, /*isGround=*/false, /*isEquip=*/false);
    ASSERT_TRUE(girl->Proportion.Reference.IsReady());
    EXPECT_NEAR(HeightOf(girl->Proportion.FootStamp.Left), 0, 0.01f) << character->Name;
  }
}

TEST_F(PuppetBodyTest, GroundingLeavesItsHeightInTheSharedProportion) {
  // −3 lies beyond the usual range of −1 to 1 and must stop at the least shape, which the breast
  // position below confirms.
  auto tall = ProportionRig::Proportion::New({.Name = "tall", .Leg = 1.2f, .BreastSize = -3});
  auto grounded = Copy<FacialPuppet>(Templates::FacialPuppet()), later = Copy<FacialPuppet>(Templates::FacialPuppet());
  // Both need the same flag: the scale of the feet affects how high the root must stand, and the
  // second puppet reuses the height measured on the first.
  later->Proportion.Reference.Foot.IgnoreParentScale = grounded->Proportion.Reference.Foot.IgnoreParentScale = true;
  grounded->SetProportion(tall, true);
  // Not grounded itself, so its soles reach the floor only through the Offset that the first
  // puppet left in the shared record.
  later->SetProportion(tall, false);
  EXPECT_GT(tall->Offset, 0.1f);
  EXPECT_NEAR(HeightOf(later->Proportion.FootStamp.Right), 0, 0.002f);
  const BodyShape& shape = later->Proportion.Reference;
  // The shin is scaled by 1.2 and the foot undoes it, which leaves 1 / 1.2. The right breast in
  // the next check has the z of the left one with its sign turned, −0.002.
  EXPECT_FLOAT_EQ(shape.OrderWith(BodyShape::Part::LeftFoot)->LocalScale().y, 1 / 1.2f);
  EXPECT_EQ(shape.OrderWith(BodyShape::Part::RightBreast)->LocalPosition(), engine::Vec3(0, 0.013f, -0.002f));
  EXPECT_EQ(shape.OrderWith(BodyShape::Part::RightForeArm)->SceneObject()->Name(), "forearm_R");
}

TEST_F(PuppetBodyTest, ABoneIsFoundOnlyBelowTheOneThatCarriesIt) {
  auto girl = Copy<FacialPuppet>(Templates::FacialPuppet());
  // The left shin now hangs on the hips, so a search below the left thigh must miss it although
  // the skeleton still contains one.
  FindNode(girl->Transform(), "shin_L")->SetParent(girl->Bones.Hips->Transform());
  engine::ExpectError("Root is null ... ");
  BodyShape shape;
  shape.AutoMapping();
  shape.AutoMapping(girl->Bones.JointRoot).Initialization();
  EXPECT_FALSE(shape.IsReady());
  EXPECT_FALSE(shape.OrderWith(BodyShape::Part::LeftShin));
  EXPECT_TRUE(shape.OrderWith(BodyShape::Part::RightShin));
}

TEST_F(PuppetBodyTest, CollidersNameTheirPartAndPassOnContacts) {
  auto puppet = Copy<FacialPuppet>(Templates::FacialPuppet());
  auto boxAt = [](float x, const Ref<engine::Transform>& parent) -> Ref<engine::Collider> {
    Ref<engine::SceneObject> box = engine::SceneObject::New("box", parent);
    box->Transform()->SetPosition({x, 0, 0});
    return box->Add<engine::BoxCollider>();
  };
  puppet->Tools.Colliders.clear();
  auto kinds = engine::EnumValues<ColliderHolder::BodyPartsKind>();
  // The first kind is left out. The boxes stand 2 apart along x, at 2, 4, 6 and so on, so that
  // each ray below can single out one of them.
  for (size_t i = 1; i < kinds.size(); i++)
    puppet->Tools.Colliders.push_back({kinds[i], boxAt(2.0f * i, puppet->Transform())});
  // The second call must not register the colliders twice; the count stays 10.
  puppet->InitializationForCollision();
  puppet->InitializationForCollision();
  CollisionController& collision = puppet->Collision;
  ASSERT_EQ(collision.Count(), 10);
  for (size_t i = 1; i < kinds.size(); i++)
    EXPECT_EQ(collision.OrderWith(engine::Raycast({{2.0f * i, 0, -5}})->Collider)->Kind, kinds[i]);

  Ref<engine::Collider> met;
  collision.SetTrigger(true);
  collision.SetNotification({*puppet, [&](engine::Collider& other) { met = other; }});
  // Half a unit from the box at 2, near enough to touch it. It has no parent, so it is met but
  // never counted as a part of the body.
  Ref<engine::Collider> stranger = boxAt(2.5f, {});
  Step(3);
  EXPECT_EQ(met, stranger);
  EXPECT_FALSE(collision.Contains(stranger));

  collision.Clear();
  puppet->InitializationForCollision();
  EXPECT_FALSE(collision.IsReady()) << "the body on the root is no longer its own";
}

TEST_F(PuppetBodyTest, HandsKeepTheirPoseThroughAMotionAndAReplacedChangeNeverCallsBack) {
  auto girl = Girl();
  girl->PlayIdle(ClipOf("ch01@idle_l"));
  auto isAt = [&](const HandController& hand, const char* pose) {
    // One joint of the index finger stands for the whole hand, compared by its bend about z.
    engine::Quat wanted = engine::Quat::FromEuler(0, 0, Racks().Hand().PickUp(pose)->Index->SecondThird.x);
    return engine::Angle(hand.Index.Joint2->LocalRotation(), wanted) < 0.1f;
  };
  girl->ChangeHand("Open", 1, Note());
  Step(5);
  // Replaces the change to the open hand after 5 steps, long before its second is over.
  girl->ChangeHand("Fist", 0.3f, Note());
  Step(3);
  EXPECT_FALSE(isAt(girl->Hand.Left, "Fist"));
  // Long enough for the replaced change to have ended as well, so a single answer proves that it
  // was dropped.
  Step(90);
  EXPECT_EQ(Answers(), Texts{""});
  // A change of 0 seconds is done inside the call; the poses are checked without a step in
  // between.
  girl->ChangeRightHand("Point", 0);
  EXPECT_TRUE(isAt(girl->Hand.Left, "Fist"));
  EXPECT_TRUE(isAt(girl->Hand.Right, "Point"));
}

TEST_F(PuppetBodyTest, ALookEasesToAMovingTargetAndOffAgain) {
  auto girl = Girl();
  LookAtController& look = *girl->GetLookAt();
  // Comes before the initialisation, so it must do nothing; its word is missing from the answers
  // below.
  look.SetWeight(Racks().LookAt().PickUpSetting("Body"), 0, Say("before any setting"));
  girl->InitializationForLookAt("");
  Ref<engine::Transform> moth = engine::SceneObject::New("moth")->Transform();
  look.ChangeTarget(moth, 1, Say("replaced"));
  look.ChangeTarget(moth, 0.5f, Say("there"));
  look.SetWeight(Racks().LookAt().PickUpSetting("Body"), 1);
  // Moved after the change has begun: the look has to end where the target is now, not where it
  // was at the start.
  moth->SetPosition({2, 1, 2});
  Step(29);
  // The curve starts with slope 2 and arrives flat, which is 2t − t²; at half time that is 1 −
  // 0.25 = 0.75.
  EXPECT_NEAR(look.LookAtIk->Weight(), 0.75f, 0.001f);
  EXPECT_LT(engine::Distance(look.LookAtIk->Target()->Position(), moth->Position()), 0.01f);
  EXPECT_EQ(Answers(), Texts{"there"});
  // At the end the solver holds the target itself and no longer the object used on the way.
  EXPECT_EQ(look.LookAtIk->Target(), moth);

  // A target that goes away on the way ends the change.
  look.ChangeTarget(moth, 1, Say("gone"));
  engine::Destroy(moth->SceneObject());
  EXPECT_EQ(Answers(), Texts{"gone"});
  look.StopLookAt(0.1f, Say("off"));
  EXPECT_EQ(Answers(), Texts{"off"});
  EXPECT_FALSE(look.LookAtIk->Enabled());
  // Easing the weight works on a copy, so the default setting in the rack must still have its own
  // weight.
  EXPECT_EQ(Racks().LookAt().PickUpDefault()->Weight, 0);
}

TEST_F(PuppetBodyTest, AGlanceTurnsHoldsAndReturns) {
  auto girl = Girl();
  LookAtController& look = *girl->GetLookAt();
  look.InitializationForHome(Racks().LookAt().PickUpSetting("Home"));
  EXPECT_EQ(look.LookAtIk->Weight(), 0);
  // A quarter second to turn, half a second to hold and a quarter to return. The 30 steps that
  // follow end within the hold, where the weight is 1.
  look.StartLookAtForHome(girl->Transform(), 0.25f, 0.25f, 0.5f, Say("glance"));
  Step(30);
  look.StartLookAtForHome(girl->Transform(), 0, 0, 0, Say("ignored"));
  EXPECT_EQ(look.LookAtIk->Weight(), 1);
  EXPECT_EQ(Answers(), Texts{"glance"});
  EXPECT_EQ(look.LookAtIk->Weight(), 0);

  look.StartLookAtForHome(girl->Transform(), 0, 0.25f, 0.5f, Say("stopped"));
  Step();
  look.StopLookAtForHome();
  // Runs well past the 0.75 seconds that the glance would have taken, so a late callback would
  // show in the empty list.
  Step(90);
  EXPECT_EQ(look.LookAtIk->Weight(), 0);
  EXPECT_EQ(_answers, Texts{});
}

TEST_F(PuppetBodyTest, ShadowsOfEveryKindStayOnTheFloorAndFadeAsThePuppetRises) {
  Ref<PuppetBase> puppets[] = {Girl(), Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_mag01"),
                               Creature<UniquePuppet>(Templates::ArachnePuppet(), "arachne", "eu_arc01")};
  EXPECT_TRUE(engine::As<FootCircleShadow>(puppets[0]->FootShadow));
  EXPECT_TRUE(engine::As<FootSimpleCircleShadow>(puppets[1]->FootShadow));
  EXPECT_TRUE(engine::As<FootShadow>(puppets[2]->FootShadow));
  for (auto& puppet : puppets) {
    Ref<engine::MeshRenderer> quad = puppet->FootShadow->MeshRenderers().back();
    // Moves the puppet and steps once so that the shadow can follow, checks that it lies on the
    // floor near the puppet, and returns its opacity.
    auto alphaAt = [&](engine::Vec3 place) {
      puppet->Transform()->SetPosition(place);
      Step(1);
      EXPECT_NEAR(quad->Bounds().Center.y, 0, 0.02f);
      EXPECT_NEAR(quad->Bounds().Center.x, place.x, 1.5f);
      return quad->SharedMaterials().at(0)->GetColor("_Multiple").A;
    };
    // Measured first, as the later heights are judged against it: fainter at 0.4, gone at 9 and
    // nearly full again at 0.03.
    const float standing = alphaAt({});
    EXPECT_LT(alphaAt({5, 0.4f, 0}), standing - 0.1f);
    EXPECT_EQ(alphaAt({-5, 9, 0}), 0);
    EXPECT_NEAR(alphaAt({0, 0.03f, 0}), standing, 0.1f) << "she lands";
  }

  // The oval turns with her.
  Ref<engine::Mesh> oval = puppets[0]->FootShadow->MeshRenderers().at(0)->Mesh();
  // Copied before the turn. The vertices must stay the same, so the turn may not be written into
  // the mesh itself.
  const engine::Vec3 corner = oval->Vertices().at(0);
  puppets[0]->Transform()->SetEuler({0, 70, 0});
  Step(1);
  EXPECT_LT(engine::Distance(oval->Vertices().at(0), corner), 0.001f);
}

}  // namespace

}  // namespace Corvane::Core3d
