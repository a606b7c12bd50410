"""Writes a .glb file. The scene's left-handed space (z forward) becomes glTF's (-z forward) here."""
import json
import struct
import numpy as np

MAX_VERTICES = 65000
TO_GLTF = np.array((1, 1, -1), "f4")


class Writer:
    def __init__(self):
        self.blob, self.views, self.accessors = bytearray(), [], []
        self.meshes, self.nodes, self.materials, self.textures, self.images = [], [], [], [], []

    def accessor(self, data, kind, component, target, normalized=False, bounds=False):
        while len(self.blob) % 4:
            self.blob.append(0)
        raw = np.ascontiguousarray(data).tobytes()
        self.views.append({"buffer": 0, "byteOffset": len(self.blob), "byteLength": len(raw), "target": target})
        self.blob += raw
        entry = {"bufferView": len(self.views) - 1, "componentType": component, "count": len(data), "type": kind}
        if normalized:
            entry["normalized"] = True
        if bounds:
            entry["min"], entry["max"] = data.min(0).tolist(), data.max(0).tolist()
        self.accessors.append(entry)
        return len(self.accessors) - 1

    def texture(self, uri):
        if uri not in self.images:
            self.images.append(uri)
        return {"index": self.images.index(uri)}

    def material(self, name, colour, normal=None, see_through=None):
        entry = {
            "name": name,
            "pbrMetallicRoughness": {"metallicFactor": 0, "roughnessFactor": 0.8, "baseColorTexture": self.texture(colour)},
        }
        if normal:
            entry["normalTexture"] = self.texture(normal)
        if see_through:
            entry["alphaMode"] = see_through
        self.materials.append(entry)
        return len(self.materials) - 1

    def node(self, name, parts, origin=(0, 0, 0)):
        """Adds a node whose origin is `origin`; parts: (material, arrays). Returns the number of draw calls."""
        primitives = [primitive for material, part in parts for primitive in self.primitives(material, part, origin)]
        self.meshes.append({"name": name, "primitives": primitives})
        self.nodes.append({"name": name, "mesh": len(self.meshes) - 1})
        if any(origin):
            self.nodes[-1]["translation"] = [round(float(v), 4) for v in origin * TO_GLTF]
        return len(primitives)

    def primitives(self, material, part, origin):
        """Returns the primitives of a material. They are split if they have too many vertices for 16-bit indices."""
        corner = (part["corner"].reshape(-1, 3) - origin) * TO_GLTF
        normal = part["normal"].reshape(-1, 3) * TO_GLTF
        normal[np.linalg.norm(normal, axis=1) < 0.5] = (0, 1, 0)  # from triangles without area
        colour = np.round(part["colour"].reshape(-1, 3) * 255)
        rows = np.hstack(
            [
                np.round(corner, 4),
                np.round(normal, 3),
                np.round(part["uv"].reshape(-1, 2), 5),
                np.round(part["map_uv"].reshape(-1, 2), 6),
                colour,
            ]
        ).astype("f4")
        triangles = np.arange(len(rows)).reshape(-1, 3)
        turned = (
            np.einsum("ij,ij->i", np.cross(corner[1::3] - corner[::3], corner[2::3] - corner[::3]), normal.reshape(-1, 3, 3).sum(1)) < 0
        )
        triangles[turned] = triangles[turned][:, [0, 2, 1]]
        primitives = []
        for start in range(0, len(triangles), MAX_VERTICES // 3 * 2):
            unique, index = np.unique(rows[triangles[start : start + MAX_VERTICES // 3 * 2].ravel()], axis=0, return_inverse=True)
            pieces = [(unique, index.ravel())]
            if len(unique) > MAX_VERTICES:
                pieces = []
                for s in range(0, len(index), MAX_VERTICES // 3 * 3):
                    u, i = np.unique(unique[index.ravel()[s : s + MAX_VERTICES // 3 * 3]], axis=0, return_inverse=True)
                    pieces.append((u, i.ravel()))
            for u, i in pieces:
                rgba = np.hstack([u[:, 10:13], np.full((len(u), 1), 255)]).astype("u1")
                primitives.append(
                    {
                        "material": material,
                        "indices": self.accessor(i.astype("u2"), "SCALAR", 5123, 34963),
                        "attributes": {
                            "POSITION": self.accessor(u[:, :3], "VEC3", 5126, 34962, bounds=True),
                            "NORMAL": self.accessor(u[:, 3:6], "VEC3", 5126, 34962),
                            "TEXCOORD_0": self.accessor(u[:, 6:8], "VEC2", 5126, 34962),
                            "TEXCOORD_1": self.accessor(np.round(u[:, 8:10] * 65535).astype("u2"), "VEC2", 5123, 34962, normalized=True),
                            "COLOR_0": self.accessor(rgba, "VEC4", 5121, 34962, normalized=True),
                        },
                    }
                )
        return primitives

    def plain(self, name, vertices, triangles):
        """Adds a mesh without material, for collisions."""
        index = self.accessor(triangles.ravel().astype("u4"), "SCALAR", 5125, 34963)
        position = self.accessor((vertices * TO_GLTF).astype("f4"), "VEC3", 5126, 34962, bounds=True)
        self.meshes.append({"name": name, "primitives": [{"indices": index, "attributes": {"POSITION": position}}]})
        self.nodes.append({"name": name, "mesh": len(self.meshes) - 1})

    def save(self, path, extras=None):
        while len(self.blob) % 4:
            self.blob.append(0)
        document = {
            "asset": {"version": "2.0", "generator": "Morvane scene kit"},
            "scene": 0,
            "scenes": [{"nodes": list(range(len(self.nodes))), "extras": extras or {}}],
            "nodes": self.nodes,
            "meshes": self.meshes,
            "buffers": [{"byteLength": len(self.blob)}],
            "bufferViews": self.views,
            "accessors": self.accessors,
        }
        if self.materials:
            document |= {
                "materials": self.materials,
                "images": [{"uri": uri} for uri in self.images],
                "samplers": [{"wrapS": 10497, "wrapT": 10497}],
                "textures": [{"source": i, "sampler": 0} for i in range(len(self.images))],
            }
        text = json.dumps(document, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        with open(path, "wb") as file:
            file.write(struct.pack("<4sII", b"glTF", 2, 28 + len(text) + len(self.blob)))
            file.write(struct.pack("<I4s", len(text), b"JSON") + text + struct.pack("<I4s", len(self.blob), b"BIN\0") + self.blob)
