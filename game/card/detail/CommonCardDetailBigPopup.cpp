/*
 * Presents one card through its parameters, skills, flavor line and a puppet that can speak.
 * SetPopupData spreads the record over the parts and keeps its voice in _voice. The button reads
 * _voice at each click, so the data has to be set before the button is used.
 */
#include "game/card/detail/CommonCardDetailBigPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CommonCardDetailBigPopup);

void CommonCardDetailBigPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_puppetViewer, _cardParameterPanel, _skillDetailPanel, _voiceButton});
  _voiceButton->OnClickAsObservable().Subscribe(
      *this, [this] { _puppetViewer->SpeakPuppet(_voice->CueSheetAssetName, _voice->CueName); });
}

void CommonCardDetailBigPopup::OnShow() {
  ShowUis({_puppetViewer, _cardParameterPanel, _skillDetailPanel, _voiceButton});
}

// Of the four parts shown in OnShow, just the viewer is hidden here.
void CommonCardDetailBigPopup::OnHide() { _puppetViewer->Hide(); }

CommonCardDetailBigPopup& CommonCardDetailBigPopup::SetPopupData(const CardRecord& card) {
  _cardParameterPanel->SetData(card);
  _skillDetailPanel->SetSkillByCard(card);
  _voice = card->Voice;
  _flavorText->SetText(card->Voice->Text);
  _puppetViewer->SetWithWeapon(true).LoadPuppet(
      {.Character = card->CharacterKind, .CostumeId = card->Costume3dId, .View = PuppetViewer::ViewKind::Far});
  // Comes last, so that listeners run after each part has been given the card.
  FinishedSetDataSubject.Next();
  return *this;
}
