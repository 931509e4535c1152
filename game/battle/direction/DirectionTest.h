/*
 * Builds the stage for tests of battle directions: the battle player and the battle setup are
 * cloned from their prefabs, joined, and filled with puppets. SetUp makes both; a test then calls
 * Stage, which leaves the puppets in _allies and _rivals, and starts a skill with Cast or a
 * direction of its own on _player. Time moves only when the test steps the app, mostly through
 * SecondsUntil. Stage has to come first, since Cast and the cameras work on the puppets that it
 * leaves.
 */
#pragma once
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/SkillDirectionStore.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/setup/BattleSetup.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/Converter.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/stage/scenery/BackgroundController.h"

// The stage manager and real puppets, without a battle around them.
class DirectionTest : public PuppetTest {
protected:
  using Kind = Define::Puppet::PuppetKind;
  using Side = Define::Battle::PlayerKind;
  using Element = CorvaneServer::OrvoElementKind;
  using Puppets = PuppetSetup::Puppets;
  using Units = std::vector<CharacterSet>;

  void SetUp() override {
    PuppetTest::SetUp();
    _player = Add<BattleTimelinePlayer>("Prefab/battle/battle_player");
    // The player makes its directions in a routine, so it is shown and used only after it has told
    // that it is ready.
    Await(_player->IsReadyAsObservable());
    _player->Show();
    _setup = Add<BattleSetup>("Prefab/battle/battle_setup");
    _setup->Show();
    // Joins the two prefabs: the player stages its skills with the puppets of this setup.
    _player->SetPuppetSetup(_setup->PuppetSetup());
    Hub().OnFinishedAsObserverable().Subscribe(*_player, [this] { _finishes++; });
  }

  template <class T>
  static engine::Ref<T> Add(const std::string& path) {
    engine::Ref<T> part = engine::Clone(engine::Resources::Load<T>(path));
    part->Initialization();
    return part;
  }

  static CharacterSet Heroine(const std::string& name, const std::string& costume) {
    return {.PuppetKind = Kind::BurstPuppet, .UnifiedName = name, .CostumeId = costume};
  }
  static CharacterSet Enemy(const std::string& name, const std::string& costume, Kind kind = Kind::SimplePuppet,
                            float scale = 1, Element element = Element::Dark) {
    return {.PuppetKind = kind,
            .IsEnemy = true,
            .UnifiedName = name,
            .CostumeId = costume,
            .Element = element,
            .Scale = scale};
  }

  // In place of those who stand there.
  void Stage(const Units& allies, const Units& rivals) {
    // Puppets of an earlier Stage are closed first, so a test may stage several times.
    for (const auto& puppet : _setup->BattlePuppets()) puppet->Close();
    Units units;
    for (Side side : {Side::Ally, Side::Rival}) {
      int position = 0;
      for (CharacterSet unit : side == Side::Ally ? allies : rivals) {
        unit.PlayerKind = side;
        // Positions start again at 1 on each side, while unit ids run on through both: after four
        // allies, the first rival has position 1 and unit id 5.
        unit.PositionNumber = ++position;
        unit.UnitId = static_cast<int>(units.size()) + 1;
        unit.CharacterKind = Converter::Battle::GetCharacterKind(unit.UnifiedName);
        units.push_back(unit);
      }
    }
    // One letter for each unit, so four allies give "SSSS".
    _setup->SetupFormation(std::string(allies.size(), 'S'), std::string(rivals.size(), 'S'));
    // A fatal assertion returns from Stage only, not from the test that called it, and needs a
    // function that returns void.
    ASSERT_TRUE(Await(_setup->SetWavePuppet(units)));
    const Puppets& all = _setup->BattlePuppets();
    // The list is cut by the number of allies, which relies on its keeping the order of the units:
    // allies first, then rivals.
    _allies.assign(all.begin(), all.begin() + std::ssize(allies));
    _rivals.assign(all.begin() + std::ssize(allies), all.end());
    // Comes last, because the resting camera is chosen by the puppets that now stand there.
    Hub().SetFixedPointCameraGroup(Converter::CameraWork::GetFixedPointKind("", all));
  }
  void StageDuel() { Stage({Heroine("iroha", "c_mag01")}, {Enemy("en01", "en_imp01")}); }

  // By a row of the direction tables; gives its length.
  float Cast(const std::string& directionId, const engine::Ref<BattlePuppet>& trigger, const Puppets& targets,
             bool isDynamic = true) {
    SkillDirectionStore::Row row = Common::Master().SkillDirection->GetSkillDirection(directionId);
    _player->SetTimeline({.Trigger = trigger,
                          .Targets = targets,
                          .Kind = Converter::Battle::GetDirectionSkillKind(row->SkillKind),
                          .IsAvailableCameraMode = isDynamic,
                          .Optional = row->SceneId});
    // No HUD plays here, so each phase of the skill is passed straight on as an event of the
    // timeline. This is how those who listen to the hub hear of a hit.
    Hub().SetPlayableHud({*_player, [this](PlayableHudClip::Kind kind) {
                            // The phases of the HUD and the first events have the same order.
                            Hub().NotifierSkillTimelineEvent(static_cast<TimelineController::EventState>(kind));
                          }});
    return _player->SetImpactEffect(*row, targets, trigger).SetBackgroundFader(_background).Play();
  }

  // Steps until it holds, and gives the seconds that this took.
  static float SecondsUntil(const std::function<bool()>& isDone, float frame = 1 / 60.0f) {
    // The condition is tested before each step, so one that already holds costs 0 seconds. After
    // 15 seconds, which are 900 steps of 1/60 or 60 of a quarter, the wait ends and the test
    // fails. The condition is asked once more at the end, so it must bear being called again.
    constexpr float longest = 15;
    float seconds = 0;
    for (; seconds < longest && !isDone(); seconds += frame) engine::App::Step(frame);
    EXPECT_TRUE(isDone());
    return seconds;
  }
  static float SecondsUntil(const engine::Stream<>& notice, float frame = 1 / 60.0f) {
    bool hasCome = false;
    // Subscribed only now, so call this right after Play. The subscription is disposed before the
    // return because its callback writes to a local flag.
    engine::Subscription waiting = notice.Subscribe(engine::App::Owner(), [&] { hasCome = true; });
    float seconds = SecondsUntil([&] { return hasCome; }, frame);
    waiting.Dispose();
    return seconds;
  }

  TimelineController& Hub() const { return *_player->TimelineController(); }

  engine::Ref<BattleTimelinePlayer> _player;
  engine::Ref<BattleSetup> _setup;
  engine::Ref<BackgroundController> _background;
  Puppets _allies, _rivals;
  int _finishes = 0;  // that the hub has told of
};
