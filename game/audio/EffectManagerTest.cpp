/*
 * Steps the effect manager through frames and checks what its callers rely on: what a preload
 * answers, which settings reach a copy and for how long, and when copies return, stay out or are
 * destroyed. The tests use a flash of the game, a small effect written on the spot and, in the
 * last one, downloads. Whether two calls give the same reference shows whether a copy was used
 * again.
 */
#include "game/audio/EffectManager.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/audio/ListeningTest.h"
#include "game/core/define/Name.h"

namespace {

class EffectManagerTest : public ListeningTest {
protected:
  static constexpr const char* Flash = Define::Name::Animation::MiddleFlash;

  // Gathers what a preload says: "value", "end".
  static std::shared_ptr<std::string> Watch(const engine::Stream<>& preload) {
    // Shared with the callbacks, which may write to it frames after this has returned.
    auto said = std::make_shared<std::string>();
    preload.Subscribe(
        engine::App::Owner(), [said] { *said += "value "; }, {}, [said] { *said += "end"; });
    return said;
  }
  static std::string Preload(const std::string& name, int count, bool usePool = true) {
    auto said = Watch(Common::Effect().Preload(name, count, true, usePool));
    // Enough frames for a local preload to give its whole answer.
    Steps(3);
    return *said;
  }
  // "spark": it would start by itself, is over after 0.2 s, and has a part that lasts 1 s.
  static void WriteSpark(const std::string& path = "spark") {
    engine::detail::ParseLayout(path, R"(<Particles Duration="0.1" Lifetime="0.1">
      <Particles name="part" Duration="0.5" Lifetime="0.5"><ClipPlayer here="1" DefaultClip="connecting/turn"/></Particles>
    </Particles>)");
  }
  static int Copies() { return Common::Effect().Transform()->ChildCount(); }
  static bool IsShown(const EffectManager::Effect& effect) { return effect->SceneObject()->IsActive(); }
};

TEST_F(EffectManagerTest, FinishedEffectsAreUsedAgain) {
  EffectManager& effects = Common::Effect();
  EXPECT_FALSE(effects.Play(Flash));
  EXPECT_EQ(Preload(Flash, 1), "value end");
  EXPECT_EQ(Preload(Flash, 1), "value end");
  engine::Ref<engine::Transform> parent = engine::SceneObject::New("target")->Transform();
  auto first = effects.SetParent(parent).SetLocalPosition({1, 2, 3}).SetSpeed(2).SetSpeed(1).Play(Flash);
  ASSERT_TRUE(first);
  EXPECT_EQ(first->Transform()->Parent(), parent);
  EXPECT_EQ(first->Transform()->LocalPosition().z, 3);
  EXPECT_EQ(first->SimulationSpeed(), 2);
  // The pool held one copy and that is in use, so this has to be another one, which waits for half
  // a second.
  auto second = effects.SetDelay(0.5f).Play(Flash);
  EXPECT_NE(first, second);
  EXPECT_TRUE(first->IsPlaying());
  EXPECT_FALSE(second->IsPlaying());
  // By now the first flash, at double speed, is over and back, while the second has passed its
  // delay and plays.
  Steps(35);
  EXPECT_FALSE(first->SceneObject()->IsActiveSelf());
  EXPECT_TRUE(second->IsPlaying());
  EXPECT_EQ(effects.Play(Flash), first);
  EXPECT_EQ(first->SimulationSpeed(), 1) << "that was for the first time only";
}

TEST_F(EffectManagerTest, AMissingEffectAnswersToo) {
  EXPECT_EQ(Preload("no_such_effect", 2), "end");
  // The failed entry was erased, so this is a new attempt and not a wait for the old one.
  EXPECT_EQ(Preload("no_such_effect", 2), "end");
  EXPECT_FALSE(Common::Effect().Play("no_such_effect"));
}

TEST_F(EffectManagerTest, AllItsPartsWaitForTheDelayAndFinish) {
  WriteSpark();
  Preload("spark", 1);
  auto spark = Common::Effect().SetDelay(0.5f).Play("spark");
  auto part = spark->Transform()->Find("part")->SceneObject()->Get<engine::Particles>();
  // The start is due at 0.5 and the part lasts 1 s, so it ends at 1.5. The checks are made at 0.4,
  // when nothing plays yet, at 1.3, when the part still does, and at 1.6, when all is hidden.
  Pass(0.4);
  EXPECT_TRUE(IsShown(spark));
  EXPECT_FALSE(spark->IsPlaying() || part->IsPlaying());
  Pass(0.9);
  EXPECT_TRUE(part->IsPlaying());
  Pass(0.3);
  EXPECT_FALSE(IsShown(spark));
  EXPECT_EQ(Common::Effect().Play("spark"), spark);
  EXPECT_TRUE(part->IsPlaying()) << "the delay counted once";
}

TEST_F(EffectManagerTest, SettingsReachAllPartsAndTheTemplateOfAPreload) {
  WriteSpark("fx/spark");
  EffectManager& effects = Common::Effect();
  effects.SetSpeed(3).Play("spark");  // too early: its settings are dropped
  // No copy is played in between, so these settings shape the template: it is read from "fx/spark"
  // and gets the order 7.
  effects.SetLocalPath("fx/").SetSortingOrder(7);
  EXPECT_EQ(Preload("spark", 1), "value end");
  auto spark = effects.SetLayer("UI").SetSpeed(2).SetPosition({1, 2, 3}).Play("spark");
  auto part = spark->Transform()->Find("part")->SceneObject();
  EXPECT_EQ(spark->Transform()->Position().y, 2);
  EXPECT_EQ(part->Layer(), engine::LayerNumber("UI"));
  EXPECT_EQ(part->Get<engine::Particles>()->SimulationSpeed(), 2);
  auto clips = part->Get<engine::ClipPlayer>();
  // The animation of the part follows the speed too, not only its particles.
  EXPECT_EQ(clips->State(clips->Tags().at(0))->Speed(), 2);
  // The speed of 2 belonged to the copy before, so this one has 1. The order 7 comes from the
  // template and stays.
  auto next = effects.Play("spark");
  EXPECT_EQ(next->Order(), 7);
  EXPECT_EQ(next->SimulationSpeed(), 1);
}

TEST_F(EffectManagerTest, ALoopRunsUntilItIsStoppedAndComesBackAsALoop) {
  Preload(Flash, 1);
  auto loop = Common::Effect().SetLoop(true).Play(Flash);
  Pass(3);
  EXPECT_TRUE(loop->IsPlaying());
  Common::Effect().StopLoop(loop);
  // Time for the present turn to end. The object is then inactive, and a frame later its loop is
  // set again.
  Pass(1.2);
  EXPECT_FALSE(IsShown(loop));
  EXPECT_TRUE(loop->Loop());
  EXPECT_NE(Common::Effect().Play(Flash), loop) << "its caller returns it";
}

TEST_F(EffectManagerTest, WhatIsTakenUnstartedReturnsOnlyWhenAsked) {
  Preload(Flash, 2);
  auto returning = Common::Effect().Get(Flash), staying = Common::Effect().GetWithNoReturn(Flash);
  // Neither copy may return just because it is inactive; only the end of a real run counts.
  Pass(0.2);
  for (auto& effect : {staying, returning}) {
    EXPECT_FALSE(IsShown(effect));
    effect->SceneObject()->SetActive(true);
    effect->Play();
  }
  Pass(1.2);
  // Both runs are over, but only the copy from Get went back by itself.
  EXPECT_EQ(Common::Effect().Play(Flash), returning);
  EXPECT_NE(Common::Effect().Play(Flash), staying);
}

TEST_F(EffectManagerTest, NoCopyIsGivenToTwoCallers) {
  Preload(Flash, 1);
  EffectManager& effects = Common::Effect();
  for (double seconds : {0.1, 1.5}) {  // while it waits or plays; when it is back by itself
    std::vector list{effects.SetDelay(0.3f).Play(Flash)};
    Pass(seconds);
    // In the second round the copy has returned already, and this second return must not put it
    // into the pool twice.
    effects.ReturnParticles(list);
    list = {effects.GetWithNoReturn(Flash), effects.GetWithNoReturn(Flash)};
    EXPECT_NE(list[0], list[1]);
    for (auto& effect : list) effect->SceneObject()->SetActive(true);
    // Longer than the delay of 0.3 that the first use had, so a start left over from it would show
    // by now.
    Pass(0.4);
    for (auto& effect : list) EXPECT_TRUE(IsShown(effect) && !effect->IsPlaying()) << "nothing of its last use is left";
    effects.ReturnParticles(list);
  }
  // Two copies were out at once at most, and both rounds made do with them.
  EXPECT_EQ(Copies(), 2);
}

TEST_F(EffectManagerTest, CopiesWithoutAPoolAreDestroyed) {
  WriteSpark();
  EXPECT_EQ(Preload("spark", 3, false), "value end");
  // The preload succeeds, but a pool that is not used makes no copies ahead.
  EXPECT_EQ(Copies(), 0);
  auto single = Common::Effect().Play("spark");
  Preload(Flash, 1);
  auto renamed = Common::Effect().Play(Flash);
  // Return looks for a pool called "mine", finds none and destroys the copy.
  renamed->SceneObject()->SetName("mine");
  Pass(1.2);
  EXPECT_FALSE(single);
  EXPECT_FALSE(renamed);
}

TEST_F(EffectManagerTest, PreloadsAndCopiesSurviveTheEndOfThePools) {
  EffectManager& effects = Common::Effect();
  // When the pools go, the first preload is still filling its pool and the second waits for the
  // first. Both have to end without a value.
  auto first = Watch(effects.Preload(Flash, 2, true, true)), second = Watch(effects.Preload(Flash, 3, true, true));
  effects.RemovePools();
  Steps(5);
  EXPECT_EQ(*first + " " + *second, "end end");
  EXPECT_EQ(Copies(), 0);

  Preload(Flash, 1);
  auto orphan = effects.SetParent(engine::SceneObject::New("target")->Transform()).Play(Flash);
  EffectManager::Clean();
  Pass(1.2);
  // The copy hangs below a parent of its own, so it outlives the manager's pools and is hidden
  // when its run is over.
  EXPECT_FALSE(IsShown(orphan));
}

TEST_F(EffectManagerTest, EffectsAreDownloadedUnlessTheyAreTriedOut) {
  engine::ExpectError("fx_none");
  Connect();
  const std::string healing = "fx_healing_l1_v05";
  EffectManager& effects = Common::Effect();
  auto first = Watch(effects.Preload(healing, 1, false, true)),
       second = Watch(effects.Preload(healing, 3, false, true));
  auto missing = Watch(effects.Preload("fx_none", 1, false, true));
  EXPECT_FALSE(effects.Play(healing)) << "still on its way";
  Steps(10);
  EXPECT_EQ(*first + ", " + *second + ", " + *missing, "value end, value end, end");
  // The second preload waited for the download of the first and then filled the same pool up to 3,
  // not to 1 + 3.
  EXPECT_EQ(Copies(), 3);
  auto effect = effects.Play(healing);
  Pass(1);
  EXPECT_GT(effect->Bounds().Size().y, 1);
  EXPECT_TRUE(IsLogged("fx_none"));
  engine::Log::ClearLines();

  effects.SetIsLocalTest(true);
  // Put before the name as it is, so the next preload reads "Effect/sparkle_burst" from the game's
  // own resources.
  effects.SetLocalTestPath("Effect/");
  auto local = Watch(effects.Preload("sparkle_burst", 1, false, true));
  Steps(3);
  EXPECT_EQ(*local, "value end");
}

}  // namespace
