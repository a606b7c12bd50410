namespace QProject;

/// <summary>One zombie's variables, and the state it is in.</summary>
public sealed partial class AnimationVars
{
    readonly Dictionary<string, bool> boolVar;
    readonly Dictionary<string, int> intVar;
    readonly Dictionary<string, float> floatVar;

    public AnimationManager owner;
    public int prevStateID = -1, curStateID = -1;

    /// <summary>Seconds that the clip of the current state lasts, and how long the zombie has been in it.</summary>
    public float curStateTime, curDeltaTime;

    public AnimationVars(AnimationManager owner)
    {
        this.owner = owner;
        var loader = AnimationManager.Loader;
        if (loader.animVars == null)
            loader.LoadAllVariables();
        var declared = loader.animVars!;
        (boolVar, intVar, floatVar) = (new(declared.boolVar), new(declared.intVar), new(declared.floatVar));
    }

    /// <summary>For the next spawn. Variables keep their values until they are written.</summary>
    public void Reset(AnimationManager owner)
    {
        this.owner = owner;
        (prevStateID, curStateID, curStateTime, curDeltaTime) = (-1, -1, 0, 0);
    }

    public int count => boolVar.Count + intVar.Count + floatVar.Count;

    public bool GetBool(string name) => boolVar[name];
    public int GetInteger(string name) => intVar[name];
    public float GetFloat(string name) => floatVar[name];
    public void SetInteger(string name, int value) => intVar[name] = value;
    public void SetFloat(string name, float value) => floatVar[name] = value;
}
