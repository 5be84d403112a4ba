"""Draws the parts that only the fight page has: the columns of health and rounds, and the part of a bar that was just lost."""
from pen import *


def columns():
    p = Picture('column_frame', 64, 96, (0, 30, 0, 30))     # the frame; its fill is 13 from left and right, 14 from top and bottom
    d = soft(box(5, 5, 59, 91), 12)
    p.group('translate(0,4)', .38)
    p.draw(d, INK, 6, fill=INK)
    p.end()
    p.fill(d, p.fade(5, 0, 59, 0, '#6D6BB0', '#3E3679'))
    inner = soft(box(12, 13, 52, 83), 6)
    p.fill(inner, '#241E4C')
    p.inside(inner, (line(box(12, 13, 20, 83), True), INK, .5))
    p.draw(line([(9, 18), (9, 74)]), '#C9C2F5', 2, .8)
    p.draw(d, INK, 6)
    p.save()

    p = Picture('column_fill', 36, 16)                      # white, because the code gives it its colour; it's stretched upwards
    p.fill(line(box(0, 0, 36, 16), True), '#FFFFFF')
    p.fill(line(box(26, 0, 36, 16), True), '#B9B0DC')
    p.fill(line(box(0, 0, 3, 16), True), '#DED8F4')
    p.save()


def shells():
    """A round and its empty place. Both are flattened when a magazine holds many rounds."""
    p = Picture('shell_slot', 64, 34, (20, 0, 16, 0))
    d = soft([(14, 4), (60, 4), (60, 30), (14, 30), (4, 22), (4, 12)], 5)
    p.fill(d, '#6D6BB0')                                    # light enough to be visible in front of a dark gun
    p.inside(d, (line(box(0, 4, 64, 12), True), INK, .4), (line(box(0, 25, 64, 30), True), '#C9C2F5', .8))
    p.draw(d, INK, 5)
    p.save()

    p = Picture('shell_flash', 64, 34, (20, 0, 16, 0))      # covers the inner part of a round's place when a round comes or goes
    p.fill(soft([(14.5, 6.5), (57.5, 6.5), (57.5, 27.5), (14.5, 27.5), (6.5, 21), (6.5, 13)], 4), '#FFFFFF')
    p.save()

    p = Picture('shell', 64, 34, (30, 0, 18, 0))
    tip = 'M24,8 L24,26 L20,26 Q10,23 8,17 Q10,11 20,8 Z'
    case, rim = line(box(24, 8, 50, 26), True), soft(box(51, 7, 56, 27), 1.5)
    p.fill(tip, '#E8703A')
    p.inside(tip, (line(box(6, 10, 26, 13.5), True), '#FFD0A0', .9), (line(box(6, 21, 26, 27), True), '#9C3340', .75))
    p.fill(case, '#F6B33E')
    p.inside(case, (line(box(24, 10, 52, 13.5), True), '#FFF3C0', .95), (line(box(24, 21, 52, 27), True), '#B95A2C', .8))
    p.fill(rim, '#FFD447')
    p.inside(rim, (line(box(50, 21, 57, 27), True), '#B95A2C', .8))
    p.save()

    p = Picture('shell_shotgun', 64, 34, (30, 0, 26, 0))    # a shotgun shell; it's light, so that it can be counted in front of a red gun
    case, foot = soft(box(10, 8, 42, 26), 2), line(box(42, 8, 50, 26), True)
    p.fill(case, '#FFEBC4')
    p.inside(case, (line(box(10, 8, 17, 26), True), '#F0483C', 1), (line(box(10, 10, 44, 13.5), True), '#FFFFFF', .8), (line(box(10, 21, 44, 27), True), '#B9727A', .7))
    p.fill(foot, '#F6B33E')
    p.inside(foot, (line(box(42, 10, 52, 13.5), True), '#FFF3C0', .95), (line(box(42, 21, 52, 27), True), '#B95A2C', .8))
    p.fill(rim, '#FFD447')
    p.inside(rim, (line(box(50, 21, 57, 27), True), '#B95A2C', .8))
    p.save()


def lost():
    p = Picture('progress_fill_light', 56, 28, (20, 0, 20, 0))
    d = soft(slanted(2, 2, 54, 26), 1.5)
    p.fill(d, '#FFF3D6')
    p.inside(d, (line(box(0, 20, 56, 26), True), '#E2C6A4', 1))
    p.save()

    p = Picture('progress_head', 18, 28)                    # the slanted end of a bar's fill
    d = soft([(9.8, 2), (16, 2), (9.2, 26), (3, 26)], 1)
    p.fill(d, '#FFFBEF')
    p.inside(d, (line(box(0, 20, 18, 26), True), '#F3C9A0', 1))
    p.save()


if __name__ == '__main__':
    columns()
    shells()
    lost()
