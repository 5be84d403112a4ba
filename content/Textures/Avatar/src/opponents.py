"""The machine opponents as they stand in the street: each portrait is the figure's own head, in the clothes that the tables give it.

    python3 opponents.py                 after a change of clothes or of who wears them
"""
import json, os, re, sys
sys.dont_write_bytecode = True
HERE = os.path.dirname(os.path.abspath(__file__)); CONTENT = os.path.join(HERE, '..', '..', '..')
sys.path.insert(0, os.path.join(CONTENT, 'Character', 'src'))
import player

SIZE, CHIN, HEAD = 256, 424, 430                                     # chin and head bone above the figure's feet
BUST = 'M-128,-140H128V30H93V54Q94,58 88,62L8,106Q0,110 -8,106L-88,62Q-94,58 -93,54V30H-128Z'    # as the other heads end
EDGE = 'M-88,62L-8,106Q0,110 8,106L88,62'
ARMS = re.compile('^(arm|forearm|cuff|hand|glove|gun|flash|tail|thigh|shin|foot|leg|calf|shoe|pants|belt|hips)')


def table(name):
    with open(os.path.join(CONTENT, 'Config', name + '.json'), encoding='utf-8') as f: return json.load(f)


def scale(worn):
    """As large as the others, unless a tall hat needs the room."""
    def top(path, x, y, turn): return HEAD + y + float(re.search(r'height="([\d.]+)"', open(path, encoding='utf-8').read()).group(1)) / 2
    return min(.82, 170 / (max(top(*p) for slot in ('hat', 'hair') for p in worn.get(slot, {}).values()) - CHIN))


def portrait(fig, wear, path):
    stage = player.Stage(); worn = {slot: p for slot, p in player.dress(fig, wear).items() if not ARMS.match(slot)}
    k = scale(worn); stage.figure(fig, worn, [], 0, CHIN * k + 40, k)
    with open(path, 'w', encoding='utf-8') as f:
        f.write('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="%d %d %d %d"><defs><clipPath id="bust"><path d="%s"/></clipPath>%s</defs>'
                '<g clip-path="url(#bust)">%s</g><path d="%s" fill="none" stroke="#1d1638" stroke-width="8" stroke-linejoin="round" stroke-linecap="round"/></svg>\n'
                % (SIZE, SIZE, -SIZE / 2, -SIZE / 2 - 10, SIZE, SIZE, BUST, ''.join(stage.defs), ''.join(stage.out), EDGE))


if __name__ == '__main__':
    fig, outfits = player.load(), table('clothset')
    for opponent in table('aiplayermodel').values():
        portrait(fig, outfits[str(opponent['clothSetId'])]['partList'], os.path.join(HERE, '..', '%d.svg' % opponent['avatar']))
