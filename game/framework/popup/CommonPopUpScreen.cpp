#include "game/framework/popup/CommonPopUpScreen.h"

#include "game/framework/Common.h"
#include "game/framework/component/DeclaredType.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/InfoScrollPopUp.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/puppet/assets/PuppetManager.h"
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

// The class need only be declared. A template that the layout does not name is looked for under the name of its class.
template <class T>
void CommonPopUpScreen::Make(engine::Ref<T>& popUp) {
  engine::Ref<PopUp> source = dynamic_cast<PopUp*>(popUp.Raw().Target());
  if (!source) {
    source = engine::Resources::Load<PopUp>("Prefab/popup/" + TemplateUtility::FileNameOf(engine::SimpleName<T>()));
  }
  if (source) popUp = AsDeclared<T>(AddCorvaneBehaviour(source, Transform()));
}
