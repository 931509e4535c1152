#include "game/event/box/draw/BoxGachaEventAllLineupPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/event/box/draw/BoxGachaEventLineupPanel.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

class BoxGachaEventLineupToggleButton : public ComponentUiBase {
public:
  void OnInitialization() override { _button->Initialization(); }
  void OnShow() override { _button->Show(); }
  ToggleButton& Body() const { return *_button; }
  void SetText(const std::string& text) { _text->SetText(text); }

private:
  engine::Ref<ToggleButton> _button;
  engine::Ref<engine::TextGraphic> _text;

  FIELDS_ON(ComponentUiBase, _button, _text)
};

REGISTER(BoxGachaEventLineupToggleButton);
REGISTER(BoxGachaEventAllLineupPopup);

void BoxGachaEventAllLineupPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_lineupPanel, _toggleGroup});
}

BoxGachaEventAllLineupPopup& BoxGachaEventAllLineupPopup::SetData(const std::vector<BoxLineupRecord>& lineups) {
  for (auto& tab : std::exchange(_buttonList, {})) tab->Close();
  for (const BoxLineupRecord& lineup : lineups) {
    auto tab = _buttonList.emplace_back(AddCorvaneBehaviour(_tabButtonTemplate, _tabButtonRoot));
    tab->SetText(lineup->BoxName);
    tab->Body().SetToggleGroup(_toggleGroup);
    tab->Body().OnEnabledClickAsObservable().Subscribe(*tab, [this, lineup] { _lineupPanel->SetData(lineup, false); });
    tab->Show();
  }
  if (lineups.empty()) return *this;
  _buttonList.front()->Body().SetState(ToggleButton::ToggleButtonState::Selected);
  _lineupPanel->SetData(lineups.front(), false);
  return *this;
}
