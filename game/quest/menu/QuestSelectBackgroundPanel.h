#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/quest/fwd.h"

// A picture that follows the current kind of quest.
class QuestSelectBackgroundPanel : public SimplePanel {
public:
  void OnInitialization() override;

  void SetQuestKind(CorvaneServer::QuestKind kind) { UpdateBackGround(kind); }
  // When the wipe has covered the screen.
  void SetQuestKindWithTransition(CorvaneServer::QuestKind kind);
  // A kind without a picture keeps the present one.
  void UpdateBackGround(CorvaneServer::QuestKind kind);
  void SetDefaultBackGround() { UpdateBackGround({}); }

private:
  engine::Ref<engine::Image> _backGroundImage;
  std::vector<engine::Ref<engine::Sprite>> _backGroundSprites;  // by the kind's number; the first is the default
  FIELDS_ON(SimplePanel, _backGroundImage, _backGroundSprites)
};
