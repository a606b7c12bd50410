using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>One chest at five moments: triggers make it idle, shake and burst open.</summary>
public sealed class ChestOpening : WidgetExhibit
{
    const int ChestCount = 5, FrameSpacing = 14, ShakeFrame = 10;

    readonly List<TriggerAnimator> chests = [];

    public override int Frames => ShakeFrame + ChestCount * FrameSpacing;

    protected override void AddWidgets()
    {
        Add<Well>(0, 0, well => (well.Color, well.Size) = (Palette.Slab, UiRoot.Size), -1);
        for (int i = 0; i < ChestCount; i++)
            chests.Add(AddChest(24 + i * 208));
    }

    TriggerAnimator AddChest(float x)
    {
        var chest = Add<Widget>(x, 180, widget => widget.Size = new Vector2(200, 250)).Transform;
        var closed = AddSprite("LootBox_Epic", chest);
        var open = AddSprite("LootBox_Epic_open", chest);
        var animator = chest.SceneObject.AddComponent<TriggerAnimator>();
        animator.States =
        [
            new() { Name = "Still", Motions = [Hide(open)] },
            new()
            {
                Name = "Shake",
                Motions =
                [
                    Hide(open),
                    new()
                    {
                        Of = closed, Kind = MotionKind.Rotation,
                        Keys = [.. Enumerable.Range(0, 9).Select(i => new Vector4(i * 0.06f, 0, 0, i % 8 == 0 ? 0 : i % 2 == 0 ? 7 : -7))]
                    },
                ],
                Next = "Open",
            },
            new()
            {
                Name = "Open",
                Motions =
                [
                    Hide(closed),
                    new() { Of = open, Kind = MotionKind.Scale, Keys = [new(0, 0.9f, 0.7f, 1), new(0.12f, 1.15f, 1.25f, 1), new(0.3f, 1, 1, 1)] },
                ],
            },
        ];
        return animator;
    }

    static Transform AddSprite(string name, Transform chest)
    {
        var sprite = new SceneObject(name, chest).AddComponent<Sprite>();
        sprite.SpriteName = name;
        sprite.Transform.LocalPosition = new Vector3(100, -125, 0);
        return sprite.Transform;
    }

    static Motion Hide(Transform part) => new() { Of = part, Kind = MotionKind.Alpha, Keys = [Vector4.Zero] };

    protected override void OnFrame()
    {
        for (int i = 0; i < chests.Count; i++)
            if (Clock.Frame == ShakeFrame + (ChestCount - 1 - i) * FrameSpacing)
                chests[i].Trigger("Shake");
    }

    public override void Check()
    {
        Expect(chests[0].State == "Shake");
        Expect(chests[^1].State == "Open");
    }
}
