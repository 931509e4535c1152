#pragma once
#include <deque>

#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/hud/numbers/BattleHudControllerBase.h"
#include "game/battle/hud/numbers/HudScatter.h"
#include "game/framework/component/ComponentPool.h"

class BattleHudComponent;

// Lets the texts of the log pop up over their units, one entry a unit at a time. A unit takes its new HP and gauge when
// its entry plays, not when the log is handed over.
class BattleHudController : public BattleHudControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  void PlayEffectHud(const BattleRecords::EffectLogs& effectLogs);
  // The names of the passive skills in it come first, over their owners.
  void PlayEffectHud(const BattleRecords::EffectLog& effectLog);
  void PlayEffectHud(int targetId, const std::string& skillName, const std::string& assetName);
  void PlayCounterHud(int targetId);
  void PlayDropHud(int targetId, int point);

  // 1 from a unit's first entry until a moment after its last, else 0.
  int GetHudQueueCount(int unitId) const { return _queueList.contains(unitId); }
  // Of how many units.
  int GetHudQueueCount() const { return static_cast<int>(_queueList.size()); }
  bool IsAnimationPlaying() const { return !AnimationProcessList.empty() || !_queueList.empty(); }
  // What waits is never shown, and the states in it are never taken.
  void ClearQueue();

private:
  using ComponentKind = Define::Battle::Hud::ComponentKind;
  using Pool = ComponentPool<BattleHudComponentBase>;
  using Text = CorvaneServer::BattleEffectLogTextResponse;

  struct EffectLogText {
    Text Texts;
    Piece HudUi;  // none: it is not shown
  };
  struct HudData {
    ComponentKind Kind{};
    std::vector<EffectLogText> EffectLogTexts;
    BattleRecords::Unit UnitResponse;  // absent for names and drops
  };
  struct QueueData {
    std::deque<HudData> HudQueue;
    HudScatter Offsets;
    engine::Subscription Continuation;
  };

  // The texts of one entry, which hang on the first.
  struct Column {
    engine::Ref<BattleHudComponent> First;
    engine::Rect Area;               // of all, from the first one's place
    engine::Ref<BattlePuppet> Body;  // none: it hangs on a gauge
    float BodyHeight = 0;            // as it was seen then
    bool IsNew = true;
  };

  std::unique_ptr<Pool> CreatePool(const Piece& source);
  engine::Routine Preload();
  Pool& PoolOf(ComponentKind kind) const;
  Piece Rent(ComponentKind kind, const BattlePawn& pawn, const std::string& assetName);

  void PlayEffectHud(std::vector<Text> texts, const BattleRecords::Unit& unitResponse, int targetId,
                     ComponentKind componentKind, const std::string& assetName = "");
  void UpdateQueue(int unitId);
  void FreeRoomOf(const Piece& piece);
  // The camera may come closer or leave while texts are read, and bring them together.
  void KeepTextsApart();
  void AnimationLogic(const BattlePawn& pawn, const HudData& hudData, engine::Vec2 offset);
  void Place(Column column, const BattlePawn& pawn, ComponentKind kind, engine::Vec2 offset);
  // Where an entry's first text may stand, the best first; from its unit's HUD.
  std::vector<engine::Vec2> PlacesFor(const BattlePawn& pawn, ComponentKind kind, engine::Vec2 offset) const;
  // The one of them at which it is read best and taken for nobody else's.
  engine::Vec2 FindRoom(const engine::Rect& column, const BattlePawn& pawn, ComponentKind kind,
                        std::vector<engine::Vec2> places) const;
  engine::Rect WhereIs(const Column& column) const;
  // In the upper corners of the screen.
  std::vector<engine::Rect> HeaderPanels() const;
  // What a text should leave free, and what a square unit of it is worth.
  struct Obstacle {
    engine::Rect Area;
    float Worth;
  };
  std::vector<Obstacle> UnitsAround(const BattlePawn& pawn) const;
  void Fill(BattleHudComponent& piece, const Text& text) const;
  void FillDrop(BattleHudComponent& piece, const BattlePawn& pawn) const;
  void SetAnimation(const EffectLogText& text, ComponentKind kind, float delay);
  void TakeState(const BattlePawn& pawn, const HudData& hudData);

  float _queueTriggerDelay = 0;  // seconds between two entries of a unit
  float _subTriggerDelay = 0;    // between the pieces of one entry
  engine::Vec2 OutputRange;
  float _nameRise = 0;                     // from a unit's gauge up to the name of its skill
  engine::Vec2 _wavePanel, _elementPanel;  // the sizes of the header's panels, in the upper corners
  Piece _textTemplate, _skillTemplate, _dropTemplate;
  float _thresholdY = 0;
  float _thresholdCenter = 0;
  int _thresholdRetryCount = 0;

  std::unique_ptr<Pool> TextHudPool, SkillHudPool, DropHudPool;
  std::map<int, QueueData> _queueList;  // by unit
  std::vector<Column> _columns;         // until they have faded
  engine::SubscriptionSlot _cameraMoves;
  float _defaultTextSize = 0;  // from line to line
  FIELDS_ON(BattleHudControllerBase, _queueTriggerDelay, _subTriggerDelay, OutputRange, _nameRise, _wavePanel,
            _elementPanel, _textTemplate, _skillTemplate, _dropTemplate, _thresholdY, _thresholdCenter,
            _thresholdRetryCount)
};
