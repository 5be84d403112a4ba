#!/usr/bin/env python3
"""Draws the figures of the shooting range and writes their movements: Figures/NAME.json, and a folder with the pictures of each. Positions are in
drawing units, y down, from the point between the feet. SCALE converts them to the figure's units."""
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[2] / 'FX' / 'src'))
from bones import Figure  # noqa: E402
from pen import *  # noqa: E402
import props  # noqa: E402  (what the figures carry looks as it does on the buttons)

SCALE = .56
PIVOTS = {}
YELLOW, BILL, FUR, WOOD, SHEET = '#ffcf4a', '#f2883a', '#8f6fb0', '#d99a5e', '#6fc9b4'


def layer(name, draw, *more, glow=0):
    """Saves a layer of a figure. With a glow its picture is larger than what is drawn."""
    figure, picture = name.split('/')

    def plain(p):
        draw(p, *more)
    PIVOTS.setdefault(figure, {})[picture] = fitted('../PvE/Figures/' + name, plain, SCALE, least=round(glow * SCALE))


def part(name, picture, x=0, y=0, on='all', **more):
    return {'name': name, 'picture': picture, 'on': on, 'at': [round(x * SCALE, 1), round(-y * SCALE, 1)], **more}


def figure(name, parts):
    return Figure('../PvE/Figures/' + name, PIVOTS[name], [{'name': 'all'}, *parts])


def puffs(name):
    """The cloud that a figure leaves for a moment."""
    for i, (r, colours) in enumerate(((46, ('#ffb35c', '#ffd98a', '#fffbe0')), (70, SMOKE), (84, SMOKE))):
        balls = [(r * .62 * math.cos(a * 1.05), r * .62 * math.sin(a * 1.05), r * (.5 + .12 * (a % 2)) * (1, .9, .62)[i]) for a in range(6)]
        layer('%s/puff%d' % (name, i + 1), lambda p, b, c: p.cloud(b, c), balls + ([(0, 0, r * .6)] if i < 2 else []), colours)


GOOD, BAD = '#2fd39a', '#f0353a'


def halo(p, harms, r, rim=True):
    """A halo: round and green around things that help, jagged and red around things that harm, so that the player knows it at once."""
    p.light(0, 0, r + 54, BAD if harms else GOOD, .85)
    if not rim:
        p.flat(oval(0, 0, r * .6), BAD if harms else GOOD, .03)           # gives the halo a size, which light alone doesn't have
    else:
        edge = star(0, 0, r + 15, r - 1, 15) if harms else oval(0, 0, r)
        p.flat(edge, '#ff9a86' if harms else '#c4f7e2', .9)
        p.flat(edge, None, 1, INK, 15)
        p.flat(edge, None, 1, BAD if harms else GOOD, 8)


PUFF = part('puff', None, 0, 0, on='root')


def gone(at, length):
    """A cloud that replaces the figure from the time `at` on."""
    return {'picture': [[0, 'none'], [at, 'puff1'], [at + .07, 'puff2'], [at + .17, 'puff3']], 'size': [[at, .7], [at + .12, 1.15, 'out'], [length, 1.35, 'out']],
            'alpha': [[at + .17, 1], [length, 0]]}


def vanish(parts, at):
    return {p['name']: {'alpha': [[at, 1], [at + .01, 0, 'jump']]} for p in parts if p.get('picture') and p['name'] != 'puff'}


def over(*moves):
    """Joins several tables of moves. Later keys replace earlier ones."""
    out = {}
    for table in moves:
        for name, move in table.items():
            out[name] = {**out.get(name, {}), **move}
    return out


