/*
 * Checks particle effects by their outward signs: bounds, time, whether they play, whether their
 * object is active, and pixels. Most effects are written as a layout by Make and loaded like other
 * content. Time moves either by Simulate, which leaves the effect at rest, or by frames of the
 * manual clock, 60 to a second. Tests that look at pixels add a camera and call Draw after each
 * change, since Pixel reads the picture that Draw kept.
 */
#include "engine/render/Particles.h"

#include <ctime>

#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"
#include "engine/render/WorldSprite.h"

namespace engine {

namespace {

class ParticlesTest : public PictureTest {
protected:
  // Each call takes a path of its own, effect0, effect1 and so on, so that one test can hold
  // several layouts. `inside` takes child records such as bursts.
  Ref<Particles> Make(const std::string& attributes, const std::string& inside = "") {
    std::string path = "effect" + std::to_string(_made++);
    detail::ParseLayout(path, "<Particles " + attributes + ">" + inside + "</Particles>");
    return Clone(Resources::Load<Particles>(path));
  }
  // Sees 10 units in height, 64 pixels each.
  static Camera& AddCamera() {
    auto& camera = SceneObject::New("camera")->Add<Camera>();
    camera.SetOrthographic(true);
    camera.Transform()->SetPosition({0, 0, -10});
    return camera;
  }
  static constexpr const char* One = R"(<Record id="Bursts[]" Count="1"/>)";

