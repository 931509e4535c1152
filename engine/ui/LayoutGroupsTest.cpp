/*
 * Builds small screens from markup and compares where objects end up with figures worked out by
 * hand. Place turns an object's corner into coordinates of its group, so the expectations do not
 * depend on where the group stands or on pivots. Show lays out the new screen; after a later
 * change a test has to step a frame or call Rebuild before the new places can be read.
 */
#include "engine/ui/LayoutGroups.h"

#include "engine/text/Label.h"
#include "engine/ui/UiTest.h"

using namespace engine;

namespace {

class LayoutGroupsTest : public UiTest {
protected:
  // The corners of an object, from the upper left corner of the group, down is positive.
  Rect Place(const std::string& name, const std::string& group = "group") {
    auto inner = Get<Transform>(name), outer = Get<Transform>(group);
    Rect of = inner->SceneObject()->RectTransform()->Rect(), in = outer->SceneObject()->RectTransform()->Rect();
    Vec3 corner = outer->ToLocal(inner->ToWorld({of.X, of.Top()}));
    // The local origin of a rectangle is its pivot, so the group's own left and top edges are
    // taken off.
    return {corner.x - in.X, in.Top() - corner.y, of.Width, of.Height};
  }
};

TEST_F(LayoutGroupsTest, ALayoutCanPlaceByTheDistancesToTheSides) {
  // In a group of 300 × 200 the second case gives x = 300 - 10 - 50 = 240 and y = 200 - 20 - 30 =
  // 150. In the third, two sides fix the width at 250, and the height of 30 stays centred at 85.
  for (auto [sides, place] : {std::pair{R"(left="10" top="20" width="50" height="30")", Rect(10, 20, 50, 30)},
                              {R"(right="10" bottom="20" pivot="0 1" width="50" height="30")", {240, 150, 50, 30}},
                              {R"(left="10" right="40" height="30")", {10, 85, 250, 30}},
                              {R"(rect="0 0 60 10" top="5" bottom="15")", {120, 5, 60, 180}}}) {
    Show(std::string(R"(<Object name="group" rect="0 0 300 200"><Object name="part" )") + sides + "/></Object>");
    EXPECT_EQ(Place("part"), place) << sides;
  }
}

TEST_F(LayoutGroupsTest, ThoseThatFillShareWhatIsLeft) {
  Show(R"(<RowLayout name="group" rect="0 0 200 20" Spacing="10"><LayoutElement rect="0 0 500 20" Fills="true"/>
    <Object rect="0 0 40 20"/><LayoutElement name="last" rect="0 0 1 20" Fills="true"/></RowLayout>)");
  // The first filler's 500 does not count. 200 - 40 - 2 × 10 leaves 140, so both get 70 and the
  // last starts at 70 + 10 + 40 + 10 = 130.
  EXPECT_EQ(Place("last"), Rect(130, 0, 70, 20));
}

TEST_F(LayoutGroupsTest, ATextThatCanShrinkGivesWayInAFullRow) {
  Show(R"(<RowLayout name="group" rect="0 0 100 20" FitChildren="true"><Object rect="0 0 30 20"/>
    <Label name="text" rect="0 0 1 20" Wrap="false" Overflow="Shrink" Text="月夜の森へ行こう"/></RowLayout>)");
  EXPECT_EQ(Place("text"), Rect(30, 0, 70, 20));
  Get<Label>("text")->SetText("月");
  Steps(1);
  // The width it was cut to is not kept: the shorter text fits and gets its natural width.
  EXPECT_EQ(Place("text"), Rect(30, 0, 16, 20));
}

TEST_F(LayoutGroupsTest, EachPlacesItsChildrenItsWay) {
  struct Case {
    const char* Group;
    Rect First, Last;
  };
  // Three children of 50 × 20, the second of them switched off, in a group of 300 × 200.
  for (const Case& c : {
           Case{R"(RowLayout Spacing="10")", {0, 0, 50, 20}, {60, 0, 50, 20}},
           Case{R"(RowLayout Spacing="10" Align="MiddleCenter")", {95, 90, 50, 20}, {155, 90, 50, 20}},
           Case{R"(ColumnLayout Spacing="5" Padding="1 2 3 4")", {1, 4, 50, 20}, {1, 29, 50, 20}},
           Case{R"(ColumnLayout Align="LowerRight")", {250, 160, 50, 20}, {250, 180, 50, 20}},
           Case{R"(GridLayout CellSize="100 40" Columns="1" Spacing="10")", {0, 0, 100, 40}, {0, 50, 100, 40}},
           Case{R"(GridLayout CellSize="100 40" Spacing="10")", {0, 0, 100, 40}, {110, 0, 100, 40}},
       }) {
    // The closing tag needs the name without the attributes, which is what stands before the first
    // space.
    std::string tag = std::string(c.Group).substr(0, std::string(c.Group).find(' '));
    Ref<SceneObject> canvas = Show("<" + std::string(c.Group) + R"( name="group" rect="0 0 300 200">
      <Object name="a" rect="7 7 50 20" pivot="0 0"/><Object name="b" rect="0 0 50 20" active="0"/>
      <Object name="c" rect="0 0 50 20"/></)" +
                                   tag + ">");
    EXPECT_EQ(Place("a"), c.First) << c.Group;
    EXPECT_EQ(Place("c"), c.Last) << c.Group;
    // The next case uses the same names, so this screen has to be gone before they are looked up
    // again.
    Destroy(canvas);
    App::Step();
  }
}

