from make.kit import *

t = Title("ch", "casino")
t.symbols({"wild": ("green wild", 1), "7red": 2, "7blue": 3, "7green": 4, "barred": 4, "barblue": 5, "bargreen": 6})
t.machine({"wild": 500, "7red": 75, "7blue": 25, "7green": 15, "7*": 4, "barred": 15, "barblue": 10, "bargreen": 5})
