/*
 * Slides a drawer of tabs between two x positions. Whether it is open is kept in RoomData:
 * SetOpened writes it and OnShow reads it, while Hide moves the drawer without touching it, which
 * is why it returns as the player left it.
 */
#include "game/home/room/RoomFunctionPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/home/room/RoomData.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(RoomFunctionPanel);

void RoomFunctionPanel::OnInitialization() {
  _roomData = RootWindow->GetData<RoomData>();
  InitializationUis({_tab, _showButton, _hideButton});
  // The lists inside the tabs are not in the call above, so they get their parent and
  // initialization here, before the first tab is activated.
  for (const TabGroup::TabUnit& tab : _tab->TabList) {
    for (const auto& list : tab.CorvaneBehaviours) {
      list->SetParentAndRoot(*this);
      list->Initialization();
    }
  }
  _tab->ActivateTabIndex(0);
  _showButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { SetOpened(true); });
  _hideButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { SetOpened(false); });
}

void RoomFunctionPanel::OnShow() {
  ShowUis({_tab, _showButton, _hideButton});
  SetOpened(_roomData->IsOpenedTab);
}

void RoomFunctionPanel::Hide() {
  _showButton->Hide();
  MoveWithAnimation(_hidePositionX);
}

void RoomFunctionPanel::SetOpened(bool isOpened) {
  _roomData->IsOpenedTab = isOpened;
  MoveWithAnimation(isOpened ? _shownPositionX : _hidePositionX);
}

void RoomFunctionPanel::MoveWithAnimation(float targetX, engine::Callback callback) {
  _slide.Start(*this, targetX, _animationTime, std::move(callback));
}
