/*
 * Lets the player pick up to four characters and their positions. The holders carry the choice
 * being edited, while _defaultPositionList keeps the one to return to. Choose changes a holder's
 * number and then refreshes the toggles and the OK button; opening backs the choice up, hiding
 * undoes it, and Save sends it to the home world. SetCharacterPositionList replaces both choice
 * and backup.
 */
#include "game/home/menu/HomeCharacterSelectPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/home/CharacterThumbnail.h"
#include "game/home/HomeController.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/HomeWorldController.h"
#include "game/net/records/Home.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(HomeCharacterSelectPanel);

void HomeCharacterSelectPanel::ToggleHolder::Initialization() {
  Button->FreezeInteraction = true;
  Button->Initialization();
  LockIconObject->SetActive(false);
  SetNumber(0);
  LoadCharacterThumbnail(*Thumbnail, Character);
}

// The number decides the rest: above 0 it is shown and the toggle is selected, while 0 clears the
// text and returns the toggle to default.
void HomeCharacterSelectPanel::ToggleHolder::SetNumber(int number) {
  using State = ToggleButton::ToggleButtonState;
  PositionNumber = number;
  NumberText->SetText(number > 0 ? std::to_string(number) : "");
  Button->SetState(number > 0 ? State::Selected : State::Default);
}

void HomeCharacterSelectPanel::ToggleHolder::SetEnable(bool enable) {
  using State = ToggleButton::ToggleButtonState;
  // Acts only on a change, so a toggle that is already as wanted keeps its state.
  if (enable != Button->Interactable()) Button->SetState(enable ? State::Default : State::DefaultDisabled);
}

// The number goes first: SetNumber puts the toggle back to default and would undo the disabling if
// it came after.
void HomeCharacterSelectPanel::ToggleHolder::SetLockIcon() {
  SetNumber(0);
  SetEnable(false);
  LockIconObject->SetActive(true);
}

void HomeCharacterSelectPanel::OnInitialization() {
  // Remembered before any slide, as Hide and Close return to this x.
  _defaultPosition = RectTransform()->AnchoredPosition();
  InitializationUis({_openButton, _closeButton, _okButton});
  for (ToggleHolder& holder : CharacterButtonHolders) {
    holder.Initialization();
    // Captures the kind, not the holder, because erasing locked holders moves the others within
    // the vector.
    holder.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, kind = holder.Character] { Choose(kind); });
  }
  _openButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Open(); });
  _closeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(); });
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
}

void HomeCharacterSelectPanel::OnShow() { _openButton->Show(); }

// Read from the open button, which is enabled again as soon as the drawer starts to slide away;
// from then on it counts as closed.
bool HomeCharacterSelectPanel::IsOpen() const { return !_openButton->Interactable(); }

void HomeCharacterSelectPanel::Open() {
  if (_slide.IsMoving()) return;
  _slide.Start(*this, _shownPositionX, _animationTime);
  _openButton->SetInteractable(false);
  _closeButton->Show();
  BackUpButtonState();
}

void HomeCharacterSelectPanel::Hide() {
  // The undo waits for the end of the slide, so the toggles do not jump back in view. Whatever is
  // in _defaultPositionList by then is what stays.
  _slide.Start(*this, _defaultPosition.x, _animationTime, {*this, [this] { UndoButtonState(); }});
  SetDefaultButtonState();
}

void HomeCharacterSelectPanel::Close() {
  // The base's Close runs only after the slide, or the drawer would be gone before it had moved.
  // Unlike Hide, this does not undo the choice.
  _slide.Start(*this, _defaultPosition.x, _animationTime, {*this, [this] { SimplePanel::Close(); }});
  SetDefaultButtonState();
}

void HomeCharacterSelectPanel::SetDefaultButtonState() {
  _openButton->SetInteractable(true);
  _closeButton->Hide();
}

