"""What is wrong with the tables though it can be made: names defined twice, translations, machines that pay too much, symbols that look
alike, neighbours whose reels do, and minimum bets that nobody can stay below."""

import ast

from make import catalogue, design, jobs, texts
from make.phrases import say
from make.reels import alike


def mistakes():
    """A line each."""
    paths = catalogue.tables()
    with jobs.pool_for(len(paths)) as pool:
        titles = pool.map(_look_at, paths)
    common = design.read_tables({})
    found = say.mistakes + [f"defined twice: {name}" for name in common.twice] + list(texts.mistakes(common.texts, common.plain))
    found += [line for path in sorted(design.TABLES.rglob("*.py")) for line in _keys_twice(path)]
    bets = [int(bet) for bet in common.lists["zumoradovel-defaults.plist"]["BetSequence"].split(",")]
    seen, reels = _meanings(common, "content/tables"), {}
    for own, meanings, of_titles, gates in titles:
        found += own
        found += [f"{code}: {key} is {minimum}; it has to be a total bet above the lowest, such as {lines * bets[1]}"
                  for code, key, minimum, lines in gates if minimum not in [lines * bet for bet in bets[1:]]]
        reels |= of_titles
        for name, (meaning, table) in meanings.items():
            first, where = seen.setdefault(name, (meaning, table))
            if first != meaning:
                found.append(f"{table}: {name} is something else in {where}")
    neighbours = [code for code in catalogue.titles() if code in reels]
    found += [f"{one} and {other} stand side by side and have the same reels" for one, other in zip(neighbours, neighbours[1:])
              if alike(reels[one], reels[other])]
    return found


def _look_at(path):
    table = str(path.relative_to(catalogue.PROJECT))
    try:
        tables = design.read_title(path)
    except Exception as error:
        return [jobs.complaint(table, error)], {}, {}, []
    found = [f"defined twice: {name}" for name in tables.twice] + list(texts.mistakes(tables.texts, tables.plain))
    found += [doubt for title in tables.titles for doubt in title.doubts()]
    gates = [(title.code, key, value, title.main.bet) for title in tables.titles for key, value in title.main.items() if key.startswith("MinimumBet")]
    reels = {title.code: title.theme.ground() for title in tables.titles}
    return [f"{table}: {line}" for line in found] + list(_keys_twice(path)), _meanings(tables, table), reels, gates


def _meanings(tables, table):
    """What each name stands for: two tables may share a name only for the same thing."""
    files = {f"{job.name} {job.device or ''}".strip(): jobs.digest_of(job) for job in jobs.jobs_of(tables)}
    return {name: (meaning, table) for name, meaning in (files | tables.texts).items()}


def _keys_twice(path):
    for node in ast.walk(ast.parse(path.read_text())):
        if isinstance(node, ast.Dict):
            keys = [key.value for key in node.keys if isinstance(key, ast.Constant)]
            for key in sorted({key for key in keys if keys.count(key) > 1}, key=str):
                yield f"{path.relative_to(catalogue.PROJECT)}:{node.lineno}: {key} stands twice"
