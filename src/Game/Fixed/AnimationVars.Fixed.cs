namespace QProject;

public sealed partial class AnimationVars
{
    public int prevAnimID => owner.AnimOf(prevStateID);

    public int curAnimID => owner.AnimOf(curStateID);

    public void SetBool(string name, bool value) => boolVar[name] = value;

    public bool ContainsVariable(string name) => boolVar.ContainsKey(name) || intVar.ContainsKey(name) || floatVar.ContainsKey(name);
}
