# The shop outside the barn opens. Who has bought something there knows it.
Nora explains the shop not_in_the_barn of Halloween2019
