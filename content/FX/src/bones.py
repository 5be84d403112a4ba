"""Figures of a few parts: the same parts and moves as an effect's, written as a skeleton (Character/README.md has the format).

A part hangs on another, shows a picture and has a name; a skin can show another picture for it.
"""
import json
import re

from pen import FX


def size_of(path):
    return [float(v) for v in re.search(r'width="([\d.]+)" height="([\d.]+)"', path.read_text(encoding='utf-8')).groups()]


def keys(value, numbers=1):
    """What stands still is a single key; one size is both."""
    value = value if isinstance(value, list) and isinstance(value[0], list) else [[0, *(value if isinstance(value, list) else [value])]]
    wide = lambda k: [k[0], *([v for v in k[1:] if not isinstance(v, str)] * numbers)[:numbers], *[v for v in k[1:] if isinstance(v, str)]]
    return [wide(k) for k in value]


def run(pictures, every, length):
    """Pictures over and over, for as long as a movement lasts."""
    return [[round(i * every, 3), pictures[i % len(pictures)]] for i in range(max(1, round(length / every)))]


class Figure:
    """`name`.json stands beside the folder `name` with its pictures; `pivots` are those that pen.fitted answers."""

    def __init__(self, name, pivots, parts):
        self.path, self.pivots, self.parts = FX / (name + '.json'), pivots, parts
        self.folder = self.path.with_suffix('')
        self.skins, self.animations = {}, {}

    def place(self, picture):
        """The picture's middle, seen from its pivot, y up."""
        (w, h), (x, y) = size_of(self.folder / (picture + '.svg')), self.pivots[picture]
        return [round(w / 2 - x, 1), round(y - h / 2, 1)]

    def skin(self, name, **instead):
        """A skin in which some pictures are others."""
        self.skins[name] = instead

    def pictures(self, part):
        """By the name that movements call them; the part's own name is what it shows when none does."""
        named = [key[1] for a in self.animations.values() for key in a.get('slots', {}).get(part['name'], {}).get('picture', [])]
        return {**({part['name']: part['picture']} if part.get('picture') else {}), **{n: n for n in sorted({*named} - {'none'})}}

    def worn(self, instead):
        return {p['name']: {key: [*self.place(instead.get(n, n)), 0, instead.get(n, n)] for key, n in self.pictures(p).items()} for p in self.parts if self.pictures(p)}

    def move(self, name, length, moves, loop=False, add=False, always=None):
        """`moves`: part → at, turn, size, alpha, picture (a name, keys, or a list of names and how long each is seen)."""
        bones, slots = {}, {}
        seen = {p['name'] for p in self.parts if 'picture' in p}
        for part in {**(always or {}), **moves}:
            move = {**(always or {}).get(part, {}), **moves.get(part, {})}
            bone = {k: keys(move[k], 1 if k == 'turn' else 2) for k in ('at', 'turn', 'size') if k in move}
            if bone:
                bones[part] = bone
            slot = {}
            if 'alpha' in move:
                slot['colour'] = [[k[0], '#ffffff%02x' % round(255 * k[1]), *k[2:]] for k in keys(move['alpha'])]
            if 'picture' in move:
                p = move['picture']
                slot['picture'] = [[0, p]] if isinstance(p, str) else run(*p, length) if isinstance(p, tuple) else p
            if slot and part in seen:
                slots[part] = slot
        self.animations[name] = {'length': length, **({'loop': True} if loop else {}), **({'add': True} if add else {}),
                                 **({'bones': bones} if bones else {}), **({'slots': slots} if slots else {})}

    def save(self):
        bones = [{'name': 'root'}] + [{'name': p['name'], 'parent': p.get('on', 'root'), 'at': p.get('at', [0, 0])} for p in self.parts]
        slots = [{'name': p['name'], 'bone': p['name']} for p in self.parts if self.pictures(p)]
        skins = {name: {'from': self.folder.name, 'slots': self.worn(instead)} for name, instead in self.skins.items()}
        row = lambda value: json.dumps(value, ensure_ascii=False)
        table = lambda rows: '{\n' + ',\n'.join('    %s: %s' % (row(k), row(v)) for k, v in rows.items()) + '\n  }'
        rows = lambda items: '[\n' + ',\n'.join('    ' + row(i) for i in items) + '\n  ]'
        self.path.write_text('{\n  "bones": %s,\n  "slots": %s,\n  "skins": %s,\n  "animations": %s\n}\n'
                             % (rows(bones), rows(slots), table(skins), table(self.animations)), encoding='utf-8', newline='\n')
