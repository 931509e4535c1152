/*
 * Pins down what Json writes, what it reads over and what it refuses. Gift has a member of nearly
 * each kind, Node holds its own kind and Widths has numbers of many sizes. Many tests start from
 * records with values unlike the defaults or unlike the text, so that a member left alone can be
 * told from one that was written. Broken texts are read both as Item and as JsonValue, because the
 * first skips unknown members and the second keeps them.
 */
#include "engine/files/Json.h"

#include <gtest/gtest.h>

#include <limits>

#include "engine/files/DateTime.h"
#include "engine/stream/Subject.h"
#include "engine/text/Pattern.h"

using namespace engine;

namespace {

// Enums go through the text as their numbers; the two differ in size, so that storing into one
// byte is covered as well.
enum class GiftKind { None, Jewel = 3 };
enum class Weekday : uint8_t { Sunday, Monday };

struct Item {
  std::string Name;
  // Not zero, so that a default Item differs from one whose Amount was zeroed.
  int Amount = 1;
  FIELDS(Name, Amount)
  bool operator==(const Item&) const = default;
};

struct Base {
  int Id = 0;
  FIELDS(Id)
};

// Members of the base come first, which is why the texts begin with Id.
struct Gift : Base {
  std::string Title;
  GiftKind Kind = GiftKind::None;
  Weekday Day = Weekday::Sunday;
  bool IsNew = false;
  float Rate = 0;
  double Score = 0;
  int64_t Time = 0;
  Item Direct;
  Rec<Item> Shared;
  std::vector<Rec<Item>> List;
  std::vector<int> Numbers;
  OrderedMap<std::string, int> Counts;
  std::optional<int> Limit;
  Rx<int> Level;
  DateTime End;
  // Its type has no kind of its own in JsonType.cpp, and the text expected from a new Gift ends
  // with End.
  Vec2 Place;
  FIELDS_ON(Base, Title, Kind, Day, IsNew, Rate, Score, Time, Direct, Shared, List, Numbers, Counts, Limit, Level, End,
            Place)
};

// Holds its own kind, which records of the server never do.
struct Node {
  int Number = 0;
  Rec<Node> Next;
  FIELDS(Number, Next)
};

// All start at 1, so a 1 in the result means that the number was not stored.
struct Widths {
  int8_t Small = 1;
  uint8_t Byte = 1;
  uint16_t Short = 1;
  int Whole = 1;
  uint32_t Large = 1;
  int64_t Long = 1;
  uint64_t Longest = 1;
  float Fraction = 1;
  FIELDS(Small, Byte, Short, Whole, Large, Long, Longest, Fraction)
};

}  // namespace

TEST(Json, WritesEveryMemberInTheOrderOfDeclaration) {
  EXPECT_EQ(Json::Write(Gift()),
            R"({"Id":0,"Title":"","Kind":0,"Day":0,"IsNew":false,"Rate":0,"Score":0,"Time":0,)"
            R"("Direct":{"Name":"","Amount":1},"Shared":{"Name":"","Amount":1},"List":[],"Numbers":[],"Counts":{},)"
            R"("Limit":null,"Level":0,"End":"0001-01-01 00:00:00"})");
  // An absent record is written as a default one, but inside its own kind as null, or the text
  // would never end.
  EXPECT_EQ(Json::Write(Node()), R"({"Number":0,"Next":{"Number":0,"Next":null}})");
  EXPECT_EQ(Json::Write(Node(), Absent::LeaveOut), R"({"Number":0})");
}

TEST(Json, AFilledRecordComesBack) {
  // Written just as Json::Write puts it, down to -1e+300 and the order of Counts, because the last
  // check compares the whole text.
  const std::string text =
      R"({"Id":7,"Title":"漢字 \"a\\b\" \n\u0001/","Kind":3,"Day":1,"IsNew":true,"Rate":0.1,"Score":-1e+300,)"
      R"("Time":9007199254740993,"Direct":{"Name":"x","Amount":-2},"Shared":{"Name":"y","Amount":3},)"
      R"("List":[{"Name":"z","Amount":4},{"Name":"","Amount":5}],"Numbers":[1,2],"Counts":{"b":1,"a":2},"Limit":9,)"
      R"("Level":8,"End":"2021-03-05 18:00:00"})";
  Gift gift = Json::Read<Gift>(text);
  EXPECT_EQ(gift.Title, "漢字 \"a\\b\" \n\x01/");
  EXPECT_EQ(gift.Kind, GiftKind::Jewel);
  EXPECT_EQ(gift.Rate, 0.1f);
  // This is 2^53 + 1, which no double holds, so it shows that whole numbers do not pass through
  // one.
  EXPECT_EQ(gift.Time, 9007199254740993);
  EXPECT_EQ(*gift.Shared, (Item{"y", 3}));
  EXPECT_EQ(gift.List[1]->Amount, 5);
  EXPECT_EQ(gift.End, DateTime(2021, 3, 5, 18));
  EXPECT_EQ(Json::Write(gift), text);
}

