using System.Diagnostics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Uploads what a <see cref="Preload"/> has read to the graphics card, for a few milliseconds per frame.</summary>
sealed class PreloadPainter(MeshStore meshes)
{
    const double MaxMilliseconds = 6;

    public void Upload()
    {
        long startTime = Stopwatch.GetTimestamp();
        var running = Preload.Running;
        for (int i = 0; i < running.Count; i++)
            if (running[i].IsRead)
                Upload(running[i], startTime);
        running.RemoveAll(static preload => preload.IsDone);
    }

    void Upload(Preload preload, long startTime)
    {
        var (surfaces, models, textures) = (preload.PlaceSurfaces, preload.Models, preload.Textures);
        if (preload.UploadedCount == 0)
            foreach (var (source, kind) in textures)
                meshes.Textures.Get(source, kind);              // starts to decode them on other threads
        int done = preload.UploadedCount, firstModel = surfaces.Count, firstTexture = firstModel + models.Count;
        for (; done < firstTexture + textures.Count && Stopwatch.GetElapsedTime(startTime).TotalMilliseconds < MaxMilliseconds; done++)
            if (done < firstModel)
                meshes.GetPlaceSurface(surfaces[done]);
            else if (done < firstTexture)
                meshes.Get(models[done - firstModel]);
            else if (!IsUploaded(textures[done - firstTexture]))
                break;
        preload.UploadedCount = done;
    }

    bool IsUploaded((TextureSource Source, TextureKind Kind) source)
    {
        var texture = meshes.Textures.Get(source.Source, source.Kind);
        return texture.IsReady || (texture.IsDecoded && texture.Id != 0);       // reading the id uploads the texture
    }
}
