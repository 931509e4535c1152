/*
 * Checks the parts of a unit's HUD, from single pieces to whole battles. The gauge tests build a
 * small layout and step through its time, and the spacing test calls LiftsOf directly. The others
 * enter a battle situation and work through its controller and pawns, so they also depend on the
 * settings in the layout, such as which status kinds have a visible icon and which element beats
 * which.
 */
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/PixelArea.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/hud/BattleHudTest.h"
#include "game/battle/hud/marks/UiFollower.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"
#include "game/battle/hud/unit/BattleDeltaGauge.h"
#include "game/battle/hud/unit/BattleStatusEffectComponent.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/HudSpacing.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/gauge/SimpleGauge.h"

namespace {

class BattleDeltaGaugeTest : public WidgetTest {
protected:
  using Bars = std::pair<float, float>;  // in front, behind

  void SetUp() override {
    WidgetTest::SetUp();
    // A bar that waits is done 0.4 + 0.3 = 0.7 seconds after a change; the times in the tests lie
    // on either side of that.
    gauge = ShowPart<BattleDeltaGauge>(R"(<BattleDeltaGauge name="part" _delay="0.4">
      <SimpleGauge id="_mainGauge" _gaugeTime="0.3"/> <SimpleGauge id="_deltaGauge" _gaugeTime="0.3"/></BattleDeltaGauge>)");
    gauge->Show();
    gauge->SetInitialValue(1000, 1000).SetNext(1000);
    // Lets the gauge come to rest, so that a test starts with both bars at 1000.
    Pass(1);
  }
  Bars After(float seconds) {
    Pass(seconds);
    return {gauge->MainGauge()->CurrentValue.Value(), gauge->DeltaGauge()->CurrentValue.Value()};
  }

