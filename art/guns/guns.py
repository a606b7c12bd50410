"""The guns of Morvane, one function each. shapes.py explains the functions that describe them."""
import math

from shapes import *
from special_guns import ac12, crossbow, flamethrower, laser, mgl, soundbreaker


def m1911():
    """Service pistol: heavy slide with two fields of cuts, walnut grips with a brass medallion."""
    g = Gun("M1911")
    g.part("Weapon", surface="blued")
    # frame with dust cover and grip
    g.plate([(-26, 49), (122, 49), (122, 38), (116, 33), (72, 33), (66, 40), (40, 40), (33, 34), (29, 8), (25, -22), (12, -58), (-34, -58), (-26, -24),
             (-21, 6), (-18, 28), (-31, 36), (-40, 43), (-38, 47)][::-1], 21, bevel=1.6,
            details=[line(-20, 44, 66, 44, 1, .5), screw(2, 44.5, 2.4), grooves(8, 34, -50, 20, 3, .6, face="any"), recess(80, 116, 37, 45, .5, 2)])
    for side in (1, -1):
        g.plate([(20, 27), (-12, 27), (-15, 6), (-21, -22), (-28, -53), (7, -53), (19, -20), (23, 6)], 6, bevel=2, x=12.5 * side, segments=2, surface="walnut",
                details=[checker(-10, 10, -44, 16, 2.3, .5, lean=.3), screw(6, 20, 2.6, 20), screw(-9, -46, 2.6, 70), recess(-7, 5, -18, -6, .4, 6, raised=True), tint(-5, 3, -16, -8, (.62, .43, .17))])
    g.plate([(-20, 34), (-34, 40), (-43, 44), (-37, 36), (-24, 20)], 15, bevel=1.5)          # beavertail
    g.plate([(34, 38), (33, 24), (29, 20), (31, 38)], 14, bevel=.8)
    trigger(g, f=55, top=40, drop=24, guard=(31, 78), low=7, width=11, surface="blued")
    g.part("Weapon", surface="bare")
    g.plate([(-14, 41), (12, 41), (14, 46), (-4, 48), (-14, 47)], 3, x=-12, bevel=.8, details=[grooves(-13, -4, 40, 50, 2, .4)])   # safety
    g.plate([(28, 42), (62, 43), (62, 47), (38, 48), (28, 47)], 2.6, x=-12, bevel=.7, details=[grooves(29, 37, 40, 50, 1.8, .4)])   # slide stop
    g.pin(19, 10, 4, 26, sides=10)
    g.part("Slide", (0, 60, 0), "blued")
    g.plate([(-33, 50), (150, 50), (158, 53), (158, 70), (154, 74), (-30, 74), (-33, 71)][::-1], 24.5, bevel=2.6, segments=2,
            details=[grooves(-30, -2, 51, 72, 3.3, .9, lean=12), grooves(118, 142, 51, 72, 3.3, .9, lean=12), recess(44, 84, 60, 80, 1.6, 3, .85, face="right"),
                     line(6, 55, 112, 55, .8, .5), line(6, 55, 10, 70, .8, .5), line(112, 55, 108, 70, .8, .5),
                     grooves(-8, 140, -4, 4, 2, .4, lean=90, face="top"), recess(-5, 5, 51, 58, .8, 2, .4, face="end"), line(-11, 60, 11, 60, .8, .4, face="end")])
    g.box(44, 83, 66, 73.2, 13, x=4.4, bevel=1.2, surface="bare", details=[line(60, 69, 82, 69, .6, .3)])       # chamber, visible in the ejection port
    g.plate([(144, 73), (152, 73), (150, 79), (146, 79)], 4, bevel=.7, surface="dark", details=[tint(140, 160, -2, 2, (.95, .9, .8), face="top")])
    g.plate([(-27, 73), (-12, 73), (-15, 80), (-27, 81)], 17, bevel=1, surface="dark", details=[recess(-40, 0, -2, 2, 1, .3, .9, face="top")])
    g.part("Weapon", surface="bare")
    g.tube([(150, 8.6), (161, 8.6), (163, 7.6), (163, 5.4), (150, 5.0)], y=62, sides=16, caps=False)
    g.tube([(150, 5.6), (151, 5.6)], y=62, sides=10, surface="dark")
    g.tube([(145, 5), (160.5, 5), (161, 4)], y=54, sides=10, surface="dark")
    g.part("Hammer", (-32, 50, 0), "steel")
    g.plate([(-30, 48), (-36, 50), (-45, 62), (-51, 64), (-50, 69), (-42, 70), (-36, 62), (-28, 54)], 8, bevel=1, details=[grooves(-52, -44, 60, 72, 2, .5, face="any")])
    g.part("Magazine", (-10, -30, 0), "steel")
    g.plate([(13, -55), (-34, -55), (-37, -65), (12, -65)], 24, bevel=1.6, surface="polymer")
    g.plate([(24, 28), (-8, 28), (-30, -56), (8, -56)], 16, bevel=1, details=[dots(-20, 20, -50, 20, (99, 12), 1.6)])
    g.pin(16, 31, 4.5, 1, sides=6, surface="copper")
    g.marker("PosEffOnGun", 168, 62)
    return g


