#include "game/data/UnlockNotices.h"

#include "engine/stream/Sources.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/CommonResponse.h"

namespace {

bool CanShowNotice() {
  return Common::HasMainCanvas() && !Common::PopUp().IsOpen() && Common::Toast().Playable &&
         !Common::Data().IsAutoQuest() && !Common::SceneTransition().IsChanging() && !Common::Window().IsChanging() &&
         !Common::Transition().CurrentTransition();
}

}  // namespace

void UnlockNotices::Add(const std::vector<Notice>& notices) {
  _queue.insert(_queue.end(), notices.begin(), notices.end());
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
  if (message.empty()) {
    _queue.pop_front();
    return GoOn();
  }
  InfoPopUp& notice = Common::PopUp().Info(message, {_owner, [this] { _queue.pop_front(); }});
  notice.Show();
  _wait.Subscribe(notice.GoneAsObservable(), _owner, [this] {
    _wait.Clear();
    if (!_queue.empty()) GoOn();
  });
}
