/*
 * Adds road steps that start a battle. Each sends its order to the server first and loads the
 * battle scene after that, so that the order is in place when the scene starts. OrderBattle serves
 * the two steps that name an id; the arena step passes its JSON on.
 */
#include "engine/files/Json.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "server/GameServer.h"
#include "tools/road/RoadWorld.h"

namespace {

using Define::Battle::BattleKind;

// "chief {"Seed": 3}" becomes {"Battle": {"Seed": 3, "Id": "chief"}}. Returns the id.
std::string OrderBattle(const char* order, const std::string& rest) {
  // Without a blank the whole text is the id, since substr takes npos as everything, and the
  // details are an empty object.
  size_t blank = rest.find(' ');
  std::string id = rest.substr(0, blank);
  auto details = engine::Json::Read<engine::JsonValue>(blank == rest.npos ? "{}" : rest.substr(blank + 1));
  details.Set("Id", id);
  RoadWorld::Current().Server().Control(engine::Json::Write(engine::JsonValue::Object({{order, details}})));
  return id;
}

// As the start screens do.
void EnterBattleScene(BattleKind kind) {
  Common::Data().BattleKind = kind;
  Common::Data().IsContinueSabbath = false;
  Common::SceneTransition().SetBattleKind(kind).LoadScene(Define::Scene::Battle);
}

void FightSample(engine::Player&, const std::string& rest) {
  // The order is sent while the argument is worked out, before the scene loads. An id that begins
  // with "arena" selects the other kind.
  EnterBattleScene(OrderBattle("Battle", rest).starts_with("arena") ? BattleKind::Sabbath : BattleKind::Quest);
}

void FightStage(engine::Player&, const std::string& rest) {
  OrderBattle("Stage", rest);
  EnterBattleScene(BattleKind::Quest);
}

void FightInArena(engine::Player&, const std::string& json) {
  // The text goes in unparsed, so it has to be one whole JSON value: {"Seed": 3} gives
  // {"ArenaBattle":{"Seed": 3}}.
  RoadWorld::Current().Server().Control(R"({"ArenaBattle":)" + json + "}");
  EnterBattleScene(BattleKind::Sabbath);
}

const engine::RoadWords battleWords{{"battle", FightSample}, {"stage", FightStage}, {"arena battle", FightInArena}};

}  // namespace
