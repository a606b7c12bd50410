using System.Numerics;

namespace QProject;

/// <summary>A position in a scene for a tank or another object to shoot at.</summary>
public sealed class ConfigEnvironmentPositionRecord
{
    [Unique] public ushort ID;
    public ushort IDScene;
    public float pX, pY, pZ;

    /// <summary>An <see cref="eEnvironment"/>.</summary>
    public int iTypeEnviroment;

    [NoColumn] public Vector3 position;
    [NoColumn] public eEnvironment typeEnviroment;

    public void ParseData()
    {
        position = new Vector3(pX, pY, pZ);
        if (Enum.IsDefined((eEnvironment)iTypeEnviroment))
            typeEnviroment = (eEnvironment)iTypeEnviroment;
    }
}