TEST(Json, ReadsOverARecord) {
  Gift gift;
  gift.Title = "old";
  gift.Direct = {"old", 5};
  gift.Shared = Rec<Item>::New({"old", 5});
  gift.Numbers = {1, 2, 3};
  // A second hold on the same record: it shows that reading changes the shared record instead of
  // putting a new one in its place.
  Rec<Item> same = gift.Shared;
  // Covers blanks, an unknown member with nested values and an escaped key. Names are compared
  // exactly, so "title" does not reach Title.
  Json::ReadInto(gift, R"( { "Numbers" : [ 9 ] , "Unknown" : [ { "a" : null } , 1.5 ] , "Shared" : { "Amount" : 6 },
                             "Dir\u0065ct" : { "Amount" : 7 }, "title": "other" } )");
  EXPECT_EQ(gift.Title, "old");
  EXPECT_EQ(gift.Numbers, std::vector{9});
  EXPECT_EQ(*same, (Item{"old", 6}));
  EXPECT_EQ(gift.Direct, (Item{"old", 7}));

  // Null empties texts, lists and held records, but a number or a record that is a direct member
  // keeps its value.
  Json::ReadInto(gift, R"({"Title":null,"Numbers":null,"Shared":null,"Id":null,"Direct":null})");
  EXPECT_EQ(gift.Title, "");
  EXPECT_TRUE(gift.Numbers.empty());
  EXPECT_FALSE(gift.Shared.Has());
  EXPECT_EQ(gift.Direct.Amount, 7);
  // An empty object is enough to make the record exist.
  Json::ReadInto(gift, R"({"Shared":{}})");
  EXPECT_TRUE(gift.Shared.Has());
}

TEST(Json, AWrongKindKeepsTheMember) {
  Gift gift;
  gift.Title = "old";
  gift.Id = 5;
  // Nothing is converted, not even "6" to 6. 1e400 is a good JSON number that no double holds, so
  // it is skipped without a throw.
  Json::ReadInto(gift,
                 R"({"Id":"6","Title":6,"IsNew":1,"Direct":[1],"Shared":"x","List":{"a":1},"Numbers":7,"Counts":[],
                           "End":"never","Rate":true,"Time":1e400,"Score":-1e400})");
  Gift fresh;
  fresh.Title = "old";
  fresh.Id = 5;
  // Absent records are left out here because they would otherwise be written like default ones,
  // and a Shared made by mistake would not show.
  EXPECT_EQ(Json::Write(gift, Absent::LeaveOut), Json::Write(fresh, Absent::LeaveOut));
  EXPECT_EQ(Json::Read<Item>("[1]"), Item());
  EXPECT_EQ(Json::Read<Item>("null"), Item());
}

TEST(Json, NumbersThatDoNotFitAreSkipped) {
  struct Case {
    const char *Number, *Expected;
  };
  // Expected values stand in the order of the names below. 300 misses only the two types of one
  // byte, and 4294967295 fits from uint32_t on, while the nearest float is 4294967296.
  for (auto& [number, expected] : {Case{"127", "127,127,127,127,127,127,127,127"}, Case{"-1", "-1,1,1,-1,1,-1,1,-1"},
                                   Case{"300", "1,1,300,300,300,300,300,300"}, Case{"2.9", "2,2,2,2,2,2,2,2.9"},
                                   Case{"4294967295", "1,1,1,1,4294967295,4294967295,4294967295,4294967296"},
                                   Case{"18446744073709551615", "1,1,1,1,1,1,18446744073709551615,1.8446744e+19"},
                                   Case{"1e99", "1,1,1,1,1,1,1,1"}}) {
    std::string text;
    for (const char* name : {"Small", "Byte", "Short", "Whole", "Large", "Long", "Longest", "Fraction"}) {
      text += std::string(text.empty() ? "{" : ",") + "\"" + name + "\":" + number;
    }
    // Takes off the braces and the names, which leaves the values with their commas.
    std::string values = RegexReplace(Json::Write(Json::Read<Widths>(text + "}")), "[{}]|\"\\w+\":", "");
    EXPECT_EQ(values, expected) << number;
  }
  // Just above the middle between two floats: rounded to a double first, it would end on the lower one.
  EXPECT_EQ(Json::Read<float>("1.00000005960464477539062500001"), 1.00000011920928955078125f);
}

