/*
 * Plays short roads against a small made-up window and checks the exit status and the messages.
 * Play writes the steps to a file, runs PlayRoad on it and keeps what went to stderr, so that
 * parsing, finding and reporting are tested together. While the hall is open it covers the door,
 * which lets the roads tell a hidden thing from a missing one.
 */
#include "engine/testing/Road.h"

#include <fstream>

#include "engine/files/Files.h"
#include "engine/testing/Player.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiTest.h"

namespace engine {
namespace {

// Opens and closes a window, and greets whoever is named in a text field.
class Porch : public Component {
public:
  void OnStart() override {
    // The hall comes a second after the tap, so a road has to wait or let time pass before it can
    // see it.
    _door->OnClick().Subscribe(*this, [this] { Timer(1).Subscribe(*this, [this] { _hall->SetActive(true); }); });
    _back->OnClick().Subscribe(*this, [this] { _hall->SetActive(false); });
  }
  void OnUpdate() override {
    if (Input::KeyDown(Key::Escape)) _hall->SetActive(false);
  }
  FIELDS(_door, _back, _hall)

private:
  Ref<Button> _door, _back;
  Ref<engine::SceneObject> _hall;
};
REGISTER(Porch);

class RoadTest : public UiTest {
protected:
  void SetUp() override {
    UiTest::SetUp();
    // The texts are made hard to find: color tags split the one on the door, and a line break the
    // one in the hall. Roads still call them とびら and ひろま.
    Show(R"(
<Porch rect="0 0 0 0">
  <Button id="_door" rect="-200 0 100 50"><Image here="1"/><Label Text="&lt;color=red&gt;と&lt;/color&gt;びら"/></Button>
  <InputField name="name" rect="-200 100 200 40" Label="#name"><Image here="1"/>
    <Label key="name" stretch="0 0 0 0"/></InputField>
  <Image id="_hall" name="hall" active="false" rect="0 0 1138 640">
    <Label rect="0 100 300 60" Text="ひろ&#10;ま"/>
    <Button id="_back" rect="200 0 100 50"><Image here="1"/></Button>
  </Image>
</Porch>)");
  }

  // The exit status, with what was printed in _output.
  int Play(const std::string& steps) {
    std::string file = testing::TempDir() + "porch.road";
    WriteText(file, steps);
    testing::internal::CaptureStderr();
    testing::internal::CaptureStdout();
    int status = PlayRoad(file, testing::TempDir());
    // Ends the capture of stdout, and drops the steps that PlayRoad printed there.
    testing::internal::GetCapturedStdout();
    _output = testing::internal::GetCapturedStderr();
    return status;
  }

  std::string _output;
};

// The door is at 369 320, as the middle of a screen of 1138 by 640 is 569 320 and the door stands
// 200 to the left. After that tap the hall is not there yet, and 1.1 seconds later it is, without
// a wait.
TEST_F(RoadTest, FindsThingsAsAPersonWould) {
  EXPECT_EQ(Play("# by text, field, object, key and place\n"
                 "see とびら\n"
                 "tap とびら\nwait hall\nsee ひろま\ntap _back\n"
                 "tap _door\nwait hall\nkey back\n"
                 "tap name\ntype いろは\nsee いろは\n"
                 "tap 369 320\nsee not hall\npass 1.1\nsee ひろま\n"
                 "tap _back\ntap とびら\ntap _back in hall\nwait gone ひろま\nsee enabled とびら\n"),
            0)
      << _output;
}

struct FailureCase {
  const char* Steps;
  int Status;
  const char* Line;
};

class RoadFailureTest : public RoadTest, public testing::WithParamInterface<FailureCase> {};

TEST_P(RoadFailureTest, TellsWhatWasThereInstead) {
  EXPECT_EQ(Play(GetParam().Steps), GetParam().Status);
  EXPECT_NE(_output.find(GetParam().Line), std::string::npos) << _output;
  // With status 2 PlayRoad returns before it makes a Player, so there are no texts of a screen to
  // tell.
  if (GetParam().Status == 1) {
    EXPECT_NE(_output.find("texts: "), std::string::npos) << _output;
  }
}

// The empty first line of the first road shows that blank lines are counted. In the last road the
// first step is sound, yet the status is 2, since the whole file is parsed before anything is
// played.
INSTANTIATE_TEST_SUITE_P(
    Roads, RoadFailureTest,
    testing::Values(FailureCase{"\nwait hall\n", 1, "porch.road:2: wait hall: hall has not come"},
                    FailureCase{"tap _door\nwait hall\nwait _door\n", 1, "_door is covered"},
                    FailureCase{"tap _door\nwait hall\ntap _door\n", 1, "_door is covered"},
                    FailureCase{"tap _door\nwait hall\nwait とびら\n", 1, "とびら is covered"},
                    FailureCase{"tap gate\n", 1, "there is no gate"}, FailureCase{"see ひろま\n", 1, "\"とびら\""},
                    FailureCase{"tap gate\n", 1, "とびら (369 320)"},
                    FailureCase{"see not とびら\n", 1, "とびら is to be seen"},
                    FailureCase{"wait gone _door\n", 1, "_door stays"},
                    FailureCase{"see disabled _door\n", 1, "_door is enabled"},
                    FailureCase{"tap _door in name\n", 1, "there is no _door in name"},
                    FailureCase{"tap _door\nhear knock\n", 1, "knock was not played"},
                    FailureCase{"release now\n", 2, "is no step"},
                    FailureCase{"pass 1\npolish door\n", 2, "porch.road:2: \"polish door\" is no step"}));

TEST_F(RoadTest, AMissingFileCannotBePlayed) { EXPECT_EQ(PlayRoad("/nowhere/at.road", "."), 2); }

}  // namespace
}  // namespace engine
