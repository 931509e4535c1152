/*
 * Checks the game's list and its scroll view in a view 400 high with rows of 100. Fill builds the
 * list from SampleRows, and PlaceOf finds a row by its number and measures how far it is below the
 * view's top. The tests change Numbers directly and then call a reload, as the list doesn't watch
 * its source.
 */
#include "game/widgets/list/CorvaneEnhancedScroller.h"

#include "engine/ui/Image.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/list/CorvaneScrollRect.h"
#include "game/widgets/list/ScrollInitializer.h"

namespace {

using engine::Ref;

// SampleRows of height 100, numbered by when they came.
class SampleRows : public engine::Component, public engine::ListSource {
public:
  std::vector<int> Numbers;
  Ref<engine::ListCell> RowTemplate;

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(Numbers.size()); }
  float GetCellViewSize(engine::ListView&, int) override { return 100; }
  Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int) override {
    auto cell = list.TakeCell(RowTemplate);
    // The name follows the number and not the index, so a row can be found again after others came
    // before it. It is set each time, as the cell may have been another row.
    cell->SceneObject()->SetName("row " + std::to_string(Numbers[dataIndex]));
    return cell;
  }
  FIELDS(RowTemplate)
};
REGISTER(SampleRows);

class ScrollerTest : public WidgetTest {
protected:
  void Fill(int count) {
    Show(
        R"(<SampleRows name="rows"><Template id="RowTemplate"><ListCell rect="0 0 300 100"><Image here="1"/></ListCell></Template>
</SampleRows>
<CorvaneEnhancedScroller name="list" rect="0 0 300 400"><ScrollView here="1" Content="#content"/><Image here="1"/>
<Mask here="1"/><Object key="content" stretch="0 0 0 0"/></CorvaneEnhancedScroller>)");
    _rows = Get<SampleRows>("rows");
    _list = Get<CorvaneEnhancedScroller>("list");
    // The numbers are there before the source is set, and one step follows so that rows exist when
    // a test measures them.
    for (int i = 0; i < count; i++) _rows->Numbers.push_back(i);
    _list->SetDelegate(_rows);
    Steps(1);
  }
  // Units from the top of the view.
  float PlaceOf(int number) {
    auto row = Get<engine::RectTransform>("row " + std::to_string(number));
    // 520 is the world height of the view's top, the 200 being half of the view. A row whose top
    // is at 220 is therefore at place 300.
    return 320 + 200 - row->ToWorld({0, row->Rect().Top(), 0}).y;
  }

  Ref<SampleRows> _rows;
  Ref<CorvaneEnhancedScroller> _list;
};

TEST_F(ScrollerTest, RowsThatComeBeforeMoveNothingInView) {
  Fill(40);
  _list->JumpToDataIndex(20);
  Steps(2);
  EXPECT_NEAR(PlaceOf(20), 0, 0.5f);
  _list->ScrollView()->SetVelocity({0, 300});
  // Each number goes to the very front, so the order ends as 105 to 101 and then 0; row 20 moves
  // from index 20 to 25.
  for (int number : {101, 102, 103, 104, 105}) _rows->Numbers.insert(_rows->Numbers.begin(), number);
  _list->ReloadPrevDataWithNoResize();
  EXPECT_NEAR(PlaceOf(20), 0, 0.5f);
  EXPECT_EQ(_list->ScrollView()->Velocity().y, 300);
  Steps(30);
  // Row 22 was at 200, two rows below row 20, so less than 180 means the list has moved on by over
  // 20.
  EXPECT_LT(PlaceOf(22), 180);  // the fling goes on

  // The fling is ended first, else the place would change between the two readings.
  _list->ScrollView()->SetVelocity({});
  Steps(1);
  float place = _list->ScrollPosition();
  _list->ReloadDataWithNoResize();
  Steps(1);
  EXPECT_EQ(_list->ScrollPosition(), place);
}

TEST_F(ScrollerTest, AShortListKeepsItsPlace) {
  Fill(1);
  // Two rows take 200 of 400, so there is nothing to scroll: the new row stands at the top, the
  // list counts as at its bottom, and a pull back is never reported.
  _rows->Numbers = {5, 0};
  _list->ReloadPrevDataWithNoResize();
  EXPECT_NEAR(PlaceOf(5), 0, 0.5f);
  EXPECT_TRUE(_list->IsBottom(10));
  EXPECT_FALSE(_list->IsPullBack(10));
}

TEST_F(ScrollerTest, JumpsToTheBottom) {
  Fill(20);
  EXPECT_TRUE(_list->IsPullBack(10));
  EXPECT_FALSE(_list->IsBottom(10));
  std::string ended;
  auto note = [&](const char* text) {
    return engine::Callback(engine::App::Owner(), [&ended, text] { ended += text; });
  };
  _list->JumpToBottom(engine::ListTween::EaseOutQuad, 1, note("first"));
  // The second jump begins while the first is halfway, so the first must end without its note.
  Pass(0.5f);
  _list->JumpToBottom(engine::ListTween::EaseOutQuad, 0.5f, note("second"));
  Pass(1);
  EXPECT_EQ(ended, "second");
  // With 2000 of content the list stops at 1600, and row 19, whose top is at 1900, is at place
  // 300.
  EXPECT_NEAR(PlaceOf(19), 300, 0.5f);
  EXPECT_TRUE(_list->IsBottom(10));
}

TEST_F(ScrollerTest, AViewMayIgnoreDrags) {
  // The content is 1000 high in a view of 400, so there is room to scroll and a drag that got
  // through would show.
  Show(R"(<CorvaneScrollRect name="view" rect="0 0 300 400" Content="#content"><Image here="1"/>
<ScrollInitializer here="1"/><Image key="content" anchor="0 1 1 1" pivot="0.5 1" rect="0 0 0 1000"/></CorvaneScrollRect>)");
  Get<ScrollInitializer>("view")->SceneObject()->SetActive(true);
  Get<ScrollInitializer>("view")->Initialization();
  auto view = Get<CorvaneScrollRect>("view");
  engine::Input::Test::Press(At(0, -100));
  engine::Input::Test::Move(At(0, 100));
  Steps(2);
  engine::Input::Test::Release();
  Steps(30);
  // The drag went 200 units upward, yet the view is still at 1, its top.
  EXPECT_EQ(view->VerticalPosition(), 1);
  engine::Input::Test::Wheel(-1);
  Steps(30);
  // The wheel still works: one notch moves the content by 100.
  EXPECT_NEAR(view->Content()->AnchoredPosition().y, 100, 0.5f);
}

}  // namespace
