#pragma once

// Puts each argument through a macro; up to 256 of them.
#define ENGINE_EACH(macro, ...) __VA_OPT__(ENGINE_EXPAND(ENGINE_EACH_NEXT(macro, __VA_ARGS__)))
#define ENGINE_EACH_NEXT(macro, one, ...) \
    macro(one) __VA_OPT__(ENGINE_EACH_AGAIN ENGINE_PARENS(macro, __VA_ARGS__))
#define ENGINE_EACH_AGAIN() ENGINE_EACH_NEXT
#define ENGINE_PARENS ()

#define ENGINE_EXPAND(...) \
    ENGINE_EXPAND4(ENGINE_EXPAND4(ENGINE_EXPAND4(ENGINE_EXPAND4(__VA_ARGS__))))
#define ENGINE_EXPAND4(...) \
    ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(__VA_ARGS__))))
#define ENGINE_EXPAND3(...) \
    ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(__VA_ARGS__))))
#define ENGINE_EXPAND2(...) \
    ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(__VA_ARGS__))))
#define ENGINE_EXPAND1(...) __VA_ARGS__

// 1 for something in brackets, 0 for all else.
#define ENGINE_IS_PAIR(one) ENGINE_SECOND_OF(ENGINE_PAIR_FOUND one, 0, )
#define ENGINE_PAIR_FOUND(...) , 1
#define ENGINE_SECOND_OF(...) ENGINE_SECOND(__VA_ARGS__)
#define ENGINE_SECOND(first, second, ...) second
#define ENGINE_PASTE(a, b) ENGINE_PASTE_NOW(a, b)
#define ENGINE_PASTE_NOW(a, b) a##b

// A name of its own for each use, also when several files are compiled as one.
#define ENGINE_UNIQUE(name) ENGINE_JOIN(name, __COUNTER__)
#define ENGINE_JOIN(a, b) ENGINE_JOIN_NOW(a, b)
#define ENGINE_JOIN_NOW(a, b) a##b
