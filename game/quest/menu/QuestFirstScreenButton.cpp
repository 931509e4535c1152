/*
 * Shows one quest kind as a button with a banner and leads to its screen. SetData takes over the
 * server's entry and must come before a click can lead anywhere useful. An enabled click goes to
 * Open, which stores the kind and starts a transition; a disabled one goes to TellWhyClosed.
 */
#include "game/quest/menu/QuestFirstScreenButton.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Common.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestFirstScreenButton);

void QuestFirstScreenButton::OnInitialization() {
  ComponentUiBase::InitializationUis({_body->Button, _bannerImage});
  _body->Button->OnEnabledClickAsObservable().Subscribe(*this, [this] { Open(); });
  _body->Button->OnDisabledClickAsObservable().Subscribe(*this, [this] { TellWhyClosed(); });
}

void QuestFirstScreenButton::OnShow() { ComponentUiBase::ShowUis({_body->Button, _bannerImage}); }

void QuestFirstScreenButton::SetData(const engine::Rec<CorvaneServer::QuestSelectorQuestInformationResponse>& data) {
  QuestKind = static_cast<CorvaneServer::QuestKind>(data->QuestKind);
  _transitionCode = data->Button->TransitionCode;
  _body->SetData(data->Button);
  _bannerImage->LoadSimpleButtonImage(data->BannerAssetName);
  // The name's text is optional in a layout; the other parts must be there.
  if (_questNameText) _questNameText->SetText(data->QuestName);
  // The lock and its reason are read back from the inner button, so they must follow its SetData
  // above.
  _closedObject->SetActive(!_body->Button->Interactable());
  _closedReasonText->SetText(_body->DisableInfoText);
}

void QuestFirstScreenButton::SetState(SimpleButton::SimpleButtonState state) { _body->Button->SetState(state); }

void QuestFirstScreenButton::Open() {
  auto window = engine::As<QuestSelectWindow>(RootWindow);
  if (!window) return;
  // Stored before the transition starts, so that whatever follows the current kind, such as the
  // background panel, already has the new one.
  window->QuestSelectData()->CurrentQuestKind.SetForced(QuestKind);
  if (QuestKind == CorvaneServer::QuestKind::Main) return window->SetTransition().LoadNormalScreen();
  if (QuestKind == CorvaneServer::QuestKind::WeekDay) return window->SetTransition().LoadWeekDayScreen();
  // Main and WeekDay have screens inside the quest window; the other kinds go where the entry's
  // transition code points.
  Common::Window()
      .SetTransition(Define::Transition::HorizontalOut, Define::Transition::HorizontalIn)
      .Transit(TransitionCode(_transitionCode));
}

void QuestFirstScreenButton::TellWhyClosed() {
  // An entry closed without a reason opens no popup.
  if (!_body->DisableInfoText.empty()) Common::PopUp().Info(_body->DisableInfoText).Show();
}