# ---------------------------------------------------------------- the duck: a target with a hat
def duck():
    def body(p):
        p.shape(oval(0, 0, 78, 70), YELLOW, shade=14, to='#f2a33a')
        for r, colour in ((42, CREAM), (29, ENEMY), (14, CREAM)):
            p.shape(oval(0, 8, r, r * .95), colour, 4, 0, 0, outer=False)
    layer('duck/body', body)

    def head(p, hurt):
        p.shape(oval(0, 0, 56, 52), YELLOW, shade=11, to='#f7b545')
        if hurt:
            for s in (-1, 1):
                p.flat(line((s * 26 - 9, -20), (s * 26 + 9, -4)) + line((s * 26 - 9, -4), (s * 26 + 9, -20)), None, 1, INK, 7)
        else:
            with p.at(0, -10):
                eyes(p, 25, 15, (0, 2))
        p.shape('M-38 16C-30 2 30 2 38 16C44 %d -44 %d -38 16Z' % ((52, 52) if hurt else (36, 36)), BILL, 6, 5, outer=False)
        p.flat(curve([(-30, 19), (0, 25), (30, 19)], False), None, 1, INK, 5)
    layer('duck/head', head, False)
    layer('duck/head_hit', head, True)

    def hat(p):
        p.shape(oval(0, 0, 70, 17), '#f4dca0', shade=6)
        p.shape(poly([(-42, -2, 10), (-38, -46, 10), (38, -46, 10), (42, -2, 10)]), '#f4dca0', shade=8, deco=[(box(-50, -22, 100, 18), ENEMY, 1), (line((-50, -22), (50, -22)), None, 1, INK, 4)])
    layer('duck/hat', hat)

    def hats(p):
        hat(p)
        with p.at(7, -50, 7):
            p.shape(oval(0, 0, 54, 13), '#5b4f9e', shade=5)
            p.shape(poly([(-33, -2, 8), (-37, -62, 6), (37, -62, 6), (33, -2, 8)]), '#5b4f9e', shade=8, deco=[(box(-44, -18, 88, 14), ACCENT, 1)])
    layer('duck/hats', hats)

    def portrait(p):
        head(p, False)
        with p.at(0, -40):
            hat(p)
    fitted('../PvE/Figures/duck/portrait', portrait)                       # large, for the result page

    def wing(p, s):
        with p.at(0, 0, 0, 1, flip=s > 0):
            p.shape('M8 -16C-30 -40 -84 -34 -96 -14C-88 -12 -86 -8 -90 2C-78 0 -76 6 -78 16C-62 12 -60 18 -58 28C-30 30 0 22 8 16Z', '#ffdf80', shade=8)
    layer('duck/wing_l', wing, -1)
    layer('duck/wing_r', wing, 1)

    def feet(p):
        for s in (-1, 1):
            p.shape(poly([(s * 24, -8, 4), (s * 44, 18, 6), (s * 30, 22, 4), (s * 22, 16, 4), (s * 12, 22, 4), (s * 6, 14, 6)]), BILL, shade=4)
    layer('duck/feet', feet)
    puffs('duck')
    layer('duck/pow', lambda p: p.fire([star(0, 0, r, r * .55, 11) for r in (150, 118, 74)]))

    parts = [part('bang', None, 0, -110, on='root'), part('feet', 'feet', 0, -26), part('wing_l', 'wing_l', -62, -102), part('wing_r', 'wing_r', 62, -102), part('body', 'body', 0, -92),
             part('head', 'head', 0, -176), part('hat', 'hat', 0, -40, on='head'), {**PUFF, 'at': [0, 62]}]
    f = figure('duck', parts)
    f.skin('normal')
    f.skin('dandy', hat='hats')
    flap = lambda length, far: {'wing_l': {'turn': [[0, -far], [length / 2, far], [length, -far]]}, 'wing_r': {'turn': [[0, far], [length / 2, -far], [length, far]]},
                                'all': {'at': [[0, 0, -4], [length / 2, 0, 5], [length, 0, -4]]}}
    lean = lambda turn: over(flap(.36, 30), {'all': {'turn': turn}, 'head': {'turn': -turn * .7}, 'feet': {'turn': turn}})
    f.move('idle', .5, over(flap(.5, 24), {'head': {'turn': [[0, -3], [.25, 3], [.5, -3]]}}), loop=True)
    f.move('move', .36, flap(.36, 30), loop=True)
    f.move('move_left', .36, lean(11), loop=True)
    f.move('move_right', .36, lean(-11), loop=True)
    f.move('attack', .5, over(flap(.5, 24), {'head': {'size': [[0, 1], [.1, .9, 'out'], [.2, 1.2, 'out'], [.5, 1]], 'at': [[.1, 0, 0], [.2, 0, -8, 'out'], [.5, 0, 0]]}}))
    hurt = {'head': {'picture': 'head_hit'}, 'wing_l': {'turn': [[0, 0], [.08, -50, 'out'], [.4, 0]]}, 'wing_r': {'turn': [[0, 0], [.08, 50, 'out'], [.4, 0]]}}
    f.move('hit_head', .4, over(hurt, {'all': {'turn': [[0, 0], [.07, -16, 'out'], [.4, 0, 'over']]}, 'hat': {'at': [[0, 0, 0], [.12, 0, 30, 'out'], [.3, 0, 0, 'in']], 'turn': [[0, 0], [.12, 18], [.3, 0]]}}))
    f.move('hit_body', .4, over(hurt, {'all': {'size': [[0, 1, 1], [.07, 1.12, .84, 'out'], [.4, 1, 1, 'over']]}, 'hat': {'at': [[.05, 0, 0], [.15, 0, 12, 'out'], [.3, 0, 0, 'in']]}}))
    # A hit: the duck tips over backwards like a tin target. The player wins the hat, which flies over the page from here on.
    f.move('destroy', .65, over(hurt, vanish(parts, .24), {
        'bang': {'picture': [[0, 'pow'], [.16, 'none']], 'size': [[0, .6], [.08, 1.15, 'out'], [.16, 1.25]], 'turn': [[0, 0], [.16, 14]]},
        'all': {'turn': [[0, 0], [.24, 10]], 'size': [[0, 1, 1], [.07, 1.15, .9, 'out'], [.24, 1.05, .08, 'in']]}, 'hat': {'alpha': [[0, 0]]}, 'puff': gone(.19, .65)}))
    # The duck flies off so suddenly that its hat stays behind.
    up, begins, far = 1300, .14, 1.2
    beats = [[round(begins + .07 * k, 2), (-46, 46)[k % 2]] for k in range(18)]
    f.move('fly_away', 2, {
        'all': {'at': [[0, 0, 0], [begins, 0, -14, 'out'], [far, 190, up, 'in']], 'size': [[0, 1, 1], [begins, 1.12, .84, 'out'], [begins + .1, 1, 1]]},
        'head': {'picture': 'head_hit'}, 'wing_l': {'turn': beats}, 'wing_r': {'turn': [[t, -a] for t, a in beats]},
        'hat': {'at': [[begins, 0, 0], [far, -190, -up - 150, 'in']], 'turn': [[begins, 0], [far, 130, 'in']], 'alpha': [[.9, 1], [far, 0]]}})
    f.save()


