/*
 * Plays the weekly reward from its prefab over the home screen and checks when it ends and what is
 * left of it. Play builds a reward from a rank id and a number of items and counts every finish;
 * the tests then let time pass, touch the screen and look for the images.
 */
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "engine/ui/Image.h"
#include "game/arena/weekly/SabbathWeeklyCompensationEffect.h"
#include "game/arena/weekly/SabbathWeeklyGlowImage.h"
#include "game/arena/weekly/SabbathWeeklyImage.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Common.h"

namespace {

class SabbathWeeklyTest : public OnlineTest {
protected:
  void SetUp() override {
    OnlineTest::SetUp();
    LogIn();
    EnterHome();
  }
  void Play(const std::string& rankId, int itemCount) {
    auto reward = engine::Rec<CorvaneServer::SabbathWeeklyRewardResponse>::New();
    // An empty id leaves the rank unset, the case in which Begin finishes at once.
    if (!rankId.empty()) reward.Edit().UserSabbathRank.Edit().RankId = rankId;
    for (int i = 0; i < itemCount; i++) reward.Edit().RewardList.emplace_back().Edit().Amount = 1;
    engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
    auto show =
        window->AddCorvaneBehaviour<SabbathWeeklyCompensationEffect>("Prefab/arena/weekly_reward", window->Transform());
    show->SetData(reward);
    show->Show();
    show->OnFinishedAsObservable().Subscribe(*window, [this] { finished++; });
    // This start, 15 frames or half a second away, must give way to the one after it.
    show->PlaySabbathWeeklyCompensationEffect(15);
    show->PlaySabbathWeeklyCompensationEffect(0);
  }
  void Swipe() { player.Drag({500, 300}, {700, 300}); }

  engine::Player player{engine::ShotFolder()};
  int finished = 0;
};

TEST_F(SabbathWeeklyTest, OnlyATouchEndsItAfterTheLastFlash) {
  auto tap = [this] { player.Tap({500, 300}); };
  auto swipe = [this] { Swipe(); };
  int shows = 0;
  for (const engine::Action& goOn : std::vector<engine::Action>{tap, swipe}) {
    Play("3_2", 3);
    player.Pass(2.5f);
    // Comes before the hint is there, so it must not end the effect.
    goOn();
    player.Wait("go_on_hint");
    // Keys must not end it either, only the touch below.
    for (const char* key : {"Enter", "back"}) player.PressKey(key);
    EXPECT_EQ(finished, shows);
    goOn();
    EXPECT_EQ(finished, ++shows);
    player.Pass(1);
    // The shrinking has had a second, so its objects must be gone.
    EXPECT_FALSE(engine::FindFirst<SabbathWeeklyImage>());
  }
}

TEST_F(SabbathWeeklyTest, WithoutARankItIsOverAtOnce) {
  Play("", 2);
  player.Pass(1);
  EXPECT_EQ(finished, 1);
}

TEST_F(SabbathWeeklyTest, WithoutItemsASwipeAfterTheFadeEndsItAndNoLaterStepComes) {
  Play("9_9", 0);
  player.Pass(0.5f);
  Swipe();
  EXPECT_EQ(finished, 1);
  // Gives the steps that the swipe dropped time to show up, should the timeline still be running.
  player.Pass(3);
  EXPECT_FALSE(engine::FindFirst<SabbathWeeklyImage>());
}

TEST_F(SabbathWeeklyTest, TheGlowSwingsOnAfterALongFrame) {
  Play("1_3", 1);
  player.Pass(2.2f);
  // One long step carries the alpha far past its end, from where the glow has to turn back.
  engine::App::Step(5);
  // Each starts at the opposite end, so only alphas really seen can bring them near 0 and 1.
  float least = 1, most = 0;
  for (int frame = 0; frame < 180; frame++) {
    Step(1);
    float alpha = engine::FindFirst<SabbathWeeklyGlowImage>()->Image()->Color().A;
    least = std::min(least, alpha);
    most = std::max(most, alpha);
  }
  EXPECT_NEAR(least, 0, 0.05f);
  EXPECT_NEAR(most, 1, 0.05f);
}

}  // namespace