TEST_F(LayoutGroupsTest, ANewPassOnlyWhereSomethingChanged) {
  Show(R"(<ColumnLayout name="group" rect="0 0 100 300">
      <Object name="a" rect="0 0 50 20"/><Object name="b" rect="0 0 50 20"/></ColumnLayout>)");
  Ref<SceneObject> a = Get<Transform>("a")->SceneObject();
  a->RectTransform()->SetAnchoredPosition({200, 0});  // as a clip does
  App::Step();
  // Still where it was put: 200 less half its width of 50. A position alone starts no new
  // arrangement.
  EXPECT_EQ(Place("a").X, 175);
  a->SetActive(false);
  // Sizes and order are as before, so the comparison finds no difference; the activation itself
  // has to make the group stale.
  a->SetActive(true);
  App::Step();
  EXPECT_EQ(Place("a").X, 0);
  a->RectTransform()->SetHeight(50);
  // The new height is set, but b keeps its old place until a pass runs.
  EXPECT_EQ(Place("b").Y, 20);
  Get<LayoutGroup>("group")->Rebuild();  // without waiting for the frame
  EXPECT_EQ(Place("b").Y, 50);
  a->Transform()->MoveLast();
  App::Step();
  EXPECT_EQ(Place("b").Y, 0);
}

TEST_F(LayoutGroupsTest, SizesComeFromElementsOrContents) {
  Show(R"(
    <ColumnLayout name="group" rect="0 0 200 10" Fit="true" FitChildren="true">
      <Object name="back" stretch="-5 -5 -5 -5"><LayoutElement here="1" Ignored="true"/></Object>
      <Object name="input" rect="0 0 200 30"><LayoutElement here="1" MinHeight="90" PreferredHeight="90"/></Object>
      <ColumnLayout name="inner" stretch="0 0 0 0" Spacing="5">
        <Object name="x" rect="0 0 20 20"/><Object name="y" rect="0 0 20 20"/>
      </ColumnLayout>
      <Label name="text" rect="0 0 200 1" FontSize="20" Text="二行\nの文"/>
      <Label name="long" rect="0 0 200 1" FontSize="20" Text="二行\nの文"><LayoutElement here="1" MaxHeight="0"/></Label>
    </ColumnLayout>)");
  float text = Get<Label>("text")->PreferredHeight();
  EXPECT_GT(text, 40);
  EXPECT_EQ(Place("input").Height, 90);
  // Starts below the input of 90 and is 20 + 5 + 20 high.
  EXPECT_EQ(Place("inner"), Rect(0, 90, 200, 45));
  EXPECT_EQ(Place("text"), Rect(0, 135, 200, text));
  // The label with MaxHeight 0 adds nothing, and the ignored back is not counted although it is
  // larger than the group.
  EXPECT_FLOAT_EQ(Place("group").Height, 135 + text);
  EXPECT_EQ(Place("back"), Rect(-5, -5, 210, 145 + text));
  auto element = Get<LayoutElement>("input");
  element->SetPreferredHeight(100);
  Get<Transform>("y")->SceneObject()->SetActive(false);
  App::Step();
  // The input is now 100 high, and the inner group has shrunk to its one active child of 20.
  EXPECT_EQ(Place("text").Y, 120);
  element->SetEnabled(false);  // its own size again: what it had last
  App::Step();
  EXPECT_EQ(Place("inner").Y, 100);
}

}  // namespace
