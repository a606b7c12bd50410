using System.Numerics;

namespace Morvane.Engine;

// The work of each frame: advances the clips, shows their combined pose and raises their events.
public sealed partial class ClipPlayer
{
    /// <summary>Seconds to fade to the lower layers when a clip above them has ended.</summary>
    const float ReturnSeconds = 0.15f;

    /// <summary>The section of a clip that was played in a frame. Its events are due.</summary>
    /// <param name="From">Time in the clip at which the section starts.</param>
    /// <param name="To">Time in the clip at which it ends, after the last wrap.</param>
    /// <param name="Passes">How many times the clip wrapped in between.</param>
    readonly record struct PlayedSection(ClipState State, int StartCount, float From, float To, int Passes);

    readonly List<PlayedSection> playedSections = [];
    Figure? figure;

    /// <summary>Without a figure, the skeleton consists of this object and its children.</summary>
    (Pose Pose, PosedObjects Objects)? targetWithoutFigure;

    /// <summary>Reused for each clip that is blended with others.</summary>
    Pose? sampledPose;

    /// <summary>
    /// A fade stores the difference between the pose that was shown and the new one, and reduces it to 0. This
    /// avoids jumps, whatever was shown before. Until the new pose is known, this contains the one that was shown.
    /// </summary>
    Pose? difference;
    bool isDifferenceKnown, wasShown;
    float fadeSeconds, remainingFadeSeconds;

    /// <summary>Shows the current pose immediately, without advancing the clips.</summary>
    public void Sample() => ShowPose(0);

    protected internal override void OnAnimation()
    {
        StartQueued();
        if (playing.Count == 0)
            return;
        float seconds = IgnoreTimeScale ? Clock.RealDelta : Clock.Delta;
        bool allEnded = Advance(seconds);
        if (!allEnded)
            RemoveEnded();
        ShowPose(seconds);
        if (allEnded)
            RemoveEnded();
        RaiseEvents();
    }

    void StartQueued()
    {
        for (int i = 0; i < queued.Count; i++)
        {
            var (state, seconds) = queued[i];
            if (HasOthersOnLayer(state))
                continue;
            CrossFadeQueued(state.Name, seconds);
            i = -1;                                 // start over, because this call has shortened the list
        }
    }

    /// <summary>Advances all clips. Returns whether all of them have ended.</summary>
    bool Advance(float seconds)
    {
        bool allEnded = true;
        foreach (var state in playing)
        {
            state.Fade(seconds);
            if (state.IsNew)
            {
                state.IsNew = allEnded = false;
                continue;
            }
            float from = state.Time;
            int passes = state.Advance(seconds);
            allEnded &= state.HasEnded;
            if (state.Clip.Events.Count > 0 && state.Speed > 0 && seconds > 0)
                playedSections.Add(new PlayedSection(state, state.StartCount, from, state.HasEnded ? float.MaxValue : state.Time, passes));
        }
        return allEnded;
    }

