using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// All packs on one screen, optionally in a language as in <c>Packs:de</c>. <c>Packs:de-2</c> shows the second part of it
/// enlarged. The check finds texts that are cut off, overlap or leave their panel, and items without an image.
/// </summary>
public sealed class Packs : Exhibit
{
    const int RowsPerPart = 2;
    const float Gap = 10, Height = 400 + Gap;

    readonly List<PromoPackObject> panels = [];
    Transform? packsRoot;

    static string[] ChoiceParts => Choice.Split('-');

    public override int Frames => 400;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Screen = "Map", Language = ChoiceParts[0] == "" ? "en" : ChoiceParts[0] });
    }

    protected override void OnFrame()
    {
        if (packsRoot == null && SceneObject.FindFirst<QSystem>() is { gameCurState: GameState.GAME_STATE_MAP } && LoadingManager.instance.IsFinished())
            CreatePanels();
    }

    static IEnumerable<(PackTables Tables, RecommendPackMng.TYPE Kind)> GetPackTables()
    {
        var all = Tables;
        yield return (new(all.configGold, all.configGoldPack, all.configGoldPackItem), RecommendPackMng.TYPE.OTHER);
        yield return (new(all.configGameMoney, all.configGameMoneyPack, all.configGameMoneyPackItem), RecommendPackMng.TYPE.OTHER);
        yield return (new(all.configSupportItem, all.configSupportItemPack, all.configSupportItemPackItem), RecommendPackMng.TYPE.OTHER);
        yield return (new(all.configSupportBoost, all.configSupportBoostPack, all.configSupportBoostPackItem), RecommendPackMng.TYPE.OTHER);
        foreach (var kind in Enum.GetValues<RecommendPackMng.TYPE>())
            if (RecommendPackMng.GetConfigRecommendSet(kind) is { } tables)
                yield return (tables, kind);
    }

    void CreatePanels()
    {
        Record.piggyBank_CurStep = 12;
        var root = new SceneObject("Sheet", Screens._UIcamera);
        root.AddComponent<Panel>().Depth = 900;
        var background = root.AddComponent<Well>();
        (background.Color, background.Size) = (Palette.Void, UiRoot.Size);
        packsRoot = new SceneObject("Packs", root.Transform).Transform;

        var packs = GetPackTables().SelectMany(static set => set.Tables.Offers.records.SelectMany(offer => set.Tables.GetPacks(offer.id))
            .Where(static pack => pack.purchaseId != (int)PurchaseItems.RestorePurchase).Select(pack => (Pack: pack, set.Tables, set.Kind))).ToArray();
        float area = packs.Sum(static pack => PromoPackObject.GetWidth(pack.Pack) + Gap) * Height;
        bool isPart = ChoiceParts.Length > 1;
        float ratio = UiRoot.Size.X / UiRoot.Size.Y, width = isPart ? RowsPerPart * Height * ratio : MathF.Sqrt(area * ratio) * 1.08f;
        int first = isPart ? (int.Parse(ChoiceParts[1]) - 1) * RowsPerPart : 0;
        float scale = UiRoot.Size.X / width, x = 0;
        int row = 0;
        foreach (var (pack, tables, kind) in packs)
        {
            int packWidth = PromoPackObject.GetWidth(pack);
            if (x + packWidth > width)
                (x, row) = (0, row + 1);
            if (!isPart || (row >= first && row < first + RowsPerPart))
                AddPanel(pack, tables, kind, new Vector2(x + packWidth / 2f - width / 2, width / ratio / 2 - (row - first + 0.5f) * Height));
            x += packWidth + Gap;
        }
        packsRoot.LocalScale = new Vector3(scale, scale, 1);
    }

    void AddPanel(RecommendPackRecord pack, PackTables tables, RecommendPackMng.TYPE kind, Vector2 at)
    {
        var panel = Screens.guiPayment.PromoPackTemplate.SceneObject.Copy(packsRoot).GetComponent<PromoPackObject>()!;
        panel.Transform.LocalPosition = new Vector3(at, 0);
        bool isTimed = kind is RecommendPackMng.TYPE.STARTER or RecommendPackMng.TYPE.STARTER_PAYUSER or RecommendPackMng.TYPE.SPEICAL_CASH;
        panel.InitInfo(pack, tables.GetItems(pack), kind, isTimed ? TimeSpan.TicksPerDay : 0);
        panel.SceneObject.Name = $"{kind} {pack.name} ({pack.purchaseId})";
        panels.Add(panel);
    }

    public override void Check()
    {
        Expect(panels.Count > 0);
        foreach (var panel in panels)
            Check(panel);
    }

    static void Check(PromoPackObject panel)
    {
        var panelArea = GetArea(panel.Transform, panel.bgSprite, panel.bgSprite.Size);
        var texts = panel.GetComponentsInChildren<Label>()
            .Where(static label => label.Text != "")
            .Select(label => (label.Text, Box: GetTextArea(panel.Transform, label))).ToArray();
        Expect(texts.Length > 1);
        foreach (var (text, box) in texts)
            if (box.Low.X < panelArea.Low.X + 6 || box.High.X > panelArea.High.X - 6 || box.Low.Y < panelArea.Low.Y || box.High.Y > panelArea.High.Y)
                Log.Error($"{panel.Name}: \"{text}\" leaves its panel");
        for (int i = 0; i < texts.Length; i++)
            for (int j = i + 1; j < texts.Length; j++)
                if (Overlap(texts[i].Box, texts[j].Box))
                    Log.Error($"{panel.Name}: \"{texts[i].Text}\" lies over \"{texts[j].Text}\"");
        foreach (var sprite in panel.GetComponentsInChildren<Sprite>())
            if (sprite.Size == Vector2.Zero)
                Log.Error($"{panel.Name}: there is no picture {sprite.SpriteName}");
    }

    static bool Overlap((Vector2 Low, Vector2 High) a, (Vector2 Low, Vector2 High) b) =>
        a.Low.X + 1 < b.High.X && b.Low.X + 1 < a.High.X && a.Low.Y + 1 < b.High.Y && b.Low.Y + 1 < a.High.Y;

    /// <summary>
    /// Returns the bounds of the letters, because a label with a fixed width is often wider than
    /// its text. Lines are shrunk to 70 % at most.
    /// </summary>
    static (Vector2 Low, Vector2 High) GetTextArea(Transform panel, Label label)
    {
        const float LetterHeightFraction = 0.75f;
        return GetArea(panel, label, label.TextSize * new Vector2(1, LetterHeightFraction));
    }

    static (Vector2 Low, Vector2 High) GetArea(Transform panel, Widget widget, Vector2 size)
    {
        Vector2 pivot = widget.Pivot.ToFraction(), low = -pivot * size;
        var (a, b) = (
            panel.ToLocal(Vector3.Transform(new Vector3(low, 0), widget.Transform.World)),
            panel.ToLocal(Vector3.Transform(new Vector3(low + size, 0), widget.Transform.World)));
        return (new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
    }
}
