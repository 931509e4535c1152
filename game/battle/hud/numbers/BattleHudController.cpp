#include "game/battle/hud/numbers/BattleHudController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/math/Numbers.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/puppet/TearDropComponent.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/hud/numbers/BattleDropHudComponent.h"
#include "game/battle/hud/numbers/BattleHudFontSetting.h"
#include "game/battle/hud/numbers/BattleSkillHudComponent.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/UnitFigure.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BattleHudController);

namespace {

using HudTextKind = CorvaneServer::BattleEffectLogTextKind;

CorvaneServer::BattleEffectLogTextResponse OwnText(HudTextKind kind, std::string text) {
  return {.EffectLogTextKind = kind, .Text = std::move(text)};
}

// With the plate and the icon around the name of a skill.
engine::Vec2 SizeOf(const BattleHudComponent& text) {
  constexpr engine::Vec2 plate{70, 16};
  engine::Vec2 size{text.TextLabel()->PreferredWidth(), static_cast<float>(text.TextLabel()->FontSize())};
  return dynamic_cast<const BattleSkillHudComponent*>(&text) ? size + plate : size;
}

engine::Rect Around(engine::Vec3 middle, engine::Vec2 size) {
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

float SharedArea(const engine::Rect& one, const engine::Rect& other) {
  const engine::Vec2 size = engine::Overlap(one, other).Size();
  return size.x * size.y;
}

}  // namespace

void BattleHudController::OnInitialization() {
  BattleHudControllerBase::OnInitialization();
  if (!LoadSettingFile()) return;  // the entries still bring their states
  TextHudPool = CreatePool(_textTemplate);
  SkillHudPool = CreatePool(_skillTemplate);
  DropHudPool = CreatePool(_dropTemplate);
  _defaultTextSize = FontParameter->Find(HudTextKind::Critical).Size;
  engine::Start(*this, Preload());
  DirectionUtility::BattleBrain()->Moved().Subscribe(*this, [this] { KeepAtBodies(); });
}

void BattleHudController::OnClose() {
  ClearQueue();
  for (Pool* pool : {TextHudPool.get(), SkillHudPool.get(), DropHudPool.get()}) {
    if (pool) pool->Dispose();
  }
}

std::unique_ptr<BattleHudController::Pool> BattleHudController::CreatePool(const Piece& source) {
  auto pool = std::make_unique<Pool>(Transform(), source);
  pool->BeforeReturn.Subscribe(*this, [this](const Piece& piece) {
    StopAnimations(piece);
    FreeRoomOf(piece);
    piece->Hide();
    piece->Transform()->SetParent(Transform(), false);
  });
  return pool;
}

engine::Routine BattleHudController::Preload() {
  co_await TextHudPool->PreloadAsync(Define::Battle::Const::MinPool, Define::Battle::Const::MaxPool);
  co_await SkillHudPool->PreloadAsync(6, 8);
  co_await DropHudPool->PreloadAsync(1, 4);
}

BattleHudController::Pool& BattleHudController::PoolOf(ComponentKind kind) const {
  if (kind == ComponentKind::Skill) return *SkillHudPool;
  return kind == ComponentKind::Drop ? *DropHudPool : *TextHudPool;
}

BattleHudController::Piece BattleHudController::Rent(ComponentKind kind, const BattlePawn& pawn,
                                                     const std::string& assetName) {
  if (!AnimationParameter || !pawn || !pawn->UnitHudComponent) return {};
  Piece piece = PoolOf(kind).Rent();
  piece->SetParentAndRoot(*this);
  piece->Initialization();
  piece->Hide();
  piece->SetParentInit(pawn->UnitHudComponent->Transform());
  if (auto skill = engine::As<BattleSkillHudComponent>(piece)) {
    skill->ImageLoader()->SetSpriteDefault();  // not the icon of the skill before
    skill->ImageLoader()->Load(assetName);
  }
  return piece;
}

void BattleHudController::PlayEffectHud(const BattleRecords::EffectLogs& effectLogs) {
  for (const BattleRecords::EffectLog& log : effectLogs) PlayEffectHud(log);
}

void BattleHudController::PlayEffectHud(const BattleRecords::EffectLog& effectLog) {
  std::vector<Text> texts;
  for (const engine::Rec<Text>& text : effectLog->Texts) {
    BattleRecords::SkillMaster skill = Query()->GetSkillMasterData(text->SkillId);
    if (skill->SkillKind == CorvaneServer::SkillKind::Passive) {
      PlayEffectHud(text->SkillUnitId, skill->Name, skill->IconAssetName);
    }
    texts.push_back(OwnText(text->EffectLogTextKind, text->Text));
  }
  PlayEffectHud(std::move(texts), effectLog->TargetUnit, effectLog->TargetUnit->Id, ComponentKind::Text);
}

void BattleHudController::PlayEffectHud(int targetId, const std::string& skillName, const std::string& assetName) {
  PlayEffectHud({OwnText(HudTextKind::Invalid, skillName)}, {}, targetId, ComponentKind::Skill, assetName);
}

void BattleHudController::PlayCounterHud(int targetId) {
  PlayEffectHud({OwnText(HudTextKind::Buff, Define::Battle::Hud::CounterAttack)}, {}, targetId, ComponentKind::Text);
}

void BattleHudController::PlayDropHud(int targetId, int point) {
  PlayEffectHud({OwnText(HudTextKind::Invalid, std::to_string(point))}, {}, targetId, ComponentKind::Drop);
}

void BattleHudController::PlayEffectHud(std::vector<Text> texts, const BattleRecords::Unit& unitResponse, int targetId,
                                        ComponentKind componentKind, const std::string& assetName) {
  std::ranges::stable_sort(texts, {}, &Text::EffectLogTextKind);
  BattlePawn pawn = Query()->GetPawnData(targetId);
  HudData entry{.Kind = componentKind, .UnitResponse = unitResponse};
  for (Text& text : texts) entry.EffectLogTexts.push_back({std::move(text), Rent(componentKind, pawn, assetName)});
  auto [queue, isNew] = _queueList.try_emplace(targetId);
  queue->second.HudQueue.push_back(std::move(entry));
  if (isNew) UpdateQueue(targetId);
}

void BattleHudController::ClearQueue() {
  for (auto& [unitId, queue] : std::exchange(_queueList, {})) {
    queue.Continuation.Dispose();
    for (const HudData& entry : queue.HudQueue) {
      for (const EffectLogText& text : entry.EffectLogTexts) {
        if (text.HudUi) PoolOf(entry.Kind).Return(text.HudUi);
      }
    }
  }
}

void BattleHudController::UpdateQueue(int unitId) {
  QueueData& queue = _queueList.at(unitId);
  if (queue.HudQueue.empty()) {
    _queueList.erase(unitId);
    return;
  }
  HudData entry = std::move(queue.HudQueue.front());
  queue.HudQueue.pop_front();
  // Before the state is taken: whoever hears of that may queue more, or clear all.
  queue.Continuation = BattleUtility::DelayAction(
      _queueTriggerDelay, [=, this] { UpdateQueue(unitId); }, *this, true);
  engine::Vec2 offset = queue.Offsets.Next({OutputRange, _thresholdY, _thresholdCenter, _thresholdRetryCount});
  BattlePawn pawn = Query()->GetPawnData(unitId);
  if (!pawn) return;
  AnimationLogic(pawn, entry, offset + OffsetPos);
  TakeState(pawn, entry);
}

void BattleHudController::FreeRoomOf(const Piece& piece) {
  std::erase_if(_placedTexts, [&](const PlacedText& text) { return text.Piece == piece; });
}

void BattleHudController::KeepAtBodies() const {
  for (const auto& [text, body, height] : _placedTexts) {
    if (const auto figure = FigureOf(body, *RectTransform())) text->SetSpread(figure->Height / height);
  }
}

// The texts form a column that hangs on the first.
void BattleHudController::AnimationLogic(const BattlePawn& pawn, const HudData& hudData, engine::Vec2 offset) {
  engine::Vec2 column{0, _defaultTextSize * static_cast<float>(hudData.EffectLogTexts.size() - 1)};
  for (const EffectLogText& text : hudData.EffectLogTexts) {
    auto piece = engine::As<BattleHudComponent>(text.HudUi);
    if (!piece) continue;
    Fill(*piece, text.Texts);
    column.x = std::max(column.x, SizeOf(*piece).x);
  }
  Piece main;
  int line = 0;
  for (const EffectLogText& text : hudData.EffectLogTexts) {
    auto piece = engine::As<BattleHudComponent>(text.HudUi);
    if (!piece) continue;
    if (hudData.Kind == ComponentKind::Drop) {
      FillDrop(*piece, pawn);
    } else if (main) {
      piece->SetParentInit(main->Transform()).SetPosition({0, -_defaultTextSize * line});
      _placedTexts.push_back({piece});
    } else {
      main = piece;
      piece->SetPosition(FindRoom(*piece, column, pawn, PlacesFor(pawn, hudData.Kind, offset)));
      const auto figure = FigureOf(pawn->Puppet, *RectTransform());
      const bool isAtBody = hudData.Kind == ComponentKind::Text && figure;
      _placedTexts.push_back(isAtBody ? PlacedText{piece, pawn->Puppet, figure->Height} : PlacedText{piece});
    }
    piece->ApplyFitSize();
    SetAnimation(text, hudData.Kind, _subTriggerDelay * line++);
  }
}

// A name hangs over the gauge, since beside it would lie the face. Numbers may stand anywhere on the body.
std::vector<engine::Vec2> BattleHudController::PlacesFor(const BattlePawn& pawn, ComponentKind kind,
                                                         engine::Vec2 offset) const {
  constexpr float girl = 215;  // as the resting camera sees her; the offset is made for her
  constexpr float across = 30, up = 20;
  const std::optional<engine::Rect> figure = FigureOf(pawn->Puppet, *RectTransform());
  const float height = figure ? figure->Height : girl;
  engine::Vec2 first = offset * (height / girl);
  float lowest = -0.9f * height, highest = 0;
  if (kind == ComponentKind::Skill) {
    const engine::RectTransform& gauge = *pawn->UnitHudComponent->Base();
    lowest = gauge.LocalPosition().y + gauge.Rect().Top() + _nameRise;
    highest = lowest + 6 * up;
    first = {0, lowest};
  }
  std::vector<engine::Vec2> places{first};
  for (float y = lowest; y <= highest; y += up) {
    for (int column = -4; column <= 4; column++) places.push_back({across * column, y});
  }
  return places;
}

engine::Vec2 BattleHudController::FindRoom(const BattleHudComponent& piece, engine::Vec2 column, const BattlePawn& pawn,
                                           std::vector<engine::Vec2> places) const {
  constexpr float way = 12, hidden = 4, strange = 1e5f;  // a unit; a square unit; to stand nearer to somebody else
  const engine::Rect screen = RectTransform()->Rect();
  const engine::Vec2 hook = Transform()->ToLocal(pawn->UnitHudComponent->Transform()->Position()).XY();
  const std::optional<engine::Rect> figure = FigureOf(pawn->Puppet, *RectTransform());
  if (!figure || !screen.Contains(hook)) return places.front();
  std::vector<engine::Rect> others;
  for (const BattlePawn& unit : Query()->GetAllPawns()) {
    if (auto other = FigureOf(unit->Puppet, *RectTransform()); other && unit != pawn) others.push_back(*other);
  }
  auto isStrange = [&](engine::Vec2 place) {
    const float distance = DistanceTo(*figure, place);
    return std::ranges::any_of(others, [&](auto& other) { return DistanceTo(other, place) < distance; });
  };
  std::vector<Obstacle> obstacles = TextsAndPanels();
  // In a skill the camera comes close to whom it names.
  const bool isAlone = dynamic_cast<const BattleSkillHudComponent*>(&piece) && !Query()->IsWaveBeginTurn();
  if (!isAlone) std::ranges::copy(UnitsAround(pawn), std::back_inserter(obstacles));

  const engine::Vec2 size{column.x, SizeOf(piece).y + column.y}, last{0, -column.y};
  auto costOf = [&](engine::Vec2 place) {
    const engine::Vec2 first = hook + place;
    const engine::Rect area = Around(engine::Vec3(first + last / 2), size);
    float cost = engine::Distance(place, places.front()) * way;
    cost += (size.x * size.y - SharedArea(area, screen)) * hidden;
    for (const Obstacle& obstacle : obstacles) cost += SharedArea(area, obstacle.Area) * obstacle.Worth;
    return cost + (isStrange(first) || isStrange(first + last) ? strange : 0);
  };
  constexpr float margin = 8;
  const float reach = size.x / 2 + margin, least = screen.X + reach - hook.x, most = screen.Right() - reach - hook.x;
  for (engine::Vec2& place : places) place.x = engine::Clamp(place.x, least, most);
  return *std::ranges::min_element(places, {}, costOf);
}

std::vector<BattleHudController::Obstacle> BattleHudController::TextsAndPanels() const {
  constexpr float worth = 8;
  const engine::Rect screen = RectTransform()->Rect();
  const float under = screen.Top() - _headerPanel.y;
  std::vector<Obstacle> obstacles{{{screen.X, under, _headerPanel.x, _headerPanel.y}, worth},
                                  {{screen.Right() - _headerPanel.x, under, _headerPanel.x, _headerPanel.y}, worth}};
  for (const auto& [text, body, height] : _placedTexts)
    obstacles.push_back({Around(Transform()->ToLocal(text->Transform()->Position()), SizeOf(*text)), worth});
  return obstacles;
}

std::vector<BattleHudController::Obstacle> BattleHudController::UnitsAround(const BattlePawn& pawn) const {
  constexpr float gauge = 2, body = 2, face = 2, ownFace = 0.6f;
  std::vector<Obstacle> obstacles;
  for (const BattlePawn& unit : Query()->GetAllPawns()) {
    const engine::RectTransform& bar = *unit->UnitHudComponent->Base();
    const engine::Vec3 middle = Transform()->ToLocal(bar.ToWorld(engine::Vec3(bar.Rect().Center())));
    if (bar.SceneObject()->IsActive()) obstacles.push_back({Around(middle, bar.Rect().Size()), gauge});
    const std::optional<engine::Rect> figure = FigureOf(unit->Puppet, *RectTransform());
    if (!figure) continue;
    const engine::Rect head{figure->X, figure->Y + 0.4f * figure->Height, figure->Width, 0.45f * figure->Height};
    obstacles.push_back({head, unit == pawn ? ownFace : face});
    if (unit != pawn) obstacles.push_back({*figure, body});
  }
  return obstacles;
}

void BattleHudController::Fill(BattleHudComponent& piece, const Text& text) const {
  const BattleHudFontSetting::HudFontSetting& font = FontParameter->Find(text.EffectLogTextKind);
  piece.Clear().SetText(text.Text).SetVerticalColor(font.ColorTop, font.ColorBottom).SetFontSize(font.Size);
  piece.SetOutline(font.OutlineColor, font.OutlineWidth).SetSortingOrder(font.SortingOrder);
}

void BattleHudController::FillDrop(BattleHudComponent& piece, const BattlePawn& pawn) const {
  auto drop = engine::As<BattleDropHudComponent>(engine::Ref<BattleHudComponent>(piece));
  if (!drop || !pawn->DropItem) {
    piece.Clear();
    return;
  }
  const BattleHudFontSetting::HudFontSetting& font = FontParameter->ForDrops();
  drop->SetTarget(pawn->DropItem->Transform()).SetImage(pawn->DropItem->Sprite, pawn->DropItem->Size2D, 1);
  drop->SetColor(font.ColorTop, font.OutlineColor);
}

void BattleHudController::SetAnimation(const EffectLogText& text, ComponentKind kind, float delay) {
  // The asset outlives the timers.
  const AnimationParam* profile = &AnimationParameter->Find(engine::NameOf(text.Texts.EffectLogTextKind));
  auto start = [=, this, piece = text.HudUi] {
    StartAnimations(*profile, piece);
    BattleUtility::DelayAction(
        GetAnimationMaxDuration(*profile), [=, this] { FreeRoomOf(piece); }, *piece, true);
    BattleUtility::DelayAction(
        GetAnimationTotalDuration(*profile), [=, this] { PoolOf(kind).Return(piece); }, *piece, true);
  };
  BattleUtility::DelayAction(delay, start, *text.HudUi, true);
}

void BattleHudController::TakeState(const BattlePawn& pawn, const HudData& hudData) {
  if (hudData.UnitResponse.Has()) Query()->UpdatePawnDataByUnitData(hudData.UnitResponse);
  if (!pawn->Puppet) return;  // closed between two waves
  auto has = [&](HudTextKind kind) {
    return std::ranges::any_of(hudData.EffectLogTexts,
                               [=](const EffectLogText& text) { return text.Texts.EffectLogTextKind == kind; });
  };
  if (has(HudTextKind::Critical)) pawn->Puppet->PlayCritical();
  if (has(HudTextKind::CannotRebirth)) pawn->Puppet->PlayAntiReviveHit();
}
