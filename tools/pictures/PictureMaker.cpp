/*
 * Brings a programme of orders to the target in three steps: photos, prints made from them, and
 * the delivery of the prints with a sheet. The steps meet in the cache, where the name of each
 * result follows from what it was made of, so that only missing ones are made. Photos come from
 * forked processes, prints from parallel work within this one. A failed order adds a line to the
 * shared list of faults and the rest goes on.
 */
#include "tools/pictures/PictureMaker.h"

#include <sys/wait.h>
#include <unistd.h>

#include <set>

#include "tools/content/InParallel.h"
#include "tools/content/ReadFile.h"
#include "tools/pictures/PictureSheet.h"
#include "tools/pictures/Studio.h"

namespace fs = std::filesystem;

namespace pictures {

// The text of Pictures/version is part of each photo's recipe, so changing it renews all photos,
// and with them the prints. The faults start with those of the programme, which therefore has to
// be declared before them.
PictureMaker::PictureMaker(const fs::path& content, const fs::path& figures, fs::path target)
    : _target(std::move(target)),
      _version(content::ReadFile(content / "Pictures/version")),
      _programme(content),
      _figures(figures),
      _faults(_programme.Faults()) {}

std::vector<std::string> PictureMaker::Make() {
  fs::remove_all(_target);
  fs::create_directories(_target);
  TakePhotos();
  Deliver(MakePrints());
  // Comes last: by now what this run needs has a fresh time of use.
  _cache.RemoveOld();
  return _faults;
}

fs::path PictureMaker::PhotosOf(const Order& order) const {
  return _cache.PathOf(_version + order.Sitting.Text() + _figures.HashFor(order.Sitting));
}

// The engine draws on one thread, so each core gets a process.
void PictureMaker::TakePhotos() {
  std::set<fs::path> all;  // equal sittings share their photos
  std::vector<const Order*> missing;
  for (const Order& order : _programme.Orders()) {
    const fs::path photos = PhotosOf(order);
    // The insertion comes first, so that of several orders with one path a single one is
    // photographed. Two processes would otherwise fill the same folder.
    if (all.insert(photos).second && !PictureCache::Has(photos)) missing.push_back(&order);
  }
  if (missing.empty()) return;
  std::printf("Photographing %zu of %zu figures\n", missing.size(), all.size());
  std::fflush(stdout);

  std::map<pid_t, size_t> running;
  auto setOf = [this](size_t index) { return _target / ("set" + std::to_string(index)); };
  // Starts processes while there are both orders and free cores, else waits for one to end. With 4
  // cores and 6 missing sittings, four start at once and the other two each follow when one ends.
  for (size_t next = 0; next < missing.size() || !running.empty();) {
    if (next < missing.size() && running.size() < std::max(1u, std::thread::hardware_concurrency())) {
      const pid_t process = fork();
      if (process < 0) throw std::runtime_error("no process can be started");
      // The child must not return into this loop, and _exit also spares it the exit handlers
      // copied from the parent.
      if (process == 0) _exit(HoldSitting(*missing[next], setOf(next)));
      running[process] = next++;
      continue;
    }
    int status = 0;
    const size_t ended = running.extract(wait(&status)).mapped();
    // Read before the set is removed. A process that died from a signal wrote no reason, which is
    // how a crash is told from a reported fault.
    const std::string reason = content::ReadFile(setOf(ended) / "fault");
    if (status != 0) _faults.push_back(missing[ended]->Name + ": " + (reason.empty() ? "the studio crashed" : reason));
    fs::remove_all(setOf(ended));
  }
}

// Runs in the child, whose memory the parent does not see: photos go back through the cache, and
// the reason for a failure through a file in the set.
int PictureMaker::HoldSitting(const Order& order, const fs::path& set) const {
  setenv("LP_NUM_THREADS", "0", true);  // the software renderer would take all cores in every process
  try {
    _figures.Lend(order.Sitting, set);
    PictureCache::Make(PhotosOf(order), [&](const fs::path& folder) { Photograph(order.Sitting, set, folder); });
    return 0;
  } catch (const std::exception& e) {
    std::ofstream(set / "fault") << e.what();
    return 1;
  }
}

std::vector<fs::path> PictureMaker::MakePrints() {
  const std::vector<Order>& orders = _programme.Orders();
  std::vector<fs::path> made;
  content::InParallel(orders.size(), [&](size_t i) {
    const fs::path photos = PhotosOf(orders[i]);
    // Photos that are still missing belong to an order whose fault TakePhotos has noted.
    if (!fs::exists(photos)) return;
    for (const Print& print : orders[i].Prints) {
      // The folder's name already stands for the version, the sitting and the figures, so a print
      // is renewed with its photos.
      const fs::path entry = _cache.PathOf(photos.filename().string() + print.Recipe);
      try {
        auto fill = [&](const fs::path& folder) { print.Make(photos, folder); };
        if (!PictureCache::Has(entry)) PictureCache::Make(entry, fill);
        // Guards only the two lists; the slow making of a print stays outside.
        std::lock_guard lock(_mutex);
        made.push_back(entry);
      } catch (const std::exception& e) {
        std::lock_guard lock(_mutex);
        _faults.push_back(orders[i].Name + ": " + e.what());
      }
    }
  });
  // The threads end in no fixed order, but the name of the sheet is made from this sequence.
  std::ranges::sort(made);
  return made;
}

void PictureMaker::Deliver(const std::vector<fs::path>& prints) const {
  const fs::path bundles = _target / "files/Assets/Bundles";
  fs::create_directories(bundles);
  std::string all;
  for (const fs::path& entry : prints) {
    // The folders of the prints merge here. Two prints must not give the same file, since copying
    // without leave to overwrite throws.
    fs::copy(entry, bundles, fs::copy_options::recursive);
    all += entry.filename();
  }
  const fs::path sheet = _cache.PathOf("sheet" + all);
  auto fill = [&](const fs::path& folder) { WriteSheet(bundles, folder / "sheet.png"); };
  if (!PictureCache::Has(sheet)) PictureCache::Make(sheet, fill);
  fs::copy(sheet, _target);
}

}  // namespace pictures
