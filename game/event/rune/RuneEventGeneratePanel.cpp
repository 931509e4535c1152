/*
 * Lets the player fill one main slot and several sub slots with fragments, and starts the
 * generation. The choice itself lives in the window's RuneEventData: the remove buttons and the
 * drug toggle write there, and changes of the chosen fragments come back through subscriptions
 * that call Refresh. SetData brings the stock, the drug and the deadline from the server's
 * response, while Refresh redraws the slots from the shared data and that response's required
 * amounts. MoveWithAnimation pushes the panel away and OnShow puts it back.
 */
#include "game/event/rune/RuneEventGeneratePanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/EaseOver.h"
#include "game/core/EasingUtility.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Card.h"
#include "game/core/define/Event.h"
#include "game/core/define/Mouko.h"
#include "game/event/rune/RuneEventController.h"
#include "game/event/rune/RuneEventFragmentPanel.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/framework/tooltip/TextToolTip.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RuneEventGeneratePanel);

void RuneEventGeneratePanel::SelectedFragmentHolder::Initialization() const {
  RemoveButton->Initialization();
  _moukoCell->Initialization();
  _infoToolTip->Initialization();
}

// Draws one slot. An absent fragment clears the name and amount, hides the cell and the remove
// button, and shows the tooltip in their stead; the required amount stays on the slot in both
// cases.
void RuneEventGeneratePanel::SelectedFragmentHolder::SetData(const RuneFragmentRecord& fragment, int requiredAmount,
                                                             bool hasMain) const {
  namespace Tips = Define::RuneEvent::ToolTipText;
  bool isFilled = fragment.Has();
  std::string amount = Define::Cross + std::to_string(requiredAmount);
  _slotAmountText->SetText(amount);
  _amountText->SetText(isFilled ? amount : "");
  _nameText->SetText(isFilled ? Define::Card::GetRuneNameString(fragment->EffectKind) : "");
  _moukoCell->SetVisible(isFilled);
  RemoveButton->SetVisible(isFilled);
  _infoToolTip->SetVisible(!isFilled);
  // A sub slot without a main fragment asks for the main effect first. The main slot, and a sub
  // slot once the main one is filled, point to the list on the left.
  _infoToolTip->SetData(IsMainSlot || hasMain ? Tips::SelectFromLeft : Tips::SelectMainEffect);
  // Nothing below may run for an empty slot, as it reads the fragment's record.
  if (!isFilled) return _effectText->SetText("?? + ????");

  _moukoCell->SetMouko(Define::ToMouko(fragment->RuneFragment));
  _moukoCell->SetDisableAmountText(true);
  auto [parameter, unit] = FragmentEffectOf(fragment->EffectKind);
  bool isElement = fragment->EffectKind == Define::Card::RuneEffectString::Element;
  _effectText->SetText("<color=#9ef74f>" + parameter + "</color>" + (IsMainSlot ? "<size=\"14\">" : "<size=\"12\">") +
                       (isElement ? " ??" : " +????") + "</size><color=#9ef74f>" + unit + "</color>");
}

