/*
 * Sorts an address into one of three cases: a full one goes to the browser, a path to a web popup,
 * and the rest to a notice.
 */
#include "game/services/ExternalPage.h"

#include "engine/files/OpenUrl.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/ServerSwitch.h"
#include "game/services/WebPopup.h"

static constexpr const char* NoPageText = "このページはまだ用意されていません。";
static constexpr const char* Header = "お問い合わせ";

bool ExternalPage::Open(const std::string& url) {
  if (url.find("://") != url.npos) return engine::OpenUrl(url);
  // "/help" gives true and a popup; an empty text gives false and the notice.
  bool isOnGameServer = url.starts_with('/');
  // The caller may be the answer to a shared popup, which hides it afterwards.
  engine::NextFrame().Subscribe(Common::Ui(), [=] {
    if (isOnGameServer) return Common::PopUp().WebWithUrl(ServerSwitch().IpEndPoint() + url).SetHeader(Header).Show();
    Common::Ui().FrontPopup(NoPageText).Show();
  });
  return isOnGameServer;
}
