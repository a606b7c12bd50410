using System.Numerics;
using System.Text;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// A vertex and a fragment shader from the folder "shaders". Errors are logged in one line. If the fragment shader does not
/// compile, what it should draw appears in magenta.
/// </summary>
sealed unsafe class ShaderProgram : IDisposable
{
    const string MagentaShader = "#version 330\nout vec4 result;\nvoid main() { result = vec4(1.0, 0.0, 1.0, 1.0); }\n";

    static readonly string[] names = [.. Enum.GetNames<Uniform>().Select(name => char.ToLowerInvariant(name[0]) + name[1..])];

    readonly uint id;
    readonly int[] locations = new int[names.Length];

    /// <param name="definitions">The first lines of both shaders: the GLSL version and macros.</param>
    /// <param name="fragment">Files that are joined into one shader, the main one last.</param>
    public ShaderProgram(string definitions, string vertex, params ReadOnlySpan<string> fragment)
    {
        var text = new StringBuilder(definitions);
        foreach (string file in fragment)
            text.Append(Read(file));
        string name = $"{vertex} with {fragment[^1]}";
        id = Link(name, definitions + Read(vertex), text.ToString());
        if (id == 0)
            id = Link(name, definitions + Read(vertex), MagentaShader);
        for (int i = 0; i < locations.Length; i++)
            fixed (byte* nameBytes = Encoding.ASCII.GetBytes(names[i] + '\0'))
                locations[i] = Gl.GetUniformLocation(id, nameBytes);
    }

    static string Read(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream("shaders/" + file)
            ?? throw new FileNotFoundException("There is no shader " + file);
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    static uint Link(string name, string vertexCode, string fragmentCode)
    {
        uint vertexShader = Compile(Gl.VertexShader, vertexCode, name), fragmentShader = Compile(Gl.FragmentShader, fragmentCode, name);
        if (vertexShader == 0 || fragmentShader == 0)
            return 0;
        uint program = Gl.CreateProgram();
        Gl.AttachShader(program, vertexShader);
        Gl.AttachShader(program, fragmentShader);
        Gl.LinkProgram(program);
        int linked = 1;
        Gl.GetProgramiv(program, Gl.LinkStatus, &linked);
        Gl.DeleteShader(vertexShader);
        Gl.DeleteShader(fragmentShader);
        if (linked != 0)
            return program;
        byte* log = stackalloc byte[400];
        *log = 0;
        Gl.GetProgramInfoLog(program, 400, null, log);
        Log.Error($"Shader {name} cannot be used: {GetFirstLine(log)}");
        Gl.DeleteProgram(program);
        return 0;
    }

    static uint Compile(uint kind, string code, string name)
    {
        uint shader = Gl.CreateShader(kind);
        fixed (byte* codeBytes = Encoding.UTF8.GetBytes(code + '\0'))
        {
            byte* start = codeBytes;
            Gl.ShaderSource(shader, 1, &start, null);
        }
        Gl.CompileShader(shader);
        int compiled = 1;
        Gl.GetShaderiv(shader, Gl.CompileStatus, &compiled);
        if (compiled != 0)
            return shader;
        byte* log = stackalloc byte[400];
        *log = 0;
        Gl.GetShaderInfoLog(shader, 400, null, log);
        Log.Error($"Shader {name} does not compile: {GetFirstLine(log)}");
        Gl.DeleteShader(shader);
        return 0;
    }

    static string GetFirstLine(byte* text) =>
        Encoding.UTF8.GetString(System.Runtime.InteropServices.MemoryMarshal.CreateReadOnlySpanFromNullTerminated(text)).Split('\n')[0];

    public void Use() => Gl.UseProgram(id);

    public void Set(Uniform name, int value) => Gl.Uniform1i(locations[(int)name], value);

    public void Set(Uniform name, float value) => Gl.Uniform1f(locations[(int)name], value);

    public void Set(Uniform name, Vector2 value) => Gl.Uniform2f(locations[(int)name], value.X, value.Y);

    public void Set(Uniform name, Vector3 value) => Gl.Uniform3f(locations[(int)name], value.X, value.Y, value.Z);

    public void Set(Uniform name, Vector4 value) => Gl.Uniform4f(locations[(int)name], value.X, value.Y, value.Z, value.W);

    /// <summary>Matrices are not transposed, because the shaders multiply matrix * vector.</summary>
    public void Set(Uniform name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* first = &value)
            Gl.UniformMatrix4fv(locations[(int)name], 1, 0, (float*)first);
    }

    public void Set(Uniform name, ReadOnlySpan<Vector4> values)
    {
        if (values.IsEmpty)
            return;
        fixed (Vector4* first = values)
            Gl.Uniform4fv(locations[(int)name], values.Length, (float*)first);
    }

    public void Bind(Uniform name, int slot, uint texture)
    {
        Gl.Bind(slot, texture);
        Gl.Uniform1i(locations[(int)name], slot);
    }

    public void Dispose() => Gl.DeleteProgram(id);
}
