using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>The models on the graphics card. They are deleted there when nothing references them any more.</summary>
sealed unsafe class MeshStore(TextureStore textures)
{
    readonly ConditionalWeakTable<ModelFile, ModelBuffers> models = [];
    readonly ConditionalWeakTable<Surface, PlaceSurface> placeSurfaces = [];

    // Buffers to delete. Finalizers run on a separate thread, which must not call OpenGL.
    readonly ConcurrentQueue<(uint Array, uint Vertices, uint Indices)> unusedBuffers = new();

    int count;

    public TextureStore Textures => textures;

    public ModelBuffers Get(ModelFile model)
    {
        if (!models.TryGetValue(model, out var buffers))
            models.Add(model, buffers = new ModelBuffers(model, this, count++));
        return buffers;
    }

    public PlaceSurface GetPlaceSurface(Surface surface)
    {
        if (!placeSurfaces.TryGetValue(surface, out var placeSurface))
            placeSurfaces.Add(surface, placeSurface = new PlaceSurface(surface, this));
        return placeSurface;
    }

    public void DeleteLater(uint array, uint vertices, uint indices) => unusedBuffers.Enqueue((array, vertices, indices));

    public void DeleteUnused()
    {
        while (unusedBuffers.TryDequeue(out var buffers))
        {
            Gl.DeleteVertexArray(buffers.Array);
            Gl.DeleteBuffer(buffers.Vertices);
            Gl.DeleteBuffer(buffers.Indices);
        }
    }
}
