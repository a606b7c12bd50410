using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Events paint whole kinds; the boss challenge dresses some of its zombies from head to foot.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Null for all who come as they are.</summary>
    FrankensteinSkinData? challengeLook;
    internal SceneObject? challengeHead;

    /// <summary>The model that the body had before it was dressed.</summary>
    string? ownModel;

    /// <summary>Puts the head on. The body is dressed when it is next shown whole.</summary>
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
        var shown = head.GetComponentInChildren<Figure>()!;
        (shown.Model, shown.ColourPicture) = (model, challengeLook.headmaterial ?? "");
        shown.Transform.SetLocal(new(row.PosX, row.PosY, row.PosZ), Angles.ToRotation(new(row.RotX, row.RotY, row.RotZ)),
            new(row.ScaleX, row.ScaleY, row.ScaleZ));
    }

    /// <summary>Gives a whole body the model and colours of this life.</summary>
    public void DressBody(Figure body)
    {
        if (ownModel != null)
            body.Model = ownModel;
        ownModel = null;
        string? eventColours = EventStatics.EVENT_SKIN_FOR_ZOMBIE ? Game.zombieEventSkinTexture.GetValueOrDefault((ushort)ZOMBIE_TYPE) : null;
        body.GetComponent<BodyLooks>()?.Choose(isPainted: eventColours != null);
        if (challengeLook?.skinmesh is { } model)
            (ownModel, body.Model, eventColours) = (body.Model, model, null); // painted for the kind's own model
        body.ColourPicture = challengeLook?.skinmaterial ?? eventColours ?? "";
    }
}
