/*
 * Turns a name into an opened bundle, the bytes of a resource or a filled cache. A call takes the
 * supply's stock, which pairs the index with the cache, looks the name up there, has the supply
 * fetch what is missing and then opens or reads it from the cache. Settings, supply, loaded
 * bundles and waiting requests share one State, made on first use and dropped when the app shuts
 * down. Answers that are known at once still go through Arrive or OpenLater, so a callback does
 * not run inside the call that asked for it.
 */
#include "engine/assets/AssetKit.h"

#include <libdeflate.h>

#include <filesystem>

#include "engine/app/App.h"
#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/assets/AssetKitSettings.h"
#include "engine/assets/AssetSupply.h"
#include "engine/assets/Bundle.h"
#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/files/Resources.h"
#include "engine/files/Sha256.h"
#include "engine/render/Texture.h"
#include "engine/stream/Sources.h"

namespace engine {

namespace {

using detail::AssetStock;

// One request for a bundle. Since is the frame in which it joined the list, which OpenAll needs to
// keep the answer out of that same frame.
struct Waiting {
  std::function<void()> Open;
  int64_t Since;  // frame
};

struct State {
  detail::AssetSupply Supply{Paths::Data() + "/assets"};
  Ref<AssetKitSettings> Settings;
  std::function<Ref<AssetKitSettings>()> BeforeSetUp;
  // The reference held here is what keeps a bundle loaded after its callers have let go of it.
  std::map<std::string, Ref<Bundle>, IgnoreCase> Bundles;  // the loaded ones
  // A key is present just while its picture is on the way: the first request adds it and the
  // callback of the decoding takes it out.
  std::map<std::string, std::vector<Waiting>> Reading;     // by folder: whose picture is being decoded
};

std::unique_ptr<State> state;
// The next use after a shutdown makes a fresh State, so bundles and requests do not pass from one
// start of the app to the next.
const App::OnShutdown resetKit([] { state.reset(); });

State& Kit() {
  if (!state) state = std::make_unique<State>();
  return *state;
}

AssetError UnknownName(const std::string& name) { return {AssetError::Unknown, "there is no " + name}; }

// The bundle's own folder comes first, because WithDependencies begins with the entry itself.
// OpenLater relies on this when it takes the front.
std::vector<std::string> FoldersOf(const AssetStock& stock, const AssetEntry& bundle) {
  std::vector<std::string> folders;
  for (const AssetEntry* entry : stock.Index->WithDependencies(bundle)) folders.push_back(stock.Cache->PathOf(*entry));
  return folders;
}

// Its name in the cache is a hash, so no address leads out of the folder.
AssetEntry EntryOf(const BundleAddress& address, size_t size = 0) {
  // The blanks keep version 1 with checksum 23 apart from version 12 with checksum 3. The size is
  // left out of the key, so OpenCached, which does not know it, arrives at the same hash as Keep.
  std::string key = std::to_string(address.Version) + " " + std::to_string(address.Crc) + " " + address.Url;
  return {.Kind = AssetKind::Bundle, .Size = static_cast<int64_t>(size), .Hash = Sha256(key)};
}

void OpenAll(const std::vector<Waiting>& waiting) {
  for (const Waiting& each : waiting) {
    // A request can join the list in the very frame in which the picture arrives. With Since 12 it
    // is put off in frame 12 and opened directly from frame 13 on.
    if (each.Since >= Time::FrameCount()) {
      detail::Arrive(each.Open);
      continue;
    }
    // Each call has its own try, so one that throws does not cost those behind it their answer.
    try {
      each.Open();
    } catch (...) {
      detail::ReportException(nullptr);
    }
  }
}

// In a later frame. Most bundles are one picture of their own name: a pool thread decodes it, once for all who ask.
void OpenLater(const std::string& name, std::shared_ptr<const std::vector<std::string>> folders,
               std::function<void()> open) {
  const std::string& folder = folders->front();
  auto [reading, isNew] = Kit().Reading.try_emplace(folder);
  // The request is entered before the decoding is started, so the callback finds at least this one
  // in the list.
  reading->second.push_back({std::move(open), Time::FrameCount()});
  // A decoding for this folder is already under way, and its callback will answer this request
  // too.
  if (!isNew) return;
  detail::AssetPlaceScope scope({folders, 0, true});
  // extract takes the list out of the map before the first request is opened. A callback that asks
  // for the same bundle again thus starts a new list instead of growing the one that is being
  // walked.
  detail::LoadLater(TypeName<Texture>(), name, [folder] { OpenAll(Kit().Reading.extract(folder).mapped()); });
}

// Unknown and cached names add nothing, a name given twice counts twice, and what a bundle depends
// on is not added.
int64_t BytesToLoad(const AssetStock& stock, AssetKind kind, const AssetKit::Names& names) {
  int64_t bytes = 0;
  for (const std::string& name : names) {
    const AssetEntry* entry = stock.Find(kind, name);
    if (entry && !stock.Cache->Has(*entry)) bytes += entry->Size;
  }
  return bytes;
}

}  // namespace

void AssetKit::SetBeforeSetUp(std::function<Ref<AssetKitSettings>()> choose) {
  Kit().BeforeSetUp = std::move(choose);
  detail::Arrive([] {
    // Taking the function out leaves an empty one behind. After two calls in one frame the first
    // callback runs the later choice, and the second finds nothing to do.
    auto choose = std::exchange(Kit().BeforeSetUp, {});
    if (!choose) return;  // another one has taken its place
    Ref<AssetKitSettings> settings = choose();
    if (!settings) return;
    // The comparison is made before SetUp stores the new settings. Only another settings object
    // makes the kit forget its index.
    SetUp(settings, settings != Kit().Settings);
    UpdateDatabase({}, false);
  });
}

void AssetKit::SetUp(const Ref<AssetKitSettings>& settings, bool reset) {
  Kit().Settings = settings;
  // Without settings there is no server, and the index does not come.
  Ref<AssetKitSettings> chosen = settings ? settings : new AssetKitSettings();
  Kit().Supply.SetUp(Config::Text(chosen->EndPoint) + "/" + chosen->Folder + "/", chosen->SizeLimit);
  if (reset) Kit().Supply.ForgetIndex();
}

bool AssetKit::IsReady() { return Kit().Supply.Stock().Index != nullptr; }
void AssetKit::SetLogFilter(LogLevel level) { Kit().Supply.LogFilter = level; }

void AssetKit::UpdateDatabase(Done done, bool reset) {
  if (reset) Kit().Supply.ForgetIndex();
  Kit().Supply.UpdateIndex([done](const AssetError& error) { done(error); });
}

bool AssetKit::HasBundle(const std::string& name) { return Kit().Supply.Stock().Find(AssetKind::Bundle, name); }
bool AssetKit::HasResource(const std::string& name) { return Kit().Supply.Stock().Find(AssetKind::Resource, name); }

AssetKit::Names AssetKit::BundleNames() {
  // The same copy serves the test and the call, so both see one index.
  AssetStock stock = Kit().Supply.Stock();
  return stock.Index ? stock.Index->Names(AssetKind::Bundle) : Names();
}

AssetKit::Names AssetKit::ResourceNames() {
  AssetStock stock = Kit().Supply.Stock();
  return stock.Index ? stock.Index->Names(AssetKind::Resource) : Names();
}

AssetKit::Names AssetKit::BundleNamesByTags(const Names& tags, bool withDependencies) {
  AssetStock stock = Kit().Supply.Stock();
  return stock.Index ? stock.Index->NamesByTags(AssetKind::Bundle, tags, withDependencies) : Names();
}

AssetKit::Names AssetKit::ResourceNamesByTags(const Names& tags) {
  AssetStock stock = Kit().Supply.Stock();
  return stock.Index ? stock.Index->NamesByTags(AssetKind::Resource, tags, false) : Names();
}

std::string AssetKit::ResourceUrl(const std::string& name) {
  AssetStock stock = Kit().Supply.Stock();
  const AssetEntry* entry = stock.Find(AssetKind::Resource, name);
  return entry ? Kit().Supply.UrlOf(*entry) : "";
}

std::string AssetKit::CachePath(const std::string& name) {
  AssetStock stock = Kit().Supply.Stock();
  const AssetEntry* entry = stock.Find(AssetKind::Resource, name);
  return entry ? stock.Cache->PathOf(*entry) : "";
}

bool AssetKit::IsBundleCached(const std::string& name) { return Kit().Supply.Stock().Has(AssetKind::Bundle, name); }
bool AssetKit::IsResourceCached(const std::string& name) { return Kit().Supply.Stock().Has(AssetKind::Resource, name); }

int64_t AssetKit::BytesToLoad(const Names& bundles, const Names& resources) {
  AssetStock stock = Kit().Supply.Stock();
  // The namespace has to be written out, because inside the class the plain name finds this method
  // and not the helper above.
  return engine::BytesToLoad(stock, AssetKind::Bundle, bundles) +
         engine::BytesToLoad(stock, AssetKind::Resource, resources);
}

bool AssetKit::CleanCache() { return Kit().Supply.Stock().Cache->Clean(); }

void AssetKit::OpenBundle(const std::string& name, BundleDone done, Progress progress) {
  AssetStock stock = Kit().Supply.Stock();
  const AssetEntry* entry = stock.Find(AssetKind::Bundle, name);
  if (!entry) return detail::Arrive([=] { done({}, UnknownName(name)); });
  auto folders = std::make_shared<const std::vector<std::string>>(FoldersOf(stock, *entry));
  // The bundle gets the name as the index spells it, so requests in different letter case lead to
  // one key in Bundles.
  auto open = [=, known = entry->Name] {
    OpenLater(known, folders, [=] { done(Ref<Bundle>(new Bundle(known, *folders)), {}); });
  };
  std::vector<const AssetEntry*> entries = stock.Index->WithDependencies(*entry);
  // The entries include the dependencies: a bundle that is cached itself still goes to the supply
  // when one that it needs is missing.
  if (std::ranges::all_of(entries, [&](const AssetEntry* each) { return stock.Cache->Has(*each); })) return open();
  auto openFetched = [=](const AssetError& error) { error ? done({}, error) : open(); };
  Kit().Supply.Fetch({.Entries = std::move(entries), .IsUrgent = true}, openFetched,
                     progress ? detail::AssetSupply::Progress(progress) : nullptr);
}

void AssetKit::LoadBundle(const std::string& name, BundleDone done, Progress progress) {
  // Each request opens a bundle of its own first. If one with the same folder is already loaded,
  // the caller gets that one and the new one is let go.
  auto keep = [=](const Ref<Bundle>& opened, const AssetError& error) {
    if (!opened) return done({}, error);
    // Whoever was told before may have unloaded it already: each is given one that lives.
    Ref<Bundle>& loaded = Kit().Bundles[opened->Name()];
    // A different folder means that the name now stands for another download, so the new bundle
    // takes the place of the old.
    if (!loaded || loaded->Folder() != opened->Folder()) loaded = opened;
    // A copy is handed over because done may call UnloadBundle, which erases the slot that loaded
    // refers to.
    done(Ref<Bundle>(loaded), error);
  };
  OpenBundle(name, {App::Owner(), keep}, std::move(progress));
}

bool AssetKit::UnloadBundle(const std::string& name) {
  auto found = Kit().Bundles.find(name);
  if (found == Kit().Bundles.end()) return false;
  // Holds the bundle while its slot is erased, so that it is already off the list when Destroy
  // runs.
  Ref<Bundle> bundle = found->second;
  Kit().Bundles.erase(found);
  Destroy(bundle);
  return true;
}

void AssetKit::LoadLocalBundle(const std::string& path, CallbackOf<Ref<Bundle>> done) {
  std::string folder = Paths::InStreaming(path).value_or("");
  detail::Arrive([=] {
    std::error_code error;
    // With the error argument a failing file system gives false here instead of an exception.
    bool isThere = !folder.empty() && std::filesystem::is_directory(folder, error);
    // The last part of the path becomes the name: a folder ending in Pack/song gives song.
    done(isThere ? Ref<Bundle>(new Bundle(folder.substr(folder.rfind('/') + 1), {folder})) : Ref<Bundle>());
  });
}

Ref<Bundle> AssetKit::OpenCached(const BundleAddress& address) {
  std::shared_ptr<detail::AssetCache> cache = Kit().Supply.Stock().Cache;
  AssetEntry entry = EntryOf(address);
  if (!cache->Has(entry)) return {};
  return new Bundle(address.Url.substr(address.Url.rfind('/') + 1), {cache->PathOf(entry)});
}

Stream<AssetError> AssetKit::Keep(const BundleAddress& address, std::string bytes) {
  // The shared pointer to the cache is taken before the work moves to the worker, which then needs
  // no State and keeps the cache alive should State go meanwhile.
  return RunOnWorker([address, bytes = std::move(bytes), cache = Kit().Supply.Stock().Cache]() -> AssetError {
    // The entry is filed under the expected checksum, so bytes with another one must not reach
    // Store, or OpenCached would later find them under this address.
    if (libdeflate_crc32(0, bytes.data(), bytes.size()) != address.Crc) {
      return {AssetError::Broken, "the download has another checksum"};
    }
    return cache->Store(EntryOf(address, bytes.size()), bytes);
  });
}

void AssetKit::LoadResource(const std::string& name, BytesDone done, bool fromCache, Progress progress) {
  AssetStock stock = Kit().Supply.Stock();
  const AssetEntry* entry = stock.Find(AssetKind::Resource, name);
  if (!entry) return detail::Arrive([=] { done("", UnknownName(name)); });
  auto read = [=](const AssetError& error) {
    if (error) return done("", error);
    auto answer = [=](const std::optional<std::string>& bytes) {
      // The file can vanish between the fetch and the reading, for instance through CleanCache.
      // That is told as an error with empty bytes.
      done(bytes.value_or(""), bytes ? AssetError() : AssetError{AssetError::Broken, "the cache has lost " + name});
    };
    // The path is worked out before the worker starts, so the worker needs neither the index nor
    // the cache.
    RunOnWorker([path = stock.Cache->PathOf(*entry)] { return ReadBytes(path); }).Subscribe(App::Owner(), answer);
  };
  Kit().Supply.Fetch({.Entries = {entry}, .IsUrgent = true, .IsFresh = !fromCache}, read,
                     progress ? detail::AssetSupply::Progress(progress) : nullptr);
}

void AssetKit::PreDownload(AssetKind kind, const Names& names, NameDone each, Callback done) {
  AssetStock stock = Kit().Supply.Stock();
  // The count is shared by all callbacks and starts at its full value before the first fetch: for
  // three names it runs 3, 2, 1, 0. Unknown and repeated names count like the others.
  auto left = std::make_shared<size_t>(names.size());
  for (const std::string& name : names) {
    auto finish = [=](const AssetError& error) {
      // The name is reported before the count drops, so done follows the last of them.
      each(name, error);
      if (--*left == 0) done();
    };
    if (const AssetEntry* entry = stock.Find(kind, name)) {
      Kit().Supply.Fetch({.Entries = {entry}}, finish, nullptr);
    } else {
      detail::Arrive([=] { finish(UnknownName(name)); });
    }
  }
}

}  // namespace engine
