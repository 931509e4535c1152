#include "game/boot/download/UpdateLoadingWindow.h"

#include "game/boot/download/UpdateLoadingScreen.h"
#include "game/core/define/Name.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/OnlinePictureTest.h"

namespace {

class UpdateLoadingWindowTest : public OnlinePictureTest {
protected:
  engine::Ref<UpdateLoadingScreen> Open() {
    Common::Delvo().Initialization();
    Common::MainCanvas().Edge()->ForceHide();
    engine::Ref<UpdateLoadingWindow> window = Common::MainCanvas().UpdateLoadingWindow();
    window->Show();
    player.Pass(1);
    return window->UpdateLoadingScreen();
  }
};

TEST_F(UpdateLoadingWindowTest, PagesGoRoundAndIgnoreTapsWhileTheyChange) {
  Open();
  player.See("いろは");
  player.Tap("_leftButton");
  player.Pass(0.2f);
  player.Tap("_leftButton");
  player.Tap("pager_dot #2");
  player.Pass(1.5f);
  player.See("あつあつのカレー");
  player.Tap("_rightButton");
  player.Pass(1.2f);
  player.See("IROHA");
  player.Tap("pager_dot #3");
  player.Pass(1.2f);
  player.See("リストづくり");
}

TEST_F(UpdateLoadingWindowTest, ItIsReadyWhenAllIsDownloaded) {
  engine::Ref<UpdateLoadingScreen> screen = Open();
  EXPECT_FALSE(screen->IsReady());
  screen->PreDownload();
  player.Wait("100%");
  player.Pass(1.5f);
  EXPECT_TRUE(screen->IsReady());
  EXPECT_EQ(Common::Delvo().GetAllPreDownloadCount({Define::Tag::Effect::Battle}), 0);
  player.Shot("update_loading_window.png");
}

}  // namespace
