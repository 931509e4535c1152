#include "engine/testing/ScreenCheck.h"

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
  ASSERT_EQ(faults.size(), GetParam().Fault.empty() ? 0u : 1u) << testing::PrintToString(faults);
  for (const std::string& fault : faults) EXPECT_NE(fault.find(GetParam().Fault), fault.npos) << fault;
}

// Five letters of 20 units each.
std::string Words(const std::string& attributes, const std::string& text = "あいうえお",
                  const std::string& below = "") {
  return "<Label FontSize='20' Align='MiddleCenter' Text='" + text + "' " + attributes + ">" + below + "</Label>";
}
const std::string InBox = "rect='0 0 300 30'";
const std::string Beside = Words("rect='30 5 300 30'", "かきくけこ");

std::string Knob(const std::string& attributes) {
  return "<Button name='knob' " + attributes + "><Image here='1' Color='#ff0000'/></Button>";
}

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

}  // namespace
}  // namespace engine
