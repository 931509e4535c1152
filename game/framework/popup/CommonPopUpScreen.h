#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

class CardContainerExtensionPopup;
class CardExtensionPopup;
class CommonCardDetailPopup;
class ConsumeMoukoConfirmPopup;
class JewelCollectPopup;
class ResultMoukoListPopup;
class RuneInfoPopup;
class SingleMoukoPopup;
class TeamProfilePopup;
class UserProfilePopup;
class WebAgreementPopup;
class WebPopup;

// The popups that every feature shares, and what lies behind the top one. Each field names a template until the screen
// has made the popup from it; those from CardPopup on wait for the characters. The two web popups stay templates.
class CommonPopUpScreen : public ScreenBase {
public:
  engine::Ref<::InfoPopUp> InfoPopUp;
  engine::Ref<::InfoScrollPopUp> InfoScrollPopUp;
  engine::Ref<::WebPopup> WebPopup;
  engine::Ref<::SelectPopUp> SelectPopUp;
  engine::Ref<::CommonCardDetailPopup> CardPopup;
  engine::Ref<::SingleMoukoPopup> SingleMoukoPopup;
  engine::Ref<::ResultMoukoListPopup> MultiMoukoPopup;
  engine::Ref<::CardExtensionPopup> CardExtensionPopup;
  engine::Ref<::CardContainerExtensionPopup> CardContainerExtensionPopup;
  engine::Ref<::ConsumeMoukoConfirmPopup> ConsumeMoukoConfirmPopup;
  engine::Ref<::UserProfilePopup> UserProfilePopup;
  engine::Ref<::TeamProfilePopup> TeamProfilePopup;
  engine::Ref<::RuneInfoPopup> RuneInfoPopup;
  engine::Ref<::JewelCollectPopup> JewelCollectPopup;
  engine::Ref<::WebAgreementPopup> WebAgreementPopup;
  // Its order follows the top popup.
  engine::Ref<engine::Canvas> MaskCanvas;

  void OnInitialization() override;

  // Takes the taps beside the top popup.
  engine::Ref<SimpleButton> BackGroundMask() const { return _backGroundMask; }
  engine::Ref<engine::SceneObject> BlackImage() const { return _blackImage; }
  engine::Stream<> OnClickBackgroundAsObservable() const { return _onClickBackgroundSubject; }

private:
  void MakeDecorations();
  template <class T>
  void Make(engine::Ref<T>& popUp);

  engine::Ref<SimpleButton> _backGroundMask;
  engine::Ref<engine::SceneObject> _blackImage;
  engine::Subject<> _onClickBackgroundSubject;
  FIELDS_ON(ScreenBase, InfoPopUp, InfoScrollPopUp, WebPopup, SelectPopUp, CardPopup, SingleMoukoPopup, MultiMoukoPopup,
            CardExtensionPopup, CardContainerExtensionPopup, ConsumeMoukoConfirmPopup, UserProfilePopup,
            TeamProfilePopup, RuneInfoPopup, JewelCollectPopup, WebAgreementPopup, MaskCanvas, _backGroundMask,
            _blackImage)
};
