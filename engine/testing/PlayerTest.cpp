/*
 * Tests the player through the steps of a road, given as text to PlayStep, and through direct
 * calls for pictures. Small layouts are shown, steps are played on them, and the outcome is read
 * from what the components noted, from the game time that passed or from the saved files. The
 * expected pixels rest on a screen of 1138×640, whose middle is (569, 320).
 */
#include "engine/testing/Player.h"

#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Sound.h"
#include "engine/audio/SoundSource.h"
#include "engine/files/DateTime.h"
#include "engine/render/Material.h"
#include "engine/render/Screen.h"
#include "engine/testing/Road.h"
#include "engine/testing/Stage.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/QuickTaps.h"
#include "engine/ui/UiTest.h"

namespace engine {
namespace {

// Notes what reaches it.
class TouchPad : public Component, public PointerTarget, public DragTarget {
public:
  // One string of words, each ending in a space, so that a single comparison checks both what came
  // and in which order.
  std::string Trace;

  void OnPointerEnter(const PointerEvent*) override { Trace += "enter "; }
  void OnPointerExit(const PointerEvent*) override { Trace += "exit "; }
  void OnPointerDown(const PointerEvent*) override { _downAt = Time::Now(); }
  // The border of 1 s lies between the steps under test: a plain hold lasts 1.5 s and is long, a
  // hold for 0.5 s is a click.
  void OnPointerClick(const PointerEvent*) override { Trace += Time::Now() - _downAt > 1 ? "long " : "click "; }
  void OnDragEnd(const PointerEvent* event) override { Trace += "to " + Whole(event->Position.x); }
  void OnScroll(const PointerEvent* event) override { Trace += "wheel " + Whole(event->Delta.y); }
  void OnFocus(bool hasFocus) override { Trace += hasFocus ? "focus " : "blur "; }
  FIELDS()

private:
  static std::string Whole(float value) { return std::to_string(std::lround(value)) + " "; }
  double _downAt = 0;
};
REGISTER(TouchPad);

class PlayerActTest : public UiTest {
protected:
  // All steps share one player, so hovering, the frame rate and the time since the last touch
  // carry over from step to step and from call to call.
  void Play(const std::vector<const char*>& steps) {
    for (const char* step : steps) PlayStep(_player, step);
  }
  Player _player;
};

TEST_F(PlayerActTest, GesturesReachWhatLiesUnderThem) {
  Show(
      R"(<TouchPad name="pad" rect="0 0 600 400"><Image here="1"/></TouchPad><Image name="goal" rect="400 0 20 20"/>)");
  // The pad reaches 300 to each side of the middle, from 269 to 869. The goal at 569 + 400 = 969
  // and the place 100 lie outside, hence "exit" before "to". The pinch ends 640 / 4 = 160 from the
  // middle, at 729 and 409, both inside, so both fingers click; the second finger lifts first.
  const std::pair<std::vector<const char*>, const char*> cases[] = {
      {{"tap twice pad"}, "enter click exit enter click exit "},
      {{"hold pad"}, "enter long exit "},
      {{"hold pad for 0.5"}, "enter click exit "},
      {{"hover pad", "pass 1", "tap pad", "tap pad", "hover off"}, "enter click click exit "},
      {{"wheel -3 on pad", "wheel 2"}, "enter wheel -3 exit enter wheel 2 exit "},
      {{"drag pad to goal"}, "enter exit to 969 "},
      {{"press pad", "move 100 320", "release"}, "enter exit to 100 "},
      {{"pinch 2 on pad"}, "enter enter to 729 click exit to 409 click exit "},
      {{"focus off", "focus on"}, "blur focus "},
  };
  for (auto& [steps, trace] : cases) {
    Play(steps);
    // The exchange empties the trace, so each case starts afresh on the same pad.
    EXPECT_EQ(std::exchange(Get<TouchPad>("pad")->Trace, ""), trace) << *steps.begin();
  }
}

TEST_F(PlayerActTest, TouchesWhatSlidesInWhenItStandsStill) {
  Show(R"(<TouchPad name="pad" rect="-500 0 40 40"><Image here="1"/></TouchPad>)");
  auto pad = Get<TouchPad>("pad");
  // Moves from -500 to 400 in 30 frames. At 30 units a frame the pad, 40 wide, would slip from
  // under a finger that stays down for two frames, so the complete click shows that the player
  // waited.
  EveryFrame().Take(30).Subscribe(*pad, [pad] {
    pad->RectTransform()->SetAnchoredPosition(pad->RectTransform()->AnchoredPosition() + Vec2{30, 0});
  });
  Play({"tap pad"});
  EXPECT_EQ(pad->Trace, "enter click exit ");
}

TEST_F(PlayerActTest, RestsUntilTheCoverHasOpened) {
  Show(R"(<Image name="cover" stretch="0 0 0 0" TakesTouches="false"/>)");
  auto cover = Get<Image>("cover");
  cover->SetMaterial(Material::New(FindShader("Ui/DissolveTransition")));
  float covered = 1;
  // Opens the cover in 30 equal steps, half a second at 60 frames a second and well within the 2 s
  // that Rest allows. Nothing changes its place, so Rest has to notice the value of the material.
  // The tolerance below takes up the rounding of the sum.
  EveryFrame().Take(30).Subscribe(*cover, [&] { cover->Material()->SetFloat("_Range", covered -= 1 / 30.0f); });
  Play({"rest"});
  EXPECT_NEAR(covered, 0, 0.01f);
}

TEST_F(PlayerActTest, OnlyTapsOnPlacesAreQuick) {
  Show(R"(<TouchPad name="pad" rect="0 0 40 40"><Image here="1"/></TouchPad>)");
  auto secondsFor = [this](const std::vector<const char*>& steps) {
    // Lets a second pass before the measuring starts, so that the pause after the previous case's
    // last tap is not charged to this one.
    Play({"pass 1"});
    double start = Time::UnscaledNow();
    Play(steps);
    return Time::UnscaledNow() - start;
  };
  double calm = secondsFor({"tap pad", "tap pad"});
  EXPECT_GT(calm, QuickTaps::Moment);
  // The 0.3 s between the taps count toward the pause, so the total stays the same but for about a
  // frame.
  EXPECT_NEAR(secondsFor({"tap pad", "pass 0.3", "tap pad"}), calm, 0.02) << "only what is missing";
  // A place skips the pause, and so does the second half of a double tap.
  for (const char* second : {"tap 569 320", "tap twice 569 320"}) {
    EXPECT_LT(secondsFor({"tap pad", second}), QuickTaps::Moment) << second;
  }
}

TEST_F(PlayerActTest, CountsRowsAndScrollsToThem) {
  std::string rows, tapped;
  for (int row = 0; row < 20; row++) {
    // Row centres lie 50 apart, the first 25 below the top: -25, -75 and so on to -975, which
    // fills the content of 1000. The view is 200 high and shows four rows, a to d, so there is no
    // fifth to be seen at first.
    rows += "<Button name='row' anchor='0.5 1 0.5 1' rect='0 " + std::to_string(-25 - 50 * row) +
            " 200 50'><Image here='1'/><Label stretch='0 0 0 0' Text='row " + char('a' + row) + "'/></Button>";
  }
  Ref<SceneObject> canvas = Show(
      "<ScrollView rect='0 0 200 200' Content='#rows'><Mask here='1'/><Image here='1'/>"
      "<Object key='rows' anchor='0.5 1 0.5 1' pivot='0.5 1' rect='0 0 200 1000'>" +
      rows + "</Object></ScrollView>");
  // Each button gets its own copy of the next letter, so `tapped` spells the order of the taps.
  for (char name = 'a'; auto& button : canvas->GetBelow<Button>()) {
    button->OnClick().Subscribe(*button, [&tapped, letter = name++] { tapped += letter; });
  }
  Play({"tap row #3", "tap row in (row #2)", "see not row #5", "see not row t", "scroll to row t", "tap row t",
        "scroll to row b", "tap row b"});
  // The third row is c and the second b; t needs scrolling down and the last b scrolling up again,
  // so both directions are used.
  EXPECT_EQ(tapped, "cbtb");
  EXPECT_THROW(_player.ScrollTo("row z"), PlayerFault);
}

TEST_F(PlayerActTest, SetsClockWindowAndFrames) {
  Play({"clock 2031-05-06 04:00", "clock +2d", "frames 10"});
  int64_t frame = Time::FrameCount();
  Play({"pass 61"});
  // 61 s at 10 frames a second. The same 61 s carry the clock from 04:00 to 04:01 below.
  EXPECT_EQ(Time::FrameCount() - frame, 610);
  EXPECT_EQ(DateTime::Now().Format("yyyy-MM-dd HH:mm"), "2031-05-08 04:01");
  Play({"window 1380 700"});
  EXPECT_EQ(std::pair(Screen::Width(), Screen::Height()), std::pair(1380, 700));
}

TEST_F(PlayerActTest, HearsOnlyWhatIsLoadedAndAloud) {
  SoundSource& source = SceneObject::New("bell")->Add<SoundSource>();
  source.SetSheet("bells");
  source.SetCue("ding");
  source.Start();
  // The source was started before its sheet was added, so there is nothing to hear yet.
  Play({"hear not ding"});
  Sound::AddSheet("bells", WriteCueSheet({.Cues = {{.Name = "ding", .Length = 0.5f}}}, ""));
  Steps(2);
  // Now the sheet is there, but at volume 0 a playing source doesn't count.
  source.SetVolume(0);
  source.Start();
  Play({"hear not ding"});
  source.SetVolume(1);
  // After a second the cue of half a second is over, yet it is found by its own name and by its
  // sheet, as remembered sounds count too. The tap empties that memory.
  Play({"pass 1", "hear ding", "hear bells", "tap 5 5", "hear not ding"});
}

TEST(PlayerPictureTest, AFaultyScreenFailsItsShotAndIsOnTheSheet) {
  Stage stage;
  Player player(testing::TempDir());
  // With the faulty shot below, which is added to the sheet before its check throws, this makes 14
  // pictures: 12 on the first page and 2 on the second.
  for (int i = 0; i < 13; i++) player.Shot("empty.png");
  detail::ParseLayout("narrow", R"(<Label rect="0 0 40 30" Wrap="false" Text="ながすぎるなまえ"/>)");
  stage.Open<SceneObject>("narrow");
  EXPECT_THROW(player.Shot("narrow.png"), PlayerFault);
  player.SaveContactSheet("all");
  auto first = detail::ReadPng(player.PathOf("all.sheet.png")),
       second = detail::ReadPng(player.PathOf("all.sheet2.png"));
  // Counts the cells of a page: each is 569×320, half the layout, and the integer division drops
  // any remainder.
  EXPECT_EQ(first.Width / 569 * (first.Height / 320), 12);
  EXPECT_EQ(second.Width / 569 * (second.Height / 320), 2);
  EXPECT_EQ(second.At(100, 100)[2], 122);  // the stage's violet
}

TEST(PlayerPictureTest, AFaultyFilmIsSavedWithThePictureOfItsFault) {
  Stage stage;
  Player player(testing::TempDir());
  detail::ParseLayout(
      "texts", R"(<Object><Label rect="0 0 400 30" Text="うえ"/><Label rect="5 5 400 30" Text="した"/></Object>)");
  stage.Open<SceneObject>("texts");
  // Caught by hand because the text of the fault is checked, which names the picture of the
  // moment: 14 frames at 60 a second are 0.233 s, rounded to 0.23.
  try {
    player.Film("texts.png", 1);
    ADD_FAILURE() << "nothing was told";
  } catch (const PlayerFault& fault) {
    EXPECT_NE(std::string(fault.what()).find("texts_at_0.23s.png: "), std::string::npos) << fault.what();
  }
  // Both files must exist although Film threw: the strip is written before the faults are told.
  for (const char* picture : {"texts.png", "texts_at_0.23s.png"}) {
    EXPECT_GT(detail::ReadPng(player.PathOf(picture)).Width, 0);
  }
}

}  // namespace
}  // namespace engine
