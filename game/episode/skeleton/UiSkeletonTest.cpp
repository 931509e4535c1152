/*
 * Checks that skin changes stay with one skeleton, that a one-shot revives a stopped skeleton and
 * reports its end, and that the episode's signs appear and vanish. The first two tests use a tiny
 * skeleton built in code, the last one real data from the resources.
 */
#include "game/episode/skeleton/UiSkeleton.h"

#include "engine/render/PictureTest.h"
#include "game/episode/skeleton/SpineManager.h"
#include "game/episode/skeleton/SpineObject.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

class UiSkeletonTest : public FrameworkTest {
protected:
  engine::Ref<UiSkeletonAnimation> MakeSkeleton(const engine::Ref<engine::SkeletonData>& data) {
    auto skeleton = Make<UiSkeletonAnimation>(R"(<UiSkeletonAnimation><Skeleton2D here="1"/></UiSkeletonAnimation>)");
    skeleton->Initialize("doll", data);
    return skeleton;
  }
  static engine::Ref<engine::SkeletonData> Doll() {
    auto data = engine::SkeletonData::Read(R"(<Skeleton><Bone name="b"/><Slot name="s" bone="b"/>
                                              <Animation name="hop" length="0.5"/></Skeleton>)");
    // One attachment under one key is enough, as the skin test only counts entries.
    data->Skins.push_back({"hat", {{{0, "hat"}, {}}}});
    return data;
  }
};

TEST_F(UiSkeletonTest, ASkinIsAddedToOneSkeletonOnly) {
  auto data = Doll();
  // Both are made from the same data, so a change that leaked into it would show in the twin.
  auto one = MakeSkeleton(data), twin = MakeSkeleton(data);
  one->AddSkin("hat");
  EXPECT_EQ(one->Target().Skin()->Attachments.size(), 1u);
  EXPECT_TRUE(twin->Target().Skin()->Attachments.empty());
  twin->ChangeSkin("hat");
  // Empties the twin's skin, while the data's "hat" must keep its one attachment, as checked
  // below.
  twin->RemoveSkin("hat");
  EXPECT_TRUE(twin->Target().Skin()->Attachments.empty());
  EXPECT_EQ(data->FindSkin("hat")->Attachments.size(), 1u);
  EXPECT_THROW(one->AddSkin("coat"), std::invalid_argument);
}

TEST_F(UiSkeletonTest, AOneShotWakesTheSkeletonAndCallsBackAtItsEnd) {
  SpineObject doll{&MakeSkeleton(Doll())->Target()};
  // Paused and hidden, so the one-shot has to undo both.
  Common::Spine().Pause(*doll.Skeleton);
  Common::Spine().Stop(*doll.Skeleton);
  bool hasEnded = false;
  doll.PlayOneShot("hop", 1, {*doll.Skeleton, [&] { hasEnded = true; }});
  // The animation ends at 0.5 seconds, which at 60 steps a second is step 30: 28 steps fall short
  // of it and 32 are past it.
  Steps(28);
  EXPECT_FALSE(hasEnded);
  Steps(4);
  EXPECT_TRUE(hasEnded);
  EXPECT_TRUE(doll.Skeleton->Current(0)->IsComplete());
}

using SignPictureTest = engine::PictureTest;

TEST_F(SignPictureTest, EachSignShowsSomethingAndIsGoneAtItsEnd) {
  auto signs = engine::Resources::Load<engine::SkeletonData>("Spine/Onomatopoeia/episode_manpu01_SkeletonData");
  ASSERT_TRUE(signs);
  std::string layout = R"(<Image stretch="0 0 0 0" Color="#b9b2dc"/>)";
  for (size_t i = 0; i < signs->Animations.size(); i++) {
    // Five signs to a row, 225 apart, with rows 150 apart: sign 7 is in column 2 of row 1, at 0
    // and 50.
    layout += "<Skeleton2D scale='0.6 0.6 1' name='" + signs->Animations[i].Name + "' rect='" +
              std::to_string(int(i % 5) * 225 - 450) + " " + std::to_string(200 - int(i / 5) * 150) + " 0 0'/>";
  }
  Show(layout);
  auto playTo = [&](float share) {
    std::vector<size_t> shown;
    for (const engine::Animation2D& animation : signs->Animations) {
      auto sign = Get<engine::Skeleton2D>(animation.Name);
      // Set up anew each time, so the second pass does not build on the first.
      sign->Initialize(signs);
      sign->Set(0, animation.Name, false);
      sign->Update(animation.Length * share);
      engine::UiMesh mesh;
      sign->BuildMesh(mesh);
      // The top eight bits of the colour are its alpha, so this counts the vertices that are not
      // fully transparent.
      shown.push_back(std::ranges::count_if(mesh.Vertices, [](auto& vertex) { return vertex.Color >> 24 > 0; }));
    }
    return shown;
  };
  // A maximum of 0 means that no sign is left at its end; below, a minimum above 0 means that none
  // is missing at 60 percent. The end is checked first so that the saved picture shows the signs.
  EXPECT_EQ(std::ranges::max(playTo(1)), 0u);
  EXPECT_GT(std::ranges::min(playTo(0.6f)), 0u);
  Save("signs");
}

}  // namespace
