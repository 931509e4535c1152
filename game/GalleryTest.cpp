/*
 * Opens the gallery scene and checks that layouts are free of faults, texts fit their space and an
 * input field takes typing.
 */
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/layout/LayoutFile.h"
#include "engine/testing/Player.h"
#include "engine/testing/Stage.h"
#include "engine/text/TextGraphic.h"

using namespace engine;

namespace {

class GalleryTest : public testing::Test {
protected:
  GalleryTest() : _player(testing::TempDir()) { SwitchScene("Gallery"); }

  // Declared before the player, so the stage is there when the player is made and the scene is
  // switched.
  Stage _stage;
  Player _player;
};

TEST_F(GalleryTest, NoLayoutHasFaults) { EXPECT_EQ(CheckLayouts(), std::vector<std::string>()); }

TEST_F(GalleryTest, TextsFitIntoTheirParts) {
  _player.Wait("popup");
  auto texts = FindAll<TextGraphic>();
  EXPECT_FALSE(texts.empty());
  for (auto& text : texts) {
    Rect room = text->RectTransform()->Rect();
    EXPECT_LE(text->PreferredHeight(), room.Height + 1) << text->Text();
    // Wrapped text grows in height, so only unwrapped text can be too wide.
    if (!text->Wrap()) {
      EXPECT_LE(text->PreferredWidth(), room.Width + 1) << text->Text();
    }
  }
}

TEST_F(GalleryTest, ControlsAnswer) {
  _player.Wait("controls");
  _player.Tap("名前を入力");
  _player.Type("いろは");
  _player.See("いろは");
}

}  // namespace