def mp5():
    """Submachine gun: pressed receiver, curved magazine, cocking tube with a folding handle, hooded sight."""
    g = Gun("MP5")
    g.part("Weapon", surface="grey")
    # receiver: upper pressing with long flutes, lower housing of polymer
    g.plate([(-64, 46), (166, 46), (168, 52), (168, 76), (150, 84), (-44, 84), (-62, 78)], 35, bevel=5, segments=2, surface="blued",
            details=[line(-50, 58, 158, 58, 1.4, .9), line(-50, 69, 120, 69, 1.4, .9), recess(64, 112, 62, 82, 1.8, 3, .9, face="right"), screw(-52, 64, 3.2, 10), grooves(124, 158, 60, 80, 6, .8),
                     recess(6, 52, 61, 66, .7, 2)])
    g.plate([(-58, 46), (74, 46), (74, 36), (66, 31), (-30, 31), (-54, 38)], 31, bevel=2.5, surface="polymer", details=[line(-50, 42, 70, 42, 1, .6), screw(66, 39, 2.4), screw(-48, 42, 2.4)])
    pistol_grip(g, top=36, bottom=-56, lean=.26, width=31, depth=47)
    trigger(g, f=54, top=36, drop=24, guard=(27, 80), low=2, width=13, surface="polymer")
    g.pin(12, 38, 8, 36, surface="dark", sides=12)
    g.plate([(10, 41), (30, 37), (29, 33), (10, 35)], 38, bevel=1, surface="steel")                       # selector
    for f, c in ((-6, (.85, .85, .82)), (4, (.75, .12, .08))):
        g.shapes[1]["details"].append(tint(f, f + 3, 36, 39.5, c))
    # magazine well and fore-end
    g.plate([(78, 48), (130, 48), (134, 30), (82, 28)], 29, bevel=2, surface="steel", details=[line(82, 34, 132, 36, 1, .5)])
    g.plate([(156, 44), (262, 48), (270, 54), (270, 74), (262, 78), (160, 80), (150, 74), (150, 50)], 42, bevel=7, segments=2, surface="polymer",
            details=[grooves(170, 256, 50, 74, 9.5, 1.5), line(160, 78, 262, 76, 1, .6)])
    g.tube([(146, 10.5), (272, 10.5), (276, 9), (276, 5)], y=88, sides=14, surface="steel")               # cocking tube
    g.box(196, 262, 92, 99.5, 4, x=-7, bevel=.4, surface="dark")
    barrel(g, 262, 312, 62, 9.5, surface="steel")
    g.tube([(286, 10.6), (302, 10.6)], y=62, sides=14, surface="dark", details=[rings(286, 302, 4, .8)])
    # sights
    g.plate([(262, 66), (278, 66), (275, 100), (267, 100)], 12, bevel=1.2, surface="steel")
    g.tube([(263, 12.5), (279, 12.5), (279, 9.8), (263, 9.8), (263, 12.5)], y=108, sides=14, surface="steel", caps=False)
    g.post(271, 97, 108, 1.4, sides=6, surface="white")
    g.plate([(-40, 82), (-8, 82), (-12, 89), (-36, 89)], 20, bevel=1.2, surface="steel")
    g.tube([(-34, 8.5), (-32, 10.5), (-16, 10.5), (-14, 8.5)], y=98, sides=12, surface="dark", details=[dots(-40, 0, 90, 106, 7, 1.8, face="end"), rings(-33, -15, 3, .5)])
    # retracted shoulder stock
    for side in (1, -1):
        g.box(-108, 74, 60, 70, 4.5, x=19.5 * side, bevel=1.2, surface="steel")
    g.plate([(-82, 80), (-62, 82), (-62, 46), (-82, 44)], 34, bevel=5, segments=2, surface="polymer", details=[line(-78, 60, -66, 60, 1, .6)])
    g.plate([(-116, 74), (-106, 74), (-106, 6), (-114, 0), (-120, 4), (-118, 40)], 42, bevel=4, segments=2, surface="rubber", details=[grooves(-130, -100, -10, 90, 5, .9, lean=90, face="any")])
    g.part("Bolt", (240, 88, 0), "steel")
    g.pin(238, 95, 4.5, 10, x=-12)
    g.plate([(231, 92), (246, 92), (252, 97), (250, 101), (232, 100)], 22, x=-24, bevel=2, surface="dark", details=[grooves(228, 255, 80, 110, 3, .6, face="any")])
    g.part("Magazine", (106, 40, 0), "steel")
    curve = [(86, 50), (84, 10), (88, -30), (97, -70), (111, -108)]
    back = [(150, -122), (136, -82), (128, -42), (124, 0), (125, 50)]
    g.plate(curve + back, 22, bevel=2.4, surface="dark", details=[line(97, 24, 100, -30, 2, .9), line(100, -30, 122, -100, 2, .9), line(114, 24, 116, -36, 2, .9), line(116, -36, 137, -104, 2, .9), dots(85, 140, -100, 20, (99, 20), 1.3)])
    g.plate([(107, -104), (150, -120), (153, -128), (108, -113)], 26, bevel=1.5, surface="polymer")
    g.pin(108, 51, 4.2, 1, sides=6, surface="brass")
    g.marker("PosEffOnGun", 352, 76)             # slightly above the muzzle, otherwise the sights would hide the flash
    return g


def m3s90():
    """Pump shotgun: tactical polymer, shells in a side saddle, ghost ring sight."""
    g = Gun("M3S90")
    g.part("Weapon", surface="blued")
    g.plate([(-52, 42), (150, 40), (156, 46), (156, 80), (148, 86), (-26, 86), (-48, 74), (-56, 58)], 36, bevel=4, segments=2,
            details=[recess(52, 118, 58, 80, 1.6, 3, .9, face="right"), line(-44, 52, 148, 52, 1, .6), screw(-30, 48, 3, 20), screw(40, 47, 3, 70), screw(140, 47, 3, 40), line(-20, 80, 146, 80, .9, .5)])
    pistol_grip(g, top=42, bottom=-60, lean=.32, width=31, depth=48, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="polymer")
    g.part("Weapon", surface="blued")
    # side saddle with five shells, on the side the player sees
    g.plate([(4, 54), (112, 54), (112, 80), (4, 80)], 3, x=-19.5, bevel=.8, surface="polymer", details=[screw(9, 67, 2.2), screw(107, 67, 2.2)])
    for i in range(5):
        f = 19 + i * 19.5
        g.post(f, 44, 58, 10.6, x=-31, sides=12, surface="brass")
        g.post(f, 57.5, 96, 9.8, x=-31, sides=12, surface="red", details=[grooves(-300, 300, 59, 93, 2.6, .3, face="any")])
        g.plate([(f - 11.5, 64), (f + 11.5, 64), (f + 11.5, 74), (f - 11.5, 74)], 16, x=-30, bevel=1.5, surface="polymer")
    # barrel, magazine tube, clamp
    g.tube([(150, 12.5), (440, 11.2), (442, 10.4), (442, 8.8), (428, 8.8)], y=72, sides=16)
    g.tube([(150, 12.8), (392, 12.8), (394, 14.6), (410, 14.6), (413, 12)], y=46, sides=16, details=[rings(396, 409, 3, .6)])
    g.plate([(360, 44), (378, 44), (378, 76), (360, 76)], 30, bevel=3, surface="dark", details=[screw(369, 60, 3, 45)])
    g.plate([(424, 82), (440, 82), (436, 100), (430, 100)], 5, bevel=.8, surface="dark")
    g.post(433, 98, 102, 2.2, sides=8, surface="orange")
    rail(g, -10, 118, 88, 18)
    g.tube([(-2, 9), (0, 10.5), (9, 10.5), (11, 9), (11, 6.8), (-2, 6.8)], y=104, sides=14, surface="dark", caps=False)
    # stock
    g.plate([(-50, 44), (-50, 74), (-86, 70), (-235, 62), (-240, 58), (-240, -30), (-228, -32), (-104, 26)], 30, bevel=5, segments=2, surface="polymer", details=[recess(-215, -130, 8, 48, 1.6, 12), line(-224, -24, -224, 60, 1.2, .7)])
    g.plate([(-240, -36), (-240, 66), (-256, 66), (-258, -34)], 32, bevel=4, segments=2, surface="rubber")
    g.part("Pump", (250, 46, 0), "polymer")
    g.plate([(196, 30), (316, 32), (322, 38), (322, 56), (314, 66), (200, 66), (192, 56), (192, 38)], 43, bevel=7, segments=2,
            details=[grooves(204, 312, 20, 70, 8.5, 1.7, face="any")])
    for side in (1, -1):
        g.box(120, 196, 52, 60, 3, x=15.5 * side, bevel=.7, surface="steel")
    g.part("Shell", (104, 46, 0), "red")
    g.tube([(84, 10.6), (91, 10.6), (91, 9.8), (122, 9.8), (124, 8)], y=50, sides=12, details=[rings(92, 122, 2.6, .3), tint(80, 91.5, -99, 99, (.78, .56, .24), face="any", gloss=.7)])
    g.marker("PosEffOnGun", 448, 72)
    return g


