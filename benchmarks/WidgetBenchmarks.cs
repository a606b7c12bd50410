using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;

namespace Morvane.Benchmarks;

/// <summary>Measures the interface per frame: 300 widgets. The OpenGL functions are stubs.</summary>
[MemoryDiagnoser]
public class WidgetBenchmarks
{
    readonly List<Label> labels = [];
    WidgetPainter painter = null!;
    Transform list = null!;
    int count;

    [GlobalSetup]
    public void BuildScene()
    {
        Gl.LoadEmpty();
        painter = new WidgetPainter(new ScenePainter());
        var root = new SceneObject("Root").AddComponent<UiRoot>().Transform;
        list = new SceneObject("List", root).Transform;
        for (int i = 0; i < 60; i++)
        {
            var card = new SceneObject("Card", list).AddComponent<Card>();
            card.Size = new Vector2(90, 90);
            card.Transform.LocalPosition = new Vector3(i % 10 * 100 - 450, i / 10 * 95 - 240, 0);
            AddWidget<Icon>(card, new Vector2(0, 20)).IconName = "grenade";
            AddWidget<Pips>(card, new Vector2(0, -5)).Lit = 2;
            AddWidget<Amount>(card, new Vector2(0, -30)).Text = "1,284";
            var name = AddWidget<Label>(card, new Vector2(0, 36));
            name.Text = "Hand grenade " + i;
            labels.Add(name);
            name.AddComponent<Anchor>().Top = 4;
        }
        for (int i = 0; i < 5; i++)
            DrawUnchanged();
    }

    static T AddWidget<T>(Widget parent, Vector2 at) where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, parent.Transform).AddComponent<T>();
        widget.Transform.LocalPosition = new Vector3(at, 0);
        widget.Depth = 1;
        return widget;
    }

    /// <summary>Nothing changes.</summary>
    [Benchmark]
    public void DrawUnchanged()
    {
        GameLoop.Frame(1 / 60f);
        painter.Draw(1280, 720);
    }

    /// <summary>All widgets move.</summary>
    [Benchmark]
    public void Scroll()
    {
        list.LocalPosition = new Vector3(count++ % 100, 0, 0);
        DrawUnchanged();
    }

    /// <summary>Ten numbers change.</summary>
    [Benchmark]
    public void Count()
    {
        for (int i = 0; i < 10; i++)
            labels[i].Text = (count++).ToString();
        DrawUnchanged();
    }
}
