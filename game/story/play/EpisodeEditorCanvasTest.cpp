/*
 * Runs the editor canvas on its own and checks that it completes the login, can show a popup and
 * brings no edge window.
 */
#include "engine/files/Resources.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/OnlineTest.h"

using EpisodeEditorCanvasTest = OnlineTest;

TEST_F(EpisodeEditorCanvasTest, HasPopupsButNoEdgeAndNeedsNoLogin) {
  auto canvas = engine::Clone(engine::Resources::Load<MainCanvas>("Prefab/Canvas/Main/episode_editor_canvas"));
  // Not ready before, so the later check proves that Initialization did it.
  EXPECT_FALSE(Common::Login().IsReady());
  canvas->Initialization();
  EXPECT_TRUE(Common::Login().IsReady());
  Step();
  canvas->Show();
  Common::PopUp().Info("お知らせ").Show();
  Step(30);
  EXPECT_EQ(Message(), "お知らせ");
  EXPECT_FALSE(engine::FindFirst<EdgeWindow>());
}
