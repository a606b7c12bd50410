namespace Morvane.Engine.Desktop.Painting;

/// <summary>The surfaces of a model on the graphics card, shared by all figures that show it.</summary>
sealed class ModelBuffers
{
    public SurfaceBuffer[] Surfaces { get; }

    /// <summary>Whether each surface is emissive.</summary>
    public bool[] IsEmissive { get; }

    /// <summary>Sort key, by which figures of the same model are drawn one after another.</summary>
    public int SortKey { get; }

    /// <summary>
    /// Nodes under which a walking character casts blob shadows: pelvis, left foot, right foot. Empty for other models.
    /// </summary>
    public int[] BlobShadowNodes { get; }

    public ModelBuffers(ModelFile model, MeshStore store, int sortKey)
    {
        SortKey = sortKey;
        Surfaces = [.. model.Surfaces.Select(surface => new SurfaceBuffer(surface, surface.Indices, store))];
        IsEmissive = [.. model.Surfaces.Select(surface => surface.Material == "Mat_Glow")];
        int[] nodes = [model.Skeleton.Find("Bip001 Pelvis"), model.Skeleton.Find("Bip001 L Foot"), model.Skeleton.Find("Bip001 R Foot")];
        // Severed limbs have the whole skeleton too, but no body.
        bool hasBody = model.Surfaces.Any(surface => surface.Parts.Any(part => part.Name == "Body"));
        BlobShadowNodes = hasBody && nodes.All(node => node >= 0) ? nodes : [];
    }
}
