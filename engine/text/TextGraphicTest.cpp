/*
 * Follows texts from their setters to the vertices of the mesh and checks how often they are
 * shaped, how they are measured, cut, grouped, coloured and outlined. Each test starts the app
 * anew with a manual clock and a content folder of its own, and shuts it down afterwards. Most
 * build the mesh directly and find a character by its index, since each 16-bit unit of a text owns
 * six vertices.
 */
#include <gtest/gtest.h>

#include <array>

#include "engine/app/App.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"
#include "engine/layout/LayoutFile.h"
#include "engine/object/Clone.h"
#include "engine/render/Material.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/text/Label.h"
#include "engine/text/NovelText.h"
#include "engine/text/Outline.h"
#include "engine/text/RichText.h"
#include "engine/text/TextShape.h"

namespace engine {
namespace {

class TextGraphicTest : public testing::Test {
protected:
  void SetUp() override {
    // Lines that an earlier test logged would otherwise count in the tests that compare the whole
    // log.
    Log::ClearLines();
    AppOptions options;
    options.ManualClock = true;
    options.ContentPath = _content.Path;
    App::Start(options);
  }
  void TearDown() override { App::Shutdown(); }

  const TestFolder _content;

  template <class T>
  T& Make(std::string_view text, float width = 200) {
    Ref<SceneObject> object = SceneObject::NewRect("text");
    object->RectTransform()->SetSize({width, 100});
    T& made = object->Add<T>();
    made.SetText(text);
    return made;
  }

