"""Draws the separate tights and stockings that developers try on a test figure, and writes this figure (cloth.json), which can wear many clothes at
once."""
import json, os, sys
sys.dont_write_bytecode = True
from pen import Pic, oval, move, dim, RED
import body

HOME = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
CLOTH = os.path.join(os.path.dirname(HOME), 'Textures', 'Cloth')
avatar = json.load(open(os.path.join(HOME, 'avatar.json'), encoding='utf-8'))
bare = avatar['skins']['body/1nacked']['slots']

LIMBS = {'arm1': 'arm', 'arm2': 'forearm', 'leg1': 'thigh', 'leg2': 'shin', 'foot': 'foot', 'gunhand': 'hand'}
COVERS = {'%s_%s' % (n, side): '%s_%s' % (b, side) for n, b in LIMBS.items() for side in 'lr'}     # part of the clothes → part of the body
COVERS.update({'body': 'chest', 'head': 'head'})
KINDS = {'stocking': ('#f58ab4', '#b64f86', 'body/4nacked'), 'tights': ('#4fc0b8', '#2f7f96', 'body/2nacked')}   # colour of the separate clothes, its shade, the body's own look
HANDS = ['hand', 'hand_open', 'hand', 'hand_open']              # the hand's pose in each of its four pictures


def ear(p, c, s, k): p.ink(move(oval(0, 0, 15, 21), 94 * k, -80), c, 6, 4, 3)
def neck(p, c, s): p.ink('M-34,-176Q0,-162 34,-176L32,-152Q0,-138 -32,-152Z', c, 6, 4, 3)


def loose(kind, name, draw):
    p = Pic(); draw(p); return p.save(os.path.join(CLOTH, kind + '_color2', '%s_%s.svg' % (kind, name)))


UPPER = ('arm2', 'leg2', 'foot', 'ear', 'neck')                  # the stockings, which lie over the tights
after, skins = {}, {}                                           # slots that lie over a slot of the body; skins
for kind, (c, s, own) in KINDS.items():
    slots = {}
    for name, piece in COVERS.items():
        loose(kind, name, lambda p: body.bare(p, piece, c, s))
        slot = '%s_%s' % (kind, name); slots[slot] = {slot: bare[piece][piece] + [0, piece]}
        after.setdefault('hips' if piece == 'chest' else piece, []).append(slot)
    extra = {'neck': ('chest', lambda p: neck(p, c, s))}
    if kind == 'stocking': extra.update({'ear_' + side: ('head', lambda p, k=k: ear(p, c, s, k)) for side, k in (('l', -1), ('r', 1))})
    for name, (piece, draw) in extra.items():
        at = loose(kind, name, draw); slot = '%s_%s' % (kind, name)
        slots[slot] = {slot: at + [0, '/Textures/Cloth/%s_color2/%s' % (kind, slot)]}; after.setdefault(piece, []).append(slot)
    skins['skin/' + kind] = {'from': own, 'slots': slots}

hands, c, s = {}, *KINDS['tights'][:2]
for side in 'lr':
    slot = 'hand_' + side; hands[slot] = {}
    for i, look in enumerate(HANDS):
        piece = slot + look[4:]; hands[slot]['nack_body/%s_%d' % (slot, i + 1)] = bare[slot][piece] + [0, '/Character/body/1nacked/' + piece]
        loose('tights', '%s_%d' % (slot, i + 1), lambda p: body.bare(p, piece, c, s))
skins['default'] = {'from': 'body', 'slots': hands}
skins['skin/skin_default'] = {'from': 'body/1nacked', 'slots': {**bare, **{
    slot: {n: at + [0, '/Character/body/face_1/' + n] for n, at in pictures.items()} for slot, pictures in avatar['skins']['default/face_1']['slots'].items()}}}

p = Pic(); p.fill('M0,16C-24,-2 -14,-20 0,-8C14,-20 24,-2 0,16Z', RED); at = p.save(os.path.join(CLOTH, 'tattoo.svg'))
skins['skin/tattoo'] = {'from': 'body', 'slots': {'tattoo_hand_r': {n: [at[0], at[1] - 40, 0, '/Textures/Cloth/tattoo']
    for n in ['tattoo_hand_r'] + ['tattoo/tattoo_hand_r_%d' % (i + 1) for i in range(4)]}}}
after.setdefault('forearm_r', []).append('tattoo_hand_r')

WORN = {'skin/loose': 'top/2811005', 'skin/overcoat': 'top/2811003', 'skin/overcoat_longgown': 'top/2811004', 'overcoat_cloak': 'back/2815001',
        'overcoat_longuette': 'trousers/2812004', 'overcoat_skirt': 'waist/2816001', 'tight_skirt': 'waist/2816002', 'gun/pistol': 'gun/pistol'}
for name, like in WORN.items(): skins[name] = {**avatar['skins'][like], 'from': '/Character/' + avatar['skins'][like]['from']}

for names in after.values(): names.sort(key=lambda n: n.startswith('stocking') and n.split('_')[1] in UPPER)
slots = [x for slot in avatar['slots'] for x in [slot] + [{'name': n, 'bone': 'chest' if slot['name'] == 'hips' else slot['bone']} for n in after.get(slot['name'], [])]]
show = {'slots': {'hand_' + side: {'picture': [[i * .5, 'nack_body/hand_%s_%d' % (side, i + 1)] for i in range(4)]} for side in 'lr'}}
show['slots'].update({'tights_gunhand_' + side: {'picture': [[0, 'none']]} for side in 'lr'})
arms = {'%s_%s' % (n, side): {'turn': [[0, a * k], [1, (a + 12) * k], [2, a * k]]}
        for side, k in (('l', -1), ('r', 1)) for n, a in (('arm', 40), ('forearm', 60), ('hand', 10))}


def line(v): return json.dumps(v, ensure_ascii=False).replace('.0,', ',').replace('.0]', ']')
def rows(items): return '[\n%s ]' % ',\n'.join('    ' + line(x) for x in items)
def named(items): return '{\n%s }' % ',\n'.join('    %s: %s' % (line(k), line(v)) for k, v in items.items())


with open(os.path.join(HOME, 'cloth.json'), 'w', encoding='utf-8') as f:
    f.write('{\n  "bones": %s,\n  "slots": %s,\n  "skins": %s,\n  "animations": %s\n}\n' % (
        rows(avatar['bones']), rows(slots), named(skins), named({'hands': {'length': 2, 'loop': True, 'bones': arms, **show}})))
