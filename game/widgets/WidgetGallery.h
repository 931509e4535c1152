/*
 * Declares a scene behaviour that holds references to sample controls, together with the values
 * they are to show. Each sample struct pairs a control with its value: a toggle with a state, a
 * badge with a count, an entry and a menu button with one server record. The lists are named in
 * FIELDS_ON, so the layout can fill them.
 */
#pragma once
#include "game/framework/CorvaneBehaviour.h"
#include "game/net/records/fwd.h"
#include "game/widgets/StateButtonElement.h"
#include "game/widgets/fwd.h"

// The scene "WidgetGallery" shows every control in all its states. What a layout cannot say is set here.
class WidgetGallery : public CorvaneBehaviour {
public:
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
  struct EntrySample {
    engine::Ref<FirstScreenButton> Entry;
    engine::Ref<BadgeButton> MenuButton;
    engine::Rec<CorvaneServer::CommonButtonResponse> Data;
    FIELDS(Entry, MenuButton, Data)
  };

  void OnInitialization() override;

private:
  void PlayAnimations();

  engine::Ref<TabGroup> _pages;
  std::vector<engine::Ref<SimpleButton>> _disabledButtons;
  std::vector<engine::Ref<SimpleButton>> _pressedButtons;
  std::vector<ToggleSample> _toggles;
  std::vector<CountSample> _counts;
  std::vector<EntrySample> _entries;
  std::vector<engine::Ref<SimpleGauge>> _gauges;
  engine::Ref<SimpleButton> _playButton;
  // Kept out of FIELDS_ON, as it is running state and not a setting.
  bool _isForward = false;  // the next animations
  FIELDS_ON(CorvaneBehaviour, _pages, _disabledButtons, _pressedButtons, _toggles, _counts, _entries, _gauges,
            _playButton)
};
