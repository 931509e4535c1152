/*
 * Heads the stage list with the chapter's name, the share of its stages that are cleared and a
 * picture taken from the stages.
 */
#include "game/quest/lists/QuestChapterHeading.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/net/records/Quests.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestChapterHeading);

void QuestChapterHeading::SetData(const QuestChapterRecord& chapter, const std::vector<QuestStageRecord>& stages) {
  if (_numberText) _numberText->SetText("第" + chapter->ChapterNumber + "章");
  _nameText->SetText(chapter->ChapterName);

  auto cleared = std::ranges::count_if(stages, [](auto& stage) { return stage->HasCleared; });
  // With 3 of 12 stages cleared the bar is filled to 0.25; whole numbers would divide to 0. An
  // empty list is caught first, as it would divide by zero.
  _progressBar->SetFill(stages.empty() ? 0 : static_cast<float>(cleared) / static_cast<float>(stages.size()));
  _progressText->SetText(stages.empty() ? ""
                                        : std::to_string(cleared) + " / " + std::to_string(stages.size()) + " クリア");

  // A chapter is called after the place where it ends.
  auto end = std::ranges::find_if(stages.rbegin(), stages.rend(),
                                  [](auto& stage) { return !stage->SelectUnitBg2dAssetName.empty(); });
  // The search ran backwards, so stages without a picture at the end are passed over.
  if (end != stages.rend()) _picture->Load((*end)->SelectUnitBg2dAssetName);
}
