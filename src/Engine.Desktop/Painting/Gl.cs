using System.Runtime.InteropServices;
using Raylib_cs;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// OpenGL 3.3, called through the function pointers that raylib's native library has loaded. Without a window all functions
/// can be replaced by empty ones, so that benchmarks measure what drawing costs the CPU.
/// </summary>
static unsafe partial class Gl
{
    public static delegate* unmanaged<uint, void> ActiveTexture;
    public static delegate* unmanaged<uint, uint, void> AttachShader;
    public static delegate* unmanaged<uint, uint, void> BindBuffer;
    public static delegate* unmanaged<uint, uint, void> BindFramebuffer;
    public static delegate* unmanaged<uint, uint, void> BindRenderbuffer;
    public static delegate* unmanaged<uint, uint, void> BindTexture;
    public static delegate* unmanaged<uint, void> BindVertexArray;
    public static delegate* unmanaged<uint, uint, void> BlendFunc;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;
    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public static delegate* unmanaged<uint, nint, nint, void*, void> BufferSubData;
    public static delegate* unmanaged<uint, uint> CheckFramebufferStatus;
    public static delegate* unmanaged<uint, void> Clear;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;
    public static delegate* unmanaged<byte, byte, byte, byte, void> ColorMask;
    public static delegate* unmanaged<uint, void> CompileShader;
    public static delegate* unmanaged<uint, int, uint, int, int, int, int, void*, void> CompressedTexImage2D;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<uint, uint> CreateShader;
    public static delegate* unmanaged<uint, void> CullFace;
    public static delegate* unmanaged<int, uint*, void> DeleteBuffers;
    public static delegate* unmanaged<int, uint*, void> DeleteFramebuffers;
    public static delegate* unmanaged<uint, void> DeleteProgram;
    public static delegate* unmanaged<int, uint*, void> DeleteRenderbuffers;
    public static delegate* unmanaged<uint, void> DeleteShader;
    public static delegate* unmanaged<int, uint*, void> DeleteTextures;
    public static delegate* unmanaged<int, uint*, void> DeleteVertexArrays;
    public static delegate* unmanaged<uint, void> DepthFunc;
    public static delegate* unmanaged<byte, void> DepthMask;
    public static delegate* unmanaged<uint, void> Disable;
    public static delegate* unmanaged<uint, int, int, void> DrawArrays;
    public static delegate* unmanaged<uint, void> DrawBuffer;
    public static delegate* unmanaged<uint, int, uint, void*, void> DrawElements;
    public static delegate* unmanaged<uint, void> Enable;
    public static delegate* unmanaged<uint, void> EnableVertexAttribArray;
    public static delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer;
    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D;
    public static delegate* unmanaged<int, uint*, void> GenBuffers;
    public static delegate* unmanaged<int, uint*, void> GenFramebuffers;
    public static delegate* unmanaged<int, uint*, void> GenRenderbuffers;
    public static delegate* unmanaged<int, uint*, void> GenTextures;
    public static delegate* unmanaged<int, uint*, void> GenVertexArrays;
    public static delegate* unmanaged<uint> GetError;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetProgramInfoLog;
    public static delegate* unmanaged<uint, uint, int*, void> GetProgramiv;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog;
    public static delegate* unmanaged<uint, uint, int*, void> GetShaderiv;
    public static delegate* unmanaged<uint, byte*> GetString;
    public static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    public static delegate* unmanaged<uint, void> LinkProgram;
    public static delegate* unmanaged<uint, int*, uint, void**, int, void> MultiDrawElements;
    public static delegate* unmanaged<uint, int, void> PixelStorei;
    public static delegate* unmanaged<float, float, void> PolygonOffset;
    public static delegate* unmanaged<uint, void> ReadBuffer;
    public static delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample;
    public static delegate* unmanaged<int, int, int, int, void> Scissor;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D;
    public static delegate* unmanaged<uint, uint, float*, void> TexParameterfv;
    public static delegate* unmanaged<uint, uint, int, void> TexParameteri;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D;
    public static delegate* unmanaged<int, float, void> Uniform1f;
    public static delegate* unmanaged<int, int, void> Uniform1i;
    public static delegate* unmanaged<int, float, float, void> Uniform2f;
    public static delegate* unmanaged<int, float, float, float, void> Uniform3f;
    public static delegate* unmanaged<int, float, float, float, float, void> Uniform4f;
    public static delegate* unmanaged<int, int, float*, void> Uniform4fv;
    public static delegate* unmanaged<int, int, byte, float*, void> UniformMatrix4fv;
    public static delegate* unmanaged<uint, void> UseProgram;
    public static delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer;
    public static delegate* unmanaged<int, int, int, int, void> Viewport;

