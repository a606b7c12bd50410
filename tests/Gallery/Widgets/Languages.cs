using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>The same dialog in all languages: every script has its font, lines break correctly, and nothing is cut off.</summary>
public sealed class Languages : WidgetExhibit
{
    const int Title = 7011, Text = 5606, Button = 7269;

    protected override void AddWidgets()
    {
        var rows = Resources.Text("Config/ConfigResourceString")!.Split('\n').Select(row => row.TrimEnd('\r').Split('\t')).ToArray();
        string Find(int id, int language) => rows.First(row => row[0] == id.ToString())[language];
        for (int language = 1; language <= 15; language++)
        {
            float x = 12 + (language - 1) % 5 * 210, y = 26 + (language - 1) / 5 * 190;
            Add<Slab>(x, y, slab => (slab.Width, slab.Height) = (200, 168));
            Add<Tag>(x - 6, y - 14, tag => (tag.Text, tag.Cut, tag.Height, tag.Width) = (Find(Title, language), 8, 34, 170), 1);
            Add<Label>(x + 12, y + 28, label => (label.Text, label.Width) = (Find(Text, language), 178), 1);
            Add<TagButton>(x + 12, y + 124, button =>
                (button.Kind, button.Text, button.Width, button.Height) = (ButtonKind.Go, Find(Button, language), 176, 34), 1);
        }
    }
}
