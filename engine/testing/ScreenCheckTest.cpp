/*
 * Lays out tiny screens and checks which faults are found on them. The cases of ScreenCheckTest
 * look once at a screen and expect one fault or none, so a false alarm fails as well as a miss.
 * ScreenWatchTest steps the app and looks after every frame, to see that only what lasts is told,
 * and told once. Many cases come in pairs that differ in one detail, such as an Intended, a mask
 * or a sheet between two texts.
 */
#include "engine/testing/ScreenCheck.h"

#include "engine/text/Label.h"
#include "engine/ui/UiTest.h"

namespace engine {
namespace {

struct ScreenCase {
  const char* Name;
  std::string Layout;
  std::string Fault;  // a part of the only one; "" for a sound screen
  ScreenMotion Motion = ScreenMotion::Rests;
};

class ScreenCheckTest : public UiTest, public testing::WithParamInterface<ScreenCase> {};

TEST_P(ScreenCheckTest, Finds) {
  Show(GetParam().Layout);
  std::vector<std::string> faults = ScreenFaults(GetParam().Motion);
  // Asks for exactly one, so that a layout made for one fault can't bring in another unnoticed.
  ASSERT_EQ(faults.size(), GetParam().Fault.empty() ? 0u : 1u) << testing::PrintToString(faults);
  for (const std::string& fault : faults) EXPECT_NE(fault.find(GetParam().Fault), fault.npos) << fault;
}

// Five letters of 20 units each.
std::string Words(const std::string& attributes, const std::string& text = "あいうえお",
                  const std::string& below = "") {
  // The attributes go into the tag, where they can place the box or forbid wrapping. What is given
  // as below becomes a part within the label, such as an Intended.
  return "<Label FontSize='20' Align='MiddleCenter' Text='" + text + "' " + attributes + ">" + below + "</Label>";
}
// Wide enough for the 100 units of letters, so the box gives no fault of its own.
const std::string InBox = "rect='0 0 300 30'";
// Its letters reach from -20 to 80, and those of a text in InBox from -50 to 50, so the two share
// 70 units.
const std::string Beside = Words("rect='30 5 300 30'", "かきくけこ");

// Red, because a white picture without a sprite would be a fault of its own.
std::string Knob(const std::string& attributes) {
  return "<Button name='knob' " + attributes + "><Image here='1' Color='#ff0000'/></Button>";
}

// The screen is taken as 1138 by 640 units, so its right edge is at 569 and its bottom at -320. A
// text at 540 ends at 590 and is told, but with a mask that ends at 550 it is not. The knob at
// -330 reaches from -350 to -310 and shows 10 of its 40 units. Texts at 0 and 110 have boxes that
// overlap, but their letters end at 50 and begin at 60.
INSTANTIATE_TEST_SUITE_P(
    Screens, ScreenCheckTest,
    testing::Values(
        ScreenCase{"TextThatJustFits", Words("rect='0 0 100 20'"), ""},
        ScreenCase{"TextTooWide", Words("rect='0 0 80 30' Wrap='false'"), "is 20 units too wide"},
        ScreenCase{"TextSqueezedToFit", Words("rect='0 0 80 30' Wrap='false' scale='0.8 1 1'"), ""},
        ScreenCase{"TextWrapsTooOften", Words("rect='0 0 80 30'"), "too high"},
        ScreenCase{"OverflowIntended", Words("rect='0 0 80 30'", "あいうえお", "<Intended here='1' Overflow='true'/>"),
                   ""},
        ScreenCase{"OtherThingIntended", Words("rect='0 0 80 30'", "あいうえお", "<Intended here='1' Raw='true'/>"),
                   "too high"},
        ScreenCase{"TextOverTheEdge", Words("rect='540 0 300 30'"), "beyond the screen"},
        ScreenCase{"TextSlidingIn", Words("rect='540 0 300 30'"), "", ScreenMotion::Moves},
        ScreenCase{"TextCutByMask", "<Mask rect='500 0 100 100'>" + Words("rect='40 0 300 30'") + "</Mask>", ""},
        ScreenCase{"EnlargedText", "<Object scale='1.5 1.5 1'>" + Words(InBox) + "</Object>", "150% and blurred"},
        ScreenCase{"MagnifiedText",
                   "<CanvasGroup scale='1.5 1.5 1' Magnification='1.5'>" + Words(InBox) + "</CanvasGroup>", ""},
        ScreenCase{"FadedText", "<CanvasGroup Alpha='0'>" + Words(InBox, "{0}") + "</CanvasGroup>", ""},
        ScreenCase{"Placeholder", Words(InBox, "あと{0}回"), "raw {0}", ScreenMotion::Moves},
        ScreenCase{"TagWithoutPartner", Words(InBox, "&lt;color=red&gt;あか"), "raw <color=red>"},
        ScreenCase{"MarkupAndSigns", Words(InBox, "&lt;color=red&gt;1 &lt; 2&lt;/color&gt; &gt; 0"), ""},
        ScreenCase{"MissingLetter", Words(InBox, "あ\U0010ABCD"), "lacks the letter U+10ABCD"},
        ScreenCase{"TextsOverEachOther", Words(InBox) + Beside, "\"かきくけこ\" lies over \"あいうえお\""},
        ScreenCase{"OnlyBoxesOverlap", Words(InBox) + Words("rect='110 0 300 30'", "かきくけこ"), ""},
        ScreenCase{"PaperBetweenTexts", Words(InBox) + "<Image rect='0 0 400 200' Color='#eeeeee'/>" + Beside, ""},
        ScreenCase{"Shadow", Words("rect='2 -2 300 30'") + Words(InBox), ""},
        ScreenCase{"BehindACover", Words(InBox, "{0}") + "<Image stretch='0 0 0 0' Color='#000000'/>", ""},
        ScreenCase{"BehindABackdrop", Words(InBox, "{0}") + "<Image stretch='0 0 0 0' Color='#00000080'/>", "raw"},
        ScreenCase{"ImageWithoutSprite", "<Image name='icon' rect='0 0 64 64'/>", "icon: has no picture"},
        ScreenCase{"TextureMissing", "<TextureImage rect='0 0 64 64' Color='#808080'/>", "has no picture"},
        ScreenCase{"WhiteLine", "<Image rect='0 0 300 2'/>", ""},
        ScreenCase{"ButtonOutside", Knob("rect='0 -330 100 40'"), "knob: the button lies outside"},
        ScreenCase{"DisabledButtonOutside", Knob("rect='0 -330 100 40' Interactable='false'"), ""},
        ScreenCase{"BackdropButton", Knob("rect='0 0 3000 3000'"), ""},
        ScreenCase{"ButtonFarDownAList",
                   "<ScrollView rect='0 0 200 200'>" + Knob("rect='0 -900 100 40'") + "</ScrollView>", ""}),
    [](const auto& info) { return info.param.Name; });

class ScreenWatchTest : public UiTest {
protected:
  std::vector<std::string> Watch(float seconds) {
    std::vector<std::string> faults;
    // Counts 60 frames to a second and looks after each, more often than Pause asks. The result
    // hangs on the time passed, not on the number of looks.
    for (int frame = 0; frame < std::lround(seconds * 60); frame++) {
      App::Step();
      std::ranges::move(_watch.Look(), std::back_inserter(faults));
    }
    return faults;
  }
  ScreenWatch _watch;
};

TEST_F(ScreenWatchTest, TellsWhatCoversTextsAndWhatLeavesItsPanel) {
  // A sign with its text, as it hangs over a girl's head.
  const std::string sign =
      "<Image rect='60 5 140 30' Color='#202060'>" + Words("stretch='0 0 0 0'", "かきく") + "</Image>";
  // Left open, so that a case can add a mask or an Intended before it closes the tag. The letters
  // reach from -140 to -40, across the panel's left edge at -100.
  const std::string panel = "<Image rect='0 0 200 200' Color='#202060'>" + Words("rect='-90 0 300 30'");
  // The sign is a plate, so its own ground doesn't excuse it, while the large sheet below it does.
  // The veil of alpha a0, about 0.63, takes no touches and is no cover, yet hides what moves. The
  // last text passes the edge of the screen, which is not judged here.
  const std::pair<std::string, const char*> cases[] = {
      {Words(InBox) + Beside, "\"かきくけこ\" lies over \"あいうえお\""},
      {Words(InBox) + sign, "\"かきく\" lies over \"あいうえお\""},
      {Words(InBox) + "<Image rect='0 0 600 200' Color='#eeeeee'/>" + sign, ""},
      {Words(InBox) + Beside + "<Image stretch='0 0 0 0' Color='#000000a0' TakesTouches='false'/>", ""},
      {panel + "</Image>", "lies across the edge of"},
      {panel + "<Mask here='1'/></Image>", ""},
      {panel + "<Intended here='1' Overflow='true'/></Image>", ""},
      {Words("rect='0 0 80 30' Wrap='false'"), "is 20 units too wide"},
      {Words("rect='540 0 300 30'"), ""},
  };
  for (const auto& [layout, fault] : cases) {
    Ref<SceneObject> canvas = Show(layout);
    std::vector<std::string> faults = Watch(0.5f);
    EXPECT_EQ(faults.size(), *fault ? 1u : 0u) << layout << testing::PrintToString(faults);
    for (const std::string& told : faults) EXPECT_NE(told.find(fault), told.npos) << told;
    // The next case must not be painted together with this one.
    Destroy(canvas);
  }
}

TEST_F(ScreenWatchTest, CountsWhatLastsAlsoWhileItMoves) {
  Show(Words(InBox) + Words("name='moving' rect='30 5 300 30'", "かきくけこ"));
  auto moving = Get<Label>("moving")->RectTransform();
  // The faults keep the ids of the two texts while one of them moves, so the time goes on
  // counting.
  EveryFrame().Subscribe(*moving, [=] { moving->SetAnchoredPosition(moving->AnchoredPosition() + Vec2{1, 0}); });
  // Six frames span less than 0.15 seconds from the first look to the last. The tenth look, nine
  // frames after the first, is the one that tells it.
  EXPECT_EQ(Watch(0.1f).size(), 0);
  EXPECT_EQ(Watch(0.1f).size(), 1);
  // Here the letters begin at 45 and share 5 units with those that end at 50. A step further it is
  // 4, which the slack allows. The overlap told before is not told again in between.
  moving->SetAnchoredPosition({95, 0});
  EXPECT_EQ(Watch(1).size(), 0) << "it has left before long";
}

}  // namespace
}  // namespace engine