# ---------------------------------------------------------------- the moth: comes close and throws something
def moth():
    def wing(p, s):
        with p.at(0, 0, 0, 1, flip=s > 0):
            p.shape('M10 10C-20 -70 -90 -110 -128 -84C-140 -40 -110 -6 -70 4C-100 20 -96 60 -66 70C-36 74 0 40 10 10Z', '#b99ad8', shade=12, deco=[
                (oval(-86, -50, 24, 26), CREAM, 1), (oval(-86, -50, 14, 15), ENEMY, 1), (oval(-58, 40, 15, 14), GOLD, 1)])
    layer('moth/wing_l', wing, -1)
    layer('moth/wing_r', wing, 1)

    def body(p, hurt):
        for s in (-1, 1):
            p.flat(curve([(s * 14, -62), (s * 30, -96), (s * 56, -104)], False), None, 1, INK, 9)
            p.flat(oval(s * 56, -104, 9), GOLD, 1, INK, 5)
        p.shape(poly([(-30, -10, 20), (30, -10, 20), (18, 72, 16), (0, 88, 8), (-18, 72, 16)]), FUR, shade=8, deco=[(box(-40, y, 80, 9), '#5a4684', .8) for y in (22, 42, 62)])
        p.shape(oval(0, -30, 48, 42), FUR, shade=10)
        if hurt:
            for s in (-1, 1):
                p.flat(line((s * 20 - 9, -42), (s * 20 + 9, -24)) + line((s * 20 - 9, -24), (s * 20 + 9, -42)), None, 1, '#fff6c8', 7)
        else:
            with p.at(0, -34):
                eyes(p, 21, 17, (0, 4), '#fff6c8', lid=.3)
        p.flat(curve([(-12, -8), (0, -4), (12, -8)], False), None, 1, INK, 5)
    layer('moth/body', body, False)
    layer('moth/body_hit', body, True)

    def bomb(p, k):
        p.tube(curve([(0, -26), (10, -44), (26, -46)], False), 10, '#f7d9a8')
        with p.at(30, -50):
            spark(p, (18, 24)[k], 10 + 24 * k)
        p.shape(oval(0, 0, 34), NIGHT, shade=9)
    for k in range(2):
        layer('moth/bomb%d' % (k + 1), bomb, k)
    for k, (r, n) in enumerate(((70, 9), (118, 11))):
        layer('moth/blast%d' % (k + 1), lambda p, r, n: p.fire([burst(0, 0, rays(n, r * f, seed=n), r * f * .55) for f in (1, .78, .5)]), r, n)
    puffs('moth')

    layer('moth/glow', halo, True, 116, False, glow=172)
    parts = [part('glow', 'glow', 0, -100), part('wing_l', 'wing_l', -14, -112), part('wing_r', 'wing_r', 14, -112), part('body', 'body', 0, -104), part('bomb', 'bomb1', 0, -14),
             part('blast', None, 0, -70, on='root'), {**PUFF, 'at': [0, 46]}]
    f = figure('moth', parts)
    f.skin('normal')
    always = {'bomb': {'picture': (['bomb1', 'bomb2'], .08)}}
    flap = lambda length, near, far: {'wing_l': {'size': [[0, near, 1], [length / 2, far, 1.04], [length, near, 1]]}, 'wing_r': {'size': [[0, near, 1], [length / 2, far, 1.04], [length, near, 1]]},
                                      'all': {'at': [[0, 0, 0], [length / 2, 0, 9], [length, 0, 0]]}, 'bomb': {'turn': [[0, -7], [length / 2, 7], [length, -7]]}}
    f.move('idle', .4, flap(.4, 1, .6), loop=True, always=always)
    f.move('move', .26, over(flap(.26, 1, .55), {'body': {'turn': [[0, -4], [.13, 4], [.26, -4]]}}), loop=True, always=always)
    f.move('hit_body', .35, {'body': {'picture': 'body_hit'}, 'all': {'turn': [[0, 0], [.06, 16, 'out'], [.35, 0, 'over']], 'at': [[0, 0, 0], [.06, 0, 12, 'out'], [.35, 0, 0]]},
                             'wing_l': {'size': [[0, 1, 1], [.08, .5, 1, 'out'], [.35, 1, 1]]}, 'wing_r': {'size': [[0, 1, 1], [.08, .5, 1, 'out'], [.35, 1, 1]]}}, always=always)
    f.move('destroy', .85, over(vanish(parts, .4), {'body': {'picture': 'body_hit'}, 'all': {'turn': [[0, 0], [.4, -70, 'in']], 'at': [[0, 0, 0], [.1, 0, 14, 'out'], [.4, 20, -46, 'in']]}, 'puff': gone(.4, .85)}), always=always)
    f.move('explode', .8, over(vanish(parts, .26), {
        'all': {'size': [[0, 1], [.08, .9], [.26, 1.3, 'in']]}, 'blast': {'picture': [[0, 'none'], [.26, 'blast1'], [.33, 'blast2'], [.45, 'none']], 'size': [[.26, .8], [.45, 1.25, 'out']]}, 'puff': gone(.4, .8)}), always=always)
    f.save()


