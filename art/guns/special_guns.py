"""Guns that do not shoot bullets, or that aim by themselves; one function each, as in guns.py."""
import math

from shapes import *


def mgl():
    """Revolving grenade launcher: six-shot drum, short wide barrel, reflex sight."""
    g = Gun("MGL")
    g.part("Weapon", surface="dark")
    g.plate([(-50, 40), (66, 40), (72, 48), (72, 116), (62, 124), (20, 124), (-34, 92), (-54, 74)], 40, bevel=5, segments=2, surface="grey", details=[line(-40, 60, 66, 60, 1.2, .7), screw(-34, 52, 3), screw(52, 52, 3), screw(54, 108, 3), recess(-10, 44, 68, 92, 1, 5)])
    pistol_grip(g, top=42, bottom=-60, lean=.28, width=31, depth=47, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="dark")
    g.part("Weapon", surface="grey")
    g.plate([(60, 112), (214, 112), (220, 118), (216, 130), (60, 130)], 26, bevel=3, details=[line(70, 121, 210, 121, 1, .6)])
    g.plate([(196, 42), (214, 38), (222, 46), (222, 120), (196, 120)], 44, bevel=6, segments=2, details=[screw(209, 54, 3), screw(209, 108, 3)])
    g.tube([(216, 29), (226, 31), (238, 31), (242, 28), (352, 28), (356, 31), (368, 31), (370, 28), (370, 22), (340, 22)], y=104, sides=20, surface="olive", details=[rings(246, 350, 26, 1), tint(300, 308, -999, 999, (.70, .50, .07), face="any")])
    g.plate([(220, 60), (318, 60), (324, 66), (322, 78), (220, 80)], 32, bevel=5, segments=2, surface="dark", details=[grooves(226, 318, 60, 80, 8, 1.3)])
    rail(g, 74, 190, 133, 20)
    g.plate([(96, 138), (150, 138), (150, 150), (144, 176), (138, 178), (134, 152), (96, 150)], 34, bevel=3, surface="dark", details=[recess(134, 150, 154, 172, 1, 3, face="end"), screw(110, 144, 3)])
    g.plate([(136, 154), (141, 154), (141, 174), (136, 174)], 26, bevel=.8, surface="lens")
    g.bar([(-52, 64), (-90, 64), (-230, 54)], 15, 15, bevel=4, surface="steel")
    g.plate([(-228, 70), (-228, -30), (-244, -30), (-246, 66)], 34, bevel=4, segments=2, surface="rubber")
    g.part("Cylinder", (136, 44, -10), "olive")
    g.tube([(76, 50), (82, 56), (186, 56), (192, 50)], y=82, sides=24, surface="olive", details=[rings(86, 92, 6, .9), rings(176, 182, 6, .9), tint(120, 128, -999, 999, (.62, .62, .58), face="any")])
    for i in range(6):
        a = math.pi * i / 3 + math.pi / 6
        g.plate([(98, 0), (172, 0), (172, 7), (98, 7)], 14, bevel=2, surface="dark")
        shape = g.shapes[-1]
        shape.update(kind="tube", profile=[(96, 3), (102, 9), (170, 9), (176, 3)], y=82 + 52 * math.sin(a), x=52 * math.cos(a), sides=6, caps=True, turn=0, squash=1, bevel=0)
    g.part("Shell", (136, 44, -10), "brass")
    for i in range(6):
        a = math.pi * i / 3
        g.tube([(72.5, 17), (76, 18), (90, 18), (110, 17), (122, 12), (128, 4)], y=82 + 33 * math.sin(a), x=33 * math.cos(a), sides=10, surface="yellow", details=[tint(70, 90, -999, 999, (.60, .45, .20), face="any", gloss=.7), screw(82, 0, .1)])
    g.marker("PosEffOnGun", 378, 104)
    return g


