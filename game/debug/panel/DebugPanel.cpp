/*
 * Runs the developer's overlay. Install clones the prefab, keeps it across scenes and calls SetUp,
 * which fetches the pages, makes a tab for each and wires the buttons. Pages keep their entries
 * throughout, while views exist for one page at a time and are rebuilt by ShowPage.
 */
#include "game/debug/panel/DebugPanel.h"

#include <algorithm>

#include "engine/app/App.h"
#include "engine/files/Log.h"
#include "engine/files/Resources.h"
#include "engine/object/Clone.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "game/debug/panel/DebugEntryView.h"

REGISTER(DebugPanel);

void DebugPanel::Install() {
  if (!engine::App::IsDevelopment()) return;
  engine::Ref<DebugPanel> panel = engine::Clone(engine::Resources::Load<DebugPanel>("Prefab/debug/debug_panel"));
  engine::KeepAcrossScenes(panel->SceneObject());
  panel->SetUp();
}

void DebugPanel::SetUp() {
  constexpr float logInterval = 0.25f;  // seconds
  _pages = _options.Entries();
  // Tabs capture the page's index, so _pages must be filled before and keep its order afterwards.
  for (size_t page = 0; page < _pages.size(); page++) AddTab(page);
  _triggerButton->OnClick().Subscribe(*this, [this] { SetOpen(!_window->IsActiveSelf()); });
  _closeButton->OnClick().Subscribe(*this, [this] { SetOpen(false); });
  engine::Interval(logInterval, engine::Clock::Unscaled).Subscribe(*this, [this] { ShowLog(); });
  SetTriggerCorner(_triggerCorner);
}

void DebugPanel::AddTab(size_t page) {
  engine::Ref<engine::Button> tab = engine::Clone(_tabTemplate, _tabRoot);
  tab->SceneObject()->GetBelow<engine::TextGraphic>().front()->SetText(_pages[page].Category);
  tab->OnClick().Subscribe(*this, [this, page] { ShowPage(page); });
  _tabs.push_back(tab);
  // Sorted once, before ShowPage first reads the page; a stable sort leaves equal priorities in
  // the order of DebugOptions.
  std::ranges::stable_sort(_pages[page].Entries, {}, &DebugEntry::SortPriority);
}

// Entries ask the managers for their values, so there are none before the first opening.
void DebugPanel::SetOpen(bool isOpen) {
  _window->SetActive(isOpen);
  // Later openings find views and so return to the page that was left.
  if (isOpen && _views.empty()) ShowPage(0);
  ShowLog();
}

// Corner 3 gives x = 3 % 2 = 1 and y = 1 - 3 / 2 = 0, the bottom right. Anchors and pivot share
// the point, so the button lies inward from its corner.
void DebugPanel::SetTriggerCorner(int corner) {
  _triggerCorner = corner;
  engine::Vec2 place{static_cast<float>(corner % 2), static_cast<float>(1 - corner / 2)};
  engine::RectTransform& trigger = *_triggerButton->RectTransform();
  trigger.SetAnchorMin(place);
  trigger.SetAnchorMax(place);
  trigger.SetPivot(place);
}

void DebugPanel::ShowPage(size_t page) {
  for (size_t i = 0; i < _tabs.size(); i++) _tabs[i]->SetInteractable(i != page);
  for (auto& view : std::exchange(_views, {})) engine::Destroy(view->SceneObject());
  for (const DebugEntry& entry : _pages[page].Entries) {
    // The kind's number is the index, so the templates must follow the enum's order.
    _views.push_back(engine::Clone(_entryTemplates.at(static_cast<size_t>(entry.Kind)), _entryRoot));
    _views.back()->SetEntry(entry);
  }
}

void DebugPanel::ShowLog() {
  constexpr size_t shownLines = 80;
  if (!_window->IsActiveSelf()) return;
  std::vector<std::string> lines = engine::Log::Lines();
  std::string text;
  // The smaller of both sizes keeps the unsigned subtraction from wrapping: 100 lines start at 20,
  // 30 lines at 0.
  for (size_t i = lines.size() - std::min(lines.size(), shownLines); i < lines.size(); i++) {
    text += (text.empty() ? "" : "\n") + lines[i];
  }
  // An unchanged log must not pull back a view that someone has scrolled.
  if (text == _logText->Text()) return;
  _logText->SetText(text);
  engine::NextFrame().Subscribe(*this, [this] { _logView->SetVerticalPosition(0); });  // once it has its new height
}