# ---------------------------------------------------------------- the ball of light, with a thing inside that helps or harms
def ball():
    def orb(p, harms):
        halo(p, harms, 74)
        p.flat(oval(6, 8, 52), '#ffffff', .6)
    layer('ball/orb', orb, False, glow=130)
    layer('ball/orb_bad', orb, True, glow=130)

    def treat(p, draw):
        with p.at(0, 2, 0, .48):
            draw(p)
        p.flat(arc(0, 0, 60, 190, 262), None, .9, '#ffffff', 9)            # the thing lies behind glass
    layer('ball/aid', treat, props.medicine)
    layer('ball/pepper', treat, props.pepper)
    layer('ball/bomb', treat, props.health_bomb)
    layer('ball/mote', lambda p: (p.light(0, 0, 30, GOLD, .8), p.flat(oval(0, 0, 9), '#fffbe0')), glow=32)
    layer('ball/ring', lambda p: (p.flat(oval(0, 0, 84), None, .9, '#ffd98a', 12), p.flat(oval(0, 0, 84), None, 1, '#fffbe0', 4)))
    parts = [part('orb', 'orb', 0, -70), part('treat', 'aid', on='orb'), part('mote1', 'mote', 0, -70), part('mote2', 'mote', 0, -70), part('burst', None, 0, -70)]
    f = figure('ball', parts)
    f.skin('normal')
    f.skin('pepper', aid='pepper')
    f.skin('bomb', aid='bomb', orb='orb_bad')
    path = lambda turn: [[i * .2, round(62 * math.cos(turn + i * math.pi / 4), 1), round(20 * math.sin(turn + i * math.pi / 4) + 18 * math.cos(turn + i * math.pi / 4), 1), 'line'] for i in range(9)]
    f.move('idle', 1.6, {'all': {'at': [[0, 0, 0], [.8, 0, 9], [1.6, 0, 0]]}, 'orb': {'size': [[0, 1], [.4, 1.06], [.8, 1], [1.2, 1.06], [1.6, 1]]}, 'mote1': {'at': path(0)}, 'mote2': {'at': path(math.pi)}}, loop=True)
    f.move('destroy', .45, {'orb': {'size': [[0, 1], [.08, 1.25, 'out'], [.22, 0, 'in']]}, 'burst': {'picture': [[0, 'none'], [.1, 'ring']], 'size': [[.1, .4], [.45, 1.5, 'out']], 'alpha': [[.15, 1], [.45, 0]]},
                            'mote1': {'at': [[0, 20, 0], [.45, 80, 50, 'out']], 'alpha': [[.2, 1], [.45, 0]]}, 'mote2': {'at': [[0, -20, 0], [.45, -80, 40, 'out']], 'alpha': [[.2, 1], [.45, 0]]}})
    f.save()


