/*
 * Tests the effect components by building them from markup, letting frames pass and comparing the
 * state that results. Where a component can be started again, the test does so in a second turn
 * that must give the same values as the first, which catches state left over from an earlier run.
 * The expected numbers can be worked out by hand from the markup.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Particles.h"
#include "game/framework/FrameworkTest.h"
#include "game/stage/effects/MaterialTrailBezierComponent.h"
#include "game/stage/effects/ParticleUtility.h"
#include "game/stage/effects/PerlinSwing.h"
#include "game/stage/effects/TrailSet.h"

using StageEffectsTest = FrameworkTest;

// Each case lists the x offsets of the main, add and multiply textures after two seconds. In the
// first, 0.25 - 0.5 * 2 = -0.75. In the last, the single start of 1 serves all three textures and
// the second speed also serves the third: 1 - 2 * 2 = -3.
TEST_F(StageEffectsTest, TexturesScrollAgainstTheirSpeedFromEachActivationOn) {
  const std::pair<std::string, std::array<float, 3>> cases[]{
      {R"(<EffectScrollTexture here="1" StartU="0.25" SpeedU="0.5"/>)", {-0.75f, 0, 0}},
      {R"(<EffectScrollMultiTexture here="1" SpeedU="-1"/>)", {0, 2, 2}},
      {R"(<EffectScrollMultiTexture2 here="1">
            <Value id="TextureList[]">_MainTex</Value> <Value id="TextureList[]">_AddTex</Value> <Value id="TextureList[]">_MulTex</Value>
            <Value id="ScrollStartList[]">1 0</Value> <Value id="ScrollSpeedList[]">1 0</Value> <Value id="ScrollSpeedList[]">2 0</Value>
          </EffectScrollMultiTexture2>)",
       {-1, -3, -3}}};
  auto shared = engine::Material::New(engine::FindShader("Effect/Mesh/ScrollLayers"));
  for (const auto& [scroller, offsets] : cases) {
    auto renderer = Make<engine::MeshRenderer>("<MeshRenderer>" + scroller + "</MeshRenderer>");
    renderer->SetSharedMaterials({shared});
    auto offset = [&](const char* texture) { return renderer->Material()->GetTextureOffset(texture).x; };
    // The second turn shows the reset on activation: without it the first case would go on from
    // -0.75 to -1.75.
    for (int turn = 0; turn < 2; turn++) {
      renderer->SceneObject()->SetActive(true);
      engine::App::Step(2);
      EXPECT_EQ((std::array{offset("_MainTex"), offset("_AddTex"), offset("_MulTex")}), offsets) << scroller;
      renderer->SceneObject()->SetActive(false);
    }
  }
  // The scrollers worked on the renderer's own copy, so the shared material has not moved.
  EXPECT_EQ(shared->GetTextureOffset("_MainTex"), engine::Vec2());
}

TEST_F(StageEffectsTest, ATrailFliesAlongItsCurveAndReturnsToItsPlace) {
  auto flight = Make<MaterialTrailBezierComponent>(R"(<MaterialTrailBezierComponent Initialized="true">
    <Object id="_trailSpline" name="trail" plain="1" pos="7 7 0" active="false"/>
    <BezierSpline id="_materialTrailBezier">
      <Value id="Points[]">0 0 0</Value> <Value id="Points[]">0 4 0</Value> <Value id="Points[]">8 4 0</Value> <Value id="Points[]">8 0 0</Value>
    </BezierSpline> </MaterialTrailBezierComponent>)");
  auto trail = flight->Transform()->Find("trail");
  flight->SetTrailTime(1);
  // The second start finds the trail at (4, 3, 0). If it took that as the resting place, the last
  // check of this test would fail.
  for (int start = 0; start < 2; start++) {  // the second one in mid-flight
    flight->StartTrail();
    engine::App::Step(0.5f);
    // Half way, the four points weigh 1/8, 3/8, 3/8 and 1/8, so x = 3 + 1 = 4 and y = 1.5 + 1.5 =
    // 3.
    EXPECT_EQ(trail->LocalPosition(), engine::Vec3(4, 3, 0));
    EXPECT_TRUE(trail->SceneObject()->IsActive() && !flight->FinishTrail);
  }
  // Together with the 0.5 before, this passes the flight time of 1, so the end action has run.
  engine::App::Step(0.6f);
  EXPECT_TRUE(!trail->SceneObject()->IsActive() && flight->FinishTrail);
  EXPECT_EQ(trail->LocalPosition(), engine::Vec3(7, 7, 0));
}

TEST_F(StageEffectsTest, TrailsTakeTheirLookFromSkillAndElement) {
  using enum TrailSet::TrailKind;
  using Skill = CorvaneServer::OrvoSkillKind;
  using Element = CorvaneServer::OrvoElementKind;
  auto set = Make<TrailSet>(R"(<TrailSet>
    <Record id="_trailOrbitDatas[]" Orbit="TypeA"><Record id="FrontLifeTime" LifeTime="1"/></Record>
    <Record id="_trailOrbitDatas[]" Orbit="TypeB"><Record id="FrontLifeTime" LifeTime="2"/></Record>
    <Record id="_trailOrbitDatas[]" Orbit="TypeC"><Record id="FrontLifeTime" LifeTime="3"/></Record>
    <Record id="_trailWidthDatas[]" WidthKind="Bold"><Record id="Front" StartWidth="5"/></Record>
    <Record id="_elementColors[]" OrvoElementKind="Fire" Color="#ff0000"/> </TrailSet>)");
  // Trail, skill, then the expected life time and width. BackMagic asks for TypeD, which has no
  // row, and so gets the plain 0.1. Counter and Passive ask for the slim width, also without a
  // row, and get the plain 1.
  const std::tuple<TrailSet::TrailKind, Skill, float, float> cases[]{
      {Main, Skill::FrontArts, 1, 5},    {Main, Skill::FrontMagic, 2, 5},  {Main, Skill::BackArts, 3, 5},
      {Main, Skill::BackMagic, 0.1f, 5}, {Counter, Skill::BackArts, 1, 1}, {Passive, Skill::FrontArts, 2, 1}};
  for (auto [trail, skill, life, width] : cases) {
    TrailSet::TrailData data = set->GetTrailData(trail, skill, Element::Fire);
    EXPECT_EQ(data.Orbit.FrontLifeTime.LifeTime, life);
    EXPECT_EQ(data.TrailWidth.Front.StartWidth, width);
    EXPECT_EQ(data.ElementColor.Color, engine::Color(1, 0, 0));
  }
  // No row for Dark, so the colour is the default white.
  EXPECT_EQ(set->GetTrailData(Main, Skill::FrontArts, Element::Dark).ElementColor.Color, engine::Color(1, 1, 1));
}

TEST_F(StageEffectsTest, ASwingStaysAboutTheOrigin) {
  auto swing = Make<PerlinSwing>(R"(<PerlinSwing pos="100 100 100"/>)");
  // A depth of 0 holds y at 0, and a depth of 10 lets x go at most 5 to either side.
  swing->Initialization(10, 0, 0.05f, 0.05f, 0.3f, 0.7f);
  float reach = 0;
  for (int frame = 0; frame < 200; frame++) {
    Steps(1);
    engine::Vec3 place = swing->Transform()->Position();
    reach = std::max(reach, std::abs(place.x));
    // The object was made at (100, 100, 100); the swing replaces that position rather than adding
    // to it.
    ASSERT_EQ(place, engine::Vec3(place.x, 0, 0));
  }
  // The lower bound proves that it moves at all.
  EXPECT_TRUE(reach > 1 && reach <= 5) << reach;
}

TEST_F(StageEffectsTest, AnEffectStartsAnewWithItsClips) {
  auto effect = Make<engine::Particles>(
      R"(<Particles><ClipPlayer DefaultClip="connecting/turn"><Object name="moon"/></ClipPlayer></Particles>)");
  auto player = effect->SceneObject()->GetBelow<engine::ClipPlayer>().at(0);
  // Thirty frames are half a second. In the second turn both clocks must read 0.5 again instead of
  // going on from the first.
  for (int turn = 0; turn < 2; turn++) {
    ParticleUtility::PlayParticleWithAnimation(*effect);
    Steps(30);
    EXPECT_NEAR(effect->Time(), 0.5f, 0.03f);
    EXPECT_NEAR(player->State(player->Tags().at(0))->Time(), 0.5f, 0.03f);
  }
}
