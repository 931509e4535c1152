/*
 * Checks the white fade and the outline pulse frame by frame on a real material. The clock moves
 * only when Watch steps it, so each list of percentages is an exact record of the frames until the
 * awaited end.
 */
#include <gtest/gtest.h>

#include "engine/render/Shader.h"
#include "game/puppet/model/material/OutlineChanger.h"
#include "game/puppet/model/material/PuppetMetamorphosis.h"

namespace Corvane::Core3d {

namespace {

class MaterialFadeTest : public testing::Test {
protected:
  using Property = MaterialSource::Property;
  using Percents = std::vector<int>;

  void SetUp() override {
    engine::App::Start({.ManualClock = true});
    _object = engine::SceneObject::New("puppet");
    // Set directly instead of through Build, so no material rack is needed.
    _source.Material = engine::Material::New(engine::FindShader("Character/Costume"));
  }
  void TearDown() override { engine::App::Shutdown(); }

  // After each frame of 0.02 s, until `isOver`.
  Percents Watch(const char* property, const std::function<bool(size_t frames)>& isOver) {
    Percents values;
    // The limit of 100 frames turns an end that never comes into a failed comparison instead of an
    // endless loop.
    while (values.size() < 100 && !isOver(values.size())) {
      engine::App::Step(0.02f);
      values.push_back(static_cast<int>(std::lround(100 * _source.Material->GetFloat(property))));
    }
    return values;
  }

  Ref<engine::SceneObject> _object;
  MaterialSource _source, _unbuilt;
};

TEST_F(MaterialFadeTest, WhiteComesInStepsAndIsHeldShorterAtAHigherSpeed) {
  // Ten steps of 10 up to full white, then five more frames held there. Speed 3 climbs by 30, is
  // capped at 100 and holds two more; speed 5 holds one. Speed 0 counts as 1.
  const Percents usual{10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 100, 100, 100, 100, 100};
  const std::pair<float, Percents> cases[] = {
      {1, usual}, {0, usual}, {3, {30, 60, 90, 100, 100, 100}}, {5, {50, 100, 100}}};
  for (auto& [speed, seen] : cases) {
    int ends = 0;
    PuppetMetamorphosis& fade = _object->Add<PuppetMetamorphosis>();
    // The unbuilt recipe has no material and must not disturb the fade of the other.
    fade.Forward({&_unbuilt, &_source}, speed, {fade, [&] { ends++; }});
    EXPECT_EQ(Watch(Property::AdditiveValue, [&](size_t) { return ends == 1; }), seen) << speed;
    fade.Reverse({&_source}, 1, {});
    // The new speed acts on the fade under way: it falls by 30 a frame and stops at 0. `ends`
    // reaches 2 through the callback given to Forward, as Reverse got an empty one.
    fade.SetSpeed(5);
    EXPECT_EQ(Watch(Property::AdditiveValue, [&](size_t) { return ends == 2; }), (Percents{70, 40, 10, 0}));
  }
}

TEST_F(MaterialFadeTest, AnOutlinePulsesRestsAtItsEndsAndIsRestored) {
  const engine::Color own{0, 0, 1, 0.5f}, red{1, 0, 0, 1};
  _source.OutlineColor(own).OutlineWidth(0.07f);
  Ref<OutlineChanger> changer = _object->Add<OutlineChanger>();
  changer->Weight(0.04f).StartBlink({_source.Material, {}}, red, 0, 0, 0.4f, 0.25f);
  // The width moves by 0.1 a frame, and each end is seen for three frames: the arrival and two
  // more.
  EXPECT_EQ(Watch(Property::OutlineWidth, [](size_t frames) { return frames == 16; }),
            (Percents{10, 20, 30, 40, 40, 40, 30, 20, 10, 0, 0, 0, 10, 20, 30, 40}));
  EXPECT_EQ(_source.Material->GetColor(Property::OutlineColor), red);

  // Started again in mid-pulse. The width and colour restored below must still be those from
  // before the first blink, not the pulse's own.
  changer->StartBlink({_source.Material}, red, 0.2f, 0.2f, 0.2f, 0.25f);
  EXPECT_EQ(Watch(Property::OutlineWidth, [](size_t frames) { return frames == 2; }), (Percents{20, 20}));
  changer->EndBlink();
  // The changer removes itself, which empties the reference and ends the watch after one frame.
  EXPECT_EQ(Watch(Property::OutlineWidth, [&](size_t) { return !changer; }), Percents{7});
  EXPECT_EQ(_source.Material->GetColor(Property::OutlineColor), own);
}

}  // namespace

}  // namespace Corvane::Core3d
