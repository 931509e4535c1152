/*
 * Sets up the asset kit and opens bundles through it, either to take an asset out or just to fill
 * the cache.
 */
#include "game/puppet/assets/DelvoObserver.h"

namespace Corvane::Core3d {

void DelvoObserver::Wakeup(const engine::Ref<engine::AssetKitSettings>& setting, ErrorCallback callback) {
  if (!setting || IsWakeup()) return;
  Settings = setting;
  // Written into the settings before SetUp gets them, so the kit starts with this limit.
  if (MaximumAvailableDiskSpace > 0) Settings->SizeLimit = MaximumAvailableDiskSpace;
  engine::AssetKit::SetUp(Settings, false);
  if (!AutoDbUpdate) return;
  auto answer = [callback](const engine::AssetError& error) { callback(error.Text()); };
  engine::AssetKit::UpdateDatabase({engine::App::Owner(), answer}, true);
}

// An opened bundle is nobody else's, and goes with its last reference.
void DelvoObserver::Open(const std::string& name, engine::AssetKit::BundleDone done, Progress progress) {
  engine::AssetKit::Progress forward;
  // The name is copied into the callback, because bytes arrive after this call may have returned.
  if (progress) forward = {engine::App::Owner(), [=](int64_t bytes, int64_t total) { progress(name, bytes, total); }};
  engine::AssetKit::OpenBundle(name, std::move(done), forward);
}

void DelvoObserver::PreDownload(const std::vector<std::string>& registers, ErrorCallback callback, Progress progress) {
  std::vector<std::string> missing = registers;
  std::erase_if(missing, &engine::AssetKit::IsBundleCached);
  if (missing.empty()) return callback("");
  // Counts all missing bundles before the first is opened, so an early answer cannot end the
  // batch. With three missing and one failing, it goes 3, 2, 1, 0, and the callback then comes
  // once with that one failure in brackets.
  auto left = std::make_shared<size_t>(missing.size());
  auto failures = std::make_shared<std::string>();
  for (const std::string& name : missing) {
    auto finish = [=](const engine::Ref<engine::Bundle>&, const engine::AssetError& error) {
      if (error) *failures += "[" + name + " = " + error.Code + ":" + error.Message + "]";
      if (--*left == 0) callback(*failures);
    };
    Open(name, {engine::App::Owner(), finish}, progress);
  }
}

}  // namespace Corvane::Core3d
