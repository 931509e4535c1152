/*
 * Checks the gauges and the pulsing number by their scale and colour after known stretches of
 * time. ShowPart builds each part from a short layout, Pass and Steps move time on, and LengthOf
 * reads the x scale, which is the share a bar shows.
 */
#include "engine/ui/Image.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/gauge/FlashGuage.h"
#include "game/widgets/gauge/RateGauge.h"
#include "game/widgets/text/ScalableText.h"

namespace {

using engine::Ref;

class GaugeTest : public WidgetTest {
protected:
  static float LengthOf(const Ref<SimpleGauge>& gauge) { return gauge->Transform()->LocalScale().x; }
};

TEST_F(GaugeTest, IsAsLongAsItsShare) {
  auto gauge = ShowPart<SimpleGauge>("<SimpleGauge name='part'><Image here='1'/></SimpleGauge>");
  struct Case {
    float Total, Value, Length;
  };
  // Without a total the bar is full, -30 counts as 30, and 250 of 100 is cut to 1.
  for (const Case& c :
       std::vector<Case>{{0, 5, 1}, {100, 30, 0.3f}, {100, -30, 0.3f}, {100, 250, 1}, {100, 0, 0}, {1000, 1, 0.001f}}) {
    SCOPED_TRACE(c.Value);
    gauge->TotalValue.Set(c.Total);
    // Jumps over the animation that a new total has just begun, so the length can be read before a
    // frame passes.
    gauge->SetNextValue(c.Value);
    EXPECT_FLOAT_EQ(LengthOf(gauge), c.Length);
  }
}

TEST_F(GaugeTest, MovesToANewValueFromWhereItIs) {
  auto gauge = ShowPart<SimpleGauge>(
      "<SimpleGauge name='part' TotalValue='100' _gaugeEasingKind='Linear'><Image here='1'/></SimpleGauge>");
  std::string called;
  auto note = [&](const char* text) {
    return engine::Callback(engine::App::Owner(), [&called, text] { called += text; });
  };
  gauge->SetNextValueWithAnimaiton(80, note("first"));
  Pass(0.5f);
  EXPECT_NEAR(LengthOf(gauge), 0.4f, 0.02f);
  // Starts at the 40 just reached, so half the second gives 20 of 100. It also takes the place of
  // the first animation, whose callback then never comes.
  gauge->SetNextValueWithAnimaiton(0, note("second"));
  Pass(0.5f);
  EXPECT_NEAR(LengthOf(gauge), 0.2f, 0.02f);
  // Half of the timer is left; at four times the speed it takes 0.125 seconds, so 0.2 is enough.
  gauge->Speed = 4;
  Pass(0.2f);
  EXPECT_EQ(LengthOf(gauge), 0);
  EXPECT_EQ(called, "second");

  gauge->NextValue.Set(50);
  Pass(1.1f);
  EXPECT_EQ(LengthOf(gauge), 0.5f);
  gauge->TotalValue.Set(200);
  Pass(1.1f);
  EXPECT_EQ(LengthOf(gauge), 0.25f);
}

TEST_F(GaugeTest, FlashesWhileItIsFull) {
  auto gauge = ShowPart<FlashGuage>("<FlashGuage name='part' TotalValue='100'><Image here='1'/></FlashGuage>");
  auto look = [&] { return engine::ColorHex(gauge->Image()->Color()); };
  struct Case {
    float Value;
    const char* Color;
    bool IsFlash;
  };
  for (const Case& c : std::vector<Case>{
           {99, "3095DCFF", false}, {100, "3095DCFF", true}, {-50, "D4155BFF", false}, {-100, "D4155BFF", true}}) {
    SCOPED_TRACE(c.Value);
    gauge->SetNextValue(c.Value);
    EXPECT_EQ(look(), c.Color);
    EXPECT_EQ(gauge->IsFlash.Value(), c.IsFlash);
    Steps(2);
    EXPECT_EQ(look() != c.Color, c.IsFlash);
  }
}

TEST_F(GaugeTest, TheSideThatChangedFollowsTheOther) {
  auto gauge = ShowPart<RateGauge>(R"(<RateGauge name="part" AllyGauge="#ally" EnemyGauge="#enemy">
<SimpleGauge key="ally"><Image here="1"/></SimpleGauge><SimpleGauge key="enemy"><Image here="1"/></SimpleGauge>
</RateGauge>)");
  auto lengths = [&] { return std::pair(LengthOf(gauge->AllyGauge), LengthOf(gauge->EnemyGauge)); };
  // No side has points, so nothing moves and the enemy keeps the half it began with.
  gauge->SetAllyPoint(0);
  Pass(2);
  EXPECT_EQ(lengths(), std::pair(1.0f, 0.5f));
  gauge->AddAllyPoint(30);
  Pass(1.4f);
  EXPECT_EQ(lengths(), std::pair(1.0f, 0.0f));
  // Comes 1.4 seconds after the last change, before its delayed move is due at 1.5. That move is
  // dropped; the ally goes to 30 of 40 at once and the enemy to 10 of 40 after the delay, ending
  // 2.5 seconds from here.
  gauge->AddEnemyPoint(10);
  Pass(1.4f);
  EXPECT_EQ(lengths(), std::pair(0.75f, 0.0f));
  Pass(1.2f);
  EXPECT_EQ(lengths(), std::pair(0.75f, 0.25f));
}

TEST_F(GaugeTest, ANumberPulsesInTheColourOfItsChange) {
  auto text = ShowPart<ScalableText>("<ScalableText name='part'><Label here='1' Color='#000000'/></ScalableText>");
  auto label = Get<engine::Graphic>("part");
  float largest = 0, smallest = 9;
  auto watch = [&](float seconds) {
    largest = 0, smallest = 9;
    for (int i = 0; i < seconds * 60; i++) {
      Steps(1);
      largest = std::max(largest, text->Transform()->LocalScale().x);
      smallest = std::min(smallest, text->Transform()->LocalScale().x);
    }
  };
  text->PlayCountDownAnimation();
  EXPECT_EQ(engine::ColorHex(label->Color()), "D4155BFF");
  watch(0.1f);
  EXPECT_LT(smallest, 0.9f);
  // Interrupts the count down while the label has its colour. The end must still be the label's
  // own black, not the colour found at this moment.
  text->PlayCountUpAnimation();
  EXPECT_EQ(engine::ColorHex(label->Color()), "3095DCFF");
  watch(1);
  EXPECT_NEAR(largest, 1.15f, 0.01f);
  EXPECT_NEAR(smallest, 0.85f, 0.01f);
  EXPECT_EQ(engine::ColorHex(label->Color()), "000000FF");
  EXPECT_EQ(text->Transform()->LocalScale().x, 1);
}

}  // namespace
