/*
 * Keeps one row of a topic list chosen. JumpTo picks it, reloads the cells and glides there, while
 * FillCell draws the rows and wires their taps. Taps and arrivals share _selectedIndex and both
 * report through OnChosen.
 */
#include "game/services/topic/TopicScroller.h"

#include "game/services/topic/TopicCellView.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

void TopicScroller::OnInitialization() { _toggleButtonGroup->Initialization(); }

void TopicScroller::JumpTo(int wantedIndex) {
  // When no row is wanted the search ends at the count: with five rows, 5 means none, so row 0 is
  // chosen and the jump takes no time.
  bool isWanted = wantedIndex < _count;
  _selectedIndex = isWanted ? wantedIndex : 0;
  // Follows the change of _selectedIndex, which FillCell reads to mark the chosen row.
  Scroller->ReloadDataWithNoResize();
  // The player may have tapped another row by the end of the way.
  Scroller->JumpToDataIndex(_selectedIndex, 0, 0, true, engine::ListTween::EaseInOutSine, isWanted ? _jumpTime : 0,
                            {*this, [this] {
                               // An empty list also has _selectedIndex 0, but no row to report.
                               if (_count > 0) OnChosen(_selectedIndex);
                             }});
}

void TopicScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& topic = dynamic_cast<TopicCellView&>(cell);
  FillTopic(topic, dataIndex);
  topic.SetChoice(_toggleButtonGroup, dataIndex == _selectedIndex, {*this, [this, dataIndex] {
                                                                      // Stored so that the row still looks chosen when it
                                                                      // is filled again, and so that a glide under way
                                                                      // reports this row at its end.
                                                                      _selectedIndex = dataIndex;
                                                                      OnChosen(dataIndex);
                                                                    }});
}
