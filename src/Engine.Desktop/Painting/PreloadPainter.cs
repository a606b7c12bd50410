using System.Diagnostics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Uploads what a <see cref="Preload"/> has read to the graphics card, for a few milliseconds per frame.</summary>
sealed class PreloadPainter(MeshStore meshes)
{
    const double MaxMilliseconds = 6;

    public void Work()
    {
        long begun = Stopwatch.GetTimestamp();
        var running = Preload.Running;
        for (int i = 0; i < running.Count; i++)
            if (running[i].IsRead)
                Work(running[i], begun);
        running.RemoveAll(static preload => preload.IsDone);
    }

    void Work(Preload preload, long begun)
    {
        var (surfaces, models, pictures) = (preload.PlaceSurfaces, preload.Models, preload.Pictures);
        if (preload.Done == 0)
            foreach (var (source, kind) in pictures)
                meshes.Textures.Get(source, kind);              // starts to decode them on other threads
        int done = preload.Done, firstModel = surfaces.Count, firstPicture = firstModel + models.Count;
        for (; done < firstPicture + pictures.Count && Stopwatch.GetElapsedTime(begun).TotalMilliseconds < MaxMilliseconds; done++)
            if (done < firstModel)
                meshes.GetPlaceSurface(surfaces[done]);
            else if (done < firstPicture)
                meshes.Get(models[done - firstModel]);
            else if (!IsUploaded(pictures[done - firstPicture]))
                break;
        preload.Done = done;
    }

    bool IsUploaded((PictureSource Source, TextureKind Kind) picture)
    {
        var texture = meshes.Textures.Get(picture.Source, picture.Kind);
        return texture.IsReady || (texture.IsWaiting && texture.Id != 0);       // reading the id uploads the texture
    }
}
