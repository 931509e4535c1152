/*
 * Lets the player choose who stands in the room and whether she takes her fighting stance. A tap
 * only sends the choice to the controller; the marks follow once the answer has reached
 * RoomResponse, whose subscription runs Refresh. A refused choice runs the same Refresh, which
 * puts the marks back to the last answer.
 */
#include "game/home/room/RoomCharacterSelectPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/home/CharacterThumbnail.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RoomCharacterSelectPanel);

RoomCharacterSelectPanel::ToggleHolder& RoomCharacterSelectPanel::ToggleHolder::SetNumber(int number) {
  using enum ToggleButton::ToggleButtonState;
  if (Button) Button->SetState(number == 0 ? Default : Selected);
  return *this;
}

void RoomCharacterSelectPanel::OnInitialization() {
  _controller = RootWindow->GetController<RoomController>();
  _data = RootWindow->GetData<RoomData>();
  // Kinds are counted from 1: the holder at index 0 gets the kind of value 1, index 1 that of
  // value 2.
  for (int number = 1; ToggleHolder & holder : _toggleHollderList) {
    holder.Character = static_cast<CorvaneServer::CharacterKind>(number++);
    holder.Button->Initialization();
    LoadCharacterThumbnail(*holder.Thumbnail, holder.Character);
    // The lambda keeps a copy of the holder, so Character has to be set before this.
    holder.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, holder] {
      if (!holder.Button->IsSelected()) _controller->SetCharacter(holder.Character);
    });
  }
  _data->RoomResponse.Subscribe(*this, [this] { Refresh(); });
  _controller->OnChoiceFailedAsObservable().Subscribe(*this, [this] { Refresh(); });

  _fightModeToggleButton->Initialization();
  _fightModeToggleButton->OnStateChangedAsObservable().Subscribe(
      *this, [this] { _data->IsFightMode.Set(_fightModeToggleButton->IsSelected()); });
  _data->IsFightMode.Subscribe(*this, [this](bool isFight) {
    // Nobody may stand there yet. The switch is not lost then, since TakePuppet reads IsFightMode
    // for each newcomer.
    if (auto& puppet = _controller->FacialPuppet()) puppet->Fight(isFight);
  });
}

void RoomCharacterSelectPanel::OnShow() {
  _fightModeToggleButton->Show();
  for (const ToggleHolder& holder : _toggleHollderList) holder.Button->Show();
}

void RoomCharacterSelectPanel::Refresh() {
  using enum ToggleButton::ToggleButtonState;
  const auto& room = _data->RoomResponse.Value();
  if (!room.Has()) return;
  for (const ToggleHolder& holder : _toggleHollderList) {
    bool isSelectable = std::ranges::count(room->SelectableCharacters, holder.Character) > 0;
    // The one who is there counts as selected even if the answer does not list her as selectable;
    // her lock would show all the same.
    holder.Button->SetState(holder.Character == room->CharacterKind ? Selected
                            : isSelectable                          ? Default
                                                                    : DefaultDisabled);
    holder.LockIconObject->SetActive(!isSelectable);
  }
}
