"""Draws the picture that a guide shows beside its text."""
import os
import sys

sys.dont_write_bytecode = True
sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'Textures', 'Launcher', 'src'))
from launcher import *

FOLDER = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..')


def heads():
    """The opponent's head in a crosshair."""
    with picture(os.path.join(FOLDER, 'heads.svg'), 420, 400, 'h'):
        x, y = 210, 196
        disc = medal(x, y, 150)
        with group(clip=disc):
            path('M50 40H370V350H50Z', down(46, 346, (0, '#2b3a80'), (.34, '#6b5bb0'), (.62, '#e5798a'), (.84, '#ffb072')))
            halo(x, 220, 150, 150, (0, '#fff3c4', .9), (1, '#ffb072', 0))
            with at(x, 872, 1.28):
                limb([(-104, -392), (-150, -340)], 76, '#f0563e')
                limb([(104, -392), (150, -340)], 76, '#f0563e')
                inked('M-110 -420C-70 -446 70 -446 110 -420V-330H-110Z', '#474795', 6, 'M20 -450H130V-320H-10Q30 -380 20 -450Z')
                rival_head()
        path(disc, 'none', INK, 7)
        for turn in range(4):
            with at(x, y - 4, 1, turn * 90):
                path('M0 -168V-112', 'none', INK, 24)
                path('M0 -168V-112', 'none', '#fffbe0', 11)
        for turn in (45, 135, 225, 315):
            with at(x, y - 4, 1, turn):
                path('M0 -92V-64', 'none', INK, 19)
                path('M0 -92V-64', 'none', '#f0563e', 9)


if __name__ == '__main__':
    heads()
