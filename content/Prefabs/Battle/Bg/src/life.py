"""Draws what moves in the places of the duels: python3 life.py. FX/Places/effect.json describes the movements. Each part is drawn as large as it
appears in its place. The point around which it was drawn is its pivot in effect.json."""
from places import *

OUT = os.path.join(HERE, '..', '..', '..', '..', 'FX', 'Places')


@contextmanager
def piece(name, left, top, right, bottom, scale=1.0):
    """A picture whose edges are this far from its pivot."""
    with picture(os.path.join(OUT, name + '.svg'), left + right, top + bottom, name), at(left, top, scale):
        yield


def size(z): return cam.focal / z / 100


def cats():
    k = size(9.4)
    with piece('cat_sit', 32, 48, 32, 8, k): cat('sit', tail=False, head=False)
    with piece('cat_sit_head', 28, 76, 28, 0, k): cat('sit_head')
    with piece('cat_sit_tail', 4, 46, 48, 10, k): cat('sit_tail')
    with piece('cat_sleep', 76, 62, 76, 10, size(7)): cat('sleep')
    with piece('cat_sleep_far', 42, 36, 42, 8, size(13.4)): cat('sleep')
    with piece('cat_back', 32, 74, 32, 8, size(9.8)): cat('back', tail=False)
    with piece('cat_back_tail', 4, 34, 52, 12, size(9.8)): cat('tail')


def birds():
    for name, wings in (('up', 'M-15 -12Q-8 -11 0 0Q8 -11 15 -12'), ('flat', 'M-18 -3Q-9 -8 0 0Q9 -8 18 -3'), ('down', 'M-14 9Q-10 -3 0 0Q10 -3 14 9')):
        with piece('bird_' + name, 24, 18, 24, 18):
            path(wings, 'none', '#3a2f6e', 4.5)
    with piece('gull', 52, 82, 54, 8, size(8.2)): gull()
    with piece('pigeon', 52, 68, 46, 10, size(6.3)): pigeon()


def signs():
    with piece('coffee_drop', 8, 14, 8, 14, size(15)):
        neon('M0 -8V8', '#ffd36b')
    for name, first in (('a', 0), ('b', 1)):
        with piece('bulbs_' + name, 50, 80, 50, 80, size(13)):
            for k, (x, y) in enumerate([(x, y) for y in (-76, 76) for x in (-40, -20, 0, 20, 40)]):
                if k % 2 == first:
                    circle(x, y, 9, '#ffe08a', op=.45)
                    circle(x, y, 5, '#ffffff')
    for name, s in (('a', 1), ('b', -1)):
        with piece('steam_' + name, 90, 250, 40, 0, size(18.6) * 1.2):
            for x, y, w, h in ((-80, -220, 20, 52), (-30, -220, 20, 52), (16, -240, 16, 40)):
                neon('M%d %dq%d %g 0 %dt0 %d' % (x, y, -s * w, -h / 2, -h, -h), '#e8dcff', 6)
    for name, x, y, turn in (('up', -6, -226, -32), ('over', 0, -236, 4), ('down', 8, -206, 34)):
        with piece('leap_' + name, 100, 260, 100, 0, size(21) * 1.35):
            with at(x, y, 1, turn):
                neon('M-62 4C-40 -36 24 -38 52 -4L88 -32Q78 0 92 30L52 8C24 38 -38 36 -62 4Z', '#6ff0e0', 8)
                neon('M-8 -27Q4 -50 26 -44L22 -24M-22 -18Q-10 2 -22 22', '#6ff0e0', 6)
                circle(-40, -4, 6, '#fff3c0')
    with piece('leap_splash', 100, 260, 100, 0, size(21) * 1.35):
        neon('M-88 -168l-14 -12M-62 -156l-2 -18', '#ffd36b', 6)


def ship_blinks():
    eye = [P(5.7, 4.25 + .64 * math.sin(t), 14.1 + 1.18 * math.cos(t)) for t in [math.pi * k / 14 for k in range(28)]]
    x, y = P(5.7, 4.25, 14.1)
    with piece('ship_lid', 60, 70, 60, 70), at(-x, -y):
        poly(eye, '#4a66ac', INK, 4)
        lines([[P(5.7, 4.12 - .2 * math.sin(t), 14.1 + 1.1 * math.cos(t)) for t in [math.pi * k / 10 for k in range(11)]]], INK, 5)


