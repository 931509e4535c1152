/*
 * Turns the cast, its costumes, motions and props into files by listing one job for each piece and
 * then running them in parallel. Since the jobs have no fixed order, none may rely on a file that
 * another writes.
 */
#include "tools/characters/CharacterFiles.h"

#include "tools/characters/bundles/Bundles.h"
#include "tools/characters/bundles/FaceBundles.h"
#include "tools/characters/bundles/Mannequin.h"
#include "tools/content/InParallel.h"

namespace characters {

void MakeCharacters(const std::filesystem::path& folder) {
  std::vector<std::function<void()>> jobs;
  for (auto write : {WriteWeaponRack, WriteMannequin, WritePresets, WriteMotionTables, WriteTemplates,
                     WriteSharedFacePictures, WriteFaceMotions, WriteExHeadParts}) {
    // `write` is copied because the loop variable is gone when the job runs; `folder` outlives the
    // jobs and is taken by reference.
    jobs.push_back([&, write] { write(folder); });
  }
  for (const Creature* creature : Creatures()) jobs.push_back([&, creature] { WriteSkins(folder, *creature); });
  for (const Person& person : Cast()) {
    jobs.push_back([&] { WriteFaces(folder, person); });
    jobs.push_back([&] { WriteHair(folder, person, false); });
    // An imp gets only the first of the two sets of hair.
    if (!person.IsImp()) jobs.push_back([&] { WriteHair(folder, person, true); });
  }
  for (const Costume& costume : Wardrobe()) jobs.push_back([&] { WriteCostume(folder, costume); });
  for (const Repertoire& repertoire : Repertoires()) jobs.push_back([&] { WriteMotions(folder, repertoire); });
  for (const Prop& prop : MakeProps()) jobs.push_back([&, prop] { WriteProp(folder, prop); });
  content::InParallel(jobs.size(), [&](size_t i) { jobs[i](); });
}

}  // namespace characters
