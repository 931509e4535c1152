/*
 * Changes SVG as plain text, by searching for tags and attributes, and has the program
 * rsvg-convert turn the result into a PNG. DrawSvg works on files beside the target and moves the
 * finished picture into place last, so that a failure on the way leaves the target untouched.
 * Nothing is kept between calls.
 */
#include "tools/content/Svg.h"

#include <openssl/evp.h>

#include <stdexcept>

#include "tools/content/Picture.h"
#include "tools/content/ReadFile.h"
#include "tools/content/RunProgram.h"
#include "tools/content/WriteFile.h"

namespace fs = std::filesystem;

namespace content {

static std::string Base64Of(const std::string& bytes) {
  // EVP_EncodeBlock writes 4 characters for every 3 bytes begun and then a zero, which its result
  // does not count. For 4 bytes that is 8 + 1, and 9 are there; the resize cuts what is left over.
  std::string text(4 * (bytes.size() / 3 + 1) + 1, 0);
  text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                              reinterpret_cast<const unsigned char*>(bytes.data()), static_cast<int>(bytes.size())));
  return text;
}

std::string WithPictures(std::string svg, const std::function<fs::path(const std::string&)>& find) {
  constexpr std::string_view attribute = "href=\"", mark = "href=\"picture:";
  for (size_t at = svg.find(mark); at != svg.npos; at = svg.find(mark, at + 1)) {
    size_t end = svg.find('"', at + mark.size());
    std::string name = svg.substr(at + mark.size(), end - at - mark.size());
    fs::path file = find(name);
    if (file.empty()) throw std::runtime_error("there is no picture " + name);
    // Past the opening quote, so that only picture:NAME is replaced and both quotes stay.
    at += attribute.size();
    svg.replace(at, end - at, "data:image/png;base64," + Base64Of(ReadFile(file)));
  }
  return svg;
}

std::string DefinitionsOf(const std::string& svg) {
  size_t from = svg.find("<defs>"), to = svg.rfind("</defs>");
  return from == std::string::npos || to == std::string::npos ? "" : svg.substr(from, to + 7 - from);
}

std::string WithAppended(const std::string& svg, const std::string& elements) {
  size_t end = svg.rfind("</svg>");
  return end == std::string::npos ? svg : svg.substr(0, end) + elements + svg.substr(end);
}

void DrawSvg(const std::string& svg, float scale, const fs::path& png) {
  fs::path input = png.string() + ".svg", drawn = png.string() + ".part", complaints = png.string() + ".log";
  WriteFile(input, svg);
  int status = RunProgram({"rsvg-convert", "--zoom", std::to_string(scale), "--output", drawn, input}, complaints);
  // Read before the log is removed; its first line becomes the message of the exception.
  std::string fault = ReadFile(complaints);
  fs::remove(complaints);
  fs::remove(input);
  if (status != 0) {
    fs::remove(drawn);
    throw std::runtime_error(fault.empty() ? "cannot be drawn" : fault.substr(0, fault.find('\n')));
  }
  Picture picture = ReadPng(drawn);
  SpreadColors(picture);
  WritePng(drawn, picture);
  fs::rename(drawn, png);
}

}  // namespace content
