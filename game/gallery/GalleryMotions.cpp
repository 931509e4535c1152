/*
 * Plays body motions on the puppets of the page and sets their speed. Clips and sequences are
 * looked up in the motion rack and go to humanoids only. Battle motions, the end of a loop and the
 * speed go through the common puppet interface, and so reach creatures too.
 */
#include "game/gallery/GalleryMotions.h"

#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"

REGISTER(GalleryMotions);

namespace {

// The clips are made for the skeleton of people.
std::vector<GalleryPage::Place*> HumanoidsOf(GalleryPage& page) {
  std::vector<GalleryPage::Place*> places = page.Places();
  // Works on a copy of the list; the page keeps its places.
  std::erase_if(places, [](GalleryPage::Place* place) { return !engine::As<IHumanoidPuppet>(place->Puppet); });
  return places;
}

}  // namespace

void GalleryMotions::PlayIdle(const std::string& clip) {
  for (GalleryPage::Place* place : HumanoidsOf(Page())) {
    // Looked up for each place, since "{xx}" gives each member another name. Whoever has no such
    // clip goes on with the present motion.
    if (auto idle = Reference::Dresser().Motion().PickUp(place->Personal(clip))) {
      place->Puppet->PlayIdle(idle, {}, true, 0);
    }
  }
}

void GalleryMotions::PlayOnce(const std::string& clip) {
  constexpr float fadeLength = 0.3f;
  for (GalleryPage::Place* place : HumanoidsOf(Page())) {
    if (auto once = Reference::Dresser().Motion().PickUp(place->Personal(clip))) {
      place->Puppet->PlayOneShotMotion(once, {}, true, MotionController::AnimationWrapMode::Once, 0, fadeLength);
    }
  }
}

void GalleryMotions::PlaySequence(const std::string& name) {
  for (GalleryPage::Place* place : HumanoidsOf(Page())) {
    place->Puppet->PlaySequentialMotion(Reference::Dresser().Motion().GetSequentialMotion(name), {});
  }
}

void GalleryMotions::EndLoop() {
  for (GalleryPage::Place* place : Page().Places()) place->Puppet->SequentialLoopNext();
}

void GalleryMotions::Fight(const std::string& motion) {
  using Play = void (IPuppet::*)(engine::Callback, bool, float);
  // The type Play picks, among overloads of one name, the one that takes no clip. Other names than
  // these make the lookup with at() throw, except "breakdown", which is replaced beforehand.
  static const std::map<std::string, Play> plays{{"idle", &IPuppet::PlayIdle},     {"arts", &IPuppet::PlayArts},
                                                 {"magic", &IPuppet::PlayMagic},   {"support", &IPuppet::PlaySupport},
                                                 {"damage", &IPuppet::PlayDamage}, {"death", &IPuppet::PlayDeath}};
  // "breakdown" sets the state and plays "damage"; every other motion, "idle" for instance, clears
  // the state again.
  bool isBreak = motion == "breakdown";
  for (GalleryPage::Place* place : Page().Places()) {
    // A broken one goes down when the blow has passed.
    place->Puppet->SetBreakdown(isBreak);
    (*place->Puppet.*plays.at(isBreak ? "damage" : motion))({}, true, 0);
  }
}

void GalleryMotions::SetSpeed(const std::string& speed) {
  // Text that is no number means normal speed, 1.
  float factor = engine::ParseFloat(speed).value_or(1);
  for (GalleryPage::Place* place : Page().Places()) {
    if (factor == 0) {
      place->Puppet->PauseAnimation();
    } else {
      // Wakes one that was paused before: after "0", a "0.5" lets it run on at half speed.
      place->Puppet->RestartAnimation();
      place->Puppet->ChangeSpeed(factor);
    }
  }
}
