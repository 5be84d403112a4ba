"""Writes figures that consist of a few parts. Parts and moves are written like those of an effect, but they become a skeleton (Character/README.md
explains the format). Each part has a name and a picture, and hangs on another part. A skin can show another picture for it."""
import json
import re

from pen import FX


def size_of(path):
    return [float(v) for v in re.search(r'width="([\d.]+)" height="([\d.]+)"', path.read_text(encoding='utf-8')).groups()]


def keys(value, numbers=1):
    """Converts a value to keys. A fixed value becomes a single key, and one number for a size is used for both directions."""
    value = value if isinstance(value, list) and isinstance(value[0], list) else [[0, *(value if isinstance(value, list) else [value])]]
    wide = lambda k: [k[0], *([v for v in k[1:] if not isinstance(v, str)] * numbers)[:numbers], *[v for v in k[1:] if isinstance(v, str)]]
    return [wide(k) for k in value]


def run(pictures, every, length):
    """Keys that show the pictures again and again until a movement ends."""
    return [[round(i * every, 3), pictures[i % len(pictures)]] for i in range(max(1, round(length / every)))]


class Figure:
    """Writes `name`.json, beside the folder `name` with the pictures. `pivots` are those that pen.fitted returns."""

    def __init__(self, name, pivots, parts):
        self.path, self.pivots, self.parts = FX / (name + '.json'), pivots, parts
        self.folder = self.path.with_suffix('')
        self.skins, self.animations = {}, {}

    def place(self, picture):
        """The picture's middle, seen from its pivot, with y up."""
        (w, h), (x, y) = size_of(self.folder / (picture + '.svg')), self.pivots[picture]
        return [round(w / 2 - x, 1), round(y - h / 2, 1)]

    def skin(self, name, **instead):
        """A skin in which some pictures are replaced by others."""
        self.skins[name] = instead

    def pictures(self, part):
        """The pictures of a part, by the names that movements use. The part's own name is the picture that it shows when no movement names one."""
        named = [key[1] for a in self.animations.values() for key in a.get('slots', {}).get(part['name'], {}).get('picture', [])]
        return {**({part['name']: part['picture']} if part.get('picture') else {}), **{n: n for n in sorted({*named} - {'none'})}}

    def worn(self, instead):
        return {p['name']: {key: [*self.place(instead.get(n, n)), 0, instead.get(n, n)] for key, n in self.pictures(p).items()} for p in self.parts if self.pictures(p)}

    def move(self, name, length, moves, loop=False, add=False, always=None):
        """Adds a movement. `moves` is part → at, turn, size, alpha, picture (a name, keys, or a list of names with the seconds for each)."""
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
