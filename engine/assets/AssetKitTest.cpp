/*
 * Runs the app against a local HTTP server and checks loading, caching, unloading and failures
 * from end to end. Offer writes a file and its index row into a folder that the server mounts;
 * StartApp then brings the app up and waits for the index. Time moves only when a test steps
 * frames, so tests step until a callback has come. A restart keeps the data folder and with it the
 * cache, and the list of requested paths tells a cache hit from a download.
 */
#include "engine/assets/AssetKit.h"

#include <gtest/gtest.h>

#include "engine/animation/ClipPlayer.h"
#include "engine/assets/AssetKitSettings.h"
#include "engine/assets/AssetLoader.h"
#include "engine/assets/AssetPack.h"
#include "engine/engine.h"
#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/files/Sha256.h"
#include "engine/files/TestFolder.h"
#include "engine/net/TestServer.h"
#include "engine/render/Png.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Image.h"

namespace engine {
namespace {

// A server with downloads and an app that plays against it.
class AssetKitTest : public testing::Test {
protected:
  void SetUp() override {
    _server.Http.set_pre_routing_handler([this](const auto& request, auto&) {  // before the answer, unlike a logger
      _asked.push_back(request.path);
      // The handler just notes the path. Unhandled passes the request on to the mounted folder,
      // which answers it.
      return httplib::Server::HandlerResponse::Unhandled;
    });
    _server.Http.set_mount_point("/pack", _offered.Path);
    WriteText(_offered.Path + "/index.csv", _index);
  }

  // Size and hash are taken from the bytes given here. A test that changes the file afterwards
  // gets a download that no longer fits its row.
  void Offer(const std::string& name, const std::string& bytes, const std::string& needs = "",
             AssetKind kind = AssetKind::Bundle) {
    WriteBytes(_offered.Path + "/" + name, bytes);
    _index += name + "," + NameOf(kind) + ",," + needs + "," + std::to_string(bytes.size()) + "," + Sha256(bytes) +
              "," + name + "\n";
    WriteText(_offered.Path + "/index.csv", _index);
  }
  // The text inside the pack bears the bundle's own name, which is what TextOf loads.
  void OfferText(const std::string& name, const std::string& text) { Offer(name, WritePack({{name + ".txt", text}})); }

  void StartApp(int64_t sizeLimit = 0) {
    App::Start({.ManualClock = true, .Seed = 1, .ContentPath = _content.Path, .DataPath = _data.Path});
    Config::Set("EndPoint", _server.Url(""));
    _settings = new AssetKitSettings();
    _settings->EndPoint = "EndPoint";
    _settings->Folder = "pack";
    _settings->SizeLimit = sizeLimit;
    AssetKit::SetBeforeSetUp([this] { return _settings; });
    // The request for the index is over when this returns, so it already stands in the list of
    // requested paths.
    StepUntil([] { return AssetKit::IsReady(); });
  }
  void StepUntil(const std::function<bool()>& isDone) {
    // The limit turns a callback that never comes into a failed test instead of an endless one.
    for (int i = 0; i < 1000 && !isDone(); i++) App::Step();
    EXPECT_TRUE(isDone());
  }

  Ref<Bundle> LoadBundle(const std::string& name, std::string* code = nullptr) {
    Ref<Bundle> loaded;
    bool isDone = false;
    AssetKit::LoadBundle(name, {App::Owner(), [&](const Ref<Bundle>& bundle, const AssetError& error) {
                                  // Fails when the callback comes a second time.
                                  EXPECT_FALSE(std::exchange(isDone, true));
                                  loaded = bundle;
                                  if (code) *code = error.Code;
                                }});
    // The answer must not come within the call, not even for a bundle that is cached or unknown.
    EXPECT_FALSE(isDone);
    StepUntil([&] { return isDone; });
    return loaded;
  }
  std::string TextOf(const std::string& name) {
    Ref<Bundle> bundle = LoadBundle(name);
    Ref<TextAsset> text = bundle ? bundle->Load<TextAsset>(name) : Ref<TextAsset>();
    return text ? text->Text() : "none";
  }

