#pragma once
#include "game/episode/managers/SelectionManager.h"
#include "game/script/ui/UIButtons.h"
#include "game/script/ui/UIGraphics.h"
#include "game/script/ui/UIWindow.h"

class EpisodeSelectionCell;

namespace Corvane::EpisodeEngine {

// The options of a choice, a cell each.
class UiSelectionWindow : public ScriptEngine::UIWindow {
public:
  void SetSelectionList(SelectionList list) { _selectionList = std::move(list); }
  void Open() override;
  void Close() override;
  // Until one is chosen.
  engine::Routine WaitForComplete() override;

  std::vector<engine::Ref<EpisodeSelectionCell>> ItemList;
  std::optional<SelectionData> SelectedData;

private:
  engine::Ref<EpisodeSelectionCell> _selectionCellTemplate;
  SelectionList _selectionList;
  FIELDS_ON(UIWindow, _selectionCellTemplate)
};

// An option for layouts that do without the game's buttons.
class UiSelectionItem : public ScriptEngine::UITouchButton {
public:
  void SetText(const std::string& text) { _selectionText->SetText(text); }
  void OnSelect(engine::Callback callback) { TouchEnd(std::move(callback)); }

private:
  engine::Ref<ScriptEngine::UIText> _selectionText;
  FIELDS_ON(UITouchButton, _selectionText)
};

}  // namespace Corvane::EpisodeEngine
