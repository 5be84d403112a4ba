"""Draws what only the season's pages have: medals, arrows for players who rise or fall, and the town at dusk."""
import os
import random
import sys
sys.dont_write_bytecode = True
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, '..', '..', 'Common', 'src'))
import pen
from pen import *
pen.FOLDER = os.path.dirname(HERE)
pen.record = lambda name, borders: None                  # no picture here is stretched, so none has borders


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
    """The rays behind a badge that the player has just reached."""
    p = Picture('rays', 512, 512)
    light = p.glow(256, 256, 250, (0, '#FFE9A8', .95), (.45, '#FFC861', .5), (1, '#F2A33A', 0))
    for i in range(14):
        a, b = ring(256, 256, 256, 1, i * 360 / 14 - 7)[0], ring(256, 256, 256, 1, i * 360 / 14 + 5)[0]
        p.fill(line([(256, 256), a, b], True), light)
    p.fill(circle(256, 256, 170), p.glow(256, 256, 170, (0, '#FFF3D6', .7), (1, '#FFC861', 0)))
    p.save()


def rail():
    """The rail that connects the levels of the ladder. It has no ends, because each level's rail continues in the next one."""
    p = Picture('rail', 34, 32)
    for x0, x1, colour in ((1, 33, INK), (6, 28, p.fade(6, 0, 28, 0, '#6D6BB0', '#3E3679')), (9, 12, '#A9A4E2')):
        p.fill(line(box(x0, 0, x1, 32), True), colour)
    p.save()


def cloud(p, x, y, size, light, deep, opacity):
    """A cloud: flat at the bottom, with three bumps. x and y are the middle of its lower edge."""
    d = 'M%s,%s q-14,0 -14,-12 q0,-12 14,-12 q4,-20 24,-20 q16,0 22,13 q6,-5 14,-5 q14,0 16,15 q16,0 16,11 q0,10 -14,10 Z' % (num(x / size - 36), num(y / size))
    p.group('scale(%g)' % size, opacity)
    p.fill(d, p.fade(0, y / size - 46, 0, y / size, light, deep))
    p.end()


def houses(p, chance, ground, low, high, wide, colour, windows=None):
    """A row of houses across the picture. Some have a gable or a chimney."""
    x, points, lit = -10, [(-10, ground)], []
    while x < p.width + 10:
        w, h = chance.randint(*wide), chance.randint(low, high)
        top = ground - h
        if chance.random() < .3:
            points += [(x, top), (x + w / 2, top - w * .4), (x + w, top)]
        else:
            points += [(x, top), (x + w * .6, top), (x + w * .6, top - 12), (x + w * .6 + 9, top - 12), (x + w * .6 + 9, top), (x + w, top)]
        lit += [box(x + a, top + b, x + a + 8, top + b + 11) for a in range(10, w - 14, 17) for b in range(14, h - 14, 22) if chance.random() < .4]
        x += w
    p.fill(line(points + [(x, ground)], True), colour)
    if windows:
        p.fill(' '.join(line(one, True) for one in lit), windows)


SUNSET = (0, '#2B3A80'), (.34, '#6B5BB0'), (.64, '#C96C9C'), (.82, '#F09382'), (1, '#FFC98E')
LATE = (0, '#232C6C'), (.4, '#3F3C8C'), (.75, '#7A58A8'), (1, '#C9729A')


def dusk(name, width, height, sun, seed, badge=None, sky=SUNSET, words=False):
    """The sky over the roofs, in a frame. The light comes from behind the place of a badge. With words the upper part stays free for a text."""
    p, chance = Picture(name, width, height), random.Random(seed)
    edge = soft([(5, 5), (width - 16, 5), (width - 5, 38), (width - 5, height - 9), (16, height - 9), (5, height - 42)], 12)
    p.fill(shifted(edge, 0, 4), INK, .4)
    key = p.ident()
    p.defs.append('<clipPath id="%s"><path d="%s"/></clipPath>' % (key, edge))
    p.add('<g clip-path="url(#%s)">' % key)
    ground = height - 9
    whole = line(box(0, 0, width, height), True)
    p.fill(whole, p.fade(0, 0, 0, height, *sky))
    if sky is LATE:
        for _ in range(26):
            p.fill(circle(chance.randint(14, width - 14), chance.randint(34, height * 2 // 3), chance.choice((1.6, 2.2, 3))), '#FFF3D6', .7)
    else:
        p.fill(whole, p.glow(sun, ground - 40, 300, (0, '#FFF3C4', .95), (.3, '#FFD08A', .55), (1, '#FF9A7A', 0)))
    for x, y, size, opacity in ((.86, .2, 1.5, .55), (.1, .34, 1.3, .6), (.62, .46, 1.1, .7), (.3, .62, .9, .75))[2 * words:]:
        cloud(p, x * width, y * height, size, '#FFC2B4', '#A777BC', opacity)
    if badge:
        for i in range(14):
            a, b = ring(*badge, 330, 1, i * 360 / 14 - 7)[0], ring(*badge, 330, 1, i * 360 / 14 + 5)[0]
            p.fill(line([badge, a, b], True), p.glow(*badge, 290, (0, '#FFE9A8', .85), (.5, '#FFC861', .32), (1, '#FFC861', 0)))
    houses(p, chance, ground, 40, 92, (46, 84), p.fade(0, ground - 110, 0, ground, '#B9608C', '#EE9A84'))
    houses(p, chance, ground, 16, 52, (54, 96), p.fade(0, ground - 70, 0, ground, '#5B3C80', '#7A4A86'), '#FFDC82')
    for a, b, sag in (((-24, 24), (width * .54, 12), 34), ((width * .54, 12), (width + 20, 26), 24)):        # a string of light bulbs
        sag /= 1 + 2 * words
        at = [(a[0] + (b[0] - a[0]) * t / 20, a[1] + (b[1] - a[1]) * t / 20 + sag * 4 * t / 20 * (1 - t / 20)) for t in range(21)]
        p.draw(line(at), INK, 3)
        for cx, cy in at[2:20:4]:
            p.fill(circle(cx, cy + 7, 17), p.glow(cx, cy + 7, 17, (0, '#FFE9A8', .65), (1, '#FFC861', 0)))
            p.fill(circle(cx, cy + 7, 5), '#FFF3D6')
    p.end()
    p.draw(edge, INK, 7)
    p.draw(soft([(10, 10), (width - 19, 10), (width - 10, 39), (width - 10, height - 14), (19, height - 14), (10, height - 43)], 8), '#FFF0C8', 2, .35)
    p.save()


if __name__ == '__main__':
    medals()
    arrows()
    rays()
    rail()
    dusk('dusk', 674, 344, 160, 4, (148, 134))
    dusk('dusk_high', 674, 1040, 480, 9)
    dusk('today', 674, 460, 520, 6, words=True)
    dusk('late', 674, 460, 520, 11, sky=LATE, words=True)
