/*
 * Loads textures and sprites by path, either from a PNG of their own or out of the atlas pages. A
 * sprite from a PNG is built on the texture of the same path, while atlas sprites share the
 * texture of their page. LoadLater moves the reading to a pool thread and leaves the result in
 * `arrived` just before it runs the load, where OpenTexture picks it up instead of opening the
 * file again.
 */
#include <pugixml.hpp>

#include "engine/app/Frame.h"
#include "engine/files/AssetPlace.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/Log.h"
#include "engine/files/OrLog.h"
#include "engine/files/Resources.h"
#include "engine/layout/ValueText.h"
#include "engine/render/PictureFile.h"
#include "engine/render/Png.h"
#include "engine/render/Sprites.h"
#include "engine/render/TextureLevels.h"
#include "engine/stream/Sources.h"

namespace engine {

Ref<Sprite> Sprite::New(const Ref<engine::Texture>& texture, engine::Rect rect, Vec2 pivot) {
  auto* sprite = new Sprite();
  sprite->_texture = texture;
  sprite->_rect = rect;
  // One unit for a pixel until the caller sets another size.
  sprite->_size = rect.Size();
  sprite->_pivot = pivot;
  return sprite;
}

// The rectangle in shares of the texture: 64 pixels from 32 on in a width of 256 give X 0.125 and
// Width 0.25.
Rect Sprite::Uv() const {
  if (!_texture) return {};
  float width = static_cast<float>(_texture->Width()), height = static_cast<float>(_texture->Height());
  return {_rect.X / width, _rect.Y / height, _rect.Width / width, _rect.Height / height};
}

namespace detail {

namespace {

struct PageSprite {
  std::string Name;
  int Page = 0;
  float X = 0, Y = 0, Width = 0, Height = 0;  // pixels
  float Scale = 1;                            // pixels for one unit
  std::vector<float> Border, Pivot;
  FIELDS(Name, Page, X, Y, Width, Height, Scale, Border, Pivot)
};
// PageSprite::Page is an index into Pages, whose names are files below Atlas/.
struct PageTable {
  std::vector<std::string> Pages;
  std::vector<PageSprite> Sprites;
  FIELDS(Pages, Sprites)
};

// Any other count than four means no border; likewise ToPivot falls back to the middle.
Vec4 ToBorder(const std::vector<float>& values) {
  return values.size() == 4 ? Vec4{values[0], values[1], values[2], values[3]} : Vec4();
}
Vec2 ToPivot(const std::vector<float>& values) {
  return values.size() == 2 ? Vec2{values[0], values[1]} : Vec2{0.5f, 0.5f};
}

// The small pictures of the content, which the build packs into pages.
class Atlas {
public:
  Ref<Sprite> Find(const std::string& name) {
    auto found = Entries().find(name);
    if (found == Entries().end()) return {};
    const PageSprite& entry = found->second;
    Ref<Sprite> sprite =
        Sprite::New(Page(entry.Page), {entry.X, entry.Y, entry.Width, entry.Height}, ToPivot(entry.Pivot));
    // An entry 64 pixels wide with a Scale of 2 is 32 units wide. Entries has dropped scales of 0
    // and below.
    sprite->SetSize(Vec2{entry.Width, entry.Height} / entry.Scale);
    sprite->SetBorder(ToBorder(entry.Border));
    return sprite;
  }

  // As a picture of its own, for shaders that read it from edge to edge.
  Ref<Texture> Cut(const std::string& name) {
    auto found = Entries().find(name);
    if (found == Entries().end()) return {};
    const PageSprite& entry = found->second;
    const std::string file = FileOf(entry.Page);
    // Decodes the whole page again at each call, as the pixels of the shared page texture are not
    // at hand here.
    std::optional<Picture> page = OrLog(file, [&] { return ReadPng(file); });
    int width = static_cast<int>(entry.Width), height = static_cast<int>(entry.Height);
    // Keeps the copy below inside the page's data. Negative places need no test, since Entries
    // lets none through.
    if (!page || entry.X + width > page->Width || entry.Y + height > page->Height) return {};
    std::vector<uint8_t> pixels;
    for (int row = 0; row < height; row++) {
      auto start =
          page->Data.begin() + (static_cast<int>(entry.Y) + row) * page->Width * 4 + static_cast<int>(entry.X) * 4;
      pixels.insert(pixels.end(), start, start + width * 4);
    }
    return Texture::New(width, height, std::move(pixels));
  }

