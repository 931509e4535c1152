#include "game/team/chat/ChatData.h"

#include "game/core/define/Chat.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"

REGISTER(ChatData);

void ChatData::TellWhyItIsClosed() {
  std::string text = Define::Chat::DisablePopupText;
  const std::string& lock = Common::Data().HomeButtons.Value()->Team->DisableInfoText;
  Common::PopUp().Info(lock.empty() ? text : text + "\n" + lock).Show();
}
