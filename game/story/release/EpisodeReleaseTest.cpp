/*
 * Checks how notices queue up, follow each other and end. Announce feeds the manager, PlayBonds
 * plays bonds for as long as one is first, and the player lets time pass between looks at sounds,
 * texts and the dark ground. One test lets the clips run out, the other closes the window early.
 */
#include "game/framework/window/MainCanvas.h"
#include "game/services/reward/SharedPopUpTest.h"
#include "game/story/release/EpisodeReleaseManager.h"
#include "game/story/release/EpisodeReleaseWindow.h"

class EpisodeReleaseTest : public SharedPopUpTest {
protected:
  using Kind = CorvaneServer::EpisodeReleaseKind;

  static void Announce(Kind kind, int level = 0) {
    auto release = engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>::New();
    release.Edit() = {.EpisodeReleaseKind = kind, .Name = "いろは", .Title = "星をかぞえる夜", .Level = level};
    Common::EpisodeRelease().AddContent(release);
  }
  // Needs an open window, as the result of the search is used unchecked.
  static bool StaysDark() {
    return engine::FindFirst<EpisodeReleaseWindow>()->Transform()->Find("ground")->SceneObject()->IsActive();
  }
  // As the battle's result does, without a frame between two of them.
  void PlayBonds() {
    EpisodeReleaseManager& releases = Common::EpisodeRelease();
    if (!releases.HaveKizunaContents()) return;
    releases.Play();
    // The next call runs inside Finish, so the next Play falls into the same frame and the ground
    // stays dark.
    releases.IsFinishedAsObservable().Subscribe(releases, [this] { PlayBonds(); });
  }
};

TEST_F(EpisodeReleaseTest, NoticesPlayInTurnUntilOneOfAnotherKindIsFirst) {
  Announce(Kind::Kizuna, 2);
  // Matches no known kind and is dropped, so levels 2 and 10 become neighbours.
  Announce(Kind{9});
  Announce(Kind::Kizuna, 10);
  Announce(Kind::Character);
  // Never played here, since the character before it stops PlayBonds.
  Announce(Kind::Kizuna, 3);
  EXPECT_FALSE(Common::EpisodeRelease().HaveCharacterContents());
  PlayBonds();
  // The sounds are due at 1.5 and 2.1 seconds; the looks fall at 1.4, 1.6, 2.0 and 2.2.
  player.Pass(1.4f);
  player.HearNot("magic_gather");
  player.Shot("episode_release_locked.png", engine::ScreenMotion::Moves);
  player.Pass(0.2f);
  player.Hear("magic_gather");
  player.Pass(0.4f);
  player.HearNot("common_flash");
  player.Pass(0.2f);
  player.Hear("common_flash");
  player.Pass(0.8f);
  player.See("星をかぞえる夜");
  player.Shot("episode_release.png", engine::ScreenMotion::Moves);
  player.Tap({569, 320});  // it lasts as long as its clip
  player.Pass(0.5f);
  player.See("2 in Prefab/episode_release_window");
  EXPECT_TRUE(StaysDark());
  // Now at 4.2 seconds. The second notice is less than a second old, so its ground is still on.
  player.Pass(0.7f);
  player.See("10 in Prefab/episode_release_window");
  EXPECT_TRUE(StaysDark());
  player.Pass(1);
  EXPECT_FALSE(StaysDark());  // the next one is of another kind
  EXPECT_FALSE(Common::EpisodeRelease().IsFinished());
  player.Pass(3);
  EXPECT_TRUE(Common::EpisodeRelease().IsFinished());
  EXPECT_TRUE(Common::EpisodeRelease().HaveCharacterContents());
  EXPECT_FALSE(engine::FindFirst<EpisodeReleaseWindow>());
}

TEST_F(EpisodeReleaseTest, ANoticeThatLosesItsWindowHasEnded) {
  Announce(Kind::Card, 20);
  Common::EpisodeRelease().Play();
  player.Pass(1);
  player.See("ドレスLV");
  // Closed behind the manager's back and well before the clip ends, so it is the removal that
  // finishes the notice.
  Common::MainCanvas().EpisodeReleaseWindow()->Close();
  Step(2);
  EXPECT_TRUE(Common::EpisodeRelease().IsFinished());
  EXPECT_FALSE(Common::EpisodeRelease().HaveContents());
}
