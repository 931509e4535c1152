/*
 * Hands three paths to one PictureMaker and turns the outcome into an exit status: 0 without
 * faults, 1 after faults of single orders or an exception, 2 for a wrong number of arguments.
 */
#include <cstdio>
#include <exception>

#include "engine/app/Memory.h"
#include "tools/pictures/PictureMaker.h"

int main(int count, char** arguments) {
  if (count != 4) {
    std::fprintf(stderr, "picture_tool CONTENT FIGURES TARGET\n");
    return 2;
  }
  engine::TuneMemory();
  try {
    pictures::PictureMaker maker(arguments[1], arguments[2], std::filesystem::absolute(arguments[3]));
    const std::vector<std::string> faults = maker.Make();
    for (const std::string& fault : faults) std::fprintf(stderr, "error: %s\n", fault.c_str());
    return faults.empty() ? 0 : 1;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "error: the pictures of the figures were not made: %s\n", e.what());
    return 1;
  }
}
