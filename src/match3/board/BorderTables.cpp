#include "match3/board/BorderTables.h"

namespace match3 {

using enum BorderTables::TileBorder;
using Table = BorderTables::Table;

const Table BorderTables::GroundBorderNears{
    {LeftTop, {2, 1, 16}},
    {LeftBottom, {8, 1, 64}},
    {RightTop, {2, 4, 32}},
    {RightBottom, {8, 4, 128}},
};
const Table BorderTables::PlaidBorderNears{
    {LeftTop, {2, 1, 16}},      {LeftBottom, {8, 1, 64}}, {RightTop, {2, 4, 32}},
    {RightBottom, {8, 4, 128}}, {Top, {2, 16, 32}},       {Bottom, {8, 64, 128}},
};
const Table BorderTables::PathBorderMasks{
    {LeftTop, {19, 1, 17, 3, 2, 18, 16}},
    {LeftBottom, {73, 8, 72, 9, 1, 65, 64}},
    {RightTop, {38, 2, 34, 6, 4, 36, 32}},
    {RightBottom, {140, 4, 132, 12, 8, 136, 128}},
};
const Table BorderTables::GroundBorderMasks{
    {LeftTop, {19, 1, 17, 3, 2, 18}},
    {LeftBottom, {73, 8, 72, 9, 1, 65}},
    {RightTop, {38, 2, 34, 6, 4, 36}},
    {RightBottom, {140, 4, 132, 12, 8, 136}},
};
const Table BorderTables::PlaidBorderMasks{
    {LeftTop, {16}},
    {LeftBottom, {64}},
    {RightTop, {32}},
    {RightBottom, {128}},
    {Top, {2, 18, 34, 50, 16, 32, 48, 0}},
    {Bottom, {8, 72, 136, 200, 64, 128, 192, 0}},
};

}  // namespace match3
