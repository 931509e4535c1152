/*
 * Runs a ListView against a small source of text rows and checks which rows are in view, where the
 * list stands and which callbacks come. SetUp builds the scene and hands over the source; the
 * cells come with the first frame or reload. The source logs each index it is asked for, and
 * Filled hands out that log and empties it, so a check sees only the requests since the last one.
 * Row n starts at n * 60, from which many expected numbers follow.
 */
#include "engine/ui/ListView.h"

#include "engine/ui/UiTest.h"

using namespace engine;

namespace {

class Row : public ListCell {
public:
  std::string Shown;
  int Refreshes = 0;
  void RefreshCellView() override { Refreshes++; }
  FIELDS_ON(ListCell)
};
REGISTER(Row);

class Rows : public Component, public ListSource {
public:
  std::vector<std::string> Data;
  std::vector<int> Filled;
  Ref<Row> _template;
  float Height = 50;
  int GetNumberOfCells(ListView&) override { return static_cast<int>(Data.size()); }
  float GetCellViewSize(ListView&, int) override { return Height; }
  Ref<ListCell> GetCellView(ListView& list, int dataIndex, int) override {
    Filled.push_back(dataIndex);
    if (Data[dataIndex].empty()) return {};
    Ref<Row> row = As<Row>(list.TakeCell(_template));
    // TakeCell may hand back a used cell that still carries another row's text, so it is set on
    // each fill.
    row->Shown = Data[dataIndex];
    return row;
  }
  FIELDS(_template)
};
REGISTER(Rows);

// 100 rows of 50 units with 10 between them in a window of 300.
class ListViewTest : public UiTest {
protected:
  void SetUp() override {
    UiTest::SetUp();
    Show(R"(
      <ScrollView name="list" rect="0 0 200 300" Content="#content">
        <Image here="1"/><ListView here="1" Spacing="10"/><Rows here="1"><Template id="_template"><Row rect="0 0 80 50"/></Template></Rows>
        <Image key="content" name="content" stretch="0 0 0 0"/>
      </ScrollView>)");
    _list = Get<ListView>("list");
    _rows = Get<Rows>("list");
    for (int i = 0; i < 100; i++) _rows->Data.push_back("row " + std::to_string(i));
    _list->SetSource(*_rows);
  }
  std::vector<std::string> Visible() {
    std::vector<std::string> rows;
    for (auto& row : _list->ScrollView()->Content()->SceneObject()->GetBelow<Row>()) rows.push_back(row->Shown);
    return rows;
  }
  int Cells() { return _list->ScrollView()->Content()->ChildCount(); }
  std::vector<int> Filled() { return std::exchange(_rows->Filled, {}); }

