/*
 * Names the arena's classes and records without their definitions, so that headers can refer to
 * them without including them.
 */
#pragma once
// The classes of the arena; see game/framework/fwd.h.
#include "game/card/deck/fwd.h"

namespace CorvaneServer {
// An enum class declared without a type rests on int, so this is enough to pass it by value; the
// definition has to keep that type.
enum class SabbathOpponentUpdateKind;
enum class SabbathUserKind;
}  // namespace CorvaneServer

using SabbathUserRecord = engine::Rec<CorvaneServer::SabbathUserResponse>;
using SabbathUserRecords = std::vector<SabbathUserRecord>;
using OpponentListRecord = engine::Rec<CorvaneServer::SabbathGetOpponentListResponse>;

class SabbathController;
class SabbathDailyBonusPopup;
class SabbathData;
class SabbathHistoryPopup;
class SabbathOpponentListScreen;
class SabbathOpponentUpdatePopup;
class SabbathPopupScreen;
class SabbathRankRewardPopup;
class SabbathRankingPopup;
class SabbathThumbnailCell;
class SabbathTopScreen;
class SabbathVictoryPointPopup;
