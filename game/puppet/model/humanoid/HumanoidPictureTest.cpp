/*
 * Draws whole puppets and compares the pictures: a change of face, pose, colour or costume has to
 * alter a minimum share of the picture, and undoing it has to bring the earlier picture back. The
 * fixture supplies a girl on a paused idle, so that a difference can be traced to the step under
 * test. Tests that go through a list compare each picture with the one before it or with a fixed
 * plain one, and remove a puppet or prop before the next takes its place. Others check head
 * angles, callbacks and ray hits instead of pictures.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/physics/Collider.h"
#include "game/puppet/model/base/ModelTest.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"
#include "game/puppet/model/parts/PropSet.h"

namespace Corvane::Core3d {

namespace {

// A tenth of a percent and one percent. Changes within the face use Slight / 5, which is 0.0002.
constexpr float Slight = 0.001f, Plain = 0.01f;  // shares of a picture

class HumanoidPictureTest : public ModelPictureTest {
protected:
  // She stands still, so that pictures differ only in what a test changes.
  Ref<FacialPuppet> StillGirl(const std::string& character, const std::string& costume) {
    auto girl = Humanoid<FacialPuppet>(Templates::FacialPuppet(), character, costume, false);
    girl->PlayIdle(ClipOf("ch@em-idle_l"));
    // Comes after PlayIdle, as it is that motion which has to stand still; the steps that follow
    // let the rest of her settle before the first picture.
    girl->PauseAnimation();
    Step(90);
    return girl;
  }
  static void Express(FacialPuppet& girl, const std::string& name) {
    girl.GetFacialExpressionsController()->ChangeFacialExpression(Racks().FacialExpressions().PickUpFaceEntity(name),
                                                                  0.1f);
    Step();
  }
};

TEST_F(HumanoidPictureTest, Expressions) {
  Frame(Portrait);
  auto girl = StillGirl("iroha", "c_mag01");
  Picture last = Look();
  for (auto& expression : Racks().FacialExpressions().FaceSettings()) {
    // No change is demanded of the default face, so it takes no part in the chain of comparisons.
    if (expression->Name == "default") continue;
    Express(*girl, expression->Name);
    Picture now = Shot();
    // The forerunner in the list is the measure, not the neutral face: two neighbours that draw
    // alike fail under the name of the second.
    EXPECT_GT(Difference(now, last), 0) << expression->Name;
    last = now;
  }
}

TEST_F(HumanoidPictureTest, FaceEffectsComeAndGo) {
  Frame(Portrait);
  auto girl = StillGirl("kaori", "c_mag02");
  Ref<FacialSet> face = girl->GetFacialSet();
  Ref<FacialExpressionsController> controller = girl->GetFacialExpressionsController();
  const Picture plain = Shot();
  // Each entry switches one effect on and off again on the same girl, so an effect that leaves a
  // trace spoils the plain face for those after it.
  const std::pair<const char*, std::function<void(bool)>> effects[] = {
      {"fight", [&](bool on) { girl->Fight(on); }},
      {"blush", [&](bool on) { face->Blush(on); }},
      {"paleness", [&](bool on) { face->Paleness(on, 0.1f); }},
      {"tears", [&](bool on) { face->Tears(on); }},
      {"first comic eyes", [&](bool on) { on ? girl->Comic(-1) : girl->Realistic(); }},
      {"second comic eyes", [&](bool on) { on ? girl->Comic(1) : girl->Realistic(); }},
      {"last comic eyes", [&](bool on) { on ? girl->Comic(7) : girl->Realistic(); }},
      {"lifeless", [&](bool on) { on ? controller->LifelessEyes() : controller->StopLifelessEyes(); }},
      {"highlights", [&](bool on) { on ? controller->HighlightQuake() : controller->StopHighlightQuake(); }},
      {"irises", [&](bool on) { on ? controller->IrisQuake() : controller->StopIrisQuake(); }},
      {"speech", [&](bool on) { on ? controller->Speak() : controller->StopSpeak(); }},
      {"blink", [&](bool on) { on ? controller->Blink() : controller->StopBlink(); }}};
  controller->SetBlinkSetting(0.05f, 0.05f, 0.3f);
  for (auto& [name, set] : effects) {
    set(true);
    Step(12);
    // Quakes, speech and blinks move, so a fixed frame could happen to look plain; this waits for
    // one that differs.
    StepUntil([&] { return Difference(Look(), plain) > Slight / 5; });
    Shot();
    set(false);
    Step(12);
    EXPECT_LT(Difference(Look(), plain), Slight / 5) << name;
  }

  // Nothing has been loaded since her last build, so she keeps her look and only the white shows.
  girl->Build(true);
  Step(2);
  EXPECT_GT(Difference(Shot(), plain), 0.3f) << "she fades in from white";
  // Once the fade has ended, the face has to be the plain one from the start of the test.
  StepUntil([&] { return !girl->IsMetamorphosing(); });
  EXPECT_LT(Difference(Look(), plain), Slight / 5);

  // Eyes that laugh or wink take no blink. For the eye also tears on closed lids.
  for (auto [name, blinks] : {std::pair("happy", false), {"crying", true}, {"wink", false}, {"surprise", true}}) {
    Express(*girl, name);
    // Also switches the tears off again, so that the expressions after "crying" start without
    // them.
    face->Tears(name == std::string("crying"));
    Step(60);  // at first they stay as they are
    const Picture open = Look();
    controller->Blink();
    Step(12);
    // One comparison checks both ways: "happy" and "wink" have to stay within 0.0002 of the open
    // picture, "crying" and "surprise" have to go beyond it.
    EXPECT_EQ(Difference(Shot(), open) > Slight / 5, blinks) << name;
    controller->StopBlink();
  }
  controller->PlayAnimation(ClipOf("face@hum_l"), false, {});
  Step(240);
  EXPECT_GT(Difference(Shot(), plain), Plain);
}

TEST_F(HumanoidPictureTest, FollowsATargetAlsoAfterAChangeOfCostume) {
  Frame({1.1f, 1.2f, 5});
  auto girl = StillGirl("seira", "c_mag03");
  Ref<engine::Transform> head = girl->Bones.Head->Transform();
  // The rotation before any look-at is set up, by which the turns of the head are measured below.
  const engine::Quat ahead = head->Rotation();
  for (const char* setting : {"EyeOnly", "Head", "Body"}) {
    girl->InitializationForLookAt(setting);
    Picture last = Look();
    for (const char* direction : {"Left", "Up", "Front", "Down", "Right"}) {
      girl->GetLookAt()->ChangeLookAtTargetPosition(Racks().LookAt().PickUpTarget(direction)->Offset, 0.2f);
      Step(40);
      Picture now = Shot();
      EXPECT_GT(Difference(now, last), Slight) << setting << " " << direction;
      last = now;
    }
    // Measured after "Right", the last direction, where a head that follows is turned aside. With
    // "EyeOnly" it has to stay within 15 of its first rotation, with the other two settings it has
    // to leave that range.
    EXPECT_EQ(engine::Angle(head->Rotation(), ahead) > 15, setting != std::string("EyeOnly"));
  }

  // The new face comes while she bows.
  const engine::Quat turned = head->Rotation();
  girl->PlayOneShotMotion(ClipOf("ch@bow_o"));
  Step(40);
  // The costume changes 40 steps into the bow, so the build meets a head that the motion has
  // moved.
  Dress(*girl, "c_sr03");
  girl->PlayIdle(ClipOf("ch@em-idle_l"));
  girl->PauseAnimation();
  // Two steps are too few to turn towards the target anew, so the head has to be held there across
  // the change.
  Step(2);
  EXPECT_LT(engine::Angle(head->Rotation(), turned), 0.5f);
}

TEST_F(HumanoidPictureTest, HoldsThingsAndPosesHerFingers) {
  auto girl = StillGirl("kokoa", "c_unw04");
  girl->PlayIdle(ClipOf("ch04@weapon-idle_l"));
  girl->EquipWeaponFromPreset();
  girl->ChangeBattleHand();
  Step(30);
  Shot();
  girl->RemoveWeapon();
  girl->PlayIdle(ClipOf("ch@hold-right_l"));
  girl->PauseAnimation();
  Step(60);
  // Taken in the holding pose with bare hands, so that what differs later is the thing held and
  // not the arm.
  const Picture empty = Look();
  girl->EquipPhoneFromPreset();
  // Has to come before RemoveWeapon, which takes the phone away as well: both are kept in Weapons.
  EXPECT_GT(Difference(Shot(), empty), Slight);
  girl->RemoveWeapon();
  for (auto& entry : Racks().Prop().Prop()) {
    Ref<PropSet> prop;
    Racks().Prop().CreateProp(*girl, entry->Name, {*girl, [&](Ref<PropSet> made) { prop = made; }});
    // The rack answers by callback, possibly some frames later, and nothing may touch the prop
    // before that.
    StepUntil([&] { return prop != nullptr; });
    prop->Attach(girl->GetAttachObject(PuppetBase::AttachJoint::RightHand)->Transform());
    prop->Build();
    Step(20);
    EXPECT_GT(Difference(Shot(), empty), Slight) << entry->Name;
    prop->DisableDisplay();
    // Show must not undo DisableDisplay: the picture has to stay that of the empty hand.
    prop->Show();
    EXPECT_LT(Difference(Look(), empty), Slight) << entry->Name;
    // A prop left in the hand would spoil the comparison with the empty picture in the next round.
    RemovePiece(prop);
  }

  girl->PlayOneShotMotion(ClipOf("ch@cheer_o"), {}, false, IPuppet::AnimationWrapMode::Default, 0.5f);
  girl->PauseAnimation();
  Step(60);
  Frame({0, 0.25f, 7});
  // Aimed only after the pause, when the hand no longer moves out of the picture.
  _camera->Transform()->LookAt(girl->Bones.Weapon.Left->Transform());
  // Gives the first pose of the list something to differ from.
  girl->ChangeHand("Fist", 0);
  Picture last = Look();
  for (auto& pose : Racks().Hand().Item()) {
    girl->ChangeHand(pose->Name, 0.1f, Note());
    // Exactly one answer is expected, and an empty one; a name without a pose would answer "hand
    // not found".
    EXPECT_EQ(Answers(), Texts{""});
    Picture now = Shot();
    EXPECT_GT(Difference(now, last), Plain) << pose->Name;
    last = now;
  }
}

TEST_F(HumanoidPictureTest, TellsWhichPartIsTouched) {
  using enum ColliderHolder::BodyPartsKind;
  auto girl = StillGirl("iroha", "c_mag01");
  girl->InitializationForCollision();
  auto touch = [&](const char* bone) {
    engine::Vec3 place = FindNode(girl->Transform(), bone)->Position();
    // The ray starts in front of her at the bone's x and y and runs along negative z, so it
    // reports the foremost collider there, even when that belongs to another part.
    auto hit = engine::Raycast({{place.x, place.y, 5}, {0, 0, -1}});
    const ColliderHolder* holder = hit ? girl->Collision.OrderWith(hit->Collider) : nullptr;
    // None stands both for a ray that hits nothing and for a collider that is not one of hers.
    return holder ? holder->Kind : None;
  };
  const std::pair<const char*, ColliderHolder::BodyPartsKind> parts[] = {
      {"look_eye_L_grp", Head}, {"spine", Body},         {"forearm_L", ArmLeft}, {"forearm_R", ArmRight},
      {"weapon_L", HandLeft},   {"weapon_R", HandRight}, {"foot_L", LegLeft},    {"foot_R", LegRight}};
  for (auto [bone, part] : parts) EXPECT_EQ(touch(bone), part) << bone;
  girl->Hide();
  // Hiding her switches her colliders off too, so the same ray finds no part.
  EXPECT_EQ(touch("spine"), None);
}

TEST_F(HumanoidPictureTest, EveryCostumeOnItsOwner) {
  Frame({0.9f, 2.2f, 8});
  const Picture nobody = Look();
  for (auto& costume : Racks().Costume().Item()) {
    // Other prefixes, such as that of "en_imp01", belong to puppets of another kind.
    if (!costume->Name.starts_with("c_")) continue;
    // The last two characters are the owner's number in hexadecimal, counted from one, while the
    // rack counts from zero: "c_mag0c" gives 12 - 1 = 11.
    int owner = std::stoi(costume->Name.substr(costume->Name.size() - 2), nullptr, 16) - 1;
    auto girl = Humanoid<FacialPuppet>(Templates::FacialPuppet(), Racks().CharacterSet().PickUpMagicalGirl(owner)->Name,
                                       costume->Name, false);
    girl->PlayIdle(ClipOf(girl->Tools.Preset->MotionGroup + "@idle_l"));
    Step(5);
    EXPECT_GT(Difference(Shot(), nobody), 0.1f) << costume->Name;
    girl->Hide();
    // Exactly zero, as a hidden girl may not leave a single trace, be it of her hair or her
    // costume.
    EXPECT_EQ(Difference(Look(), nobody), 0) << costume->Name;
    RemovePiece(girl);
  }
}

TEST_F(HumanoidPictureTest, BurstFaceBesideTheFullFace) {
  Frame(Portrait);
  for (auto [character, costume] : {std::pair("iroha", "c_mag01"), {"ao", "c_mag06"}, {"iko", "c_mag0c"}}) {
    auto facial = StillGirl(character, costume);
    Shot();
    // The full face is compared in its fighting look, which is the one the burst face has to
    // resemble.
    facial->Fight(true);
    const Picture full = Shot();
    RemovePiece(facial);

    auto burst = Humanoid<BurstPuppet>(Templates::BurstPuppet(), character, costume, false);
    burst->PlayIdle(ClipOf("ch@em-idle_l"));
    burst->PauseAnimation();
    Step(90);
    const Picture painted = Shot();
    // The two faces are built differently, so up to eight percent of the picture may differ.
    EXPECT_LT(Difference(painted, full), 0.08f) << character;
    burst->Burst(true);
    EXPECT_GT(Difference(Shot(), painted), Plain);
    burst->Burst(false);
    EXPECT_LT(Difference(Look(), painted), Slight);
    burst->Transform()->SetEuler({0, 50, 0});
    Shot();
    burst->Transform()->SetEuler({});
    burst->ExMode();
    // The costume is the same as before, so the difference in the next picture comes from the
    // mode.
    Dress(*burst, costume);
    Step(2);
    EXPECT_GT(Difference(Shot(), painted), Plain);
    RemovePiece(burst);
  }
}

TEST_F(HumanoidPictureTest, BattleMotionsAndLooks) {
  auto girl = Humanoid<BurstPuppet>(Templates::BurstPuppet(), "iroha", "c_ur01");
  girl->Transform()->SetEuler({0, 25, 0});
  Step(30);
  Shot();
  using Play = void (IPuppet::*)(engine::Callback, bool, float);
  // The motions share one signature, which lets a single loop run them; the tag also names the
  // animation state that is watched.
  const std::pair<const char*, Play> motions[] = {{"arts", &IPuppet::PlayArts},
                                                  {"magic", &IPuppet::PlayMagic},
                                                  {"support", &IPuppet::PlaySupport},
                                                  {"damage", &IPuppet::PlayDamage}};
  for (auto [tag, play] : motions) {
    bool hasEnded = false;
    (*girl.*play)({*girl, [&] { hasEnded = true; }}, true, 0);
    // Takes the picture well inside the motion, past 40 percent of its length, whatever that
    // length is.
    StepUntil([&] { return girl->Animation().State(tag)->NormalizedTime() > 0.4f; });
    Shot();
    StepUntil([&] { return hasEnded; });
    // A motion that has ended has to lead back to the idle without another call.
    EXPECT_TRUE(girl->Animation().IsPlaying("idle"));
  }
  girl->SetBreakdown(true);
  Step(40);
  Shot();
  girl->SetBreakdown(false);
  Step(40);

  // With the animation at rest, the outline and the burst face are what can change the pictures
  // below.
  girl->PauseAnimation();
  Step(90);
  const Picture plain = Look();
  girl->StartOutlineBlink(girl->Materials(), {1, 0.2f, 0.3f}, 0, 0.003f, 0.02f, 0.1f);
  Step(11);
  EXPECT_GT(Difference(Shot(), plain), Plain);
  girl->EndOutlineBlink();
  // No step lies between the end of the blink and this picture, so the outline has to be restored
  // at once.
  EXPECT_LT(Difference(Look(), plain), Slight);
  girl->Burst(true);
  EXPECT_GT(Difference(Shot(), plain), Plain);
  girl->Burst(false);
  girl->RestartAnimation();

  girl->PlayMotionGroupAnimation("win", true, 0.3f);
  girl->PlayOneShotMotion(ClipOf("ch01@victory_o"), {}, true);
  Step(50);
  Shot();
  girl->PlayDeath({}, true);
  for (float share : {0.3f, 0.9f}) {
    // Death is looked at twice, after 30 and after 90 percent of its length.
    StepUntil([&] { return girl->Animation().State("death")->NormalizedTime() > share; });
    Shot();
  }
}

TEST_F(HumanoidPictureTest, TransformsBehindWhite) {
  auto girl = Humanoid<BurstPuppet>(Templates::BurstPuppet(), "eriza", "c_unw08");
  // Fetched ahead, so that the change below need not wait for a download and can answer within its
  // 11 steps.
  girl->DownloadCostume("c_ur08", Note());
  EXPECT_EQ(Answers(), Texts{""});
  Step(20);
  const Picture before = Shot();
  girl->Metamorphosis("c_ur08", Note());
  Step(5);
  Shot();
  Step(6);
  Shot();
  EXPECT_EQ(Answers(), Texts{""});
  Start(*girl);
  Shot();
  Step(5);
  Shot();
  StepUntil([&] { return !girl->IsMetamorphosing(); });
  // Compared with the old costume after the white has gone, so the difference has to come from the
  // new one.
  EXPECT_GT(Difference(Shot(), before), 0.05f);
}

TEST_F(HumanoidPictureTest, EnemiesInTheColoursOfEachElement) {
  for (const char* number : {"01", "02", "03"}) {
    // The number picks both the character and its costume: "02" gives en02 in en_imp02.
    auto imp =
        Humanoid<SimplePuppet>(Templates::SimplePuppet(), std::string("en") + number, std::string("en_imp") + number);
    imp->PauseAnimation();
    Step(30);
    Picture last = Look();
    for (const char* element : {"neutral", "fire", "thunder", "water", "light", "dark"}) {
      imp->ChangeColor(element);
      Picture now = Shot();
      // Neutral is compared with the colours the imp was built in, and each later element with the
      // one before it.
      EXPECT_GT(Difference(now, last), Plain) << element;
      last = now;
    }
    RemovePiece(imp);
  }
}

}  // namespace

}  // namespace Corvane::Core3d
