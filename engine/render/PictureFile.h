#pragma once
#include <future>
#include <memory>
#include <string>

#include "engine/render/Texture.h"

namespace engine::detail {

// Reads the same picture as often as it is asked. On any thread.
class PictureFile {
public:
  // None and an error line when it is no picture. White rows can be added below. One that may be gone by the time it is
  // read is kept, packed as it is.
  static std::unique_ptr<PictureFile> Open(const std::string& file, bool mayGo = false, int whiteRows = 0);

  int Width() const { return _width; }
  int Height() const { return _height; }
  // Now, or on another thread, for who takes it later.
  void Read();
  void ReadAhead();
  // Clear when the file has a fault, which the log tells.
  std::vector<uint8_t> Take();

private:
  std::string _name, _bytes;
  int _width = 0, _height = 0, _whiteRows = 0;
  std::vector<uint8_t> _pixels;
  std::future<void> _reading;
};

// It is in memory only from when it is drawn until a change of windows finds that nothing shows it any more.
class FileTexture : public Texture {
public:
  explicit FileTexture(std::unique_ptr<PictureFile> file);
  ~FileTexture() override;
  // None for other textures.
  static const FileTexture* From(const Texture& texture);

  bool IsInMemory() const;
  // It is about to be drawn, or will be once there is a window.
  void Prepare() const;
  void ReadAhead() const { _file->ReadAhead(); }
  void NoteDrawn() const;
  std::vector<uint8_t> Read() const;
  bool HasSmallerLevels() const { return _hasSmallerLevels; }
  void SetSmallerLevels() const { _hasSmallerLevels = true; }

private:
  friend void ReleaseUndrawnPictures();
  void Release() const;

  std::unique_ptr<PictureFile> _file;
  mutable bool _hasSmallerLevels = false;
  mutable int _drawnIn = 0;  // the frame that showed it last
};

// Counts the frames that are drawn, and gives up the pictures of files that the last one did not show.
void CountDrawnFrame();
void ReleaseUndrawnPictures();

}  // namespace engine::detail