def crossbow():
    """Hunting crossbow: laminated limbs, tensed string that moves, carbon bolt on a rail."""
    g = Gun("Crossbow_001")
    g.part("Weapon", surface="olive")
    g.plate([(-60, 44), (-56, 62), (60, 68), (330, 72), (344, 66), (340, 52), (230, 42), (104, 38), (88, 40), (30, 40)], 34, bevel=5, segments=2, surface="walnut", details=[line(40, 58, 330, 62, 1.6, 1), screw(90, 50, 3), screw(300, 60, 3), checker(190, 290, 44, 54, 2.4, .5)])
    pistol_grip(g, top=44, bottom=-60, lean=.30, width=31, depth=46, surface="walnut")
    trigger(g, f=58, top=42, drop=25, guard=(32, 86), low=6, width=12, surface="steel")
    g.part("Weapon", surface="steel")
    g.plate([(-58, 44), (-58, 64), (-110, 66), (-236, 62), (-242, 56), (-242, -30), (-228, -34), (-168, 8), (-104, 34)], 32, bevel=6, segments=2, surface="walnut", details=[recess(-222, -150, 18, 46, 1.4, 9)])
    g.plate([(-240, -34), (-240, 62), (-252, 60), (-254, -32)], 34, bevel=4, segments=2, surface="rubber")
    for side in (1, -1):
        g.box(20, 336, 70, 78, 5, x=7 * side, bevel=.8, surface="bare")                         # the bolt's rail
    g.plate([(16, 68), (56, 68), (58, 92), (48, 98), (20, 96)], 30, bevel=3.5, surface="blued", details=[screw(28, 82, 3), screw(46, 76, 2.4), line(18, 90, 56, 90, 1, .6)])
    g.plate([(318, 44), (352, 48), (358, 56), (358, 78), (350, 84), (318, 82)], 50, bevel=5, segments=2, surface="blued", details=[screw(330, 64, 3.4), screw(346, 64, 3.4)])
    g.bar([(356, 60), (392, 58), (398, 40), (398, 20), (388, 12), (356, 40)], 7, 30, bevel=2, surface="steel")      # foot stirrup
    # limbs: swept back, seen from above; drawn as slabs side by side
    limb = [(352, 24), (346, 60), (334, 96), (314, 132), (288, 160)]
    for side in (1, -1):
        for (f0, x0), (f1, x1) in zip(limb, limb[1:]):
            g.plate([(min(f0, f1) - 5, 54 + 0 * x0), (max(f0, f1) + 5, 54), (max(f0, f1) + 5, 74), (min(f0, f1) - 5, 74)], 4, x=side * (x0 + x1) / 2, bevel=1)
            s = g.shapes[-1]
            s.update(kind="slab", ends=(f0, side * x0, f1, side * x1), y0=55, y1=75, thick=9, surface="olive", bevel=1.6, details=[])
        g.post(288, 48, 82, 9, x=side * 160, sides=14, surface="blued", details=[rings(-999, 999, 6, .1)])
    for side in (1, -1):
        g.part("Weapon")
        g.plate([(0, 0), (1, 0), (1, 1)], 1)
        g.shapes[-1].update(kind="slab", ends=(288, side * 160, 56, side * 4), y0=79.5, y1=83, thick=3.2, surface="string", bevel=0, details=[], stretch=("String", 20))
    g.part("String", (56, 81, 0), "string")
    g.box(53, 60, 78.5, 84.5, 18, bevel=1, surface="red")
    rail(g.part("Weapon"), 22, 110, 102, 18)
    scope(g, -20, 150, 132, 15)
    g.part("Arrow", (60, 82, 0), "dark")
    g.tube([(60, 2.8), (372, 2.8)], y=84, sides=8, surface="dark", details=[tint(110, 122, -99, 99, (.75, .18, .10), face="any")])
    g.tube([(370, 3.2), (376, 6.5), (392, 4.6), (412, .6)], y=84, sides=6, surface="bare")
    for a, w in ((0, 26), (1, 3)):
        if a == 0:
            g.plate([(66, 83.2), (104, 83.2), (104, 84.8), (66, 84.8)], 24, bevel=.3, surface="orange")
        else:
            g.plate([(66, 84), (104, 84), (98, 97), (72, 97)], 1.6, bevel=.3, surface="white")
    g.marker("PosEffOnGun", 400, 84)
    return g


