#!/usr/bin/env python3
"""Draws the cards on which a brawl offers its guns and buffs: plain and rare."""
from pathlib import Path

OUT = Path(__file__).resolve().parent.parent
CARD = "M5,16 Q5,5 16,5 L183,5 Q192,5 194.8,13.6 L204,40 Q207,49 207,58 L207,307 Q207,318 196,318 L29,318 Q20,318 17.2,309.4 L8,283 Q5,274 5,265 Z"
WELL = "M20,28 Q20,20 28,20 L176,20 Q183,20 185,26 L190,42 Q192,49 192,56 L192,196 Q192,204 184,204 L34,204 Q28,204 26,198 L22,186 Q20,180 20,172 Z"


def card(name, top, bottom, rim, glow):
    stripes = "".join(f'<path d="M{x},300 L{x + 7},278" stroke="{rim}" stroke-width="6" stroke-linecap="round"/>' for x in (160, 172, 184))
    (OUT / f"{name}.svg").write_text(f"""<svg xmlns="http://www.w3.org/2000/svg" width="212" height="330" viewBox="0 0 212 330">
<defs><linearGradient id="a" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>
<radialGradient id="b" cx="0.5" cy="0.5" r="0.62"><stop offset="0" stop-color="{glow}"/><stop offset="1" stop-color="#241E4C"/></radialGradient>
<clipPath id="c"><path d="{CARD}"/></clipPath></defs>
<path d="{CARD}" transform="translate(0,6)" fill="#1D1638" stroke="#1D1638" stroke-width="6" stroke-linejoin="round" opacity="0.38"/>
<path d="{CARD}" fill="url(#a)"/>
<g clip-path="url(#c)">
<path d="M0,318 L0,296 L212,286 L212,330 L0,330 Z" fill="#2A1F5C" opacity="0.4"/>
<path d="{CARD}" fill="none" stroke="{rim}" stroke-width="15" stroke-linejoin="round"/>
<path d="M10,12 L190,12" stroke="#FFF0C8" stroke-width="4" stroke-linecap="round" opacity="0.5"/>
{stripes}</g>
<path d="{WELL}" fill="url(#b)" stroke="#1D1638" stroke-width="4" stroke-linejoin="round"/>
<path d="{CARD}" fill="none" stroke="#1D1638" stroke-width="6" stroke-linejoin="round"/>
</svg>
""", encoding="utf-8")


def light():
    rings = "".join(f'<path d="{CARD}" fill="none" stroke="#FFD447" stroke-width="{width}" stroke-linejoin="round" opacity="0.14"/>' for width in range(10, 46, 6))
    (OUT / "light.svg").write_text(f"""<svg xmlns="http://www.w3.org/2000/svg" width="260" height="378" viewBox="0 0 260 378"><g transform="translate(24,24)">{rings}</g></svg>
""", encoding="utf-8")


light()
card("CJ_xuankuang_01", "#6D66B8", "#332C69", "#8F88D6", "#5C55A6")
card("CJ_xuankuang_02", "#8A5BB4", "#4A2A66", "#F2A33A", "#B8623F")
