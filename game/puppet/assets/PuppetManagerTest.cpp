/*
 * Tests the puppet service through the streams it returns: what is delivered, when, and what is
 * left after an unloading or a failed start. PuppetManagerTest begins with a ready service, while
 * PuppetStartTest leaves the start to its tests. Await steps frames until a value comes, and an
 * expected error is announced before the call that logs it.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/boot/TutorialManager.h"
#include "game/puppet/assets/ClientBattlePuppet.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/model/creature/MascotPuppet.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"

namespace {

class PuppetManagerTest : public PuppetTest {
protected:
  using Kind = IPuppet::PuppetKind;
  // Tells a built puppet from an unbuilt one by its first skinned renderer, which must be enabled
  // and have a mesh, and by its materials. A puppet without such a renderer makes at() throw.
  static bool IsSeen(const engine::Ref<IPuppet>& puppet) {
    auto body = puppet->SkinnedMeshRenderers().at(0);
    return body->Enabled() && body->Mesh() && !puppet->Materials().empty();
  }
};

TEST_F(PuppetManagerTest, MakesAllNineKindsAndKeepsTwoOverAChangeOfWindows) {
  PuppetManager& service = Common::Puppet();
  HumanoidPuppetOptions girl{.Preset = "ao", .Costume = "c_mag06", .Equip = true};
  // The simple puppet's options follow the order of the fields: character set, costume, weapons,
  // enemy, colour set. "SIREN" also shows that the letter case of a type does not matter.
  std::vector<std::pair<engine::Ref<IPuppet>, Kind>> made{
      {Await(service.CreateHumanoidPuppet<FacialPuppet>(girl)), Kind::Facial},
      {Await(service.CreateHumanoidPuppet<BurstPuppet>(girl)), Kind::Burst},
      {Await(service.CreateHumanoidPuppet<SimplePuppet>({"en01", "en_imp01", true, true, "fire"})), Kind::Simple},
      {Await(service.CreateUniquePuppet({.Type = "SIREN"})), Kind::Siren},
      {Await(service.CreateUniquePuppet({.Type = "arachne"})), Kind::Arachne},
      {Await(service.CreateUniquePuppet({.Type = "drake"})), Kind::Drake},
      {Await(service.CreateUniquePuppet({.Type = "bit"})), Kind::Bit},
      {Await(service.CreateOmnisPuppet("mb01")), Kind::Omnis},
      {Await(service.CreateAwabiPuppet("mb04")), Kind::Awabi}};
  for (auto& [puppet, kind] : made) {
    ASSERT_TRUE(puppet) << engine::NameOf(kind);
    EXPECT_EQ(puppet->Kind(), kind);
    EXPECT_TRUE(IsSeen(puppet)) << engine::NameOf(kind);
  }
  service.UnloadAllPuppets();
  Step(1);
  // A reference to a removed puppet compares equal to null. The check relies on the order of the
  // enum: the kinds from Omnis on survive, so one added behind it would be expected to stay as
  // well.
  for (auto& [puppet, kind] : made) EXPECT_EQ(puppet != nullptr, kind >= Kind::Omnis) << engine::NameOf(kind);
}

TEST_F(PuppetManagerTest, NeverAnswersInsideTheCallAndAlwaysEnds) {
  PuppetManager& service = Common::Puppet();
  HumanoidPuppetOptions girl{.Preset = "aka", .Costume = "c_unw07"};
  // Fills the racks, so that the same puppet can be delivered within a single frame below.
  Await(service.CreateHumanoidPuppet<FacialPuppet>(girl));
  int values = 0, ends = 0;
  auto listen = [&](const HumanoidPuppetOptions& options) {
    service.CreateHumanoidPuppet<FacialPuppet>(options).Subscribe(
        service, [&] { values++; }, {}, [&] { ends++; });
  };
  listen(girl);
  EXPECT_EQ(values, 0);
  Step(1);
  EXPECT_EQ(values, 1) << "all is cached";

  // Another costume, so that the unloading one frame later meets a puppet that is still being
  // dressed.
  listen({.Preset = "aka", .Costume = "c_sr07"});
  Step(1);
  service.UnloadAllPuppets();
  Step();
  EXPECT_EQ(values, 1);
  // One end for the delivered puppet and one for the removed one, whose stream closed without a
  // value.
  EXPECT_EQ(ends, 2);
}

TEST_F(PuppetManagerTest, WhatCannotBeMadeIsNoneOrUnbuilt) {
  PuppetManager& service = Common::Puppet();
  engine::ExpectError("costume not found.");
  // A missing costume still gives a puppet, only an unseen one; an unknown type further down gives
  // none at all.
  auto unbuilt = Await(service.CreateHumanoidPuppet<BurstPuppet>({.Preset = "ao", .Costume = "nothing"}));
  ASSERT_TRUE(unbuilt);
  EXPECT_FALSE(IsSeen(unbuilt));

  auto bare = service.InstantiateUniquePuppet("Siren");
  EXPECT_EQ(bare->Kind(), Kind::Siren);
  EXPECT_FALSE(IsSeen(bare));

  engine::ExpectError("puppet is null");
  EXPECT_FALSE(Await(service.CreateUniquePuppet({.Type = "unicorn"})));
  // An empty name counts as burst, and there is no battle client for that kind.
  for (const char* name : {"burst", ""}) {
    EXPECT_FALSE(Await(service.CreateClientBattlePuppetWithMotionDownload({.PuppetName = name})));
  }
  // A unique puppet's type may be in any letter case, but "Bit" is no known label here and falls
  // back to simple.
  engine::ExpectError("PuppetKindがていぎされません : Bit");
  EXPECT_EQ(PuppetManager::GetPuppetKind("Bit"), Define::Puppet::PuppetKind::SimplePuppet);
}

TEST_F(PuppetManagerTest, AnEnemyOfAMenuIdlesOnceItIsActiveAndGoesWithItsWrapper) {
  auto client = Await(Common::Puppet().CreateClientBattlePuppetWithMotionDownload(
      {.UnifiedName = "drake", .PuppetName = "drake", .Element = CorvaneServer::ElementKind::Water}));
  engine::Ref<UniquePuppet> puppet = std::dynamic_pointer_cast<ClientUniquePuppet>(client)->Puppet;
  // Inactive before PlayIdle, so the idle has to be remembered and begin only when the object
  // becomes active.
  puppet->SceneObject()->SetActive(false);
  client->PlayIdle();
  Step();
  EXPECT_FALSE(puppet->Animation().IsPlaying());
  puppet->SceneObject()->SetActive(true);
  Step(1);
  EXPECT_TRUE(puppet->Animation().IsPlaying());
  // The pointer from the cast above was a temporary, so this drops the test's last hold on the
  // wrapper, and the puppet has to go with it.
  client.reset();
  Step(1);
  EXPECT_FALSE(puppet);
}

// Before the service has been started.
class PuppetStartTest : public PuppetTest {
protected:
  // Calls OnlineTest directly and passes over PuppetTest, whose SetUp would already start the
  // service and require it to be ready.
  void SetUp() override {
    OnlineTest::SetUp();
    LogIn();
  }
  static bool HasIdle() { return Reference::Dresser().Motion().PickUp("ch01@idle_l") != nullptr; }
};

TEST_F(PuppetStartTest, AfterTheTutorialItIsNotReadyUntilTheMotionsAreThere) {
  Common::Tutorial().InProgress = true;
  StartPuppets();
  EXPECT_TRUE(Common::Puppet().IsReady());
  EXPECT_FALSE(HasIdle());

  Common::Tutorial().InProgress = false;
  // The empty name has to be skipped; the start-up must neither fail nor wait because of it.
  Common::Master().Motion->GetOutgameMotion("iko").Edit().GachaResult = "";  // an empty cell of the table
  Common::Puppet().StartUp();
  // Checked before any frame passes: StartUp takes the readiness away inside the call.
  EXPECT_FALSE(Common::Puppet().IsReady());
  Await(Common::Puppet().IsReadyAsObservable());
  EXPECT_TRUE(HasIdle());
}

TEST_F(PuppetStartTest, AFailureEndsWaitingAndLaterCreationsUntilTheNextStart) {
  // Makes the download of the hand data fail, and with it the start-up.
  _server->Control(R"({"Downloads": {"CutList": ["handdata"]}})");
  auto create = [] { return Common::Puppet().CreateHumanoidPuppet<BurstPuppet>({"iroha", "c_unw01"}); };
  // Asked for before the start, to show that a creation which is already waiting is ended by the
  // failure too.
  auto waiting = create();
  engine::ExpectError("preset loading error...-[HandRack]");
  StartPuppets();
  EXPECT_FALSE(Common::Puppet().IsReady());
  // Await fails the test when nothing comes, so this demands a delivered none and not mere
  // silence.
  EXPECT_FALSE(Await(waiting));
  EXPECT_FALSE(Await(create()));

  _server->Control(R"({"Downloads": {"CutList": []}})");
  Common::Puppet().StartUp();
  // The new start-up is still running here, so the creation has to wait for it instead of keeping
  // the old failure.
  EXPECT_TRUE(Await(create()));
}

}  // namespace