# ---------------------------------------------------------------- the roadblock
def barrier():
    stripes = [(poly([(x, 30), (x + 28, 30), (x + 56, -30), (x + 28, -30)]), ENEMY, 1) for x in range(-190, 180, 56)]
    crack = lambda x, y, s: (line((x, y), (x + 14 * s, y + 12), (x + 6 * s, y + 22), (x + 24 * s, y + 40)), None, 1, INK, 5)

    def board(p, harm):
        if harm < 2:
            p.shape(box(-150, -27, 300, 54, 9), CREAM, shade=9, deco=stripes + ([crack(-70, -30, 1), crack(66, -28, -1)] if harm else []))
        else:                                                              # broken in two, held together by a strip of tape
            p.shape(poly([(-150, -27, 9), (-8, -27), (-22, -8), (-2, 4), (-18, 27), (-150, 27, 9)]), CREAM, shade=9, deco=stripes)
            with p.at(14, 6, 7):
                p.shape(poly([(150, -27, 9), (150, 27, 9), (6, 27), (22, 6), (2, -6), (16, -27)]), CREAM, shade=9, deco=stripes)
        if harm:
            for x, y in ((-104, -4), (96, 6))[:harm]:
                p.flat(oval(x, y, 9), INK)
                p.flat(arc(x, y, 13, 200, 330), None, .7, '#fff0c8', 3)
    for harm, name in enumerate(('board', 'board_1', 'board_2')):
        layer('barrier/' + name, board, harm)

    def legs(p):
        for s in (-1, 1):
            p.tube(line((s * 108, -168), (s * 124, -8)), 20, WOOD)
            p.shape(box(s * 124 - 34, -14, 68, 16, 7), NIGHT, shade=4)
    layer('barrier/legs', legs)

    def lamp(p, on):
        if on:
            p.light(0, -20, 70, '#ff8a3c', .75)
        p.shape(box(-20, -12, 40, 16, 4), NIGHT, shade=4)
        p.shape(oval(0, -24, 22, 21), '#ffb04a' if on else '#9a6a4a', shade=6)
        p.flat(arc(0, -24, 13, 190, 270), None, .9, '#fffbe0', 5)
    layer('barrier/lamp', lamp, True, glow=92)
    layer('barrier/lamp_off', lamp, False)
    puffs('barrier')

    parts = [part('legs', 'legs'), part('low', 'board', 0, -66), part('high', 'board', 0, -136), part('lamp_l', 'lamp', -106, -170), part('lamp_r', 'lamp', 106, -170), {**PUFF, 'at': [0, 56]}]
    f = figure('barrier', parts)
    f.skin('normal')
    f.skin('damaged_1', board='board_1')
    f.skin('damaged_2', board='board_2', lamp='lamp_off')
    blink = {'lamp_l': {'picture': [[0, 'lamp'], [.5, 'lamp_off']]}, 'lamp_r': {'picture': [[0, 'lamp_off'], [.5, 'lamp']]}}
    f.move('idle', 1, blink, loop=True)
    f.move('hit_body', .35, {**blink, 'all': {'turn': [[0, 0], [.05, -3.5, 'out'], [.13, 2.5], [.22, -1], [.35, 0]]}, 'high': {'at': [[0, 0, 0], [.05, 3, -3, 'out'], [.3, 0, 0]]}})
    f.move('destroy', .9, over(vanish([p for p in parts if p['name'] == 'legs'], .3), {
        'high': {'at': [[0, 0, 0], [.16, -10, 60, 'out'], [.5, -34, -40, 'in']], 'turn': [[0, 0], [.5, 120, 'line']], 'alpha': [[.45, 1], [.6, 0]]},
        'low': {'at': [[0, 0, 0], [.14, 16, 34, 'out'], [.44, 40, -20, 'in']], 'turn': [[0, 0], [.44, -90, 'line']], 'alpha': [[.4, 1], [.55, 0]]},
        'lamp_l': {'picture': 'lamp_off', 'at': [[0, 0, 0], [.3, -50, 50, 'out']], 'turn': [[0, 0], [.4, 300, 'line']], 'alpha': [[.25, 1], [.4, 0]]},
        'lamp_r': {'picture': 'lamp_off', 'at': [[0, 0, 0], [.3, 50, 60, 'out']], 'turn': [[0, 0], [.4, -300, 'line']], 'alpha': [[.25, 1], [.4, 0]]}, 'puff': gone(.3, .9)}))
    f.save()


