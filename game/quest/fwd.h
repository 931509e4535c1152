/*
 * Gives short names to three record types and declares the quest classes ahead, so that headers
 * can hold references to them without including their definitions. Code that uses the members of
 * such a type has to include its full header.
 */
#pragma once
#include "engine/fwd.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

// The classes of the quest selection that other folders meet; see game/framework/fwd.h.

using QuestChapterRecord = engine::Rec<CorvaneServer::QuestSelectorChapterResponse>;
using QuestStageRecord = engine::Rec<CorvaneServer::QuestSelectorStageResponse>;
using QuestEnemyRecord = engine::Rec<CorvaneServer::QuestSelectorEnemyInfoResponse>;

class IQuestSelectWindow;
class QuestSelectController;
class QuestSelectData;
class QuestSelectPopupScreen;
class QuestSelectWindow;

class EnemyIconHolder;
class QuestDeckViewPanel;
class QuestDropDetailPopup;
class QuestEnemyInfoPopup;
class QuestEventCautionPopup;
class QuestRecommendedThumbnailCell;
class QuestRewardItemPanel;
class QuestStageCellView;
class QuestUnitSelectPanel;
