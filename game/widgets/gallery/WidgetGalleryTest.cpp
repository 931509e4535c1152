/*
 * Plays the WidgetGallery scene offscreen against a GameServer that the fixture itself owns, and
 * checks that texts fit, controls are tall enough, pictures load and touches work. SetUp connects
 * the two and waits for the first page; from there Open goes from page to page by the tabs. The
 * tests then search the live components or look for texts on the screen.
 */
#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Mask.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/ScalableButton.h"
#include "game/widgets/gallery/DownloadGallery.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/picture/ImageLoader.h"
#include "server/GameServer.h"

namespace {

class WidgetGalleryTest : public WidgetTest {
protected:
  void SetUp() override {
    // Set before Start, so that the app has the address of this fixture's server from the outset.
    engine::Config::Set("EndPoint", _server.Address());
    Start({.Graphics = engine::GraphicsMode::Offscreen});
    engine::SwitchScene("WidgetGallery");
    _player.Wait("parts");
  }
  void Open(const std::string& page) {
    _player.Tap("tab_" + page);
    _player.Wait(page);
    _player.Pass(1);  // until the sparkles of the tap are gone
    _player.Shot("widgets_" + page + ".png");
  }

  // Members are built in this order and destroyed in reverse: the server needs the path of _data,
  // and it is gone before its folder is.
  engine::TestFolder _data;
  server::GameServer _server{{.DataPath = _data.Path, .ContentPath = engine::Paths::BuiltContent()}};
  engine::Player _player{testing::TempDir()};
};

TEST_F(WidgetGalleryTest, TextsFitAndControlsCanBeHit) {
  for (auto page :
       {"parts", "icons", "cards", "missions", "buttons", "toggles", "gauges", "choices", "items", "lists"}) {
    Open(page);
    for (auto& text : engine::FindAll<engine::TextGraphic>()) {
      // Under a Mask a text may be larger than its room, since the mask cuts it off.
      if (text->Text().empty() || text->SceneObject()->GetAbove<engine::Mask>()) continue;
      engine::Rect room = text->RectTransform()->Rect();
      engine::Vec2 shown = engine::detail::SizeOf(text->Layout());
      // One unit of slack: a room 100 wide passes a text of 101 but not of 102.
      EXPECT_LE(shown.x, room.Width + 1) << page << ": " << text->Text();
      EXPECT_LE(shown.y, room.Height + 1) << page << ": " << text->Text();
    }
    auto isLarge = [&](const engine::Component& control) {
      EXPECT_GE(control.RectTransform()->Rect().Height, 40) << page << ": " << control.SceneObject()->Name();
    };
    for (auto& button : engine::FindAll<ScalableButton>()) isLarge(*button);
    for (auto& field : engine::FindAll<engine::InputField>()) isLarge(*field);
  }
}

TEST_F(WidgetGalleryTest, EveryThingAndSkillLoadsItsPicture) {
  Open("things");
  _player.Pass(2);
  auto tiles = engine::FindAll<DownloadGallery>().at(0)->SceneObject()->GetBelow<ImageLoader>();
  // Without this, an empty list would skip the loop below and pass.
  ASSERT_FALSE(tiles.empty());
  for (auto& tile : tiles) EXPECT_NE(tile->Image()->Sprite(), engine::Resources::Load<engine::Sprite>("ui/blank"));
  _player.Shot("widgets_things.png");
}

TEST_F(WidgetGalleryTest, CanBePlayedByTouches) {
  _player.Tap("名前を入力");
  _player.Type("ほしぞら");
  _player.See("ほしぞら");

  Open("gauges");
  _player.Tap("動かす");
  _player.Pass(2.5f);
  _player.See("123456pt");
  _player.Shot("widgets_gauges_after.png");

  Open("choices");
  _player.Tap("combo");
  _player.Pass(0.2f);
  _player.Shot("widgets_combo_open.png");
  _player.Tap("レアリティ順");
  _player.Pass(0.2f);
  _player.Tap("dropdown");
  _player.Pass(0.2f);
  _player.Shot("widgets_dropdown_open.png");
  _player.Tap("闇");
  _player.Pass(0.2f);
  // The first choice is looked for again after the second, so one box must not reset the other.
  _player.See("レアリティ順");
  _player.See("闇");
  _player.Tap("input");
  _player.Type("いろは");
  // Counts characters, not bytes: the three kana take nine bytes in UTF-8.
  _player.See("3/20");

  Open("items");
  _player.Tap("ひらく");
  _player.Pass(0.3f);
  _player.Shot("widgets_items_flash.png");
  _player.Pass(1.7f);
  _player.Shot("widgets_items_open.png");

  auto picture = engine::FindAll<ClientMoukoCell>().at(4)->ThumbnailImageLoader()->Image();
  EXPECT_NE(picture->Sprite(), engine::Resources::Load<engine::Sprite>("icon/gift"));  // the server's own
  engine::Input::Test::Move({546, 516});                                               // the mouse, over a coin
  _player.Pass(0.6f);
  _player.Shot("widgets_tooltip.png");
  engine::Input::Test::Cancel();

  Open("lists");
  _player.See("1番目の手紙");
  engine::Input::Test::Press({200, 150});
  // Fourteen moves, from 150 to 475 in steps of 25 with a frame after each, so the list sees a
  // drag and not one jump.
  for (float y = 150; y < 500; y += 25) {
    engine::Input::Test::Move({200, y});
    Steps(1);
  }
  _player.Pass(0.5f);  // no fling
  engine::Input::Test::Release();
  _player.Pass(1);
  _player.See("14番目の手紙");
}

}  // namespace