void RuneEventGeneratePanel::OnInitialization() {
  engine::Ref<RuneEventData> data = Window().RuneEventData();
  // The place given by the layout is read here, before MoveWithAnimation can shift the panel; both
  // OnShow and the animation count from it.
  _defaultPosition = RectTransform()->AnchoredPosition();
  InitializationUis({_executeButton, _strongDrugButton, _strongDrugImage});
  for (auto& cell : _fragments) SetParentAndRootAndInitializationUis(*this, {cell});

  _selectedMainFragmentHolder.Initialization();
  _selectedMainFragmentHolder.RemoveButton->OnEnabledClickAsObservable().Subscribe(
      *this, [data] { data->SelectingMainFragment.SetForced({}); });
  // The index is captured by value, so each remove button keeps the number of its own slot. It
  // must match the position in SelectingSubFragmentList, from which Refresh fills the slots.
  for (int index = 0; const SelectedFragmentHolder& holder : _selectedSubFragmentHolderList) {
    holder.Initialization();
    holder.RemoveButton->OnEnabledClickAsObservable().Subscribe(
        *this, [data, index] { data->RemoveSelectedSubFragment(index); });
    index++;
  }
  _strongDrugButton->OnStateChangedAsObservable().Subscribe(
      *this, [this, data] { data->IsUseStrongDrug.Set(_strongDrugButton->IsSelected()); });
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this, data] {
    // A tap is dropped while an earlier confirmation or generation still runs, or while its show
    // plays; otherwise two generations could be under way at once.
    if (_generation.IsRunning() || data->IsPlayingGenerateAnimation) return;
    _generation = engine::Start(*this, Window().RuneEventController()->GenerateWithConfirm());
  });
  data->SelectingMainFragment.Subscribe(*this, [this] { Refresh(); });
  data->SelectingSubFragmentList.Changes().Subscribe(*this, [this] { Refresh(); });
}

void RuneEventGeneratePanel::OnShow() { RectTransform()->SetAnchoredPosition(_defaultPosition); }

void RuneEventGeneratePanel::SetData(const CorvaneServer::RuneEventGetRuneGenerateInfoResponse& info) {
  const auto& drug = info.ItemInfo->StrongDrug;
  _strongDrugRow->SetActive(drug->Amount > 0);
  // Without any drug the toggle is disabled as well as its row being hidden.
  _strongDrugButton->SetState(drug->Amount > 0 ? ToggleButtonState::Default : ToggleButtonState::DefaultDisabled);
  _strongDrugAmountText->SetText(Define::Cross + std::to_string(drug->Amount));
  _strongDrugImage->Load(drug->IconAssetName);
  // An empty end time leaves the deadline text as it is.
  if (!info.EndDateTime.empty())
    _deadlineText->SetText(Define::EventTermText::RuneGeneration + DeadlineText::Until(info.EndDateTime));
  const std::vector<RuneFragmentRecord>& owned = info.ItemInfo->RuneFragmentList;
  // Cells take the owned kinds in the order of the response. Kinds beyond the last cell are not
  // shown, and cells beyond the last kind get no data.
  for (size_t i = 0; i < std::min(owned.size(), _fragments.size()); i++) _fragments[i]->SetData(owned[i]);
}

// Draws the choice anew from the shared data. It reads the required amounts from
// GenerateInfoResponse, so that response has to be there.
void RuneEventGeneratePanel::Refresh() {
  const RuneEventData& data = *Window().RuneEventData();
  const RuneFragmentRecord& main = data.SelectingMainFragment.Value();
  const std::vector<RuneFragmentRecord>& subs = data.SelectingSubFragmentList.Value();
  _selectedMainFragmentHolder.SetData(main, data.GenerateInfoResponse.Value()->ItemConsumeAmount->MainEffectAmount,
                                      main.Has());
  for (size_t i = 0; i < _selectedSubFragmentHolderList.size(); i++) {
    // Slots past the end of the chosen list get an absent record: with one sub fragment chosen,
    // slot 0 shows it and slot 1 is drawn empty.
    _selectedSubFragmentHolderList[i].SetData(i < subs.size() ? subs[i] : RuneFragmentRecord(), data.SubSlotAmount(i),
                                              main.Has());
  }
  // The main fragment alone is enough to generate; sub slots may stay empty.
  _executeButton->SetInteractable(main.Has());
  for (auto& cell : _fragments) cell->UpdateButtonState();
}

engine::Routine RuneEventGeneratePanel::MoveWithAnimation() {
  return EaseOver(*this, 0.5f, EasingUtility::EaseInOutQuad, [this](float share) {
    // The offset grows with the share: with _hidePosY at -1138 a share of 0.5 puts the panel 569
    // below its place, and 1 the full 1138. It stays there until OnShow.
    RectTransform()->SetAnchoredPosition(_defaultPosition + engine::Vec2{0, _hidePosY * share});
  });
}
