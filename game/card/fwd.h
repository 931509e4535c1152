/*
 * Declares card classes by name and gives the shared aliases for records, cells and their lists,
 * so that headers can mention them without the full definitions. Code that reaches into a cell
 * needs more: CardFilterBase.cpp includes CardThumbnailCellData.h before it reads UserCard.
 */
#include <memory>
#include <vector>
#include "engine/fwd.h"
#include "game/framework/fwd.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The classes of cards that other folders meet; see game/framework/fwd.h.

using CardRecord = engine::Rec<CorvaneServer::CardUserCardResponse>;
using CardRecords = std::vector<CardRecord>;
using SkillRecord = engine::Rec<CorvaneServer::SkillResponse>;
using SkillRecords = std::vector<SkillRecord>;
using RuneRecord = engine::Rec<CorvaneServer::RuneUserRuneResponse>;
using ItemRecord = engine::Rec<CorvaneServer::CommonItemResponse>;
using ItemRecords = std::vector<ItemRecord>;

// A grid, its cells and its filters share these.
struct CardThumbnailCellData;
using CardCellData = std::shared_ptr<CardThumbnailCellData>;
using CardCellDataList = std::vector<CardCellData>;

// core
class CardController;
class CardData;
class ICardListData;
class ICardWindow;
class IRuneListData;
class RuneData;
class RuneSettingPopupBase;

// parts
class ActiveText;
class ArousalIcon;
class CardParameterPanel;
class ElementIcon;
class ExpGauge;
class RoleIcon;
class SpecialEffectCardIcon;

// skill
class SkillDetailPanel;
class SkillDetailToolTip;
class SkillLevelInfoToolTip;
class UnitSlotSkillPanel;

// detail
class CardDetailNamePanel;
class CardDetailParameterPanel;
class CardDetailRunePanel;
class CardRichDetailPanel;
class CardStatePanelBase;
class CardSubStatusPanel;
class CommonCardDetailPopup;
class PuppetViewer;

// grid
class CardThumbnailColumnCellBase;
class CardThumbnailGridScrollerBase;
class CardThumbnailPanel;
class CardThumbnailRowCell;
class SimpleThumbnailComponent;

// filter
class CardFilter;
class CardFilterPopup;
// CharacterFilter.h holds its Refs with this declaration alone, and CharacterFilter.cpp includes
// the full header to call the popup.
class CharacterFilterPopup;
class SortFilter;

// list and growth
class ArousalPopup;
class CardPopupScreen;
class CardWindow;
class ConsumeInfoPanel;
