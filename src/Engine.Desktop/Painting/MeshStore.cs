using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>The models on the graphics card. They are deleted there when nothing references them any more.</summary>
sealed unsafe class MeshStore(TextureStore textures)
{
    readonly ConditionalWeakTable<ModelFile, ModelBuffers> models = [];
    readonly ConditionalWeakTable<Surface, PlaceSurface> places = [];

    // Buffers to delete. Finalizers run on a separate thread, which must not call OpenGL.
    readonly ConcurrentQueue<(uint Array, uint Vertices, uint Indices)> collected = new();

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
        if (!places.TryGetValue(surface, out var found))
            places.Add(surface, found = new PlaceSurface(surface, this));
        return found;
    }

    public void Forget(uint array, uint vertices, uint indices) => collected.Enqueue((array, vertices, indices));

    public void DeleteCollected()
    {
        while (collected.TryDequeue(out var gone))
        {
            Gl.DeleteVertexArray(gone.Array);
            Gl.DeleteBuffer(gone.Vertices);
            Gl.DeleteBuffer(gone.Indices);
        }
    }
}
