/*
 * Turns the source folder into the target folder in one run of Build. Files are sorted by place
 * and ending: drawings gather in _drawings, stories feed _voices, and sounds, speech and movies
 * become jobs that run in parallel; afterwards pictures are drawn and packed. What belongs below
 * Assets goes through _downloads instead of straight to the target. Costly results stay in a cache
 * under a hash of what they are made from. _made collects the names of all outputs, new or
 * unchanged, and the last step deletes every other file in the target, so each new kind of output
 * must be entered there.
 */
#include "tools/content/ContentBuilder.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <functional>
#include <map>
#include <pugixml.hpp>
#include <sstream>
#include <stdexcept>
#include <tuple>

#include "engine/text/Utf16.h"
#include "tools/content/InParallel.h"
#include "tools/content/ReadFile.h"
#include "tools/content/Svg.h"
#include "tools/content/WriteFile.h"
#include "tools/movie/NightMovie.h"
#include "tools/sound/SheetMaker.h"
#include "tools/sound/Synthesizer.h"

namespace fs = std::filesystem;

namespace content {
namespace {

constexpr char FormatVersion[] = "1";  // another one makes every picture anew
constexpr int LargestInAtlas = 1024;   // pixels

const fs::path Spoken = "Sound/readings.csv";

// This is 64-bit FNV-1a as hexadecimal digits without leading zeros. It names files in the cache,
// so a change here makes everything kept there anew.
std::string HashOf(std::string_view text) {
  uint64_t hash = 0xcbf29ce484222325;
  for (unsigned char c : text) hash = (hash ^ c) * 0x100000001b3;
  std::ostringstream name;
  name << std::hex << hash;
  return name.str();
}

// The first folder of a path.
bool IsBelow(const fs::path& name, const char* folder) { return *name.begin() == folder; }

std::string PageName(size_t index) { return "Atlas/page" + std::to_string(index) + ".png"; }

template <size_t N>
void ReadNumbers(pugi::xml_attribute attribute, std::array<float, N>& numbers) {
  // A missing attribute leaves the defaults as they are, but one with too few numbers is an error.
  if (!attribute) return;
  std::istringstream text(attribute.value());
  for (float& number : numbers) {
    if (!(text >> number))
      throw std::runtime_error(std::string(attribute.name()) + " needs " + std::to_string(N) + " numbers");
  }
}

}  // namespace

// The cache lies beside the target, "out-cache" for "out", so that RemoveOld does not meet it when
// it clears the target. It is built from _target, which therefore has to be declared before it.
ContentBuilder::ContentBuilder(fs::path source, fs::path target, std::vector<fs::path> generated)
    : _source(std::move(source)),
      _target(std::move(target)),
      _generated(std::move(generated)),
      _cache(_target.string() + "-cache") {}

std::vector<std::string> ContentBuilder::Build() {
  fs::create_directories(_target / "Atlas");
  fs::create_directories(_cache);
  // AddDrawing appends these parts to every drawing, so they must be read before the first one.
  _sharedParts = DefinitionsOf(ReadFile(_source / "look.svg"));
  std::vector<fs::path> files;
  for (const auto& entry : fs::recursive_directory_iterator(_source)) {
    if (entry.is_regular_file()) files.push_back(entry.path());
  }
  // A directory is listed in no fixed order; sorting keeps the order of the drawings the same from
  // run to run.
  std::sort(files.begin(), files.end());
  _readings = Readings(ReadFile(_source / Spoken));
  // Jobs only start after the loop: ReadShot searches _drawings, which must be complete and must
  // not grow while other threads read it.
  std::vector<std::function<void()>> performances;
  for (const fs::path& file : files) {
    fs::path name = file.lexically_relative(_source);
    if (!name.has_parent_path() || name.extension() == ".md") continue;  // notes for people, the shared parts
    if (IsBelow(name, "Pictures") || name == Spoken) continue;           // the picture tool's, the voices'
    if (IsBelow(name, "Movie") && name.extension() == ".svg") continue;  // taken by the movies
    // This has to be asked first, since a sheet also has the extension ".svg".
    if (file.string().ends_with(".sheet.svg")) {
      ReadSheet(file);
    } else if (file.extension() == ".svg") {
      AddDrawing(file, ReadFile(file));
    } else if (file.extension() == ".tune") {
      performances.push_back([this, file] { MakeSound(file); });
    } else if (file.extension() == ".movie") {
      performances.push_back([this, file] { MakeMovie(file); });
    } else if (IsBelow(name, "Assets") && file.extension() == ".txt" && name.stem().string().starts_with("episode--")) {
      // What is stored is the text that AddStory returns, not the file as it was read.
      WriteChanged(name, _voices.AddStory(name.stem(), ReadFile(file)));
    } else if (!(file.extension() == ".xml" && fs::exists(fs::path(file).replace_extension(".svg")))) {
      // An ".xml" that lies beside an ".svg" of the same name is not copied, because AddDrawing
      // reads it as the settings of that drawing.
      CopyFile(file, name);
    }
  }
  // The world is added before All() is asked, so that its lines get their jobs along with those of
  // the stories.
  _voices.AddWorld(_source / "Server/World");
  for (const auto& [sheet, lines] : _voices.All()) {
    performances.push_back([this, &sheet, &lines] { MakeVoices(sheet, lines); });
  }
  InParallel(performances.size(), [&](size_t i) { performances[i](); });
  // The order of these steps matters. DrawMissing removes drawings that ReadShot may still look
  // for, so the jobs must be over; MakeAtlas measures the drawn pictures and can hand single ones
  // to _downloads, so MakeDownloads follows it; RemoveOld needs the complete _made.
  for (const fs::path& folder : _generated) CopyGenerated(folder);
  DrawMissing();
  MakeAtlas();
  MakeDownloads();
  RemoveOld();
  return _faults;
}

// Each <svg> in a sheet is a picture of its own, as if it lay beside the sheet in a file with the name of its id.
void ContentBuilder::ReadSheet(const fs::path& file) {
  std::string text = ReadFile(file);
  pugi::xml_document document;
  if (auto result = document.load_string(text.c_str()); !result) return Report(file, result.description());
  for (pugi::xml_node picture : document.child("svg").children("svg")) {
    std::string name = picture.attribute("id").value();
    // A bad id costs only this picture, while a sheet that cannot be parsed is given up as a
    // whole.
    if (name.empty() || name.find('/') != name.npos) {
      Report(file, "each picture of a sheet needs a plain name as its id");
      continue;
    }
    // Inside the sheet the picture inherits the namespace from the outer element; on its own it
    // has to name it.
    picture.append_attribute("xmlns") = "http://www.w3.org/2000/svg";
    std::ostringstream svg;
    picture.print(svg, "", pugi::format_raw);
    // The sheet's own definitions go along, since the picture may refer to them. A picture "moon"
    // in "Resources/ui/all.sheet.svg" becomes "Resources/ui/moon.svg", a path that need not exist
    // on disk.
    AddDrawing(file.parent_path() / (name + ".svg"), WithAppended(svg.str(), DefinitionsOf(text)));
  }
}

void ContentBuilder::AddDrawing(const fs::path& file, const std::string& svg) {
  Drawing drawing;
  drawing.File = file;
  try {
    auto find = [this](const std::string& picture) { return FindGenerated(picture); };
    drawing.Text = WithAppended(WithPictures(svg, find), _sharedParts);
  } catch (const std::exception& e) {
    return Report(file, e.what());
  }
  // "Resources/ui/star.svg" is called "ui/star"; Arrange takes the folder in front of the slash to
  // choose the page.
  drawing.Sprite.Name = file.lexically_relative(_source / "Resources").replace_extension().generic_string();
  drawing.IsSingle = !IsBelow(file.lexically_relative(_source), "Resources");
  fs::path settingsFile = fs::path(file).replace_extension(".xml");
  // A second try block, so that a fault in the settings is reported for the settings file. The
  // drawing is then left out altogether.
  try {
    if (fs::exists(settingsFile)) {
      pugi::xml_document document;
      pugi::xml_parse_result result = document.load_file(settingsFile.c_str());
      if (!result) throw std::runtime_error(result.description());
      pugi::xml_node settings = document.child("Sprite");
      ReadNumbers(settings.attribute("Border"), drawing.Sprite.Border);
      ReadNumbers(settings.attribute("Pivot"), drawing.Sprite.Pivot);
      drawing.Sprite.Scale = settings.attribute("Scale").as_float(drawing.Sprite.Scale);
      drawing.Sprite.IsFirst = settings.attribute("First").as_bool();
      // The setting can make a drawing single, but cannot bring one from outside Resources into
      // the atlas.
      drawing.IsSingle |= settings.attribute("Single").as_bool();
    }
    std::string scale = std::to_string(drawing.Sprite.Scale);
    // Text already contains the shared parts, so a change to them draws every picture again.
    // Border and Pivot stay out of the hash, as they do not change the pixels.
    drawing.Sprite.Drawn = _cache / (HashOf(FormatVersion + scale + drawing.Text) + ".png");
    _drawings.push_back(std::move(drawing));
  } catch (const std::exception& e) {
    Report(settingsFile, e.what());
  }
}

void ContentBuilder::DrawMissing() {
  std::map<fs::path, Drawing*> missing;  // equal drawings share a picture
  for (Drawing& drawing : _drawings) {
    if (!fs::exists(drawing.Sprite.Drawn)) missing.emplace(drawing.Sprite.Drawn, &drawing);
  }
  std::vector<Drawing*> work;
  for (auto& [drawn, drawing] : missing) work.push_back(drawing);
  if (!work.empty()) std::printf("Drawing %zu of %zu pictures\n", work.size(), _drawings.size());
  std::fflush(stdout);
  InParallel(work.size(), [&](size_t i) {
    try {
      DrawSvg(work[i]->Text, work[i]->Sprite.Scale, work[i]->Sprite.Drawn);
    } catch (const std::exception& e) {
      // Each job writes only to its own drawing, and the faults are reported after all are done,
      // so their order does not depend on the threads.
      work[i]->Fault = e.what();
    }
  });
  for (const Drawing* drawing : work) {
    if (!drawing->Fault.empty()) Report(drawing->File, drawing->Fault);
  }
  // MakeAtlas opens the picture of each drawing, so those without one must go. Equal drawings
  // leave together, though only the first of them was reported.
  std::erase_if(_drawings, [](const Drawing& drawing) { return !fs::exists(drawing.Sprite.Drawn); });
}

void ContentBuilder::MakeAtlas() {
  std::vector<AtlasSprite> sprites;
  for (Drawing& drawing : _drawings) {
    std::tie(drawing.Sprite.Width, drawing.Sprite.Height) = SizeOfPng(drawing.Sprite.Drawn);
    // A side of exactly 1024 pixels still goes into the atlas, 1025 does not.
    if (std::max(drawing.Sprite.Width, drawing.Sprite.Height) > LargestInAtlas) drawing.IsSingle = true;
    if (drawing.IsSingle) {
      PlaceSingle(drawing);
    } else {
      // This is a copy: Arrange gives places to the copies, and the sprites in _drawings keep
      // none.
      sprites.push_back(drawing.Sprite);
    }
  }
  std::vector<AtlasPage> pages = Arrange(sprites);
  MakePages(sprites, pages);
  WriteChanged("Atlas/pages.json", Table(sprites, pages.size()));
}

void ContentBuilder::MakePages(const std::vector<AtlasSprite>& sprites, const std::vector<AtlasPage>& pages) {
  InParallel(pages.size(), [&](size_t index) {
    std::ostringstream key;  // the page is still right when this has not changed
    key << FormatVersion << " quick " << pages[index].Width;
    for (const AtlasSprite& sprite : sprites) {
      // The name of a drawn picture is a hash of its content, so the key changes when a sprite
      // looks different, moves, comes or goes.
      if (sprite.Page == static_cast<int>(index)) {
        key << ' ' << sprite.Drawn.stem().string() << ' ' << sprite.X << ' ' << sprite.Y;
      }
    }
    fs::path page = _target / PageName(index), keyFile = _cache / (page.stem().string() + ".key");
    // Leaves only the job for this page; the others go on.
    if (fs::exists(page) && ReadFile(keyFile) == key.str()) return;
    Picture picture(pages[index].Width, pages[index].Height);
    for (const AtlasSprite& sprite : sprites) {
      if (sprite.Page == static_cast<int>(index)) Place(ReadPng(sprite.Drawn), picture, sprite.X, sprite.Y, Padding);
    }
    WriteQuickPng(page, picture);
    WriteFile(keyFile, key.str());
  });
  // Entered here and not in the jobs, which would change the set from several threads without a
  // lock.
  for (size_t i = 0; i < pages.size(); i++) _made.insert(PageName(i));
}

void ContentBuilder::PlaceSingle(const Drawing& drawing) {
  const AtlasSprite& sprite = drawing.Sprite;
  fs::path name = drawing.File.lexically_relative(_source).replace_extension();
  // The ending is appended rather than replaced, so that "a.b.svg" becomes "a.b.png" and not
  // "a.png".
  CopyFile(sprite.Drawn, name.string() + ".png");
  std::ostringstream settings;
  // Settings are written even when the drawing has no file of its own for them; then they hold the
  // defaults, a Scale of 2, a Pivot of 0.5 0.5 and a Border of four zeros.
  settings << "<Sprite Scale=\"" << sprite.Scale << "\" Pivot=\"" << sprite.Pivot[0] << ' ' << sprite.Pivot[1]
           << "\" Border=\"" << sprite.Border[0] << ' ' << sprite.Border[1] << ' ' << sprite.Border[2] << ' '
           << sprite.Border[3] << "\"/>\n";
  WriteChanged(name.string() + ".xml", settings.str());
}

void ContentBuilder::MakeSound(const fs::path& tune) {
  const std::string name = tune.stem().string(), text = ReadFile(tune);
  try {
    AddSound(name, text, [&] { return MakeSheet(name, text); });
  } catch (const std::exception& e) {
    Report(tune, e.what());
  }
}

void ContentBuilder::MakeVoices(const std::string& sheet, const std::vector<VoiceSheets::Line>& lines) {
  // This text only serves as the key for the cache; MakeSheet gets the lines themselves.
  std::string text;  // another reading makes a line anew
  for (const auto& [cue, speaker, line] : lines) {
    text += cue + '\n' + engine::FromUtf16(_readings.KanaOf(line)) + '\n';
  }
  AddSound(sheet, text, [&] { return MakeSheet(lines, _readings); });
}

void ContentBuilder::AddSound(const std::string& name, const std::string& text,
                              const std::function<SheetFiles()>& make) {
  constexpr char version[] = "sound 19";  // another one makes every sound anew
  fs::path sheet = _cache / (HashOf(version + name + text) + ".acb");
  fs::path stream = fs::path(sheet).replace_extension(".awb"), shipped = fs::path(sheet).replace_extension(".shipped");
  if (!fs::exists(sheet)) {
    const SheetFiles files = make();
    // The empty marker file tells later runs, which find the sheet and do not call make, that it
    // is shipped.
    if (files.IsShipped) WriteFile(shipped, "");
    if (!files.Stream.empty()) WriteFile(stream, files.Stream);
    // The sheet comes last and under a passing name, because its existence means that all its
    // files are complete. After a break in between, the next run makes them again.
    WriteFile(sheet.string() + ".part", files.Sheet);
    fs::rename(sheet.string() + ".part", sheet);
  }
  // The lock starts only after the slow part, so that sounds are made side by side. CopyFile needs
  // it, since it changes _made and _downloads.
  std::lock_guard lock(_mutex);
  // Stream and marker may not exist; their names are entered all the same, as this set only tells
  // RemoveOld what to spare.
  _cached.insert({sheet, stream, shipped});
  for (const fs::path& file : {sheet, stream}) {
    if (!fs::exists(file)) continue;
    std::string target = name + file.extension().string();
    CopyFile(file, fs::path("Assets/Resources") / target);
    if (fs::exists(shipped)) CopyFile(file, fs::path("Streaming/Sound/Android") / target);
  }
}

// "shot BACK FRONT WORD…": a picture below Resources or among the bundles and, where there is one, a drawing that lies
// beside the movie and takes the words for its {1}, {2}…
ContentBuilder::DrawnShot ContentBuilder::ReadShot(const fs::path& folder, std::istream& words) const {
  DrawnShot shot;
  std::string back, front;
  words >> back >> front;
  // Both places are searched, and a drawing among the bundles wins over one in Resources.
  for (const char* place : {"Resources", "Assets/Bundles"}) {
    auto drawing = std::ranges::find(_drawings, _source / place / (back + ".svg"), &Drawing::File);
    if (drawing != _drawings.end()) shot.Back = drawing->Text;
  }
  if (shot.Back.empty()) throw std::runtime_error("there is no picture " + back);
  if (!front.empty()) shot.Front = ReadFile(folder / (front + ".svg"));
  int number = 0;
  for (std::string word; words >> word;) {
    // With "shot sky card 7 May", "7" replaces every {1} in the front and "May" every {2}.
    std::string place = "{" + std::to_string(++number) + "}";
    for (size_t at; (at = shot.Front.find(place)) != std::string::npos;) shot.Front.replace(at, place.size(), word);
  }
  if (!shot.Front.empty()) {
    auto find = [this](const std::string& name) { return FindGenerated(name); };
    shot.Front = WithAppended(WithPictures(shot.Front, find), _sharedParts);
  }
  return shot;
}

void ContentBuilder::MakeMovie(const fs::path& movie) {
  constexpr char version[] = "movie 6";  // another one makes every movie anew
  std::map<std::string, std::string> settings;
  std::vector<DrawnShot> drawn;
  std::string tune, all;
  fs::path made;
  try {
    std::istringstream lines(ReadFile(movie));
    for (std::string line, name; std::getline(lines, line);) {
      std::istringstream words(line);
      if (!(words >> name)) continue;
      // Shots keep the order of their lines; any other line is a name and one word as its value.
      // The cast to void is there because both branches of the operator need the same type.
      name == "shot" ? drawn.push_back(ReadShot(movie.parent_path(), words)) : void(words >> settings[name]);
    }
    if (settings.contains("sound")) tune = ReadFile(_source / "Sound" / (settings["sound"] + ".tune"));
    for (const DrawnShot& shot : drawn) all += shot.Back + shot.Front;
    // The name of the movie is part of the hash, so that two movies with different names but the
    // same content do not write to the same files at once.
    made = _cache / (HashOf(version + movie.stem().string() + settings["seconds"] + all + tune) + ".mp4");
    if (!fs::exists(made)) {
      auto draw = [&](const std::string& svg, float width) {
        // A shot without a front gets an empty picture.
        if (svg.empty()) return Picture();
        pugi::xml_document document;
        document.load_string(svg.c_str());
        fs::path png = made.string() + ".png";
        // DrawSvg takes a scale, so the wanted width is divided by that of the drawing: 1000
        // pixels from 500 units need 2. Without a width attribute the scale is 1.
        DrawSvg(svg, width / document.child("svg").attribute("width").as_float(width), png);
        return ReadPng(png);
      };
      std::vector<Shot> shots;
      for (const DrawnShot& shot : drawn) {
        shots.push_back({draw(shot.Back, Shot::BackWidth), draw(shot.Front, Shot::FrontWidth)});
      }
      std::vector<float> sound = tune.empty() ? std::vector<float>() : Render(ReadTune(tune));
      fs::path part = made.string() + ".part";
      // A length of 0.2 becomes 1 second and one of 90 becomes 60. Without a "seconds" line
      // std::stod throws, and the movie is reported.
      MakeNightMovie(shots, std::clamp(std::stod(settings["seconds"]), 1.0, 60.0), sound, SoundRate, part);
      // Only a finished movie gets the name that the next run looks for.
      fs::rename(part, made);
    }
  } catch (const std::exception& e) {
    return Report(movie, e.what());
  }
  std::lock_guard lock(_mutex);
  _cached.insert(made);
  std::string target = movie.stem().string() + ".mp4";
  CopyFile(made, fs::path("Streaming/Movie") / target);
  if (settings["download"] == "yes") CopyFile(made, fs::path("Assets/Resources") / target);
}

void ContentBuilder::MakeDownloads() {
  std::printf("Packing the downloads\n");
  std::fflush(stdout);
  // Write returns names relative to its own folder, while _made needs them relative to the target.
  for (const fs::path& name : _downloads.Write(_target / "Assets")) _made.insert("Assets" / name);
  for (const std::string& fault : _downloads.Faults()) Report(_source / "Assets", fault);
}

void ContentBuilder::CopyGenerated(const fs::path& folder) {
  // The folder has to exist, or the iterator throws and ends the build.
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.is_regular_file()) CopyFile(entry.path(), entry.path().lexically_relative(folder));
  }
}

