/*
 * Drives a real puppet step by step and checks what a screen may count on: which voices call back,
 * which taps reach a subscriber, which aura stays, and that calls stay harmless after the puppets
 * are unloaded. The fixture makes and initializes one puppet for each test. Its Speak helper
 * appends a cue to _ended when the callback comes, so that one list shows both the order of
 * callbacks and the absence of one.
 */
#include "game/puppet/assets/ClientFacialPuppet.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Particles.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/parts/PropSet.h"

namespace {

class ClientFacialPuppetTest : public PuppetTest {
protected:
  // She is awaited, so a test starts with a finished puppet. Without Initialization no tap would
  // reach her.
  void SetUp() override {
    PuppetTest::SetUp();
    _puppet = Await(Common::Puppet().CreateClientFacialPuppet({.CostumeId = "c_unw01"}));
    _puppet->Initialization();
  }
  void TearDown() override {
    _puppet.reset();
    PuppetTest::TearDown();
  }
  // The cue is captured by value, because the callback comes after the caller's string may be
  // gone.
  void Speak(const std::string& cue) {
    _puppet->Speak(cue, cue, {engine::App::Owner(), [=, this] { _ended.push_back(cue); }});
  }
  // Asks the puppet for its controller at each call, since a new costume brings a new one.
  bool MovesHerMouth() const { return _puppet->Puppet->GetFacialExpressionsController()->IsSpeak(); }

  std::shared_ptr<ClientFacialPuppet> _puppet;
  std::vector<std::string> _ended;
};

// Four calls to Speak leave three entries: the first chime_a is replaced by chime_b at once and so
// never calls back.
TEST_F(ClientFacialPuppetTest, OnlyTheLatestVoiceIsSpokenAndEveryOneThatIsNotReplacedEnds) {
  Speak("voice_chime_a");
  Speak("voice_chime_b");
  Step(15);
  EXPECT_TRUE(MovesHerMouth());
  Settle();
  EXPECT_FALSE(MovesHerMouth());

  Speak("voice_chime_a");
  Step(15);
  // Hiding her has to end the voice and call back. If it did not, "silence" would replace chime_a
  // below and the second entry would be missing.
  _puppet->Hide();
  Step(2);

  // Both errors are announced ahead of the call that causes them. A sheet that cannot be loaded is
  // logged and still calls back.
  engine::ExpectError("is not managed");
  engine::ExpectError("timeout load voice. cueSheetName : silence");
  Speak("silence");
  Step(2);
  EXPECT_EQ(_ended, (std::vector<std::string>{"voice_chime_b", "voice_chime_a", "silence"}));
}

// Three taps on the same spot give one entry: the first comes before a camera is set, and the
// third meets the wall.
TEST_F(ClientFacialPuppetTest, TapsCountOnlyOnHerOwnCollidersWithACamera) {
  engine::Ref<engine::Camera> camera = engine::SceneObject::New("camera")->Add<engine::Camera>();
  camera->Transform()->SetPosition({0, 1, 5});
  camera->Transform()->SetEuler({0, 180, 0});
  std::vector<ColliderHolder::BodyPartsKind> parts;
  _puppet->OnClickPuppetAsObservable().Subscribe(engine::App::Owner(), [&](const engine::Hit& hit) {
    parts.push_back(_puppet->Collision()->OrderWith(hit.Collider)->Kind);
  });
  // Aims 0.1 above the head joint and projects that point anew for each tap, then holds the press
  // for one step.
  auto tapHead = [&] {
    engine::Vec3 head =
        camera->WorldToScreen(_puppet->Puppet->Bones.Head->Transform()->Position() + engine::Vec3{0, 0.1f, 0});
    engine::Input::Test::Press({head.x, head.y});
    Step(1);
    engine::Input::Test::Release();
    Step(2);
  };
  tapHead();
  _puppet->SetRayCastCamera(camera);
  tapHead();
  // At z = 3 it stands between the camera at z = 5 and her, so the ray meets a collider that is
  // not hers.
  auto wall = engine::SceneObject::New("wall");
  wall->Add<engine::BoxCollider>();
  wall->Transform()->SetPosition({0, 1, 3});
  tapHead();
  EXPECT_EQ(parts, std::vector{ColliderHolder::BodyPartsKind::Head});
}

TEST_F(ClientFacialPuppetTest, OnlyTheLatestAuraStaysAndKeepsItsLayer) {
  // Name and layer go into one string, so a leftover aura and a wrong layer both fail the same
  // comparison.
  auto auras = [&] {
    std::vector<std::string> names;
    for (auto& particles : _puppet->SceneObject()->GetBelow<engine::Particles>()) {
      engine::Ref<engine::SceneObject> object = particles->SceneObject();
      if (object->Name().starts_with("fx_")) names.push_back(object->Name() + " " + std::to_string(object->Layer()));
    }
    return names;
  };
  // Level 2 is asked for before any step has passed, so the request for level 1 is overtaken and
  // must leave nothing behind.
  _puppet->PlayArousalEffect(1);
  _puppet->PlayArousalEffect(2);
  Step();
  _puppet->StandOn({}, Define::Puppet::PuppetLayer);
  EXPECT_EQ(auras(), std::vector<std::string>{"fx_awake_l2 16"});
  _puppet->PlayArousalEffect(0);
  Step(1);
  EXPECT_TRUE(auras().empty());
}

TEST_F(ClientFacialPuppetTest, PropsFollowHerAndNothingFailsOnceSheIsGone) {
  // She is hidden before the prop arrives, so the prop has to take over her hidden state and
  // appear only with Show. The unknown name must add no prop, hence the single entry.
  _puppet->Hide();
  _puppet->EquipPropOnRightHand("cup");
  _puppet->EquipPropOnLeftHand("no such thing");
  Step(20);
  auto props = _puppet->SceneObject()->GetBelow<PropSet>(true);
  ASSERT_EQ(props.size(), 1u);
  EXPECT_FALSE(props[0]->MeshObject->IsLive());
  _puppet->Show();
  EXPECT_TRUE(props[0]->MeshObject->IsLive());

  // Edit must change her own copy alone, because the record in the master tables serves others
  // too.
  _puppet->OutGameMotion.Edit().WeaponIdle = "mine";
  EXPECT_NE(Common::Master().Motion->GetOutgameMotion("iroha")->WeaponIdle, "mine");

  // The voice is still under way when the puppets are unloaded. The shared pointer keeps the
  // wrapper alive, so the calls below reach an object whose puppet is gone.
  Speak("voice_chime_a");
  Common::Puppet().UnloadAllPuppets();
  Step();
  EXPECT_FALSE(props[0]);
  _puppet->Show();
  _puppet->PlayCardGachaIdle();
  _puppet->ResetFace();
  _puppet->SetFacialPuppetBasedOnMotion("ch01@weapon-idle_l");
  _puppet->PlayArousalEffect(1);
  _puppet->Close();
  EXPECT_EQ(_puppet->CostumeName(), "");
}

}  // namespace