// Hides once the world controller calls back. As hiding ends in an undo, the saved line-up must
// have passed through SetCharacterPositionList by then to remain shown.
void HomeCharacterSelectPanel::Save() {
  engine::As<HomeWindow>(RootWindow)
      ->HomeController()
      ->HomeWorldController()
      ->SetCharacterBySelectPanel(GetSelectedCharacterList(), {*this, [this] { Hide(); }});
}

// The pointer leads into the vector, so it must not be kept across a change of
// CharacterButtonHolders.
HomeCharacterSelectPanel::ToggleHolder* HomeCharacterSelectPanel::FindHolder(CorvaneServer::CharacterKind character) {
  auto holder = std::ranges::find(CharacterButtonHolders, character, &ToggleHolder::Character);
  return holder == CharacterButtonHolders.end() ? nullptr : &*holder;
}

void HomeCharacterSelectPanel::SetSelectableCharacters(const std::vector<CorvaneServer::CharacterKind>& characters) {
  auto isLocked = [&](const ToggleHolder& holder) { return std::ranges::count(characters, holder.Character) == 0; };
  for (ToggleHolder& holder : CharacterButtonHolders) {
    // Locked holders get their icon before they are erased, since the panel cannot reach them
    // afterwards.
    if (isLocked(holder)) holder.SetLockIcon();
  }
  std::erase_if(CharacterButtonHolders, isLocked);
  UndoButtonState();
}

void HomeCharacterSelectPanel::SetCharacterPositionList(const LineUp& characters) {
  for (ToggleHolder& holder : CharacterButtonHolders) holder.SetNumber(0);
  for (auto& character : characters) {
    // Characters without a holder are skipped, so they are missing from the backup taken below as
    // well.
    if (ToggleHolder* holder = FindHolder(character->CharacterKind)) holder->SetNumber(character->Position);
  }
  BackUpButtonState();
  UpdateAllTogglesState();
}

HomeCharacterSelectPanel::LineUp HomeCharacterSelectPanel::GetSelectedCharacterList() const {
  LineUp chosen;
  for (const ToggleHolder& holder : CharacterButtonHolders) {
    if (holder.PositionNumber > 0) chosen.emplace_back().Edit() = {holder.PositionNumber, holder.Character};
  }
  // Holders lie in layout order, not by position: numbers 2, 0 and 1 on A, B and C give C, A.
  std::ranges::sort(chosen, {}, [](auto& character) { return character->Position; });
  return chosen;
}

// A new one takes the first free position; those of the others never move.
void HomeCharacterSelectPanel::Choose(CorvaneServer::CharacterKind character) {
  // With 1, 3 and 4 taken, free becomes 2. With all four taken it becomes 5, but then only chosen
  // toggles are enabled, and a click on those clears them.
  int free = 1;
  while (std::ranges::count(CharacterButtonHolders, free, &ToggleHolder::PositionNumber) > 0) free++;
  ToggleHolder& holder = *FindHolder(character);
  holder.SetNumber(holder.PositionNumber > 0 ? 0 : free);
  UpdateAllTogglesState();
}

void HomeCharacterSelectPanel::UpdateAllTogglesState() {
  bool hasRoom = std::ssize(GetSelectedCharacterList()) < PositionCount;
  for (ToggleHolder& holder : CharacterButtonHolders) {
    // Chosen toggles are left alone so that they can still be cleared when the four places are
    // full; with three chosen, the others are enabled again.
    if (holder.PositionNumber == 0) holder.SetEnable(hasRoom);
  }
  UpdateOkButtonState();
}

void HomeCharacterSelectPanel::UpdateOkButtonState() {
  LineUp chosen = GetSelectedCharacterList();
  // Both lists are sorted by position, so comparing them pairwise is enough. Clearing a character
  // and choosing it again for the same position counts as no change.
  bool isAsBefore = std::ranges::equal(chosen, _defaultPositionList, [](auto& one, auto& other) {
    return one->Position == other->Position && one->CharacterKind == other->CharacterKind;
  });
  _okButton->SetInteractable(!chosen.empty() && !isAsBefore);
}