  int _made = 0;
};

void ExpectNear(Vec3 point, Vec3 expected) {
  EXPECT_LT(Distance(point, expected), 0.002f) << point.x << " " << point.y;
}

TEST_F(ParticlesTest, AParticleFollowsItsFields) {
  const std::string up = R"(PlayOnStart="false" Rate="0" Lifetime="2" Shape="Cone" Angle="0" StartSpeed="4" )";
  struct Case {
    std::string Attributes;
    Vec3 Place;  // after a second
    float Size;
  };
  // The particle is met at half its life. With gravity 2 it falls back by 2 · 1² / 2 = 1, from 4
  // to 3. The curves run straight, size from 0 to 2 and speed from 1 to 0: the size factor is then
  // 1, and the speed has averaged 0.75, so the way is 4 · 0.75 = 3. Turned by 90 degrees, up
  // becomes -x, while gravity still pulls towards the world's ground.
  const std::vector<Case> cases{
      {"", {0, 4, 0}, 1},
      {R"(Gravity="2" StartSize="3")", {0, 3, 0}, 3},
      {R"(SizeOverLife="0 0 2 2; 1 2 2 2" SpeedOverLife="0 1 -1 -1; 1 0 -1 -1")", {0, 3, 0}, 1},
      {R"(SimulationSpeed="0.5")", {0, 2, 0}, 1},
      {R"(rot="0 0 90" Gravity="2")", {-4, -1, 0}, 1},
      {R"(scale="2 2 2" pos="1 0 0")", {1, 8, 0}, 2},
      {R"(scale="2 2 2" pos="1 0 0" InWorld="true")", {1, 8, 0}, 2},
  };
  for (const Case& expected : cases) {
    SCOPED_TRACE(expected.Attributes);
    Ref<Particles> whole = Make(up + expected.Attributes, One), stepped = Make(up + expected.Attributes, One);
    whole->Simulate(1);
    // A restart would throw each step back to the beginning; without it ten steps add up to one
    // second.
    for (int i = 0; i < 10; i++) stepped->Simulate(0.1f, {.Restart = false});
    for (auto& particles : {whole, stepped}) {
      ExpectNear(particles->Bounds().Center, expected.Place);
      EXPECT_NEAR(particles->Bounds().Size().x, expected.Size, 0.001f);
    }
  }
}

TEST_F(ParticlesTest, ShapesHoldTheirParticles) {
  struct Case {
    std::string Attributes;
    Vec3 Min, Max;
  };
  // Reach after one second: the ball's radius of 2 plus a way of 1 gives 3. The box spans -2 to 2
  // in height and is carried up by 1. The cone reaches 1 + 2 · sin 30° = 2 sideways and rises
  // between 2 · cos 30° = 1.732 and 2.
  const std::vector<Case> cases{
      {R"(Shape="Point" StartSpeed="0")", {0, 0, 0}, {0, 0, 0}},
      {R"(Shape="Point" StartSpeed="1")", {-1, -1, -1}, {1, 1, 1}},
      {R"(Shape="Sphere" Radius="2" StartSpeed="1")", {-3, -3, -3}, {3, 3, 3}},
      {R"(Shape="Box" Box="2 4 6" StartSpeed="1")", {-1, -1, -3}, {1, 3, 3}},
      {R"(Shape="Cone" Angle="30" Radius="1" StartSpeed="2")", {-2, 1.732f, -2}, {2, 2, 2}},
  };
  for (const Case& expected : cases) {
    SCOPED_TRACE(expected.Attributes);
    Ref<Particles> particles = Make(R"(Rate="0" Lifetime="9" StartSize="0" )" + expected.Attributes,
                                    R"(<Record id="Bursts[]" Count="3000"/>)");
    particles->Simulate(1);
    Bounds bounds = particles->Bounds();
    // Full to nearly its edges, and not beyond.
    for (auto [low, high, min, max] : {std::tuple(bounds.Min().x, bounds.Max().x, expected.Min.x, expected.Max.x),
                                       {bounds.Min().y, bounds.Max().y, expected.Min.y, expected.Max.y},
                                       {bounds.Min().z, bounds.Max().z, expected.Min.z, expected.Max.z}}) {
      // Chance seldom hits the very edge, so the bounds may fall short by 15 % of the span:
      // between -3 and 3 the lowest must lie below -2.1.
      float slack = 0.15f * (max - min);
      EXPECT_GE(low, min - 0.001f);
      EXPECT_LE(low, min + slack + 0.001f);
      EXPECT_LE(high, max + 0.001f);
      EXPECT_GE(high, max - slack - 0.001f);
    }
  }
}

TEST_F(ParticlesTest, ASeedGivesTheSamePictureAgain) {
  auto reach = [](const Ref<Particles>& particles) {
    particles->Stop(true, true);
    particles->Play();
    Steps(30);
    return particles->Bounds().Size();
  };
  Ref<Particles> fixed = Make(R"(AutoSeed="false" Seed="7" Variety="0.5")"), automatic = Make("");
  Vec3 first = reach(fixed);
  EXPECT_EQ(reach(fixed), first);
  fixed->SetSeed(8);
  EXPECT_NE(reach(fixed), first);
  EXPECT_NE(reach(automatic), reach(automatic));

  // Simulate begins again but keeps the automatic seed, unlike Play after a clearing Stop.
  automatic->Simulate(0.5f);
  first = automatic->Bounds().Size();
  automatic->Simulate(0.5f);
  EXPECT_EQ(automatic->Bounds().Size(), first) << "going back and forth shows the same effect";
  automatic->Simulate(0);
  EXPECT_EQ(automatic->Bounds().Size(), Vec3()) << "cleared";
}

TEST_F(ParticlesTest, WhatStaysInTheWorldDoesNotFollow) {
  for (bool inWorld : {false, true}) {
    Ref<Particles> particles =
        Make(std::string(R"(Rate="0" StartSpeed="0" InWorld=")") + (inWorld ? "true" : "false") + "\"", One);
    // The particle must be born at the origin before the move; born after it, it would show at 5
    // in both cases.
    App::Step();
    particles->Transform()->SetPosition({5, 0, 0});
    App::Step();
    EXPECT_EQ(particles->Bounds().Center.x, inWorld ? 0 : 5);
  }
}

TEST_F(ParticlesTest, EndAfterTheLastOne) {
  auto make = [](const Ref<Transform>& parent) -> Particles& {
    auto object = SceneObject::New("effect", parent);
    auto& particles = object->Add<Particles>();
    particles.SetDuration(1);
    particles.SetLifetime(0.5f);
    particles.SetRate(60);
    particles.SetStopAction(StopAction::Deactivate);
    return particles;
  };
  Particles& outer = make({});
  Particles& inner = make(outer.Transform());
  inner.SetStopAction(StopAction::None);
  inner.SetLoop(true);
  Ref<SceneObject> object = outer.SceneObject();
  auto pass = [](float seconds) { Steps(static_cast<int>(std::lround(seconds * 60))); };

  // Births end at 1 second and the last particle is dead by 1.5. At 1.4 the outer effect still
  // plays with its time held at 1, while the inner loop is at 0.4. At 1.6 the object is off,
  // although the inner loop has no end.
  pass(1.4f);
  EXPECT_TRUE(outer.IsPlaying());
  EXPECT_EQ(outer.Time(), 1);
  EXPECT_NEAR(inner.Time(), 0.4f, 0.03f);
  pass(0.2f);
  EXPECT_FALSE(object->IsActive());
  object->SetActive(true);
  EXPECT_TRUE(outer.IsPlaying()) << "starts with each activation";
  EXPECT_EQ(outer.Time(), 0);

  outer.SetLoop(true);
  pass(5);
  EXPECT_TRUE(outer.IsPlaying());
  outer.Stop();
  pass(0.4f);
  EXPECT_TRUE(object->IsActive()) << "the living ones finish";
  pass(0.2f);
  EXPECT_FALSE(object->IsActive());

  object->SetActive(true);
  // Simulate leaves the effect at rest, so the next frames do not move its time; Play goes on from
  // 0.3 to 0.5.
  outer.Simulate(0.3f);
  pass(0.2f);
  EXPECT_FLOAT_EQ(outer.Time(), 0.3f);
  outer.Play();
  pass(0.2f);
  EXPECT_NEAR(outer.Time(), 0.5f, 0.02f);
  outer.Stop(true, true);
  EXPECT_FALSE(inner.IsPlaying());
  App::Step();
  EXPECT_FALSE(object->IsActive());
}

TEST_F(ParticlesTest, EachTurnOfALoopRepeatsItsBursts) {
  Ref<Particles> particles = Make(R"(Loop="true" Duration="1" Rate="0" Lifetime="0.2" StartSpeed="0")",
                                  R"(<Record id="Bursts[]" Time="0.5" Count="1"/>)");
  // The burst at 0.5 lives until 0.7, so it is there at 0.6 but not at 0.4 or 0.8. The last turn
  // reaches 500.4 in one call.
  for (float turn : {0.0f, 1.0f, 500.0f}) {
    for (auto [time, isSeen] : {std::pair(0.4f, false), {0.6f, true}, {0.8f, false}}) {
      particles->Simulate(turn + time);
      EXPECT_EQ(particles->Bounds().Size().x > 0, isSeen) << turn + time;
      EXPECT_NEAR(particles->Time(), time, 0.001f);
    }
  }
}

TEST_F(ParticlesTest, EndsInTheSameFrameWithoutGraphics) {
  std::vector<int> frames;
  for (GraphicsMode mode : {GraphicsMode::Offscreen, GraphicsMode::None}) {
    App::Start({.Graphics = mode, .ManualClock = true, .Seed = 1});
    Ref<Particles> particles = Make(R"(Duration="0.5" Lifetime="0.7" Variety="0.5" StopAction="Deactivate")");
    int count = 0;
    for (; particles->SceneObject()->IsActive() && count < 200; count++) App::Step();
    frames.push_back(count);
  }
  EXPECT_EQ(frames[0], frames[1]);
  // Births last 0.5 seconds, 30 frames; the longest life adds 0.7, which makes 72, with one frame
  // to spare. Variety can only shorten lives.
  EXPECT_GT(frames[0], 30);
  EXPECT_LE(frames[0], 73);
}

TEST_F(ParticlesTest, StoppedEffectsFinishAndMayBeginAnew) {
  Ref<Particles> particles = Make(R"(Loop="true" Rate="100" Lifetime="0.5" StopAction="Deactivate")");
  Steps(60);
  particles->Stop();
  // 20 frames are 0.33 seconds, less than the life of 0.5, so particles are still finishing when
  // Play comes. The stop must then be forgotten, or 60 frames later the effect would be over.
  Steps(20);
  EXPECT_TRUE(particles->IsPlaying());
  particles->Play();
  Steps(60);
  EXPECT_TRUE(particles->IsPlaying()) << "was started again";
  particles->Simulate(1);
  particles->Stop();
  Steps(20);
  EXPECT_TRUE(particles->SceneObject()->IsActive());
  Steps(20);
  EXPECT_FALSE(particles->SceneObject()->IsActive()) << "one at rest finishes too";
}

TEST_F(ParticlesTest, OneThatWasSimulatedPastItsEndPlaysAnew) {
  Ref<Particles> particles = Make(R"(Duration="0.5" Lifetime="0.5")");
  particles->Simulate(2);
  particles->Play();
  Steps(12);
  EXPECT_TRUE(particles->IsPlaying());
  EXPECT_NEAR(particles->Time(), 0.2f, 0.001f);
}

TEST_F(ParticlesTest, HugeNumbersDoNotHoldUpTheFrame) {
  // Values on which counting one by one would hardly end: a life of 0, a loop without length at an
  // immense speed, and infinite life, speed and rate.
  for (const char* attributes : {R"(Lifetime="0")", R"(Loop="true" Duration="0" Lifetime="1e9" SimulationSpeed="1e12")",
                                 R"(Lifetime="inf" SimulationSpeed="inf" SpeedOverLife="0 1; 1 0" Rate="inf")"}) {
    Ref<Particles> particles = Make(attributes, R"(<Record id="Bursts[]" Count="2000000000"/>)");
    const std::clock_t start = std::clock();  // the processor's time: other programs may hold up this one
    App::Step();
    EXPECT_LT(std::clock() - start, 10 * CLOCKS_PER_SEC) << attributes;
    DestroyNow(particles->SceneObject());
  }
}

TEST_F(ParticlesTest, ShinesOrCoversInItsOrder) {
  AddCamera().SetBackground({0, 0, 1});
  const std::string still = R"(Rate="0" StartSpeed="0" Lifetime="99" StartSize="4" StartColor="0 #ff0000" )";
  Ref<Particles> covering = Make(still + R"(pos="-4 0 0" Order="1")", One);
  Ref<Particles> shining = Make(still + R"(pos="4 0 0" Order="1")",
                                std::string(R"(<Value id="SharedMaterials[]">material/shine</Value>)") + One);
  App::Step();
  Draw();
  auto isNear = [this](float x, float y, std::array<int, 3> color) {
    std::array<int, 3> pixel = Pixel(x, y);
    for (int i = 0; i < 3; i++) EXPECT_NEAR(pixel[i], color[i], 4) << "at " << x << ", " << y;
  };
  // 4 units are 256 pixels, and a size of 4 gives a dot with a radius of 128. Its middle is full
  // red, or red added to the blue behind it; at 126 it has faded to the background.
  isNear(-256, 0, Red);
  isNear(256, 0, {255, 0, 255});
  isNear(-256 + 126, 0, Blue);
  EXPECT_GT(Pixel(-256 + 60, 0)[0], 60) << "soft";
  EXPECT_LT(Pixel(-256 + 60, 0)[0], 200);

  auto& sprite = SceneObject::New("sprite")->Add<WorldSprite>();
  sprite.SetSprite(Sprite::New(Texture::New(1, 1, {0, 255, 0, 255}), {0, 0, 1, 1}));
  // Nearer to the camera than the red dot, yet hidden by it until its order is higher: order
  // counts before distance.
  sprite.Transform()->SetPosition({-4, 0, -1});
  Draw();
  isNear(-256, 0, Red);
  sprite.SetOrder(2);
  Draw();
  isNear(-256, 0, Green);
}

TEST_F(ParticlesTest, FadeNearTheCamera) {
  AddCamera().SetBackground({0, 0, 1});  // 10 units away
  struct Case {
    int X;
    const char* NearFade;
    int Red;
  };
  // Fading runs from full at NearFade to nothing at half of it. At 10 units away, 13.333 gives (10
  // - 6.667) / 6.667 = 0.5, about 128 of 255.
  const Case cases[]{{-4, "10", 255}, {0, "13.333", 128}, {4, "20", 0}};
  for (const Case& test : cases) {
    Make(R"(Rate="0" StartSpeed="0" Lifetime="99" StartSize="2" StartColor="0 #ff0000" pos=")" +
             std::to_string(test.X) + R"( 0 0" NearFade=")" + test.NearFade + "\"",
         One);
  }
  App::Step();
  Draw();
  for (const Case& test : cases) EXPECT_NEAR(Pixel(test.X * 64, 0)[0], test.Red, 4) << test.NearFade;
}

TEST_F(ParticlesTest, EffectsOfTheContent) {
  AddCamera().SetBackground({0.16f, 0.13f, 0.36f});
  Ref<Particles> dust = Clone(Resources::Load<Particles>("Effect/star_dust"));
  dust->Simulate(8);
  Draw();
  Save("effect_star_dust");
  dust->SceneObject()->SetActive(false);
  Ref<Particles> burst = Clone(Resources::Load<Particles>("Effect/sparkle_burst"));
  for (const char* name : {"effect_sparkle_burst_1", "effect_sparkle_burst_2", "effect_sparkle_burst_3"}) {
    Steps(14);
    Draw();
    Save(name);
    EXPECT_GT(burst->Bounds().Size().x, 1);
  }
  // With the 42 frames before, 1.7 seconds have passed, by which the burst must have switched off
  // its object.
  Steps(60);
  EXPECT_FALSE(burst->SceneObject()->IsActive());
}

}  // namespace
}  // namespace engine
