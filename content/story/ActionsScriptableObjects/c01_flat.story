# Sami opens case number one. Begins by itself.
curtain up
meanwhile camera stands before 1.4 5.4
meanwhile Sami walks to bench-left
Nora walks to bench-right
Nora looks left
wait 1.2
Nora startled: Yesterday this was a bench.
Sami thinking: Case number one. Three things. One: flat. Two: even. Three: no crumbs.
Nora calm: Can your grandmother help? She knows everything here.
Sami calm: Not today. On Fridays she picks apples. In the dark. Four baskets, all alone.
silence
wait 1
Sami thinking: Somebody sat down here. Somebody with a long way behind them.
Kasimir calm: Nobody ever asks me.
curtain down
Nora explains open_shop
