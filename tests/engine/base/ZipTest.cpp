/*
 * Unpacks archives made in memory by MakeZip into temporary folders and checks the answer and,
 * where it matters, what lies on the disk afterwards.
 */
#include "engine/base/Zip.h"

#include <gtest/gtest.h>

#include "tests/MakeZip.h"

namespace engine {

TEST(Zip, UnpacksFilesWithTheirFolders) {
    TemporaryFolder folder;
    std::string large(200000, 'x');
    EXPECT_TRUE(Zip::Unpack(MakeZip({{"a/b/large", large}, {"empty", ""}}), folder / "new"));
    EXPECT_EQ(Files::Read(folder / "new/a/b/large"), large);
    EXPECT_EQ(Files::Read(folder / "new/empty"), "");
}

TEST(Zip, WritesNoMoreThanItMay) {
    TemporaryFolder folder;
    const std::string part(100'000, 'x');
    const std::string bytes = MakeZip({{"one", part}, {"two", part}});
    // The limit counts the files together: two of 100,000 just fit into 200,000, and one byte less
    // is refused.
    EXPECT_TRUE(Zip::Unpack(bytes, folder.path, 200'000));
    EXPECT_FALSE(Zip::Unpack(bytes, folder.path, 199'999));
}

TEST(Zip, WritesNothingOutsideOfItsFolder) {
    TemporaryFolder folder;
    std::string absolute = folder / "absolute";
    // Seen from "in", the first two both lead to "up" beside it.
    for (const std::string& name : {std::string("../up"), std::string("a/../../up"), absolute}) {
        EXPECT_FALSE(Zip::Unpack(MakeZip({{name, "evil"}}), folder / "in")) << name;
    }
    EXPECT_FALSE(std::filesystem::exists(folder / "up"));
    EXPECT_FALSE(std::filesystem::exists(absolute));
}

TEST(Zip, RefusesWhatIsDamaged) {
    TemporaryFolder folder;
    std::string bytes = MakeZip({{"note", "hello"}});
    EXPECT_FALSE(Zip::Unpack(bytes.substr(0, bytes.size() / 2), folder.path));
    // MakeZip must store the text as it is, or find wouldn't meet it here. The length stays the
    // same, just the content no longer matches.
    bytes[bytes.find("hello")] = 'j';
    EXPECT_FALSE(Zip::Unpack(bytes, folder.path));
    EXPECT_FALSE(Zip::Unpack("", folder.path));
}

}  // namespace engine
