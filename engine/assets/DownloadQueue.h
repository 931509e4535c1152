#pragma once
#include <cstdint>
#include <functional>
#include <list>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/assets/AssetError.h"
#include "engine/object/Ref.h"

namespace engine {

class WebRequest;

namespace detail {

class Link;

struct Download {
  std::string Url;
  int64_t Size = 0;       // bytes at most
  bool IsUrgent = false;  // somebody waits for it now: it overtakes the others
  // Takes the bytes on a pool thread.
  std::function<AssetError(const std::string& bytes)> Keep;
};

// Downloads of which a few run at a time. Who asks for an address that is under way waits for the same download.
class DownloadQueue {
public:
  using Done = std::function<void(const AssetError&)>;  // with a later frame's arrivals
  using Progress = std::function<void(int64_t received)>;

  DownloadQueue();
  ~DownloadQueue();
  void Add(Download download, Done done, Progress progress = {});

private:
  struct Job;
  using Place = std::list<Job>::iterator;

  void StartNext();
  bool Step();
  void Watch(Place job);
  void Keep(Place job);
  void Finish(Place job, const AssetError& error);

  std::list<Job> _jobs;
  std::unordered_map<std::string, Place> _places;  // by address
  int _running = 0;
  std::shared_ptr<Link> _steps;
};

}  // namespace detail
}  // namespace engine
