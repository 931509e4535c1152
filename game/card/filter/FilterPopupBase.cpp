/*
 * Keeps a record of the toggles' states so that a cancel can put them back. Initialisation
 * collects the toggles, each showing renews the record, and OK hides the popup without touching
 * it. Serve connects a filter: its action runs on OK, and its button opens the popup.
 */
#include "game/card/filter/FilterPopupBase.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

void FilterPopupBase::CharacterButtonHolder::ShowCharacter() {
  // The name carries the number of the enumerator: 7 gives "ui--character--chara_list--7_kizuna".
  Thumbnail->Load("ui--character--chara_list--" + std::to_string(static_cast<int>(Character)) + "_kizuna");
  OptionalParts::SetText(NameText, Define::DisplayName(Character));
}

void FilterPopupBase::OnInitialization() {
  _toggles = SceneObject()->GetBelow<ToggleButton>(true);
  for (auto& toggle : _toggles) toggle->Initialization();
  // A first record, so that an undo finds a state for each toggle even before OnShow has run.
  BackUpButtonState();
  OkButton->Initialization();
  OkButton->OnClickAsObservable().Subscribe(*this, [this] { Hide(); });
  OnCancelAsObservable().Subscribe(*this, [this] { UndoButtonState(); });
}

void FilterPopupBase::BackUpButtonState() {
  _recordedStates.clear();
  for (auto& toggle : _toggles) _recordedStates.push_back(toggle->State());
}

void FilterPopupBase::UndoButtonState() {
  // Pairs by index, so both lists must have the same length and order; a change to _toggles needs
  // a new BackUpButtonState.
  for (size_t i = 0; i < _toggles.size(); i++) _toggles[i]->SetState(_recordedStates[i]);
}

void FilterPopupBase::Serve(engine::Component& filter, const engine::Ref<SimpleButton>& openButton,
                            engine::Action onOk) {
  OkButton->OnClickAsObservable().Subscribe(filter, std::move(onOk));
  openButton->Initialization();
  openButton->OnClickAsObservable().Subscribe(*this,
                                              [this] { Common::PopUp().Custom(engine::Ref<PopUp>(*this)).Show(); });
}
