from make.kit import *

t = Title("be", "farm", colour="#d09010", scenery="meadow", mascot="")
SINGLES = {"bee": 2, "7yellow": 2.5, "flower": 3, "poison": 3.5, "bar": 4}
t.symbols({name: [count, runs(0.2, 2), runs(0.1)] for name, count in SINGLES.items()} | {"XX=": 11})
BY_COUNT = {3: 1, 4: 3, 5: 10, 6: 25, 7: 60, 8: 150, 9: 500}
t.machine({name.upper(): scatter(name, {count: worth * times for count, times in BY_COUNT.items()})
           for name, worth in zip(SINGLES, (40, 24, 16, 11, 7))}, lines=1, bet=10)
t.texts(PAYTABLE_ZIRU_PRIZES=say.all_anywhere)
