/*
 * Plays one reaction at a time. A value in CurrentAction leads to BeginReaction, which shows the
 * text and starts motion and voice; AwaitLineEnd waits for the voice and a pause, and EndReaction
 * empties CurrentAction so that the next can come. A timer asks for a Wait reaction while the
 * interface is shown.
 */
#include "game/home/room/RoomScreen.h"

#include "game/core/define/DisplayName.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/home/room/RoomFooterPanel.h"
#include "game/home/room/RoomFunctionPanel.h"
#include "game/home/room/RoomWindow.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"

REGISTER(RoomScreen);

void RoomScreen::OnInitialization() {
  _roomWindow = engine::As<RoomWindow>(RootWindow);
  SetParentAndRootAndInitializationUis(*this, {_footerPanel, _functionPanel, _messageScreen});
  SetSubscribe();
}

void RoomScreen::OnShow() {
  _isInterfaceHidden = false;
  StartTimer();
  ShowUis({_footerPanel, _functionPanel});
}

void RoomScreen::Hide() {
  _isInterfaceHidden = true;
  HideUis({_footerPanel, _functionPanel, _messageScreen});
  StopTimer();
}

void RoomScreen::Refresh() { _footerPanel->Refresh(); }

void RoomScreen::StartTimer() {
  _timerDisposable.Subscribe(engine::Interval(RoomDefine::UiHideTime), *this,
                             [this] { _roomWindow->RoomData()->PlayAction(RoomDefine::ActionKind::Wait); });
}

void RoomScreen::SetSubscribe() {
  _roomWindow->RoomData()->CurrentAction.Subscribe(*this, [this](const RoomData::Reaction& action) {
    // EndReaction sets an empty action, which arrives here too and must start nothing.
    if (action.Has()) BeginReaction(*action);
  });
}

void RoomScreen::BeginReaction(const CorvaneServer::RoomRoomActionResponse& action) {
  engine::Ref<RoomController> controller = _roomWindow->RoomController();
  std::string name = Define::DisplayName(_roomWindow->RoomData()->CurrentCharacterKind.Value());
  _messageScreen->SetName(name).SetMessage(action.Voice->Text).SetBreakIcon(false).Show();
  _motion = engine::Start(*this, controller->PlayReaction());
  _line = engine::Start(*this, AwaitLineEnd(controller->PlayVoice(*action.Voice)));
  // If she is removed midway, the reaction has to end with her: a CurrentAction left set would
  // make PlayAction drop the greeting of her successor.
  _removalDisposable.Subscribe(engine::WhenRemoved(controller->FacialPuppet()->SceneObject()), *this, [this] {
    // Without this the old line would run on and end a reaction that is no longer its own.
    _line.Stop();
    _motion.Stop();
    EndReaction();
  });
}

engine::Routine RoomScreen::AwaitLineEnd(engine::Stream<> spoken) {
  co_await spoken;
  co_await engine::Seconds(PauseAfterLine);
  if (auto& puppet = _roomWindow->RoomController()->FacialPuppet()) puppet->ResetFace();
  EndReaction();
  // The wait starts anew after each line. Hide has stopped the timer, and a line that ends later
  // must not bring it back.
  if (!_isInterfaceHidden) StartTimer();
}

void RoomScreen::EndReaction() {
  _removalDisposable.Clear();
  _messageScreen->Hide();
  _roomWindow->RoomData()->CurrentAction.Set({});
}
