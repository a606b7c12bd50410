using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Morvane.Engine;

/// <summary>
/// A .glb file: its JSON description, and the binary data that it refers to. Loading a battle reads about 40 such files,
/// so values are read directly from the file's bytes. It supports the parts of the format that our models use, and names
/// the position of anything it cannot read.
/// </summary>
sealed class GltfFile
{
    // The ASCII codes of "glTF", "JSON" and "BIN".
    const uint Magic = 0x46546C67, JsonChunk = 0x4E4F534A, BinaryChunk = 0x004E4942;

    // Component types, as numbered by the format. Bytes are unsigned.
    const int Bytes = 5121, Shorts = 5122, UnsignedShorts = 5123, UnsignedInts = 5125, Floats = 5126;

    readonly record struct View(int Offset, int Length);

    readonly record struct Accessor(int View, int Offset, int Count, int ComponentType, int ComponentCount, float MaxValue);

    readonly byte[] file;
    readonly View[] views;
    readonly Accessor[] accessors;
    readonly JsonElement description;

    public string Path { get; }

    /// <summary>Returns a list of the description by name; empty if it is missing.</summary>
    public JsonElement[] this[string list] =>
        description.TryGetProperty(list, out var items) ? [.. items.EnumerateArray()] : [];

    public GltfFile(string path)
    {
        Path = path;
        file = File.ReadAllBytes(path);
        // The file starts with 12 bytes: a magic number, the version and its length. Each chunk starts with 8 bytes: its length
        // and its type.
        if (file.Length < 20 || ReadUInt32(0) != Magic)
            throw new InvalidDataException("it is no .glb file");
        if (ReadUInt32(8) > file.Length)
            throw new InvalidDataException($"it is truncated: only {file.Length} of {ReadUInt32(8)} bytes are there");
        int length = (int)ReadUInt32(12);
        if (ReadUInt32(16) != JsonChunk || 20L + length > file.Length)
            throw new InvalidDataException("its JSON chunk is damaged at byte 12");
        description = JsonDocument.Parse(file.AsMemory(20, length)).RootElement;

        int binaryStart = 28 + length;
        if (binaryStart <= file.Length && ReadUInt32(binaryStart - 4) != BinaryChunk)
            throw new InvalidDataException($"its binary chunk is damaged at byte {binaryStart - 4}");
        views = [.. this["bufferViews"].Select(view =>
            new View(binaryStart + GetInt(view, "byteOffset"), view.GetProperty("byteLength").GetInt32()))];
        accessors = [.. this["accessors"].Select(ReadAccessor)];
    }

    uint ReadUInt32(int offset) => BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(offset));

    static Accessor ReadAccessor(JsonElement accessor) => new(
        accessor.GetProperty("bufferView").GetInt32(), GetInt(accessor, "byteOffset"), accessor.GetProperty("count").GetInt32(),
        accessor.GetProperty("componentType").GetInt32(),
        accessor.GetProperty("type").GetString() switch { "SCALAR" => 1, "VEC2" => 2, "VEC3" => 3, "VEC4" => 4, "MAT4" => 16, _ => 0 },
        accessor.TryGetProperty("max", out var max) && max.GetArrayLength() == 1 ? max[0].GetSingle() : 0);

    public static int GetInt(JsonElement element, string name, int fallback = 0) =>
        element.TryGetProperty(name, out var value) ? value.GetInt32() : fallback;

    public static string Text(JsonElement element, string name) =>
        element.TryGetProperty(name, out var value) ? value.GetString() ?? "" : "";

    public ReadOnlySpan<byte> GetBytes(int view) => Slice(views[view].Offset, views[view].Length, $"buffer view {view}");

    /// <summary>The largest value of an accessor, according to the description.</summary>
    public float MaxValue(int accessor) => accessors[accessor].MaxValue;

    public int Count(int accessor) => accessors[accessor].Count;

    /// <summary>Returns values that need no conversion: vectors, matrices, or four bytes of joint indices.</summary>
    public ReadOnlySpan<T> Values<T>(int accessor) where T : unmanaged
    {
        var info = accessors[accessor];
        int size = info.ComponentCount * GetComponentSize(info.ComponentType);
        if (size != Marshal.SizeOf<T>())
            throw new InvalidDataException($"accessor {accessor} has values of {size} bytes instead of {Marshal.SizeOf<T>()}");
        return MemoryMarshal.Cast<byte, T>(GetBytes(info, accessor));
    }

    /// <summary>Like Values, but also reads normalised integers, and converts them to fractions of the largest integer.</summary>
    public ReadOnlySpan<T> ReadNormalized<T>(int accessor) where T : unmanaged
    {
        var info = accessors[accessor];
        if (info.ComponentType == Floats)
            return Values<T>(accessor);
        var fractions = new float[info.Count * info.ComponentCount];
        var bytes = GetBytes(info, accessor);
        for (int i = 0; i < fractions.Length; i++)
            fractions[i] = info.ComponentType switch
            {
                Bytes => bytes[i] / 255f,
                Shorts => Math.Max(BinaryPrimitives.ReadInt16LittleEndian(bytes[(i * 2)..]) / 32767f, -1),
                UnsignedShorts => BinaryPrimitives.ReadUInt16LittleEndian(bytes[(i * 2)..]) / 65535f,
                _ => throw new InvalidDataException($"accessor {accessor} has integers that cannot be converted to fractions"),
            };
        return MemoryMarshal.Cast<float, T>(fractions);
    }

    /// <summary>Adds vertex indices of 16 or 32 bits. There can be at most 65,536 different ones.</summary>
    public void AddIndices(int accessor, List<ushort> indices)
    {
        var info = accessors[accessor];
        var bytes = GetBytes(info, accessor);
        if (info.ComponentType == UnsignedShorts)
            indices.AddRange(MemoryMarshal.Cast<byte, ushort>(bytes));
        else
            foreach (uint index in MemoryMarshal.Cast<byte, uint>(bytes))
                indices.Add(checked((ushort)index));
    }

    ReadOnlySpan<byte> GetBytes(Accessor info, int number) =>
        Slice(views[info.View].Offset + info.Offset, info.Count * info.ComponentCount * GetComponentSize(info.ComponentType), $"accessor {number}");

    ReadOnlySpan<byte> Slice(int offset, int length, string what) => offset >= 0 && length >= 0 && offset <= file.Length - length
        ? file.AsSpan(offset, length)
        : throw new InvalidDataException($"{what} reaches beyond the end of the file");

    static int GetComponentSize(int componentType) => componentType switch
    {
        Bytes => 1,
        Shorts or UnsignedShorts => 2,
        UnsignedInts or Floats => 4,
        _ => throw new InvalidDataException($"unknown component type {componentType}"),
    };
}
