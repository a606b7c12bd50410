using Morvane.Engine;

namespace QProject;

/// <summary>The player's hands. They wear the gloves' skin, and notify the gun when their clips end.</summary>
public sealed class HandAnimEvent : Component
{
    public Figure? handMesh;

    /// <summary>Further parts in the gloves' colours.</summary>
    public Transform?[] ortherMeshs = [];

    static GunController? Gun => Game.player.OrNull()?.gun.OrNull();

    protected override void OnFirstFrame()
    {
        if (Record.curHandSkin > 0)
            LoadHandSkin(Record.curHandSkin);
    }

    public void LoadHandSkin(int handID)
    {
        if (handMesh == null || Tables.configHandSkin.GetIDSkinRecords(handID) is not { } glove
            || BundleUtil.LoadMaterial("DataEvents/" + glove.matName) is not { } material)
            return;
        material.ApplySkin(handMesh);
        foreach (var extraMesh in ortherMeshs)
            if (extraMesh.OrNull()?.GetComponent<Figure>() is { } mesh)
                material.ApplySkin(mesh);
    }

    [Message]
    public void StartHandAnimationEvt(ClipEvent clipEvent) => Gun?.StartHandAnimationEvt(clipEvent.IntArgument, clipEvent.FloatArgument);

    [Message]
    public void EndHandAnimationEvt(int animIdx) => Gun?.EndHandAnimationEvt(animIdx);
}