# ---------------------------------------------------------------- the stand with medicine: opens, and heals its own side
def tower():
    def stand(p, harm):
        p.shape(box(-92, -16, 184, 30, 8), NIGHT, shade=6)
        p.shape(poly([(-80, -250, 14), (80, -250, 14), (86, -6, 8), (-86, -6, 8)]), SHEET, shade=16, deco=[(box(-96, -70, 192, 10), '#fff0d8', .7)])
        p.shape(box(-58, -218, 116, 130, 12), '#2a2358', shade=0, rim=.25, outer=False)
        if harm:
            p.flat(line((-80, -60), (-58, -46), (-64, -30), (-40, -14)), None, 1, INK, 6)
            p.flat(line((82, -240), (66, -222), (74, -206)), None, 1, INK, 6)
        if harm > 1:
            for x, y in ((34, -40), (-72, -150), (70, -130)):
                p.flat(star(x, y, 15, 9, 7, 12), '#2a2358', 1, INK, 4)
            p.shape(box(6, -62, 64, 24, 4), WOOD, 5, 4, outer=False)
    for harm, name in enumerate(('stand', 'stand_1', 'stand_2')):
        layer('tower/' + name, stand, harm)

    def jar(p):
        p.light(0, 0, 74, '#ff7a6a', .5)
        p.shape(heart(0, 2, 40), ENEMY, shade=7)
        p.flat(line((-13, -6), (13, -6)) + line((0, -19), (0, 7)), None, 1, CREAM, 9)
    layer('tower/heart', jar, glow=76)

    def door(p, s):
        x = 0 if s < 0 else -62
        p.shape(box(x, -68, 62, 136, 6), '#4f9f93', shade=8, deco=[(line((x - 4, y), (x + 70, y)), None, .8, '#2f6f70', 5) for y in (-42, -16, 10, 36)], outer=False)
        p.flat(oval(x + (52 if s < 0 else 10), 2, 5), GOLD, 1, INK, 3)
    layer('tower/door_l', door, -1)
    layer('tower/door_r', door, 1)

    def roof(p):
        p.shape(poly([(-112, 22, 10), (-86, -28, 10), (86, -28, 10), (112, 22, 10)]), CREAM, shade=9, deco=[(poly([(x, 30), (x + 30, 30), (x * .78 + 24, -34), (x * .78, -34)]), ENEMY, 1) for x in range(-120, 120, 60)])
        p.tube(line((0, -30), (0, -56)), 11, STEEL)
        p.shape(oval(0, -66, 17), GOLD, shade=5)
    layer('tower/roof', roof)
    layer('tower/wave', lambda p: (p.flat(oval(0, 0, 110), None, .7, '#ff9a8a', 14), p.flat(oval(0, 0, 110), None, 1, '#fff0d8', 4)))
    puffs('tower')

    parts = [part('stand', 'stand'), part('heart', 'heart', 0, -150), part('door_l', 'door_l', -60, -152), part('door_r', 'door_r', 60, -152), part('roof', 'roof', 0, -262), part('pulse', None, 0, -150), {**PUFF, 'at': [0, 78]}]
    f = figure('tower', parts)
    f.skin('normal')
    f.skin('damaged_1', stand='stand_1')
    f.skin('damaged_2', stand='stand_2')
    doors = lambda width: {'door_l': {'size': width}, 'door_r': {'size': width}}
    shut, ajar = [[0, 1, 1]], [[0, .14, 1]]
    shake = {'all': {'turn': [[0, 0], [.05, -2.5, 'out'], [.13, 2], [.22, -1], [.35, 0]]}, 'roof': {'at': [[0, 0, 0], [.07, 0, 9, 'out'], [.2, 0, 0, 'in']]}}
    beat = {'heart': {'size': [[0, 1], [.12, 1.1], [.3, 1], [.42, 1.08], [1.2, 1]]}}
    f.move('idle_open', 1.2, over(doors(ajar), beat), loop=True)
    f.move('idle_close', 1, doors(shut), loop=True)
    f.move('open', .4, over(doors([[0, 1, 1], [.3, .08, 1, 'over'], [.4, .14, 1]]), {'roof': {'at': [[0, 0, 0], [.15, 0, 12, 'out'], [.35, 0, 0, 'in']]}}))
    f.move('close', .3, over(doors([[0, .14, 1], [.2, 1, 1, 'in']]), {'roof': {'at': [[.18, 0, 0], [.22, 0, -4, 'out'], [.3, 0, 0]]}}))
    f.move('hit_body', .35, over(doors(ajar), shake))
    f.move('close_hit', .35, over(doors(shut), shake))
    f.move('attack', .6, {'heart': {'size': [[0, 1], [.1, 1.45, 'out'], [.28, 1], [.38, 1.25, 'out'], [.6, 1]]}, 'pulse': {'picture': [[0, 'wave'], [.58, 'none']], 'size': [[0, .3], [.55, 1.5, 'out']], 'alpha': [[.2, 1], [.55, 0]]}}, add=True)
    for name, width in (('destroy', ajar), ('close_destroy', shut)):
        f.move(name, 1, over(vanish(parts, .42), doors(width), {
            'all': {'turn': [[0, 0], [.1, 3], [.2, -4], [.42, 14, 'in']]}, 'roof': {'at': [[0, 0, 0], [.42, -16, 90, 'out'], [.75, -40, 30, 'in']], 'turn': [[0, 0], [.75, 130, 'line']], 'alpha': [[.6, 1], [.75, 0]]}, 'puff': gone(.42, 1)}))
    f.save()


