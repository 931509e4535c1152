/*
 * Sends the explorer through a small maze of windows and checks where it gets to or how it fails.
 * ShowMaze builds three rooms and a popup, and the tests differ mainly in what they put into that
 * popup. FaultOf turns a thrown fault into text, so that a test can compare its beginning.
 */
#include "engine/testing/Explorer.h"

#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/UiTest.h"

namespace engine {
namespace {

// A room of a maze. Its small door leads to the next one.
class MazeWindow : public Component {
public:
  // A click closes this room at once and opens the next after the delay. In between no room is
  // active, and the explorer has to wait.
  void OnStart() override {
    if (!_door) return;
    _door->OnClick().Subscribe(*this, [this] {
      if (_needsWord && _needsWord->Text().empty()) return;
      if (_isBroken) return Log::Error("the door is broken");
      SceneObject()->SetActive(false);
      if (_next) Timer(_delay).Subscribe(*this, [this] { _next->SetActive(true); });
    });
  }
  FIELDS(_door, _next, _needsWord, _delay, _isBroken)

private:
  Ref<Button> _door;
  Ref<engine::SceneObject> _next;
  Ref<InputField> _needsWord;
  float _delay = 0.2f;
  bool _isBroken = false;
};
REGISTER(MazeWindow);

class TreasurePopup : public MazeWindow {
  FIELDS_ON(MazeWindow)
};
REGISTER(TreasurePopup);

class ExplorerTest : public UiTest {
protected:
  static inline const std::string Door = "<Button id='_door' rect='300 200 12 12'><Image here='1'/></Button>";

  // Three rooms full of buttons that do nothing, the last of them locked by a text field, and then this popup.
  void ShowMaze(const std::string& attributes, const std::string& inside) {
    std::string maze;
    // The rooms r0 to r2 form a chain by `_next`, and r2 leads to the popup r3. Only r0 is active
    // at first.
    for (int room = 0; room < 3; room++) {
      maze += "<MazeWindow stretch='0 0 0 0' key='r" + std::to_string(room) + "' _next='#r" + std::to_string(room + 1) +
              (room > 0 ? "' active='false'>" : "'>") + Door + "<Label Text='" + char('A' + room) + "'/>";
      for (int i = 0; i < 8; i++)
        maze += "<Button rect='" + std::to_string(i * 50 - 500) + " 0 40 40'><Image here='1'/></Button>";
      if (room == 2) {
        maze +=
            "<InputField id='_needsWord' rect='0 -200 200 40' Label='#word'><Image here='1'/>"
            "<Label key='word' stretch='0 0 0 0'/></InputField>";
      }
      maze += "</MazeWindow>";
    }
    Show(maze + "<TreasurePopup key='r3' active='false' stretch='0 0 0 0' " + attributes + "><Image here='1'/>" +
         inside + "</TreasurePopup>");
  }

  // "" when it finds nothing wrong.
  std::string FaultOf(const Exploration& exploration) {
    try {
      _reached = Explore(_player, exploration);
      return "";
    } catch (const PlayerFault& fault) {
      return fault.what();
    }
  }

  Player _player{testing::TempDir()};
  std::set<std::string> _reached;
};

TEST_F(ExplorerTest, FindsItsWayAndBearsALongLoad) {
  // The popup leads back to the first room, so there is a way on for all 150 steps. Its delay of
  // 50 seconds stays below the 60 after which the explorer gives up.
  ShowMaze("_next='#r0' _delay='50'", Door);
  EXPECT_EQ(FaultOf({.Seed = 1, .Steps = 150}), "");
  EXPECT_EQ(_reached, (std::set<std::string>{"MazeWindow", "TreasurePopup"}));
}

TEST_F(ExplorerTest, FailsWhereNothingCanBeTouched) {
  // The only button of the popup is disabled, so the wait for controls is what fails.
  ShowMaze("", "<Button Interactable='false'><Image here='1'/></Button>");
  EXPECT_TRUE(FaultOf({.Seed = 2, .Steps = 150}).starts_with("for a minute nothing could be touched"));
}

TEST_F(ExplorerTest, FailsWhereNoButtonLeadsOn) {
  // This button can be touched but changes nothing, so the explorer tries all its ways out before
  // it fails.
  ShowMaze("", "<Button><Image here='1'/></Button>");
  EXPECT_TRUE(FaultOf({.Seed = 3, .Steps = 400}).starts_with("for a minute nothing moved on"));
}

TEST_F(ExplorerTest, FailsWhenTheInspectionFindsSomething) {
  ShowMaze("_next='#r0'", Door);
  // Three steps are too few for an inspection in between, so the one at the end has to find the
  // fault.
  Exploration tour{
      .Seed = 5, .Steps = 3, .Impatience = {"pass 0.1"}, .Preparation = {"pass 1"}, .Inspection = {"see a dragon"}};
  EXPECT_TRUE(FaultOf(tour).starts_with("a dragon is not to be seen"));
}

TEST_F(ExplorerTest, LooksAfterADoubleTap) {
  ShowMaze("_next='#r0'", Door);
  EXPECT_TRUE(FaultOf({.Seed = 6, .Steps = 150, .AfterDoubleTap = {"see a dragon"}}).starts_with("a dragon is not"));
}

TEST_F(ExplorerTest, LeavesARoadThatEndsInTheSameErrorInTheSameFrame) {
  ShowMaze("_isBroken='true'", Door);
  std::string fault = FaultOf({.Seed = 4, .Steps = 150, .Mishaps = {{{"focus off"}, {"focus on"}}}});
  ASSERT_NE(fault.find("the door is broken"), fault.npos) << fault;
  int64_t frame = Time::FrameCount();

  // The replay has to begin as the first run did, or the frame counts could not be compared.
  App::Shutdown();
  SetUp();
  ShowMaze("_isBroken='true'", Door);
  testing::internal::CaptureStdout();
  // The path is the last thing in the report, behind the 11 characters of "to replay: ".
  EXPECT_EQ(PlayRoad(fault.substr(fault.rfind("to replay: ") + 11), testing::TempDir()), 1);
  testing::internal::GetCapturedStdout();
  EXPECT_EQ(Time::FrameCount(), frame);
  _expectedLines = {"error the door is broken"};
}

}  // namespace
}  // namespace engine
