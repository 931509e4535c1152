#include "game/episode/skeleton/UiSkeleton.h"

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
    data->Skins.push_back({"hat", {{{0, "hat"}, {}}}});
    return data;
  }
};

TEST_F(UiSkeletonTest, ASkinIsAddedToOneSkeletonOnly) {
  auto data = Doll();
  auto one = MakeSkeleton(data), twin = MakeSkeleton(data);
  one->AddSkin("hat");
  EXPECT_EQ(one->Target().Skin()->Attachments.size(), 1u);
  EXPECT_TRUE(twin->Target().Skin()->Attachments.empty());
  twin->ChangeSkin("hat");
  twin->RemoveSkin("hat");
  EXPECT_TRUE(twin->Target().Skin()->Attachments.empty());
  EXPECT_EQ(data->FindSkin("hat")->Attachments.size(), 1u);
  EXPECT_THROW(one->AddSkin("coat"), std::invalid_argument);
}

TEST_F(UiSkeletonTest, AOneShotWakesTheSkeletonAndCallsBackAtItsEnd) {
  SpineObject doll{&MakeSkeleton(Doll())->Target()};
  Common::Spine().Pause(*doll.Skeleton);
  Common::Spine().Stop(*doll.Skeleton);
  bool hasEnded = false;
  doll.PlayOneShot("hop", 1, {*doll.Skeleton, [&] { hasEnded = true; }});
  Steps(28);
  EXPECT_FALSE(hasEnded);
  Steps(4);
  EXPECT_TRUE(hasEnded);
  EXPECT_TRUE(doll.Skeleton->Current(0)->IsComplete());
}

}  // namespace
