#include "tools/editor/files/FileSelection.h"

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"

namespace tools {

using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;

TEST(FileSelection, ShowsOnePageOfTheFilesThatMatch) {
    TemporaryFolder folder;
    for (const char* name : {"st001.xml", "more/ST002.xml", "x.txt"}) {
        engine::Files::Write(folder / name, "");
    }
    FileSelection files;
    files.path = folder.path;
    files.Find();
    files.perPage = 10;
    files.Filter("st0\\d");
    EXPECT_THAT(files.result, ElementsAre(EndsWith("more/ST002.xml"), EndsWith("st001.xml")));
    files.perPage = 1;
    files.page = 1;
    files.Filter("st0");
    EXPECT_THAT(files.result, ElementsAre(EndsWith("st001.xml")));
    files.page = 5;
    files.Filter("st0");
    EXPECT_THAT(files.result, IsEmpty());
    EXPECT_EQ(FileSelection::GetFolder("a/b/c.level"), "a/b/");
}

}  // namespace tools