def ak47():
    """Assault rifle: stamped receiver with a ribbed cover, warm birch furniture, steeply curved magazine."""
    g = Gun("AK47")
    g.part("Weapon", surface="blued")
    g.plate([(-72, 40), (152, 40), (156, 46), (156, 70), (-72, 70), (-78, 62), (-78, 48)], 33, bevel=2.2,
            details=[recess(102, 146, 42, 66, .8, 4), screw(-58, 48, 2.6), screw(-58, 62, 2.6), screw(92, 46, 2.4), screw(-6, 47, 2.6), line(-70, 66.5, 150, 66.5, .9, .5), recess(46, 118, 58, 75, 1.6, 2, .9, face="right")])
    g.plate([(-74, 68), (146, 68), (146, 79), (138, 85), (-60, 85), (-72, 79)], 32, bevel=7, segments=2, surface="steel",
            details=[grooves(-40, 40, 60, 99, 13, 1.6, face="any"), line(128, 60, 128, 99, 1.2, .7, face="any")])
    pistol_grip(g, top=40, bottom=-60, lean=.36, width=30, depth=44, surface="birch", details=[grooves(-60, 60, -48, 14, 6, .9, face="side", lean=20)], bevel=6)
    trigger(g, f=56, top=42, drop=25, guard=(28, 88), low=8, width=12, surface="blued")
    g.part("Weapon", surface="blued")
    g.plate([(-8, 54), (84, 57), (92, 52), (90, 48), (-4, 48)], 3, x=18.5, bevel=.8, surface="steel")           # selector lever
    # rear sight block, gas tube, furniture
    g.plate([(152, 42), (192, 46), (192, 80), (184, 92), (160, 92), (152, 84)], 29, bevel=2.2, details=[screw(172, 60, 3, 20), line(152, 74, 192, 74, 1, .6)])
    g.plate([(150, 92), (190, 94), (190, 98), (156, 101), (150, 100)], 13, bevel=.9, surface="steel", details=[grooves(152, 188, -9, 9, 4, .5, face="top")])
    g.plate([(192, 44), (316, 50), (320, 54), (320, 66), (194, 68), (190, 62)], 44, bevel=8, segments=2, surface="birch", details=[line(206, 57, 312, 59, 2.4, 1.5), recess(196, 204, 0, 99, .5, .2, face="any")])
    g.plate([(194, 71), (312, 71), (312, 90), (304, 94), (200, 94), (194, 90)], 33, bevel=9, segments=2, surface="birch", details=[dots(222, 300, 76, 88, (26, 12), 3.4)])
    g.plate([(314, 48), (326, 48), (326, 96), (314, 96)], 35, bevel=4, surface="steel")
    g.tube([(320, 9), (372, 9)], y=82, sides=12, details=[rings(330, 368, 12, .6)])
    g.plate([(366, 56), (392, 56), (392, 78), (384, 92), (366, 92)], 21, bevel=3)
    barrel(g, 318, 470, 61, 8.4, surface="blued")
    g.tube([(326, 3), (462, 3)], y=48, sides=8, surface="steel")
    g.plate([(440, 54), (462, 54), (458, 92), (455, 108), (446, 108), (444, 92)], 15, bevel=2, surface="blued")
    g.tube([(445, 11), (456, 11), (456, 8.6), (445, 8.6), (445, 11)], y=104, sides=12, caps=False)
    g.post(450, 92, 106, 1.5, sides=6, surface="white")
    g.plate([(466, 49.5), (494, 49.5), (486, 72.5), (466, 72.5)], 21, bevel=5, segments=2, surface="steel", details=[recess(472, 482, 58, 64, 1, 2, .8)])
    # stock
    g.plate([(-74, 42), (-74, 70), (-98, 69), (-272, 56), (-276, 50), (-276, -40), (-262, -42), (-124, 22), (-96, 36)], 32, bevel=6, segments=2, surface="birch", details=[line(-250, -30, -250, 56, 1, .6), screw(-90, 56, 3, 45)])
    g.plate([(-274, -46), (-274, 60), (-282, 60), (-284, -44)], 33, bevel=2.5, surface="steel")
    g.part("Bolt", (90, 70, 0), "bare")
    g.box(50, 112, 61, 72, 6, x=14.5, bevel=1, surface="bare")
    g.pin(100, 69, 4.6, 26, x=28, sides=10, surface="bare")
    g.part("Magazine", (120, 44, 0), "steel")
    front = [(148, 50), (150, 10), (159, -26), (175, -62), (197, -95)]
    back = [(166, -118), (143, -86), (124, -48), (112, -8), (106, 50)]
    g.plate((front + back)[::-1], 25, bevel=2.6, surface="blued",
            details=[line(118, 30, 124, -8, 2.4, 1.1), line(124, -8, 136, -46, 2.4, 1.1), line(136, -46, 173, -104, 2.4, 1.1), line(137, 30, 141, -12, 2.4, 1.1), line(141, -12, 152, -42, 2.4, 1.1), line(152, -42, 184, -96, 2.4, 1.1),
                     line(128, 20, 132, -10, 1.6, .8), line(132, -10, 144, -46, 1.6, .8), line(144, -46, 178, -100, 1.6, .8)])
    g.plate([(164, -114), (198, -91), (201, -96), (168, -121)], 28, bevel=1.4, surface="steel")
    g.pin(128, 52, 5, 2, sides=8, surface="copper")
    g.marker("PosEffOnGun", 500, 61)
    return g


