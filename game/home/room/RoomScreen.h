#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"

class CommonMessageScreen;
class RoomFooterPanel;
class RoomFunctionPanel;
class RoomWindow;

// Holds the panels, and plays each reaction from its line to the pause after it.
class RoomScreen : public ScreenBase {
public:
  static constexpr float PauseAfterLine = 2;  // seconds

  using ScreenBase::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // It stays active: she still answers touches.
  void Hide() override;
  void OnClose() override { StopTimer(); }
  void Refresh() override;

  // Of the line that she says when she is left alone.
  void StartTimer();
  void StopTimer() { _timerDisposable.Clear(); }

private:
  void SetSubscribe();
  void BeginReaction(const CorvaneServer::RoomRoomActionResponse& action);
  engine::Routine AwaitLineEnd(engine::Stream<> spoken);
  void EndReaction();

  engine::Ref<RoomFunctionPanel> _functionPanel;
  engine::Ref<RoomFooterPanel> _footerPanel;
  engine::Ref<CommonMessageScreen> _messageScreen;
  engine::Ref<RoomWindow> _roomWindow;
  bool _isInterfaceHidden = false;
  engine::Run _motion, _line;
  engine::SubscriptionSlot _removalDisposable, _timerDisposable;

  FIELDS_ON(ScreenBase, _functionPanel, _footerPanel, _messageScreen)
};
