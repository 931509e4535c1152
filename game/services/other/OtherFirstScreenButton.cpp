/*
 * Turns one menu entry into a button and carries out its click. SetData derives a kind from the
 * entry's transition code, and OnClick chooses by that kind between popups, questions and window
 * transitions. A lottery button is different: it drops the menu's code and takes its code, look
 * and visibility from the lottery's own data. Clicks that wait for an answer run as routines
 * started on this button.
 */
#include "game/services/other/OtherFirstScreenButton.h"

#include "engine/math/Numbers.h"
#include "game/boot/TitleContactPopup.h"
#include "game/boot/linkage/DataLinkagePopupScreen.h"
#include "game/core/define/Menu.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Information.h"
#include "game/services/lottery/LotteryController.h"
#include "game/services/lottery/LotteryData.h"
#include "game/services/lottery/LotteryWindow.h"
#include "game/services/other/OtherData.h"
#include "game/services/other/OtherPopupScreen.h"
#include "game/services/other/OtherWindow.h"
#include "game/services/other/invite/InviteCampaignController.h"
#include "game/services/other/invite/InviteCampaignPopup.h"
#include "game/services/other/serial/SerialCodePopup.h"
#include "game/shop/jewel/PaymentJewelHistoryPopup.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(OtherFirstScreenButton);

// Known codes are compared whole; a code that matches nothing becomes Undefined, which is still
// usable because OnClick then follows the code itself.
OtherFirstScreenButton::OtherButtonKind OtherFirstScreenButton::GetButtonKind(const std::string& code) {
  namespace Code = Define::Other::FirstScreenButtonTransitionCode;
  using enum OtherButtonKind;
  static constexpr std::pair<const char*, OtherButtonKind> kinds[] = {
      {Code::BackToTitle, BackToTitle}, {Code::CustomerSupport, CustomerSupport},
      {Code::DataLinkage, DataLinkage}, {Code::ItemInventory, ItemInventory},
      {Code::Lottery, Lottery},         {Code::MyProfile, MyProfile},
      {Code::SerialCode, SerialCode},   {Code::PaymentJewelHistory, PaymentJewelHistory}};
  for (auto [known, kind] : kinds) {
    if (code == known) return kind;
  }
  // Searched as a part, because an invitation code carries more behind its name:
  // "other/inviteCampaign/2/15" would equal no fixed string.
  return code.find(Code::InviteCampaign) != code.npos ? InviteCampaign : Undefined;
}

void OtherFirstScreenButton::OnInitialization() {
  _body->Button->Initialization();
  _body->Button->Show();
  _body->Button->OnEnabledClickAsObservable().Subscribe(*this, [this] { OnClick(); });
  _body->Button->OnDisabledClickAsObservable().Subscribe(*this, [this] {
    // A disabled button explains itself in a popup, unless it is the lottery or there is no text
    // to show.
    if (_buttonKind == OtherButtonKind::Lottery || _body->DisableInfoText.empty()) return;
    Common::PopUp().Info(_body->DisableInfoText).Show();
  });
}

void OtherFirstScreenButton::SetData(const CorvaneServer::OtherFirstScreenInformationResponse& data) {
  _transitionCode = data.Button->TransitionCode;
  _buttonKind = GetButtonKind(_transitionCode);
  SceneObject()->SetName(engine::NameOf(_buttonKind));
  _body->SetData(data.Button);
  // An entry without a code has nowhere to lead, so its button is hidden.
  _body->SceneObject()->SetActive(!_transitionCode.empty());
  _bannerImage->LoadSimpleButtonImage(data.BannerAssetName);
  // Comes last, because the lottery's answer overwrites the code, body and visibility set above.
  if (_buttonKind == OtherButtonKind::Lottery) SubscribeLotteryButton();
}

