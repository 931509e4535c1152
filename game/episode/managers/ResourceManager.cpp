/*
 * Tracks a script's files from registration through download and loading to lookup by id. Each
 * file is one shared ResourceFile held by both a list, which gives the order, and an index, so
 * what loading changes in it is seen through either. Voices that the player may decline wait in
 * their own list and index until AddVoiceFilesToResourceList merges them; FindUsable searches the
 * main index alone. Registration comes first, then DownloadResourceFiles, then Load for a file,
 * and only then can its asset be found.
 */
#include "game/episode/managers/ResourceManager.h"

#include "engine/render/Texture.h"
#include "engine/skeleton/SkeletonData.h"
#include "engine/stream/Sources.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/boot/ReadableSize.h"
#include "game/core/StringExtensions.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/window/UiManager.h"
#include "game/story/VoiceSelectPopUp.h"

namespace Corvane::EpisodeEngine {
namespace {

bool Holds(const std::string& name, const char* part) { return name.find(part) != name.npos; }

// Splits the valid names by the kind under which Delvo knows them. A name known as both counts in
// both lists, and one known as neither adds no bytes.
struct Downloads {
  explicit Downloads(const std::vector<ResourceManager::File>& files) {
    for (const ResourceManager::File& file : files) {
      // Without a slash rfind gives npos, and npos + 1 wraps to 0, so the whole name stays;
      // "a/b/c" becomes "c".
      std::string name = file->AssetName.substr(file->AssetName.rfind('/') + 1);
      if (!ResourceManager::IsValidAsset(name)) continue;
      if (Common::Delvo().ExistAssetFile(name)) Bundles.push_back(name);
      if (Common::Delvo().ExistResourceFile(name)) Resources.push_back(name);
    }
  }
  int64_t Size() const { return engine::AssetKit::BytesToLoad(Bundles, Resources); }

