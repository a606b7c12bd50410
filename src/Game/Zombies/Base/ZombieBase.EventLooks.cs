using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Looks from live events: events recolour whole kinds, and the boss challenge replaces the models of some of its zombies.
public abstract partial class ZombieBase
{
    /// <summary>Null for zombies with their normal look.</summary>
    FrankensteinSkinData? challengeLook;
    internal SceneObject? challengeHead;

    /// <summary>The model that the body had before it was dressed.</summary>
    string? originalModel;

    /// <summary>Attaches the challenge's head. The body follows when it is next shown complete.</summary>
    void DressForChallenge(ZombieEquipment equipment)
    {
        challengeHead.OrNull()?.DestroyNow();
        (challengeHead, challengeLook) = (null, null);
        if (Game.Mode is not BossChallengeMode || !Game.frankensteinskindata.TryGetValue(zombieConfig.zombieId, out challengeLook)
            || challengeLook.headmesh is not { } model || equipment.Head is not { } bone
            || Game.lazyEventController.OrNull()?.configFrankensteinSkin?.GetConfigById(zombieConfig.zombieId) is not { } row
            || Resources.Template(QDefine.Event_Head_Template_Path)?.Create(bone) is not { } head)
            return;
        isInitPumpkin = false;
        challengeHead = head;
        head.Transform.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
        var figure = head.GetComponentInChildren<Figure>()!;
        (figure.Model, figure.ColourTexture) = (model, challengeLook.headmaterial ?? "");
        figure.Transform.SetLocal(new(row.PosX, row.PosY, row.PosZ), Angles.ToRotation(new(row.RotX, row.RotY, row.RotZ)),
            new(row.ScaleX, row.ScaleY, row.ScaleZ));
    }

    /// <summary>Gives a complete body its model and colours for this spawn.</summary>
    public void DressBody(Figure body)
    {
        if (originalModel != null)
            body.Model = originalModel;
        originalModel = null;
        string? eventColours = EventStatics.EVENT_SKIN_FOR_ZOMBIE ? Game.zombieEventSkinTexture.GetValueOrDefault((ushort)ZOMBIE_TYPE) : null;
        body.GetComponent<BodyLooks>()?.ChooseModel(hasEventColours: eventColours != null);
        if (challengeLook?.skinmesh is { } model)
            (originalModel, body.Model, eventColours) = (body.Model, model, null); // they only fit the kind's own model
        body.ColourTexture = challengeLook?.skinmaterial ?? eventColours ?? "";
    }
}
