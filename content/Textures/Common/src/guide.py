"""Draws the parts of guides: the tail of a speech bubble, which is a picture of its own, and a pointing hand."""
from pen import *

PAPER, EDGE = '#FFFBEF', '#E7D9C8'


def bubble():
    p = Picture('bubble_box', 112, 88, (30, 30, 30, 36))
    d = soft([(7, 5), (106, 5), (104, 78), (9, 78)], 15)
    p.group('translate(0,5)', .38)
    p.draw(d, INK, 6, fill=INK)
    p.end()
    p.fill(d, PAPER)
    p.inside(d, (line(box(0, 70, 112, 84), True), EDGE, 1))
    p.draw(d, INK, 6)
    p.save()

    # the upper edge covers the outline of the bubble's box
    for name, turn in (('bubble_tail', None), ('bubble_tail_side', 'rotate(90) translate(0,-40)')):
        width, height = (48, 40) if turn is None else (40, 48)
        p = Picture(name, width, height)
        p.group(turn or '')
        outline, colour = 'M8,5 L14,33 L40,5', EDGE if turn is None else PAPER
        p.fill(outline + ' Z', colour)
        p.draw(outline, INK, 6)
        p.fill('M11.4,0 L36,0 L36,6 L12,6 Z', colour)
        p.end()
        p.save()


def hand():
    p = Picture('guide_hand', 120, 132)
    glove = ('M34,12 Q44,4 51,16 L63,48 Q70,40 78,47 Q86,42 92,52 Q100,49 104,60 L110,84 Q114,104 98,112 L84,119 Q66,125 54,110 '
             'L26,80 Q18,70 27,64 Q35,60 42,68 L47,72 L30,24 Q29,16 34,12 Z')
    cuff = 'M76,114 L104,100 L114,118 Q104,130 86,128 Z'
    p.solid(cuff, '#F0563E', 6, dark=(3, 4))
    p.solid(glove, '#FFFBEF', 6, dark=(5, 6), shade=.3)
    for x, y, u, v in ((66, 50, 71, 66), (80, 50, 85, 66), (93, 56, 97, 70)):
        p.draw(line([(x, y), (u, v)]), INK, 4)
    p.save()


if __name__ == '__main__':
    bubble()
    hand()
