#include "game/data/UnlockNotices.h"

#include "engine/files/ParseError.h"
#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/CommonResponse.h"

namespace {

using Notices = std::vector<UnlockNotices::Notice>;

// A device may have several players, and a player's number comes again in another world.
std::string KeyOfPlayer() {
  return std::string(Define::PlayerPrefs::UnlockNotices) + ":" + Common::PlayerPrefs().PlatformUserId();
}

Notices ReadKept() {
  try {
    return Common::PlayerPrefs().GetObject<Notices>(KeyOfPlayer());
  } catch (const engine::ParseError& error) {
    LogUtility::LogWarning(std::string("the news of what has opened are damaged: ") + error.what());
  }
  return {};
}

bool CanShowNotice() {
  return Common::HasMainCanvas() && Common::SceneTransition().CurrentSceneName() != Define::Scene::Boot &&
         !Common::PopUp().IsOpen() && Common::Toast().Playable && !Common::Data().IsAutoQuest() &&
         !Common::SceneTransition().IsChanging() && !Common::Window().IsChanging() &&
         !Common::Transition().CurrentTransition();
}

}  // namespace

void UnlockNotices::Restore() {
  _isRestored = true;
  Notices kept = ReadKept();
  _queue.insert(_queue.begin(), kept.begin(), kept.end());
  GoOn();
}

void UnlockNotices::Store() const {
  if (_isRestored) Common::PlayerPrefs().SetObject(KeyOfPlayer(), Notices(_queue.begin(), _queue.end()));
}

void UnlockNotices::Add(const std::vector<Notice>& notices) {
  _queue.insert(_queue.end(), notices.begin(), notices.end());
  if (!notices.empty()) Store();
  GoOn();
}

void UnlockNotices::GoOn() {
  Await();
  _signal.Next();
}

void UnlockNotices::Await() {
  auto hasMessage = [](auto& notice) { return !notice->PopupMessage.empty(); };
  if (_wait.IsActive() || std::none_of(_queue.begin(), _queue.end(), hasMessage)) return;
  _wait.Subscribe(engine::EveryFrame().Where(CanShowNotice), _owner, [this] {
    _wait.Clear();  // the next step may wait anew
    ShowFirst();
  });
}

void UnlockNotices::ShowFirst() {
  std::string message = _queue.front()->PopupMessage;
  auto take = [this] {
    _queue.pop_front();
    Store();
  };
  if (message.empty()) {
    take();
    return GoOn();
  }
  InfoPopUp& notice = Common::PopUp().Info(message, {_owner, take});
  notice.Show();
  _wait.Subscribe(notice.GoneAsObservable(), _owner, [this] {
    _wait.Clear();
    if (!_queue.empty()) GoOn();
  });
}
