/*
 * Changes the background when the current quest kind changes, after a delay as long as the default
 * transition. Outside a quest window it subscribes to nothing.
 */
#include "game/quest/menu/QuestSelectBackgroundPanel.h"

#include "engine/stream/Sources.h"
#include "engine/ui/Image.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectWindow.h"

REGISTER(QuestSelectBackgroundPanel);

void QuestSelectBackgroundPanel::OnInitialization() {
  auto window = engine::As<QuestSelectWindow>(RootWindow);
  if (!window) return;
  window->QuestSelectData()->CurrentQuestKind.Subscribe(
      *this, [this](CorvaneServer::QuestKind kind) { SetQuestKindWithTransition(kind); });
}

void QuestSelectBackgroundPanel::SetQuestKindWithTransition(CorvaneServer::QuestKind kind) {
  engine::Timer(Define::Transition::DefaultTime).Subscribe(*this, [this, kind] { UpdateBackGround(kind); });
}

void QuestSelectBackgroundPanel::UpdateBackGround(CorvaneServer::QuestKind kind) {
  // With two sprites, kinds 0 and 1 have a picture and kind 2 changes nothing. A negative number
  // becomes a huge unsigned one, so the one comparison covers both ends.
  auto number = static_cast<size_t>(kind);
  if (number < _backGroundSprites.size()) _backGroundImage->SetSprite(_backGroundSprites[number]);
}