def magnum():
    """Heavy revolver: polished steel, ribbed barrel with a full lug, fluted cylinder, walnut grip."""
    g = Gun("Magnum")
    g.part("Weapon", surface="bare")
    g.plate([(-30, 34), (-34, 46), (-26, 58), (-6, 78), (8, 84), (96, 84), (104, 80), (104, 30), (92, 26), (40, 26), (30, 20), (-8, 20)], 17, bevel=2.2,
            details=[screw(0, 40, 2.6), screw(26, 30, 2.4, 60), screw(92, 34, 2.4), recess(-4, 18, 26, 64, .6, 5)])
    g.plate([(30, 28), (29, -4), (19, -34), (15, -58), (-36, -60), (-40, -46), (-30, -16), (-21, 12), (-25, 30), (-40, 41), (-36, 47), (-24, 46), (-4, 40), (16, 34)], 31, bevel=7, segments=2, surface="walnut",
            details=[checker(-13, 12, -48, 12, 2.4, .55, lean=.32), screw(2, -20, 2.8, 30), recess(6, 16, 14, 24, .5, 4, raised=True), tint(7.5, 14.5, 15.5, 22.5, (.62, .43, .17))])
    trigger(g, f=58, top=30, drop=25, guard=(34, 86), low=-4, width=11, surface="bare")
    g.part("Weapon", surface="bare")
    # barrel: lug, vented rib, crown
    g.plate([(102, 46), (268, 46), (274, 52), (274, 76), (102, 82)], 20, bevel=5, segments=2, details=[line(110, 58, 262, 58, 1.4, .8)])
    g.plate([(102, 80), (272, 75), (272, 86), (266, 90), (102, 92)], 10, bevel=1, details=[dots(112, 262, 79, 86, (25, 7), 3.0, 2, .9), grooves(104, 256, -4, 4, 2.6, .5, face="top")])
    g.tube([(270, 9.4), (278, 9.4), (280, 8), (280, 6), (268, 6)], y=64, sides=16)
    g.plate([(244, 89), (270, 89), (266, 101), (260, 101)], 4, bevel=.7, surface="dark")
    g.plate([(256, 93), (266, 93), (265, 99), (259, 99)], 4.6, bevel=.5, surface="orange")
    g.plate([(2, 83), (26, 83), (24, 92), (4, 93)], 15, bevel=1, surface="dark", details=[recess(0, 30, -1.8, 1.8, 1, .3, .9, face="top")])
    g.part("Hammer", (-8, 50, 0), "steel")
    g.plate([(-2, 60), (-10, 58), (-22, 74), (-38, 80), (-38, 86), (-26, 88), (-10, 82), (0, 74)], 8, bevel=1.2, details=[grooves(-40, -26, 76, 92, 2.2, .5, face="any")])
    g.part("Cylinder", (60, 36, -2), "bare")
    g.tube([(34, 20), (36, 23), (92, 23), (96, 20.5)], y=60, sides=18, details=[])
    for i in range(6):
        a = 2 * math.pi * (i + .5) / 6
        g.tube([(56, .5), (62, 5.4), (98, 5.4)], y=60 + 21 * math.sin(a), x=21 * math.cos(a), sides=8, surface="dark")
    g.tube([(94, 4), (128, 4), (130, 3)], y=60, sides=10, surface="steel")
    g.plate([(90, 32), (100, 32), (100, 62), (90, 62)], 8, bevel=1)
    g.part("Shell", (60, 36, -2), "brass")
    for i in range(6):
        a = 2 * math.pi * i / 6
        g.tube([(31.5, 6.6), (33.5, 6.6), (33.5, 5.6), (66, 5.6), (68, 5), (76, 2.4)], y=60 + 13.5 * math.sin(a), x=13.5 * math.cos(a), sides=8, surface="brass", details=[tint(68, 80, -999, 999, (.45, .24, .13), face="any")])
    g.marker("PosEffOnGun", 284, 64)
    return g


def p90():
    """Compact bullpup: flowing polymer body, clear magazine lying on top, ring sight."""
    g = Gun("P90")
    g.part("Weapon", surface="polymer")
    g.plate([(-196, 78), (-206, 60), (-204, -6), (-190, -22), (-150, -20), (-96, 8), (-62, 14), (-40, -4), (-32, -54), (6, -58), (16, -28), (26, 10), (40, 14), (48, 6), (56, -40), (70, -58), (100, -52), (118, -20), (126, 26), (132, 56), (126, 70), (96, 78)], 46, bevel=8, segments=2,
            details=[line(-196, 62, 120, 58, 1.4, .8), line(-96, 14, -96, 60, 1, .6), recess(-186, -112, 6, 50, 1, 12), screw(-84, 40, 3), screw(108, 40, 3, 70), checker(-26, 8, -44, 4, 2.6, .5, lean=.15), grooves(66, 108, -40, 10, 6, .9)])
    g.plate([(-202, -4), (-202, 74), (-214, 72), (-216, 0)], 44, bevel=5, segments=2, surface="rubber", details=[grooves(-220, -198, 2, 70, 6, .9, lean=90, face="any")])
    g.part("Trigger", (46, 34, 0), "steel")
    g.plate([(38, 34), (48, 34), (45, 24), (47, 12), (42, 11), (38, 22)], 7, bevel=1)
    g.part("Weapon", surface="steel")
    g.plate([(20, 76), (150, 72), (158, 78), (158, 96), (150, 102), (34, 102), (22, 94)], 34, bevel=5, segments=2, surface="blued", details=[line(30, 90, 150, 88, 1, .6), dots(112, 150, 79, 88, (12, 9), 3), screw(44, 84, 2.6)])
    barrel(g, 150, 204, 66, 8.6, surface="steel")
    g.tube([(172, 11), (200, 11), (202, 9.5)], y=66, sides=12, surface="dark", details=[rings(174, 198, 5, 1)])
    rail(g, 34, 142, 106, 20)
    g.plate([(52, 108), (128, 108), (132, 114), (126, 120), (54, 120), (48, 114)], 24, bevel=3, surface="dark", details=[screw(64, 114, 3, 30), screw(116, 114, 3, 60)])
    g.tube([(58, 17), (62, 19), (118, 19), (124, 17), (124, 14.5), (60, 14.5)], y=136, sides=18, surface="dark", caps=False, details=[rings(108, 117, 3, .5)])
    g.tube([(74, 14.8), (75, 14.8)], y=136, sides=16, surface="glass")
    g.pin(90, 136, 6, 12, x=-20, surface="steel", sides=10)
    g.part("Bolt", (126, 84, 0), "steel")
    g.plate([(116, 80), (130, 80), (134, 85), (130, 90), (116, 90)], 14, x=-21, bevel=2, surface="dark", details=[grooves(112, 136, 70, 99, 3, .6, face="any")])
    g.part("Magazine", (-30, 86, 0), "amber")
    g.plate([(-190, 80), (22, 80), (24, 84), (24, 96), (16, 101), (-176, 101), (-192, 94)], 33, bevel=4, segments=2, surface="amber",
            details=[dots(-150, 12, 82, 99, (8.6, 17), 3.6, .4, .35), line(-160, 99, 10, 99, 1, .5), grooves(-150, 12, -13, 13, 8.6, .7, face="top"), recess(-186, -158, 60, 120, .6, 2, face="any")])
    g.plate([(-192, 80), (-166, 80), (-166, 103), (-184, 103), (-194, 96)], 35, bevel=3, surface="polymer", details=[grooves(-192, -168, -15, 15, 4, .8, face="top")])
    g.marker("PosEffOnGun", 208, 66)
    return g