  // Reads the first page while the window opens.
  void ReadAhead() {
    // Has to come first: Page looks only at the list that this call fills.
    Entries();
    if (Ref<Texture> first = Page(0)) FileTexture::From(*first)->ReadAhead();
  }

  // Opens nothing itself, so the result is empty until Page(0) has succeeded.
  const Ref<Texture>& FirstPage() const {
    static const Ref<Texture> none;
    return _pages.empty() ? none : _pages.front();
  }

private:
  // White rows below the sprites, whose last pixels keep their distance from the middle of it.
  static constexpr int Stripe = 4;

  const std::map<std::string, PageSprite>& Entries() {
    // Marked before reading, so a missing or faulty table is tried, and logged, only once until
    // the atlas is reset.
    if (std::exchange(_isRead, true)) return _entries;
    std::string file = ContentFile("Atlas/pages.json");
    if (file.empty()) return _entries;
    try {
      PageTable table = Json::Read<PageTable>(ReadText(file).value_or(""));
      for (PageSprite& sprite : table.Sprites) {
        bool isSound = sprite.X >= 0 && sprite.Y >= 0 && sprite.Width > 0 && sprite.Height > 0 && sprite.Scale > 0;
        if (isSound) {
          _entries[sprite.Name] = sprite;
        } else {
          Log::Error(file + ": no place for " + sprite.Name);
        }
      }
      _names = std::move(table.Pages);
      // Empty places, in step with _names; Page fills each when it is first asked for. One that
      // fails to open stays empty and is tried again next time.
      _pages.resize(_names.size());
    } catch (const ParseError& error) {
      Log::Error(file + ": " + error.what());
    }
    return _entries;
  }

  std::string FileOf(int page) const {
    return page >= 0 && page < static_cast<int>(_names.size()) ? ContentFile("Atlas/" + _names[page]) : "";
  }

  Ref<Texture> Page(int number) {
    if (number < 0 || number >= static_cast<int>(_pages.size())) return {};
    if (!_pages[number]) _pages[number] = OpenPage(FileOf(number));
    return _pages[number];
  }

  Ref<Texture> OpenPage(const std::string& file) {
    std::unique_ptr<PictureFile> picture = PictureFile::Open(file, false, Stripe);
    if (!picture) return {};
    Ref<Texture> texture = new FileTexture(std::move(picture));
    // The middle of the last four rows: with a height of 1000 this is 1 - 2 / 1000 = 0.998.
    texture->SetWhitePlace({0.5f, 1 - Stripe / 2.0f / static_cast<float>(texture->Height())});
    return texture;
  }

