"""Builds every clip of a gun: the same motion for the gun's parts and for the hands that hold them.

Clip names are those the game asks for: Hand* for the hands' file, Gun* for the gun's file, both of equal length.
"""
import numpy as np

import holds
from hand_rig import ORDER, OPEN, euler, frame, local_rotations, place, quaternion
from timeline import travel

RATE = 30
MM = .001
ELBOW = {"R": np.array([.235, -.400, .030]), "L": np.array([-.300, -.400, .000])}
POCKET = {"R": place((.20, -.48, -.12), euler(20, 20, 0)), "L": place((-.16, -.50, -.14), euler(25, -20, 0))}


class Motion:
    """One clip: functions of time in seconds."""

    def __init__(self, name, length, weapon=None, parts=None, left=None, right=None, trigger=None):
        self.name, self.length = name, length
        self.weapon = weapon or (lambda t: np.zeros(6))      # x, y, z millimetres, pitch, yaw, roll degrees, added to the rest pose
        self.parts = parts or (lambda t: {})                 # part -> (f, y, x millimetres, pitch, yaw, roll degrees)
        self.left = left or [(0, "left")]
        self.right = right or [(0, "right")]
        self.trigger = trigger or (lambda t: 0.)             # 0..1, pulls the index finger and the trigger


class Rig:
    """A gun with its holds; samples motions into tracks."""

    def __init__(self, gun, rest, grips, pivot=(0, 40)):
        self.gun, self.grips = gun, grips
        self.rest = np.array(rest, float)
        self.pivot = holds.vec(*pivot)

    def weapon_matrix(self, offset):
        x, y, z, pitch, yaw, roll = self.rest + offset
        turned = euler(pitch, yaw, roll)
        return place(np.array([x, y, z]) * MM + self.pivot - turned @ self.pivot, turned)

    def part_matrix(self, part, offset):
        """Part motion in weapon space, around the part's pivot."""
        if part == "Weapon":
            return np.eye(4)
        f, y, x, pitch, yaw, roll = offset
        pivot = holds.vec(*self.gun.bones[part])
        rotation = euler(pitch, yaw, roll)
        return place(pivot + holds.vec(f, y, x) - rotation @ pivot, rotation)

    def sample(self, motion):
        """-> times, [weapon matrix], {part: [matrix in weapon space]}, {side: [(hand matrix in weapon space, pose)]}"""
        frames = int(round(motion.length * RATE)) + 1
        times = np.arange(frames) / RATE
        weapons, parts, hands = [], {p: [] for p in self.gun.bones if p != "Weapon"}, {"R": [], "L": []}
        for t in times:
            weapon = self.weapon_matrix(motion.weapon(t))
            moved = motion.parts(t)
            pull = motion.trigger(t)
            if pull and "Trigger" in parts:
                moved.setdefault("Trigger", (0, 0, 0, -13 * pull, 0, 0))
            current = {p: self.part_matrix(p, moved.get(p, (0,) * 6)) for p in parts}
            for p in parts:
                parts[p].append(current[p])
            back = np.linalg.inv(weapon)

            def resolve(name):
                if name.startswith("pocket"):
                    side = "R" if name.endswith("R") else "L"
                    return back @ POCKET[side], OPEN
                hold = self.grips[name]
                return current.get(hold.part, np.eye(4)) @ hold.where, hold.pose
            for side, keys in (("R", motion.right), ("L", motion.left)):
                where, pose = travel(keys, t, resolve)
                if side == "R" and pull:
                    a, b, c, d = pose["Finger1"]
                    pose = dict(pose, Finger1=(a, b + 9 * pull, c + 7 * pull, d))
                hands[side].append((where, pose))
            weapons.append(weapon)
        return times, weapons, parts, hands


# ---- writing -----------------------------------------------------------------------------------
def continuous(quaternions):
    for i in range(1, len(quaternions)):
        if quaternions[i] @ quaternions[i - 1] < 0:
            quaternions[i] = -quaternions[i]
    return quaternions


def matrix_tracks(node, matrices):
    return {(node, "translation"): [m[:3, 3] for m in matrices], (node, "rotation"): continuous([quaternion(m) for m in matrices])}


def forearm_rotation(weapon, hand, side):
    """Forearm relative to its hand: points from the wrist to the elbow beside the player."""
    view = weapon @ hand
    wrist = view[:3, 3]
    back = ELBOW[side] - wrist
    up = view[:3, 1] * .6 + np.array([0, .8, 0])
    return view[:3, :3].T @ frame(-back, -up)


def hand_tracks(nodes, weapons, hands):
    """nodes: bone name -> node index, as made by export.add_hand_bones."""
    out = matrix_tracks(nodes["Weapon"], weapons)
    mirror = np.diag([-1., 1, 1])
    for side, frames in hands.items():
        flip = mirror if side == "L" else np.eye(3)
        out.update(matrix_tracks(nodes[f"{side} Hand"], [m for m, _ in frames]))
        local = [local_rotations(pose) for _, pose in frames]
        for bone in ORDER:
            if bone.startswith("Finger"):
                out[(nodes[f"{side} {bone}"], "rotation")] = continuous([quaternion(flip @ l[bone] @ flip) for l in local])
        out[(nodes[f"{side} Forearm"], "rotation")] = continuous([quaternion(forearm_rotation(w, m, side)) for w, (m, _) in zip(weapons, frames)])
    return out
