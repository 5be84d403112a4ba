"""Draws portraits of the machine players: the head of the figure, in the clothes that the tables give to each of them. After a change of clothes, or
of who wears them, run python3 opponents.py."""
import json, os, re, sys
sys.dont_write_bytecode = True
HERE = os.path.dirname(os.path.abspath(__file__)); CONTENT = os.path.join(HERE, '..', '..', '..')
sys.path.insert(0, os.path.join(CONTENT, 'Character', 'src'))
import player

CHIN, HEAD = 424, 430                                                # the height of the chin and of the head's bone above the feet
BUST = 'M-%d,-%dH%dV30H93V54Q94,58 88,62L8,106Q0,110 -8,106L-88,62Q-94,58 -93,54V30H-%dZ'    # the picture's lower end, like that of the other heads
EDGE = 'M-88,62L-8,106Q0,110 8,106L88,62'
# Folder, size, the height above the hexagon's middle, scale of the figure, width of the outline. The large portrait shows more of the clothes.
SMALL, LARGE = ('', 256, 138, .82, 8), ('../AvatarXL', 352, 176, .72, 4.4)
# Limbs, and what is carried on the back. They would be larger than the picture, and end there in a straight cut.
OUTSIDE = re.compile('^(back|straps|arm|forearm|cuff|hand|glove|gun|flash|tail|thigh|shin|foot|leg|calf|shoe|pants|belt|hips)')


def table(name):
    with open(os.path.join(CONTENT, 'Config', name + '.json'), encoding='utf-8') as f: return json.load(f)


def scale(worn, most, room):
    """The scale of a head: the usual one, or a smaller one if a tall hat needs the room."""
    def top(path, x, y, turn): return HEAD + y + float(re.search(r'height="([\d.]+)"', open(path, encoding='utf-8').read()).group(1)) / 2
    return min(most, room / (max(top(*p) for slot in ('hat', 'hair') for p in worn.get(slot, {}).values()) - CHIN))


def portrait(fig, wear, avatar, folder, size, above, most, edge):
    stage = player.Stage(); worn = {slot: p for slot, p in player.dress(fig, wear).items() if not OUTSIDE.match(slot)}
    k = scale(worn, most, above + 32); stage.figure(fig, worn, [], 0, CHIN * k + 40, k)
    with open(os.path.join(HERE, '..', folder, '%d.svg' % avatar), 'w', encoding='utf-8') as f:
        f.write('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="%d %d %d %d"><defs><clipPath id="bust"><path d="%s"/></clipPath>%s</defs>'
                '<g clip-path="url(#bust)">%s</g><path d="%s" fill="none" stroke="#1d1638" stroke-width="%g" stroke-linejoin="round" stroke-linecap="round"/></svg>\n'
                % (size, size, -size / 2, -above, size, size, BUST % (size / 2, above + 2, size / 2, size / 2), ''.join(stage.defs), ''.join(stage.out), EDGE, edge))


if __name__ == '__main__':
    fig, outfits = player.load(), table('clothset')
    for opponent in [*table('aiplayermodel').values(), *table('brawlguest').values()]:
        for drawn in SMALL, LARGE: portrait(fig, outfits[str(opponent['clothSetId'])]['partList'], opponent['avatar'], *drawn)
