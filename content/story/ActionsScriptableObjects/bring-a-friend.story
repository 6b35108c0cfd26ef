# The queue by the gate is short.
Nora explains bring_a_friend
