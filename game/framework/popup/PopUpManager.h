#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class CardContainerExtensionPopup;
class CardExtensionPopup;
class CardPopupController;
class CommonCardDetailPopup;
class ConsumeMoukoConfirmPopup;
class Hold;
class JewelCollectPopup;
class ProfilePopupController;
class ResultMoukoListPopup;
class RuneController;
class SingleMoukoPopup;
class TeamProfilePopup;
class UserProfilePopup;
class WebAgreementPopup;
class WebPopup;

// Stacks popups. Each function registers a popup on top of the others, fills it and returns it; the caller sets what
// else it wants and calls Show: Common::PopUp().Info(text).SetHeader(header).Show(). A popup leaves the stack when its
// hide animation has ended, so a callback runs while it is still registered: to show the same shared popup again there
// gets it hidden at once.
class PopUpManager : public CorvaneSingletonBehaviour<PopUpManager> {
public:
  void OnCreate() override;
  void OnInitialization() override;

  // A popup that is open already keeps its place. The offset lifts it further above the others.
  template <class T>
  T& AddPopUp(const engine::Ref<T>& popUp, int offset = 0) {
    Register(popUp, offset);
    return *popUp;
  }
  template <class T>
  T& SetLayer(const engine::Ref<T>& popUp, int sortingOrder = 0) {
    return AddPopUp(popUp, sortingOrder);
  }
  // For a feature's own popup.
  template <class T>
  T& Custom(const engine::Ref<T>& popUp) {
    return SetLayer(popUp);
  }

  // The callback serves the button and a cancel.
  InfoPopUp& Info(const std::string& info, engine::Callback confirmCallBack = {}, bool isUnscaledTime = false);
  InfoScrollPopUp& InfoScroll(const std::string& info, engine::Callback confirmCallBack = {},
                              bool isUnscaledTime = false);
  // A cancel counts as the negative answer.
  SelectPopUp& Select(const std::string& info, engine::Callback positiveCallBack = {},
                      engine::Callback negativeCallBack = {}, bool isUnscaledTime = false);
  // Above every other popup.
  InfoPopUp& Error(const std::string& info, engine::Callback confirmCallBack = {}, bool isUnscaledTime = false);
  // Texts of the table "error".
  InfoPopUp& ErrorWithKey(const std::string& key, engine::Callback confirmCallBack = {}, bool isUnscaledTime = false);
  InfoPopUp& ErrorWithKeys(const std::vector<std::string>& keys, engine::Callback confirmCallBack = {},
                           bool isUnscaledTime = false);

  // A new popup for each call.
  WebPopup& WebWithHtml(const std::string& html, engine::Callback confirmCallBack = {}, bool isUnscaledTime = false);
  WebPopup& WebWithUrl(const std::string& url, engine::Callback confirmCallBack = {}, bool isUnscaledTime = false);
  WebAgreementPopup& WebAgreementWithHtml(const std::string& html, engine::Callback confirmCallBack,
                                          engine::Callback canceledCallBack, bool isUnscaledTime = false);

  CommonCardDetailPopup& Card(const engine::Rec<CorvaneServer::CardUserCardResponse>& cardData, bool isSimple);
  // These two, and the profiles by id, show themselves when the answer has arrived.
  CommonCardDetailPopup& CardByCardIdWithShow(const std::string& moukoId);
  CommonCardDetailPopup& CardByUserCardIdWithShow(int userCardId);
  SingleMoukoPopup& SingleMouko(const engine::Rec<CorvaneServer::CommonItemResponse>& data);
  ResultMoukoListPopup& MulitiMouko(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& data);
  // One thing, or a list.
  PopUp& Mouko(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& data, const std::string& headerText);
  CardExtensionPopup& CardExtension();
  CardContainerExtensionPopup& CardContainerExtention();
  ConsumeMoukoConfirmPopup& ConsumeMoukoConfirm(const std::string& headerText);
  UserProfilePopup& UserProfile(const engine::Rec<CorvaneServer::UserProfileResponse>& data);
  UserProfilePopup& UserProfile(const std::string& userId);
  TeamProfilePopup& TeamProfile(const engine::Rec<CorvaneServer::TeamProfileResponse>& data);
  TeamProfilePopup& TeamProfile(const std::string& teamId);
  void RuneInfo(int runeId);
  JewelCollectPopup& JewelCollect(
      const engine::Rec<CorvaneServer::CommonPaymentGoogleRepaymentCollectResponse>& response);

  void HideAll();
  // One frame after the last popup has gone, or after the call when none is open.
  void HideAll(engine::Callback callback);
  // Hides all and forgets them now: windows and scenes change.
  void Clear();
  // Cancels the top popup if a tap on its close button would.
  void HideLastPopup();
  // Off: a tap beside the popup does nothing.
  void SetEnabledBackGoundButton(bool value);
  // The same for as long as the hold lives, for a routine that may be left at any wait.
  Hold HoldBackground();
  // The mask covers all that is there now, while popups that come and go above it would light it up in between.
  Hold HoldDark();
  void ShowBlackBackground();
  void HideBlackBackground();
  // For each canvas with a popup window, once.
  PopUpManager& SetUpBackgroundButton();
  bool IsOpen() const { return _isOpen; }
  // Until one above has gone it is covered.
  bool IsOnTop(const engine::Ref<PopUp>& popUp) const {
    return !_popUpList.empty() && _popUpList.back().PopUp == popUp;
  }
  // Speaks when the last popup has gone.
  engine::Stream<> HideAllAsObservable() const { return _hideAllSubject; }

  // Those of the present scene.
  engine::Ref<CommonPopUpScreen> CommonPopUp();
  engine::Ref<::CardPopupController> CardPopupController();
  engine::Ref<::ProfilePopupController> ProfilePopupController();
  engine::Ref<::RuneController> RuneController();

private:
  struct OpenPopUp {
    engine::Ref<::PopUp> PopUp;
    int Offset;
  };

  // For those that live for one use.
  template <class T>
  T& NewPopUp(const engine::Ref<T>& source);
  void Register(const engine::Ref<PopUp>& popUp, int offset);
  void Release(const engine::Ref<PopUp>& popUp);
  std::vector<OpenPopUp>::iterator Find(const engine::Ref<PopUp>& popUp);
  int HighestOrder() const;
  void SetMask();
  void StayDark(bool staysDark);
  // That of the present scene if it is there already.
  engine::Ref<CommonPopUpScreen> FindCommonPopUp();

  std::vector<OpenPopUp> _popUpList;  // the top one last
  engine::Rx<int> _currentLayer;      // the order of the top popup, 0 without one
  bool _staysDark = false;
  engine::Ref<PopUp> _darkPopUp;  // stays dark, too, if there was one
  bool _isOpen = false;
  engine::Subject<> _hideAllSubject;
  engine::SubscriptionSlot _hideAllDisposable;
  FIELDS_ON(SingletonBehaviour)
};
