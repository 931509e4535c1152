/*
 * Checks creatures by comparing rendered pictures: colours, motions, eyes and the change from one
 * skin to another. A picture is taken before a change and one after it, and the difference must be
 * large enough, or zero where nothing may change. Each creature is removed before the next one
 * appears, since a leftover would spoil the comparison.
 */
#include "engine/animation/ClipPlayer.h"
#include "game/puppet/model/base/ModelTest.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/creature/MascotPuppet.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/parts/AttachmentSet.h"

namespace Corvane::Core3d {

namespace {

using CreatureTest = ModelPictureTest;

TEST_F(CreatureTest, UniqueKindsFightInTheColoursOfAnElement) {
  using Kind = IPuppet::PuppetKind;
  const struct {
    Ref<engine::SceneObject> Template;
    const char *Character, *Skin;
    Kind Reported;
  } kinds[] = {{Templates::SirenPuppet(), "siren", "eu_sir01", Kind::Siren},
               {Templates::ArachnePuppet(), "arachne", "eu_arc01", Kind::Arachne},
               {Templates::DrakePuppet(), "drake", "eu_dra01", Kind::Drake},
               {Templates::BitPuppet(), "bit", "eu_bit01", Kind::Bit}};
  Frame({0.9f, 2.8f, 6});
  // The empty scene, against which a hidden creature is compared at the end of each round.
  const Picture nobody = Look();
  for (auto& kind : kinds) {
    auto creature = Creature<UniquePuppet>(kind.Template, kind.Character, kind.Skin);
    EXPECT_EQ(creature->Kind(), kind.Reported);
    creature->Transform()->SetEuler({0, -20, 0});
    Step();
    const Picture plain = Shot();
    for (const char* element : {"fire", "water"}) {
      creature->ChangeColor(element);
      // Both elements are compared with the uncoloured picture, not with each other.
      EXPECT_GT(Difference(Shot(), plain), 0.005f) << kind.Character;
    }
    creature->PlayArts();
    // Waits for a moment well inside the motion, so that the picture shows a pose of it and not
    // the blend from the last one.
    StepUntil([&] { return creature->Animation().State("arts")->NormalizedTime() > 0.4f; });
    Shot();
    creature->SetBreakdown(true);
    StepUntil([&] { return creature->Animation().IsPlaying("breakdown"); });
    Step();
    Shot();
    creature->PlayDeath();
    StepUntil([&] { return creature->Animation().State("death")->NormalizedTime() > 0.9f; });
    Shot();
    creature->Hide();
    // Exactly 0: nothing of the creature may remain in view, its shadow included.
    EXPECT_EQ(Difference(Look(), nobody), 0) << kind.Character;
    RemovePiece(creature);
  }
}

TEST_F(CreatureTest, MascotsChangeTheirEyes) {
  Frame({0.8f, 2.2f, 5});
  for (auto [source, name, skin, idle] : {std::tuple(Templates::OmnisPuppet(), "omnis", "mb01", "mb01@om-idle01_l"),
                                          {Templates::AwabiPuppet(), "awabi", "mb04", "mb04@04-idle01_l"}}) {
    auto mascot = Creature<MascotPuppet>(source, name, skin);
    mascot->PlayIdle(ClipOf(idle));
    Step();
    Picture last = Shot();
    // Starts at 1, compared with the picture from before any change; each later eye is compared
    // with the one before it.
    for (int eye = 1; eye < std::ssize(mascot->Eyes()); eye++) {
      mascot->ChangeEye(eye);
      Picture now = Shot();
      EXPECT_GT(Difference(now, last), 0.001f) << name << eye;
      last = now;
    }
    // Held to the last index, whose eye is already showing, so the picture must not change at all.
    mascot->ChangeEye(99);
    EXPECT_EQ(Difference(Look(), last), 0);
    RemovePiece(mascot);
  }
}

TEST_F(CreatureTest, AFailedTransformationLeavesTheOldSkinAndTheNextWorks) {
  auto drake = Creature<UniquePuppet>(Templates::DrakePuppet(), "drake", "eu_dra01");
  drake->ChangeColor("thunder");
  // Stops the motion, so that later pictures differ by the skin and not by the pose.
  drake->PauseAnimation();
  Step(120);
  const Picture before = Shot();
  drake->Metamorphosis("eu_sir01", Note());
  EXPECT_EQ(Answers(), Texts{"skin not found."});

  auto lost = IOneSkinPuppet::Skin::New();
  // The record itself is valid but its mesh cannot be found, so the failure comes only after the
  // transformation has begun.
  lost.Edit().MeshName = "lost";
  drake->Metamorphosis(lost, Note());
  // Asked for while the first one still runs, so it is refused at once and its answer arrives
  // before the failure of the first.
  drake->Metamorphosis("eu_dra02", Note());
  EXPECT_EQ(Answers(), Texts{"Metamorphosis has not ended yet.."});
  Step(8);
  Shot();
  // An empty answer would mean success.
  EXPECT_NE(Answers(), Texts{""});
  EXPECT_FALSE(drake->IsMetamorphosing());
  EXPECT_LT(Difference(Shot(), before), 0.001f);

  drake->Metamorphosis("eu_dra02", Note());
  EXPECT_EQ(Answers(), Texts{""});
  Start(*drake);
  Shot();
  StepUntil([&] { return !drake->IsMetamorphosing(); });
  EXPECT_GT(Difference(Shot(), before), 0.02f);
}

}  // namespace

}  // namespace Corvane::Core3d
