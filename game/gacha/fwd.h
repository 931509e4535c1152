/*
 * Forward declarations let the headers of the feature name each other's classes in references and
 * signatures without including their definitions, so a source file that calls a member has to
 * include that class's own header. The aliases at the end wrap server response types in
 * engine::Rec, so that callers share one spelling for a button, a result and an exchange item.
 */
#pragma once
#include <vector>

#include "engine/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class GachaBannerScroller;
class GachaCardDetailPanel;
class GachaController;
class GachaData;
class GachaDetailPanel;
class GachaDetailPopup;
class GachaDirectionContainer;
class GachaDirectionController;
class GachaDirectionPuppetController;
class GachaExecuteButtonPanel;
class GachaLiquidController;
class GachaOddsPanel;
class GachaOddsPopup;
class GachaOddsSinglePopup;
class GachaOddsText;
class GachaOddsToggleButton;
class GachaOptionEffect;
class GachaPerformanceScreen;
class GachaPopupScreen;
class GachaPuppetPanel;
class GachaRarityParticleController;
class GachaRarityTextController;
class GachaResultCell;
class GachaResultPopup;
class GachaResultSinglePopup;
class GachaScreen;
class GachaSpecialEffectPanel;
class GachaThumbnailCell;
class GachaTimelineController;
class GachaWindow;
struct GachaMachineInfo;

using GachaButtonRecord = engine::Rec<CorvaneServer::GachaButtonResponse>;
using GachaResultRecord = engine::Rec<CorvaneServer::GachaResultItemResponse>;
using GachaExchangeItemRecord = engine::Rec<CorvaneServer::GachaOwnItemExtResponse>;