    /// <summary>Whether the functions do nothing because there is no window.</summary>
    public static bool IsEmpty { get; private set; }

    /// <summary>Call it once after the window is open.</summary>
    public static void Load()
    {
        IsEmpty = false;
        nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        LoadFunctions(name => NativeLibrary.TryGetExport(library, "glad_gl" + name, out nint address) && *(nint*)address != 0
            ? *(nint*)address
            : throw new PlatformNotSupportedException($"This graphics driver has no gl{name}: OpenGL 3.3 is needed."));
    }

    public static void LoadEmpty()
    {
        IsEmpty = true;
        delegate* unmanaged<int> function = &DoNothing;
        LoadFunctions(_ => (nint)function);
    }

    // The caller removes the arguments from the stack, so that one function can replace all of them.
    [UnmanagedCallersOnly]
    static int DoNothing() => 1;

    static void LoadFunctions(Func<string, nint> find)
    {
        ActiveTexture = (delegate* unmanaged<uint, void>)find(nameof(ActiveTexture));
        AttachShader = (delegate* unmanaged<uint, uint, void>)find(nameof(AttachShader));
        BindBuffer = (delegate* unmanaged<uint, uint, void>)find(nameof(BindBuffer));
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)find(nameof(BindFramebuffer));
        BindRenderbuffer = (delegate* unmanaged<uint, uint, void>)find(nameof(BindRenderbuffer));
        BindTexture = (delegate* unmanaged<uint, uint, void>)find(nameof(BindTexture));
        BindVertexArray = (delegate* unmanaged<uint, void>)find(nameof(BindVertexArray));
        BlendFunc = (delegate* unmanaged<uint, uint, void>)find(nameof(BlendFunc));
        BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)find(nameof(BlitFramebuffer));
        BufferData = (delegate* unmanaged<uint, nint, void*, uint, void>)find(nameof(BufferData));
        BufferSubData = (delegate* unmanaged<uint, nint, nint, void*, void>)find(nameof(BufferSubData));
        CheckFramebufferStatus = (delegate* unmanaged<uint, uint>)find(nameof(CheckFramebufferStatus));
        Clear = (delegate* unmanaged<uint, void>)find(nameof(Clear));
        ClearColor = (delegate* unmanaged<float, float, float, float, void>)find(nameof(ClearColor));
        ColorMask = (delegate* unmanaged<byte, byte, byte, byte, void>)find(nameof(ColorMask));
        CompileShader = (delegate* unmanaged<uint, void>)find(nameof(CompileShader));
        CompressedTexImage2D = (delegate* unmanaged<uint, int, uint, int, int, int, int, void*, void>)find(nameof(CompressedTexImage2D));
        CreateProgram = (delegate* unmanaged<uint>)find(nameof(CreateProgram));
        CreateShader = (delegate* unmanaged<uint, uint>)find(nameof(CreateShader));
        CullFace = (delegate* unmanaged<uint, void>)find(nameof(CullFace));
        DeleteBuffers = (delegate* unmanaged<int, uint*, void>)find(nameof(DeleteBuffers));
        DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)find(nameof(DeleteFramebuffers));
        DeleteProgram = (delegate* unmanaged<uint, void>)find(nameof(DeleteProgram));
        DeleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)find(nameof(DeleteRenderbuffers));
        DeleteShader = (delegate* unmanaged<uint, void>)find(nameof(DeleteShader));
        DeleteTextures = (delegate* unmanaged<int, uint*, void>)find(nameof(DeleteTextures));
        DeleteVertexArrays = (delegate* unmanaged<int, uint*, void>)find(nameof(DeleteVertexArrays));
        DepthFunc = (delegate* unmanaged<uint, void>)find(nameof(DepthFunc));
        DepthMask = (delegate* unmanaged<byte, void>)find(nameof(DepthMask));
        Disable = (delegate* unmanaged<uint, void>)find(nameof(Disable));
        DrawArrays = (delegate* unmanaged<uint, int, int, void>)find(nameof(DrawArrays));
        DrawBuffer = (delegate* unmanaged<uint, void>)find(nameof(DrawBuffer));
        DrawElements = (delegate* unmanaged<uint, int, uint, void*, void>)find(nameof(DrawElements));
        Enable = (delegate* unmanaged<uint, void>)find(nameof(Enable));
        EnableVertexAttribArray = (delegate* unmanaged<uint, void>)find(nameof(EnableVertexAttribArray));
        FramebufferRenderbuffer = (delegate* unmanaged<uint, uint, uint, uint, void>)find(nameof(FramebufferRenderbuffer));
        FramebufferTexture2D = (delegate* unmanaged<uint, uint, uint, uint, int, void>)find(nameof(FramebufferTexture2D));
        GenBuffers = (delegate* unmanaged<int, uint*, void>)find(nameof(GenBuffers));
        GenFramebuffers = (delegate* unmanaged<int, uint*, void>)find(nameof(GenFramebuffers));
        GenRenderbuffers = (delegate* unmanaged<int, uint*, void>)find(nameof(GenRenderbuffers));
        GenTextures = (delegate* unmanaged<int, uint*, void>)find(nameof(GenTextures));
        GenVertexArrays = (delegate* unmanaged<int, uint*, void>)find(nameof(GenVertexArrays));
        GetError = (delegate* unmanaged<uint>)find(nameof(GetError));
        GetProgramInfoLog = (delegate* unmanaged<uint, int, int*, byte*, void>)find(nameof(GetProgramInfoLog));
        GetProgramiv = (delegate* unmanaged<uint, uint, int*, void>)find(nameof(GetProgramiv));
        GetShaderInfoLog = (delegate* unmanaged<uint, int, int*, byte*, void>)find(nameof(GetShaderInfoLog));
        GetShaderiv = (delegate* unmanaged<uint, uint, int*, void>)find(nameof(GetShaderiv));
        GetString = (delegate* unmanaged<uint, byte*>)find(nameof(GetString));
        GetUniformLocation = (delegate* unmanaged<uint, byte*, int>)find(nameof(GetUniformLocation));
        LinkProgram = (delegate* unmanaged<uint, void>)find(nameof(LinkProgram));
        MultiDrawElements = (delegate* unmanaged<uint, int*, uint, void**, int, void>)find(nameof(MultiDrawElements));
        PixelStorei = (delegate* unmanaged<uint, int, void>)find(nameof(PixelStorei));
        PolygonOffset = (delegate* unmanaged<float, float, void>)find(nameof(PolygonOffset));
        ReadBuffer = (delegate* unmanaged<uint, void>)find(nameof(ReadBuffer));
        RenderbufferStorageMultisample = (delegate* unmanaged<uint, int, uint, int, int, void>)find(nameof(RenderbufferStorageMultisample));
        Scissor = (delegate* unmanaged<int, int, int, int, void>)find(nameof(Scissor));
        ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)find(nameof(ShaderSource));
        TexImage2D = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)find(nameof(TexImage2D));
        TexParameterfv = (delegate* unmanaged<uint, uint, float*, void>)find(nameof(TexParameterfv));
        TexParameteri = (delegate* unmanaged<uint, uint, int, void>)find(nameof(TexParameteri));
        TexSubImage2D = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)find(nameof(TexSubImage2D));
        Uniform1f = (delegate* unmanaged<int, float, void>)find(nameof(Uniform1f));
        Uniform1i = (delegate* unmanaged<int, int, void>)find(nameof(Uniform1i));
        Uniform2f = (delegate* unmanaged<int, float, float, void>)find(nameof(Uniform2f));
        Uniform3f = (delegate* unmanaged<int, float, float, float, void>)find(nameof(Uniform3f));
        Uniform4f = (delegate* unmanaged<int, float, float, float, float, void>)find(nameof(Uniform4f));
        Uniform4fv = (delegate* unmanaged<int, int, float*, void>)find(nameof(Uniform4fv));
        UniformMatrix4fv = (delegate* unmanaged<int, int, byte, float*, void>)find(nameof(UniformMatrix4fv));
        UseProgram = (delegate* unmanaged<uint, void>)find(nameof(UseProgram));
        VertexAttribPointer = (delegate* unmanaged<uint, int, uint, byte, int, void*, void>)find(nameof(VertexAttribPointer));
        Viewport = (delegate* unmanaged<int, int, int, int, void>)find(nameof(Viewport));
    }
}
