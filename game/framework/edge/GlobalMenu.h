/*
 * Ties the strip's buttons to the two drawers and the chat. A panel that has slid out calls back
 * here, by MenuToggleButton or ResetChatToggle, so that its toggle matches again. OnInitialization
 * has to run before any showing or hiding, as it records the resting position the slides use.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

// The strip at the edge of every window: back, destinations, team chat, help and settings.
class GlobalMenu : public ScreenBase {
public:
  using ScreenBase::Hide;
  using ScreenBase::Show;
  void OnInitialization() override;
  void Show() override;
  void Hide() override;

  // Without the slide.
  void ForceShow();
  // Closes the drawers too, which Hide leaves as they are.
  void ForceHide();
  void ForceSetVisible(bool visible);
  // The drawers slide out and reset their toggles at the end.
  void HideGlobalPanels();

  engine::Stream<> OnClickBackButtonAsObservable() const { return _onClickBackButtonSubject; }
  engine::Ref<SimpleButton> BackButton() const { return _backButton; }
  engine::Ref<ToggleButton> MenuToggleButton() const { return _menuToggleButton; }
  engine::Ref<ToggleButton> ChatToggleButton() const { return _chatToggleButton; }
  // None while there is no chat window.
  engine::Ref<::ChatData> ChatData();
  // Off, and disabled for a player without a team.
  void ResetChatToggle();

private:
  void SubscribeButtons();
  void FollowChat();
  void ShowUnreadCount(int count);
  void ShowParts();
  void Slide(float target, engine::Action end);
  void Place(float x);

  engine::Ref<SimpleButton> _backButton;
  engine::Ref<ToggleButton> _menuToggleButton;
  engine::Ref<GlobalMenuPanel> _menuPanel;
  engine::Ref<ToggleButton> _chatToggleButton;
  engine::Ref<engine::SceneObject> _chatBadgeObject;
  engine::Ref<engine::RichText> _chatBadgeText;
  engine::Ref<GlobalChatPanel> _chatPanel;
  engine::Ref<SimpleButton> _helpButton;
  engine::Ref<SimpleButton> _settingButton;
  engine::Ref<PopUp> _homeMenuPopupPrefab;
  float _animationTime = 0.2f;  // seconds
  // One end of the slide along x; on arriving here the strip is switched off.
  float _hideMenuX = -50;
  float _showMenuX = 0;
  engine::Ref<PopUp> _homeMenuPopup;
  engine::Subject<> _onClickBackButtonSubject;
  engine::Vec2 _defaultPosition;  // with x 0
  // The running slide; ForceShow clears it.
  engine::SubscriptionSlot _disposable;
  // Filled by ChatData() at the first call that finds a chat window.
  engine::Ref<::ChatData> _chatData;
  FIELDS_ON(ScreenBase, _backButton, _menuToggleButton, _menuPanel, _chatToggleButton, _chatBadgeObject, _chatBadgeText,
            _chatPanel, _helpButton, _settingButton, _homeMenuPopupPrefab, _animationTime, _hideMenuX, _showMenuX)
};
