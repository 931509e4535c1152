// Strips of frames of all that is staged, in build/dev/shots/direction_*.png. They take a minute, and run when asked
// for: build/dev/tests --gtest_also_run_disabled_tests --gtest_filter='*DirectionFilm*'
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/battle/direction/DirectionTest.h"
#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"
#include "game/battle/direction/camera/SpecialPickupTimelineController.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/direction/end/BattleVictoryTimelineController.h"
#include "game/battle/direction/puppet/TearDropComponent.h"
#include "game/battle/direction/start/BattleStartMetamorphosisController.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/direction/start/PvPStartDirectionController.h"
#include "game/core/define/Name.h"
#include "game/net/records/Arena.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"

namespace {

// Stages a scene for each test and films it, with real scenery and light on top of what
// DirectionTest builds. The prefix DISABLED_ makes gtest pass over these tests unless disabled
// ones are asked for.
class DISABLED_DirectionFilm : public DirectionTest {
protected:
  void SetUp() override {
    // Chosen before the base SetUp, which already loads the player and the battle setup.
    _graphics = engine::GraphicsMode::Offscreen;
    DirectionTest::SetUp();
    _background = engine::SceneObject::New("stage")->Add<BackgroundController>();
    _background->Initialization();
    _background->Load("stage--forest");
    // The scenery has to be loaded before it is lit and shown, or the first film could begin on an
    // empty stage.
    Await(_background->LoadEndObservable());
    _background->ChangeCharacterLight(Common::Light().GetLight(Define::Name::Light::Battle));
    _background->Show();
    // The usual rate: 1.1 seconds of film are about 22 frames. Tests with long scenes lower it.
    _camera.SetFrameRate(20);
  }

  // The dress is the first part of the costume id: "c_mag" gives c_mag01, c_mag06, c_mag07 and
  // c_mag0a. The order matters, because the tests pick allies by index.
  static Units Party(const std::string& dress = "c_mag") {
    return {Heroine("iroha", dress + "01"), Heroine("ao", dress + "06"), Heroine("aka", dress + "07"),
            Heroine("hanabi", dress + "0a")};
  }
  // Four rivals, of three puppet kinds besides the two imps' SimplePuppet in all, with the drake
  // at index 2, where the tests look for it when they want a creature to cast or to fall.
  static Units Imps() {
    return {Enemy("en01", "en_imp01", Kind::SimplePuppet, 0.9f), Enemy("en02", "en_imp02"),
            Enemy("drake", "eu_dra01", Kind::DrakePuppet, 0.75f, Element::Water),
            Enemy("bit", "eu_bit01", Kind::BitPuppet)};
  }
  static CharacterSet Dragon() { return Enemy("drake", "eu_dra02", Kind::DrakePuppet, 1.3f, Element::Fire); }

  void Film(const std::string& name, float seconds) { _camera.Film("direction_" + name + ".png", seconds); }
  // As a battle plays it: bystanders go, and those who are hit flinch.
  void FilmSkill(const std::string& directionId, const engine::Ref<BattlePuppet>& trigger, const Puppets& targets,
                 const std::string& suffix = "", bool isDynamic = true) {
    // Trigger and targets on the same side mean a heal or a buff, for which nobody flinches. The
    // targets must not be empty, since the first one decides.
    bool isHelp = trigger->PlayerKind() == targets.front()->PlayerKind();
    for (const auto& puppet : _setup->BattlePuppets()) {
      // Only the dynamic camera moves between the figures, so with a static one everybody stays in
      // the picture.
      if (isDynamic && puppet != trigger && std::ranges::count(targets, puppet) == 0) puppet->Hide();
    }
    engine::Subscription hits = Hub().SkillTimelineEventTrigger().Subscribe(*_player, [&](auto state) {
      if (isHelp ||
          (state != TimelineController::EventState::Hit && state != TimelineController::EventState::HitTrigger))
        return;
      // The targets answer a hit here because no battle is there to do it; each returns to idle
      // when its damage motion is over.
      for (const auto& target : targets) target->PlaySyncDamage({*target, [target] { target->PlayIdle(); }});
    });
    float length = Cast(directionId, trigger, targets, isDynamic);
    Film(directionId + suffix, length);
    // The subscription outlives the film by 0.3 seconds, so that a late hit still reaches its
    // targets. It is disposed before the next skill, whose hits would otherwise also make these
    // targets flinch.
    _camera.Pass(0.3f);
    hits.Dispose();
    for (const auto& puppet : _setup->BattlePuppets()) puppet->Show();
  }

