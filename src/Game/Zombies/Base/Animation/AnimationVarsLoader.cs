namespace QProject;

/// <summary>The variables on which transitions depend, with the values that every zombie begins with.</summary>
public sealed class AnimationVarsLoader
{
    public Dictionary<string, bool> boolVar = [];
    public Dictionary<string, int> intVar = [];
    public Dictionary<string, float> floatVar = [];

    public int count => boolVar.Count + intVar.Count + floatVar.Count;

    public void LoadVariable(string path)
    {
        var rows = AnimationLoader.ReadTable<VariableData, VariableDataRecord>(path);
        if (rows.Count == 0)
            return;
        UnLoad();
        foreach (var row in rows)
            switch (row.type)
            {
                case "bool": boolVar.Add(row.name, true); break;
                case "int": intVar.Add(row.name, 0); break;
                case "float": floatVar.Add(row.name, 0); break;
            }
    }

    public void UnLoad()
    {
        boolVar.Clear();
        intVar.Clear();
        floatVar.Clear();
    }
}