// The lottery says itself whether one runs, and where it is; until then the button leads nowhere.
void OtherFirstScreenButton::SubscribeLotteryButton() {
  engine::Ref<LotteryWindow> lottery = Common::MainCanvas().Lottery();
  // While the code is empty, OnClick does nothing for this kind.
  _transitionCode.clear();
  lottery->LotteryController()->GetLotteryData();
  lottery->LotteryData()->LotteryFirstScreenResponse.Subscribe(*this, [this](const auto& data) {
    // Until the lottery has answered there is no record, and the button keeps the menu's look.
    if (!data.Has()) return;
    _transitionCode = data->Button->TransitionCode;
    _body->SetData(data->Button);
    // Decides visibility anew, whatever the menu's code had settled: the state Other hides the
    // button.
    _body->SceneObject()->SetActive(data->Button->StateKind != CorvaneServer::CommonButtonStateKind::Other);
  });
}

::OtherWindow& OtherFirstScreenButton::OtherWindow() const { return *engine::As<::OtherWindow>(RootWindow); }

void OtherFirstScreenButton::OnClick() {
  namespace Root = Define::TransitionCode::Root;
  OtherPopupScreen& popups = *OtherWindow().OtherPopupScreen();
  switch (_buttonKind) {
    using enum OtherButtonKind;
    case BackToTitle:
      // The routine waits for the player's answer, so it is started and OnClick returns meanwhile.
      engine::Start(*this, OnClickBackToTitleButton());
      break;
    case CustomerSupport:
      return Common::PopUp().Custom(popups.TitleContactPopup).Show();
    case DataLinkage:
      return OnClickDataLinkageButton();
    case InviteCampaign:
      engine::Start(*this, OnClickInviteCampaignButton());
      break;
    case ItemInventory:
      return Common::Window().Transit(TransitionCode(Root::Inventory));
    case MyProfile:
      return Common::Window()
          .SetTransition(Define::Transition::HorizontalOut, Define::Transition::HorizontalIn)
          .Transit(TransitionCode(Root::MyProfile));
    case PaymentJewelHistory:
      return Common::PopUp().Custom(popups.PaymentJewelHistoryPopup).Show();
    case SerialCode:
      return Common::PopUp().Custom(popups.SerialCodePopup).Show();
    // The lottery and codes without a case of their own follow the stored code. The test for an
    // empty one covers a lottery that has not answered yet.
    case Lottery:
    case Undefined:
      if (!_transitionCode.empty()) Common::Window().Transit(TransitionCode(_transitionCode));
  }
}

void OtherFirstScreenButton::OnClickDataLinkageButton() {
  // The menu can be dereferenced without a test, since this button was itself built from it.
  bool isLinked = OtherWindow().OtherData()->OtherFirstScreenResponse.Value()->HasSocialConnect;
  OtherWindow().GetScreen<DataLinkagePopupScreen>()->Open(DataLinkagePopupScreen::PopupTypeKind::Register, isLinked);
}

engine::Routine OtherFirstScreenButton::OnClickBackToTitleButton() {
  // The game leaves for the title when the player agrees; any other answer just ends the routine.
  if (co_await Common::PopUp().Select("タイトル画面に戻ります。\nよろしいですか？").Ask()) Common::Server().GoToTitle();
}

// "other/inviteCampaign/KIND/ID"
engine::Routine OtherFirstScreenButton::OnClickInviteCampaignButton() {
  std::vector<std::string> parameters = TransitionCode(_transitionCode).Params;
  // "other/inviteCampaign/2/15" has the parameters inviteCampaign, 2 and 15, so kind is 2 and the
  // id stays the text "15". The size is tested before indexing; a short code or a kind that is no
  // number ends the routine quietly.
  std::optional<int> kind = parameters.size() >= 3 ? engine::ParseInt(parameters[1]) : std::nullopt;
  if (!kind) co_return;
  // Lives until the routine ends, so the button is held while the campaign's details are on their
  // way and a second tap cannot request them again.
  Hold lock = Hold::Button(_body->Button);
  auto campaign = co_await OtherWindow().InviteCampaignController()->GetInviteCampaignDetail(*kind, parameters[2]);
  // The popup gets its data before Show, so it opens with the campaign already in place.
  Common::PopUp().Custom(OtherWindow().OtherPopupScreen()->InviteCampaignPopup).SetData(*campaign).Show();
}