def flamethrower():
    """Flame thrower: burner with a pilot flame, red fuel bottle, copper pipes and a pressure gauge."""
    g = Gun("FlameThrower")
    g.part("Weapon", surface="grey")
    g.plate([(-84, 46), (190, 44), (198, 52), (198, 78), (186, 88), (-60, 90), (-88, 76)], 40, bevel=6, segments=2, surface="grey",
            details=[line(-76, 58, 192, 58, 1.2, .8), recess(-50, 10, 64, 84, 1, 4), grooves(110, 180, 62, 84, 8, 1.2), screw(-72, 66, 3), screw(30, 74, 3), screw(96, 74, 3), tint(40, 88, 64, 84, (.70, .50, .07)), tint(46, 52, 64, 84, (.07, .07, .07)), tint(60, 66, 64, 84, (.07, .07, .07)), tint(74, 80, 64, 84, (.07, .07, .07))])
    pistol_grip(g, top=46, bottom=-60, lean=.30, width=31, depth=47, surface="rubber")
    trigger(g, f=56, top=44, drop=26, guard=(30, 84), low=6, width=13, surface="steel")
    g.part("Weapon", surface="steel")
    g.tube([(190, 20), (204, 24), (214, 24), (220, 18), (372, 15), (376, 22), (384, 26), (452, 30), (458, 28), (458, 23), (392, 19)], y=68, sides=18, surface="steel", details=[dots(392, 450, 30, 110, (16, 13), 4.2, 2, .9, face="any", stagger=True), rings(230, 366, 22, 1), tint(436, 459, -999, 999, (.16, .12, .14), face="any")])
    g.tube([(214, 5), (430, 5), (446, 7), (462, 5), (462, 3)], y=38, sides=10, surface="copper")
    g.tube([(455, 1), (458, 3.6), (472, 2.4), (486, .4)], y=38, sides=8, surface="glow_blue")
    g.plate([(418, 34), (430, 34), (430, 60), (418, 60)], 12, bevel=1.6, surface="dark")
    g.plate([(222, 26), (338, 28), (346, 34), (344, 50), (334, 54), (222, 54), (214, 48), (214, 32)], 42, bevel=7, segments=2, surface="rubber", details=[grooves(228, 334, 26, 52, 8, 1.5, face="any")])
    # copper pipe on the left, gauge on top
    for y in (50, 62):
        g.tube([(-60, 4), (196, 4)], y=y, x=-25, sides=8, surface="copper")
    g.pin(-10, 106, 17, 12, sides=18, surface="brass")
    g.shapes[-1].update(kind="tube", profile=[(-16, 15), (-14, 17), (0, 17), (2, 15)], y=108, x=0, sides=18, caps=True, turn=0, squash=1, bevel=0, surface="brass")
    g.tube([(-17.4, 14), (-15.8, 14)], y=108, sides=18, surface="white", details=[dict(line(0, 108, 7, 117, 2, .2, face="end")), tint(-10, -2, 96, 102, (.75, .1, .05), face="end")])
    g.post(-8, 86, 94, 6, sides=10, surface="brass")
    g.bar([(30, 88), (36, 112), (48, 118), (128, 118), (140, 112), (146, 88)], 8, 11, bevel=2, surface="dark")
    g.plate([(-88, 50), (-88, 76), (-100, 74), (-212, 66), (-216, 20), (-204, 18), (-190, 48)], 26, bevel=5, segments=2, surface="dark")
    g.part("Magazine", (120, 20, 0), "red")
    g.tube([(86, 14), (92, 31), (104, 36), (196, 36), (206, 30), (212, 16), (222, 13), (226, 9)], y=2, sides=20, surface="red", details=[tint(132, 160, -999, 999, (.66, .66, .62), face="any"), rings(110, 118, 8, .8), rings(184, 192, 8, .8), screw(146, 6, 6)])
    g.tube([(210, 15), (226, 15)], y=2, sides=12, surface="brass", details=[rings(212, 224, 3, .6)])
    g.plate([(140, 30), (168, 30), (168, 48), (140, 48)], 18, bevel=2, surface="dark")
    g.marker("PosEffOnGun", 466, 68)
    return g