    void RemoveEnded()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            var state = playing[i];
            if (!state.HasEnded)
                continue;
            playing.RemoveAt(i);
            state.End();
            if (playing.Count > 0 && !IsClipPlayingAbove(state.Layer))
                StartFade(ReturnSeconds);
        }
    }

    bool IsClipPlayingAbove(int layer)
    {
        foreach (var state in playing)
            if (state.Layer > layer)
                return true;
        return false;
    }

    void StartFade(float seconds)
    {
        if (!wasShown || seconds <= 0)
        {
            EndFade();
            return;
        }
        var (pose, objects) = GetPoseTarget();
        objects.ReadPose(pose);
        if (difference?.Skeleton != pose.Skeleton)
            difference = new Pose(pose.Skeleton);
        difference.CopyFrom(pose);
        isDifferenceKnown = false;
        fadeSeconds = remainingFadeSeconds = seconds;
    }

    void EndFade() => remainingFadeSeconds = 0;

    void ShowPose(float seconds)
    {
        var (pose, objects) = GetPoseTarget();
        if (!Compose(pose))
            return;
        if (remainingFadeSeconds > 0 && difference?.Skeleton == pose.Skeleton)
        {
            if (!isDifferenceKnown)
                difference.Subtract(pose);
            isDifferenceKnown = true;
            remainingFadeSeconds -= seconds;
            float fraction = Math.Max(0, remainingFadeSeconds / fadeSeconds);
            pose.Add(difference, Easing.SmoothStep(fraction));
        }
        objects.ApplyPose(pose);
        wasShown = true;
    }

    /// <summary>
    /// Blends the playing clips, from the highest layer down to the first that hides all below it. Returns false if none of
    /// them has any weight.
    /// </summary>
    bool Compose(Pose pose)
    {
        SortByLayer();
        float visibleFraction = 1;                  // what the layers above leave for this one
        float totalWeight = 0;                      // of all clips so far
        for (int i = 0; i < playing.Count && visibleFraction > 0.001f;)
        {
            int layer = playing[i].Layer, end = i;
            float layerWeight = 0;
            while (end < playing.Count && playing[end].Layer == layer)
                layerWeight += playing[end++].Weight;
            for (; i < end; i++)
            {
                float weight = playing[i].Weight * visibleFraction / Math.Max(1, layerWeight);
                if (weight > 0)
                {
                    totalWeight += weight;
                    BlendClip(pose, playing[i], weight / totalWeight);
                }
            }
            visibleFraction *= 1 - Math.Min(1, layerWeight);
        }
        return totalWeight > 0;
    }

    void BlendClip(Pose pose, ClipState state, float fraction)
    {
        if (fraction >= 1)
        {
            pose.Sample(state.Clip, state.Time);
            return;
        }
        if (sampledPose?.Skeleton != pose.Skeleton)
            sampledPose = new Pose(pose.Skeleton);
        sampledPose.Sample(state.Clip, state.Time);
        pose.Blend(sampledPose, fraction);
    }

    /// <summary>Sorts the highest layer first, and keeps the order within a layer. There are rarely over three clips.</summary>
    void SortByLayer()
    {
        for (int i = 1; i < playing.Count; i++)
            for (int k = i; k > 0 && playing[k].Layer > playing[k - 1].Layer; k--)
                (playing[k], playing[k - 1]) = (playing[k - 1], playing[k]);
    }

    /// <summary>
    /// Raises each event once per pass of its clip. Event methods may start, stop and remove clips, or the player itself. A
    /// clip that was stopped or restarted raises no further events for what it had already played.
    /// </summary>
    void RaiseEvents()
    {
        for (int i = 0; i < playedSections.Count && IsActive; i++)
        {
            var (state, startCount, from, to, passes) = playedSections[i];
            for (int pass = 0; pass <= passes; pass++)
                for (int k = 0; k < state.Clip.Events.Count && state.StartCount == startCount && IsActive; k++)
                {
                    var clipEvent = state.Clip.Events[k];
                    if (clipEvent.Time >= (pass == 0 ? from : 0) && (pass < passes || clipEvent.Time < to))
                        clipEvent.Send(SceneObject);
                }
        }
        playedSections.Clear();
    }

    (Pose Pose, PosedObjects Objects) GetPoseTarget()
    {
        figure = figure.OrNull() ?? GetComponent<Figure>();
        return figure != null ? (figure.Pose, figure.Objects) : targetWithoutFigure ??= CreateTargetWithoutFigure();
    }

    /// <summary>Uses this object and its children as a skeleton. Only the objects that the clips name are moved.</summary>
    (Pose, PosedObjects) CreateTargetWithoutFigure()
    {
        var transforms = new List<Transform>();
        CollectTransforms(Transform, transforms);
        var skeleton = new Skeleton([.. transforms.Select(transform => transform.Name)],
            [.. transforms.Select(transform => transform == Transform ? -1 : transforms.IndexOf(transform.Parent!))],
            new Vector3[transforms.Count], [.. transforms.Select(_ => Quaternion.Identity)]);
        var objects = new PosedObjects(skeleton);
        foreach (var state in states)
            foreach (int node in skeleton.Find(state.Clip.Frames.Bones))
                if (node >= 0)
                    objects[node] = transforms[node];
        return (new Pose(skeleton), objects);
    }

    static void CollectTransforms(Transform transform, List<Transform> transforms)
    {
        transforms.Add(transform);
        foreach (var child in transform)
            CollectTransforms(child, transforms);
    }
}
