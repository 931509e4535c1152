/*
 * Asks for the stage of the chosen chapter and shows it with a picture.
 */
#pragma once
#include "game/quest/lists/QuestChapterScreenBase.h"
#include "game/widgets/fwd.h"

class SoloRaidQuestPanel;

// The one boss of the solo raid. Ready with its picture.
class QuestSelectSoloRaidScreen : public QuestChapterScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

private:
  // A failed request uncovers the screen but doesn't mark it ready.
  void LoadChapter(const QuestChapterRecord& chapter) override;
  // Also fills the drop popup, if the answer has reward info.
  void ShowStage(const engine::Rec<CorvaneServer::SoloRaidGetStageInfoResponse>& info);

  engine::Ref<SoloRaidQuestPanel> _soloRaidQuestPanel;
  engine::Ref<ImageLoader> _backgroundImage;
  FIELDS_ON(QuestChapterScreenBase, _soloRaidQuestPanel, _backgroundImage)
};