def laser():
    """Lightning gun: copper coils around a glowing core, three prongs at the muzzle, energy cell."""
    g = Gun("Laser")
    g.part("Weapon", surface="grey")
    g.plate([(-92, 48), (-96, 70), (-70, 92), (120, 98), (150, 90), (156, 60), (146, 44), (-60, 40)], 46, bevel=8, segments=2, surface="white", details=[line(-80, 62, 150, 64, 1.6, 1), line(20, 42, 34, 96, 1.4, .9), recess(-60, 4, 68, 84, 1, 5), screw(-78, 60, 3), screw(60, 52, 3), screw(134, 56, 3), tint(40, 140, 76, 80, (.08, .36, .50)), dots(50, 130, 82, 92, (9, 9), 2.4)])
    pistol_grip(g, top=44, bottom=-60, lean=.28, width=31, depth=46, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="dark")
    g.part("Weapon", surface="dark")
    g.tube([(146, 24), (152, 30), (166, 30), (172, 16), (384, 16), (390, 26), (404, 26), (408, 18)], y=68, sides=18, surface="dark", details=[rings(154, 165, 4, .8)])
    g.tube([(172, 17.5), (384, 17.5)], y=68, sides=14, surface="glow_blue")
    for i in range(7):
        f = 184 + i * 28
        g.tube([(f, 20), (f + 3, 27), (f + 13, 27), (f + 16, 20)], y=68, sides=18, surface="copper", details=[rings(f + 2, f + 14, 2.4, .6)])
    for side in (1, -1):
        g.box(160, 396, 62, 74, 6, x=31 * side, bevel=2, surface="white", details=[line(170, 68, 390, 68, 1.2, .8), screw(176, 68, 2.4), screw(384, 68, 2.4)])
    for i in range(3):
        a = math.pi / 2 + i * 2 * math.pi / 3
        for (f0, r0), (f1, r1) in (((400, 22), (440, 30)), ((438, 30), (486, 12))):
            g.tube([(f0, 5), (f1, 4 if f1 < 450 else 2)], y=0, sides=8, surface="copper")
            g.shapes[-1].update(kind="strut", ends=((f0, 68 + r0 * math.sin(a), r0 * math.cos(a)), (f1, 68 + r1 * math.sin(a), r1 * math.cos(a))))
    g.tube([(404, 10), (412, 12), (424, 6), (430, 1)], y=68, sides=12, surface="glow_blue")
    g.plate([(176, 26), (300, 28), (306, 34), (304, 46), (174, 46), (168, 38)], 40, bevel=7, segments=2, surface="rubber", details=[grooves(182, 298, 26, 46, 8, 1.4, face="any")])
    rail(g, -40, 90, 100, 18)
    g.plate([(-10, 104), (44, 104), (44, 116), (36, 122), (-2, 122), (-10, 116)], 26, bevel=4, surface="dark")
    g.plate([(-12, 107), (-9, 107), (-9, 118), (-12, 118)], 20, bevel=.5, surface="glow_blue")
    g.plate([(-94, 50), (-94, 72), (-130, 70), (-220, 62), (-224, 4), (-208, 2), (-190, 40)], 28, bevel=6, segments=2, surface="dark")
    g.part("Magazine", (110, 40, 0), "dark")
    g.plate([(92, 46), (136, 46), (136, -34), (128, -42), (96, -42), (92, -34)], 32, bevel=4, segments=2, surface="dark", details=[line(92, -28, 136, -28, 1.4, .9), screw(114, -35, 2.6)])
    g.box(99, 129, -22, 18, 34, bevel=2, surface="glow_blue")
    for y in (-12, 0, 12):
        g.box(97, 131, y - 2, y + 2, 36, bevel=.8, surface="dark")
    g.marker("PosEffOnGun", 488, 68)
    return g


