using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Every widget of the visual style in all its states.</summary>
public sealed class AllWidgets : WidgetExhibit
{
    protected override void AddWidgets()
    {
        Add<Well>(0, 0, well => (well.Color, well.Size) = (Palette.Slab, UiRoot.Size), -1);
        AddButtons();
        AddTextStyles();
        AddTabsAndBars();
        AddBattleWidgets();
        AddCaption(24, 482, "Icons");
        AddIcons();
    }

    void AddButtons()
    {
        AddCaption(24, 18, "Buttons: normal, hover, pressed, disabled, small");
        var kinds = Enum.GetValues<ButtonKind>();
        string[] texts = ["Play", "Equip", "Skins", "", "", "Quit"], prices = ["", "", "", "420", "12,000", ""];
        for (int i = 0; i < kinds.Length; i++)
        {
            float y = 40 + i * 48;
            TagButton Make(float x) => Add<TagButton>(x, y, button =>
                (button.Kind, button.Text, button.Price, button.Width, button.Height) = (kinds[i], texts[i], prices[i], 112, 44));
            Make(24);
            Make(142).SceneObject.Send("OnHover", true);
            Make(260).SceneObject.Send("OnPress", true);
            Make(378).GetComponent<Button>()!.Enabled = false;
            Add<TagButton>(496, y + 5, button =>
                (button.Kind, button.Text, button.Width, button.Height) = (kinds[i], kinds[i].ToString(), 84, 34));
        }
        Add<Tag>(24, 340, tag => tag.Text = "Unlock weapon");
        Add<Slab>(306, 344, slab => (slab.Width, slab.Height) = (274, 64));
        Add<Well>(314, 354, well => (well.Width, well.Height) = (120, 44), 1);
        Add<Amount>(326, 364, amount => amount.Text = "1,284", 2);
        Add<Amount>(450, 364, amount => (amount.Icon, amount.Text) = ("cash", "96,450"), 2);
        Add<Glow>(60, 390, glow => (glow.Width, glow.Height, glow.Color) = (180, 90, Palette.Tier4.WithAlpha(0.5f)));
        Add<Sprite>(90, 404, sprite => (sprite.SpriteName, sprite.Width) = ("Minigun", 130), 1);
    }

    void AddTextStyles()
    {
        AddCaption(604, 18, "Type");
        float y = 34;
        foreach (var (style, text, height) in new[]
        {
            (TextStyle.Display, "Morvane", 60f), (TextStyle.Title, "Weapon shop", 40), (TextStyle.Heading, "Reaper rifle", 28),
            (TextStyle.Button, "Equip", 24), (TextStyle.Number, "1,284", 24), (TextStyle.Body, "[FF0000]Steady[-], [00FF00]quick[-] to reload.", 24),
            (TextStyle.Caption, "Fire rate", 24),
        })
        {
            Add<Label>(604, y, label => (label.Text, label.Style, label.Height) = (text, style, height));
            y += height;
        }
    }

    void AddTabsAndBars()
    {
        AddCaption(604, 266, "Tabs, news, bars");
        Add<Tab>(604, 286, tab => tab.Text = "Main").GetComponent<Button>()!.Enabled = false;
        Add<Tab>(690, 286, tab => tab.Text = "Daily").SceneObject.Send("OnHover", true);
        Add<Tab>(784, 286, tab => tab.Text = "Event");
        Add<Badge>(754, 284, badge => badge.Text = "3");
        Add<Badge>(856, 284, badge => badge.Text = "New");
        Add<Bar>(604, 332, bar => (bar.Value, bar.Segments, bar.Width, bar.Height) = (0.62f, 10, 196, 15));
        Add<Bar>(604, 354, bar => (bar.Value, bar.Color, bar.Width, bar.Height) = (0.4f, Palette.Armour, 196, 7));
        Add<Bar>(604, 368, bar => (bar.Value, bar.Gain, bar.Width, bar.Height) = (0.56f, 0.08f, 196, 8));
        Add<Pips>(820, 330, pips => (pips.Lit, pips.Height) = (2, 20));
        Add<Pips>(820, 356, pips => (pips.Icon, pips.Lit, pips.Height, pips.Color) = ("skull", 2, 20, Palette.Blood));
        AddCaption(604, 392, "Cards: normal, chosen, hover");
        string[] icons = ["damage", "firerate", "endless", "magazine"];
        for (int i = 0; i < icons.Length; i++)
        {
            var card = Add<Card>(604 + i * 82, 412, card => (card.Tier, card.Selected, card.Width, card.Height) = (i + 1, i == 1, 76, 57));
            card.AddComponent<Button>();
            Add<Icon>(630 + i * 82, 426, icon => icon.IconName = icons[i], 1);
            if (i == 2)
                card.SceneObject.Send("OnHover", true);
        }
    }

    void AddBattleWidgets()
    {
        Add<Disc>(970, 30, disc => (disc.Icon, disc.Count, disc.KeyName, disc.Width) = ("grenade", "3", "G", 48));
        Add<Ring>(966, 114, ring => (ring.Value, ring.Width) = (0.7f, 50));
        Add<Icon>(979, 127, icon => (icon.IconName, icon.Color) = ("rage", Palette.Rage));
        Add<IconButton>(956, 196, button => button.Icon = "close");
        Add<IconButton>(1002, 196, button => button.Icon = "gear").SceneObject.Send("OnHover", true);
        Add<Stamp>(962, 280, stamp => (stamp.Text, stamp.FontSize, stamp.Color) = ("Sold", 28, Palette.Blood));
        Add<Tag>(956, 372, tag => (tag.Cut, tag.Grain, tag.Hanging, tag.Width, tag.Height, tag.Thread) = (20, true, true, 90, 84, new(20, 46)));
        Add<Label>(956, 416, label =>
            (label.Text, label.Style, label.Color, label.Width, label.Height, label.Align) =
                ("12", TextStyle.Title, Palette.Print, 90, 30, Align.Center), 1);
    }

    void AddCaption(float x, float y, string text) =>
        Add<Label>(x, y, label => (label.Text, label.Style, label.Color) = (text, TextStyle.Caption, Palette.Fog));

    void AddIcons()
    {
        string[] names = ["gold", "cash", "grenade", "aid", "armour", "bullet", "magazine", "glove", "gift", "damage", "firerate", "endless",
            "rage", "heart", "skull", "star", "lock", "target", "trophy", "warning", "shop", "quest", "map", "cart", "home", "globe", "play",
            "pause", "close", "plus", "check", "left", "right", "up", "reload", "swap", "clock", "video", "exit", "gear", "bell", "bone", "flask", "key"];
        for (int i = 0; i < names.Length; i++)
            Add<Icon>(24 + i % 22 * 45, 510 + i / 22 * 40, icon => icon.IconName = names[i]);
    }
}
