"""Draws the loose tights and stockings that developers try on a bare figure, and writes that figure, cloth.json."""
import json, os, sys
sys.dont_write_bytecode = True
from pen import Pic
import body

HOME = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
LOOSE = os.path.join(os.path.dirname(HOME), 'Textures', 'Cloth')
avatar = json.load(open(os.path.join(HOME, 'avatar.json'), encoding='utf-8'))
BARE, FACE = avatar['skins']['body/1nacked']['slots'], avatar['skins']['default/face_1']['slots']
PIECES = {'arm': 'arm1', 'forearm': 'arm2', 'thigh': 'leg1', 'shin': 'leg2', 'foot': 'foot', 'hand': 'gunhand', 'chest': 'body'}
KINDS = {'tights': (PIECES, '#3f8f8a', '#23595f'), 'stocking': (('thigh', 'shin', 'foot'), '#8a3f78', '#552452')}   # the later one lies on top
POSES = ['%s', '%s_open']


def draw(kind, name, piece, colours):
    p = Pic(); body.bare(p, piece, *colours); p.save(os.path.join(LOOSE, kind + '_color2', name + '.svg'))


slots, skins = [], {'skin/skin_default': {}, 'default': {}, 'skin/tights': {}, 'skin/stocking': {}}
for slot in avatar['slots']:
    name = slot['name']; piece, _, side = name.partition('_')
    if name not in BARE and name not in FACE: continue
    slots.append(slot)
    folder = '1nacked/' if name in BARE else 'face_1/'
    skins['skin/skin_default'][name] = {n: [*at, 0, folder + n] for n, at in {**BARE, **FACE}[name].items()}
    if piece == 'hand':                                       # the old names of its poses
        for i, pose in enumerate(POSES):
            skins['default'].setdefault(name, {})['nack_body/%s_%d' % (name, i + 1)] = [*BARE[name][pose % name], 0, '1nacked/' + pose % name]
            draw('tights', 'tights_%s_%d' % (name, i + 1), pose % name, KINDS['tights'][1:])
    for kind, (pieces, *colours) in KINDS.items():
        if piece not in pieces: continue
        cloth = '_'.join(filter(None, (kind, PIECES[piece], side)))
        slots.append({'name': cloth, 'bone': slot['bone']})
        skins['skin/' + kind][cloth] = {cloth: [*BARE[name][name], 0, '1nacked/' + name]}
        draw(kind, cloth, name, colours)


def line(v): return json.dumps(v, ensure_ascii=False)
def rows(items): return '[\n%s ]' % ',\n'.join('    ' + line(x) for x in items)
def worn(s): return '{ "from": "body", "slots": {%s } }' % ','.join('\n      %s: %s' % (line(k), line(v)) for k, v in s.items())


hands = {'hand_%s' % s: {'picture': [[0, 'nack_body/hand_%s_1' % s], [1, 'nack_body/hand_%s_2' % s]]} for s in 'lr'}
with open(os.path.join(HOME, 'cloth.json'), 'w', encoding='utf-8') as f:
    f.write('{\n  "bones": %s,\n  "slots": %s,\n  "skins": {\n%s },\n  "animations": { "hands": { "length": 2, "loop": true, "slots": %s } }\n}\n' % (
        rows(avatar['bones']), rows(slots), ',\n'.join('    %s: %s' % (line(k), worn(v)) for k, v in skins.items()), line(hands)))