  Ref<ListView> _list;
  Ref<Rows> _rows;
};
using Numbers = std::vector<int>;
using Lines = std::vector<std::string>;

TEST_F(ListViewTest, OnlyWhatIsInViewExists) {
  App::Step();  // the source alone brings the cells
  EXPECT_EQ(Filled(), (Numbers{0, 1, 2, 3, 4}));
  EXPECT_EQ(_list->ScrollSize(), 100 * 60 - 10 - 300);
  auto first = _list->ScrollView()->Content()->Child(0);
  EXPECT_EQ(As<RectTransform>(first)->Rect().Size(), Vec2(200, 50));

  _list->SetScrollPosition(70);  // row 0 has gone, row 6 looks in
  // The view spans 70 to 370: row 0 ended at 50 and row 6 starts at 360. Rows 1 to 4 keep their
  // cells, so only 5 and 6 are asked for.
  EXPECT_EQ(Filled(), (Numbers{5, 6}));
  EXPECT_EQ(Visible(), (Lines{"row 1", "row 2", "row 3", "row 4", "row 5", "row 6"}));
  EXPECT_EQ(_list->FirstVisibleIndex(), 1);
  _list->SetScrollPosition(0);
  EXPECT_EQ(Visible(), (Lines{"row 0", "row 1", "row 2", "row 3", "row 4"}));
  // No more than six rows can be in a view of 300 at once, so the bound of seven fails if cells
  // pile up instead of being reused.
  for (float position = 0; position <= 3000; position += 35) _list->SetScrollPosition(position);
  EXPECT_LE(Cells(), 7);
  EXPECT_EQ(_list->NormalizedScrollPosition(), _list->ScrollPosition() / _list->ScrollSize());
}

TEST_F(ListViewTest, ReloadsKeepOrChooseThePlace) {
  _list->ReloadData(1);
  EXPECT_EQ(Visible().back(), "row 99");
  _list->SetScrollPosition(600);
  Filled();
  _rows->Data[10] = "new";
  _list->Rebuild();
  EXPECT_EQ(_list->ScrollPosition(), 600);
  EXPECT_EQ(Visible().front(), "new");
  EXPECT_EQ(Filled(), (Numbers{10, 11, 12, 13, 14}));
  _rows->Data.resize(3);
  _list->Rebuild();  // all fits now
  // Three rows are 170 units long, less than the view, so the old place of 600 has to fall back to
  // 0.
  EXPECT_EQ(_list->ScrollPosition(), 0);
  EXPECT_EQ(_list->ScrollSize(), 0);
  EXPECT_EQ(_list->NormalizedScrollPosition(), 0);
  EXPECT_EQ(Visible(), (Lines{"row 0", "row 1", "row 2"}));
  _rows->Data[1] = "";  // no cell leaves a gap
  _list->ReloadData();
  EXPECT_EQ(Visible(), (Lines{"row 0", "row 2"}));
  // Row 2 keeps its start of 120 despite the gap, and half its height puts it at 145 below the
  // top.
  EXPECT_EQ(As<RectTransform>(_list->ScrollView()->Content()->Child(2))->AnchoredPosition().y, -145);
  _list->ClearAll();
  EXPECT_EQ(Cells(), 0);
}

TEST_F(ListViewTest, ASmallerViewStillShowsTheLastRow) {
  // At 0.5 the list stands at 2845 and stays there, so 110 units reach to 2955, from row 47 to row
  // 49. At the very end it follows the end instead, to 5880, where row 98 starts.
  struct {
    float Share;
    const char *First, *Last;
  } cases[] = {{0, "row 0", "row 1"}, {0.5f, "row 47", "row 49"}, {1, "row 98", "row 99"}};
  for (auto& place : cases) {
    _list->ReloadData(place.Share);
    App::Step();
    Get<RectTransform>("list")->SetHeight(110);
    App::Step();
    EXPECT_EQ(Visible().front(), place.First);
    EXPECT_EQ(Visible().back(), place.Last);
    Get<RectTransform>("list")->SetHeight(300);
    App::Step();
  }
}

TEST_F(ListViewTest, RowsPutInFrontLeaveTheOthersInPlace) {
  _list->ReloadData();
  _list->SetScrollPosition(20 * 60);
  RectTransform& content = *_list->ScrollView()->Content();
  float place = content.AnchoredPosition().y, height = content.Size().y;
  _rows->Data.insert(_rows->Data.begin(), 5, "older");
  _list->Rebuild();
  // Five new rows add 300 units above. Shifting the old place of 1200 by that growth gives 1500,
  // where row 20 now starts as index 25. The vertical position counts from the bottom, hence 1
  // minus the share.
  float position = 1 - (place + content.Size().y - height) / _list->ScrollSize();
  _list->ScrollView()->SetVerticalPosition(position);
  EXPECT_EQ(Visible().front(), "row 20");
  EXPECT_EQ(_list->FirstVisibleIndex(), 25);
}

TEST_F(ListViewTest, AnInactiveListReloadsOnceWhenItIsBack) {
  _list->SceneObject()->SetActive(false);
  _list->ReloadData();
  _list->ReloadData(0.5f);
  EXPECT_EQ(Filled(), Numbers());
  _list->SceneObject()->SetActive(true);
  // One pass over rows 47 to 52; a reload for each request would log more. The later request's
  // share counts.
  EXPECT_EQ(Filled().size(), 6u);
  EXPECT_FLOAT_EQ(_list->NormalizedScrollPosition(), 0.5f);

  int done = 0;
  _list->SceneObject()->SetActive(false);
  _list->ReloadData();
  // The callback has to come although the list is inactive. The jump also outlasts the pending
  // reload: afterwards row 50 is in front, not row 0.
  _list->JumpToDataIndex(50, 0, 0, false, ListTween::EaseOutQuad, 0.1f, {App::Owner(), [&] { done++; }});
  Steps(10);
  EXPECT_EQ(done, 1);
  _list->SceneObject()->SetActive(true);
  EXPECT_EQ(Visible().front(), "row 50");
}

TEST_F(ListViewTest, JumpsBringARowToItsPlace) {
  _list->ReloadData();
  struct Case {
    int Index;
    float ScrollerOffset, CellOffset;
    bool UseSpacing;
    float Position;
  };
  // The place is the cell's start plus its share of the length, less the share of the view: 600 +
  // 25 - 150 = 475. Spacing widens the cell by 10 on both sides, so its start becomes 590 while
  // its middle stays. Results outside 0 to 5690 stop at the ends.
  for (const Case& c : {Case{10, 0, 0, false, 600}, Case{10, 0, 0, true, 590}, Case{10, 0.5f, 0.5f, true, 475},
                        Case{10, 1, 1, false, 350}, Case{0, 0.5f, 0, true, 0}, Case{99, 0, 0, true, 5690},
                        Case{500, 0, 0, true, 5690}, Case{-3, 0, 0, true, 0}}) {
    int done = 0;
    _list->JumpToDataIndex(c.Index, c.ScrollerOffset, c.CellOffset, c.UseSpacing, ListTween::Immediate, 0,
                           {App::Owner(), [&] { done++; }});
    EXPECT_EQ(_list->ScrollPosition(), c.Position) << c.Index;
    EXPECT_EQ(done, 1);
  }
}

TEST_F(ListViewTest, TheNewestJumpWins) {
  _list->ReloadData();
  std::string done;
  auto jump = [&](int index, ListTween tween, char name) {
    _list->JumpToDataIndex(index, 0, 0, false, tween, 0.5f, {App::Owner(), [&, name] { done += name; }});
  };
  jump(50, ListTween::EaseInOutSine, 'a');
  Steps(15);
  EXPECT_TRUE(_list->IsTweening());
  // Half of the way to 3000, as 15 steps are about half of the 0.5 seconds and this curve is
  // symmetric.
  EXPECT_NEAR(_list->ScrollPosition(), 1500, 60);
  jump(2, ListTween::EaseOutExpo, 'b');
  Steps(40);
  EXPECT_EQ(_list->ScrollPosition(), 120);
  EXPECT_FALSE(_list->IsTweening());
  EXPECT_EQ(done, "b");
  jump(2, ListTween::EaseOutExpo, 'c');  // it stands there already
  EXPECT_EQ(done, "bc");
  jump(50, ListTween::EaseInOutQuad, 'd');
  Steps(5);
  Input::Test::Press(At(0, 0));
  App::Step();
  Input::Test::Move(At(0, 50));
  Steps(2);
  EXPECT_EQ(done, "bcd");  // a finger takes over
  EXPECT_FALSE(_list->IsTweening());
}

TEST_F(ListViewTest, ListsLieDownToo) {
  Ref<SceneObject> canvas = Show(R"(
    <ScrollView name="list" rect="0 0 300 80" Content="#content" Horizontal="true" Vertical="false">
      <Image here="1"/><ListView here="1" Horizontal="true"/>
      <Rows here="1"><Template id="_template"><Row rect="0 0 50 50"/></Template></Rows>
      <Object key="content" stretch="0 0 0 0"/>
    </ScrollView>)");
  _list = Get<ListView>("list");
  _rows = Get<Rows>("list");
  _rows->Data = std::vector<std::string>(20, "page");
  _list->SetSource(*_rows);
  _list->ReloadData();
  _list->JumpToDataIndex(5);
  EXPECT_EQ(_list->ScrollPosition(), 250);
  // Without spacing row 5 starts at 250 and the view ends at 550, where row 11 would start, so row
  // 10 is the last one filled.
  EXPECT_EQ(Filled().back(), 10);
  auto cell = _list->ScrollView()->Content()->SceneObject()->GetBelow<Row>().front()->RectTransform();
  EXPECT_EQ(cell->ToWorld({cell->Rect().X, 0}).x, At(-150, 0).x);
  EXPECT_EQ(cell->Rect().Size(), Vec2(50, 80));
  _list->ScrollView()->SetHorizontalPosition(1);
  EXPECT_EQ(_list->NormalizedScrollPosition(), 1);
}

TEST_F(ListViewTest, CellsHearWhenTheyComeAndGo) {
  std::string heard;
  _list->SetCellVisibilityChanged({App::Owner(), [&](ListCell& cell) {
                                     heard += (cell.IsShown() ? "+" : "-") + std::to_string(cell.DataIndex()) + " ";
                                     cell.RefreshCellView();
                                   }});
  _list->ReloadData();
  EXPECT_EQ(std::exchange(heard, ""), "+0 +1 +2 +3 +4 ");
  _list->SetScrollPosition(65);
  // The leaving cell still knows its index 0, and it is heard before the new ones.
  EXPECT_EQ(std::exchange(heard, ""), "-0 +5 +6 ");
  auto cell = _list->ScrollView()->Content()->SceneObject()->GetBelow<Row>().front();
  int before = cell->Refreshes;
  _list->RefreshActiveCellViews();
  EXPECT_EQ(cell->Refreshes, before + 1);
  EXPECT_EQ(heard, "");
}

}  // namespace