fs::path ContentBuilder::FindGenerated(const std::string& picture) const {
  for (const fs::path& folder : _generated) {
    // The first folder that has the picture wins; an empty path means that none has it.
    if (fs::path file = folder / "Assets/Bundles" / (picture + ".png"); fs::exists(file)) return file;
  }
  return {};
}

void ContentBuilder::CopyFile(const fs::path& from, const fs::path& name) {
  if (IsBelow(name, "Assets")) return _downloads.Add(name.lexically_relative("Assets"), ReadFile(from));
  fs::path to = _target / name;
  // Entered before the early return, as an unchanged file must also survive RemoveOld.
  _made.insert(name);
  fs::file_time_type time = fs::last_write_time(from);
  if (fs::exists(to) && fs::file_size(to) == fs::file_size(from) && fs::last_write_time(to) == time) return;
  fs::create_directories(to.parent_path());
  fs::copy_file(from, to, fs::copy_options::overwrite_existing);
  // The copy takes over the time of its source, which is what the comparison above relies on;
  // otherwise every file would be copied in every run.
  fs::last_write_time(to, time);
}

void ContentBuilder::WriteChanged(const fs::path& name, const std::string& text) {
  if (IsBelow(name, "Assets")) return _downloads.Add(name.lexically_relative("Assets"), text);
  _made.insert(name);
  // Text made in memory has no time to compare, so the content decides.
  if (ReadFile(_target / name) == text) return;
  fs::create_directories((_target / name).parent_path());
  WriteFile(_target / name, text);
}

void ContentBuilder::RemoveOld() {
  // The files are collected first and deleted afterwards, so that no folder changes while it is
  // being listed.
  std::vector<fs::path> old;
  for (const auto& entry : fs::recursive_directory_iterator(_target)) {
    if (entry.is_regular_file() && !_made.contains(entry.path().lexically_relative(_target)))
      old.push_back(entry.path());
  }
  std::set<fs::path> used = _cached;
  for (const Drawing& drawing : _drawings) used.insert(drawing.Sprite.Drawn);
  for (const auto& entry : fs::directory_iterator(_cache)) {
    // Keys of pages always stay. Whatever else is not in use goes, including a ".part" left by a
    // broken run and the ".png" that a movie's shots were drawn into.
    if (entry.path().extension() != ".key" && !used.contains(entry.path())) old.push_back(entry.path());
  }
  for (const fs::path& file : old) fs::remove(file);
}

void ContentBuilder::Report(const fs::path& file, const std::string& fault) {
  // The mutex is not recursive, so Report must not be called by code that already holds it.
  std::lock_guard lock(_mutex);
  _faults.push_back(file.string() + ": " + fault);
}

}  // namespace content
