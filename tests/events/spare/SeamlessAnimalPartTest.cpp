#include "events/spare/SeamlessAnimalPart.h"

#include <gtest/gtest.h>

namespace events {

TEST(SeamlessAnimalPart, KeepsTheLongestRun) {
    SeamlessAnimalPart part;
    for (const int run : {40, 55, 50}) {
        part.SaveNewMovesAmount(run);
    }
    EXPECT_EQ(part.MaxMovesCount(), 55);
    EXPECT_EQ(part.LastMovesCount(), 40);
    EventData::SEvent record;
    part.Save(record);
    SeamlessAnimalPart later;
    later.Load(record);
    EXPECT_EQ(later.MaxMovesCount(), 55);
}

}  // namespace events
