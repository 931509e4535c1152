/*
 * Builds a row for each option by cloning a template, places the list and sends out the index of a
 * tapped row or a cancel. Derived lists supply the options, the click stream, the marking and the
 * placing through virtual methods. CreateRows has to run before SetViewportPosition, since it sets
 * the height that the placing may measure. Every show places the list and marks the rows again.
 */
#include "game/widgets/choice/ChoiceList.h"

#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Reach.h"
#include "game/core/define/Framework.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

void ChoiceList::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  _group->Initialization();
  CreateRows();
  SetViewportPosition();
  SetBlocker();
  engine::EveryFrame().Subscribe(*this, [this] {
    if (engine::IsTappedByKey(*SceneObject())) _onCancel.Next();
  });
}

void ChoiceList::OnShow() {
  SetBlocker();
  SetViewportPosition();
  for (auto& row : _rows) row->Show();
  SetRowStates();
}

void ChoiceList::UpdateOptions() {
  CreateRows();
  OnShow();
}

void ChoiceList::CreateRows() {
  for (auto& row : _rows) {
    // The group gives up a row before the row's object is destroyed, or it would hold on to one
    // that is gone.
    _group->UnregisterToggleButton(row);
    engine::Destroy(row->SceneObject());
  }
  _rows.clear();
  for (int i = 0; i < OptionCount(); i++) {
    // The text goes into the template first, so that the clone already carries it.
    _templeteitemText->SetText(OptionText(i));
    auto row = CloneCorvaneBehaviour(_templeteItem, _contentRectTransform);
    row->SetToggleGroup(_group);
    ClicksOf(*row).Subscribe(*row, [this, i] { _onSelect.Next(i); });
    _rows.push_back(row);
  }
  _templeteItem->SceneObject()->SetActive(false);
  // Three rows of 44 give 132; without options the height is 0.
  _viewportRectTransform->SetHeight(ItemHeight() * OptionCount());
}

// It covers the whole canvas, wherever the list lies.
void ChoiceList::SetBlocker() {
  const engine::RectTransform& screen = *ScreenCanvas().RectTransform();
  engine::Vec2 middle = screen.Rect().Center();
  _blockerRectTransform->SetPosition(screen.ToWorld({middle.x, middle.y, 0}));
  _blockerRectTransform->SetSize(screen.Rect().Size());
  _contentCanvas->SetOrder(Corvane::Framework::Define::SortingOrder::CorvaneDropdownContent);
  _blockerCanvas->SetLayer(_contentCanvas->Layer());
  // One below the content, so that the rows lie over the blocker and it gets only the taps beside
  // them.
  _blockerCanvas->SetOrder(_contentCanvas->Order() - 1);
  _blockButtonDisposer.Subscribe(_blockerButton->OnClick(), *this, [this] { _onCancel.Next(); });
}

engine::Canvas& ChoiceList::ScreenCanvas() const { return SceneObject()->GetAbove<engine::Canvas>()->Root(); }

float ChoiceList::ItemHeight() const { return _templeteItem->RectTransform()->Rect().Height; }
