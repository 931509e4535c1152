/*
 * Checks the script's elements from the outside: each test shows a layout, acts on it through the
 * elements, taps or frame steps, and compares pixels, callbacks or mesh vertices. The tests of
 * text build the same mesh twice, with and without the feature, and compare positions, so they
 * don't depend on where the font puts its letters. They count six vertices to a character, as
 * CustomText does.
 */
#include "engine/render/PictureTest.h"
#include "game/script/ui/Transition.h"
#include "game/script/ui/UIButtons.h"
#include "game/script/ui/UIContainer.h"
#include "game/script/ui/UIGraphics.h"
#include "game/script/ui/UISprite.h"
#include "game/script/ui/UIWindow.h"

namespace ScriptEngine {
namespace {

using UIElementTest = engine::PictureTest;

TEST_F(UIElementTest, FindsTurnsAndRemovesItsChildren) {
  // The index counts from 0, so 1 picks the green image, whose id is "b". The window comes from
  // the container's template and is thus a grandchild of the book.
  Show(R"(<UISprite name="book" _id="b" _index="1">
            <UIImage id="_targetList[]" _id="a"><Image here="1" Color="#ff0000"/></UIImage>
            <UIImage id="_targetList[]" _id="b"><Image here="1" Color="#00ff00"/></UIImage>
            <UIContainer name="box"><Template id="_template"><UIWindow _id="c"/></Template></UIContainer>
          </UISprite>)");
  auto book = Get<UISprite>("book");
  Draw();
  EXPECT_EQ(Pixel(0, 0), Green);
  EXPECT_EQ(book->GetChildById<UIElement>("b"), book->GetCurrent());
  // From the last of two targets this goes round to the first, the red one.
  book->Next();
  Draw();
  EXPECT_EQ(Pixel(0, 0), Red);
  book->SetCurrent(99);
  EXPECT_FALSE(book->TargetList[0]->IsVisible());

  auto window = Get<UIContainer>("box")->GetContent<UIWindow>();
  // The window's parent is the box, not the book, so nothing is destroyed.
  book->RemoveChild(window);
  Steps(1);
  EXPECT_EQ(book->GetChildById<UIWindow>("c"), window) << "a grandchild stays";
  book->RemoveAllChildren();
  Steps(1);
  // The reference turns empty once the window is destroyed along with the box that holds it.
  EXPECT_FALSE(window);
  EXPECT_TRUE(book->Transform()->Children().empty());
}

TEST_F(UIElementTest, TouchesReachOneShotListenersOnce) {
  Show(R"(<UITouchButton name="area"><TouchArea here="1"/><TouchButton here="1"/></UITouchButton>
          <UIToggleButton name="toggle" rect="200 0 50 50"><TouchArea here="1"/>
            <ScriptEngine.ToggleButton here="1"/></UIToggleButton>)");
  auto area = Get<UITouchButton>("area");
  std::string told;
  auto tell = [&](char letter) { return engine::Callback(*area, [&told, letter] { told += letter; }); };
  area->TouchStart(tell('a'));
  // The inner listener is added while the start event fires: it misses that round, which goes over
  // a copy, and is then erased with the other one-shot entries, so no 'x' is told.
  auto once = area->TouchStartOnce({*area, [&] { area->TouchStartOnce(tell('x')); }});
  area->TouchEndOnce(tell('b'));
  area->WaitForTouchEnd(tell('c'));
  Get<UIToggleButton>("toggle")->AddListener(*area, [&](bool isOn) { told += isOn ? '1' : '0'; });
  // The first tap tells 'a' and 'b' at once and 'c' when the waiting routine goes on; the second
  // finds only 'a' left.
  Tap(At(0, 0));
  Tap(At(0, 0));
  EXPECT_FALSE(area->RemoveEvent(once));
  // Only the lasting listener 'a' remains to be counted, so the third tap tells nothing.
  EXPECT_EQ(area->RemoveAllEvents(), 1);
  Tap(At(0, 0));
  Tap(At(200, 0));
  // The tap has already turned the toggle on, so this adds nothing; the '0' comes from ToggleOff.
  Get<UIToggleButton>("toggle")->ToggleOn();
  Get<UIToggleButton>("toggle")->ToggleOff();
  EXPECT_EQ(told, "abca10");
}

TEST_F(UIElementTest, AWipeFollowsItsRule) {
  Show(R"(<Image stretch="0 0 0 0" Color="#0000ff"/>
          <Image name="cover" Color="#ff0000"><ScriptEngine.Transition here="1" _shader="Ui/RuleWipe"/></Image>)");
  auto wipe = Get<Transition>("cover");
  // Two pixels, black on the left and white on the right: the dark half is covered first, or last
  // when reversed.
  wipe->SetRuleTexture(engine::Texture::New(2, 1, {0, 0, 0, 255, 255, 255, 255, 255}));
  struct Case {
    float Ratio;
    bool IsReversed;
    std::array<int, 3> Left, Right;
  };
  // Ratio 0 disables the cover, so the blue behind it shows; 2 is clamped to 1 and covers all.
  for (Case test :
       {Case{0, false, Blue, Blue}, {0.5f, false, Red, Blue}, {0.5f, true, Blue, Red}, {2, true, Red, Red}}) {
    wipe->SetRatio(test.Ratio);
    wipe->SetIsReversed(test.IsReversed);
    Draw();
    EXPECT_EQ(Pixel(-25, 0), test.Left) << test.Ratio;
    EXPECT_EQ(Pixel(25, 0), test.Right) << test.Ratio;
  }
}

TEST_F(UIElementTest, SpacedLettersKeepTheirAlignment) {
  Show(
      R"(<CustomText name="text" rect="0 0 400 50" Text="星「月」&#10;夜" Align="MiddleRight" _ignoreCharacters="「"/>)");
  auto text = Get<CustomText>("text");
  engine::UiMesh tight, spaced;
  text->BuildMesh(tight);
  float width = text->PreferredWidth();
  text->SetLetterSpacing(10);
  text->BuildMesh(spaced);
  std::vector<float> shifts;
  // Character 4 is the line break, which has no width and is not moved.
  for (int c : {0, 1, 2, 3, 5}) {
    shifts.push_back(std::round(spaced.Vertices.at(6 * c).Position.x - tight.Vertices.at(6 * c).Position.x));
  }
  // The first line has two gaps, since the ignored bracket gets none behind it. Aligned right, a
  // letter moves by its gaps less 2, times 10: gaps of 0, 1, 1 and 2 give -20, -10, -10 and 0. The
  // second line has no gap and stays.
  EXPECT_EQ(shifts, (std::vector<float>{-20, -10, -10, 0, 0}));
  EXPECT_FLOAT_EQ(text->PreferredWidth(), width + 20);
}

TEST_F(UIElementTest, ATextThatIsCutOffIsSpacedAsItIsShown) {
  Show(R"(<CustomText name="text" rect="0 0 100 50" FontSize="16" Text="森のふくろう先生と弟子" Align="MiddleCenter"
            Wrap="false" Overflow="Ellipsis"/>)");
  auto text = Get<CustomText>("text");
  engine::UiMesh tight, spaced;
  text->BuildMesh(tight);
  text->SetLetterSpacing(10);
  text->BuildMesh(spaced);
  const auto shown = static_cast<float>(tight.Vertices.size()) / 6;
  // The text has 11 characters; fewer in the mesh prove that it was cut off.
  EXPECT_LT(shown, 11);
  // Centred, the first letter moves left by half of all gaps: 6 shown letters have 5 gaps of 10,
  // which makes -25.
  EXPECT_EQ(std::round(spaced.Vertices[0].Position.x - tight.Vertices[0].Position.x), (1 - shown) * 5);
}

TEST_F(UIElementTest, LettersAtTheLowerEdgeStandOnIt) {
  Show(R"(<CustomText name="text" rect="0 0 400 100" Text="星&#10;夜" FontSize="20" LineHeight="2" Align="LowerLeft"/>
          <Label name="plain" rect="0 0 400 100" Text="星&#10;夜" FontSize="20" LineHeight="2" Align="LowerLeft"/>)");
  engine::UiMesh lowered, plain;
  Get<CustomText>("text")->BuildMesh(lowered);
  Get<engine::Label>("plain")->BuildMesh(plain);
  // Character 1 is the line break. Both lines drop by the same 10 units, the room below the last
  // one.
  for (int c : {0, 2}) EXPECT_EQ(lowered.Vertices.at(6 * c).Position.y - plain.Vertices.at(6 * c).Position.y, -10);
}

}  // namespace
}  // namespace ScriptEngine
