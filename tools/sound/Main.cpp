/*
 * Reads a tune file, has MakeSheet render it and writes the sheet; it returns 2 for wrong
 * arguments and 1 after an exception.
 */
#include <cstdio>
#include <exception>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "tools/sound/SheetMaker.h"

// Makes one sheet to listen to, for who writes a tune.
int main(int count, char** arguments) {
  if (count != 3) {
    std::fprintf(stderr, "sound_maker TUNE SHEET\n");
    return 2;
  }
  try {
    std::ostringstream text;
    text << std::ifstream(arguments[1]).rdbuf();
    content::SheetFiles files = content::MakeSheet(std::filesystem::path(arguments[1]).stem().string(), text.str());
    // The stream holds the samples of a voice and is empty otherwise, so header and samples end up
    // together either way.
    std::ofstream(arguments[2], std::ios::binary) << files.Sheet << files.Stream;
    return 0;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "%s: %s\n", arguments[1], e.what());
    return 1;
  }
}
