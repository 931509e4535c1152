/*
 * Queues notices of unlocked contents and shows their messages one at a time. Add appends and
 * starts a wait that checks each late frame whether a popup may open. ShowFirst then works on the
 * front of the queue, and the wait ends by itself when no message is left.
 */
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

// An open popup also blocks, which keeps the front notice from being shown again while it awaits
// its confirmation.
bool CanShowNotice() {
  return Common::HasMainCanvas() && !Common::PopUp().IsOpen() && Common::Toast().Playable &&
         !Common::Data().IsAutoQuest() && !Common::SceneTransition().IsChanging() && !Common::Window().IsChanging() &&
         !Common::Transition().CurrentTransition();
}

bool HasMessage(const UnlockNotices::Notice& notice) { return !notice->PopupMessage.empty(); }

}  // namespace

void UnlockNotices::Add(const std::vector<Notice>& notices) {
  _queue.insert(_queue.end(), notices.begin(), notices.end());
  Await();
  _signal.Next();
}

void UnlockNotices::Await() {
  if (_wait.IsActive() || std::ranges::none_of(_queue, HasMessage)) return;
  // Late: the next one comes in the frame in which the last has gone, or all would flash up bright between the two.
  _wait.Subscribe(engine::EveryLateFrame().Where(CanShowNotice), _owner, [this] { ShowFirst(); });
}

void UnlockNotices::ShowFirst() {
  // This also holds for an empty queue, so front() below has an element.
  if (std::ranges::none_of(_queue, HasMessage)) return _wait.Clear();
  const Notice notice = _queue.front();
  // One without a message is dropped and signalled, and the next has its turn in a later frame.
  // With a silent notice before a spoken one, the first run drops and the second shows.
  if (!HasMessage(notice)) {
    _queue.pop_front();
    return _signal.Next();
  }
  auto confirm = [this] {
    // Add only appends, so the front is still the notice that was shown. Until this runs it stays
    // queued.
    _queue.pop_front();
    if (!_queue.empty()) _signal.Next();
  };
  Common::PopUp().Info(notice->PopupMessage, {_owner, confirm}).Show();
}
