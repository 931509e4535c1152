/*
 * Loads pictures from files and frees their graphics memory once they are no longer drawn.
 * PictureFile decodes ahead on another thread, or at once when Take finds no pixels, and gives the
 * pixels away, so a later Take decodes again. FileTexture::Read enters the texture in a shared
 * set, NoteDrawn stamps it with the frame count, and ReleaseUndrawnPictures goes by that stamp.
 */
#include "engine/render/PictureFile.h"

#include <epoxy/gl.h>

#include <typeinfo>
#include <unordered_set>

#include "engine/files/Files.h"
#include "engine/files/OrLog.h"
#include "engine/render/Graphics.h"
#include "engine/render/Png.h"

namespace engine::detail {

namespace {

int drawnFrames = 0;

// Those in memory.
std::unordered_set<const FileTexture*>& Shown() {
  // Not freed at the program's end, since textures destroyed then still erase themselves from it.
  static auto* textures = new std::unordered_set<const FileTexture*>();
  return *textures;
}

}  // namespace

std::unique_ptr<PictureFile> PictureFile::Open(const std::string& file, bool mayGo, int whiteRows) {
  std::optional<std::pair<int, int>> size = OrLog(file, [&] { return SizeOfPng(file); });
  if (!size) return nullptr;
  auto picture = std::make_unique<PictureFile>();
  picture->_name = file;
  picture->_width = size->first;
  picture->_height = size->second + whiteRows;
  picture->_whiteRows = whiteRows;
  if (mayGo) picture->_bytes = ReadBytes(file).value_or("");
  return picture;
}

void PictureFile::Read() {
  std::optional<Picture> picture =
      OrLog(_name, [&] { return _bytes.empty() ? ReadPng(_name, _whiteRows) : DecodePng(_bytes, _whiteRows); });
  if (picture) _pixels = std::move(picture->Data);
  // After a fault this makes zeros, so who takes the pixels still gets the size that Open
  // promised.
  _pixels.resize(size_t{4} * _width * _height);
}

void PictureFile::ReadAhead() {
  if (_pixels.empty() && !_reading.valid()) _reading = std::async(std::launch::async, [this] { Read(); });
}

std::vector<uint8_t> PictureFile::Take() {
  if (_reading.valid()) _reading.get();
  if (_pixels.empty()) Read();
  return std::exchange(_pixels, {});
}

FileTexture::FileTexture(std::unique_ptr<PictureFile> file) : _file(std::move(file)) {
  _width = _file->Width();
  _height = _file->Height();
}

FileTexture::~FileTexture() { Shown().erase(this); }

const FileTexture* FileTexture::From(const Texture& texture) {
  return typeid(texture) == typeid(FileTexture) ? static_cast<const FileTexture*>(&texture) : nullptr;
}

bool FileTexture::IsInMemory() const { return _session == Graphics::Session(); }

void FileTexture::Prepare() const {
  if (Graphics::IsOn() && !IsInMemory()) ReadAhead();
}

void FileTexture::NoteDrawn() const { _drawnIn = drawnFrames; }

std::vector<uint8_t> FileTexture::Read() const {
  Shown().insert(this);
  return _file->Take();
}

void FileTexture::Release() const {
  // An id from another session may name a different texture in this one, so it is dropped without
  // deleting.
  if (IsInMemory()) glDeleteTextures(1, &_graphicsId);
  _graphicsId = 0;
  _session = 0;  // they count from 1
}

void CountDrawnFrame() { drawnFrames++; }

void ReleaseUndrawnPictures() {
  // Needs to run after the frame's textures are noted: right after CountDrawnFrame no stamp would
  // match, and all would go.
  std::erase_if(Shown(), [](const FileTexture* texture) {
    bool isGone = texture->_drawnIn != drawnFrames;
    if (isGone) texture->Release();
    return isGone;
  });
}

}  // namespace engine::detail
