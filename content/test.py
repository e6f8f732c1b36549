"""Tries the generator on small tables: `python3 content/test.py`."""

import pathlib
import tempfile
import unittest
from unittest import mock

from make import catalogue, design, jobs, motifs, pictures
from make.kinds import Frame, border, symbol
from make.looks import disc
from make.machine import factor_in
from make.palette import GOLD, RED
from make.phrases import broken, laid_out, say
from make.texts import LANGUAGES

HEAD = 'from make.kit import *\nt = Title("cs", "egypt")\n'
MACHINE = 't.symbols({"wild": 1, "pic1": 4, "pic2": 6})\nt.machine({"pic1": 5, "pic2": 2}, None)\n'


class Tables(unittest.TestCase):
    def setUp(self):
        self.project = pathlib.Path(self.enterContext(tempfile.TemporaryDirectory()))
        self.enterContext(mock.patch.object(catalogue, "PROJECT", self.project))
        (self.project / "titles").mkdir()
        self.table = self.project / "titles/content.py"

    def read(self, text):
        self.table.write_text(HEAD + text)
        return design.read_title(self.table)

    def digests(self, text):
        with mock.patch.dict("make.look._names", clear=True):
            return {(job.name, job.device): jobs.digest_of(job) for job in jobs.jobs_of(self.read(text))}

    def test_a_mistake_is_told_with_its_place_and_a_way_out(self):
        for text, told in (
            ('t.symbols({"thing": 1})', '3: "thing" tells no look'),
            ('t.symbols({"pic1": "lion"})', "3: pic1 needs a count"),
            ('t.symbols({"pic1": 1}); t.machine({"pic2": 5})', "3: no symbol is called pic2; there are PIC1"),
            ('t.symbols({"pic1": 1}); t.machine({"pic1": 5}, line=1)', "3: a machine has no rule line, but lines"),
            ('t.symbols({"pic1": 9, "pic2": 1}); t.machine({"pic1": 5}, 0.3)', "PIC1 alone gives 72.9% with a pay of 1"),
            ('t.pictures({"heap": coins})', "3: heap needs a kind"),
            ('motif("lyon")', "the nearest are lion"),
            ("say.free_game(3)", "no free_game, but free_games"),
        ):
            with self.subTest(text):
                try:
                    self.read(text)
                    complaint = "none"
                except Exception as error:
                    complaint = jobs.complaint("table", error)
                self.assertIn("titles/content.py:", complaint)
                self.assertIn(told, complaint)

    def test_symbols_that_a_player_could_not_tell_apart_are_named(self):
        alike = "7red 7redwof 7r 7rx2 7fire bar1 bar1off barmoon wild1 wild2 wildup wilddown pic1 pic12x pic1feat pic9 cherry cherry2 cherryj"
        title = self.read(f't.symbols(dict.fromkeys("{alike}".split(), 1)); t.machine({{"pic1": 1}}, None)').titles[0]
        self.assertEqual([doubt.partition(";")[0] for doubt in title.doubts()], ["cs: 7red and 7r look alike"])

    def test_art_that_its_frame_would_cut_is_refused(self):
        theme = self.read(MACHINE).titles[0].theme
        for kind, is_cut in ((symbol("wild", (80, 120)), False), (symbol("bonus", (80, 120)), False), (border(), False),
                             (symbol(disc(GOLD).at(-0.3, 0, 1, 1)), True), (symbol(disc(RED).at(0.3, 0, 1, 1)), True)):
            frame = Frame(theme, "picture")
            with self.subTest(kind):
                drawn = pictures.drawn("tablet", (kind.width, kind.height, kind.draw(frame)), 1)
                if is_cut:
                    self.assertRaisesRegex(ValueError, "is cut off", pictures.refuse_cut_off, "picture", drawn)
                else:
                    pictures.refuse_cut_off("picture", drawn)

    def test_neighbours_in_the_lobby_have_other_reels(self):
        reels = [hand.material for hand in catalogue.hands().values()]
        self.assertNotIn(True, [one == other for one, other in zip(reels, reels[1:])])

    def test_the_pays_of_a_tame_machine_are_stretched_until_it_thrills(self):
        symbols = 't.symbols({"wild": (1, 2, 1), "7red": 2, "7blue": 3, "bar3": 4, "bar2": 5, "bar1": 8})\n'
        for changes in ("", ", stretch=1"):
            machine = self.read(symbols + f't.machine({{"wild": 100, "7red": 60, "7blue": 25, "bar3": 9, "bar2": 7, "bar1": 5}}{changes})').titles[0].main
            pays = machine.odds.amounts
            with self.subTest(pays):
                self.assertAlmostEqual(machine.back, 0.92, delta=0.011)
                self.assertEqual(pays, sorted(pays, reverse=True))
                self.assertEqual(bool(list(machine.doubts())), bool(changes))

    def test_a_long_translation_is_broken_unless_it_must_be_one_line(self):
        long = say("a sentence that is too long for one column of a pay table")
        self.assertIn("\n", laid_out("PAYTABLE_RULE", long)[0])
        self.assertNotIn("\n", laid_out("PAYTABLE_RULE", long.lines(1))[0])

    def test_lines_end_between_words(self):
        for text, lines in (
            ("中央で：フリーゲーム終了", ["中央で：", "フリーゲーム終了"]),
            ("当たりは最大10倍", ["当たりは", "最大10倍"]),
            ("百搭最高乘以10", ["百搭最高", "乘以10"]),
            ("按所示倍数使赢额增加", ["按所示倍数", "使赢额增加"]),
            ("deux mots !", ["deux", "mots !"]),
            ("3 bringen den 3- bis 5-fachen", ["3 bringen den", "3- bis 5-fachen"]),
            ("百搭", ["百搭"]),
        ):
            self.assertEqual(broken(text, 2), lines)

    def test_numbers_are_listed_with_the_commas_of_each_language(self):
        numbers = dict(zip(LANGUAGES, say.numbers(1, 2, 3)))
        self.assertEqual([numbers[language] for language in ("en", "zh", "jp")], ["1, 2, 3", "1、2、3", "1・2・3"])

    def test_a_name_tells_its_multiplier(self):
        factors = {"PIC1": 1, "PIC1x10": 10, "PIC12X": 2, "WILD25X": 25, "7REDx3": 3, "W10": 10}
        self.assertEqual({name: factor_in(name) for name in factors}, factors)

    def test_only_what_shows_a_changed_motif_is_drawn_again(self):
        text = MACHINE + 't.celebration(); t.loose({"guest": character("ghost")})'
        before = self.digests(text)
        with mock.patch.dict(motifs.SKETCHES, dot=("gold", "$ o 50 50 9"), ghost=("gold", "$ o 50 50 40")):
            after = self.digests(text)
        self.assertEqual({name for name, device in before if before[name, device] != after[name, device]}, {"cs_s_guest.png"})

    def test_a_table_is_read_again_for_its_own_phrases_and_imports_only(self):
        self.table.write_text("from titles.shared import tip")
        shared = self.project / "titles/shared.py"
        shared.write_text("tip = say.wild")

        def sources(*phrases):
            with mock.patch.object(catalogue, "_phrases", lambda: phrases):
                return catalogue.sources_of(self.table)

        before = sources(("wild", "is wild"))
        self.assertEqual(sources(("wild", "is wild"), ("stays", "stays")), before)
        self.assertNotEqual(sources(("wild", "is a joker")), before)
        shared.write_text("tip = say.wild.upper()")
        self.assertNotEqual(sources(("wild", "is wild")), before)


unittest.main()
