/*
 * Shows the cover, taps until it goes and checks that it does not come back. Stepping frames
 * drives both the polling for taps and the transition that follows.
 */
#include "game/framework/transition/FirstTransition.h"

#include "engine/input/Input.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/framework/window/UiManager.h"

namespace {

class FirstTransitionTest : public FrameworkTest {};

TEST_F(FirstTransitionTest, CoversTheFirstScreenUntilATap) {
  FirstTransition& cover = Common::Ui().FirstTransition();
  cover.Initialization();
  cover.Show();
  Steps(70);
  EXPECT_TRUE(cover.SceneObject()->IsActive());
  EXPECT_FALSE(DataManager::StartingApp());
  // It looks once a second whether a touch begins in that very frame.
  for (int tap = 0; tap < 60; tap++) {
    // Each tap takes seven frames. At 60 frames a second the touches begin at positions 0, 7, 14
    // and so on; as 7 and 60 share no factor, 60 taps meet each position once.
    engine::Input::Test::Press({100, 100});
    Steps(1);
    engine::Input::Test::Cancel();
    Steps(6);
  }
  Steps(60);
  EXPECT_TRUE(DataManager::StartingApp());
  EXPECT_FALSE(cover.SceneObject()->IsActive());
  cover.Show();
  EXPECT_FALSE(cover.SceneObject()->IsActive());
}

}  // namespace
