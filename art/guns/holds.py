"""Grips: positions of the hands on a gun, and the poses of their fingers, which close until they touch its surface."""
import numpy as np

from hand_rig import JOINTS, OPEN, ORDER, TouchSurface, close_finger, frame, local_rotations, reach, transform
from timeline import Hold

MM = .001


def vec(f, y, x=0):
    """Converts gun space (forward, up, right in millimetres) to metres."""
    return np.array([x, y, -f]) * MM


def samples(points, tris, normals, spacing=.0022, reach_of=None):
    """Returns evenly distributed points on a triangle mesh, and their normals."""
    a, b, c = (points[tris[:, i]] for i in range(3))
    area = np.linalg.norm(np.cross(b - a, c - a), axis=1) / 2
    count = np.maximum(1, np.round(area / spacing ** 2)).astype(int)
    which = np.repeat(np.arange(len(tris)), count)
    random = np.random.default_rng(5)
    u, v = random.random(len(which)), random.random(len(which))
    flip = u + v > 1
    u[flip], v[flip] = 1 - u[flip], 1 - v[flip]
    p = a[which] * (1 - u - v)[:, None] + b[which] * u[:, None] + c[which] * v[:, None]
    n = np.cross(b - a, c - a)[which]
    n /= np.linalg.norm(n, axis=1)[:, None] + 1e-12
    facing = np.sign(np.einsum("ij,ij->i", n, normals.mean(1)[which]))
    return p, n * np.where(facing == 0, 1, facing)[:, None]


def surface_in_hand_space(cloud, hand, side):
    """Converts a point cloud (points, normals in gun space) to the space of the right hand, for the solver."""
    points, normals = cloud
    m = np.linalg.inv(hand)
    p, n = points @ m[:3, :3].T + m[:3, 3], normals @ m[:3, :3].T
    if side == "L":                       # mirrored, because the solver only knows the right hand
        p, n = p * [-1, 1, 1], n * [-1, 1, 1]
    near = np.linalg.norm(p - [0, -.02, -.07], axis=1) < .16
    return TouchSurface(p[near], n[near]) if near.any() else None


def posed_points(hand_mesh, hand_matrix, pose, side):
    """Returns the vertices of a posed hand in gun space, because the other hand may rest on it."""
    world, local = {}, local_rotations(pose)
    for bone in ORDER:
        parent, position = JOINTS[bone]
        rotation = local.get(bone, np.eye(3))
        offset = position - (JOINTS[parent][1] if parent else 0)
        world[bone] = (world[parent] if parent else np.eye(4)) @ transform(offset, rotation)
    total = 0
    for i, bone in enumerate(ORDER):
        m = world[bone] @ transform(-JOINTS[bone][1])
        total = total + hand_mesh["weights"][:, i:i + 1] * (hand_mesh["points"] @ m[:3, :3].T + m[:3, 3])
    if side == "L":
        total = total * [-1, 1, 1]
    return total @ hand_matrix[:3, :3].T + hand_matrix[:3, 3]


def grip_matrix(f=0, y=0, x=0, lean=.30, yaw=26, width=30, depth=46, side="R", drop=0):
    """A fist around an upright grip or magazine; `yaw` turns the knuckles around its front."""
    s = 1 if side == "R" else -1
    up = np.array([0, 1, -lean], float)
    up /= np.linalg.norm(up)
    a = np.radians(yaw)
    forward = np.cross(up, [1, 0, 0])                     # perpendicular to the grip, towards the muzzle
    forward *= np.sign(-forward[2])
    fingers = forward * np.cos(a) + np.array([s, 0, 0]) * np.sin(a)
    palm = np.array([-s, 0, 0]) * np.cos(a) + forward * np.sin(a)
    rotation = frame(fingers, palm)
    thick = 17 + width / 2 * np.cos(a) + depth / 2 * np.sin(a)
    centre = np.array([0, -thick, -66]) * MM
    return transform(vec(f, y, x) + up * drop * MM - rotation @ centre, rotation)


def under_matrix(f, y, width, height, side="L", yaw=46, tilt=14, along=-62, shift=0):
    """A palm below a fore-end: fingers come up on the far side, the thumb lies along the near side."""
    s = 1 if side == "L" else -1
    a, b = np.radians(yaw), np.radians(tilt)
    fingers = np.array([s * np.cos(a) * np.cos(b), np.sin(b), -np.sin(a) * np.cos(b)])
    palm = np.array([-s * np.sin(b), np.cos(b), 0])
    rotation = frame(fingers, palm)
    reach_down = 15 + height / 2
    return transform(vec(f, y, shift) - rotation @ (np.array([0, -reach_down, along]) * MM), rotation)


def grip(cloud, hand_matrix, side, part="Weapon", fingers=("Finger1", "Finger2", "Finger3", "Finger4"), thumb=None, trigger=None, spread=None, limits=(88, 100, 62)):
    """Returns a Hold whose fingers touch the surface; `thumb` and `trigger` are target points in gun space."""
    surface = surface_in_hand_space(cloud, hand_matrix, side)
    pose = dict(OPEN)
    for i, finger in enumerate(fingers):
        pose[finger] = close_finger(surface, finger, spread=(spread or {}).get(finger, 0), limits=limits)
    to_hand = np.linalg.inv(hand_matrix)
    local = lambda p: (to_hand[:3, :3] @ p + to_hand[:3, 3]) * (np.array([-1, 1, 1]) if side == "L" else 1)
    if thumb is not None:
        pose["Finger0"] = reach("Finger0", local(thumb), ((-10, 95), (-5, 70), (-30, 30)), surface)
    if trigger is not None:
        pose["Finger1"] = reach("Finger1", local(trigger), ((-14, 70), (0, 92), (-14, 14)))
    return Hold(hand_matrix, pose, part)
