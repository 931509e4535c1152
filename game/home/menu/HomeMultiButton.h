/*
 * Declares a button that stands for several others: closed, it sums up their marks, and open, it
 * shows the entries themselves. Showing, hiding and the taps all end in one private switch of
 * state, which moves the text and swaps the decoration.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// Folds out a column of entries, and shows their marks while it is closed.
class HomeMultiButton : public ComponentUiBase {
public:
  static constexpr float ButtonOpenInterval = 0.03f, OpenAnimationTime = 0.05f;  // seconds

  // Their order here is the order in which they unfold.
  std::vector<engine::Ref<HomeButton>> HomeButtons;

  void OnInitialization() override;
  void OnShow() override;

  bool IsOpen() const { return _isOpen; }
  void ShowIncludeButtons();
  // Does nothing while closed, so the other multi button may call it at any time.
  void HideIncludeButtons();
  // The records of its entries; these get theirs from the screen.
  void SetData(const std::vector<engine::Rec<CorvaneServer::CommonButtonResponse>>& datas);

private:
  void SetOpen(bool isOpen);
  void Unfold(const engine::Ref<HomeButton>& entry);
  void FoldEntries();
  void MoveBodyText(engine::Vec2 target);
  void ShowBodyState();
  void SetGuideText(const std::string& text);

  engine::Ref<ToggleButton> _body;
  engine::Ref<engine::SceneObject> _bodyIcon;
  engine::Ref<engine::RectTransform> _bodyText;
  engine::Vec2 _bodyTextDefaultPosition, _bodyTextOpenedPosition;
  engine::Ref<SimpleButton> _hideButton;
  // Active only while the column is closed, like _bodyIcon.
  engine::Ref<engine::SceneObject> _fakeButtons;
  engine::Ref<engine::SceneObject> _bannerObject, _badgeObject, _guideObject;
  engine::Ref<engine::TextGraphic> _bannerText, _badgeText, _guideText;
  // Closed whenever this one opens; it is used without a null check and has to be assigned.
  engine::Ref<HomeMultiButton> _anotherMultiButton;
  // Written only by SetOpen.
  bool _isOpen = false;
  // The scale of a folded entry, from which Unfold widens it.
  engine::Vec3 _smallScale{0.5f, 1, 1};
  engine::Subscriptions _disposableScale;  // entries that have yet to appear
  engine::SubscriptionSlot _bodyTextMove;
  FIELDS_ON(ComponentUiBase, _body, _bodyIcon, _bodyText, _bodyTextDefaultPosition, _bodyTextOpenedPosition,
            _hideButton, HomeButtons, _fakeButtons, _bannerObject, _bannerText, _badgeObject, _badgeText, _guideObject,
            _guideText, _anotherMultiButton, _smallScale)
};