def soundbreaker():
    """Sound gun: a horn of rings and ribs with gaps between them, amplifier body with meters, orange housing."""
    g = Gun("SoundBreaker")
    g.part("Weapon", surface="orange")
    g.plate([(-86, 46), (-90, 74), (-66, 100), (112, 104), (136, 92), (140, 54), (128, 42), (-60, 40)], 50, bevel=9, segments=2, surface="orange", details=[line(-80, 58, 138, 58, 1.4, 1), recess(-52, 24, 66, 92, 1.4, 5, .55), grooves(50, 122, 66, 94, 7, 1.6), screw(-72, 54, 3), screw(126, 56, 3), screw(38, 94, 2.6)])
    for i, h in enumerate((10, 17, 13, 21, 15, 8)):
        g.box(-46 + i * 11, -39 + i * 11, 69, 69 + h, 2, x=-25.4, bevel=.3, surface="glow_green" if i < 4 else "glow_red")
    pistol_grip(g, top=44, bottom=-60, lean=.28, width=31, depth=46, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="dark")
    g.part("Weapon", surface="dark")
    g.tube([(136, 30), (142, 36), (156, 36), (162, 24), (236, 22), (246, 27), (260, 29), (264, 26), (264, 16), (250, 14)], y=72, sides=24, surface="grey", details=[rings(143, 155, 4, .9), rings(166, 234, 11, 1.4)])
    g.tube([(256, 4), (262, 13), (276, 15), (288, 9), (296, 2)], y=72, sides=16, surface="glow_red")
    for f, r, thick, surface in ((280, 37, 3, "copper"), (302, 50, 3, "copper"), (324, 62, 4.5, "orange")):
        g.tube([(f, r), (f + thick, r + thick), (f + 2 * thick, r), (f + thick, r - thick), (f, r)], y=72, sides=28, surface=surface, caps=False)
    for i in range(8):
        a = math.pi * (i + .5) / 4
        g.tube([(0, 2.6), (1, 2.2)], y=0, sides=6, surface="steel")
        g.shapes[-1].update(kind="strut", ends=((256, 72 + 26 * math.sin(a), 26 * math.cos(a)), (328, 72 + 62 * math.sin(a), 62 * math.cos(a))))
    g.plate([(166, 30), (236, 32), (242, 38), (240, 50), (164, 50), (158, 40)], 40, bevel=7, segments=2, surface="rubber", details=[grooves(170, 236, 30, 50, 7, 1.3, face="any")])
    g.post(-40, 98, 112, 10, sides=16, surface="dark", details=[rings(-999, 999, 2, .1)])
    g.post(-12, 98, 108, 7, x=8, sides=12, surface="bare")
    g.post(-12, 98, 108, 7, x=-10, sides=12, surface="bare")
    g.bar([(20, 100), (24, 122), (34, 128), (96, 128), (106, 122), (110, 100)], 8, 12, bevel=2, surface="dark")
    g.plate([(-88, 50), (-88, 78), (-120, 76), (-208, 66), (-212, 6), (-196, 4), (-180, 42)], 30, bevel=6, segments=2, surface="dark")
    g.part("Magazine", (110, 36, 0), "dark")
    g.plate([(94, 46), (138, 46), (138, -26), (130, -34), (98, -34), (94, -26)], 36, bevel=4, segments=2, surface="dark", details=[line(94, 8, 138, 8, 1.4, .9), tint(98, 134, -20, 0, (.72, .27, .045)), screw(116, 26, 3)])
    g.markers.update({"Point001": (262, 72, 0), "Point001/Point002": (262, 72, 0), "Point001/Point002/Dummy001": (262, 72, 0), "Point001/Point002/Dummy001/Rings": (300, 72, 0), "GunLightEF": (300, 72, 0), "GunLightEF/EF_LightingEffect_0001": (300, 72, 0), "BodyEffects": (20, 104, 0)})
    g.marker("PosEffOnGun", 334, 72)
    return g