  bool _isRead = false;
  std::map<std::string, PageSprite> _entries;
  std::vector<std::string> _names;
  std::vector<Ref<Texture>> _pages;
};

// Never destroyed, so no texture is released during the program's static teardown. The module
// below empties it instead, which also makes the next use read the table anew.
Atlas& TheAtlas() {
  static auto* atlas = new Atlas();
  return *atlas;
}
const Module atlas(
    Module::Sprites,
    [](const AppOptions& options) {
      if (options.Graphics == GraphicsMode::Window) TheAtlas().ReadAhead();
    },
    [] { TheAtlas() = {}; });

// Without a slash rfind gives npos, and adding 1 wraps to 0, so the whole path becomes the name.
void Name(Asset& asset, const std::string& path) { asset.SetName(path.substr(path.rfind('/') + 1)); }

// What a pool thread has read for the load that follows, and what that has made of it.
struct ArrivedPicture {
  std::string File;
  std::unique_ptr<PictureFile> Picture;
  Ref<engine::Texture> Texture;
};
ArrivedPicture arrived;

// Downloads may be deleted while the game runs.
bool IsDownload() { return !AssetPlace::Current().Folder().empty(); }

Ref<Texture> OpenTexture(const std::string& file) {
  // A picture that arrived empty counts too: the load then fails without opening the file a second
  // time.
  bool hasArrived = file == arrived.File;
  std::unique_ptr<PictureFile> picture =
      hasArrived ? std::move(arrived.Picture) : PictureFile::Open(file, IsDownload());
  if (!picture) return {};
  Ref<Texture> texture = new FileTexture(std::move(picture));
  // Forgets the file name, as the picture has been moved out, and keeps the texture for LoadLater
  // to upload.
  if (hasArrived) arrived = {.Texture = texture};
  return texture;
}

bool IsLoaded(const std::string& path) {
  std::shared_ptr<KnownAssets> assets = KnownAssetsOf(AssetPlace::Current().Folder());
  // An entry may hold an empty asset, which does not count as loaded.
  auto known = assets->find({std::string(TypeName<Texture>()), path});
  return known != assets->end() && known->second;
}

Ref<Asset> LoadTexture(const std::string& path, const std::string& file) {
  Ref<Texture> texture = file.empty() ? TheAtlas().Cut(path) : OpenTexture(file);
  if (texture) Name(*texture, path);
  return texture;
}

// A picture may have <Sprite Border="8 8 8 8" Pivot="0.5 0.5" Scale="2"/> in a file beside it.
Ref<Sprite> MakeSprite(const Ref<Texture>& texture, const std::string& notesFile) {
  pugi::xml_document document;
  if (!notesFile.empty()) document.load_file(notesFile.c_str());
  // Without a notes file this is a null node whose attributes read as empty, which leads to the
  // middle as pivot, a scale of 1 and no border.
  pugi::xml_node notes = document.child("Sprite");
  Vec2 size{static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
  constexpr float largestShrunk = 1024;  // pixels; icons and figures serve a whole panel and a small tile alike
  if (std::max(size.x, size.y) <= largestShrunk) AddSmallerLevels(*texture);
  Ref<Sprite> sprite =
      Sprite::New(texture, {0, 0, size.x, size.y}, ToPivot(ParseNumbers(notes.attribute("Pivot").value())));
  float scale = notes.attribute("Scale").as_float(1);
  if (scale > 0) sprite->SetSize(size / scale);
  sprite->SetBorder(ToBorder(ParseNumbers(notes.attribute("Border").value())));
  return sprite;
}

Ref<Asset> LoadSprite(const std::string& path, const std::string& file) {
  Ref<Sprite> sprite;
  if (file.empty()) {
    sprite = TheAtlas().Find(path);
  } else if (Ref<Texture> texture = Resources::Load<Texture>(path)) {
    sprite = MakeSprite(texture, ContentFile("Resources/" + path + ".xml"));
  }
  if (sprite) Name(*sprite, path);
  return sprite;
}

const LoaderEntry textures = RegisterLoader<Texture>(".png;", LoadTexture);
const LoaderEntry sprites = RegisterLoader<Sprite>(";.png", LoadSprite);

}  // namespace

void LoadLater(std::string_view typeName, const std::string& path, std::function<void()> load) {
  bool isPicture = typeName == TypeName<Texture>() || typeName == TypeName<Sprite>();
  std::string file = isPicture && !IsLoaded(path) ? ContentFile("Resources/" + path + ".png") : "";
  // Other types, pictures already loaded and those without a PNG of their own have nothing to read
  // ahead.
  if (file.empty()) return Arrive(std::move(load));
  // Both steps share this holder: a std::function must be copyable, which a unique_ptr is not.
  auto picture = std::make_shared<std::unique_ptr<PictureFile>>();
  // Whether it is a download is settled now, on the calling thread, since the current place may
  // have changed by the time the pool gets to it.
  auto read = [=, isDownload = IsDownload()] {
    *picture = PictureFile::Open(file, isDownload);
    if (*picture) (*picture)->Read();
  };
  OnPoolThread(read, [=] {
    arrived = {file, std::move(*picture), {}};
    load();
    // Not all at once in the frame that shows them.
    if (arrived.Texture) arrived.Texture->GraphicsId();
    // Also frees a picture that the load did not take, and keeps later loads from finding it.
    arrived = {};
  });
}

const Ref<Texture>& SpritePage() { return TheAtlas().FirstPage(); }

}  // namespace detail
}  // namespace engine
