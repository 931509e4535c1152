/*
 * Keeps the header in step with the user status held in the shared user data. Initialization
 * readies the widgets first and then subscribes, so a status that arrives finds them prepared;
 * SetData spreads it over the texts, gauge and icon.
 */
#include "game/home/UserStatusPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/CommonResponse.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(UserStatusPanel);

void UserStatusPanel::OnInitialization() {
  _userExpGauge->TotalValue.Set(1);
  _userExpGauge->NextValue.Set(1);
  InitializationUis({_userThumbnail, _userExpGauge});
  _myProfileButton->Initialization();
  Common::Data().User().Status.Subscribe(*this, [this](auto& status) {
    // An empty status is passed over, which leaves the panel as it was.
    if (status.Has()) SetData(status);
  });
  _myProfileButton->OnClickAsObservable().Subscribe(*this, [] {
    Common::Window()
        .SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn)
        .Transit(TransitionCode(Define::TransitionCode::Root::MyProfile));
  });
}

void UserStatusPanel::OnShow() {
  ShowUis({_userThumbnail, _userExpGauge});
  _myProfileButton->Show();
}

void UserStatusPanel::SetData(const engine::Rec<CorvaneServer::CommonHeaderUserResponse>& status) {
  _userLevelText->SetText(std::to_string(status->Level));
  // Level 50 of 50 shows the mark, 49 of 50 hides it.
  _userLevelMaxIcon->SetActive(status->Level == status->MaxLevel);
  _userExpGauge->SetNextValue(status->ExpPercent);
  // Two names come from one: icon "a" gives "a--small" and then "a".
  _userThumbnail->SetAnimation(false).Load(status->IconAssetName + "--small", status->IconAssetName);
}