def m249():
    """Light machine gun: belt from a canvas box, hinged feed cover, heat shield, folded bipod."""
    g = Gun("M249")
    g.part("Weapon", surface="blued")
    g.plate([(-84, 42), (176, 40), (182, 46), (182, 78), (-84, 78), (-92, 70), (-92, 48)], 40, bevel=2.6, details=[line(-80, 52, 176, 52, 1.2, .7), screw(-70, 62, 3), screw(-20, 47, 2.6), screw(70, 47, 2.6), screw(150, 47, 2.6), recess(60, 116, 55, 70, 1.6, 3, .9, face="right"), recess(-60, 20, 57, 72, .8, 3)])
    pistol_grip(g, top=42, bottom=-60, lean=.30, width=31, depth=47)
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="polymer")
    g.part("Weapon", surface="polymer")
    g.plate([(182, 40), (318, 42), (326, 50), (326, 66), (316, 72), (182, 72)], 46, bevel=8, segments=2, surface="polymer", details=[grooves(196, 314, 44, 70, 10, 1.6)])
    g.plate([(186, 74), (336, 74), (336, 92), (326, 96), (186, 96)], 34, bevel=9, segments=2, surface="dark", details=[dots(196, 330, 77, 92, (15, 8), 2.8, stagger=True), grooves(196, 328, -8, 8, 15, 1.6, face="top")])
    barrel(g, 320, 474, 70, 10.5, surface="steel", sides=16)
    g.tube([(440, 13), (470, 13), (476, 9.5)], y=70, sides=12, surface="dark", details=[dots(444, 470, 60, 80, (9, 8), 2.4)])
    g.tube([(330, 8), (410, 8), (414, 6)], y=48, sides=12, surface="steel")
    g.plate([(392, 42), (408, 42), (408, 80), (404, 104), (396, 104), (392, 80)], 17, bevel=2)
    for side in (1, -1):
        g.tube([(206, 5.5), (398, 4.6), (402, 8), (414, 8)], y=32, x=15 * side, sides=8, surface="steel")
    g.bar([(214, 92), (214, 118), (222, 126), (300, 126)], 7, 9, bevel=2, x=10, surface="steel")
    g.tube([(228, 8), (232, 10), (292, 10), (296, 8)], y=126, x=10, sides=12, surface="rubber", details=[rings(234, 292, 6, .9)])
    g.plate([(-88, 44), (-88, 76), (-120, 72), (-240, 68), (-246, 62), (-246, -30), (-232, -32), (-196, 20), (-120, 30)], 32, bevel=6, segments=2, surface="polymer", details=[recess(-222, -140, 34, 58, 1.4, 8)])
    g.part("Cover", (150, 80, 0), "steel")
    g.plate([(-30, 78), (152, 78), (156, 84), (150, 96), (-14, 98), (-30, 90)], 39, bevel=4, segments=2, surface="blued", details=[recess(4, 128, -12, 12, .9, 4, face="top"), line(-20, 88, 146, 86, 1, .6), screw(140, 88, 3.2), grooves(-28, -16, -15, 15, 3.4, .8, face="top")])
    g.plate([(-26, 94), (2, 96), (0, 104), (-22, 104)], 22, bevel=1.6, surface="dark")
    g.part("Bolt", (60, 60, 0), "steel")
    g.box(50, 70, 56, 63, 26, x=28, bevel=1.6, surface="dark")
    g.part("Magazine", (90, 30, -20), "canvas")
    g.plate([(34, 36), (156, 36), (162, 28), (160, -74), (150, -84), (42, -84), (32, -74), (30, 28)], 64, x=-16, bevel=9, segments=2, surface="canvas", details=[line(36, 18, 158, 18, 2, 1.2), line(60, 18, 60, -84, 1.4, .8), line(132, 18, 132, -84, 1.4, .8), recess(76, 116, -50, -10, 1.2, 4, raised=True), screw(96, 8, 4)])
    for i in range(7):
        a = i / 6
        y, x = 40 + 34 * a, -46 + 22 * a * a
        g.tube([(76, 5.2), (112, 5.2), (116, 3.6), (136, 2.8), (142, .8)], y=y, x=x - 2, sides=8, surface="brass", details=[tint(116, 150, -999, 999, (.60, .30, .16), face="any"), tint(94, 100, -999, 999, (.16, .16, .17), face="any")])
    g.marker("PosEffOnGun", 482, 70)
    return g


