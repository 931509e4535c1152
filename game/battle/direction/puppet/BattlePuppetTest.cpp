/*
 * Checks staged puppets and a single tear in running scenes: which pose a status gives, how one
 * fade replaces another, where a striker stops and when a tear is gone. The tests start an action,
 * let the app run, and then compare the state or the time that passed. Times have a tolerance
 * because the app moves in frames.
 */
#include "engine/animation/ClipPlayer.h"
#include "game/battle/direction/DirectionTest.h"
#include "game/battle/direction/puppet/TearDropComponent.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/puppet/model/body/FootShadowBase.h"

namespace {

using BattlePuppetTest = DirectionTest;

TEST_F(BattlePuppetTest, TheStrongestStatusGivesThePose) {
  using enum Define::Battle::StatusEffects;
  StageDuel();
  BattlePuppet& puppet = *_allies[0];
  const BattleMotionGroup& motions = *puppet.Motion();
  const std::pair<std::vector<BattlePuppet::Status>, std::string> cases[]{{{Confusion}, motions.Confusion},
                                                                          {{Sleep, Paralysis}, motions.Sleep},
                                                                          {{Sleep, Stun}, motions.Stun},
                                                                          {{Burn}, motions.Idle}};
  for (const auto& [statuses, pose] : cases) {
    for (auto status : statuses) puppet.PlayStatusEffect(status);
    for (int i = 0; i < 5; i++) engine::App::Step(0.1f);
    engine::ClipPlayer& player = puppet.Ipuppet()->Animation();
    // Compares clips, not tags, because the pose may play under another tag than its motion name.
    auto showsPose = [&](const std::string& tag) {
      return player.IsPlaying(tag) && player.State(tag)->Clip() == Reference::Dresser().Motion().PickUp(pose);
    };
    EXPECT_TRUE(std::ranges::any_of(player.Tags(), showsPose)) << pose;
    // The cases share one puppet. If the Stun of the third case stayed in force, it would still
    // give the pose when Burn, which has none, is expected to show Idle.
    puppet.ReturnAllLoopEffect(true);
  }

  // Freeze sets the speed to 0, so the flinch can end only because AwaitFlinch sets it back to 1.
  puppet.PlayStatusEffect(Freeze);
  bool hasFlinched = false;
  puppet.PlaySyncDamage({puppet, [&] { hasFlinched = true; }});
  EXPECT_FALSE(hasFlinched);
  EXPECT_LT(SecondsUntil([&] { return hasFlinched; }), 2) << "also while frozen";
}

TEST_F(BattlePuppetTest, AFadeEndsTheOneBeforeIt) {
  constexpr auto linear = BattlePuppet::Easing::Linear;
  StageDuel();
  BattlePuppet& puppet = *_rivals[0];
  auto shadow = [&] {
    return puppet.Ipuppet()->FootShadow->MaterialSources().front()->Material->GetColor("_Multiple").A;
  };
  // Show replaces this fade halfway, so its callback must not run.
  puppet.Hide(linear, 1, {puppet, [] { ADD_FAILURE(); }});
  EXPECT_NEAR(SecondsUntil([&] { return puppet.Alpha() < 0.5f; }), 0.5f, 0.1f);
  EXPECT_LT(shadow(), 0.55f);
  puppet.Show(linear, 1);
  SecondsUntil([&] { return puppet.Alpha() == 1; });
  EXPECT_TRUE(puppet.IsShown());
  EXPECT_GT(shadow(), 0.7f);
  puppet.Hide(linear, 0.2f);
  SecondsUntil([&] { return !puppet.IsShown(); });
}

TEST_F(BattlePuppetTest, AStrikerStopsInFrontOfHerTarget) {
  StageDuel();
  for (const auto& [striker, target] : {std::pair(_allies[0], _rivals[0]), std::pair(_rivals[0], _allies[0])}) {
    engine::Vec3 from = striker->Transform()->Position(), to = target->Transform()->Position();
    engine::Vec3 stop = striker->GetArtsTransportPos(*target, {});
    // Negative only if the stop lies strictly between the two: from -3 to 3 with a stop at 1 gives
    // 4 * -2 = -8.
    EXPECT_LT((stop.x - from.x) * (stop.x - to.x), 0);
    EXPECT_FLOAT_EQ(engine::Distance(striker->GetArtsTransportPos(*target, {2, 0, 0}), to), 2);
    target->StandAside();  // for the close-up before
    // The target has moved aside, yet the stop must be the same as before.
    EXPECT_EQ(striker->GetArtsTransportPos(*target, {}), stop);
    EXPECT_EQ(striker->GetMultiArtsTransportPos(*target, {target}, {}).y, 0);
    target->ComeBack();
  }
}

TEST_F(BattlePuppetTest, ATearFallsAndGoes) {
  auto tear = Add<TearDropComponent>("Prefab/battle/tear_drop");
  bool hasGone = false;
  tear->SetDuration(0.5f).SetLifeTime(0.5f).Play({0, 2, 0}).Subscribe(*tear, [&](const auto&) { hasGone = true; });
  EXPECT_TRUE(tear->IsAnimationPlaying());
  // Half a second of falling and half a second of lying there.
  EXPECT_NEAR(SecondsUntil([&] { return hasGone; }), 1, 0.15f);
}

}  // namespace
