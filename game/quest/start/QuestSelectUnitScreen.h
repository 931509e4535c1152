#pragma once
#include "game/framework/transition/TransitionScreenBase.h"
#include "game/quest/QuestPart.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/widgets/fwd.h"

// The last screen before a battle: the deck before the picture of the stage that its parameters name. Ready when that
// picture and the characters have come.
class QuestSelectUnitScreen : public QuestPart<TransitionScreenBase, QuestSelectWindow> {
public:
  static constexpr const char* NotReleasedStage = "解放されていないステージです";

  void OnInitialization() override;
  void OnShow() override;
  void SetTransitionParams(const ITransitionParams& params) override;

private:
  void LoadBackground(const std::string& assetName);
  void CountReadiness();
  void FindChapter(CorvaneServer::QuestKind kind, const std::string& chapterId);
  engine::Routine OpenStage(QuestSelectTransitionParams params);
  // Absent unless it is open.
  QuestStageRecord FindStage(const std::string& stageId) const;

  std::string _title;
  engine::Ref<QuestUnitSelectPanel> _unitSelectPanel;
  engine::Ref<ImageLoader> _bgImage;  // unseen: the deck's world shows its picture
  bool _isReadyPreLoad = false;       // one of the two has come
  FIELDS_ON(TransitionScreenBase, _title, _unitSelectPanel, _bgImage)
};