  static UiMesh MeshOf(Graphic& graphic) {
    UiMesh mesh;
    graphic.BuildMesh(mesh);
    return mesh;
  }
  // Place and picture of each letter, from left to right.
  static std::vector<std::array<float, 4>> LettersOf(Graphic& graphic) {
    UiMesh mesh = MeshOf(graphic);
    std::vector<std::array<float, 4>> letters;
    // Looks at the first of each six vertices. Sorting makes the result independent of the order
    // in which the letters were added.
    for (size_t i = 0; i < mesh.Vertices.size() / 6; i++) {
      const UiVertex& corner = mesh.Vertices[i * 6];
      // Units that draw nothing have six equal corners and are left out. So a text and its
      // counterpart with commas can be compared although they differ in their number of units.
      if (Area(mesh, i) > 0) letters.push_back({corner.Position.x, corner.Position.y, corner.Uv.x, corner.Uv.y});
    }
    std::ranges::sort(letters);
    return letters;
  }
  static float Area(const UiMesh& mesh, size_t character) {
    const UiVertex* corner = &mesh.Vertices[character * 6];
    // Corners 0 and 1 differ in x, corners 0 and 2 in y, which is enough for the area of an
    // upright quad.
    return std::abs((corner[1].Position.x - corner[0].Position.x) * (corner[2].Position.y - corner[0].Position.y));
  }
};

TEST_F(TextGraphicTest, ShapesOnlyWhenTheLettersChange) {
  Label& label = Make<Label>("決定");
  MeshOf(label);
  // The first mesh has shaped the text already, so the count taken here covers just the changes
  // below.
  int before = detail::ShapedTexts();
  label.SetText("決定");
  label.SetColor(Color::Black());
  label.SetFontSize(24);
  label.SetAlign(TextAlign::MiddleCenter);
  // At size 24 one letter fits into 30, so the text is placed anew in two lines, still from the
  // same glyphs.
  label.RectTransform()->SetWidth(30);
  MeshOf(label);
  EXPECT_EQ(detail::ShapedTexts(), before);
  label.SetText("戻る");
  MeshOf(label);
  EXPECT_EQ(detail::ShapedTexts(), before + 1);
}

TEST_F(TextGraphicTest, MeasuresWithoutGraphics) {
  Label& label = Make<Label>("魔法のカードを集めよう", 64);
  label.SetLineHeight(2);
  // Eleven letters of 16. At a width of 64 four of them fit on a line, which makes three lines of
  // 2 × 16 = 32 each.
  EXPECT_EQ(label.PreferredWidth(), 11 * 16);
  EXPECT_EQ(label.PreferredHeight(), 3 * 32);
  label.SetWrap(false);
  EXPECT_EQ(label.PreferredHeight(), 32);
  RichText& rich = Make<RichText>("");
  rich.SetLineHeight(1);
  // The first line is 3 × 16 = 48 wide and 16 high, the second 32 wide and 32 high: 48 by 16 + 32
  // = 48.
  EXPECT_EQ(rich.PreferredSize("三文字\n<size=32>札</size>"), Vec2(48, 48));
}

TEST_F(TextGraphicTest, WhatIsTooLongShrinksAndThenEndsInAnEllipsis) {
  struct Case {
    TextOverflow Overflow;
    float Room, LetterWidth;
    size_t Letters;
  };
  using enum TextOverflow;
  // Ten letters of 20 need 200. In a room of 175 they shrink to 17, which makes 170. In 100 even
  // four fifths, 16, would need 160, so five letters and "…" remain: 6 × 16 = 96. Shrink knows no
  // such limit and goes down to 10.
  for (const Case& c : {Case{Spill, 100, 20, 10}, Case{Ellipsis, 200, 20, 10}, Case{Ellipsis, 175, 17, 10},
                        Case{Ellipsis, 100, 16, 6}, Case{Shrink, 100, 10, 10}}) {
    SCOPED_TRACE(c.Room);
    Label& label = Make<Label>("月夜の森へ行こうよね", c.Room);
    label.SetWrap(false);
    label.SetFontSize(20);
    label.SetOverflow(c.Overflow);
    EXPECT_EQ(MeshOf(label).Vertices.size(), c.Letters * 6);
    EXPECT_NEAR(label.Layout().Characters[0].Advance, c.LetterWidth, 0.01f);
    // The preferred width is that of the whole text at full size, whatever is shown in its place.
    EXPECT_NEAR(label.PreferredWidth(), 200, 0.01f);
  }
}

TEST_F(TextGraphicTest, LargeNumbersAreShownWithCommas) {
  // Digits after a decimal point, four digits before 年 and numbers that have commas already stay
  // as they are. Markup between or around numbers must neither be grouped nor stop the grouping of
  // what it encloses.
  for (auto [text, shown] :
       std::vector<std::pair<std::string, std::string>>{{"999", "999"},
                                                        {"1000", "1,000"},
                                                        {"HP 11470/1234567", "HP 11,470/1,234,567"},
                                                        {"-12345.67890%", "-12,345.67890%"},
                                                        {"2030年に1500回", "2030年に1,500回"},
                                                        {"1,000", "1,000"},
                                                        {"<size=20>2500</size>個、<color=red>30000</color>",
                                                         "<size=20>2,500</size>個、<color=red>30,000</color>"}}) {
    SCOPED_TRACE(text);
    Label &label = Make<Label>(text), &expected = Make<Label>(shown);
    label.SetGroupsDigits(true);
    EXPECT_EQ(label.Text(), text);
    EXPECT_NEAR(label.PreferredWidth(), expected.PreferredWidth(), 0.01f);
    EXPECT_EQ(LettersOf(label), LettersOf(expected));
  }
}

TEST_F(TextGraphicTest, DrawsSixVerticesForEachUnitOfTheText) {
  UiMesh mesh = MeshOf(Make<Label>("a <color=red>札</color>\n𠮷b"));
  // "a " has 2 units, the opening tag 11, 札 1, the closing tag 8, the line break 1, 𠮷 2 as a
  // surrogate pair, and b 1: 26 in all.
  ASSERT_EQ(mesh.Vertices.size(), (2 + 11 + 1 + 8 + 1 + 2 + 1) * 6u);
  std::string drawn;
  for (size_t i = 0; i < mesh.Vertices.size() / 6; i++) drawn += Area(mesh, i) > 0 ? 'x' : '.';
  // 札 comes after 2 + 11 units, so it is at 13. 𠮷 is drawn in the slot of its first unit, 23, and
  // leaves 24 empty.
  EXPECT_EQ(drawn, "x............x.........x.x");
  // Pure red keeps its value on either ground: its brightness of 0.3 is below 0.45 and its
  // luminance of 0.2126 above 0.2.
  EXPECT_EQ(mesh.Vertices[13 * 6].Color, PackColor({1, 0, 0}));
  ASSERT_EQ(mesh.Parts.size(), 1u);
  EXPECT_EQ(mesh.Parts[0].First, 0u);
  EXPECT_EQ(mesh.Parts[0].Kind, UiMeshKind::Glyphs);
}

TEST_F(TextGraphicTest, TextsInOneMeshKeepTheLettersOfEachPage) {
  UiMesh mesh = MeshOf(Make<Label>("1"));
  Label& large = Make<Label>("大きな字の頁", 2000);
  // Large letters take up room on the page, so that the "." and "3" drawn afterwards land on
  // another one than the "1" from before.
  large.SetFontSize(250);
  MeshOf(large);
  Make<Label>("1.3").BuildMesh(mesh);
  ASSERT_EQ(mesh.Parts.size(), 2u);
  // The first text has 6 vertices, and the second "1" still belongs to the first part, as its
  // picture is on the old page. The "." starts the second part at vertex 12.
  EXPECT_EQ(mesh.Parts[1].First, 2 * 6u);
}

TEST_F(TextGraphicTest, LightWordsAreDeepenedInADarkTextAndRedOnesLightenedInALightText) {
  Label& label = Make<Label>("");
  auto green = [&](const char* word, Color text) {
    label.SetText("<color=" + std::string(word) + ">a</color>");
    label.SetColor(text);
    // The tag with its seven-character colour is 15 units long, so "a" is at 15. Shifting by 8
    // takes the green byte.
    return MeshOf(label).Vertices[15 * 6].Color >> 8 & 255;
  };
  Color dark(0.1f, 0.1f, 0.2f), light = Color::White();
  // #80ff40 has a brightness of about 0.77 and is scaled down to 0.45, which brings its green from
  // 255 to about 149.
  EXPECT_LT(green("#80ff40", dark), 180u);
  EXPECT_EQ(green("#80ff40", light), 0xffu);
  EXPECT_EQ(green("#d9364f", dark), 0x36u);
  // #d9364f has a luminance of about 0.193, below 0.2, and is mixed with white until it reaches
  // 0.24. In the dark text its brightness of 0.41 needs no change.
  EXPECT_GT(green("#d9364f", light), 0x48u);
  // Neither may change: the first is red but has a luminance of about 0.25, the second is dim but
  // not red.
  for (const char* bright : {"#ff3c00", "#2b3c50"}) EXPECT_EQ(green(bright, light), 0x3cu) << bright;
}

TEST_F(TextGraphicTest, LettersStandOnWholePixels) {
  Label& label = Make<Label>("To, AVATAR 札", 201);
  label.SetAlign(TextAlign::MiddleCenter);
  for (const UiVertex& vertex : MeshOf(label).Vertices) {
    EXPECT_EQ(vertex.Position, Vec2(std::round(vertex.Position.x), std::round(vertex.Position.y)));
  }
}

TEST_F(TextGraphicTest, TypingMovesNothing) {
  NovelText& text = Make<NovelText>("夜の森は、まだ明かりがついているよ。", 100);
  std::vector<UiVertex> whole = MeshOf(text).Vertices;
  int shaped = detail::ShapedTexts();
  // The text has 18 units, so 100 shows it whole and 0 gives no vertices. The layout is always
  // that of the whole text, so a word does not jump to the next line while it is being typed.
  for (int length : {0, 1, 7, 18, 100}) {
    text.SetVisibleLength(length);
    UiMesh part = MeshOf(text);
    ASSERT_EQ(part.Vertices.size(), std::min(length, 18) * 6u);
    for (size_t i = 0; i < part.Vertices.size(); i++) EXPECT_EQ(part.Vertices[i].Position, whole[i].Position);
  }
  EXPECT_EQ(detail::ShapedTexts(), shaped);
}

TEST_F(TextGraphicTest, TellsWhereTheVisibleTextEnds) {
  NovelText& text = Make<NovelText>("夜の森は\nまだ", 100);
  text.SetLineHeight(2);
  // The rectangle is centred on 0: its left is −50 and its top 50. Lines are 2 × 16 = 32 high, so
  // their middles are at 34 and 2. Three letters end at −50 + 48 = −2. The line break is the fifth
  // unit, so a length of 6 ends after one letter of the second line.
  for (auto [length, x, y] : std::vector<std::tuple<int, float, float>>{
           {0, -50, 34}, {3, -2, 34}, {4, 14, 34}, {6, -34, 2}, {7, -18, 2}, {99, -18, 2}}) {
    text.SetVisibleLength(length);
    EXPECT_EQ(text.EndOfVisible(), Vec2(x, y)) << length;
  }
}

TEST_F(TextGraphicTest, ALabelTakesTheOutlineBesideIt) {
  Label& label = Make<Label>("札");
  Outline& outline = label.SceneObject()->Add<Outline>();
  outline.SetDistance({2, 2});
  outline.SetColor({0, 0, 1});
  float outlined = Area(MeshOf(label), 0);
  EXPECT_EQ(MeshOf(label).Vertices[0].Outline, PackColor({0, 0, 1}));
  outline.SetEnabled(false);
  EXPECT_EQ(MeshOf(label).Vertices[0].Outline, 0u);
  // With the outline the picture of the letter is larger, so its quad must shrink again when the
  // outline goes.
  EXPECT_LT(Area(MeshOf(label), 0), outlined);
}

TEST_F(TextGraphicTest, RichTextBlendsItsCornerColours) {
  RichText& text = Make<RichText>("国");
  text.SetBold(true);
  text.SetGradient({Color::White(), Color::White(), Color::Black(), Color::Black()});
  // Setting the colours alone changes nothing until the gradient is switched on.
  EXPECT_EQ(MeshOf(text).Vertices[0].Color, 0xffffffffu);
  text.SetHasGradient(true);
  UiMesh mesh = MeshOf(text);
  // The blend goes by the place in the character's square, which the letter does not fill exactly.
  // So the corners come close to white and black without having to reach them.
  EXPECT_GT(mesh.Vertices[0].Color & 0xff, 0xd0u);
  EXPECT_LT(mesh.Vertices[2].Color & 0xff, 0x30u);
  EXPECT_FALSE(As<Label>(Ref<Component>(text)));
}

TEST_F(TextGraphicTest, RichTextsShareAMaterialUntilTheyAskForTheirOwn) {
  RichText &text = Make<RichText>("札"), &other = Make<RichText>("札");
  EXPECT_EQ(text.SharedMaterial(), other.SharedMaterial());
  Ref<Material> own = text.OwnMaterial();
  EXPECT_NE(own, other.SharedMaterial());
  EXPECT_EQ(own, text.OwnMaterial());
  own->SetFloat("_OutlineWidth", 1);
  own->SetColor("_OutlineColor", {1, 0, 0});
  text.RefreshMargins();
  EXPECT_EQ(MeshOf(text).Vertices[0].Outline, PackColor({1, 0, 0}));
  EXPECT_EQ(MeshOf(other).Vertices[0].Outline, 0u);
}

TEST_F(TextGraphicTest, LayoutsNameFontsAndColours) {
  WriteText(_content.Path + "/Resources/Font/title.xml", R"(<Font Family="opentype/mplus/Mplus1" Weight="Black"/>)");
  // In the raw string \n is a backslash and an n. The layout has to turn them into the line break
  // that is expected below.
  detail::ParseLayout("Prefab/title", R"(<RichText Text="札\n山" Font="Font/title" FontSize="30" Align="LowerRight"
      HasGradient="true" TopLeftColor="#ff8800" Bold="true" OutlineWidth="0.5"/>)");
  Ref<RichText> text = Clone(Resources::Load<RichText>("Prefab/title"));
  EXPECT_EQ(Log::Lines(), std::vector<std::string>());
  EXPECT_EQ(text->Text(), "札\n山");
  EXPECT_EQ(text->Font()->Weight(), "Black");
  EXPECT_EQ(text->Align(), TextAlign::LowerRight);
  EXPECT_EQ(ColorHex(text->Gradient().TopLeft), "FF8800FF");
}

TEST_F(TextGraphicTest, AFontWithoutFileDrawsAsTheDefault) {
  // Announced beforehand, as the missing file is reported while the font is made.
  ExpectError("no font file");
  Log::ClearLines();
  Ref<Font> font = Font::New("opentype/none/None", "Bold");
  EXPECT_EQ(Log::Lines().size(), 1u);
  EXPECT_EQ(font->Advance(U'札', 16), 16);
  EXPECT_EQ(font->Advance(U'→', 16), 16);  // only the complete font has it
  EXPECT_GT(font->Advance(U'\U0001F44D', 16), 0);
  EXPECT_EQ(font->Advance(U'\n', 16), 0);
}

}  // namespace
}  // namespace engine