def minigun():
    """Rotary gun: six barrels, motor housing, ammunition drum, hazard stripes."""
    g = Gun("Minigun")
    g.part("Weapon", surface="dark")
    g.tube([(-70, 30), (-62, 42), (40, 46), (46, 50), (96, 50), (100, 46), (150, 46), (156, 40)], y=84, sides=20, surface="grey",
           details=[rings(52, 92, 8, 1.3), line(-60, 84, 40, 84, 1.2, .8), screw(-40, 96, 3.4), screw(20, 70, 3.4), screw(126, 96, 3.4), tint(104, 148, -999, 999, (.70, .50, .07), face="any")])
    for i in range(5):
        g.shapes[0]["details"].append(dict(tint(106 + i * 9, 110 + i * 9, -999, 999, (.08, .08, .085), face="any")))
    pistol_grip(g, top=44, bottom=-60, lean=.26, width=31, depth=46, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="steel")
    g.part("Weapon", surface="steel")
    g.plate([(-20, 30), (150, 30), (150, 50), (-20, 50)], 30, bevel=3, surface="dark", details=[screw(0, 40, 3), screw(130, 40, 3)])
    g.tube([(-96, 15), (-92, 19), (-60, 19)], y=84, sides=14, surface="dark", details=[rings(-90, -64, 5, 1)])
    g.bar([(-40, 126), (-34, 164), (-20, 172), (90, 172), (104, 164), (110, 126)], 9, 12, bevel=2.4, surface="steel")
    g.tube([(-8, 11), (-4, 13), (76, 13), (80, 11)], y=172, sides=12, surface="rubber", details=[rings(0, 74, 6, 1)])
    g.plate([(-62, 60), (-20, 44), (-20, 34), (-70, 44)], 24, bevel=3, surface="steel")
    g.tube([(20, 10), (60, 10)], y=44, x=-46, sides=10, surface="copper", details=[rings(22, 58, 4, .8)])
    # side handle for the left hand
    g.post(176, 14, 92, 12.5, x=-74, sides=12, surface="rubber", details=[grooves(-999, 999, 22, 84, 8, 1.2, lean=90, face="any")])
    for y in (10, 90):
        g.box(166, 186, y, y + 8, 62, x=-52, bevel=2, surface="steel")
    g.tube([(150, 40), (154, 43), (192, 43), (196, 40)], y=84, sides=18, surface="grey", details=[screw(173, 84, 3.4)])
    g.part("Barrels", (200, 84, 0), "steel")
    for i in range(6):
        a = math.pi * i / 3
        g.tube([(150, 9.4), (470, 8.4), (474, 7.4), (474, 5), (462, 5)], y=84 + 25 * math.sin(a), x=25 * math.cos(a), sides=10, surface="blued")
    for f in (206, 330, 436):
        g.tube([(f, 33), (f + 3, 37), (f + 17, 37), (f + 20, 33)], y=84, sides=18, surface="steel", details=[rings(f + 6, f + 15, 4, .8), dots(f, f + 20, 40, 130, (99, 18), 2)])
    g.tube([(150, 12), (466, 12)], y=84, sides=8, surface="dark")
    g.part("Magazine", (20, 70, -70), "olive")
    g.tube([(-50, 44), (-46, 50), (74, 50), (78, 44)], y=52, x=-92, sides=18, surface="olive", details=[rings(-40, 70, 22, 1.2), tint(2, 20, -999, 999, (.70, .50, .07), face="any"), screw(14, 52, 5)])
    g.plate([(-10, 66), (60, 66), (60, 92), (-10, 92)], 56, x=-48, bevel=4, surface="dark", details=[grooves(-8, 58, -90, -20, 8, 1.4, face="top")])
    g.marker("PosEffOnGun", 482, 109)
    return g


def sniper():
    """Bolt-action precision rifle: green chassis with thumb hole, long scope, fluted barrel with brake."""
    g = Gun("Sniper")
    g.part("Weapon", surface="olive")
    g.plate([(-66, 36), (-60, 54), (40, 54), (300, 52), (306, 46), (300, 26), (200, 16), (92, 14), (86, 36), (28, 36), (24, 8), (14, -56), (-30, -62), (-34, -40), (-26, 6), (-34, 30)], 38, bevel=6, segments=2,
            details=[checker(-16, 14, -46, 14, 2.6, .6, lean=.30), line(96, 42, 296, 42, 1.2, .7), recess(206, 292, 24, 38, 1.4, 5), screw(-44, 44, 3), screw(104, 44, 3), screw(290, 46, 3)])
    g.plate([(-60, 36), (-60, 56), (-100, 62), (-270, 62), (-278, 56), (-278, -40), (-262, -44), (-150, -30), (-130, -6), (-120, 26), (-90, 34)], 36, bevel=7, segments=2, details=[recess(-250, -170, -20, 26, 1.4, 10), line(-160, 60, -260, 60, 1, .6)])
    g.plate([(-180, 62), (-120, 62), (-124, 82), (-136, 86), (-172, 86), (-180, 80)], 30, bevel=6, segments=2, surface="rubber")
    g.plate([(-280, -42), (-280, 60), (-294, 58), (-296, -38)], 36, bevel=4, segments=2, surface="rubber")
    trigger(g, f=58, top=36, drop=24, guard=(34, 86), low=2, width=12, surface="dark")
    g.part("Weapon", surface="blued")
    g.tube([(-58, 14), (-50, 16), (160, 16), (164, 14)], y=70, sides=18, surface="steel", details=[recess(50, 112, 60, 84, 1.6, 3, .85, face="right"), line(-40, 72, 150, 72, 1, .5)])
    rail(g, -46, 150, 87, 18)
    scope(g, -66, 196, 122, 19)
    g.tube([(160, 13.5), (200, 12), (470, 9.6), (470, 13), (476, 14), (520, 14), (524, 12), (524, 6), (510, 6)], y=70, sides=16, surface="blued", details=[line(220, 70, 450, 70, 3, 1.2), dots(480, 518, 60, 80, (12, 22), 3.6, 1.6, .9)])
    for side in (1, -1):
        g.tube([(296, 4), (302, 5.5), (440, 4.6), (444, 7.5), (456, 7.5)], y=32, x=13 * side, sides=8, surface="steel")
    g.part("Bolt", (-30, 70, 0), "bare")
    g.tube([(-76, 8), (-70, 10.5), (-48, 10.5), (60, 10.5)], y=70, sides=14, surface="bare", details=[rings(-74, -60, 3, .5)])
    g.plate([(-36, 64), (-24, 64), (-24, 72), (-36, 72)], 34, x=22, bevel=2.5, surface="bare")
    g.plate([(-40, 44), (-28, 44), (-24, 66), (-34, 68)], 9, x=37, bevel=2.5, surface="bare")
    g.tube([(-48, 7), (-44, 10), (-30, 10), (-26, 7)], y=42, x=39, sides=12, surface="dark", details=[rings(-46, -28, 3, .6)])
    g.part("Magazine", (130, 20, 0), "dark")
    g.plate([(98, 36), (168, 36), (168, -22), (160, -26), (98, -20)], 26, bevel=2.4, surface="steel", details=[recess(106, 160, -12, 8, .8, 3), line(98, -10, 168, -14, 1, .6)])
    g.marker("PosEffOnGun", 532, 70)
    return g