  engine::Player _camera{engine::ShotFolder()};
};

TEST_F(DISABLED_DirectionFilm, SkillsOfAllies) {
  Stage(Party(), Imps());
  FilmSkill("arts_fire", _allies[0], {_rivals[1]});
  // The suffix keeps the name apart, as direction_arts_water_static.png, and with isDynamic false
  // nobody is hidden.
  FilmSkill("arts_water", _allies[3], {_rivals[2]}, "_static", false);
  FilmSkill("multi_arts_fire", _allies[3], _rivals);
  FilmSkill("heal_water", _allies[1], _allies);
  FilmSkill("debuff_fire", _allies[2], _rivals);
}

TEST_F(DISABLED_DirectionFilm, SignatureSkills) {
  Stage(Party(), Imps());
  FilmSkill("bolt_water", _allies[1], {_rivals[0]});
  FilmSkill("bolt_dark", _rivals[1], {_allies[3]});
  FilmSkill("sweep_fire", _allies[2], _rivals);
  FilmSkill("comet_light", _allies[0], {_rivals[1]});
  FilmSkill("starfall_light", _allies[0], _rivals);
  FilmSkill("breath_water", _rivals[2], _allies);
}

TEST_F(DISABLED_DirectionFilm, Spells) {
  Stage(Party(), Imps());
  for (std::string element : {"neutral", "fire", "thunder", "water", "light", "dark"}) {
    _camera.Pass(0.1f);
    // Cast is called directly here, not through FilmSkill, so nobody is hidden and nobody
    // flinches. The film skips the first 1.7 seconds and takes the 1.1 after them.
    Cast("magic_" + element, _allies[0], _rivals, false);
    _camera.Pass(1.7f);
    Film("spell_" + element, 1.1f);
    _camera.Pass(0.3f);
  }
}

TEST_F(DISABLED_DirectionFilm, SkillsOfAndOnCreatures) {
  // The dragon stands between two imps, so _rivals[1] is the creature in all the calls below,
  // first as a target and then as the one who acts.
  Stage(Party(), {Enemy("en01", "en_imp01"), Dragon(), Enemy("en02", "en_imp02")});
  FilmSkill("magic_light", _allies[0], _rivals);
  FilmSkill("arts_thunder", _allies[1], {_rivals[1]});
  FilmSkill("arts_dark", _rivals[0], {_allies[2]});
  FilmSkill("arts_neutral", _rivals[1], {_allies[0]});
  FilmSkill("comet_fire", _rivals[1], {_allies[3]});
  FilmSkill("breath_fire", _rivals[1], _allies);
  // The dragon is both trigger and target, so FilmSkill takes it for help and lets nobody flinch.
  FilmSkill("buff_fire", _rivals[1], {_rivals[1]});
}

TEST_F(DISABLED_DirectionFilm, Openings) {
  using enum Define::Timeline::BattleStartCameraKind;
  for (auto kind : {StartMetamorphosisKind::Multiple, StartMetamorphosisKind::Single}) {
    // The party is staged anew for each kind, since the transformation before has already changed
    // its costumes. Several imps go with Multiple, the dragon alone with Single.
    Stage(Party("c_unw"), kind == StartMetamorphosisKind::Multiple ? Imps() : Units{Dragon()});
    BattleStartMetamorphosisController::Allies allies;
    for (int i = 0; i < std::ssize(_allies); i++) {
      // Party() with its default dress names the costume to change into, so the ally in c_unw01
      // ends in c_mag01. The cast gives the four allies the element values 2 to 5, a different one
      // for each.
      allies.push_back({_allies[i], "", Party()[i].CostumeId, i, static_cast<Element>(i + 2)});
    }
    std::string name(engine::NameOf(kind));
    _player->BattleStartMetamorphosisController()
        ->SetRandom(false, kind, 0, 3)
        .SetDirection(allies, _rivals, None)
        .Play();
    Film("transformation_" + name, 2);
    bool isBoss = kind == StartMetamorphosisKind::Single;
    BattleStartTimelineController& start = *_player->BattleStartTimelineController();
    start.SetInitializeWave("ほたるの小道", 1, 3)
        .SetNextWave(2)
        .SetTimeline(isBoss ? Drake : Humanoid)
        .SetStartEffect(isBoss)
        .Play();
    // The opening of a boss is filmed for twice as long, 4.4 seconds against 2.2.
    Film(isBoss ? "start_boss" : "start", isBoss ? 4.4f : 2.2f);
  }
}

TEST_F(DISABLED_DirectionFilm, ChoosingAndPickUps) {
  Stage(Party(),
        {Enemy("siren", "eu_sir01", Kind::SirenPuppet), Dragon(), Enemy("arachne", "eu_arc01", Kind::ArachnePuppet)});
  // One unit of each side: an ally and the dragon.
  for (const auto& unit : {_allies[1], _rivals[1]}) {
    _player->SpecialPickupTimelineController()
        ->SetTimeline(unit, Define::Battle::CameraMode::Dynamic, Element::Water, true)
        .Play();
    Film("pickup_" + unit->UnifiedName(), 1.1f);
  }
  // Each choice below is filmed for 22 seconds, which at this rate makes about 88 frames instead
  // of 440.
  _camera.SetFrameRate(4);
  // Position numbers count from 1, so these are the first and the last of the four allies.
  for (int position : {1, 4}) {
    _player->SidereonDynamicTimelineController()->SetRandom(true).PlayRandomSequenceCameraWork(_allies, _rivals,
                                                                                               position);
    Film("choosing_" + std::to_string(position), 22);
    // The sequence of shots goes on until it is stopped, and would run into the next one.
    _player->SidereonDynamicTimelineController()->Stop();
  }
}

TEST_F(DISABLED_DirectionFilm, StatesAndFalling) {
  using enum Define::Battle::StatusEffects;
  Stage(Party(), Imps());
  const Puppets& all = _setup->BattlePuppets();
  int next = 0;
  // Eight states for eight puppets, allies first: Burn goes to _allies[0], Confusion to
  // _allies[3], Stun to _rivals[0] and Poison to _rivals[3]. A smaller party or an added state
  // would run past the end of the list.
  for (auto status : {Burn, Paralysis, Freeze, Confusion, Stun, Sleep, Brand, Poison})
    all[next++]->PlayStatusEffect(status);
  _allies[0]->PlayBarrierLoopEffect();
  _camera.Pass(2);
  _camera.Shot("direction_states.png", engine::ScreenMotion::Moves);
  _allies[0]->PlayBarrierBreakEffect();
  // The loops of the states go before the falling is filmed, so that the film shows only the
  // effects that follow.
  for (const auto& puppet : all) puppet->ReturnAllLoopEffect(true);
  // Index 2 of either side: a heroine and the drake fall together, so one film shows both.
  for (const auto& puppet : {_allies[2], _rivals[2]}) {
    puppet->PlayExtinctionEffect();
    puppet->PlayDeath();
    puppet->Hide(BattlePuppet::Easing::EaseOutSine, 1);
  }
  _rivals[0]->PlayCritical();
  _rivals[3]->HideWithAntiRevive();
  _allies[3]->PlayReviveEffect();
  auto tear = Add<TearDropComponent>("Prefab/battle/tear_drop");
  tear->SetCurrentCamera(Common::Camera().GetCamera(Define::Name::Camera::Battle))
      .SetScaleSize(0.7f)
      .Play({0.75f, 1.5f, 1});
  Film("falling", 1.2f);
}

TEST_F(DISABLED_DirectionFilm, Endings) {
  Stage(Party(), {Enemy("en01", "en_imp01")});
  // The victory is filmed without the beaten rival in view.
  _rivals[0]->Hide();
  _camera.SetFrameRate(10);
  BattleVictoryTimelineController& victory = *_player->BattleVictoryTimelineController();
  for (auto kind : engine::EnumValues<VictoryDirectionKind>()) {
    victory.SetRandom(false, kind, 0, 2)
        .SetVictoryCameraWork(_allies)
        .BindFixedPointCamera(Hub().CurrentFixedPointCamera())
        .Play();
    Film("victory_" + std::string(engine::NameOf(kind)), 3.3f);
    // Each kind is stopped before the next one is set on the same controller.
    victory.Stop();
  }
  _player->BattleDefeatDirectionController()->Play();
  Film("defeat", 2.8f);
  _player->BattleDefeatDirectionController()->Hide();

  using CorvaneServer::CharacterKind;
  constexpr auto npc = CorvaneServer::SabbathUserKind::Npc;
  PvPStartDirectionController& faceOff = *_player->PvPStartDirectionController();
  faceOff.SetScore(1240, 0, npc).SetAka("星をさがす子", "", npc).SetUserName("ほしみ", "かがみの精", npc);
  faceOff.SetUserIcon("ui--user_icon--iroha", "ui--user_icon--eriza")
      .SetRankIcon("ui--user_icon--ao", "ui--user_icon--aka");
  // Both puppets have to be there before the face-off plays. The wait gives up after 15 seconds
  // and fails the test.
  SecondsUntil(faceOff.LoadPuppet({CharacterKind::Iroha, "c_ur01", 2}, {CharacterKind::Eriza, "c_sr08", 0}));
  faceOff.Play();
  Film("face_off", 2.1f);
}

}  // namespace