  std::vector<std::string> Bundles, Resources;
};

// A registered file does not say its type, so the types are tried in turn. The result is empty
// when the last one fails too.
engine::Ref<engine::Object> BuiltIn(const std::string& path) {
  if (auto texture = engine::Resources::Load<engine::Texture>(path)) return texture;
  if (auto skeleton = engine::Resources::Load<engine::SkeletonData>(path)) return skeleton;
  return engine::Resources::Load<engine::SceneObject>(path);
}

}  // namespace

REGISTER(ResourceManager);

void ResourceManager::OnCreate() {
  _container = engine::SceneObject::New("Assets");
  _container->Transform()->SetParent(Transform(), false);
}

void ResourceManager::OnClear() {
  // The exchange empties the member list before the first loader is destroyed.
  for (const File& file : std::exchange(_resourceList, {})) engine::Destroy(file->Loader);
  _resources.clear();
}

ResourceManager::File ResourceManager::AddTo(std::vector<File>& list, Index& index, const std::string& id,
                                             const std::string& assetName, bool downloadOnly) {
  if (IsSkipLoad) return nullptr;
  // A new id gets an empty entry here, and since this is a reference, the assignment below fills
  // the index and the list with the same file. A known id ignores the new asset name and flag.
  File& file = index[id];
  if (!file) file = list.emplace_back(new ResourceFile{id, assetName.empty() ? id : assetName, downloadOnly});
  return file;
}

ResourceManager::File ResourceManager::Register(const std::string& id, const std::string& assetName,
                                                bool downloadOnly) {
  return AddTo(_resourceList, _resources, id, assetName, downloadOnly);
}

ResourceManager::File ResourceManager::RegisterVoice(const std::string& id, const std::string& assetName,
                                                     bool downloadOnly) {
  return AddTo(_voiceResourceList, _voices, id, assetName, downloadOnly);
}

void ResourceManager::RegisterSheet(const std::string& cueSheetName) {
  // The empty asset name makes the file name serve as both id and asset name. LoadAsync still
  // loads a sheet that is marked as download only.
  if (!cueSheetName.empty()) Register(cueSheetName + SoundManager::AcbFileExtension, "", true);
}

void ResourceManager::RegisterVoiceSheet(const std::string& cueSheetName, bool isOptional) {
  if (cueSheetName.empty()) return;
  for (const char* extension : {SoundManager::AcbFileExtension, SoundManager::AwbFileExtension}) {
    isOptional ? RegisterVoice(cueSheetName + extension, "", true) : Register(cueSheetName + extension, "", true);
  }
}

void ResourceManager::AddVoiceFilesToResourceList() {
  _resourceList.insert(_resourceList.end(), _voiceResourceList.begin(), _voiceResourceList.end());
  // The map's insert skips an id that is already there, so a required file is not displaced by a
  // voice of the same id. The list has no such check, so a second call would append the voices
  // again.
  _resources.insert(_voices.begin(), _voices.end());
}

bool ResourceManager::IsValidAsset(const std::string& assetName) {
  if (Common::Data().IsAdult) return !Holds(assetName, "not_r");
  // "bg--r" is refused here by its ending and "bg--r--2" by its middle, while "bg--red" passes.
  return !assetName.ends_with("--r") && !Holds(assetName, "--Rpart--") && !Holds(assetName, "--r--");
}

void ResourceManager::DownloadResourceFiles(engine::Callback onComplete) {
  // The captures are built on the calling thread, so the worker gets its own name lists and never
  // reads the manager's.
  auto measure = [files = Downloads(_resourceList), voices = Downloads(_voiceResourceList)] {
    return std::pair(files.Size(), voices.Size());
  };
  engine::RunOnWorker(measure).Subscribe(*this, [this, onComplete](const std::pair<int64_t, int64_t>& sizes) {
    auto [size, voiceSize] = sizes;
    if (size + voiceSize > 0) return AskForVoices(size, size + voiceSize, onComplete);
    // With nothing to fetch there is no question to ask, and the voices join the list at once.
    AddVoiceFilesToResourceList();
    onComplete();
  });
}

// The second size is the total: with 30 MB of files and 20 MB of voices, the two answers show 50
// MB and 30 MB.
void ResourceManager::AskForVoices(int64_t size, int64_t withVoiceSize, engine::Callback onComplete) {
  auto answer = [=, this](bool withVoices) {
    return engine::Callback(*this, [=, this] {
      if (withVoices) AddVoiceFilesToResourceList();
      // The caller has made sure that the total is above zero, so taking the voices always means a
      // download. Declining them means one only if the other files have bytes to fetch.
      if (withVoices || size > 0) Common::Ui().Loading().SetActiveProgressBar(true);
      onComplete();
    });
  };
  Common::Ui()
      .VoiceSelectPopUp(answer(true), answer(false), ReadableSize(withVoiceSize), ReadableSize(size))
      .SetHeader("ダウンロード確認")
      .HideCloseButton()
      .SetBgAlpha(0.6f)
      .Show();
}

engine::Run ResourceManager::Load(const File& file, engine::Callback onComplete) {
  return engine::Start(*this, LoadAsync(file, std::move(onComplete)));
}

// The file and the callback are taken by value because the coroutine outlives the call; a
// reference could dangle after the first wait. `name` stays valid through this copy.
engine::Routine ResourceManager::LoadAsync(File file, engine::Callback onComplete) {
  const std::string& name = file->AssetName;
  bool isSheet = Holds(name, SoundManager::AcbFileExtension) || Holds(name, SoundManager::AwbFileExtension);
  if (!file->IsLoaded && (isSheet || !file->DownloadOnly)) {
    // The flag is shared, so a late answer still has somewhere to write if the coroutine is gone.
    // It also covers an answer that comes before the wait begins.
    auto isOver = std::make_shared<bool>(false);
    engine::Callback done(*this, [isOver] { *isOver = true; });
    isSheet ? LoadSheet(file, done) : LoadBundle(file, done);
    co_await engine::Until([isOver] { return *isOver; });
    if (isSheet) {  // its bytes are there, but the first line would find it still being read
      std::string sheet = StringExtensions::Replace(name, SoundManager::AcbFileExtension, "");
      auto& sheets = Common::Sound().Loader();
      while (sheets.IsLoading(sheet) && !sheets.HasFailed(sheet)) co_await engine::NextFrame();
      // Set after a failed read as well: the story goes on, a later Load does not try again, and
      // the lookup below is passed over.
      file->IsLoaded = true;
    }
    // Reached by paths with "/", by bundles that did not load, and by download-only files that are
    // no sheets.
    if (!file->IsLoaded) file->Content = BuiltIn(name);
  }
  onComplete();
}

void ResourceManager::LoadBundle(const File& file, engine::Callback done) {
  // A path is no bundle. IsLoaded stays false, which sends LoadAsync on to BuiltIn.
  if (Holds(file->AssetName, "/")) return done();
  if (!file->Loader) file->Loader = _container->Add<engine::AssetLoader>();
  file->Loader->SetUp(file->AssetName);
  // The capture copies the shared pointer, not the reference, so the file lives until the answer
  // arrives. Each way through must end in `done` or in the second try, or LoadAsync would wait
  // forever.
  file->Loader->LoadAny(file->AssetName, {*this, [=, this](bool isThere, const engine::AssetError& error) {
                                            if (error.Code == engine::AssetError::Network && !file->IsSecondTry) {
                                              return LoadBundleAgain(file, done);
                                            }
                                            if (error) {
                                              engine::Log::Error(error.Text());
                                            } else if (!isThere) {
                                              engine::Log::Warning("asset is null!  id : " + file->Id);
                                            }
                                            file->IsLoaded = isThere;
                                            done();
                                          }});
}

void ResourceManager::LoadBundleAgain(const File& file, engine::Callback done) {
  constexpr float pause = 1;  // in seconds: a short gap in the connection would cost the whole story its picture
  // Nothing in this class takes the mark back, so a file gets one repeat in all; a second network
  // error is logged and ends the load.
  file->IsSecondTry = true;
  engine::Timer(pause).Subscribe(*this, [=, this] { LoadBundle(file, done); });
}

void ResourceManager::LoadSheet(const File& file, engine::Callback done) {
  std::string sheet = StringExtensions::Replace(file->AssetName, SoundManager::AcbFileExtension, "");
  // This test comes first because a voice's stream file has "--voice--" in its name too. A stream
  // file is only downloaded, while the other two ways hand the sheet to the sound manager.
  if (Holds(sheet, SoundManager::AwbFileExtension)) {
    engine::AssetKit::PreDownload(engine::AssetKind::Resource, {sheet}, {}, done);
  } else if (Holds(sheet, "--voice--")) {
    LoadVoice(sheet, done);
  } else {
    Common::Sound().Load(sheet, done);
  }
}

void ResourceManager::LoadVoice(const std::string& sheet, engine::Callback done) {
  // The sound service asks for a voice's stream file until it comes. A story goes on without it.
  auto take = [=](const std::string& name, const engine::AssetError& error) {
    // An Unknown error does not give up the voice; any other one skips the sound manager and calls
    // `done` here.
    if (!error || error.Code == engine::AssetError::Unknown) return Common::Sound().LoadVoice(sheet, false, done);
    engine::Log::Error("The story has no voice " + name + ". " + error.Text());
    done();
  };
  std::string stream = sheet + SoundManager::AwbFileExtension;
  engine::AssetKit::PreDownload(engine::AssetKind::Resource, {stream}, {*this, take}, {});
}

ResourceManager::File ResourceManager::FindUsable(const std::string& id) const {
  auto found = _resources.find(id);
  if (found == _resources.end()) {
    engine::Log::Error("Resource file is not registered!  id : " + id);
    return nullptr;
  }
  const File& file = found->second;
  if (file->IsLoaded) return file;
  // Content without IsLoaded means that BuiltIn found it, and GetAsset then loads it by its path
  // instead of from a loader.
  if (file->Content) {
    engine::Log::Info("Load by resources load!  name : " + file->AssetName);
    return file;
  }
  engine::Log::Error("Asset name is not loaded!  name : " + file->AssetName);
  return nullptr;
}

}  // namespace Corvane::EpisodeEngine