def ac12():
    """Self-aiming rifle: armoured shroud, sensor pod with a red eye, twin rails, heavy magazine."""
    g = Gun("AC12")
    g.part("Weapon", surface="tan")
    g.plate([(-90, 44), (-98, 62), (-84, 86), (40, 96), (170, 92), (184, 80), (184, 52), (172, 42), (92, 40)], 44, bevel=7, segments=2, surface="tan", details=[line(-84, 58, 180, 58, 1.5, 1), line(36, 42, 56, 94, 1.4, .9), recess(-64, 10, 66, 84, 1.2, 5), recess(64, 120, 62, 80, 1.6, 3, .9, face="right"), screw(-78, 66, 3), screw(140, 50, 3), screw(24, 50, 3), tint(130, 172, 66, 72, (.55, .10, .06))])
    pistol_grip(g, top=44, bottom=-60, lean=.30, width=31, depth=46, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="dark")
    g.part("Weapon", surface="dark")
    g.plate([(180, 40), (372, 48), (392, 60), (392, 82), (376, 90), (180, 88)], 42, bevel=7, segments=2, surface="dark", details=[dots(204, 372, 56, 84, (24, 14), 4.2, 2, .85, stagger=True), line(186, 50, 380, 56, 1.4, .9)])
    g.plate([(200, 88), (360, 88), (352, 98), (210, 98)], 24, bevel=3, surface="tan", details=[grooves(214, 350, -9, 9, 11, 1.4, face="top")])
    for side in (1, -1):
        g.plate([(360, 56), (470, 60), (484, 66), (484, 74), (470, 80), (360, 82)], 8, x=15 * side, bevel=2, surface="grey", details=[line(370, 69, 476, 70, 1.4, .9)])
    barrel(g, 360, 500, 70, 9.5, surface="steel")
    g.tube([(474, 13), (480, 15), (506, 15), (510, 12), (510, 6)], y=70, sides=14, surface="dark", details=[dots(482, 506, 50, 90, (11, 22), 3, 2, .9)])
    # sensor pod
    g.plate([(-20, 94), (104, 96), (112, 104), (108, 128), (92, 138), (-10, 136), (-24, 124)], 38, bevel=7, segments=2, surface="grey", details=[line(-16, 108, 106, 108, 1.2, .8), screw(0, 100, 2.6), screw(90, 102, 2.6), grooves(10, 60, 114, 130, 7, 1.2)])
    g.tube([(106, 15), (118, 15), (120, 13), (120, 11), (112, 11)], y=117, sides=18, surface="dark")
    g.tube([(110, 11.4), (114, 9), (116, 4)], y=117, sides=14, surface="glow_red")
    g.plate([(-27, 106), (-22, 106), (-22, 130), (-27, 130)], 30, bevel=1.2, surface="dark")
    g.plate([(-28.6, 109), (-26, 109), (-26, 127), (-28.6, 127)], 25, bevel=.4, surface="glow_red")
    g.plate([(206, 24), (316, 28), (322, 34), (320, 46), (204, 44), (198, 34)], 40, bevel=7, segments=2, surface="rubber", details=[grooves(210, 314, 24, 46, 8, 1.4, face="any")])
    g.plate([(-92, 48), (-92, 80), (-126, 78), (-240, 72), (-246, 64), (-246, -30), (-230, -34), (-196, 16), (-120, 36)], 34, bevel=6, segments=2, surface="tan", details=[recess(-224, -140, 34, 60, 1.4, 9)])
    g.plate([(-246, -34), (-246, 70), (-260, 68), (-262, -30)], 36, bevel=4, segments=2, surface="rubber")
    g.part("Bolt", (100, 70, 0), "steel")
    g.box(66, 118, 64, 78, 5, x=20, bevel=1, surface="bare")
    g.part("Magazine", (130, 40, 0), "dark")
    g.plate([(100, 48), (166, 48), (172, -48), (164, -56), (108, -52)], 30, bevel=3, surface="dark", details=[line(112, 34, 118, -44, 2.4, 1), line(154, 34, 160, -44, 2.4, 1), tint(126, 146, -30, -14, (.55, .10, .06)), screw(136, 16, 2.6)])
    g.marker("Cube", 60, 138)
    g.marker("CifiEffects", 114, 117)
    g.marker("BodyEffects", 40, 138)
    g.marker("PosEffOnGun", 514, 70)
    return g
