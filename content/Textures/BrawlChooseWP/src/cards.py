#!/usr/bin/env python3
"""Draws the cards that offer guns and buffs in a brawl: a plain and a rare one."""
from pathlib import Path

OUT = Path(__file__).resolve().parent.parent
W, H = 232, 600

# The lower end of the dark area in which the offer's picture is shown.
WELL_END = 232
CARD = (f"M5,16 Q5,5 16,5 L{W - 29},5 Q{W - 20},5 {W - 17},14 L{W - 8},40 Q{W - 5},49 {W - 5},58 L{W - 5},{H - 23} Q{W - 5},{H - 12} {W - 16},{H - 12} "
        f"L29,{H - 12} Q20,{H - 12} 17,{H - 21} L8,{H - 47} Q5,{H - 56} 5,{H - 65} Z")
WELL = (f"M20,28 Q20,20 28,20 L{W - 36},20 Q{W - 29},20 {W - 27},26 L{W - 22},42 Q{W - 20},49 {W - 20},56 L{W - 20},{WELL_END - 8} "
        f"Q{W - 20},{WELL_END} {W - 28},{WELL_END} L34,{WELL_END} Q28,{WELL_END} 26,{WELL_END - 6} L22,{WELL_END - 18} Q20,{WELL_END - 24} 20,{WELL_END - 32} Z")


def card(name, top, bottom, rim, glow):
    (OUT / f"{name}.svg").write_text(f"""<svg xmlns="http://www.w3.org/2000/svg" width="{W}" height="{H}" viewBox="0 0 {W} {H}">
<defs><linearGradient id="a" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>
<radialGradient id="b" cx="0.5" cy="0.5" r="0.62"><stop offset="0" stop-color="{glow}"/><stop offset="1" stop-color="#241E4C"/></radialGradient>
<clipPath id="c"><path d="{CARD}"/></clipPath></defs>
<path d="{CARD}" transform="translate(0,6)" fill="#1D1638" stroke="#1D1638" stroke-width="6" stroke-linejoin="round" opacity="0.38"/>
<path d="{CARD}" fill="url(#a)"/>
<g clip-path="url(#c)">
<path d="M0,{H} L0,{H - 34} L{W},{H - 44} L{W},{H} Z" fill="#2A1F5C" opacity="0.4"/>
<path d="{CARD}" fill="none" stroke="{rim}" stroke-width="15" stroke-linejoin="round"/>
<path d="M10,12 L{W - 22},12" stroke="#FFF0C8" stroke-width="4" stroke-linecap="round" opacity="0.5"/>
</g>
<path d="{WELL}" fill="url(#b)" stroke="#1D1638" stroke-width="4" stroke-linejoin="round"/>
<path d="{CARD}" fill="none" stroke="#1D1638" stroke-width="6" stroke-linejoin="round"/>
</svg>
""", encoding="utf-8")


def light():
    rings = "".join(f'<path d="{CARD}" fill="none" stroke="#FFD447" stroke-width="{width}" stroke-linejoin="round" opacity="0.14"/>' for width in range(10, 46, 6))
    (OUT / "light.svg").write_text(f"""<svg xmlns="http://www.w3.org/2000/svg" width="{W + 48}" height="{H + 48}" viewBox="0 0 {W + 48} {H + 48}"><g transform="translate(24,24)">{rings}</g></svg>
""", encoding="utf-8")


light()
card("CJ_xuankuang_01", "#6D66B8", "#332C69", "#8F88D6", "#5C55A6")
card("CJ_xuankuang_02", "#8A5BB4", "#4A2A66", "#F2A33A", "#B8623F")
