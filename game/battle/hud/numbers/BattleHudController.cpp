/*
 * Turns the battle's effect logs into floating texts over the units, with a queue for each unit.
 * PlayEffectHud rents the pieces and queues an entry; UpdateQueue takes one entry per delay, finds
 * it a place, starts its animations and then applies the unit's new data. The columns on show are
 * shared state: FindRoom avoids them, and KeepTextsApart shifts them when the camera has moved. A
 * piece returns to its pool by its own timer once shown, or through ClearQueue while it still
 * waits.
 */
#include "game/battle/hud/numbers/BattleHudController.h"

#include "engine/app/Time.h"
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
#include "game/battle/hud/numbers/TextSpacing.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/UnitFigure.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BattleHudController);

namespace {

using HudTextKind = CorvaneServer::BattleEffectLogTextKind;

CorvaneServer::BattleEffectLogTextResponse OwnText(HudTextKind kind, std::string text) {
  return {.EffectLogTextKind = kind, .Text = std::move(text)};
}

engine::Rect Around(engine::Vec3 middle, engine::Vec2 size) {
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

// The smallest rectangle around both, with Y at the lower edge: {0, 0, 10, 10} and {5, -20, 10,
// 10} give {0, -20, 15, 30}.
engine::Rect Around(const engine::Rect& one, const engine::Rect& other) {
  const float x = std::min(one.X, other.X), y = std::min(one.Y, other.Y);
  return {x, y, std::max(one.Right(), other.Right()) - x, std::max(one.Top(), other.Top()) - y};
}

// What a text takes up around its place, with its outline. The name of a skill has a plate and an icon.
engine::Rect AreaOf(const BattleHudComponent& text) {
  constexpr engine::Vec2 outline{6, 6}, plate{70, 16};
  const engine::RichText& label = *text.TextLabel();
  const engine::Vec2 letters{label.PreferredWidth(), static_cast<float>(label.FontSize())};
  if (dynamic_cast<const BattleSkillHudComponent*>(&text)) return Around(engine::Vec3(), letters + plate);
  const engine::TextLayout& layout = label.Layout();
  // Centres the area on the first line instead of the piece's origin: a line with top 20 and
  // height 30 has its middle at 5.
  const float middle = layout.Lines.empty() ? 0 : layout.Lines[0].Top - layout.Lines[0].Height / 2;
  return Around({0, middle, 0}, letters + outline);
}

engine::Rect Moved(const engine::Rect& area, engine::Vec2 way) {
  return {area.X + way.x, area.Y + way.y, area.Width, area.Height};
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
  // The step between the lines of a column, whatever kinds of text it holds.
  _defaultTextSize = FontParameter->Find(HudTextKind::Critical).Size;
  engine::Start(*this, Preload());
}

void BattleHudController::OnClose() {
  // Before the pools are disposed of, since waiting pieces are returned to them.
  ClearQueue();
  for (Pool* pool : {TextHudPool.get(), SkillHudPool.get(), DropHudPool.get()}) {
    if (pool) pool->Dispose();
  }
}

std::unique_ptr<BattleHudController::Pool> BattleHudController::CreatePool(const Piece& source) {
  auto pool = std::make_unique<Pool>(Transform(), source);
  // Clean-up for each returned piece. It is hung back on the controller because it may hang on a
  // unit's HUD or under the first piece of its column, and must not depend on either while it is
  // pooled.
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
  // An empty piece is a valid answer: the entry is queued all the same, and its state is taken
  // without a text.
  if (!AnimationParameter || !pawn || !pawn->UnitHudComponent) return {};
  Piece piece = PoolOf(kind).Rent();
  piece->SetParentAndRoot(*this);
  piece->Initialization();
  // Pieces are rented when the entry is queued, so they stay hidden until its turn comes.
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
    // The name of a passive skill goes to the unit that owns it, as an entry of its own. It is
    // queued before the texts, so it comes first if that unit is also the target.
    if (skill->SkillKind == CorvaneServer::SkillKind::Passive) {
      PlayEffectHud(text->SkillUnitId, skill->Name, skill->IconAssetName);
    }
    texts.push_back(OwnText(text->EffectLogTextKind, text->Text));
  }
  PlayEffectHud(std::move(texts), effectLog->TargetUnit, effectLog->TargetUnit->Id, ComponentKind::Text);
}

void BattleHudController::PlayEffectHud(int targetId, const std::string& skillName, const std::string& assetName) {
  // With no unit record, TakeState has no data to write for this entry.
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
  // The lowest kind heads the column; texts of the same kind keep the order of the log.
  std::ranges::stable_sort(texts, {}, &Text::EffectLogTextKind);
  BattlePawn pawn = Query()->GetPawnData(targetId);
  HudData entry{.Kind = componentKind, .UnitResponse = unitResponse};
  for (Text& text : texts) entry.EffectLogTexts.push_back({std::move(text), Rent(componentKind, pawn, assetName)});
  auto [queue, isNew] = _queueList.try_emplace(targetId);
  queue->second.HudQueue.push_back(std::move(entry));
  // Only a new queue is started here. An existing one has a timer running that will reach this
  // entry, and starting it again would cut the delay short.
  if (isNew) UpdateQueue(targetId);
}

void BattleHudController::ClearQueue() {
  // The list is emptied before anything is returned, so the loop runs over its own copy. The
  // timers are stopped because UpdateQueue looks its unit up with at(), which throws once the
  // queue is gone.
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
  // The queue outlives its last entry by one delay, which keeps a late entry spaced too. With A
  // and B queued together, A shows at once, B after one delay, and the queue goes after two. Its
  // memory of offsets goes with it.
  if (queue.HudQueue.empty()) {
    _queueList.erase(unitId);
    return;
  }
  // Moved out, because the queue may be erased while this entry is still being handled.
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
  // Only the first piece stands for a column, so the return of a lower line frees nothing. The
  // room may have been freed by the timer already; then nothing matches.
  std::erase_if(_columns, [&](const Column& column) { return column.First == piece; });
}

void BattleHudController::KeepTextsApart() {
  // Back to where a text hangs by itself: what it gave way to may have gone.
  constexpr float homing = 12;  // units a second for each one that is left of the way
  // Decays by time, not by frame: a step of 1/60 second keeps exp(-0.2), about 82% of the lift,
  // and two such steps keep as much as one of 1/30.
  const float kept = std::exp(-homing * engine::Time::Delta());
  const engine::Rect screen = RectTransform()->Rect();
  std::vector<Column*> seen;
  std::vector<FloatingArea> areas;
  for (Column& column : _columns) {
    // Makes the distance from the unit follow its size on screen: placed at a body height of 200
    // and now seen at 100, the column gets a spread of 0.5. Spread and lift must be set before
    // WhereIs, which reads the resulting position.
    if (const auto figure = FigureOf(column.Body, *RectTransform())) {
      column.First->SetSpread(figure->Height / column.BodyHeight);
    }
    column.First->SetLift(column.First->Lift() * kept);
    const engine::Rect area = WhereIs(column);
    if (SharedArea(area, screen) == 0) {
      column.First->SetLift(0);  // its unit is out of the picture
      continue;
    }
    seen.push_back(&column);
    // The flag is used up only here, after the check for the screen, so a column that is out of
    // the picture keeps it.
    areas.push_back({area, std::exchange(column.IsNew, false)});
  }
  // Only the change in height is carried over into the lift: an area pushed from Y 40 to 55 adds
  // 15. The indices of seen, areas and before have to match.
  const std::vector<FloatingArea> before = areas;
  KeepApart(areas, HeaderPanels());
  for (size_t i = 0; i < seen.size(); i++) {
    BattleHudComponent& text = *seen[i]->First;
    text.SetLift(text.Lift() + areas[i].Area.Y - before[i].Area.Y);
  }
}

void BattleHudController::AnimationLogic(const BattlePawn& pawn, const HudData& hudData, engine::Vec2 offset) {
  Column column;
  int line = 0;
  for (const EffectLogText& text : hudData.EffectLogTexts) {
    auto piece = engine::As<BattleHudComponent>(text.HudUi);
    // A missing piece takes up no line, so those after it move up without a gap.
    if (!piece) continue;
    Fill(*piece, text.Texts);
    // A drop is placed by its own target and never becomes the head of a column, so no room is
    // sought for it.
    if (hudData.Kind == ComponentKind::Drop) {
      FillDrop(*piece, pawn);
    } else if (column.First) {
      // Lower lines are children of the first piece, so moving that one moves the whole column.
      // With a default size of 30, the third line lies at -60.
      const engine::Vec2 place{0, -_defaultTextSize * line};
      piece->SetParentInit(column.First->Transform()).SetPosition(place);
      column.Area = Around(column.Area, Moved(AreaOf(*piece), place));
    } else {
      column.First = piece;
      column.Area = AreaOf(*piece);
    }
    piece->ApplyFitSize();
    // Each line starts one delay after the line above it: the third waits for two.
    SetAnimation(text, hudData.Kind, _subTriggerDelay * line++);
  }
  if (column.First) Place(column, pawn, hudData.Kind, offset);
}

void BattleHudController::Place(Column column, const BattlePawn& pawn, ComponentKind kind, engine::Vec2 offset) {
  column.First->SetPosition(FindRoom(column.Area, pawn, kind, PlacesFor(pawn, kind, offset)));
  const auto figure = FigureOf(pawn->Puppet, *RectTransform());
  // Only these columns remember a body, and so have something to follow as the camera comes closer
  // or draws back.
  if (kind == ComponentKind::Text && figure) {
    column.Body = pawn->Puppet;
    column.BodyHeight = figure->Height;
  }
  // Added after the search, or the column would be an obstacle to itself.
  _columns.push_back(column);
  // Behind the HUDs of the units, on which the texts hang.
  _cameraMoves.Subscribe(DirectionUtility::BattleBrain()->Moved(), *this, [this] { KeepTextsApart(); });
}

// A name hangs over the gauge, since beside it would lie the face. Numbers may stand anywhere on the body.
std::vector<engine::Vec2> BattleHudController::PlacesFor(const BattlePawn& pawn, ComponentKind kind,
                                                         engine::Vec2 offset) const {
  constexpr float girl = 215;  // as the resting camera sees her; the offset is made for her
  constexpr float across = 30, up = 20;
  const std::optional<engine::Rect> figure = FigureOf(pawn->Puppet, *RectTransform());
  const float height = figure ? figure->Height : girl;
  // Scales the offset with the figure: seen at a height of 430, twice the resting one, (20, -50)
  // becomes (40, -100).
  engine::Vec2 first = offset * (height / girl);
  float lowest = -0.9f * height, highest = 0;
  if (kind == ComponentKind::Skill) {
    const engine::RectTransform& gauge = *pawn->UnitHudComponent->Base();
    // Names start above the upper edge of the gauge and may rise 120 units from there.
    lowest = gauge.LocalPosition().y + gauge.Rect().Top() + _nameRise;
    highest = lowest + 6 * up;
    first = {0, lowest};
  }
  // The preferred place goes first: FindRoom measures distances from it, and it wins when costs
  // are equal. The grid adds nine columns, from -120 to 120, for every 20 units of height.
  std::vector<engine::Vec2> places{first};
  for (float y = lowest; y <= highest; y += up) {
    for (int column = -4; column <= 4; column++) places.push_back({across * column, y});
  }
  return places;
}

engine::Vec2 BattleHudController::FindRoom(const engine::Rect& column, const BattlePawn& pawn, ComponentKind kind,
                                           std::vector<engine::Vec2> places) const {
  // A unit, a square unit of the screen or of another text, and to stand nearer to somebody else.
  constexpr float way = 12, hidden = 100, covered = 100, strange = 1e6f;
  const engine::Rect screen = RectTransform()->Rect();
  // Brings the hook into the controller's own space, in which all the rectangles here are
  // compared.
  const engine::Vec2 hook = Transform()->ToLocal(pawn->UnitHudComponent->Transform()->Position()).XY();
  const std::optional<engine::Rect> figure = FigureOf(pawn->Puppet, *RectTransform());
  // With no figure to judge by, or a hook off the screen, the search is skipped.
  if (!figure || !screen.Contains(hook)) return places.front();
  std::vector<engine::Rect> others;
  for (const BattlePawn& unit : Query()->GetAllPawns()) {
    if (auto other = FigureOf(unit->Puppet, *RectTransform()); other && unit != pawn) others.push_back(*other);
  }
  // A place is strange if any other figure is nearer to it than the unit's own, as the text would
  // seem to belong to that one.
  auto isStrange = [&](engine::Vec2 place) {
    const float distance = DistanceTo(*figure, place);
    return std::ranges::any_of(others, [&](auto& other) { return DistanceTo(other, place) < distance; });
  };
  std::vector<Obstacle> obstacles;
  for (const Column& other : _columns) obstacles.push_back({WhereIs(other), covered});
  // In a skill the camera comes close to whom it names.
  const bool isAlone = kind == ComponentKind::Skill && !Query()->IsWaveBeginTurn();
  if (!isAlone) std::ranges::copy(UnitsAround(pawn), std::back_inserter(obstacles));

  const std::vector<engine::Rect> panels = HeaderPanels();
  // The cheapest place wins. Standing 50 units away costs 600, as much as 6 square units off the
  // screen or covering another text, or 300 square units of another unit's gauge. A strange place
  // costs as much as 10,000 hidden square units.
  auto costOf = [&](engine::Vec2 place) {
    engine::Rect area = Moved(column, hook + place);
    PutUnder(panels, area);  // as it is going to be seen
    // Works the first line's place back from the area, which PutUnder may have moved. The lower
    // edge is tested as well, so that a long column doesn't end beside somebody else.
    const engine::Vec2 first{hook.x + place.x, area.Y - column.Y};
    float cost = engine::Distance(place, places.front()) * way;
    cost += (area.Width * area.Height - SharedArea(area, screen)) * hidden;
    for (const Obstacle& obstacle : obstacles) cost += SharedArea(area, obstacle.Area) * obstacle.Worth;
    const engine::Vec2 last{first.x, area.Y};
    return cost + (isStrange(first) || isStrange(last) ? strange : 0);
  };
  constexpr float margin = 8;
  // Keeps half the column's width and the margin inside the screen: with a left edge of -400, a
  // width of 100 and a hook at -300, places start at -42. The preferred place is clamped too, so
  // distances count from where it can really stand.
  const float reach = column.Width / 2 + margin, least = screen.X + reach - hook.x,
              most = screen.Right() - reach - hook.x;
  for (engine::Vec2& place : places) place.x = engine::Clamp(place.x, least, most);
  return *std::ranges::min_element(places, {}, costOf);
}

engine::Rect BattleHudController::WhereIs(const Column& column) const {
  // The area is relative to the first piece, whose actual position already includes spread and
  // lift.
  return Moved(column.Area, Transform()->ToLocal(column.First->Transform()->Position()).XY());
}

std::vector<engine::Rect> BattleHudController::HeaderPanels() const {
  const engine::Rect screen = RectTransform()->Rect();
  // The two upper corners. Rectangles start at their lower edge, so a panel 40 high under a top of
  // 300 has its Y at 260.
  return {{screen.X, screen.Top() - _wavePanel.y, _wavePanel.x, _wavePanel.y},
          {screen.Right() - _elementPanel.x, screen.Top() - _elementPanel.y, _elementPanel.x, _elementPanel.y}};
}

std::vector<BattleHudController::Obstacle> BattleHudController::UnitsAround(const BattlePawn& pawn) const {
  constexpr float gauge = 2, body = 2, face = 2, ownFace = 0.6f;
  std::vector<Obstacle> obstacles;
  for (const BattlePawn& unit : Query()->GetAllPawns()) {
    const engine::RectTransform& bar = *unit->UnitHudComponent->Base();
    const engine::Vec3 middle = Transform()->ToLocal(bar.ToWorld(engine::Vec3(bar.Rect().Center())));
    // A gauge that is switched off takes no room.
    if (bar.SceneObject()->IsActive()) obstacles.push_back({Around(middle, bar.Rect().Size()), gauge});
    const std::optional<engine::Rect> figure = FigureOf(unit->Puppet, *RectTransform());
    if (!figure) continue;
    // The band from 40% to 85% of the figure's height: 80 to 170 for one that is 200 high and
    // starts at 0.
    const engine::Rect head{figure->X, figure->Y + 0.4f * figure->Height, figure->Width, 0.45f * figure->Height};
    obstacles.push_back({head, unit == pawn ? ownFace : face});
    // Added to the face, so covering another unit's face counts 4 for each square unit. The unit's
    // own body costs nothing outside its face.
    if (unit != pawn) obstacles.push_back({*figure, body});
  }
  return obstacles;
}

void BattleHudController::Fill(BattleHudComponent& piece, const Text& text) const {
  const BattleHudFontSetting::HudFontSetting& font = FontParameter->Find(text.EffectLogTextKind);
  // Clear has to come first, since it would wipe the text and colours set after it.
  piece.Clear().SetText(text.Text).SetVerticalColor(font.ColorTop, font.ColorBottom).SetFontSize(font.Size);
  piece.SetOutline(font.OutlineColor, font.OutlineWidth).SetSortingOrder(font.SortingOrder);
}

void BattleHudController::FillDrop(BattleHudComponent& piece, const BattlePawn& pawn) const {
  auto drop = engine::As<BattleDropHudComponent>(engine::Ref<BattleHudComponent>(piece));
  // Without a dropped item the piece is left blank, but it still runs through its animation and
  // back to the pool.
  if (!drop || !pawn->DropItem) {
    piece.Clear();
    return;
  }
  const BattleHudFontSetting::HudFontSetting& font = FontParameter->ForDrops();
  drop->SetTarget(pawn->DropItem->Transform()).SetImage(pawn->DropItem->Sprite, pawn->DropItem->Size2D, 1);
  // Replaces the colours that Fill has chosen by kind; the number it wrote stays.
  drop->SetColor(font.ColorTop, font.OutlineColor);
}

void BattleHudController::SetAnimation(const EffectLogText& text, ComponentKind kind, float delay) {
  // The asset outlives the timers.
  const AnimationParam* profile = &AnimationParameter->Find(engine::NameOf(text.Texts.EffectLogTextKind));
  // Holds the piece by value, because the entry that the text belongs to is gone when the timer
  // fires. Giving up the room and returning the piece are separate timers, both counted from the
  // start of the animation.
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
  // The unit's data changes when its entry is shown, not when the log arrives.
  if (hudData.UnitResponse.Has()) Query()->UpdatePawnDataByUnitData(hudData.UnitResponse);
  if (!pawn->Puppet) return;  // closed between two waves
  auto has = [&](HudTextKind kind) {
    return std::ranges::any_of(hudData.EffectLogTexts,
                               [=](const EffectLogText& text) { return text.Texts.EffectLogTextKind == kind; });
  };
  // The two are tested separately, so an entry with both kinds plays both reactions.
  if (has(HudTextKind::Critical)) pawn->Puppet->PlayCritical();
  if (has(HudTextKind::CannotRebirth)) pawn->Puppet->PlayAntiReviveHit();
}