def weather():
    with piece('drop', 4, 16, 4, 16):
        path('M0 -11V11', 'none', '#eaf0ff', 3.5)
    with piece('rain', 6, 16, 6, 16):
        path('M2 -12L-2 12', 'none', '#ffffff', 1.8, .7)
    with piece('splash', 20, 20, 20, 4):
        path('M-5 -3l-9 -9M0 -5l0 -13M5 -3l9 -9', 'none', '#eaf0ff', 2.5)
    with piece('ring', 44, 14, 44, 14):
        circle(0, 0, 38, 'none', '#ffffff', 2.4, ry=9)
    with piece('puff', 18, 18, 18, 18):
        circle(0, 0, 14, '#d9c8f0', op=.6)
    with piece('sleep', 16, 20, 16, 20):
        for c, w in ((INK, 11), ('#fff3c8', 4.5)):
            path('M-7 -9H7L-7 9H7', 'none', c, w)


CROWD, MASTS, ROPE = 15, (6.5, 10, 15), 2.75


def fan(dice):
    """A spectator, 175 cm tall. He stands in the dark, lit by the street's lamps from above."""
    coat = mix(dice.choice(['#e4574f', '#3d7fc4', '#f2b13c', '#3f8a6e', '#a9536a', '#6d6bb0']), SHADE, .5)
    skin = mix(dice.choice(['#f2b28a', '#a9684a', '#8f8bd6']), SHADE, .3)
    for s in (-1, 1):
        if dice.random() < .45:
            for c, w in ((INK, 22), (coat, 13)):
                path('M%d -112L%d -142L%d -192' % (s * 22, s * 36, s * 30), 'none', c, w * cam.focal / CROWD / 100)
            circle(s * 30, -200, 10, skin, INK, 2.5)
    inked('M-33 0V-104C-33 -134 33 -134 33 -104V0Z', coat, 2.5)
    inked('M-25 -152C-25 -190 25 -190 25 -152C25 -120 -25 -120 -25 -152Z', skin, 2.5)
    path('M-9 -149v4M9 -149v4', 'none', INK, 3.4)
    path('M-8 -137Q0 -124 8 -137Z', '#fff1dd', INK, 1.4)
    hat = dice.choice(['M-28 -156C-30 -198 30 -198 28 -156Q0 -168 -28 -156Z', 'M-31 -160V-170Q0 -206 31 -170V-160Z', 'M-27 -152Q-34 -192 -8 -184Q6 -206 20 -184Q34 -180 27 -152Q10 -172 -27 -152Z'])
    inked(hat, mix(dice.choice(['#f2a33a', '#f0563e', '#fff1dd', '#5fe0b8', '#4a7fc9']), SHADE, .35), 2.5)


def finals():
    """The spectators of a brawl's last fight, and the lights that hang over it."""
    dice, k = random.Random(5), cam.focal / CROWD
    for name, count in (('back', 8), ('front', 7)):
        with piece('fans_' + name, 230, 160, 230, 10):
            for one in range(count):
                with at((one - (count - 1) / 2) * .66 * k, 0, k / 100):
                    fan(dice)
    with piece('barrier', 230, 90, 230, 20), at(0, 0, k / 100):
        circle(0, 4, 290, INK, op=.4, ry=14)
        inked('M-270 0V-92H270V0Z', '#3c3478', 3.5, 'M-270 -30H270V4H-270Z', 'M-270 -92H270V-85H-270Z')
        for x in range(-225, 226, 90):
            path(closed(star(x, -46, 24)), ACCENT, INK, 2.5)
    with piece('garlands', 600, 800, 600, 160), at(-600, -800):
        corners = [[P(s * ROPE, 4.9, z) for z in MASTS] for s in (-1, 1)]
        ropes = [(side_[k], side_[k + 1]) for side_ in corners for k in (0, 1)] + [(corners[0][k], corners[1][k]) for k in (1, 2)]
        for s in (-1, 1):
            for z in MASTS[:0:-1]:
                for c, w in ((INK, 130), ('#6a62b4', 60)):
                    lines([[P(s * ROPE, 0, z), P(s * ROPE, 5, z)]], c, w / z)
        for p, q in ropes:
            rope = hang(p, q, 34, 14)
            lines([rope], INK, 3)
            for k, (x, y) in enumerate(rope[1:-1]):
                if k % 2:
                    glow(x, y + 6, 30, '#ffd98a', .8)
                    circle(x, y + 6, 6, '#fff4cc', INK, 2)
                else:
                    inked('M%s %sh18l-9 24Z' % (num(x - 9), num(y)), ('#f0563e', '#f2a33a', '#5fe0b8', '#4a7fc9')[k // 2 % 4], 2.5)


if __name__ == '__main__':
    cats()
    birds()
    signs()
    ship_blinks()
    weather()
    finals()
