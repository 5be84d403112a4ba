"""What the season's pages need of their own: medals, and arrows for who rises and falls."""
import os
import sys
sys.dont_write_bytecode = True
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, '..', '..', 'Common', 'src'))
import pen
from pen import *
pen.FOLDER = os.path.dirname(HERE)
pen.record = lambda name, borders: None                  # nothing here is stretched


def medals():
    for place, (light, colour, deep) in enumerate((('#FFF0A8', '#F6B33E', '#B95A2C'), ('#FFFFFF', '#C3BFE6', '#7C74B8'), ('#FFCFA0', '#D9804A', '#8C3F3C')), 1):
        p = Picture('medal_%d' % place, 72, 80)
        for x, lean in ((24, -5), (48, 5)):
            band = line([(x - 9, 4), (x + 9, 4), (x + 9 - lean, 38), (x - 9 - lean, 38)], True)
            p.solid(band, '#D22F4A' if x == 24 else '#4A7FC9', 5)
        d = circle(36, 50, 24)
        p.solid(d, colour, 5.5, dark=(3, 4))
        p.draw(circle(36, 50, 16.5), deep, 3, .8)
        p.draw(arc(36, 50, 20, -70, 10), light, 3)
        p.fill(soft(star(36, 50, 11.5, 5.4), .8), light)
        p.save()


def arrows():
    for name, colour, points in (('rise', '#5FE0B8', [(18, 4), (32, 20), (24, 20), (24, 32), (12, 32), (12, 20), (4, 20)]),
                                 ('fall', '#F0563E', [(12, 4), (24, 4), (24, 16), (32, 16), (18, 32), (4, 16), (12, 16)])):
        p = Picture(name, 36, 36)
        p.solid(soft(points, 1.5), colour, 5, dark=(2, 2), bright=1)
        p.save()


def rays():
    """Behind a badge that has just been won."""
    p = Picture('rays', 512, 512)
    light = p.glow(256, 256, 250, (0, '#FFE9A8', .95), (.45, '#FFC861', .5), (1, '#F2A33A', 0))
    for i in range(14):
        a, b = ring(256, 256, 256, 1, i * 360 / 14 - 7)[0], ring(256, 256, 256, 1, i * 360 / 14 + 5)[0]
        p.fill(line([(256, 256), a, b], True), light)
    p.fill(circle(256, 256, 170), p.glow(256, 256, 170, (0, '#FFF3D6', .7), (1, '#FFC861', 0)))
    p.save()


def rail():
    """What the ladder's levels hang on. It has no ends: one level's goes on in the next one's."""
    p = Picture('rail', 34, 32)
    for x0, x1, colour in ((1, 33, INK), (6, 28, p.fade(6, 0, 28, 0, '#6D6BB0', '#3E3679')), (9, 12, '#A9A4E2')):
        p.fill(line(box(x0, 0, x1, 32), True), colour)
    p.save()


if __name__ == '__main__':
    medals()
    arrows()
    rays()
    rail()
