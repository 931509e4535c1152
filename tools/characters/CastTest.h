/*
 * Gives the tests of the cast one shown puppet at a time, and looks up the costumes, skins,
 * motions and owners that belong to a name. The Show methods wait for the puppet manager to create
 * a puppet and hand it to Take, which removes the last one and stores the new one in _puppet.
 * ForEachOwnerOfMotions builds on them to bring a fitting figure on stage for each set of motions.
 */
#pragma once
#include "engine/animation/Clip.h"
#include "game/puppet/assets/CharacterSetRack.h"
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/model/creature/MascotPuppet.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"

// The generated cast as the game's puppets, one at a time.
class CastTest : public PuppetTest {
protected:
  using Names = std::vector<std::string>;

  static Corvane::Core3d::Dresser& Racks() { return PuppetManager::Dresser(); }
  static Names Skins(const std::string& creature) {
    const OneSkinData::DataHolder& skins = Racks().OneSkin().Data();
    // An unknown creature makes at() throw, so a new one has to be added here.
    const std::map<std::string, Names> lists{{"siren", NamesOf(skins.Sirens)}, {"arachne", NamesOf(skins.Arachne)},
                                             {"drake", NamesOf(skins.Drake)},  {"bit", NamesOf(skins.Bit)},
                                             {"omnis", NamesOf(skins.Omnis)},  {"awabi", NamesOf(skins.Awabi)}};
    return lists.at(creature);
  }
  // Of a costume or of the motions of a person: her number ends the name.
  static engine::Rec<CharacterSetData::Entity> OwnerOf(const std::string& name) {
    CharacterSetRack& sets = Racks().CharacterSet();
    // The last two characters are a hexadecimal number counted from 1: "c_ur0c" gives 12 and so
    // index 11, "en_imp02" gives index 1. A name without such an ending makes stoi throw.
    const int index = std::stoi(name.substr(name.size() - 2), nullptr, 16) - 1;
    return name.starts_with("en") ? sets.PickUpHumanoidEnemy(index) : sets.PickUpMagicalGirl(index);
  }
  // "ch" has those of all people.
  static Names MotionsOf(const std::string& owner) {
    Names motions = NamesOf(Racks().Motion().MotionSet());
    // The "@" closes the owner's name, so a longer name that merely begins with it does not match.
    // "ch" keeps "ch@bow_o", for example.
    std::erase_if(motions, [&](const std::string& name) { return !name.starts_with(owner + "@"); });
    return motions;
  }
  static engine::Ref<engine::Clip> Motion(const std::string& name) {
    Racks().DownloadMotion({name}, [](const std::string& error) { EXPECT_EQ(error, ""); });
    // Gives the download up to ten steps to arrive. After that the caller gets whatever PickUp
    // returns, found or not.
    for (int i = 0; i < 10 && !Racks().Motion().PickUp(name); i++) Step(1);
    return Racks().Motion().PickUp(name);
  }

  template <class T>
  engine::Ref<T> Show(const HumanoidPuppetOptions& options) {
    return Take(Await(Common::Puppet().CreateHumanoidPuppet<T>(options)));
  }
  void ShowCostume(const std::string& costume, bool isArmed = true, const std::string& element = "") {
    const HumanoidPuppetOptions options{OwnerOf(costume)->Name, costume, isArmed, costume.starts_with("en"), element};
    // The kind of puppet follows from the costume's name: those that begin with "en" become a
    // SimplePuppet, all others a FacialPuppet.
    if (options.IsEnemy) {
      Show<SimplePuppet>(options);
    } else {
      Show<FacialPuppet>(options);
    }
  }
  void ShowCreature(const std::string& creature, const std::string& skin, const std::string& element = "") {
    // These two have creators of their own that take just a skin, so `element` has no effect on
    // them.
    if (creature == "omnis") {
      Take(Await(Common::Puppet().CreateOmnisPuppet(skin)));
    } else if (creature == "awabi") {
      Take(Await(Common::Puppet().CreateAwabiPuppet(skin)));
    } else {
      Take(Await(Common::Puppet().CreateUniquePuppet({creature, "", skin, element})));
    }
  }
  // Shows somebody for each set of motions, and gives `look` the name of the set.
  void ForEachOwnerOfMotions(const std::function<void(const std::string&)>& look) {
    ShowCostume("c_unw01", false);
    look("ch");
    for (auto& girl : Racks().CharacterSet().MagicalGirls()) {
      // The group's number leads to the costume: "ch03" becomes "c_mag03".
      ShowCostume("c_mag" + girl->MotionGroup.substr(2));
      look(girl->MotionGroup);
    }
    ShowCostume("en_imp01");
    look("en01");
    for (auto& creature : Racks().CharacterSet().UniqueEnemies()) {
      // Takes the last skin, so each creature needs at least one.
      ShowCreature(creature->Name, Skins(creature->Name).back());
      look(creature->MotionGroup);
    }
  }

  // Null until the first Show. Transforms taken from it belong to this figure alone and must be
  // fetched again after the next one.
  engine::Ref<IPuppet> _puppet;

private:
  template <class T>
  engine::Ref<T> Take(const engine::Ref<T>& puppet) {
    // The new puppet already exists here, as it is awaited before Take is called; the old one goes
    // at once.
    if (_puppet) engine::DestroyNow(_puppet->SceneObject());
    _puppet = puppet;
    return puppet;
  }
};