# ---------------------------------------------------------------- the light bulb: comes close and blinds the player
def idea():
    def feathers(p, s):
        with p.at(0, 0, 0, .9, flip=s > 0):
            wing(p)
    layer('idea/wing_l', feathers, -1)
    layer('idea/wing_r', feathers, 1)

    def bulb(p, hurt):
        props.flash_bomb(p)
        with p.at(0, -14):
            if hurt:
                for s in (-1, 1):
                    p.flat(line((s * 26 - 10, -10), (s * 26 + 10, 10)) + line((s * 26 - 10, 10), (s * 26 + 10, -10)), None, 1, INK, 8)
            else:
                eyes(p, 26, 20, (0, 4), lid=.25)
            p.flat(curve([(-16, 30), (0, 38), (16, 30)], False), None, 1, INK, 6)
    layer('idea/bulb', bulb, False)
    layer('idea/bulb_hit', bulb, True)
    layer('idea/glow', halo, True, 112, False, glow=172)
    puffs('idea')

    parts = [part('glow', 'glow', 0, -110), part('wing_l', 'wing_l', -58, -96), part('wing_r', 'wing_r', 58, -96), part('bulb', 'bulb', 0, -110), {**PUFF, 'at': [0, 56]}]
    f = figure('idea', parts)
    f.skin('normal')
    flap = lambda length: {'wing_l': {'turn': [[0, 26], [length / 2, -34], [length, 26]]}, 'wing_r': {'turn': [[0, -26], [length / 2, 34], [length, -26]]},
                           'all': {'at': [[0, 0, -5], [length / 2, 0, 7], [length, 0, -5]]}, 'glow': {'size': [[0, 1], [length / 2, 1.12], [length, 1]]}}
    f.move('idle', .4, flap(.4), loop=True)
    f.move('move', .24, over(flap(.24), {'bulb': {'turn': [[0, -5], [.12, 5], [.24, -5]]}}), loop=True)
    f.move('hit_body', .35, {'bulb': {'picture': 'bulb_hit', 'turn': [[0, 0], [.06, 18, 'out'], [.35, 0, 'over']]}, 'all': {'at': [[0, 0, 0], [.06, 0, 12, 'out'], [.35, 0, 0]]}})
    f.move('destroy', .85, over(vanish(parts, .4), {'bulb': {'picture': 'bulb_hit'}, 'all': {'turn': [[0, 0], [.4, -200, 'in']], 'at': [[0, 0, 0], [.1, 0, 16, 'out'], [.4, 16, -50, 'in']]}, 'puff': gone(.4, .85)}))
    f.move('explode', .4, over(vanish(parts, .2), {'all': {'size': [[0, 1], [.2, 1.4, 'in']]}, 'glow': {'size': [[0, 1], [.2, 2.4, 'in']]}}))
    f.save()