def xm1014():
    """Self-loading shotgun: desert furniture, vented heat shield, long tube."""
    g = Gun("XM1014")
    g.part("Weapon", surface="dark")
    g.plate([(-50, 42), (152, 40), (158, 46), (158, 82), (148, 90), (-20, 90), (-48, 74), (-56, 58)], 37, bevel=5, segments=2, surface="dark",
            details=[recess(46, 122, 58, 82, 1.6, 3, .9, face="right"), line(-40, 52, 150, 52, 1.2, .7), screw(-34, 48, 2.8), screw(100, 46, 2.8), recess(0, 92, 62, 78, .8, 3), grooves(104, 150, 62, 82, 7, 1)])
    pistol_grip(g, top=42, bottom=-60, lean=.32, width=31, depth=47, surface="tan")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="tan")
    g.part("Weapon", surface="dark")
    g.tube([(152, 11.6), (452, 10.8), (454, 9), (454, 7.6), (440, 7.6)], y=74, sides=16, surface="blued")
    g.tube([(152, 12.6), (432, 12.6), (434, 14.4), (446, 14.4), (450, 11)], y=48, sides=16, surface="blued", details=[rings(435, 446, 3, .6)])
    g.plate([(160, 70), (350, 70), (350, 88), (342, 93), (160, 93)], 31, bevel=8, segments=2, surface="steel", details=[dots(170, 344, 76, 92, (17, 9), 3.2, stagger=True), dots(170, 344, -10, 10, (17, 9), 3.0, face="top", stagger=True)])
    g.plate([(170, 30), (326, 32), (334, 40), (332, 62), (324, 68), (168, 68), (162, 60), (162, 38)], 46, bevel=8, segments=2, surface="tan", details=[grooves(186, 320, 34, 64, 11, 1.7, lean=16), line(176, 65, 322, 65, 1, .6)])
    g.plate([(386, 44), (400, 44), (400, 80), (386, 80)], 28, bevel=3, details=[screw(393, 61, 3)])
    g.plate([(436, 82), (452, 82), (448, 102), (442, 102)], 5, bevel=.8, surface="dark")
    g.post(445, 99, 104, 2.2, sides=8, surface="glow_green")
    rail(g, -14, 140, 93, 20)
    g.plate([(20, 98), (62, 98), (62, 108), (58, 128), (52, 130), (48, 110), (20, 108)], 30, bevel=3, surface="dark", details=[screw(32, 103, 2.6)])
    g.plate([(50, 110), (54, 110), (54, 127), (50, 127)], 23, bevel=.7, surface="lens")
    g.plate([(-50, 44), (-50, 74), (-84, 68), (-238, 64), (-244, 58), (-244, -30), (-232, -32), (-170, 4), (-104, 30)], 31, bevel=6, segments=2, surface="tan", details=[recess(-222, -150, 18, 50, 1.4, 9)])
    g.plate([(-244, -34), (-244, 66), (-258, 66), (-260, -32)], 33, bevel=4, segments=2, surface="rubber")
    g.part("Bolt", (90, 70, 0), "bare")
    g.box(48, 120, 60, 80, 8, x=14, bevel=1)
    g.box(100, 110, 66, 74, 24, x=30, bevel=2.2, surface="steel")
    g.part("Shell", (104, 46, 0), "red")
    g.tube([(84, 10.6), (91, 10.6), (91, 9.8), (122, 9.8), (124, 8)], y=52, sides=12, surface="white", details=[grooves(-300, 300, -999, 999, 2.6, .3, face="any"), tint(80, 91.5, -99, 99, (.78, .56, .24), face="any", gloss=.7), tint(92, 120, -99, 99, (.12, .30, .45), face="any")])
    g.marker("PosEffOnGun", 460, 74)
    return g


def mcmillan():
    """Heavy single-shot gun: short chassis, thick smoke-dark suppressor, big cartridges on the stock."""
    g = Gun("McMilanCS5")
    g.part("Weapon", surface="grey")
    g.plate([(-70, 42), (-66, 60), (60, 62), (250, 60), (258, 52), (252, 36), (170, 32), (92, 36), (30, 40)], 38, bevel=5, segments=2, surface="grey", details=[dots(150, 246, 40, 56, (19, 99), 4.5, 2, .85), line(-60, 54, 140, 54, 1.2, .8), screw(-56, 50, 3), screw(100, 46, 3)])
    pistol_grip(g, top=44, bottom=-60, lean=.28, width=31, depth=46, surface="rubber")
    trigger(g, f=56, top=42, drop=25, guard=(30, 84), low=6, width=13, surface="dark")
    g.part("Weapon", surface="blued")
    g.tube([(-62, 17), (-54, 20), (150, 20), (154, 17)], y=76, sides=18, surface="blued", details=[recess(30, 118, 62, 95, 1.8, 4, .9, face="right"), line(-44, 78, 20, 78, 1.2, .7), rings(126, 148, 5, .8)])
    g.tube([(150, 15), (262, 14)], y=76, sides=16, surface="steel")
    g.tube([(250, 16), (256, 25), (262, 27), (440, 27), (448, 24), (448, 10), (430, 10)], y=76, sides=20, surface="dark", details=[rings(262, 276, 4, 1), rings(424, 440, 4, 1), tint(404, 412, -999, 999, (.55, .10, .06), face="any"), line(290, 76, 396, 76, 3, 1)])
    rail(g, -50, 140, 97, 20)
    scope(g, -46, 122, 128, 17, "grey")
    g.plate([(160, 26), (240, 28), (246, 34), (244, 40), (158, 40), (152, 34)], 40, bevel=5, segments=2, surface="rubber", details=[grooves(164, 240, 26, 40, 7, 1.3, face="any")])
    g.plate([(-68, 42), (-68, 66), (-110, 70), (-230, 66), (-236, 60), (-236, -30), (-222, -34), (-190, 10), (-110, 32)], 32, bevel=6, segments=2, surface="grey", details=[recess(-214, -130, 32, 56, 1.4, 8)])
    g.plate([(-236, -34), (-236, 64), (-250, 62), (-252, -30)], 36, bevel=4, segments=2, surface="rubber")
    for i in range(4):
        f = 12 + i * 22
        g.post(f, 40, 78, 9, x=-27, sides=12, surface="brass")
        g.post(f, 78, 92, 6.4, x=-27, sides=10, surface="copper")
    g.plate([(0, 52), (90, 52), (90, 64), (0, 64)], 20, x=-25, bevel=2, surface="rubber", details=[line(22, 52, 22, 64, 1, .7), line(45, 52, 45, 64, 1, .7), line(67, 52, 67, 64, 1, .7)])
    g.part("Bolt", (-30, 76, 0), "bare")
    g.tube([(-84, 9), (-78, 12), (-54, 12), (40, 12)], y=76, sides=14, surface="bare", details=[rings(-82, -64, 3, .6)])
    g.plate([(-40, 70), (-28, 70), (-28, 80), (-40, 80)], 36, x=24, bevel=2.5, surface="bare")
    g.plate([(-44, 48), (-32, 48), (-28, 72), (-38, 74)], 9, x=40, bevel=2.5, surface="bare")
    g.tube([(-52, 7), (-48, 10), (-34, 10), (-30, 7)], y=46, x=42, sides=12, surface="dark", details=[rings(-50, -32, 3, .6)])
    g.part("Magazine", (110, 30, 0), "dark")
    g.plate([(94, 42), (152, 42), (152, -10), (144, -16), (94, -10)], 30, bevel=2.6, surface="dark", details=[recess(102, 144, -4, 20, .8, 3), line(94, 0, 152, -2, 1, .6)])
    g.marker("PosEffOnGun", 454, 76)
    return g


