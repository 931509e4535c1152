/*
 * Splits CSV text into records of fields in a single pass. Read loops over the records, ReadRecord
 * over the fields of one, and each step takes what it has read off the front of the shared _rest.
 */
#include "engine/files/Csv.h"

#include <algorithm>

namespace engine {

namespace {

class CsvReader {
public:
  explicit CsvReader(std::string_view text) : _rest(text) {}

  std::vector<std::vector<std::string>> Read() {
    constexpr std::string_view ByteOrderMark = "\xEF\xBB\xBF";
    if (_rest.starts_with(ByteOrderMark)) _rest.remove_prefix(ByteOrderMark.size());
    std::vector<std::vector<std::string>> records;
    while (!_rest.empty()) {
      // A break found here belongs to an empty line, because ReadRecord has already taken the one
      // that ends its record.
      if (!SkipLineBreak()) ReadRecord(records.emplace_back());
    }
    return records;
  }

private:
  bool SkipLineBreak() {
    size_t length = _rest.starts_with("\r\n") ? 2 : _rest.starts_with('\n') || _rest.starts_with('\r') ? 1 : 0;
    _rest.remove_prefix(length);
    return length > 0;
  }

  void ReadRecord(std::vector<std::string>& record) {
    while (true) {
      ReadField(record.emplace_back());
      // A comma promises another field, so "3," gives "3" and an empty one.
      if (!_rest.starts_with(',')) break;
      _rest.remove_prefix(1);
    }
    SkipLineBreak();
  }

  void ReadField(std::string& field) {
    if (_rest.starts_with('"')) ReadQuoted(field);
    // Text behind a closing quote joins the field: "a"b becomes ab.
    size_t end = std::min(_rest.find_first_of(",\r\n"), _rest.size());
    field.append(_rest.substr(0, end));
    _rest.remove_prefix(end);
  }

  void ReadQuoted(std::string& field) {
    while (_rest.starts_with('"')) {  // behind a doubled quote the field goes on
      _rest.remove_prefix(1);
      // Without a closing quote the field takes all the remaining text, commas and line breaks
      // included.
      size_t end = std::min(_rest.find('"'), _rest.size());
      field.append(_rest.substr(0, end));
      _rest.remove_prefix(std::min(end + 1, _rest.size()));
      if (_rest.starts_with('"')) field += '"';
    }
  }

  std::string_view _rest;
};

}  // namespace

std::vector<std::vector<std::string>> ParseCsv(std::string_view text) { return CsvReader(text).Read(); }

}  // namespace engine
