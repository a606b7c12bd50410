"""Builds every clip of a gun: the same motion for the gun's parts and for the hands that hold them.

The game defines the names of the clips: Hand* in the hands' file, Gun* in the gun's file, both of equal length.
"""
import numpy as np

import holds
from hand_rig import ORDER, OPEN, euler, frame, local_rotations, transform, quaternion
from timeline import travel

RATE = 30
MM = .001
ELBOW = {"R": np.array([.235, -.400, .030]), "L": np.array([-.300, -.400, .000])}
POCKET = {"R": transform((.20, -.48, -.12), euler(20, 20, 0)), "L": transform((-.16, -.50, -.14), euler(25, -20, 0))}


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
    """A gun with the grips of its hands; samples motions into tracks."""

    def __init__(self, gun, rest, grips, pivot=(0, 40)):
        self.gun, self.grips = gun, grips
        self.rest = np.array(rest, float)
        self.pivot = holds.vec(*pivot)

    def weapon_matrix(self, offset):
        x, y, z, pitch, yaw, roll = self.rest + offset
        rotation = euler(pitch, yaw, roll)
        return transform(np.array([x, y, z]) * MM + self.pivot - rotation @ self.pivot, rotation)

    def part_matrix(self, part, offset):
        """Returns the transform of a moving part in weapon space, around the part's pivot."""
        if part == "Weapon":
            return np.eye(4)
        f, y, x, pitch, yaw, roll = offset
        pivot = holds.vec(*self.gun.bones[part])
        rotation = euler(pitch, yaw, roll)
        return transform(pivot + holds.vec(f, y, x) - rotation @ pivot, rotation)

    def sample(self, motion):
        """Returns times, [weapon matrix], {part: [matrix in weapon space]}, {side: [(hand matrix in weapon space, pose)]}"""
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
            to_weapon = np.linalg.inv(weapon)

            def resolve(name):
                if name.startswith("pocket"):
                    side = "R" if name.endswith("R") else "L"
                    return to_weapon @ POCKET[side], OPEN
                hold = self.grips[name]
                return current.get(hold.part, np.eye(4)) @ hold.matrix, hold.pose
            for side, keys in (("R", motion.right), ("L", motion.left)):
                hand_matrix, pose = travel(keys, t, resolve)
                if side == "R" and pull:
                    a, b, c, d = pose["Finger1"]
                    pose = dict(pose, Finger1=(a, b + 9 * pull, c + 7 * pull, d))
                hands[side].append((hand_matrix, pose))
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
    """Returns the rotation of the forearm relative to its hand, so that it points from the wrist to the elbow beside the player."""
    view = weapon @ hand
    wrist = view[:3, 3]
    back = ELBOW[side] - wrist
    up = view[:3, 1] * .6 + np.array([0, .8, 0])
    return view[:3, :3].T @ frame(-back, -up)


def hand_tracks(nodes, weapons, hands):
    """nodes: bone name -> node index, as made by export.add_hand_bones."""
    tracks = matrix_tracks(nodes["Weapon"], weapons)
    mirror = np.diag([-1., 1, 1])
    for side, frames in hands.items():
        flip = mirror if side == "L" else np.eye(3)
        tracks.update(matrix_tracks(nodes[f"{side} Hand"], [m for m, _ in frames]))
        local = [local_rotations(pose) for _, pose in frames]
        for bone in ORDER:
            if bone.startswith("Finger"):
                tracks[(nodes[f"{side} {bone}"], "rotation")] = continuous([quaternion(flip @ l[bone] @ flip) for l in local])
        tracks[(nodes[f"{side} Forearm"], "rotation")] = continuous([quaternion(forearm_rotation(w, m, side)) for w, (m, _) in zip(weapons, frames)])
    return tracks