def grenade():
    """Hand grenade: segmented body, steel fuse, lever and ring. The origin is its centre."""
    g = Gun("Grenade")
    g.part("Weapon", surface="olive")
    g.tube([(0, 1), (1, 2)], y=0, sides=16, surface="olive", details=[grooves(-99, 99, -26, 26, 13, 1.8, lean=90, face="any"), dots(-99, 99, -999, 999, (99, 99), .1)])
    g.shapes[-1].update(kind="upright", profile=[(-37, 10), (-34, 20), (-24, 28), (-8, 31.5), (8, 31.5), (22, 27), (32, 18), (36, 12)])
    for i in range(8):
        a = math.pi * i / 4
        g.shapes[0]["details"].append(dict(kind="spoke", angle=a, width=1.6, depth=1.6, face="any"))
    g.post(0, 34, 48, 11, sides=14, surface="steel", details=[grooves(-99, 99, 36, 44, 2.4, .5, lean=90, face="any")])
    g.post(0, 47, 54, 7.5, sides=10, surface="steel")
    g.part("Lever", (-6, 54, 0), "steel")
    g.bar([(8, 55), (-8, 56), (-20, 50), (-31, 30), (-35, 6), (-35, -14)], 2.4, 13, bevel=.6, surface="bare", details=[line(-33, 24, -36, -10, 3, .7, face="any")])
    g.part("Pin", (0, 51, -14), "bare")
    g.pin(0, 51, 1.4, 26, x=-3, sides=6, surface="bare")
    ring = [(f, y) for f, y in circle(0, 40, 12, 12)]
    g.bar(ring, 2.2, 2.2, bevel=0, x=-16, closed=True, surface="bare")
    return g


def ammunition():
    """Ejected cases, rounds and magazines of the guns: one bone each, side by side, with one texture."""
    g = Gun("Ammunition")
    case = lambda r, length, neck: [(0, r * 1.02), (1.2, r * 1.02), (1.4, r * .86), (2.6, r * .86), (3.2, r), (length * .74, r * .97), (length * .86, neck), (length, neck)]
    bullet = lambda r, length, tip: [(length, r), (length + tip * .35, r * .94), (length + tip * .8, r * .5), (length + tip, r * .12)]
    items = [("Case_Pistol", 4.9, 19, 4.9, 0), ("Case_Rifle", 5.6, 39, 4.2, 0), ("Case_Heavy", 9.5, 84, 7.0, 0), ("Round_Pistol", 4.9, 19, 4.8, 9), ("Round_Rifle", 5.6, 39, 4.0, 17), ("Round_Heavy", 9.5, 84, 6.6, 34)]
    for i, (name, r, length, neck, tip) in enumerate(items):
        x = i * 45
        g.part(name, (length / 2, 0, x), "brass")
        g.tube(case(r, length, neck), x=x, sides=12)
        if tip:
            g.tube(bullet(neck * .96, length - 1, tip), x=x, sides=12, surface="copper")
    g.part("Shell", (30, 0, 290), "red")
    g.tube([(0, 11), (2, 11), (2.2, 10.2), (16, 10.2)], x=290, sides=14, surface="brass")
    g.tube([(15, 9.8), (56, 9.8), (59, 7)], x=290, sides=14, details=[dict(kind="spoke", count=1, angle=0, width=.1, depth=.1, face="any")])
    g.part("MiniGrenade", (30, 0, 350), "yellow")
    g.tube([(0, 20), (3, 20), (3.4, 18.5), (38, 18.5), (40, 20), (52, 19.4), (66, 14), (74, 5)], x=350, sides=16, details=[tint(0, 39, -99, 99, (.60, .45, .20), face="any", gloss=.7)])
    for i, (gun, name) in enumerate(((m1911, "M1911"), (mp5, "MP5"), (ak47, "AK47"), (p90, "P90"), (sniper, "Sniper"), (laser, "Laser"))):
        source, x = gun(), 440 + i * 110
        f, y, _ = source.bones["Magazine"]
        g.bones["Magazine_" + name] = (f, y - 40, x)
        for shape in source.shapes:
            if shape["bone"] == "Magazine":
                g.shapes.append(dict(shape, bone="Magazine_" + name, x=shape.get("x", 0) + x))
    g.part("Bullet", (22, 0, 1100), "copper")
    g.tube([(0, 3.4), (6, 4.1), (7, 4.3), (20, 4.3), (28, 3.7), (36, 2.5), (42, 1.0), (43, .3)], x=1100, sides=20, details=[grooves(-99, 99, 10, 18, 2.2, .25, lean=0, face="any")])
    source = crossbow()
    f, y, _ = source.bones["Arrow"]
    g.bones["Bolt"] = (f + 176, y + 2, 1150)
    g.shapes += [dict(shape, bone="Bolt", x=shape.get("x", 0) + 1150) for shape in source.shapes if shape["bone"] == "Arrow"]
    return g


GUNS = {"M1911": m1911, "MP5": mp5, "M3S90": m3s90, "AK47": ak47, "Magnum": magnum, "P90": p90, "M249": m249, "Minigun": minigun, "Sniper": sniper, "MGL": mgl, "XM1014": xm1014,
        "Crossbow_001": crossbow, "FlameThrower": flamethrower, "Laser": laser, "SoundBreaker": soundbreaker, "AC12": ac12, "McMilanCS5": mcmillan, "Grenade": grenade, "Ammunition": ammunition}


def make(name):
    """The named gun as shapes, bones and markers."""
    return GUNS[name]()