# ---------------------------------------------------------------- the snail, with a clock on its back
def snail():
    layer('snail/snail', props.more_time)
    layer('snail/glow', halo, False, 116, False, glow=172)
    puffs('snail')
    parts = [part('glow', 'glow', 0, -108), part('snail', 'snail', 0, -108), {**PUFF, 'at': [0, 50]}]
    f = figure('snail', parts)
    f.skin('normal')
    crawl = lambda way: {'snail': {'size': [[0, way, 1], [.35, way * 1.09, .95], [.7, way, 1]], 'at': [[0, 0, 0], [.35, 0, -3], [.7, 0, 0]]}}
    ring = {'snail': {'turn': [[0, 0], [.04, 9, 'out'], [.1, -9], [.16, 8], [.22, -7], [.28, 5], [.4, 0]], 'at': [[0, 0, 0], [.08, 0, 16, 'out'], [.2, 0, 0, 'in']]}}
    f.move('idle', .7, crawl(1), loop=True)
    for name, way in (('move', 1), ('move_left', 1), ('move_right', -1)):
        f.move(name, .7, crawl(way), loop=True)
    for name in ('attack', 'hit_head', 'hit_body'):
        f.move(name, .4, ring)
    f.move('destroy', .9, over(vanish(parts, .45), ring, {'all': {'at': [[.2, 0, 0], [.45, 0, 70, 'out']], 'size': [[.3, 1], [.45, .7, 'in']]}, 'puff': {**gone(.45, .9), 'at': [[0, 0, 70]]}}))
    f.save()


if __name__ == '__main__':
    for draw in (duck, moth, ball, idea, snail, barrier, tower):
        draw()
