/*
 * Checks the text widgets together with the point counter, the rarity icon and the skill icon
 * index. The widget tests build a small layout from markup, drive the part through its public
 * methods or by letting time pass, and then read the label or image that it changed. The two plain
 * tests call static functions and need no layout.
 */
#include "engine/text/Label.h"
#include "engine/ui/Image.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/gauge/PointCounter.h"
#include "game/widgets/item/OrvoKindExtension.h"
#include "game/widgets/item/RarityIcon.h"
#include "game/widgets/text/InputFieldUtility.h"
#include "game/widgets/text/LengthCountText.h"
#include "game/widgets/text/MarqueeText.h"

namespace {

using engine::Ref;

class TextWidgetTest : public WidgetTest {
protected:
  const std::string& TextOf(const std::string& name) { return Get<engine::Label>(name)->Text(); }
};

TEST_F(TextWidgetTest, ACountOutOfBoundsTurnsRed) {
  // The layout has no _countMaxText, so the one label has to show both count and limit.
  auto count = ShowPart<LengthCountText>(
      "<LengthCountText name='part' _countText='#text' _errorColor='#ff0000' _defaultColor='#000000'>"
      "<Label key='text' name='text'/></LengthCountText>");
  struct Case {
    int Count;
    bool RefusesEmpty;
    const char* Text;
  };
  // A count equal to the limit is still allowed, one more is not. Zero is red only where an empty
  // text is refused. The colours are given with six digits and come back with eight, the last two
  // being the alpha.
  for (const Case& c : std::vector<Case>{{2, true, "<color=#000000FF>2</color>/2"},
                                         {3, true, "<color=#FF0000FF>3</color>/2"},
                                         {0, true, "<color=#FF0000FF>0</color>/2"},
                                         {0, false, "<color=#000000FF>0</color>/2"}}) {
    count->SetData(2, c.RefusesEmpty);
    count->SetCount(c.Count);
    EXPECT_EQ(TextOf("text"), c.Text);
  }
}

TEST(InputFieldUtilityTest, TidiesWhatIsSent) {
  struct Case {
    const char* Typed;
    const char* Sent;
  };
  // Five breaks become three, while exactly three stay. The ideographic space counts as white
  // space at the ends but is kept between words, and a text of nothing but white space becomes
  // empty.
  for (const Case& c : std::vector<Case>{{"  a\n\n\n\n\nb  ", "a\n\n\nb"},
                                         {"a\n\n\nb\n\n\n\nc", "a\n\n\nb\n\n\nc"},
                                         {"　ほし　よる　", "ほし　よる"},
                                         {" \n　", ""}}) {
    EXPECT_EQ(InputFieldUtility::RegulateStringByInputRule(c.Typed), c.Sent);
  }
}

TEST_F(TextWidgetTest, AMarqueePassesWithoutAGap) {
  ShowPart<MarqueeText>(
      "<MarqueeText name='part' _message='お知らせ' _delimiter='　' _targetText='#text'>"
      "<Label key='text' name='text' anchor='0 0.5 0 0.5' pivot='0 0.5'/></MarqueeText>");
  // The anchor and pivot in the layout are at the left edge, so x starts at 0 and equals the
  // distance travelled.
  Ref<engine::RectTransform> place = Get<engine::Label>("text")->RectTransform();
  EXPECT_GE(place->Rect().Width, 1138);
  // Four letters and the delimiter make five characters of 16 units each.
  float stride = 5 * 16;
  Pass(1);
  EXPECT_NEAR(place->AnchoredPosition().x, -60, 0.1f);
  Pass(1);
  // At the default speed of 60 the text would be at -120 after two seconds; it has passed -80 once
  // and so stands at -40.
  EXPECT_NEAR(place->AnchoredPosition().x, -120 + stride, 0.1f);
}

TEST_F(TextWidgetTest, AnEmptyMarqueeRests) {
  // Message and delimiter are both left out, so the repeated unit is empty.
  ShowPart<MarqueeText>("<MarqueeText name='part' _targetText='#text'><Label key='text' name='text'/></MarqueeText>");
  Pass(1);
  EXPECT_EQ(TextOf("text"), "");
}

TEST_F(TextWidgetTest, ACounterAlwaysEndsOnItsTarget) {
  auto counter = ShowPart<PointCounter>(
      "<PointCounter name='part' _targetText='#text' _formatString='{0}pt'><Label key='text' "
      "name='text'/></PointCounter>");
  EXPECT_EQ(TextOf("text"), "0pt");
  counter->StartCount(0, 100, -1);
  Pass(1);
  // A third of the way after one second: the count of 100 takes three seconds here, although the
  // duration passed is -1.
  EXPECT_EQ(TextOf("text"), "33pt");
  counter->Skip();
  EXPECT_EQ(TextOf("text"), "100pt");
  counter->StartCount(100, 40, 1);
  Pass(0.5f);
  // Start and target are equal, so 7 shows at once, but the count to 40 goes on and overwrites it.
  counter->StartCount(7, 7, 2);  // does not stop the other
  EXPECT_EQ(TextOf("text"), "7pt");
  // Together with the half second before, this is 1.1 seconds, just past the one second that the
  // count to 40 was given.
  Pass(0.6f);
  EXPECT_EQ(TextOf("text"), "40pt");
}

TEST_F(TextWidgetTest, RaritiesHaveTheirPictures) {
  auto icon = ShowPart<RarityIcon>(R"(<RarityIcon name="part" _image="#image" _undefinedSprite="icon/info">
<Image key="image" name="image" Color="#ff8000"/><Value id="_sprites[]">icon/home</Value><Value id="_sprites[]">icon/star</Value>
</RarityIcon>)");
  auto image = Get<engine::Image>("image");
  // The cast lets the test pass numbers that have no picture.
  auto spriteFor = [&](int rarity) {
    icon->SetRarity(static_cast<CorvaneServer::RarityKind>(rarity));
    return image->Sprite();
  };
  auto sprite = [](const char* name) { return engine::Resources::Load<engine::Sprite>(name); };
  // Rarities count from 1, so 2 takes the second sprite. Both 3, past the end, and 0, before the
  // start, fall back to the undefined sprite.
  EXPECT_EQ(spriteFor(2), sprite("icon/star"));
  EXPECT_EQ(spriteFor(3), sprite("icon/info"));
  EXPECT_EQ(spriteFor(0), sprite("icon/info"));
  // Disabling twice must leave the alpha at 0.5, not halve it again to 0.25, and enabling must
  // bring back 1.
  for (bool isDisabled : {true, true, false}) {
    icon->SetDisableState(isDisabled);
    EXPECT_EQ(image->Color().A, isDisabled ? 0.5f : 1);
  }
}

TEST_F(TextWidgetTest, TheLayersOfARarityFollowItsIcon) {
  // The layer has its own image and its own list of sprites, apart from the icon's.
  auto icon = ShowPart<RarityIcon>(R"(<RarityIcon name="part" _image="#image"><Image here="1" key="image"/>
    <Record id="_layers[]"><Image id="Image" name="frame"/>
    <Value id="Sprites[]">icon/sun</Value><Value id="Sprites[]">icon/moon</Value></Record></RarityIcon>)");
  icon->SetRarity(CorvaneServer::RarityKind::R);
  EXPECT_EQ(Get<engine::Image>("frame")->Sprite(), engine::Resources::Load<engine::Sprite>("icon/moon"));
  // Hiding the icon has to switch off the layer's object too.
  icon->Hide();
  EXPECT_FALSE(Get<engine::Image>("frame")->SceneObject()->IsActiveSelf());
}

TEST(OrvoKindExtensionTest, SkillsHaveThreeIcons) {
  using enum CorvaneServer::OrvoSkillKind;
  EXPECT_EQ(OrvoKindExtension::GetSkillKindIndex(FrontArts), 0);
  EXPECT_EQ(OrvoKindExtension::GetSkillKindIndex(BackMagic), 1);
  EXPECT_EQ(OrvoKindExtension::GetSkillKindIndex(BackSupportCure), 2);
  // Passive skills share the first index with the front arts.
  EXPECT_EQ(OrvoKindExtension::GetSkillKindIndex(Passive), 0);
}

}  // namespace
