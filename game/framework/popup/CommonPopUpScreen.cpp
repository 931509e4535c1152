/*
 * Makes the shared popups from their templates and reports taps on the mask behind them. The three
 * plain popups are made at once, the others when the puppet manager reports ready. The mask and
 * the black image start hidden, and a tap on the mask is passed on as a stream.
 */
#include "game/framework/popup/CommonPopUpScreen.h"

#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/slots/CardContainerExtensionPopup.h"
#include "game/card/slots/CardExtensionPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/InfoScrollPopUp.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/rune/info/RuneInfoPopup.h"
#include "game/services/reward/SingleMoukoPopup.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/shop/jewel/JewelCollectPopup.h"
#include "game/team/detail/TeamProfilePopup.h"
#include "game/team/profile/UserProfilePopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CommonPopUpScreen);

void CommonPopUpScreen::OnInitialization() {
  Make(InfoPopUp);
  Make(InfoScrollPopUp);
  Make(SelectPopUp);
  Common::Puppet().IsReadyAsObservable().Subscribe(*this, [this] { MakeDecorations(); });
  _blackImage->SetActive(false);
  _backGroundMask->Initialization();
  _backGroundMask->OnEnabledClickAsObservable().Subscribe(*this, [this] { _onClickBackgroundSubject.Next(); });
  _backGroundMask->SetVisible(false);
  // The screen counts as ready without waiting for the popups made in MakeDecorations, so those
  // fields may still hold templates.
  SetIsReady(true);
}

void CommonPopUpScreen::MakeDecorations() {
  Make(CardPopup);
  Make(SingleMoukoPopup);
  Make(MultiMoukoPopup);
  Make(CardExtensionPopup);
  Make(CardContainerExtensionPopup);
  Make(ConsumeMoukoConfirmPopup);
  Make(UserProfilePopup);
  Make(TeamProfilePopup);
  Make(RuneInfoPopup);
  Make(JewelCollectPopup);
}

// A template that the layout does not name is looked for under the name of its class.
template <class T>
void CommonPopUpScreen::Make(engine::Ref<T>& popUp) {
  // A field set by the layout keeps its template; an empty one is loaded from the popup folder.
  if (!popUp) {
    popUp = engine::Resources::Load<T>("Prefab/popup/" + TemplateUtility::FileNameOf(engine::SimpleName<T>()));
  }
  // The base must be named, since this class's own Make hides it and would call itself for ever.
  ScreenBase::Make(popUp);
}