  TestFolder _offered, _content, _data;
  std::string _index = "name,kind,tags,dependencies,size,hash,address\n";
  std::vector<std::string> _asked;
  Ref<AssetKitSettings> _settings;
  // Members are destroyed in reverse order, so the folders and settings above still exist while
  // the app ends.
  TestServer _server;  // ends the app first
};

// The width serves as a mark: a test gives each picture another one and can then tell which file
// was found.
std::string PictureOf(int width) {
  TestFolder folder;
  detail::WritePng(folder.Path + "/a.png", {width, 1});
  return *ReadBytes(folder.Path + "/a.png");
}

TEST_F(AssetKitTest, AssetsFindWhatTheyNameInTheirBundleThenInThoseItNeedsThenInTheContent) {
  WriteText(_content.Path + "/Resources/own.xml", "<Object name='content'/>");
  WriteBytes(_content.Path + "/Resources/plain.png", PictureOf(3));
  WriteBytes(_content.Path + "/Resources/own.png", PictureOf(4));
  // own exists three times, with width 7 in popup, 6 in shared and 4 in the content. common lies
  // only in shared, plain only in the content. The three images must therefore show 7, 5 and 3.
  Offer("shared", WritePack({{"common.png", PictureOf(5)}, {"own.png", PictureOf(6)}}));
  Offer("popup",
        WritePack({{"popup.xml",
                    "<Object rect='0 0 9 9'><Image Sprite='own'/><Image Sprite='common'/>"
                    "<Image Sprite='plain'/></Object>"},
                   {"own.png", PictureOf(7)}}),
        "shared");
  StartApp();
  Ref<Bundle> bundle = LoadBundle("Popup");
  Ref<SceneObject> popup = Clone(bundle->Load<SceneObject>("POPUP"));
  std::vector<int> widths;
  for (auto& image : popup->GetBelow<Image>()) widths.push_back(image->Sprite()->Texture()->Width());
  EXPECT_EQ(widths, (std::vector<int>{7, 5, 3}));
  // Loading by name and the reference in the layout must lead to one texture, not to two of the
  // same picture.
  EXPECT_EQ(bundle->Load<Texture>("own"), popup->GetBelow<Image>()[0]->Sprite()->Texture());
  // The bundle's own assets only, and the rest of the game knows none of them.
  EXPECT_FALSE(bundle->Load<Texture>("plain"));
  // The content has an own.xml, but in the bundle own is just a picture.
  EXPECT_FALSE(bundle->Load<SceneObject>("own"));
  EXPECT_EQ(Resources::Load<Texture>("own")->Width(), 4);
  EXPECT_FALSE(Resources::Load<Texture>("common"));
}

TEST_F(AssetKitTest, ClipShowsThePicturesOfItsBundleAlsoWhenThatIsUnloaded) {
  Offer("wink",
        WritePack(
            {{"wink.xml", "<Clip Length='1' Wrap='Loop'><Track field='Image.Sprite' keys='0 open; 0.5 shut'/></Clip>"},
             {"open.png", PictureOf(7)},
             {"shut.png", PictureOf(8)}}));
  StartApp();
  Image& face = SceneObject::NewRect("face")->Add<Image>();
  ClipPlayer& player = face.SceneObject()->Add<ClipPlayer>();
  player.AddClip(LoadBundle("wink")->Load<Clip>("wink"), "wink");
  // The bundle goes before the clip has played, so the clip has to reach its pictures without it.
  AssetKit::UnloadBundle("wink");
  player.Play("wink");
  // At 0.25 the key at 0 still holds; the next step leads to 0.75, past the key at 0.5.
  App::Step(0.25f);
  Ref<Sprite> open = face.Sprite();
  EXPECT_EQ(open->Texture()->Width(), 7);
  App::Step(0.5f);
  EXPECT_EQ(face.Sprite()->Texture()->Width(), 8);
  App::Step(0.5f);
  // The time is now 1.25, which the loop of length 1 turns into 0.25. The very same sprite must be
  // back, not a second one of the same picture.
  EXPECT_EQ(face.Sprite(), open);
}

TEST_F(AssetKitTest, EveryoneIsAnsweredWhoAsksForAPictureWhileItIsRead) {
  Offer("moon", WritePack({{"moon.png", PictureOf(7)}}));
  StartApp();
  std::string answers;
  auto ask = [&](char name, std::function<void()> then) {
    AssetKit::OpenBundle("moon", {App::Owner(), [&, name, then](const Ref<Bundle>& bundle, const AssetError&) {
                                    answers += name;
                                    EXPECT_EQ(bundle->Load<Texture>("moon")->Width(), 7);
                                    then();
                                  }});
  };
  // a and b wait for the same picture. a asks for c while the list is being answered, so c falls
  // into a new list and comes after b. The letters are not cleared between the rounds, hence the
  // doubled text in the second.
  for (const char* expected : {"abc", "abcabc"}) {  // downloaded, then from the cache
    ask('a', [&] { ask('c', [] {}); });
    // b throws after it has been noted, which must not keep c from its answer.
    ask('b', [] { throw std::runtime_error("of one who was answered"); });
    ExpectError("of one who was answered");
    StepUntil([&] { return answers == expected; });
  }
}

TEST_F(AssetKitTest, UnloadingEndsTheBundleAndLeavesItsAssets) {
  OfferText("song", "la");
  StartApp();
  Ref<Bundle> first, second;
  Ref<TextAsset> text;
  auto take = [&](const Ref<Bundle>& bundle, const AssetError&) {
    text = bundle->Load<TextAsset>("song");
    first = bundle;
    // The first caller unloads the bundle inside its callback, before the second caller has its
    // answer. The second must still receive one that lives.
    EXPECT_TRUE(AssetKit::UnloadBundle("SONG"));
  };
  AssetKit::LoadBundle("song", {App::Owner(), take});
  AssetKit::LoadBundle("song", {App::Owner(), [&](const Ref<Bundle>& bundle, const AssetError&) { second = bundle; }});
  StepUntil([&] { return second != nullptr; });
  EXPECT_FALSE(first);
  EXPECT_EQ(text->Text(), "la");
  // The second answer has put its bundle among the loaded ones, so another load gives that same
  // object.
  EXPECT_EQ(LoadBundle("song"), second);
  EXPECT_TRUE(AssetKit::UnloadBundle("song"));
  // Nothing is loaded under the name any more, so a second unloading reports false.
  EXPECT_FALSE(AssetKit::UnloadBundle("song"));
  EXPECT_FALSE(second);
}

TEST_F(AssetKitTest, CacheOutlivesTheAppAndTakesNewVersionsOnly) {
  OfferText("old", "one");
  Offer("a.acb", "cue", "", AssetKind::Resource);
  StartApp();
  // lost is not in the index and adds nothing; the resource adds the three bytes of cue.
  EXPECT_EQ(AssetKit::BytesToLoad({"old", "lost"}, {"a.acb"}),
            3 + static_cast<int64_t>(WritePack({{"old.txt", "one"}}).size()));
  EXPECT_EQ(TextOf("old"), "one");
  EXPECT_TRUE(AssetKit::IsBundleCached("old"));
  EXPECT_FALSE(AssetKit::IsResourceCached("a.acb"));

  App::Shutdown();
  _asked.clear();
  // A folder with this ending stands for an unpacking that was cut short. The next start has to
  // remove it.
  std::string half = _data.Path + "/assets/" + std::string(64, 'a') + ".bundle.new/half.txt";
  WriteText(half, "left by a crash");
  StartApp();
  EXPECT_FALSE(FileExists(half));
  EXPECT_EQ(TextOf("old"), "one");
  // After the restart only the index was requested, so the text came from the cache of the first
  // run.
  EXPECT_EQ(_asked, (std::vector<std::string>{"/pack/index.csv"}));

  App::Shutdown();
  // Cuts the index back to its heading, so that old gets a single row with the new hash.
  _index = _index.substr(0, _index.find('\n') + 1);
  OfferText("old", "two");
  StartApp();
  // The first version may still lie on the disk, but the question is about the one that the index
  // names now.
  EXPECT_FALSE(AssetKit::IsBundleCached("old"));
  EXPECT_EQ(TextOf("old"), "two");
  EXPECT_TRUE(AssetKit::CleanCache());
  EXPECT_FALSE(AssetKit::IsBundleCached("old"));
  // With the cache emptied, the bundle has to be downloaded once more.
  EXPECT_EQ(TextOf("old"), "two");
}

TEST_F(AssetKitTest, RefusesWhatTheIndexDoesNotNameOrDescribe) {
  OfferText("good", "text");
  OfferText("longer", "text");
  OfferText("other", "text");
  // Size and hash fit this one, so the failure can only show when it is unpacked.
  Offer("unpackable", "no pack at all");
  OfferText("missing", "text");
  std::string other = *ReadBytes(_offered.Path + "/other");
  // One byte more than the index says is reported as a network error.
  WriteBytes(_offered.Path + "/longer", *ReadBytes(_offered.Path + "/longer") + " ");
  // The length stays right and only the last byte is replaced, so it takes the hash to notice.
  WriteBytes(_offered.Path + "/other", other.replace(other.size() - 1, 1, "T"));
  std::filesystem::remove(_offered.Path + "/missing");
  StartApp();
  for (auto [name, expected] :
       std::initializer_list<std::pair<std::string, std::string>>{{"longer", AssetError::Network},
                                                                  {"other", AssetError::Broken},
                                                                  {"unpackable", AssetError::Broken},
                                                                  {"missing", AssetError::Network},
                                                                  {"../good", AssetError::Unknown},
                                                                  {"good", ""}}) {
    std::string code = "none";
    EXPECT_EQ(LoadBundle(name, &code) != nullptr, expected.empty()) << name;
    EXPECT_EQ(code, expected) << name;
    // A refused download must not count as cached.
    EXPECT_EQ(AssetKit::IsBundleCached(name), expected.empty()) << name;
  }
}

TEST_F(AssetKitTest, FullCacheMakesRoomByDroppingOldVersionsAndThenSaysSo) {
  constexpr int size = 1000;
  for (const char* name : {"a", "b"}) Offer(name, std::string(size, *name), "", AssetKind::Resource);
  // The limit is 2500 bytes: two files of 1000 fit, a third does not.
  StartApp(2 * size + 500);
  std::map<std::string, std::string> codes;
  auto download = [&](const AssetKit::Names& names) {
    bool isDone = false;
    codes.clear();
    AssetKit::PreDownload(AssetKind::Resource, names,
                          {App::Owner(), [&](const std::string& name, const AssetError& e) { codes[name] = e.Code; }},
                          {App::Owner(), [&] { isDone = true; }});
    StepUntil([&] { return isDone; });
  };
  download({"a", "b"});
  EXPECT_EQ(codes, (std::map<std::string, std::string>{{"a", ""}, {"b", ""}}));

  App::Shutdown();
  _index = _index.substr(0, _index.find('\n') + 1);
  // a has the same bytes as before and so the same hash. b is no longer in the index, which makes
  // its file the one that can go.
  for (const char* name : {"a", "c", "d"}) Offer(name, std::string(size, *name), "", AssetKind::Resource);
  StartApp(2 * size + 500);
  download({"a", "c"});
  EXPECT_EQ(codes["c"], "");  // in the place of b
  // a and c are both current, so nothing may be dropped, and d would bring the total to 3000.
  download({"d"});
  EXPECT_EQ(codes["d"], "delvo.io.storage_full");
  EXPECT_TRUE(AssetKit::IsResourceCached("a"));
}

TEST_F(AssetKitTest, AsksAgainForAnIndexThatDoesNotCome) {
  OfferText("song", "la");
  std::filesystem::rename(_offered.Path + "/index.csv", _offered.Path + "/away");
  App::Start({.ManualClock = true, .ContentPath = _content.Path, .DataPath = _data.Path});
  Config::Set("EndPoint", _server.Url(""));
  _settings = new AssetKitSettings();
  _settings->EndPoint = "EndPoint";
  _settings->Folder = "pack";
  AssetKit::SetBeforeSetUp([this] { return _settings; });
  // Ten steps of one second without an index. The bounds below ask for at least one further try,
  // but not for one in each second.
  for (int second = 0; second < 10; second++) App::Step(1);
  EXPECT_FALSE(AssetKit::IsReady());
  EXPECT_GE(_asked.size(), 2u);
  EXPECT_LE(_asked.size(), 5u);
  std::filesystem::rename(_offered.Path + "/away", _offered.Path + "/index.csv");
  for (int second = 0; second < 10; second++) App::Step(1);
  EXPECT_TRUE(AssetKit::IsReady());
  size_t asked = _asked.size();
  // Forty more seconds must bring no request, since the tries end once there is an index.
  for (int second = 0; second < 40; second++) App::Step(1);
  EXPECT_EQ(_asked.size(), asked);
}

TEST_F(AssetKitTest, ReportsHowFarALoadIs) {
  Offer("long.mp4", std::string(4 << 20, 'm'), "", AssetKind::Resource);
  StartApp();
  std::vector<int64_t> received;
  std::string movie;
  AssetKit::LoadResource("long.mp4",
                         {App::Owner(), [&](const std::string& bytes, const AssetError&) { movie = bytes; }}, true,
                         {App::Owner(), [&](int64_t now, int64_t all) {
                            // The total must be known from the first report on: 4 << 20 is 4194304
                            // bytes.
                            EXPECT_EQ(all, 4 << 20);
                            received.push_back(now);
                          }});
  StepUntil([&] { return !movie.empty(); });
  EXPECT_EQ(movie.size(), 4u << 20);
  ASSERT_FALSE(received.empty());
  EXPECT_EQ(received.back(), 4 << 20);
  // A resource lies in the cache just as it was downloaded, and its path is found in any letter
  // case.
  EXPECT_EQ(*ReadBytes(AssetKit::CachePath("LONG.mp4")), movie);
}

TEST_F(AssetKitTest, LoaderHoldsAnAssetOfItsOwn) {
  OfferText("song", "la");
  StartApp();
  AssetLoader& loader = SceneObject::New("assets")->Add<AssetLoader>();
  loader.SetUp("song");
  int answers = 0;
  auto take = [&](const Ref<TextAsset>& text, const AssetError& error) {
    EXPECT_FALSE(error);
    // The first answer brings the text. The second is for an asset that the bundle lacks: it is
    // null, yet without an error.
    EXPECT_EQ(text ? text->Text() : "none", answers++ == 0 ? "la" : "none");
  };
  loader.Load<TextAsset>("song", {App::Owner(), take});
  StepUntil([&] { return answers == 1; });
  EXPECT_EQ(As<TextAsset>(loader.Asset())->Text(), "la");
  // The loader's bundle is not among the loaded ones of the kit, so there is nothing to unload
  // under this name.
  EXPECT_FALSE(AssetKit::UnloadBundle("song"));
  loader.Load<TextAsset>("other", {App::Owner(), take});
  StepUntil([&] { return answers == 2; });
}

TEST_F(AssetKitTest, LocalBundleIsAFolder) {
  WriteText(_content.Path + "/Streaming/Pack/song/song.txt", "la");
  StartApp();
  std::vector<std::string> found;
  auto take = [&](const Ref<Bundle>& bundle) {
    found.push_back(bundle ? bundle->Load<TextAsset>("song")->Text() : "none");
  };
  // One folder that exists, given as a file address, one that is missing and one outside the
  // streaming folder. The last two give no bundle.
  for (std::string path :
       {"file://" + Paths::Streaming() + "/Pack/song", Paths::Streaming() + "/Pack/lost", _data.Path}) {
    AssetKit::LoadLocalBundle(path, {App::Owner(), take});
  }
  StepUntil([&] { return found.size() == 3; });
  EXPECT_EQ(found, (std::vector<std::string>{"la", "none", "none"}));
}

}  // namespace
}  // namespace engine
