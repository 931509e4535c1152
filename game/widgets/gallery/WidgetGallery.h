/*
 * A behaviour that holds the samples of a widget scene and serves as the source of its own lists.
 * The layout supplies the widgets together with the states, counts and data they shall show, and
 * OnInitialization applies them. Later clicks change only the direction of the animations and what
 * the widgets themselves play.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/net/records/fwd.h"
#include "game/widgets/button/StateButtonElement.h"
#include "game/widgets/fwd.h"
#include "game/widgets/item/MoukoAmountOfChange.h"

// The scene "WidgetGallery" shows every control in all its states. What a layout cannot say is set here.
class WidgetGallery : public CorvaneBehaviour, public engine::ListSource {
public:
  // ShowStates uses the toggle without a check, so each sample needs one.
  struct ToggleSample {
    engine::Ref<ToggleButton> Toggle;
    ToggleButtonState State{};
    FIELDS(Toggle, State)
  };
  struct CountSample {
    engine::Ref<BadgeCountIcon> Badge;
    int Count = 0;
    FIELDS(Badge, Count)
  };
  // Either reference may stay empty; the data goes to those that are set.
  struct EntrySample {
    engine::Ref<FirstScreenButton> Entry;
    engine::Ref<BadgeButton> MenuButton;
    engine::Rec<CorvaneServer::CommonButtonResponse> Data;
    FIELDS(Entry, MenuButton, Data)
  };

  void OnInitialization() override;

  // The list passed in is compared with the members below, so one object can serve several lists.
  int GetNumberOfCells(engine::ListView& list) override;
  float GetCellViewSize(engine::ListView& list, int dataIndex) override;
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

private:
  // Called once, after the parts have been initialized.
  void ShowStates();
  void ShowItems();
  void PlayAnimations();

  engine::Ref<TabGroup> _pages;
  std::vector<engine::Ref<SimpleButton>> _disabledButtons;
  std::vector<engine::Ref<SimpleButton>> _pressedButtons;
  std::vector<ToggleSample> _toggles;
  std::vector<CountSample> _counts;
  std::vector<EntrySample> _entries;
  // Their range is not fixed here: each gauge is played between 0 and its own total.
  std::vector<engine::Ref<SimpleGauge>> _gauges;
  engine::Ref<SimpleButton> _playButton;
  // At least four, because ShowItems gives those at 1 to 3 a look of their own.
  std::vector<engine::Ref<ClientMoukoCell>> _cells;
  MoukoAmountOfChange _change;
  engine::Ref<ClientMoukoListPanel> _moukoList;
  engine::Ref<SimpleButton> _revealButton;
  // This one gets 200 rows, the next 3 and the last none, to show a list that scrolls, a short one
  // and an empty one.
  engine::Ref<CorvaneEnhancedScroller> _longList;
  engine::Ref<CorvaneEnhancedScroller> _shortList;
  engine::Ref<CorvaneEnhancedScroller> _emptyList;
  // Shared by all lists: its height sets that of each row, and its first label takes the row's
  // text.
  engine::Ref<engine::ListCell> _rowTemplate;
  // Left out of the fields below, as it is running state and not part of the layout.
  bool _isForward = false;  // the next animations
  FIELDS_ON(CorvaneBehaviour, _pages, _disabledButtons, _pressedButtons, _toggles, _counts, _entries, _gauges,
            _playButton, _cells, _change, _moukoList, _revealButton, _longList, _shortList, _emptyList, _rowTemplate)
};
