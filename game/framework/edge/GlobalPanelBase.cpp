/*
 * Slides a drawer between its open and closed x while y stays as it was at initialization. Hide
 * keeps the drawer active until it has arrived, then lets the subclass tidy up and switches it
 * off.
 */
#include "game/framework/edge/GlobalPanelBase.h"

#include "game/framework/edge/EdgeSlide.h"
#include "game/framework/edge/GlobalMenu.h"
#include "game/widgets/button/SimpleButton.h"

void GlobalPanelBase::OnInitialization() {
  _closeButton->Initialization();
  _closeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(); });
  _defaultPosition = RectTransform()->AnchoredPosition();
}

void GlobalPanelBase::OnShow() {
  _closeButton->Show();
  Slide(_openPositionX, [this] { Transform()->MoveLast(); });
}

void GlobalPanelBase::Hide() {
  _closeButton->Hide();
  Slide(_closePositionX, [this] {
    // Runs while the drawer is still active, so a subclass can check what hangs in it.
    OnSlidOut();
    AnimationUiBase::Hide();
  });
}

void GlobalPanelBase::Slide(float target, engine::Action end) {
  auto place = [this](float x) { RectTransform()->SetAnchoredPosition({x, _defaultPosition.y}); };
  EdgeSlide::Start(_disposable, *this, RectTransform()->AnchoredPosition().x, target, _animationTime, place, [=] {
    place(target);
    end();
  });
}