  engine::Ref<BattleDeltaGauge> gauge;
};

TEST_F(BattleDeltaGaugeTest, TheSecondBarFollowsOnceAfterTheLastChange) {
  gauge->SetNext(700);
  EXPECT_EQ(After(0.3f), Bars(700, 1000));
  gauge->SetNext(400);
  // By now 0.6 seconds have passed since the first blow, more than its delay of 0.4. The second
  // bar still stands at 1000, so the second blow has started the wait anew.
  EXPECT_EQ(After(0.3f), Bars(400, 1000));
  EXPECT_EQ(After(0.6f), Bars(400, 400));
  // When the value grows the bars change roles: the one behind goes ahead to 900 and the front one
  // follows.
  gauge->SetNext(900);
  EXPECT_EQ(After(0.3f), Bars(400, 900));
  // Setting the same value again must not restart the wait. The front bar is done 0.9 seconds
  // after the first call, but would not be 0.6 seconds after this one.
  gauge->SetNext(900);
  EXPECT_EQ(After(0.6f), Bars(900, 900));
}

TEST_F(BattleDeltaGaugeTest, ANewTotalDrainsNothingAndABlowEndsAFill) {
  gauge->SetTotal(2000);
  EXPECT_EQ(After(1), Bars(1000, 1000));
  gauge->SetNext(1800);
  // After 0.5 seconds the delay of 0.4 is over and the front bar is on its way up to 1800 when the
  // blow comes. The rest of that fill must not carry it past 300 later.
  Pass(0.5f);
  gauge->SetNext(300);
  EXPECT_EQ(After(1), Bars(300, 300));
}

TEST(HudSpacingTest, WhatComesOverAnotherRisesAboveItWithoutAJump) {
  const engine::Rect front{0, 0, 100, 60};
  float last = 0;
  // The area passes by in steps of 1, from a gap of 20 on one side to a gap of 20 on the other,
  // both beyond the slope.
  for (float x = -120; x <= 120; x++) {
    float lift = LiftsOf({front, {x, 20, 100, 60}})[1];
    // The full rise is 60 - 20 = 40, spread over 16 units, so a step changes the lift by 2.5 at
    // most.
    EXPECT_NEAR(lift, last, 5) << x;
    last = lift;
  }
  EXPECT_EQ(last, 0);
  // The second rises by 60 - 20 = 40, which puts its top at 120. The third starts at 30 and needs
  // 90 to clear that, though 30 would do for the first.
  EXPECT_EQ(LiftsOf({front, {30, 20, 100, 60}, {60, 30, 100, 60}}), (std::vector<float>{0, 40, 90}));
  EXPECT_EQ(LiftsOf({front, {30, -70, 100, 60}}), (std::vector<float>{0, 0})) << "it is well below";
}

using UnitHudTest = BattleHudTest;

TEST_F(UnitHudTest, EveryStatusEffectHasAnIconThatExplainsItself) {
  Enter("crowd");
  auto huds = window->BattleController()->PlayableHudController();
  BattlePawn pawn = query->GetCurrentAction();
  auto icons = [&] { return pawn->UnitHudComponent->SceneObject()->GetBelow<BattleStatusEffectComponent>(); };
  // The situation may have given this pawn icons already.
  huds->ClearStatusEffect(pawn);
  std::set<engine::Ref<engine::Sprite>> pictures;
  for (auto kind : engine::EnumValues<CorvaneServer::BattleLogStatusEffectKind>()) {
    size_t before = icons().size();
    huds->AddStatusEffect(pawn, 2, 1, kind);
    // Fails for a kind that has no visible row in the controller's settings, as that adds no icon.
    ASSERT_EQ(icons().size(), before + 1) << engine::NameOf(kind);
    // The insertion fails when an earlier kind has already used the same sprite.
    EXPECT_TRUE(pictures.insert(icons().back()->SceneObject()->GetBelow<engine::Image>().front()->Sprite()).second)
        << engine::NameOf(kind) << " looks like another";
  }
  player.Tap("skill_button");  // the camera shows all
  player.Pass(1);
  player.Shot("battle_status_icons.png");

  huds->ClearStatusEffect(pawn).AddStatusEffect(pawn, 3, 1, CorvaneServer::BattleLogStatusEffectKind::Burn);
  ASSERT_EQ(icons().size(), 1u);
  auto tip = icons().front()->SceneObject()->GetBelow<engine::Canvas>(true).front()->SceneObject();
  icons().front()->OnPointerEnter(nullptr);
  player.Pass(5.8f);
  EXPECT_TRUE(tip->IsActive());
  // Together 6.2 seconds: the explanation has to close by itself between 5.8 and 6.2.
  player.Pass(0.4f);
  EXPECT_FALSE(tip->IsActive());

  // ReleasePool gives the icons back but keeps the entries, so clearing afterwards has to cope
  // with entries whose component is empty.
  huds->ReleasePool().ClearStatusEffect(pawn);
  EXPECT_TRUE(icons().empty());
}

TEST_F(UnitHudTest, ExplanationsStayOnTheScreenAndGaugesOfWhoIsOutOfItDont) {
  using engine::detail::AreaOf, engine::detail::WholeScreen;
  for (const char* size : {"1138 640", "480 853", "460 259"}) {
    SCOPED_TRACE(size);
    Play(std::string("window ") + size);
    Enter("crowd");
    player.Tap("skill_button");  // the camera shows all
    player.Pass(1);
    auto huds = window->BattleController()->PlayableHudController();
    for (const BattlePawn& pawn : query->GetAllPawns()) {
      const engine::SceneObject& hud = *pawn->UnitHudComponent->SceneObject();
      huds->ClearStatusEffect(pawn).AddStatusEffect(pawn, 3, 1, CorvaneServer::BattleLogStatusEffectKind::Silence);
      player.Pass(0.05f);
      auto icon = hud.GetBelow<BattleStatusEffectComponent>().front();
      icon->ShowToolTip();
      auto tip = icon->SceneObject()->GetBelow<engine::Canvas>().front();
      EXPECT_TRUE(WholeScreen().Holds(*AreaOf(*tip->SceneObject()))) << pawn->UnitName;
      icon->HideToolTip();

      // Far below the ground the unit is out of view, and its gauge has to leave the screen with
      // it and not stick to the edge. The pawn stays there; the next size enters the situation
      // afresh.
      pawn->Puppet->Transform()->SetPosition({0, -100, 0});
      player.Pass(0.05f);
      EXPECT_FALSE(WholeScreen().Meets(*AreaOf(*pawn->UnitHudComponent->Base()->SceneObject()))) << pawn->UnitName;
    }
  }
}

TEST_F(UnitHudTest, AHudIsOverItsUnitInTheFrameInWhichTheCameraCuts) {
  Enter("crowd");
  UiFollower& follower = *query->GetCurrentAction()->UnitHudFollower;
  auto place = [&] { return follower.Transform()->LocalPosition(); };
  window->BattleSkillSelectScreen()->StopSidereonMode();
  for (int frame = 0; frame < 10; frame++) {
    engine::App::Step();
    engine::Vec3 drawn = place();
    // Places the HUD once more with the camera as it stands after the step. If the frame had used
    // an older camera, as in a cut, the two places would differ.
    follower.UpdateUiPosition();
    EXPECT_NEAR(engine::Distance(drawn, place()), 0, 0.1f) << frame;
  }
}

TEST_F(UnitHudTest, TheLivingBlinkForGoodAndBadElements) {
  using enum CorvaneServer::ElementKind;
  using enum PlayableHudController::RelativeKind;
  using Blinks = std::vector<PlayableHudController::RelativeKind>;
  Enter("crowd");  // fire, thunder, water, dark
  auto blinksFor = [&](CorvaneServer::ElementKind element) {
    window->BattleController()->PlayableHudController()->StartRelativeBlink(query->GetRivalPawns(), element);
    player.Pass(1.5f);
    Blinks blinks;
    for (const BattlePawn& pawn : query->GetRivalPawns()) blinks.push_back(pawn->UnitHudComponent->Blink());
    return blinks;
  };
  EXPECT_EQ(blinksFor(Fire), (Blinks{None, Advantage, Unfavorable, None}));
  EXPECT_EQ(blinksFor(Thunder), (Blinks{Unfavorable, None, Advantage, None}));
  EXPECT_EQ(blinksFor(Water), (Blinks{Advantage, Unfavorable, None, None}));
  EXPECT_EQ(blinksFor(Light), (Blinks{None, None, None, Advantage}));
  EXPECT_EQ(blinksFor(Neutral), Blinks(4, None));
  // The thunder unit had Advantage before. Now it must show None, as StartRelativeBlink stops all
  // pawns and then passes over the dead.
  query->GetRivalPawns()[1]->IsDead.Set(true);
  EXPECT_EQ(blinksFor(Fire), (Blinks{None, None, Unfavorable, None}));
}

}  // namespace
