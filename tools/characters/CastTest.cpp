#include <gtest/gtest.h>

#include <map>
#include <numeric>

#include "engine/files/Resources.h"
#include "engine/render/SkinnedRenderer.h"

namespace engine {

namespace {

class CastTest : public testing::TestWithParam<const char*> {
protected:
  void SetUp() override { App::Start({.ManualClock = true, .ContentPath = "build/content"}); }
  void TearDown() override { App::Shutdown(); }

  static std::string Path(const std::string& part) { return std::string("character/") + GetParam() + "/" + part; }
};

TEST_P(CastTest, StaysWithinHerTriangles) {
  Ref<SceneObject> figure = Clone(Resources::Load<SceneObject>(Path("figure")));
  size_t corners = 0;
  for (auto& renderer : figure->GetBelow<SkinnedRenderer>(false)) corners += renderer->Mesh()->Data()->Triangles.size();
  for (auto part : {"head", "wand"}) corners += Resources::Load<Mesh>(Path(part))->Data()->Triangles.size();
  EXPECT_GE(corners / 3, 9000u);
  EXPECT_LE(corners / 3, 10500u);
}

TEST_P(CastTest, EachChainOfHerHairIsShortAndCarriesSomething) {
  auto hair = Resources::Load<Mesh>(Path("hair"))->Data();
  std::vector<float> loads(hair->Bones.size());
  for (const Influence& influence : hair->Influences) {
    ASSERT_NEAR(std::accumulate(influence.Weights, influence.Weights + 4, 0.0f), 1, 0.01f);
    for (int i = 0; i < 4; i++) loads[influence.Bones[i]] += influence.Weights[i];
  }
  std::map<std::string, int> chains;
  for (size_t i = 1; i < loads.size(); i++) {
    const std::string& name = hair->Bones[i].Name;
    EXPECT_GT(loads[i], 1) << name;
    chains[name.substr(0, name.rfind('_'))]++;
  }
  EXPECT_GE(chains.size(), 3u);
  EXPECT_LE(chains.size(), 12u);
  for (auto& [name, bones] : chains) EXPECT_TRUE(bones >= 2 && bones <= 4) << name;
}

INSTANTIATE_TEST_SUITE_P(Character, CastTest,
                         testing::Values("iroha", "kaori", "seira", "kokoa", "akisa", "ao", "aka", "eriza", "riri",
                                         "hanabi", "marianne", "iko", "en01"));

}  // namespace
}  // namespace engine
