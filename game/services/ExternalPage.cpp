#include "game/services/ExternalPage.h"

#include "engine/files/OpenUrl.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/window/UiManager.h"

static constexpr const char* NoPageText = "このページはまだ用意されていません。";

bool ExternalPage::Open(const std::string& url) {
  if (url.find("://") != url.npos) return engine::OpenUrl(url);
  // The caller may be the answer to that same popup, which hides it afterwards.
  engine::NextFrame().Subscribe(Common::Ui(), [] { Common::Ui().FrontPopup(NoPageText).Show(); });
  return false;
}
