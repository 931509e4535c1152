/*
 * Compares ParseCsv with a table of texts and the records expected from them.
 */
#include "engine/files/Csv.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Csv, ReadsRecords) {
  using Records = std::vector<std::vector<std::string>>;
  struct Case {
    const char* Text;
    Records Expected;
  };
  // A blank line gives no record, but a lone pair of quotes gives one with an empty field. Four
  // quotes in a row stand for one quote character, and an unclosed quote swallows the line break.
  const Case cases[] = {
      {"", {}},
      {"id,key,text\n1,a,x<BR>y\r\n2,a,z\r3, b ,",
       {{"id", "key", "text"}, {"1", "a", "x<BR>y"}, {"2", "a", "z"}, {"3", " b ", ""}}},
      {"a\n\n\r\n,,\n#b\n", {{"a"}, {"", "", ""}, {"#b"}}},
      {"\"a,b\",\"say \"\"hi\"\"\",\"one\ntwo\"\n\"\"", {{"a,b", "say \"hi\"", "one\ntwo"}, {""}}},
      {"\"\"\"\",\"a\"b,c\"d\"", {{"\"", "ab", "c\"d\""}}},
      {"\"open,\n1", {{"open,\n1"}}},
      {"\xEF\xBB\xBFid,名前\n", {{"id", "名前"}}},
  };
  for (auto& [text, expected] : cases) EXPECT_EQ(ParseCsv(text), expected) << text;
}