TEST(Json, MalformedTextThrows) {
  for (const char* wrong : {"",
                            " ",
                            "{",
                            "}",
                            "[1",
                            "{}{}",
                            "{} x",
                            "1,2",
                            "]",
                            "[",
                            "],[",
                            "{\"Name\"}",
                            "{\"Name\":}",
                            "{\"Name\":\"a}",
                            "{\"Name\":\"a\",}",
                            "{\"Name\" \"a\"}",
                            "{Name:1}",
                            "{\"Name\":\"\\q\"}",
                            "{\"Name\":\"a\nb\"}",
                            "{\"Amount\":01}",
                            "{\"Amount\":1.}",
                            "{\"Amount\":-}",
                            "{\"Amount\":tru}",
                            "{\"Other\":nul}",
                            "{\"Other\":[1 2]}",
                            "{\"Other\":1x}",
                            "{\"Other\":+1}",
                            "{\"Other\":1e}",
                            "{\"Name\":\"\xFF\"}",
                            "{\"Name\":\"\\ud800\"}",
                            "{\"Amount\":1 \"Name\":2}",
                            "nul",
                            "'a'"}) {
    EXPECT_THROW(Json::Read<Item>(wrong), ParseError) << wrong;
    // Item does not know "Other", so the call above has Skip find the fault, and this one has
    // ReadFree find it.
    EXPECT_THROW(Json::Read<JsonValue>(wrong), ParseError) << wrong;
  }
}

TEST(Json, DepthHasAnEnd) {
  auto nest = [](int levels) { return std::string(levels, '[') + std::string(levels, ']'); };
  EXPECT_EQ(Json::Write(Json::Read<JsonValue>(nest(150))), nest(150));
  // The larger number would exhaust the stack if the levels were not counted.
  for (int levels : {1000, 1000000}) {
    EXPECT_THROW(Json::Read<JsonValue>(nest(levels)), ParseError);
    // The nesting lies in an unknown member, so the limit must hold while skipping too.
    EXPECT_THROW(Json::Read<Item>("{\"Other\":" + nest(levels) + "}"), ParseError);
    EXPECT_THROW(Json::Read<JsonValue>(std::string(levels, '[')), ParseError);
  }
  Node node;
  node.Next = Rec<Node>::New();
  // The record now holds itself, so writing it would have no end without a limit.
  node.Next.Edit().Next = node.Next;
  EXPECT_THROW(Json::Write(node), std::length_error);
  // Undoes the loop, so that the record no longer holds itself.
  node.Next.Edit().Next.Reset();
}

TEST(Json, WrongBytesDoNotSpoilTheText) {
  // \xFF begins no character, and \xE6 begins one of three bytes that breaks off. Each becomes one
  // replacement character, and the good one between them stays.
  EXPECT_EQ(Json::Write(Item{"a\xFF漢\xE6", 1}), "{\"Name\":\"a\uFFFD漢\uFFFD\",\"Amount\":1}");
  // JSON has no word for infinity.
  EXPECT_EQ(Json::Write(std::numeric_limits<float>::infinity()), "0");
}

TEST(JsonValue, HoldsFreeForms) {
  JsonValue value = JsonValue::Object({{"id", 5}, {"tags", JsonValue::List({"a", true, 2.5, JsonValue()})}});
  value.Set("name", "x");
  // Setting a name that is there keeps its position, while the new one above went to the end.
  value.Set("id", int64_t(6));
  EXPECT_EQ(Json::Write(value), R"({"id":6,"tags":["a",true,2.5,null],"name":"x"})");
  EXPECT_EQ(Json::Read<JsonValue>(Json::Write(value)), value);
  EXPECT_EQ(value["tags"].Items()[2].AsDouble(), 2.5);
  // A missing member can be asked for further members, and the default comes out at the end.
  EXPECT_EQ(value["missing"]["deeper"].AsInt(7), 7);
  EXPECT_EQ(value["name"].AsInt(7), 7);
  // Of two members with one name, the later counts.
  EXPECT_EQ(Json::Read<JsonValue>(R"({"a":1,"a":2})")["a"].AsInt(), 2);
}
